/*
 * Uses the module as a restless user would and looks for rules that break. `main` takes one seed
 * after the other and gives each a browser context and a `Run`, which weighs what is possible on
 * the screen, draws a step, does it, and at the end checks what was sent, said and left open. All
 * chance comes from hashes of the seed, so a seed or a list of steps can be tried again. When a
 * rule breaks, `shorten` repeats the run with fewer and fewer steps and keeps those with which the
 * same rule still breaks.
 */
import { readFileSync } from "node:fs";
import { parseArgs } from "node:util";
import { chromium } from "@playwright/test";
import { preview } from "vite";
import { pages } from "../../host/pages";
import config from "../../playwright.config";
import { type Control, lotOf, Phone } from "./phone";
import {
  choices as chosen,
  deedsOf,
  difference,
  doneTwice,
  feePath,
  lostText,
  onlyTold,
  type Save,
  wrongClaims,
} from "./rules";

/**
 * The seed sets the length between them: a lot of 0.5 makes 10 + 30 * 0.5 = 25 steps.
 */
const [fewestSteps, mostSteps] = [10, 40];

/**
 * Pages that show or change the same things, by the titles of their samples, and what happens elsewhere. A run is about
 * one of these groups.
 */
const subjects = [
  ["Make money", "Coin mall", "Early check-in", "Early check-in record", "Mine"],
  ["Make money"],
  ["Coin mall", "Goods for coins", "Make money"],
  ["Early check-in", "noon"],
  ["My prizes", "Goods to claim"],
  ["Fee to pay", "elsewhere"],
  ["Fee to pay", "Application with a fee to pay", "My applications"],
  ["Application with an interview on site", "Order of a fee, paid", "My applications"],
  ["My resume", "Mine", "Basic information prompt", "Job intention"],
  ["My resume"],
  ["Push messages", "Mine"],
  ["Real-name certification", "Cancel the account"],
  ["Job square", "Job", "My collection", "Rankings of a label"],
  ["Invitations of the day", "Job category", "Hot jobs of a school"],
  ["Employer's form", "Message to the employer"],
].map((group) => group.map((one) => (/^[a-z]/.test(one) ? one : `open ${one}`)));

/**
 * One flat list of all samples, each with the name of its page. A step such as `open Mine` finds
 * its sample by the title.
 */
const samples = Object.values(pages).flatMap((feature) =>
  Object.entries(feature).flatMap(([name, all]) => all.map((sample) => ({ name, ...sample }))),
);

/**
 * Each choice has a lot of its own, and the best one wins: a control that comes a little later, or not at all, hardly
 * changes what else a seed chooses.
 */
function draw(seed: string, weights: Map<string, number>): string {
  // The lowest lot wins, and a greater weight lowers it: 0.5 at weight 5 gives 0.14, 0.9 at weight
  // 1 gives 0.11 and wins. Over many seeds, a choice wins in proportion to its weight. Weight 0
  // gives infinity, which loses to any finite lot.
  const lots = [...weights].map(([choice, weight]) => ({
    choice,
    lot: -Math.log(lotOf(`${seed} ${choice}`)) / weight,
  }));
  // There must be at least one choice, since reducing an empty list throws. Habits see to that
  // while steps are drawn, and `#checkPage` asks first whether anything is usable.
  return lots.reduce((best, other) => (other.lot < best.lot ? other : best)).choice;
}

/**
 * Labels that begin so send off what was typed. They attract taps once no field is empty, and a
 * tap on one notes the texts in the fields.
 */
const saving = /^(保存|完成|提交|确[定认]|发送)/;
/** What pays, costs or brings something, or is still to be filled in. */
const tempting =
  /[去认]支付|抽|请[选填]|录取率|签到|领|参与|兑换|赚|视频|开启|打卡|^(Pay|Watched|Authorise|Log in|Choose)/;
