/** An order of the goods. */
export interface FilterData {
  name: string;
  sortType: number;
  /** 0 is ascending, 1 descending. */
  sortMethod: 0 | 1;
}

interface FilterKind {
  /** On its button while none of its orders is chosen. */
  title: string;
  buttonPositionId: string;
  optionPositionId: string;
  options: readonly FilterData[];
}

/** Holds also before the user has chosen one. */
export const defaultOrder: FilterData = { name: "默认排序", sortType: 1, sortMethod: 0 };

/** The two buttons below the categories, each with its orders. */
export const filterKinds: readonly FilterKind[] = [
  {
    title: "默认排序",
    buttonPositionId: "827719520000",
    optionPositionId: "827719521731",
    options: [
      defaultOrder,
      { name: "按销量", sortType: 2, sortMethod: 0 },
      { name: "按人气", sortType: 3, sortMethod: 0 },
    ],
  },
  {
    title: "价格排序",
    buttonPositionId: "827719530000",
    optionPositionId: "827719531732",
    options: [
      { name: "现金从低到高", sortType: 5, sortMethod: 0 },
      { name: "现金从高到低", sortType: 5, sortMethod: 1 },
    ],
  },
];
