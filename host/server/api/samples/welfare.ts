/** By picture: what there is to do, and what for. */
const groups: Record<string, [picture: number, title: string, subTitle: string][]> = {
  热门活动: [
    [0, "一人一棵树", "周六在西湖群山植树，送志愿时长"],
    [1, "山里的周末课堂", "线上给孩子们讲一堂你喜欢的课"],
    [2, "流浪猫过冬计划", "一起搭猫窝、备猫粮"],
    [3, "献血车进校园", "浙江大学紫金港校区 · 本周五"],
    [4, "净滩行动", "朱家尖海岸线，包往返大巴"],
    [1, "旧书漂流", "让读过的书去下一个人手里"],
  ],
  支教助学: [
    [1, "暑期支教招募", "云南、贵州 8 所小学，为期 3 周"],
    [3, "一对一陪伴", "每周一小时，和留守儿童聊聊天"],
    [1, "图书角捐建", "已建成 126 个班级图书角"],
  ],
  环保行动: [
    [0, "校园树木认养", "挂上写着你名字的小木牌"],
    [4, "垃圾分类宣讲员", "走进社区，计入志愿时长"],
    [0, "无塑一周", "打卡 7 天，兑换帆布袋"],
    [4, "河道守护者", "每月一次京杭运河巡河"],
  ],
  关爱动物: [
    [2, "流浪动物救助站", "周末来陪它们散步"],
    [2, "领养日", "12 只猫猫狗狗在等一个家"],
  ],
  社区陪伴: [
    [3, "手机课堂", "教爷爷奶奶用手机挂号、打车"],
    [3, "为老人拍张照", "摄影志愿者招募中"],
  ],
};

/**
 * `param` is a list of key and value pairs turned into text, and the id ends the address it
 * carries, so each id needs to be unique.
 */
const resource = (id: number, [picture, title, subTitle]: [number, string, string]) => ({
  resourceId: id,
  title,
  subTitle,
  image: `/pictures/welfare/${picture}.webp`,
  jumpKey: "USER_STATIC_PAGE",
  param: JSON.stringify([{ key: "targetUrl", value: `https://example.com/welfare/${id}` }]),
});

/**
 * The banners use ids 1 to 3. A project's id is a hundred for its group plus its position, so the
 * first one of the second group is 200; ids stay distinct while a group has at most a hundred
 * projects. Object.entries follows the order in which the groups are written, which thus sets both
 * `order` and these ids.
 */
export const welfare = {
  fouces: [
    resource(1, [0, "一人一棵树", ""]),
    resource(2, [1, "山里的周末课堂", ""]),
    resource(3, [4, "净滩行动", ""]),
  ],
  resources: Object.entries(groups).map(([title, projects], group) => ({
    title,
    resources: projects.map((project, index) => resource(100 * (group + 1) + index, project)),
    jumpResource: {
      jumpKey: "USER_STATIC_PAGE",
      param: JSON.stringify([{ key: "targetUrl", value: `https://example.com/welfare/past/${group + 1}` }]),
    },
    order: group,
  })),
};