/**
 * `取消` counts only when it is the whole label, as longer ones may undo something instead of
 * leaving. Pictures are matched too, because a control without words is labelled by its picture's
 * file name.
 */
const leaving = /^(返回|关闭|取消$|Close|Cancel|close_)/;

/** What happens at any time, by its share of all steps. */
const habits = {
  back: 0.1,
  leave: 0.03,
  restart: 0.01,
  "network moody": 0.05,
  "network late": 0.01,
  "network lost": 0.01,
  "network unheard": 0.01,
  "host late": 0.005,
  "host twice": 0.005,
};

/** One life of the module: what the user does, and which rule is broken at its end. */
class Run {
  readonly steps: string[] = [];
  /**
   * The part before the first colon names the rule; `shorten` compares runs by it. Null means that
   * nothing broke.
   */
  broken: string | null = null;
  /**
   * Texts that stood in the fields when a saving button was tapped, each with the range of
   * messages that may concern it.
   */
  readonly #saves: Save[] = [];
  #texts = 0;
  #isAway = false;
  /**
   * Switched on when a page is first compared, then kept for the rest of the run.
   */
  #otherPhone: Promise<Phone> | null = null;

  constructor(
    readonly seed: string,
    readonly phone: Phone,
  ) {}

  async go(given?: string[]): Promise<this> {
    const { phone, seed, steps } = this;
    try {
      const length = given?.length ?? fewestSteps + (mostSteps - fewestSteps) * lotOf(`${seed} length`);
      while (steps.length < length) {
        const controls = await phone.controls();
        // Drawn by seed and position, so the same seed on the same screen takes the same step.
        // Given steps are repeated without a draw.
        const step = given?.[steps.length] ?? draw(`${seed} ${steps.length}`, this.#weigh(controls));
        steps.push(step);
        await this.#do(step, controls);
        // Below 0.3 the next step follows within 300 ms, while requests may still be under way.
        // The lot hangs on the step and not on its position, so a step keeps its pace when others
        // are left out.
        const patience = lotOf(`${seed} ${step}`);
        await (patience < 0.3 ? phone.page.waitForTimeout(1000 * patience) : phone.settle(4000));
        await phone.listen();
      }
      this.broken = await this.#check();
    } catch (error) {
      // Also reached when the time limit closes the context, as calls to the page then fail.
      this.broken = `the run itself: ${error}`;
    }
    return this;
  }

  /** What the user may do next, by how likely it is. */
  #weigh(controls: Control[]): Map<string, number> {
    const { phone } = this;
    const weights = new Map<string, number>();
    // Adds up, because several controls may share a label, and all fields share the one step
    // `fill`.
    const add = (step: string, weight: number) => weights.set(step, (weights.get(step) ?? 0) + weight);
    // Controls that aren't fields hold null, so a screen without fields counts as complete.
    const isComplete = controls.every(({ value }) => value !== "");
    for (const { label, kind, value, isChosen } of this.#isAway ? [] : controls) {
      const alike = controls.filter((control) => control.kind === kind).length;
      const uses = this.steps.filter((step) => step.endsWith(` ${label}`)).length;
      const isWanted = tempting.test(label) || (saving.test(label) && isComplete);
      // Twenty plain cards of one kind get 1 / 20 = 0.05 each, so that together they weigh as much
      // as one single button. A tempting button that is alone of its kind gets 5, and 2.5 after
      // one use.
      const weight = leaving.test(label) || isChosen ? 0.3 : (isWanted ? 5 : 1) / alike / (1 + uses);
      if (value !== null) {
        add("fill", value ? 0.1 : 5);
      } else {
        add(`tap ${label}`, weight);
        add(`double ${label}`, weight / 5);
      }
    }
    // Begins at 1, so that habits and subjects keep some weight when the screen offers nothing or
    // the user is away.
    const total = [...weights.values()].reduce((sum, weight) => sum + weight, 1);
    // Without either step both are -1, which means logged in.
    const isOut = this.steps.lastIndexOf("logout") > this.steps.lastIndexOf("login");
    const shares = {
      ...habits,
      [isOut ? "login" : "logout"]: isOut ? 0.2 : 0.01,
      "network fine": phone.network === "fine" ? 0 : 0.2,
      "host fine": phone.bridge === "fine" ? 0 : 0.1,
      return: this.#isAway ? 2 : 0,
    };
    for (const [step, share] of Object.entries(shares)) add(step, share * total);
    const subject = subjects[Math.floor(lotOf(`${this.seed} subject`) * subjects.length)] ?? [];
    // An empty screen calls for a page at full weight. Otherwise the wish fades: with 2 entries in
    // the group and 6 steps done it is 1 / 2 / 10 = 0.05.
    const opening = controls.length === 0 ? 1 : 1 / subject.length / (this.steps.length + 4);
    // What happens elsewhere gets weight 0 while the screen is empty.
    for (const step of subject) add(step, total * (step.startsWith("open") ? opening : controls.length && 0.1));
    return weights;
  }

