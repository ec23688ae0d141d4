import { doubleText } from "#json/json_safety";

/** A price in coins, in yuan, or in both: "120", "9.9元", "120+10.0元". */
export function priceText(yuan: number | null, coins: number | null): string {
  const parts = [coins ? String(coins) : "", yuan ? `${doubleText(yuan)}元` : ""];
  return parts.filter(Boolean).join("+") || "0元";
}
