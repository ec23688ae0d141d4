import { readFileSync } from "node:fs";
import { parseArgs } from "node:util";
import { chromium } from "@playwright/test";
import { preview } from "vite";
import config from "../../playwright.config";
import { bridges, type Control, lotOf, networks, Phone } from "./phone";
import { choices as chosen, difference, doneTwice, lostText, onlyTold, type Save, wrongClaims } from "./rules";

const mostSteps = 35;

/** Pages that show or change the same things, as the host opens them. A run is about one of these groups. */
const subjects = [
  ["activity/make_money", "coin_mall", "activity/clock_early", "activity/my_record", "mine/page"],
  ["coin_mall", 'activity/goods_detail {"goodsId":302,"seckill":0}', "activity/make_money"],
  ["mine/mine_award", 'award/award_order_detail {"prizeWinId":701}'],
  [
    'partJob/apply_pay {"paramJson":"{\\"applyId\\":5101}"}',
    'mine/sign_detail {"partJobApplyId":5101}',
    "mine/jobApplyRecords {}",
  ],
  ['mine/sign_detail {"partJobApplyId":5002}', 'partJob/apply_order {"applyId":5104}', "mine/jobApplyRecords {}"],
  [
    "mine/my_resume",
    "mine/page",
    'mine/base_info_dialog_page {"sex":"OTHER"}',
    'mine/select_job_intention {"preferenceCityId":33}',
  ],
  ["mine/my_resume"],
  ["user/certification {}", "mine/push_msg_manager", 'mine/logoff_remind {"LOG_OFF":"13800138000"}', "mine/page"],
  [
    "jobSquare",
    'job/work_detail {"partJobId":"1001"}',
    "mine/collection",
    'partJob/new_rank_list {"rankingType":"4","labelId":"1"}',
  ],
  [
    "partJob/virtual_invitation",
    'job/job_archive {"classificationId":1}',
    'partJob/recommendRankList {"pageType":2,"jobType":2,"circleCode":"3301"}',
  ],
  [
    'partJob/assistant_dialog {"applyId":5201,"isManualOperation":true}',
    'part_job/business_message {"mainPartJobId":1001,"jobApplyIds":"5001"}',
  ],
];

/**
 * Each choice has a lot of its own, and the best one wins: a control that comes a little later, or not at all, hardly
 * changes what else a seed chooses.
 */
function draw(seed: string, weights: Map<string, number>): string {
  const lots = [...weights].map(([choice, weight]) => ({
    choice,
    lot: -Math.log(lotOf(`${seed} ${choice}`)) / weight,
  }));
  return lots.reduce((best, other) => (other.lot < best.lot ? other : best)).choice;
}

const saving = /^(保存|完成|提交|确[定认]|发送)/;
/** What pays, costs or brings something. */
const tempting = /支付|抽|签到|领|参与|兑换|取消|赚|视频|开启|^Pay|^Watched|^Accepted|^Log in/;
const leaving = /^(返回|关闭|取消|Close|Cancel|close_)/;

/** One life of the module: what the user does, and which rule is broken at its end. */
class Run {
  readonly steps: string[] = [];
  broken: string | null = null;
  readonly #saves: Save[] = [];
  #texts = 0;
  #isAway = false;
  #otherPhone: Promise<Phone> | null = null;

  constructor(
    readonly seed: string,
    private readonly phone: Phone,
  ) {}

