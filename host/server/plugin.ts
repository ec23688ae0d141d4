import { readFile } from "node:fs/promises";
import { extname, join, normalize, resolve } from "node:path";
import type { Connect, HtmlTagDescriptor, Plugin } from "vite";
import { answerRequest } from "./api_server.ts";

/** Lets the host page around the module's frame prepare the window before any script of the module runs. */
const preparation = "parent.carryModule?.(window)";

/** Serves the stand-in host beside the module: in development, and over the built files in the preview. */
export function standInHost(): Plugin {
  return {
    name: "stand-in-host",
    apply: "serve",
    transformIndexHtml(_html, { path }): HtmlTagDescriptor[] {
      return path === "/index.html" ? [{ tag: "script", children: preparation, injectTo: "head-prepend" }] : [];
    },
    configureServer(server) {
      server.middlewares.use("/api", api);
    },
    configurePreviewServer(server) {
      const { root, build } = server.config;
      server.middlewares.use("/api", api);
      server.middlewares.use("/host", serveFiles(join(root, "dist_host")));
      server.middlewares.use(serveModulePage(resolve(root, build.outDir, "index.html")));
    },
  };
}

const api: Connect.NextHandleFunction = (request, response, next) => {
  answerRequest(request, response).catch(next);
};

function serveModulePage(file: string): Connect.NextHandleFunction {
  return (request, response, next) => {
    if (new URL(request.url ?? "", "http://host").pathname !== "/") return next();
    readFile(file, "utf8").then((html) => {
      response.setHeader("content-type", "text/html; charset=utf-8");
      response.end(html.replace("<head>", `<head><script>${preparation}</script>`));
    }, next);
  };
}

const contentTypes: Record<string, string> = { ".html": "text/html", ".js": "text/javascript", ".css": "text/css" };

function serveFiles(folder: string): Connect.NextHandleFunction {
  return (request, response, next) => {
    const path = normalize(new URL(request.url ?? "", "http://host").pathname);
    readFile(join(folder, path === "/" ? "index.html" : path)).then((content) => {
      response.setHeader("content-type", `${contentTypes[extname(path) || ".html"]}; charset=utf-8`);
      response.end(content);
    }, next);
  };
}
