import type { RafflePrizeList } from "#activity/play_records";

/** One prize on a reel. */
export interface RollRaffleData {
  name: string;
  image: string;
}

/** How many prizes pass by when a reel rolls. */
const rollingCells = 15;

/** What each of the three reels shows at rest, counted from the server's first prize, by the number of prizes. */
const restingPrizes: Record<number, readonly number[]> = { 1: [], 2: [0, 0, 1] };
const restingPrizesOfMany = [0, 1, 2];

/** The three reels of the machine: the prizes in any order, and last the one that is shown at rest. */
export function buildReels(prizeList: readonly RafflePrizeList[]): RollRaffleData[][] {
  const prizes = prizeList.map(({ name, image }) => ({ name: name ?? "", image: image ?? "" }));
  const resting = restingPrizes[prizes.length] ?? restingPrizesOfMany;
  return [0, 1, 2].map((reel) => {
    const passing = Array.from({ length: rollingCells }, (_, index) => prizes[index % prizes.length]!);
    const last = prizes[resting[reel] ?? -1];
    return last ? [...shuffled(passing), last] : shuffled(passing);
  });
}

function shuffled<T>(items: readonly T[]): T[] {
  return items
    .map((item) => ({ item, place: Math.random() }))
    .sort((one, other) => one.place - other.place)
    .map(({ item }) => item);
}