  async go(given?: string[]): Promise<this> {
    const { phone, seed, steps } = this;
    try {
      while (steps.length < (given?.length ?? mostSteps)) {
        const controls = await phone.controls();
        const step = given?.[steps.length] ?? draw(`${seed} ${steps.length}`, this.#weigh(controls));
        steps.push(step);
        await this.#do(step, controls);
        await phone.page.waitForTimeout(40 + 600 * lotOf(`${seed} ${step}`) ** 2);
        await phone.listen();
      }
      this.broken = await this.#check();
    } catch (error) {
      this.broken = `the run itself: ${error}`;
    }
    return this;
  }

  /** What the user may do next, by how likely it is. */
  #weigh(controls: Control[]): Map<string, number> {
    const { phone } = this;
    const weights = new Map<string, number>();
    const add = (step: string, weight: number) => weights.set(step, (weights.get(step) ?? 0) + weight);
    const latest = this.steps.at(-1)?.replace(/^\w+ /, "");
    for (const { label, kind, isField } of this.#isAway ? [] : controls) {
      const alike = controls.filter((control) => control.kind === kind).length;
      const isWanted = saving.test(label) || tempting.test(label) || label === latest;
      const weight = (leaving.test(label) ? 0.3 : isWanted ? 5 : 1) / alike;
      add(isField ? "fill" : `tap ${label}`, weight);
      if (!isField) add(`double ${label}`, weight / 5);
    }
    const total = [...weights.values()].reduce((sum, weight) => sum + weight, 1);
    const habits = {
      wait: 0.05,
      back: 0.06,
      leave: 0.04,
      logout: 0.02,
      login: 0.02,
      noon: 0.01,
      restart: 0.01,
      elsewhere: phone.effects.some(({ path }) => path.endsWith("/apply/paid")) ? 0 : 0.01, // nor does another phone pay twice
    };
    for (const [step, share] of Object.entries(habits)) add(step, share * total);
    const others = (states: readonly string[], now: string) => states.filter((state) => state !== now);
    for (const state of others(networks, phone.network))
      add(`network ${state}`, total * (state === "fine" ? 0.1 : state === "moody" ? 0.05 : 0.01));
    for (const state of others(bridges, phone.bridge)) add(`host ${state}`, total * (state === "fine" ? 0.05 : 0.005));
    const subject = subjects[Math.floor(lotOf(`${this.seed} subject`) * subjects.length)] ?? [];
    for (const opening of subject) add(`open ${opening}`, total * (controls.length === 0 ? 1 : 0.02));
    if (this.#isAway) add("return", total * 2);
    return weights;
  }

  async #do(step: string, controls: Control[]): Promise<void> {
    const { phone } = this;
    const [, verb = "", subject = "", rest = ""] = /^(\S+) ?((?:\S+)?)(.*)$/.exec(step) ?? [];
    const control = controls.find(({ label }) => label === subject + rest);
    if (control && saving.test(subject)) await this.#noteSave();
    if (["back", "open", "logout", "fill", "restart"].includes(verb) || leaving.test(subject)) {
      for (const save of this.#saves) save.toldUntil ??= phone.told.length;
    }
    const acts: Record<string, () => unknown> = {
      open: () => phone.open(subject, JSON.parse(rest || "null")),
      back: () => phone.back(),
      wait: () => phone.settle(4000),
      leave: async () => {
        this.#isAway = true;
        await phone.hide();
        await phone.setForeground(false);
      },
      return: () => this.#comeBack(),
      logout: () => phone.setLoggedIn(false),
      login: () => phone.setLoggedIn(true),
      restart: () => phone.restart(),
      elsewhere: () => phone.ask("/jobApplyCenter/applyUserApp/apply/paid", { applyId: "5101", payWay: "1" }),
      noon: async () => {
        await phone.ask("/sample/next_time_of_day");
        await phone.setForeground(false);
        await phone.setForeground(true);
      },
      network: () => Object.assign(phone, { network: subject }),
      host: () => phone.disturbHost(subject as "fine"),
      tap: () => control && phone.tap(control),
      double: () => control && phone.tap(control, 2),
      fill: async () => {
        for (const field of controls.filter(({ isField }) => isField)) {
          const number = String(++this.#texts).padStart(2, "0");
          const text = /电话|手机|号|QQ/.test(field.label) ? `138001380${number}` : `文字${number}`;
          await phone.fill(field, /搜索/.test(field.label) ? "钢琴" : text);
        }
      },
    };
    await acts[verb]?.();
  }

  async #noteSave(): Promise<void> {
    const { effects, told } = this.phone;
    const texts = (await this.phone.typed()).match(/文字\d\d|138001380\d\d/g) ?? [];
    for (const text of texts)
      this.#saves.push({ text, effects: effects.length, toldFrom: told.length, toldUntil: null });
  }

  async #comeBack(): Promise<void> {
    this.#isAway = false;
    await this.phone.setForeground(true);
    await this.phone.show();
  }

