export interface Picture {
  width: number;
  height: number;
  shapes: string[];
}

/** Like a photograph, the picture can be stretched. */
export function pictureText({ width, height, shapes }: Picture): string {
  const size = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size} font-family="sans-serif">${shapes.join("")}</svg>`;
}

export function pick<T>(choices: readonly T[], number: number): T {
  return choices[number % choices.length] as T;
}

export function rect(x: number, y: number, width: number, height: number, fill: string, radius = 0): string {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
}

export function circle(x: number, y: number, radius: number, fill: string): string {
  return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;
}

export function path(d: string, fill: string): string {
  return `<path d="${d}" fill="${fill}"/>`;
}

export function text(x: number, y: number, size: number, fill: string, content: string, anchor = "middle"): string {
  return `<text x="${x}" y="${y}" font-size="${size}" font-weight="700" text-anchor="${anchor}" fill="${fill}">${content}</text>`;
}

/** A gradient from top to bottom, filling the whole picture. */
export function backdrop(width: number, height: number, top: string, bottom: string): string {
  return `<linearGradient id="b" x2=".3" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>${rect(0, 0, width, height, "url(#b)")}`;
}

/** A soft spot of light. */
export function glow(x: number, y: number, radius: number, colour: string): string {
  const id = `g${x}-${y}`;
  return `<radialGradient id="${id}"><stop stop-color="${colour}" stop-opacity=".8"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>${circle(x, y, radius, `url(#${id})`)}`;
}
