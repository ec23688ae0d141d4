import type { Plugin } from "vite";

export function standInHost(): Plugin {
  return { name: "stand-in-host", apply: "serve" };
}
