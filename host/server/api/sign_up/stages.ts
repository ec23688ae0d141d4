/*
 * Maps each stage of an application to its status number, list tab and texts. The list uses the
 * tab to filter and the number to label, while the detail page shows the title, description and
 * steps.
 */
import type { Stage } from "../../user/applications";

interface StageTexts {
  /**
   * Not unique: waiting, interview and arrived share 30, finished and reviewed share 100. A stage
   * can't be worked out from it.
   */
  secondStatus: number;
  /** The tab under which the list has it. */
  tab: string;
  title: string;
  /** What comes after the last comma leads on. */
  description: string;
  /** What has happened since the user applied, latest first. */
  steps: string[];
}

/**
 * The Record type makes a new Stage fail to compile until it has an entry here. The submission
 * itself doesn't belong in `steps`, as the detail page appends it; with no steps, as for unpaid,
 * it is the only record.
 */
export const stages: Record<Stage, StageTexts> = {
  waiting: {
    secondStatus: 30,
    tab: "1",
    title: "报名成功，等待商家录取",
    description: "主动沟通的同学录取率更高，立即联系商家",
    steps: ["商家已查看你的报名"],
  },
  queueing: {
    secondStatus: 25,
    tab: "1",
    title: "名额已满，你排在第 3 位",
    description: "商家扩招或放弃不合适的候选人时，将按顺序为你报名",
    steps: ["进入排队"],
  },
  unpaid: {
    secondStatus: 23,
    tab: "1",
    title: "待支付",
    description: "",
    steps: [],
  },
  interview: {
    secondStatus: 30,
    tab: "1",
    title: "待线下面试",
    description: "",
    steps: ["商家邀请你面试"],
  },
  arrived: {
    secondStatus: 30,
    tab: "1",
    title: "已签到，等待面试结果",
    description: "面试通过后会第一时间通知你，有问题可以联系商家",
    steps: ["面试已签到", "商家邀请你面试"],
  },
  accepted: {
    secondStatus: 50,
    tab: "2",
    title: "恭喜你，已被录取",
    description: "请提前确认到岗时间和地点，立即联系商家",
    steps: ["商家已录取", "商家已查看你的报名"],
  },
  finished: {
    secondStatus: 100,
    tab: "2",
    title: "工作已完成",
    description: "工资有疑问可以随时沟通，立即联系商家",
    steps: ["工资已结算", "商家已录取"],
  },
  reviewed: {
    secondStatus: 100,
    tab: "3",
    title: "感谢你的评价",
    description: "你的评价会帮到更多同学，看看相似职位",
    steps: ["已评价", "工资已结算", "商家已录取"],
  },
  cancelled: {
    secondStatus: 7,
    tab: "3",
    title: "报名已取消",
    description: "你已取消本次报名，看看相似职位",
    steps: ["你取消了报名"],
  },
  refused: {
    secondStatus: 15,
    tab: "3",
    title: "很遗憾，未被录取",
    description: "岗位要求与你的简历不太匹配，看看相似职位",
    steps: ["商家未录取", "商家已查看你的报名"],
  },
  outOfTime: {
    secondStatus: 4,
    tab: "3",
    title: "商家超时未处理",
    description: "",
    steps: ["报名已超时"],
  },
};
