import type { Plugin } from "vite";

const designWidth = 375;

/**
 * Two units for style sheets: `12du` is 12 units of the 375-wide design, `14sp` a font size in those units
 * that the system's text scale does not change.
 */
export function designUnits(): Plugin {
  return {
    name: "design-units",
    enforce: "pre",
    transform: {
      filter: { id: /\.css(\?|$)/ },
      handler: (code) => ({ code: convertUnits(code), map: null }),
    },
  };
}

export function convertUnits(css: string): string {
  return css.replace(/(?<![\w#.-])(-?(?:\d+\.)?\d+|-?\.\d+)(du|sp)\b/g, (_, number: string, unit: string) => {
    const width = `${+((Number(number) / designWidth) * 100).toFixed(4)}vw`;
    return unit === "du" ? width : `calc(${width} / var(--text-scale, 1))`;
  });
}
