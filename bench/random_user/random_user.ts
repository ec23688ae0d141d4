import { readFileSync } from "node:fs";
import { parseArgs } from "node:util";
import { chromium } from "@playwright/test";
import { preview } from "vite";
import { pages, type Sample } from "../../host/pages";
import config from "../../playwright.config";
import { bridges, type Control, networks, Phone } from "./phone";
import { balances, doneTwice, lasting, lostText, type Save, wrongPay } from "./rules";

const mostSteps = 25;

/** Pages that show or change the same things: a run is about one of these groups. */
const subjects = {
  coins: [
    "activity/make_money",
    "coin_mall",
    "activity/clock_early",
    "activity/my_record",
    "mine/page",
    "activity/goods_detail",
  ],
  prizes: ["coin_mall", "mine/mine_award", "award/award_order_detail", "mine/shipping_address"],
  fees: ["partJob/apply_pay", "partJob/apply_order", "mine/sign_detail", "mine/jobApplyRecords"],
  resume: [
    "mine/my_resume",
    "mine/base_info_dialog_page",
    "mine/select_job_intention",
    "mine/page",
    "partJob/assistant_dialog",
  ],
  account: ["user/certification", "mine/push_msg_manager", "mine/logoff_remind", "mine/logoff_verify", "mine/page"],
  jobs: ["jobSquare", "job/work_detail", "partJob/new_rank_list", "partJob/recommendRankList", "mine/collection"],
  applying: [
    "job/job_archive",
    "partJob/virtual_invitation",
    "mine/jobApplyRecords",
    "part_job/business_message",
    "partJob/apply_result",
  ],
};

const samples = Object.assign({}, ...Object.values(pages)) as Record<string, Sample[]>;
const isForNewcomer = ({ arguments: given }: Sample) => JSON.stringify(given)?.includes("newcomer");

