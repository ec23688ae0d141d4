/*
 * Makes the sample data for the lower parts of a job's page. Each key is a component code, and its
 * function turns the job into a title and a widgetInfo whose shape belongs to that code alone. The
 * page data merges this record with the head components and calls the functions by code, so a
 * renamed key must change in the page variants as well. No function keeps state; what varies
 * between jobs comes from the job's fields or from remainders of its id.
 */
import { pick } from "../../pictures/svg";
import type { ComponentSample } from "./component_sample";
import { conditionGrids, conditionRows } from "./requirement_samples";

const condition = (number: number) => `/pictures/conditions/${number}.webp`;
const icon = (number: number) => `/pictures/icons/${number}.webp`;
/**
 * The number may be far above the handful used for icons, because job_detail_imgs_hori passes the
 * job's id plus an offset.
 */
const shop = (number: number) => `/pictures/shops/${number}.webp`;
const shopFront = (number: number) => `/pictures/shop-fronts/${number}.webp`;

/**
 * Shared by both safety prompts, the text and the pictures, so they lead to the same page.
 */
const safetyUrl = "https://example.com/safety";

const duties = [
  "迎接客人，介绍当季的饮品和小食，回答客人关于配料的问题",
  "点单、收银，高峰时段帮忙打包外卖，核对订单号后交给骑手",
  "按标准制作饮品，记录开封时间，保持吧台整洁",
  "参加每周一次的门店例会，和店长一起排下一周的班",
];

/** Near a station, in the rankings of a school and a business area, and on a board of jobs with one label. */
const rankTags = [
  {
    tagType: 1,
    icon: icon(3),
    tagParams: {
      lines: "2号线",
      station_name: "文三路",
      exhibition_line_name: "地铁2号线",
      distance: "320",
      job_rnk: 4,
    },
  },
  { tagType: 2, tagParams: { schoolName: "浙江大学", schoolCode: 335, ranking: 2, job_rnk: 9 } },
  { tagType: 3, tagParams: { business_area: "下沙大学城", business_area_id: 88, job_rnk: 12 } },
  { tagType: 4, tagParams: { label_name: "日结兼职热推榜", job_rnk: 1 }, param: '{"rankingType":1,"labelId":1}' },
];