  /** What must hold once the network is good again, and the user has come back to each page that he has left open. */
  async #check(): Promise<string | null> {
    const { phone } = this;
    const { effects, told, errors } = phone;
    phone.network = "fine";
    await phone.disturbHost("fine");
    await phone.setLoggedIn(true);
    await phone.closeCards();
    await phone.hide();
    await this.#comeBack();
    await phone.page.waitForTimeout(1300); // what the host still had to answer late
    await phone.settle();
    const onScreen = await phone.typed();
    const lost = this.#saves.map((save) => lostText(save, effects, told, onScreen)).find(Boolean);
    if (lost) return lost;
    for (let depth = await phone.depth(); depth > 0; depth = await phone.depth()) {
      const broken = await this.#checkPage(depth);
      if (broken) return broken;
    }
    return errors[0] ?? doneTwice(effects) ?? wrongClaims(effects) ?? onlyTold(told, effects);
  }

  async #checkPage(depth: number): Promise<string | null> {
    const { phone } = this;
    const page = await phone.page.evaluate(() => {
      const { name = "", arguments: given } = window.standInHost.pages.top ?? {};
      return { name, given };
    });
    const retry = phone.topPage.getByText("重新加载").last();
    const isLoaded = async () => (await phone.settle()) && !(await retry.isVisible());
    if (!(await isLoaded())) await retry.click({ timeout: 5000 }).catch(() => {});
    if (!(await isLoaded())) return `can't be loaded: ${page.name}`;

    const controls = await phone.controls();
    const usable = controls.filter((one) => !one.isChosen && !one.isField && !leaving.test(one.label));
    if (usable.length > 0) {
      // What was used has had its chance to break.
      const isUsed = (label: string) => this.steps.some((step) => step.endsWith(label));
      const label = draw(this.seed, new Map(usable.map((one) => [one.label, isUsed(one.label) ? 10 : 1])));
      if (!(await phone.answers(label))) return `dead: ${label} on ${page.name}`;
      await phone.settle();
      await phone.closeCards();
      while ((await phone.depth()) > depth) await this.#goBack();
      await phone.settle();
    }
    if ((await phone.depth()) === depth && chosen[page.name]) {
      const other = await this.#onOtherPhone(page);
      const lasting = async (one: Phone) => (await one.text()).replace(chosen[page.name] ?? "", "");
      let [here, there] = ["", " "];
      for (let look = 0; look < 8 && here !== there; look++) {
        await phone.page.waitForTimeout(300); // figures may count up to what they are
        [here, there] = [await lasting(phone), await lasting(other)];
      }
      if (here !== there) return `old: ${page.name} says ${difference(here, there)}`;
    }
    for (let backs = 0; (await phone.depth()) >= depth; backs++) {
      if (backs === 8) return `no way back: ${page.name}`;
      await this.#goBack(backs % 3 === 2);
    }
    return null;
  }

  /** By the system's back action, or by the button of what can't be left otherwise. */
  async #goBack(byButton = false): Promise<void> {
    const { phone } = this;
    const button = byButton && (await phone.controls()).find(({ label }) => leaving.test(label));
    await (button ? phone.tap(button) : phone.back());
    await phone.page.waitForTimeout(400);
  }

  /** Opens a page where nothing was known before. */
  async #onOtherPhone({ name, given }: { name: string; given: unknown }): Promise<Phone> {
    const { page, session } = this.phone;
    this.#otherPhone ??= page
      .context()
      .newPage()
      .then((other) => Phone.switchOn(other, session, "no"));
    const other = await this.#otherPhone;
    await other.page.evaluate(() => window.standInHost.pages.closeAll());
    await other.open(name, given);
    await other.settle();
    return other;
  }
}

const timeToShorten = 180_000;

/** Leaves out whatever the fault doesn't need. */
async function shorten(found: Run, again: (steps: string[]) => Promise<Run>): Promise<Run> {
  const end = Date.now() + timeToShorten;
  const ruleOf = ({ broken }: Run) => broken?.split(":")[0];
  let shortest = found;
  for (let size = Math.ceil(found.steps.length / 2); size > 0; size = size === 1 ? 0 : Math.ceil(size / 2)) {
    for (let start = shortest.steps.length - size; start > -size && Date.now() < end; start -= size) {
      const tried = await again(shortest.steps.filter((_, index) => index < start || index >= start + size));
      if (ruleOf(tried) === ruleOf(found)) shortest = tried;
    }
  }
  return shortest;
}

/** Serves the built module, unless `HOST` names a server that is up already. */
async function serve(): Promise<string | undefined> {
  if (process.env.HOST) return process.env.HOST;
  const port = Number(process.env.PREVIEW_PORT);
  return (await preview({ preview: { port, strictPort: true }, logLevel: "error" })).resolvedUrls?.local[0];
}

const options = { seed: { type: "string" }, minutes: { type: "string" }, steps: { type: "string" } } as const;

/** Goes on from the seed for so many minutes, two users at a time; or repeats the steps that a file holds. */
export async function main(args: string[]): Promise<void> {
  const { seed, minutes = "0", steps } = parseArgs({ args, options }).values;
  const given =
    steps === undefined
      ? undefined
      : readFileSync(steps, "utf8")
          .trim()
          .split(/\s*\n\s*/);
  const { launchOptions, viewport, hasTouch, locale, timezoneId, contextOptions } = config.use ?? {};
  const surroundings = { viewport, hasTouch, locale, timezoneId, ...contextOptions, baseURL: await serve() };
  const browser = await chromium.launch(launchOptions);
  const run = async (id: string, again?: string[]) => {
    const context = await browser.newContext(surroundings);
    try {
      return await new Run(id, await Phone.switchOn(await context.newPage())).go(again);
    } finally {
      await context.close();
    }
  };

  const end = Date.now() + Number(minutes) * 60_000;
  const first = Number(seed ?? Date.now() % 1_000_000);
  let next = first;
  const walk = async () => {
    while (next === first || Date.now() < end) {
      const id = String(next++);
      const found = await run(id, given);
      console.warn(`seed ${id}: ${found.broken ?? "fine"}`);
      if (!found.broken) continue;
      const shortest = given ? found : await shorten(found, (fewer) => run(id, fewer));
      console.warn([`  ${shortest.broken}`, ...shortest.steps].join("\n    "));
    }
  };
  await Promise.all([walk(), walk()]);
  await browser.close();
}