  async #do(step: string, controls: Control[]): Promise<void> {
    const { phone } = this;
    const [, verb = "", subject = ""] = /^(\S+) ?(.*)$/.exec(step) ?? [];
    // May be missing when steps are repeated, because the screen can differ by then. A tap then
    // does nothing, and the run goes on.
    const control = controls.find(({ label }) => label === subject);
    if (control && saving.test(subject)) this.#noteSave(controls);
    // With these steps the user moves on, so later messages no longer count for his saves. `??=`
    // keeps the first such moment.
    if (["back", "open", "logout", "fill", "restart"].includes(verb) || leaving.test(subject)) {
      for (const save of this.#saves) save.toldUntil ??= phone.told.length;
    }
    const acts: Record<string, () => unknown> = {
      open: () => {
        // A title that no sample has is taken for the name of the page itself.
        const { name = subject, arguments: given } = samples.find(({ title }) => title === subject) ?? {};
        return phone.open(name, given);
      },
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
      elsewhere: async () => {
        await phone.settle();
        // Who is at the bank already, or has been there, pays twice himself.
        const isPaying = (await phone.controls()).some(({ label }) => label === "Pay");
        const isPaid = deedsOf(phone.effects).some(({ name }) => name === "fee paid");
        if (!isPaying && !isPaid) await phone.ask(feePath, { applyId: "5101", payWay: "1" });
      },
      noon: async () => {
        await phone.ask("/sample/next_time_of_day");
        await phone.setForeground(false);
        await phone.setForeground(true);
      },
      // `Phone` looks at this for each request as it sets out, so requests already held back keep
      // their fate.
      network: () => Object.assign(phone, { network: subject }),
      host: () => phone.disturbHost(subject as "fine"),
      tap: () => control && phone.tap(control),
      double: () => control && phone.tap(control, 2),
      fill: async () => {
        for (const field of controls.filter(({ value }) => value !== null)) {
          // Every text gets a number of its own, such as `文字03`, by which a save can be told from
          // the others later.
          const number = String(++this.#texts).padStart(2, "0");
          const text = /电话|手机|号|QQ/.test(field.label) ? `138001380${number}` : `文字${number}`;
          await phone.fill(field, /搜索/.test(field.label) ? "钢琴" : text);
        }
      },
    };
    await acts[verb]?.();
  }

  #noteSave(controls: Control[]): void {
    for (const { value } of controls) {
      // Finds only texts that `fill` has typed. What a field held before, or a search word, isn't
      // expected to be saved.
      const [text] = /文字\d\d|138001380\d\d/.exec(value ?? "") ?? [];
      if (text) this.#saves.push({ text, toldFrom: this.phone.told.length, toldUntil: null });
    }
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
    // Comes first, so that everything the module asks for from here on gets through.
    phone.network = "fine";
    await phone.disturbHost("fine");
    await phone.setLoggedIn(true);
    await phone.closeCards();
    await phone.hide();
    await this.#comeBack();
    // `disturbBridge` holds late answers back for 1200 ms.
    await phone.page.waitForTimeout(1300); // what the host still had to answer late
    await phone.settle();
    // Must be read before the loop below, which closes the pages and their fields with them.
    const onScreen = await phone.typed();
    // Judged now, before the taps of `#checkPage` add requests and messages of their own.
    const lost = this.#saves.map((save) => lostText(save, effects, told, onScreen)).find(Boolean);
    let ofPage: string | null = null;
    // Goes from the top page down: each check ends by leaving its page, which uncovers the next.
    // The first fault ends the loop.
    for (let depth = await phone.depth(); depth > 0 && !ofPage; depth = await phone.depth()) {
      ofPage = await this.#checkPage(depth);
    }
    // Only the first fault is told, crashes before all others. What was done twice or claimed
    // wrongly is judged after the page checks, so their taps count as well.
    return errors[0] ?? doneTwice(effects) ?? wrongClaims(effects) ?? onlyTold(told, effects) ?? lost ?? ofPage;
  }

