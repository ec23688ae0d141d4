/** One filter of the list. */
export interface ApplicationsFilter {
  /** Request values with their labels. */
  options: readonly (readonly [key: string, label: string])[];
  /** The tracking position of the options. */
  positionId: string;
}

const jobType: ApplicationsFilter = {
  options: [
    ["", "全部类型"],
    ["0", "兼职"],
    ["3", "实习"],
    ["1", "全职"],
  ],
  positionId: "MRV104913171002",
};

const timeEnum: ApplicationsFilter = {
  options: [
    ["", "全部时间"],
    ["7", "近7天"],
    ["30", "近30天"],
    ["60", "近60天"],
  ],
  positionId: "MRV104913181003",
};

export const filters = { jobType, timeEnum };
export type FilterName = keyof typeof filters;
