import { drawGoods } from "./goods.ts";
import { drawPerson } from "./people.ts";
import { drawLandscape, drawShop } from "./places.ts";
import { drawBanner, drawLogo, drawPoster } from "./prints.ts";
import { type Picture, pictureText } from "./svg.ts";

const kinds: Record<string, (number: number) => Picture> = {
  people: drawPerson,
  shops: drawShop,
  life: drawLandscape,
  goods: drawGoods,
  posters: drawPoster,
  banners: drawBanner,
  logos: drawLogo,
};

/** Sample pictures without a single file: the same kind and number give the same picture. */
export function drawPicture(kind: string, number: number): string | null {
  const draw = kinds[kind];
  return draw ? pictureText(draw(Math.abs(number) || 0)) : null;
}