  async #checkPage(depth: number): Promise<string | null> {
    const { phone } = this;
    // Noted before anything is tapped, since a tap may put another page on top.
    const page = await phone.page.evaluate(() => {
      const { name = "", arguments: given } = window.standInHost.pages.top ?? {};
      return { name, given };
    });
    const retry = phone.topPage.getByText("重新加载").last();
    const isLoaded = async () => (await phone.settle()) && !(await retry.isVisible());
    for (let tries = 0; tries < 3 && !(await isLoaded()); tries++) {
      // A pop-up may lie over it.
      if (await retry.isVisible()) await retry.click({ timeout: 3000 }).catch(() => phone.back());
    }
    if (!(await isLoaded())) return `can't be loaded: ${page.name}`;

    const controls = await phone.controls();
    const usable = controls.filter((one) => !one.isChosen && one.value === null && !leaving.test(one.label));
    if (usable.length > 0) {
      // What was used has had its chance to break.
      const isUsed = (label: string) => this.steps.some((step) => step.endsWith(label));
      // Used controls weigh ten times as much as the rest. The seed alone decides, so a repeated
      // run that ends on the same screen tries the same control.
      const label = draw(this.seed, new Map(usable.map((one) => [one.label, isUsed(one.label) ? 10 : 1])));
      if (!(await phone.answers(label))) return `dead: ${label} on ${page.name}`;
      await phone.settle();
      await phone.closeCards();
      // Closes only what the tap has opened above this page.
      if (!(await this.#leave(depth + 1))) return `no way back: from ${label} on ${page.name}`;
      await phone.settle();
    }
    // The tap may have closed the page itself; then there is nothing left to compare.
    const isStillOpen = await phone.page.evaluate((name) => window.standInHost.pages.top?.name === name, page.name);
    if (isStillOpen && chosen[page.name]) {
      const other = await this.#onOtherPhone(page);
      const lasting = async (one: Phone) => (await one.text()).replace(chosen[page.name] ?? "", "");
      // They differ from the start, so that the loop looks at least once.
      let [here, there] = ["", " "];
      for (let look = 0; look < 8 && here !== there; look++) {
        await phone.page.waitForTimeout(300); // figures may count up to what they are
        [here, there] = [await lasting(phone), await lasting(other)];
        // After the fourth look that still differs, the page is left and shown again once; four
        // more looks follow.
        if (look !== 3 || here === there) continue;
        await phone.hide(); // opened there, the page may have signed in for the coins of the day
        await this.#comeBack();
        await phone.settle();
      }
      if (here !== there) return `old: ${page.name} says ${difference(here, there)}`;
    }
    return (await this.#leave(depth)) ? null : `no way back: ${page.name}`;
  }

  /** Leaves pages by the system's back action, and by the button of what can't be left otherwise. */
  async #leave(depth: number): Promise<boolean> {
    const { phone } = this;
    // Goes on until fewer than `depth` pages are open: with 2, one may stay. Every third try taps
    // a leaving button if there is one, and after 12 tries the page counts as a trap.
    for (let backs = 1; (await phone.depth()) >= depth; backs++) {
      if (backs > 12) return false;
      const button = backs % 3 === 0 && (await phone.controls()).find(({ label }) => leaving.test(label));
      await (button ? phone.tap(button) : phone.back());
      await phone.page.waitForTimeout(400);
    }
    return true;
  }

  /** Opens a page where nothing was known before. */
  async #onOtherPhone({ name, given }: { name: string; given: unknown }): Promise<Phone> {
    const { page, session } = this.phone;
    // Keeps the promise, not the phone. The page belongs to the same context and closes with it at
    // the end of the run.
    this.#otherPhone ??= page
      .context()
      .newPage()
      .then((other) => Phone.switchOn(other, session, "no"));
    const other = await this.#otherPhone;
    // Pages of an earlier comparison would otherwise stay open beneath this one.
    await other.page.evaluate(() => window.standInHost.pages.closeAll());
    await other.open(name, given);
    await other.settle();
    return other;
  }
}