/** Requirements, descriptions, pictures, safety, rank, steps and recommendations, by component code. */
export const bodyComponents: Record<string, ComponentSample> = {
  // The widgetInfo has two shapes: conditionRows gives keyed conditions for most remainders, but
  // plain texts under requires2 when partJobId % 5 is 4, as for job 1104.
  job_require_normal1: (job) => ({
    locationTabName: "要求",
    titleInfo: { title: "职位要求" },
    widgetInfo: conditionRows(job),
  }),
  job_require_normal2: (job) => ({
    locationTabName: "要求",
    titleInfo: { title: "职位要求", subTitle: "符合要求的同学更容易被录用" },
    widgetInfo: conditionGrids(job),
  }),

  // Here content is one string with line breaks, while job_detail_content_section takes a list of
  // named sections under the same key.
  job_detail_content: () => ({
    locationTabName: "详情",
    titleInfo: { title: "职位详情" },
    widgetInfo: { content: "1. 点单、制作饮品\n2. 保持店面整洁\n3. 每周至少两天，时间自由安排" },
  }),
  // Without a locationTabName this one gets no tab, unlike job_detail_content. Within a section
  // the line breaks separate the points.
  job_detail_content_section: () => ({
    titleInfo: { title: "职位详情" },
    widgetInfo: {
      content: [
        {
          name: "工作内容",
          icon: condition(3),
          subIcon: condition(6),
          content: "迎接客人，介绍当季的饮品\n点单、收银、制作饮品，高峰时段帮忙打包外卖\n保持吧台和座位区整洁",
        },
        { name: "薪资福利", icon: condition(9), subIcon: condition(6), content: "次日结算，平台担保\n每班一餐一饮" },
      ],
    },
  }),
  job_course: () => ({
    titleInfo: { title: "课程安排", subTitle: "上岗前免费培训" },
    widgetInfo: {
      list: ["认识直播平台", "开播前的准备与设备调试", "怎样和观众聊天，留住第一批粉丝", "复盘与结算"].map(
        (content) => ({
          content,
        }),
      ),
    },
  }),
  // Keys and tagIds count from 1 but the logos from 2, so the third name has key "3", tagIds 3 and
  // logo 4. The param is a JSON string, not an object.
  job_slider: () => ({
    titleInfo: { title: "直播平台" },
    widgetInfo: {
      list: ["星野直播", "云上课堂", "海豚语音", "木棉电台"].map((name, index) => ({
        key: String(index + 1),
        name,
        icon: `/pictures/logos/${index + 2}.webp`,
        jumpKey: "BIG_PLATFORM_PAGE",
        param: JSON.stringify({ tagIds: index + 1 }),
      })),
    },
  }),
  job_game_require: () => ({
    titleInfo: { title: "游戏要求" },
    widgetInfo: {
      list: [
        { name: "星野争霸", icon: condition(10), content: "钻石以上" },
        { name: "云端赛车", icon: condition(6), content: "S3 赛季前 500 名" },
        { name: "海岛求生", icon: condition(2), content: "不限段位" },
        { name: "木棉棋社", icon: condition(8), content: "业余三段" },
      ],
    },
  }),
  job_answer_question: () => ({
    locationTabName: "问答",
    titleInfo: { title: "大家都在问" },
    widgetInfo: {
      list: [
        { title: "没有经验可以报名吗？", content: "可以，店长会带着做满三个班次，培训时间也算工资。" },
        {
          title: "工资什么时候到账？",
          content:
            "下班后店长当天确认工时，第二天中午之前到账。遇到节假日顺延一天，超过两天没有到账请联系平台客服，平台会先行垫付。",
        },
        { title: "考试周可以请假吗？", content: "提前一天说就行。" },
      ],
    },
  }),

  // Twelve numbered lines come from four duties, so from the fifth line on the index lies beyond
  // the list and pick has to bring it back into range. The labels are cut down to their names.
  job_famous_detail: ({ labels }) => ({
    locationTabName: "详情",
    titleInfo: { title: "职位详情" },
    widgetInfo: {
      jobDesc: Array.from({ length: 12 }, (_, index) => `${index + 1}. ${pick(duties, index)}`).join("\n"),
      labels: labels.map(({ labelName }) => ({ labelName })),
      requires: [{ content: "18-30岁" }, { content: "大专以上" }, { content: "需要健康证" }, { content: "周末可到岗" }],
    },
  }),
  // The famousCompanyId is the same "77" that job_famous_core sends as brandId and the publishers
  // as companyId; change them together. Name and title follow the job, while the rest is fixed.
  job_famous_brand_info: ({ companyName }) => ({
    locationTabName: "品牌",
    titleInfo: { title: "品牌介绍" },
    widgetInfo: {
      logoUrl: "/pictures/logos/0.webp",
      title: companyName,
      subTitle: "餐饮 · 500-999人",
      desc: "从一家街角的小店开始，十二年间开到了四十座城市。门店里一半以上的伙伴是在校学生，排班跟着课表走。",
      famousCompanyId: "77",
      active: "今日活跃",
      authUrl: "/pictures/certificates/0.webp",
      imageList: [shopFront(1), shopFront(2), shopFront(3)],
    },
  }),
  job_famous_experience_info: () => ({
    titleInfo: { title: "工作体验" },
    widgetInfo: {
      title: "在青禾咖啡上班的一天",
      desc: "早上七点半开门，第一杯给自己。十点以后客人多起来，大家各守一个位置，忙完一起吃员工餐。",
      lables: ["氛围轻松", "同事都是学生", "免费饮品", "离地铁近"],
      likeNumberStr: "1.2万",
      moreClickUrl: "https://example.com/experience",
      mediaList: [{ imageUrl: shopFront(4), videoUrl: "/media/work_day.mp4" }, { imageUrl: shopFront(5) }],
    },
  }),

  // The remainder by 3 drops pictures from the front, so there are three, two or one, but never
  // none. Job 1101 shows shops 1101 to 1103, job 1102 shows 1103 and 1104, and job 1103 only 1105.
  job_detail_imgs_hori: ({ partJobId }) => ({
    titleInfo: { title: "工作环境" },
    widgetInfo: { imageList: [0, 1, 2].slice(partJobId % 3).map((index) => ({ icon: shop(partJobId + index) })) },
  }),
  // The pictures are under imageUrl here, whereas job_detail_imgs_hori has them under icon.
  job_detail_imgs_ver: () => ({
    titleInfo: { title: "图文详情" },
    widgetInfo: { imageList: [{ imageUrl: "/pictures/posters/2.webp" }, { imageUrl: shop(6) }] },
  }),

  // The words in styleText also stand in content, twice. Whoever rewords the warning has to keep
  // the two in step, or the styled words no longer occur in it.
  job_security_prompt_txt: () => ({
    widgetInfo: {
      logoUrl: condition(9),
      title: "安全提醒",
      content: "凡是要求先交钱、先充值的都是诈骗，请不要先交钱，遇到时立即举报。",
      styleText: "先交钱",
      styleTextColor: "#FA5555",
      mvSecurityProtocolUrl: safetyUrl,
    },
  }),
  job_security_prompt_img: () => ({
    widgetInfo: {
      securityList: [
        { logoUrl: condition(9), title: "实名认证", desc: "商家资质已审核" },
        { logoUrl: condition(6), title: "薪资担保", desc: "拖欠工资先行垫付" },
        { logoUrl: condition(4), title: "专属客服", desc: "7×12 小时在线" },
      ],
      mvSecurityProtocolUrl: safetyUrl,
    },
  }),
  // The job's id chooses one of the four rank tags. Their tagParams have different keys for each
  // tagType, so a reader must look at tagType first; only the fourth tag has a param, which is a
  // JSON string.
  job_detail_rank: ({ partJobId }) => ({
    widgetInfo: {
      schoolLogo: icon(2),
      circleLogo: icon(0),
      metroLogo: condition(2),
      rankBg1: icon(0),
      rankBg2: icon(2),
      rankBg3: icon(3),
      rankBgOther: icon(3),
      labelRecommend: pick(rankTags, partJobId),
    },
  }),
  // Only the first step has a button and contact fields; the others consist of icon, title and
  // description, so a reader must take the contact as optional.
  job_step: () => ({
    titleInfo: { title: "工作流程" },
    widgetInfo: {
      steps: [
        {
          icon: condition(4),
          title: "联系商家",
          desc: "添加微信，说明是从平台报名的",
          buttonStatus: "2",
          contactWay: 2,
          contactNo: "qinghe_coffee",
        },
        { icon: condition(0), title: "确认班次", desc: "和店长约定第一次到岗的时间" },
        { icon: condition(6), title: "到岗工作", desc: "下班后在平台确认工时，次日到账" },
      ],
    },
  }),
  // The id 9 and the times 0 and 3600 are repeated in the seckillInfo of the flashSale page
  // variant. Both describe one sale on the same page, so change them together.
  job_time_limit_seckill: () => ({
    widgetInfo: {
      id: 9,
      title: "限时急招",
      subTitle: "本场报名享 50 元到岗补贴",
      beginExpireTime: 0,
      endExpireTime: 3600,
    },
  }),
  // Each moduleId has to be a key under modules in the jobDetail feature, which answers the tab's
  // jobs. A tab with an id that is not there would have no list from that feature.
  job_detail_recommend: () => ({
    locationTabName: "推荐",
    widgetInfo: {
      tabs: [
        { name: "相似职位", moduleId: "12" },
        { name: "附近职位", moduleId: "13" },
        { name: "名企职位", moduleId: "14" },
      ],
    },
  }),
};
