import type { TagModel } from "#kit/form/tag_view";

/** A group of tags under a title, with its rules for choosing among them. */
export class MinePreferenceAlertTagViewModel {
  title: string | null = null;
  id = "";
  /** Only a choice of jobs limits how many may be chosen. */
  kind: "job" | "answer" = "answer";
  /** "1" takes one answer; any other, or none, takes several. */
  type?: string;
  tags: TagModel[] = [];
  /** The most and the fewest choices; 0 for no limit. */
  maxCount = 0;
  minCount = 0;
  /** How many of the tags come from the server; the others are the user's own. */
  serverTagCount = 0;
  /** "不限": choosing it clears the others, and choosing another one clears it. */
  exclusiveTag: TagModel | null = null;

  constructor(values: Partial<MinePreferenceAlertTagViewModel> = {}) {
    Object.assign(this, values);
  }

  get selectedTags(): TagModel[] {
    return this.tags.filter(({ selected }) => selected);
  }

  /** Chooses a tag, or takes the choice back. Gives the reason when the group takes no further one. */
  toggle(tag: TagModel): string | null {
    const isChosenNow = !tag.selected;
    if (tag === this.exclusiveTag) this.#clear();
    else if (this.exclusiveTag) this.exclusiveTag.selected = false;
    if (isChosenNow && this.kind === "answer" && this.type === "1") this.#clear();
    const refusal = isChosenNow && this.kind === "job" ? this.checkRoom() : null;
    if (!refusal) tag.selected = isChosenNow;
    return refusal;
  }

  /** Adds a choice of the user's own, chosen, before the tag that adds it. */
  addOwnTag(title: string): void {
    if (this.exclusiveTag) this.exclusiveTag.selected = false;
    this.tags.splice(-1, 0, { title, answerId: "10000", selected: true, custom: true });
  }

  /** Why no further tag can be chosen; null when one can. */
  checkRoom(): string | null {
    return this.maxCount > 0 && this.selectedTags.length >= this.maxCount ? this.#tooManyText : null;
  }

  /** Why the choice can't be saved as it is; null when it can. */
  checkCount(): string | null {
    const count = this.selectedTags.length;
    if (count < this.minCount) return `至少选择${this.minCount}个行业哦`;
    return this.maxCount > 0 && count > this.maxCount ? this.#tooManyText : null;
  }

  get #tooManyText(): string {
    return `最多选择${this.maxCount}个行业哦`;
  }

  #clear(): void {
    for (const tag of this.tags) tag.selected = false;
  }
}
