import sharp from "sharp";
import { drawCondition } from "./conditions";
import { drawEntrance } from "./entrances";
import { drawGoods } from "./goods";
import { drawIcon } from "./icons";
import { drawMark } from "./marks";
import { drawPerson } from "./people";
import { drawLandscape, drawShop, drawShopFront } from "./places";
import { drawBanner, drawCertificate, drawLogo, drawPoster } from "./prints";
import { type Picture, pictureText } from "./svg";
import { drawWelfare } from "./welfare";

const kinds: Record<string, (number: number) => Picture> = {
  people: drawPerson,
  shops: drawShop,
  "shop-fronts": drawShopFront,
  certificates: drawCertificate,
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

/** Kept, since drawing takes longer than sending. */
const drawn = new Map<string, Promise<Buffer>>();

/**
 * Sample pictures without a single file: the same kind and number give the same picture. They are bitmaps, as from any
 * picture server: for each vector picture the browser would set up a document.
 */
export function drawPicture(kind: string, number: number): Promise<Buffer> | undefined {
  const draw = kinds[kind];
  const name = `${kind}/${number}`;
  if (draw && !drawn.has(name)) drawn.set(name, toBitmap(draw(Math.abs(number) || 0)));
  return drawn.get(name);
}

function toBitmap(picture: Picture): Promise<Buffer> {
  const pixelsPerUnit = Math.min(4, Math.max(1, 600 / picture.width));
  return sharp(Buffer.from(pictureText(picture)), { density: 72 * pixelsPerUnit })
    .webp()
    .toBuffer();
}
