/*
 * Maps the entries of a feed page to list rows. The pit type tells banners, jobs and resources
 * apart, and for jobs the type then picks the card. Order is kept, and an entry without a fitting
 * card yields no row.
 */
import type { FunctionComponent } from "preact";
import { CommonJobBannerItemViewModel } from "#jobs/common_job_banner_item";
import type { UKBaseItemAdapter } from "#kit/list/item_adapter";
import { ViewRow } from "#kit/list/view_row";
import {
  type FeedCardProps,
  JobSquareJobItemCompilation,
  JobSquareJobItemFaddish,
  JobSquareJobItemFamousEnterprise,
  JobSquareJobItemHighConversion,
  JobSquareResourceItem,
} from "./feed_cards";
import type { DataJsonInfo } from "./records";

const bannerPit = 1;
const jobPit = 2;
/**
 * Typed as unknown so that includes() accepts a pit type that may be null.
 */
const resourcePits: readonly unknown[] = [3, 4];

/** The cards of jobs by their `type`. */
const jobCards: Record<number, FunctionComponent<FeedCardProps>> = {
  0: JobSquareJobItemHighConversion,
  1: JobSquareJobItemFaddish,
  2: JobSquareJobItemCompilation,
  3: JobSquareJobItemFamousEnterprise,
  4: JobSquareJobItemCompilation,
  5: JobSquareJobItemCompilation,
  6: JobSquareJobItemCompilation,
};

/** Makes the cards of a page of the feed. What this version doesn't know is left out. */
export function feedRows(pits: readonly DataJsonInfo[]): UKBaseItemAdapter[] {
  // The empty array in place of null makes flatMap drop the entry instead of leaving a hole.
  return pits.flatMap((info) => rowOf(info) ?? []);
}

function rowOf(info: DataJsonInfo): UKBaseItemAdapter | null {
  const { pitType, type, bannerList } = info;
  if (pitType === bannerPit) return bannerList?.length ? new CommonJobBannerItemViewModel(bannerList) : null;
  // A missing type becomes -1, which the table doesn't hold. Pit type 2 with type 9 finds nothing
  // either, so both give null below. A new job type needs just an entry in jobCards.
  const Card = resourcePits.includes(pitType) ? JobSquareResourceItem : pitType === jobPit && jobCards[type ?? -1];
  return Card ? new ViewRow(Card, { info }) : null;
}
