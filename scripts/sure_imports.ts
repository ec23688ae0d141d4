import type { Plugin } from "vite";

/**
 * Older Chromiums and Safari never ask again for a script that was lost on the way. So all files of an import are fetched
 * first, which may fail as often as it likes, and imported once the browser has them.
 */
const helper = `
const fetched = new Map([[import.meta.url]]); // this file is there

function fetchFile(href) {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest(); // with fetch, the first page would come later
    request.onerror = () => {
      fetched.delete(href);
      reject(new TypeError("Failed to fetch dynamically imported module: " + href));
    };
    request.onload = () => {
      if (request.status >= 400) return request.onerror(); // an app that serves its own files may give no status
      document.head.append(Object.assign(document.createElement("link"), { rel: "modulepreload", href }));
      resolve();
    };
    request.open("GET", href);
    request.send();
  });
}

function have(address) {
  if (!fetched.has(address)) fetched.set(address, fetchFile(address));
  return fetched.get(address);
}

export const __vitePreload = (load, files, importer) =>
  Promise.all(files.map((file) => have(new URL(file, importer).href))).then(load);
`;

/** Takes the place of Vite's own helper, which has the browser load these files ahead, each once. */
export function sureImports(): Plugin {
  return {
    name: "sure-imports",
    apply: "build",
    enforce: "pre",
    load: { filter: { id: /vite\/preload-helper/ }, handler: () => helper },
    config: () => ({
      build: {
        modulePreload: {
          polyfill: false,
          // Vite leaves out a file that imports no others.
          resolveDependencies: (file, files, { hostType }) => (hostType === "js" && !files.length ? [file] : files),
        },
      },
    }),
  };
}
