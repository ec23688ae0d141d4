/** What there is to do, for how much, when, and what students like about it. */
export const trades = [
  {
    title: "周末咖啡店服务员",
    publisher: 0,
    salary: "22-26元/小时",
    time: "周六日 9:00-18:00",
    labels: ["包工作餐", "可做周末", "无需经验"],
  },
  {
    title: "奶茶店小时工（就近排班）",
    publisher: 1,
    salary: "21元/小时",
    time: "排班制",
    labels: ["日结", "健康证", "可长期"],
  },
  {
    title: "商场促销员",
    publisher: 6,
    salary: "180元/天",
    time: "10:00-20:00",
    labels: ["日结", "长期短期均可", "站立工作", "有提成"],
  },
  {
    title: "线上英语陪练 时间自由 在家可做",
    publisher: 3,
    salary: "60元/课时",
    time: "时间自由",
    labels: ["线上兼职", "英语四级"],
    isOnline: true,
  },
  {
    title: "展会礼仪",
    publisher: 5,
    salary: "300元/天",
    time: "8:30-17:00",
    labels: ["形象好", "提供服装", "当日结算"],
  },
  { title: "图书馆整理员", publisher: 3, salary: "20元/小时", time: "13:00-17:00", labels: ["环境安静", "坐班"] },
  {
    title: "高考志愿填报助理（暑假可做）",
    publisher: 3,
    salary: "4000-6000元/月",
    time: "暑假",
    labels: ["大学生优先", "有培训", "包住宿"],
  },
  {
    title: "短视频剪辑",
    publisher: 2,
    salary: "80-150元/单",
    time: "时间自由",
    labels: ["线上兼职", "会剪辑软件", "按单结算"],
    isOnline: true,
  },
  {
    title: "超市理货员",
    publisher: 6,
    salary: "19元/小时",
    time: "18:00-22:00",
    labels: ["可做晚班", "无需经验", "周结"],
  },
  {
    title: "小学生作业辅导",
    publisher: 4,
    salary: "50元/小时",
    time: "16:30-18:30",
    labels: ["有耐心", "长期稳定", "离校近"],
  },
  {
    title: "音乐节检票员",
    publisher: 5,
    salary: "260元/天",
    time: "14:00-22:00",
    labels: ["日结", "包餐", "大型活动"],
  },
  { title: "问卷调查访问员", publisher: 2, salary: "15元/份", time: "时间自由", labels: ["多劳多得", "日结"] },
  {
    title: "快递分拣夜班 当天结算 包接送",
    publisher: 6,
    salary: "25元/小时",
    time: "20:00-次日4:00",
    labels: ["日结", "包接送", "包工作餐", "男女不限"],
  },
  {
    title: "汉堡餐厅服务组",
    publisher: 0,
    salary: "18.5元/小时",
    time: "排班制",
    labels: ["名企", "弹性排班", "员工餐"],
  },
  { title: "直播间场控助理", publisher: 2, salary: "200元/天", time: "19:00-24:00", labels: ["有提成", "可长期"] },
  { title: "母婴店导购", publisher: 4, salary: "23元/小时", time: "17:00-22:00", labels: ["有耐心", "有提成"] },
] as const;

/** Who offers it, by the `publisher` of the trade, which is the logo's number as well. */
export const publishers = [
  { name: "杭州禾木餐饮管理有限公司", brand: "青禾咖啡" },
  { name: "甜橙茶饮文三路店", brand: "" },
  { name: "星野文化传媒（杭州）有限公司", brand: "星野文化" },
  { name: "云栖教育科技有限公司", brand: "" },
  { name: "花朵托育中心", brand: "" },
  { name: "浙江木棉会展服务有限公司杭州第一分公司", brand: "木棉会展" },
  { name: "海豚连锁超市", brand: "海豚超市" },
] as const;

/**
 * Stand in for a company when publisherOf meets an id that leaves 3 when divided by 5, whatever
 * publisher the trade names. The name then fills `companyName`, while the brand stays empty and
 * the logo is null. The job's id chooses the name, so changing the order or number of entries
 * gives existing jobs another employer.
 */
export const people = ["陈先生", "王女士", "李店长", "周同学"] as const;

/**
 * Each place supplies several fields of a job: `street` goes into the full address, `town` into
 * the short one beside the distance, and the coordinates into both the job and the distance
 * itself. The `area` texts are also the source of the category's area filter, which numbers them
 * from 11 in the order they first appear here: 西湖区 is 11 and 滨江区 is 16. Appending a new area
 * leaves those ids alone, while reordering shifts them. A second place in a known area adds no
 * filter entry, provided that its `area` is spelled exactly the same.
 */
export const places = [
  { area: "西湖区", street: "文三路 269 号", town: "文三路", latitude: 30.2777, longitude: 120.1244 },
  { area: "余杭区", street: "余杭塘路 866 号", town: "浙大紫金港", latitude: 30.3087, longitude: 120.0866 },
  { area: "钱塘区", street: "学正街 168 号", town: "下沙大学城", latitude: 30.3145, longitude: 120.3469 },
  { area: "拱墅区", street: "丰潭路 380 号银泰城", town: "城西银泰", latitude: 30.2998, longitude: 120.1093 },
  { area: "上城区", street: "延安路 292 号", town: "湖滨", latitude: 30.2576, longitude: 120.1642 },
  { area: "滨江区", street: "江南大道 228 号", town: "星光大道", latitude: 30.2102, longitude: 120.2106 },
] as const;

/** Labels that stand out, with their icon's number and colours. */
export const specialLabels = [
  { name: "急招", icon: 0, baseColor: "#FFF1ED", outlineColor: "#FFD3C7" },
  { name: "名企直招", icon: 1, baseColor: "#FFF8E8", outlineColor: "#FFE2A6" },
  { name: "同校都在报", icon: 3, baseColor: "#EDF4FF", outlineColor: "#C9DEFF" },
] as const;

/**
 * Shown only for jobs whose id is a multiple of four, which then have no ranking label. A quarter
 * of the id is the number used for the choice: job 1004 asks for 251 and job 1008 for 252, so
 * successive jobs of this kind ask for successive texts. The order and number of texts therefore
 * decide which job shows which one.
 */
export const introductions = [
  "店里都是学生，老板人很好，下班还有免费饮品",
  "已有 128 位同学报名，平均 2 小时内回复",
  "工资次日到账，平台担保，放心报名",
] as const;

/** Boards that a job can stand on, by the `tagType` of its ranking label, and where a tap leads. */
export const boards = [
  {
    tagType: 2,
    params: { schoolName: "浙江大学", ranking: 3 },
    color: "#FFF1ED",
    jumpKey: "CIRCLE_RECOMMEND_JOBS",
    jumpParams: { pageType: 2, jobType: 2, circleCode: "3301" },
  },
  {
    tagType: 3,
    params: { business_area: "下沙大学城", job_rnk: 8 },
    color: "#EDF4FF",
    jumpKey: "CIRCLE_RECOMMEND_JOBS",
    jumpParams: { pageType: 3, jobType: 2, circleCode: "501" },
  },
  {
    tagType: 4,
    params: { label_name: "日结兼职", job_rnk: 1 },
    color: "#FFF8E8",
    jumpKey: "WORK_RANK",
    jumpParams: { rankingType: "4", labelId: "1" },
  },
] as const;
