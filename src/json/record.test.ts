/*
 * Checks that a record built from a table of fields reads malformed JSON without failing and
 * writes every declared field back.
 */
import { expect, test } from "vitest";
import { doubleOrNull, idOrNull, list, object, record, textOrNull } from "./record";

class City extends record({ id: idOrNull, name: textOrNull, latitude: doubleOrNull }) {
  get title() {
    return `${this.name}市`;
  }
}
class Region extends record({ capital: object(City), cities: list(City) }) {}

test("a record reads whatever comes and writes every field", () => {
  const region = Region.fromJson({
    capital: { id: "7", name: "杭州", latitude: "30.25", extra: 1 },
    cities: [{ latitude: "north" }, "no city", { name: 5 }],
  });
  expect(region.capital?.title).toBe("杭州市");
  expect(region.capital?.latitude).toBe(30.25);
  // The text element reads as an empty record, "north" is no number and becomes null, and the
  // number 5 becomes text.
  expect(region.cities?.map(({ latitude, name }) => [latitude, name])).toEqual([
    [null, null],
    [null, null],
    [null, "5"],
  ]);
  expect(Region.fromJson("nonsense").toJson()).toEqual({ capital: null, cities: null });
  // `JSON.stringify` finds `toJSON`, and the constructor has already filled the omitted fields
  // with null.
  expect(JSON.parse(JSON.stringify(new Region({ capital: new City({ id: 1 }) })))).toEqual({
    capital: { id: 1, name: null, latitude: null },
    cities: null,
  });
});
