import type { Plugin } from "vite";

const designWidth = 375;
/** Above it plain lengths grow with the screen, too: they would be too small for the text, which does. */
const widestPhone = 480;
const smallestText = 10;
const narrowestPhone = 320;

/**
 * Two units for style sheets: `12du` is 12 units of the 375-wide design, `14sp` a font size in those units
 * that the system's text scale does not change. `px` holds on every phone and grows on wider screens.
 */
export function designUnits(): Plugin {
  return {
    name: "design-units",
    transform: {
      filter: { id: { include: /\.css(\?|$)/, exclude: /host\/host\.css/ } }, // the stand-in host's own is no phone's
      handler: (code) => ({ code: convertUnits(code), map: null }),
    },
  };
}

export function convertUnits(css: string): string {
  return css.replace(
    /@media[^{]+|(?<![\w#.-])(-?(?:\d+\.)?\d+|-?\.\d+)(du|sp|px)\b/g,
    (plain: string, number?: string, unit?: string) => {
      const length = Number(number);
      if (unit === "du") return screenWidths(length / designWidth);
      if (unit === "sp") return `calc(${fontSize(length)} / var(--text-scale, 1))`;
      if (unit !== "px" || Math.abs(length) <= 1) return plain; // lines stay thin
      return `${length < 0 ? "min" : "max"}(${plain}, ${screenWidths(length / widestPhone, 2)})`;
    },
  );
}

const screenWidths = (share: number, digits = 4) => `${+(share * 100).toFixed(digits)}vw`;

function fontSize(size: number): string {
  const width = screenWidths(size / designWidth);
  return size * narrowestPhone < smallestText * designWidth ? `max(${smallestText}px, ${width})` : width;
}
