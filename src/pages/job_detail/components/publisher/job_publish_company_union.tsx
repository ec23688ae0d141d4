/*
 * Shows a publisher with its union's types in place of a certificate, and an introduction that
 * folds after three lines. The entity adds its own fields to the shared publisher fields, which
 * lets `PublisherRow` take it as it is.
 */
import { list, record, textOrNull } from "#json/record";
import { ShowMoreText } from "#kit/show_more_text";
import type { ComponentAnalyzeEntity, ComponentKind } from "../component_manager";
import css from "./job_publish_company_union.module.css";
import { publishCompanyFields } from "./publish_company_entity";
import { PublisherRow } from "./publisher_row";

export class UnionType extends record({ name: textOrNull, key: textOrNull }) {}

export class UnionCompanyEntity extends record({
  ...publishCompanyFields,
  unionTitle: textOrNull,
  introInfo: textOrNull,
  unionType: list(UnionType),
}) {
  /** The title runs on into the names of the types. */
  get companyTypeStr(): string {
    // Types without a name are skipped, so no separator is left dangling: the title "T" with the
    // names "A", null and "B" gives "TA、B". Without types the title stands alone, and without
    // either the text is empty.
    const names = (this.unionType ?? []).flatMap(({ name }) => name || []);
    return (this.unionTitle ?? "") + names.join("、");
  }
}

function UnionPublishCompanyView({ entity }: ComponentAnalyzeEntity<UnionCompanyEntity>) {
  return (
    <div class={css.card}>
      <PublisherRow publisher={entity}>
        <div class={css.types}>{entity.companyTypeStr}</div>
      </PublisherRow>
      {entity.introInfo && (
        <ShowMoreText
          text={entity.introInfo}
          moreText="展开"
          maxLines={3}
          expandable
          class={css.introduction}
          moreClass={css.more}
        />
      )}
    </div>
  );
}

/**
 * Unlike the other publisher cards, this one doesn't use `titleOf`, so the titles by publisher
 * type have no effect here.
 */
export const jobPublishCompanyUnion: ComponentKind<UnionCompanyEntity> = {
  read: (widgetInfo) => UnionCompanyEntity.fromJson(widgetInfo),
  view: UnionPublishCompanyView,
};
