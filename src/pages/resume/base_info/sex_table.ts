import { KeyValue } from "#json/key_value";

/** By index; everything else is "OTHER", which counts as not given. */
const sexes = [
  ["MALE", "男"],
  ["FEMALE", "女"],
] as const;

/** 0 male, 1 female, -1 not given. */
export function getSexIndex(key: string | null | undefined): number {
  return sexes.findIndex(([sexKey]) => sexKey === key);
}

export function getSexKeyValue(index: number): KeyValue {
  const [key, value] = sexes[index] ?? ["OTHER", "其他"];
  return new KeyValue({ key, value });
}