const timeToShorten = 180_000;
/** What takes longer, on a busy machine too, waits for something that doesn't come. */
const longestRun = 300_000;

/** Leaves out whatever the fault doesn't need. */
async function shorten(found: Run, again: (steps: string[]) => Promise<Run>): Promise<Run> {
  const end = Date.now() + timeToShorten;
  // `dead: A on B` and `dead: C on D` break the same rule, so a shorter run may fail at another
  // control.
  const ruleOf = ({ broken }: Run) => broken?.split(":")[0];
  let shortest = found;
  // Tries ever smaller pieces: for 12 steps 6, 3, 2 and 1.
  for (let size = Math.ceil(found.steps.length / 2); size > 0; size = size === 1 ? 0 : Math.ceil(size / 2)) {
    // Cuts from the end, so that a cut leaves the places of earlier steps as they are. The start
    // may fall below 0 to reach a smaller rest: with 7 steps and size 4, the cuts begin at 3 and
    // -1, and the second takes the first three.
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
  // A port that is taken makes this fail instead of moving to another one.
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
    // A context of its own keeps cookies and storage of one run from the next.
    const context = await browser.newContext(surroundings);
    // Closing the context makes whatever the run waits for fail, which ends it.
    const limit = setTimeout(() => context.close(), longestRun);
    try {
      return await new Run(id, await Phone.switchOn(await context.newPage())).go(again);
    } finally {
      clearTimeout(limit);
      await context.close();
    }
  };

  const end = Date.now() + Number(minutes) * 60_000;
  const first = Number(seed ?? Date.now() % 1_000_000);
  let next = first;
  const done = new Map<string, number>();
  const walk = async () => {
    // The first seed runs even with 0 minutes; the second walker then finds `next` moved on and
    // the time over, and stops.
    while (next === first || Date.now() < end) {
      // Nothing is awaited between the check and this line, so the two walkers don't take the same
      // seed.
      const id = String(next++);
      const found = await run(id, given);
      console.warn(`seed ${id}: ${found.broken ?? "fine"}`);
      for (const { name } of deedsOf(found.phone.effects)) done.set(name, (done.get(name) ?? 0) + 1);
      if (!found.broken) continue;
      // Repeats under the same id, because the seed also sets the pace of the steps and the final
      // checks. Given steps are told as they are.
      const shortest = given ? found : await shorten(found, (fewer) => run(id, fewer));
      console.warn([`  ${shortest.broken}`, ...shortest.steps].join("\n    "));
    }
  };
  await Promise.all([walk(), walk()]);
  console.warn(["done:", ...[...done].map(([name, times]) => `${name} ${times}`).sort()].join("\n  "));
  await browser.close();
}
