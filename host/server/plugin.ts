import { createHash } from "node:crypto";
import { existsSync, readFileSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { extname, join, normalize, resolve } from "node:path";
import { type Connect, type HtmlTagDescriptor, type Plugin, runnerImport } from "vite";

/**
 * Lets the host page around the module's frame prepare the window before any script of the module runs. Who opened
 * the module without a host is led to it.
 */
const preparation = `parent === window ? location.replace("/host/?page=jobSquare") : parent.carryModule(window)`;

const hostDocument = "docs/host_port.md";

/** Loaded through Vite and not imported here, so that a change to sample data restarts no server. */
const apiFile = "/host/server/api_server.ts";
type Api = typeof import("./api_server.ts");

/** Serves the stand-in host beside the module: in development, and over the built files in the preview. */
export function standInHost(): Plugin {
  return {
    name: "stand-in-host",
    apply: "serve",
    transformIndexHtml(_html, { path }): HtmlTagDescriptor[] {
      return path === "/index.html" ? [{ tag: "script", children: preparation, injectTo: "head-prepend" }] : [];
    },
    configureServer(server) {
      server.middlewares.use(
        "/api",
        serveApi(() => server.ssrLoadModule(apiFile) as Promise<Api>),
      );
    },
    configurePreviewServer(server) {
      const { root, build } = server.config;
      const folder = resolve(root, build.outDir);
      const api = runnerImport<Api>(join(root, apiFile)).then(({ module }) => module);
      server.middlewares.use(
        "/api",
        serveApi(() => api),
      );
      server.middlewares.use("/assets", ({ url = "" }, response, next) => {
        // What has its hash in its name is kept, as with a host.
        if (existsSync(join(folder, "assets", url))) response.setHeader("cache-control", "max-age=86400");
        next();
      });
      server.middlewares.use("/host", serveFiles(join(root, "dist_host/host")));
      server.middlewares.use(serveModulePage(join(folder, "index.html"), contentPolicy(root)));
    },
  };
}

function serveApi(load: () => Promise<Api>): Connect.NextHandleFunction {
  return (request, response, next) => {
    load()
      .then((api) => api.answerRequest(request, response))
      .catch(next);
  };
}

/**
 * The policy that hosts copy from their document. Here the module lies in a frame, nothing comes by https, and the
 * preparation runs too.
 */
function contentPolicy(root: string): string {
  const [, policy] = /^Content-Security-Policy: (.+)$/m.exec(readFileSync(join(root, hostDocument), "utf8")) ?? [];
  if (!policy) throw new Error(`${hostDocument} has no content policy`);
  const hash = createHash("sha256").update(preparation).digest("base64");
  return policy
    .replace("frame-ancestors 'none'", "frame-ancestors 'self'")
    .replaceAll("https:", "http:")
    .replace("script-src", `script-src 'sha256-${hash}'`);
}

function serveModulePage(file: string, policy: string): Connect.NextHandleFunction {
  return (request, response, next) => {
    if (new URL(request.url ?? "", "http://host").pathname !== "/") return next();
    readFile(file, "utf8").then((html) => {
      response.setHeader("content-type", "text/html; charset=utf-8");
      response.setHeader("content-security-policy", policy);
      response.end(html.replace("<head>", `<head><script>${preparation}</script>`));
    }, next);
  };
}

const contentTypes: Record<string, string> = {
  ".html": "text/html",
  ".js": "text/javascript",
  ".css": "text/css",
  ".svg": "image/svg+xml",
};

function serveFiles(folder: string): Connect.NextHandleFunction {
  return (request, response, next) => {
    const path = normalize(new URL(request.url ?? "", "http://host").pathname).replace(/\/$/, "/index.html");
    if (path.startsWith("/.")) return next(); // /host.html comes here, too
    const tellWhy = () =>
      next(new Error(`dist_host/host has no ${path.slice(1)}: npx vite build --mode host builds the stand-in host`));
    readFile(join(folder, path)).then((content) => {
      response.setHeader("content-type", `${contentTypes[extname(path) || ".html"]}; charset=utf-8`);
      response.end(content);
    }, tellWhy);
  };
}
