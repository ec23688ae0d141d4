import { drawCondition } from "./conditions";
import { drawEntrance } from "./entrances";
import { drawGoods } from "./goods";
import { drawIcon } from "./icons";
import { drawMark } from "./marks";
import { drawPerson } from "./people";
import { drawLandscape, drawShop } from "./places";
import { drawBanner, drawLogo, drawPoster } from "./prints";
import { type Picture, pictureText } from "./svg";
import { drawWelfare } from "./welfare";

const kinds: Record<string, (number: number) => Picture> = {
  people: drawPerson,
  shops: drawShop,
  life: drawLandscape,
  goods: drawGoods,
  posters: drawPoster,
  banners: drawBanner,
  logos: drawLogo,
  icons: drawIcon,
  entrances: drawEntrance,
  marks: drawMark,
  conditions: drawCondition,
  welfare: drawWelfare,
};

/** Sample pictures without a single file: the same kind and number give the same picture. */
export function drawPicture(kind: string, number: number): string | null {
  const draw = kinds[kind];
  return draw ? pictureText(draw(Math.abs(number) || 0)) : null;
}
