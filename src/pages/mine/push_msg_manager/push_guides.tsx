import { createRef } from "preact";
import { HostPushMsgManagerPlugin, HostPushSwitchPlugin } from "#bridge/push_plugins";
import { UKSafeChangeNotifier } from "#kit/safe_change_notifier";
import type { Remover } from "#platform/change_notifier";
import type { Layer } from "#platform/overlay";
import type { PageContext } from "#platform/page_context";
import { changeItemState, findGroup, pushState, switchGroups } from "./message_settings";
import { PushGuideView } from "./push_guide_view";
import { configTypes, findPersonalizedSwitch } from "./records";

const hostKeys = { system: "PUSH_STEP1_VIEW_VISIBLE", personalized: "PUSH_STEP2_VIEW_VISIBLE" } as const;

export type GuideStep = keyof typeof hostKeys;

/** How long the user looks at the switches before a guide covers them, in ms. */
const delay = 500;

/**
 * Leads the user to the two switches that matter, one after the other, as long as the system keeps all notices back. The
 * host decides whether a guide may come up. A guide lies over the page and goes with it.
 */
export class PushGuides extends UKSafeChangeNotifier {
  /** Around the switches that the guides point at. */
  readonly anchors = { system: createRef<HTMLElement>(), personalized: createRef<HTMLElement>() };
  #shown: { step: GuideStep; layer: Layer } | null = null;

  constructor(private readonly page: PageContext) {
    super();
  }

  /** To be called when the switches are known, at first and anew. */
  decideSoon(): Remover {
    return this.addTimeout(() => void this.#decide(), delay);
  }

  get #step(): GuideStep | null {
    return this.#shown?.layer.isOpen ? this.#shown.step : null;
  }

  get #isPersonalized(): boolean {
    return findPersonalizedSwitch(switchGroups.value)?.value === true;
  }

  #isNeeded(step: GuideStep): boolean {
    return !pushState.value?.isOn && this.#step !== step && !(step === "personalized" && this.#isPersonalized);
  }

  async #decide(): Promise<void> {
    if (pushState.value?.isOn) {
      if (this.#step === "system" || this.#isPersonalized) this.#hide();
      return;
    }
    for (const step of ["system", "personalized"] as const) {
      if (!this.#isNeeded(step)) return;
      const isVisible = await HostPushSwitchPlugin.getPushStepVisible(hostKeys[step]);
      if (isVisible === null || !this.#isNeeded(step)) return;
      if (!isVisible) continue;
      const isBusy = !this.page.isInView || (this.page.overlay.takesBack && !this.#step); // with a dialog, say
      if (isBusy) return;
      HostPushSwitchPlugin.close(hostKeys[step]);
      return this.#show(step);
    }
  }

  #show(step: GuideStep): void {
    this.#hide();
    const anchor = this.anchors[step].current;
    if (!anchor) return;
    anchor.scrollIntoView({ block: "center" }); // the guide needs room below it
    const layer = this.page.overlay.open(
      () => (
        <PushGuideView
          step={step}
          hole={anchor.getBoundingClientRect()}
          onSkip={() => this.#skip(step)}
          onConfirm={() => this.#confirm(step)}
        />
      ),
      { back: "close" },
    );
    this.#shown = { step, layer };
  }

  #hide(): void {
    this.#shown?.layer.close();
  }

  #skip(step: GuideStep): void {
    this.#hide();
    if (step === "system" && !this.#isPersonalized) this.#show("personalized");
  }

  #confirm(step: GuideStep): void {
    this.#hide();
    if (step === "system") return void HostPushMsgManagerPlugin.goAppPushSet(this.page);
    const messages = findGroup(switchGroups.value, configTypes.messages);
    const personalized = findPersonalizedSwitch(switchGroups.value);
    if (messages && personalized) void changeItemState(messages, personalized, true, this.page);
  }
}