/** A number from 0 to 1 that is always the same for a text. */
function lotOf(text: string): number {
  let hash = 2166136261;
  for (const character of text) hash = Math.imul(hash ^ character.charCodeAt(0), 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

/**
 * Each choice has a lot of its own, and the best one wins: a control that comes a little later, or not at all, hardly
 * changes what else a seed chooses.
 */
function draw<T>(seed: string, choices: Map<T, number>): T {
  const lots = [...choices].map(([choice, weight]) => ({
    choice,
    lot: -Math.log(lotOf(`${seed} ${choice}`)) / weight,
  }));
  return lots.reduce((best, other) => (other.lot < best.lot ? other : best)).choice;
}

const even = <T>(choices: T[]) => new Map(choices.map((choice) => [choice, 1]));

/** The ways in which the host opens the pages of a run's subject: each page with one of its samples. */
function openingsOf(seed: string): string[] {
  const names = subjects[draw(seed, even(Object.keys(subjects) as (keyof typeof subjects)[]))];
  return names.map((name) => {
    const given = (samples[name] ?? [])
      .filter((one) => !isForNewcomer(one))
      .map((sample) => JSON.stringify(sample.arguments ?? null));
    return `open ${name} ${draw(seed, even(given))}`;
  });
}

const saving = /^(保存|完成|提交|确[定认]|发送)/;
const leaving = /^(返回|关闭|取消|Close|Cancel|close_)/;

/** One life of the module: what the user does, and which rule is broken at the end. */
class Run {
  readonly steps: string[] = [];
  broken: string | null = null;
  readonly #saves: Save[] = [];
  #texts = 0;
  #isAway = false;
  readonly #seen: { name: string; pageArguments: unknown; text: string }[] = [];

  constructor(
    readonly seed: string,
    private readonly phone: Phone,
  ) {}

  async go(given?: string[]): Promise<this> {
    try {
      for (let count = 0; count < (given?.length ?? mostSteps); count++) {
        const controls = await this.phone.controls();
        const step = given?.[count] ?? draw(`${this.seed} ${count}`, this.#choices(controls));
        this.steps.push(step);
        await this.#do(step, controls);
        await this.phone.page.waitForTimeout(40 + 600 * lotOf(`${this.seed} ${step}`) ** 2);
        await this.phone.listen();
      }
      this.broken = await this.#check();
    } catch (error) {
      this.broken = `the run itself: ${error}`;
    }
    return this;
  }

  /** What the user may do next, by how likely it is. */
  #choices(controls: Control[]): Map<string, number> {
    const choices = new Map<string, number>();
    const add = (step: string, weight: number) => choices.set(step, (choices.get(step) ?? 0) + weight);
    const alike = (kind: string) => controls.filter((control) => control.kind === kind).length;
    for (const { label, kind, isField } of this.#isAway ? [] : controls) {
      const weight = (leaving.test(label) ? 0.3 : saving.test(label) ? 3 : 1) / alike(kind);
      add(isField ? "fill" : `tap ${label}`, weight);
      if (!isField) add(`double ${label}`, weight / 6);
    }
    const total = [...choices.values()].reduce((sum, weight) => sum + weight, 1);
    add(this.#isAway ? "return" : "leave", this.#isAway ? total : total * 0.04);
    add("wait", 0.2 + total * 0.05);
    add("back", this.#isAway ? 0 : total * 0.06);
    add("logout", total * 0.02);
    add("login", total * 0.03);
    add("network fine", this.phone.network === "fine" ? 0 : total * 0.4);
    for (const kind of networks.slice(1)) add(`network ${kind}`, total * 0.03);
    for (const kind of bridges) add(`host ${kind}`, total * 0.01);
    for (const opening of openingsOf(this.seed)) add(opening, controls.length === 0 ? 10 : total * 0.02);
    return choices;
  }

  async #do(step: string, controls: Control[]): Promise<void> {
    const { phone } = this;
    const [, verb = "", rest = ""] = /^(\S+) ?(.*)$/.exec(step) ?? [];
    const control = controls.find(({ label }) => label === rest);
    const acts: Record<string, () => unknown> = {
      open: () => phone.open(rest.split(" ")[0] ?? "", JSON.parse(rest.slice(rest.indexOf(" ")))),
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
      network: () => Object.assign(phone, { network: rest }),
      host: () => phone.disturbHost(rest as "fine"),
      tap: () => control && phone.tap(control),
      double: () => control && phone.tap(control, 2),
      fill: async () => {
        for (const field of controls.filter(({ isField }) => isField)) {
          const number = String(++this.#texts).padStart(2, "0");
          const text = /电话|手机|号|QQ/.test(field.label) ? `138001380${number}` : `文字${number}`;
          await phone.fill(field, text);
        }
      },
    };
    if (control && saving.test(rest)) await this.#noteSave();
    if (["back", "open", "logout", "fill"].includes(verb) || leaving.test(rest))
      for (const save of this.#saves) save.isLeft = true;
    await acts[verb]?.();
  }

  async #noteSave(): Promise<void> {
    const { effects, toasts } = this.phone;
    const texts = (await this.phone.typed()).match(/文字\d\d|138001380\d\d/g) ?? [];
    for (const text of texts) this.#saves.push({ text, effects: effects.length, toasts: toasts.length, isLeft: false });
  }

  async #comeBack(): Promise<void> {
    this.#isAway = false;
    await this.phone.setForeground(true);
    await this.phone.show();
  }

  /** What must hold once the network is good again, and the user has come back to each page that he has left open. */
  async #check(): Promise<string | null> {
    const { phone } = this;
    phone.network = "fine";
    await phone.disturbHost("fine");
    await phone.setLoggedIn(true);
    const cards = phone.page.locator("#cards .card");
    while ((await cards.count()) > 0) await cards.last().getByRole("button").last().click();
    await phone.hide();
    await this.#comeBack();
    await phone.page.waitForTimeout(1300);
    await phone.settle();
    const { effects, toasts } = phone;
    const onScreen = await phone.typed();
    const found =
      this.#saves.map((save) => lostText(save, effects, toasts, onScreen)).find(Boolean) ?? wrongPay(effects);
    if (found) return found;
    for (let depth = await phone.depth(); depth > 0; depth = await phone.depth()) {
      const broken = await this.#checkPage(depth);
      if (broken) return broken;
    }
    return phone.errors[0] ?? doneTwice(effects) ?? (await this.#compare());
  }

  /** What the pages have shown is what they show in a module that was started anew. */
  async #compare(): Promise<string | null> {
    const { phone } = this;
    await phone.page.evaluate(() => window.standInHost.reload());
    for (const { name, pageArguments, text } of this.#seen) {
      await phone.open(name, pageArguments);
      await phone.page.waitForTimeout(500);
      await phone.settle();
      const [before, after] = [text, await phone.text()].map((one) => one.replace(lasting[name] ?? "", "$1"));
      if (before !== after) return `old: ${name} shows "${before}", started anew "${after}"`;
      await phone.page.evaluate(() => window.standInHost.pages.closeAll());
    }
    return null;
  }

  async #checkPage(depth: number): Promise<string | null> {
    const { phone } = this;
    const [name, pageArguments] = await phone.page.evaluate(() => {
      const { name = "", arguments: given } = window.standInHost.pages.top ?? {};
      return [name, given] as const;
    });
    const retry = phone.topPage.getByText("重新加载").last();
    const isLoaded = async () => (await phone.settle()) && !(await retry.isVisible());
    if (!(await isLoaded())) await retry.click({ timeout: 1000 }).catch(() => {});
    if (!(await isLoaded())) return `can't be loaded: ${name}`;
    const text = await phone.text();
    const shown = balances[name]?.exec(text)?.[1];
    const coins = await phone.page.evaluate(async () => {
      const account = await window.standInHost.request("/drinkCenter/primary/user/memberAccount", {});
      return String((account as { memberCoin: number }).memberCoin);
    });
    if (balances[name] && shown !== coins) return `wrong balance: ${name} shows ${shown}, the server has ${coins}`;

    if (lasting[name]) this.#seen.push({ name, pageArguments, text });
    const controls = (await phone.controls()).filter(
      ({ label, isChosen, isField }) => !isChosen && !isField && !leaving.test(label),
    );
    if (controls.length > 0) {
      const control = controls.find((one) => one.label === draw(this.seed, even(controls.map(({ label }) => label))))!;
      if (!(await phone.answers(control))) return `dead: ${control.label} on ${name}`;
      await phone.settle();
      const cards = phone.page.locator("#cards .card");
      while ((await cards.count()) > 0) await cards.last().getByRole("button").last().click();
    }
    for (let backs = 0; (await phone.depth()) >= depth; backs++) {
      if (backs === 8) return `no way back from ${name}`;
      const close = backs % 3 === 2 && (await phone.controls()).find(({ label }) => leaving.test(label));
      await (close ? phone.tap(close) : phone.back()); // a prompt of the host's may only have a button
      await phone.page.waitForTimeout(400);
    }
    return null;
  }
}

/** Leaves out whatever the fault doesn't need. */
async function shorten(found: Run, again: (steps: string[]) => Promise<Run>): Promise<Run> {
  let shortest = found;
  const ruleOf = ({ broken }: Run) => broken?.split(":")[0];
  for (let size = Math.ceil(found.steps.length / 2); size > 0; size = size === 1 ? 0 : Math.ceil(size / 2)) {
    for (let start = shortest.steps.length - size; start > -size; start -= size) {
      const tried = await again(shortest.steps.filter((_, index) => index < start || index >= start + size));
      if (ruleOf(tried) === ruleOf(found)) shortest = tried;
    }
  }
  return shortest;
}

/** Serves the built module, unless `HOST` names a server that is up already. */
async function serve(): Promise<string> {
  if (process.env.HOST) return process.env.HOST;
  const server = await preview({
    preview: { port: Number(process.env.PREVIEW_PORT), strictPort: true },
    logLevel: "error",
  });
  return server.resolvedUrls?.local[0]?.replace(/\/$/, "") ?? "";
}

const options = { seed: { type: "string" }, minutes: { type: "string" }, steps: { type: "string" } } as const;

/** Goes on from the seed for so many minutes, two users at a time; or repeats the steps that a file holds. */
export async function main(args: string[]): Promise<void> {
  const { seed, minutes = "0", steps } = parseArgs({ args, options }).values;
  const given =
    steps &&
    readFileSync(steps, "utf8")
      .trim()
      .split(/\s*\n\s*/);
  const address = await serve();
  const { launchOptions, viewport, hasTouch, locale, timezoneId, contextOptions } = config.use ?? {};
  const browser = await chromium.launch(launchOptions);
  const run = async (id: string, again?: string[]) => {
    const context = await browser.newContext({ viewport, hasTouch, locale, timezoneId, ...contextOptions });
    try {
      return await new Run(id, await Phone.pickUp(await context.newPage(), address)).go(again);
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
      const found = await run(id, given || undefined);
      console.warn(`seed ${id}: ${found.broken ?? "fine"}`);
      if (!found.broken) continue;
      const shortest = given ? found : await shorten(found, (fewer) => run(id, fewer));
      console.warn([`  ${shortest.broken}`, ...shortest.steps].join("\n    "));
    }
  };
  await Promise.all([walk(), walk()]);
  await browser.close();
}
