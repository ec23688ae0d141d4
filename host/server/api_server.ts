/*
 * Answers the requests of the app and of the host's page, each under the id of a session. The
 * session holds the network mode to imitate, the login state and the open log stream. An API
 * request has its body read, passes the imitated network, is turned into a form and handed to the
 * answerer for its path; the result is wrapped in an Envelope, reported to the log and sent.
 */
import { readFile } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { basename } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { withFileAddresses } from "../file_addresses";
import { Envelope, type Form } from "./answer";
import { answers } from "./api/index";
import { drawPicture } from "./pictures/index";
import { type Network, type Session, sessionOf } from "./session";

/** Answers `/<session>/<path>`: the API, its pictures, and what the host's page itself asks under `host/`. */
export async function answerRequest(request: IncomingMessage, response: ServerResponse): Promise<void> {
  const url = new URL(request.url ?? "", "http://host");
  // The path starts with a slash, so the first part is empty and skipped. In
  // /ab/pictures/logos/3.webp the id is ab, and `rest` holds logos and 3.webp.
  const [, id = "", first, ...rest] = url.pathname.split("/");
  const session = sessionOf(id);
  // Handled before the network is imitated, so the page can still change the mode while the
  // connection is "absent".
  if (first === "host") return answerHostPage(rest.join("/"), url, session, response);

  // A request's stream can be read only once, so the bytes are kept here and passed on to
  // readForm.
  const body = await readBody(request);
  if (session.network === "slow") await wait(1500);
  if (session.network === "absent") {
    tell(session, { name: url.pathname.slice(id.length + 1), form: {}, answer: "connection lost", hasFailed: true });
    // Closes the socket without a response, so the app sees a lost connection and not an HTTP
    // error.
    response.destroy();
    return;
  }
  if (first === "pictures" || first === "media") {
    if (session.network === "failing") response.writeHead(500).end();
    else if (first === "pictures") await sendPicture(rest, response);
    else await sendMedia(rest, request, response);
    return;
  }

  // Cuts off the slash and the id but keeps the next slash: /ab/x becomes /x.
  const path = url.pathname.slice(id.length + 1);
  const form = await readForm(request, url, body);
  // Set before the answerer runs, because answers such as the saved jobs depend on it.
  session.isLoggedIn = Boolean(request.headers.token);
  // A failing network skips the answerer altogether, so the request changes no sample data.
  const envelope = session.network === "failing" ? null : await answer(path, form, session);
  tell(session, { name: path, form, answer: envelope ?? "HTTP 500", hasFailed: !envelope?.success });
  if (!envelope) {
    response.statusCode = 500;
    response.end();
    return;
  }
  response.setHeader("content-type", "application/json; charset=utf-8");
  response.end(withFileAddresses(envelope, `http://${request.headers.host}/api/${id}`));
}

async function answer(path: string, form: Form, session: Session): Promise<Envelope> {
  const answerer = answers[path] ?? answers[path.slice(1)];
  if (!answerer) {
    console.error(`No file of host/server/api/ has an answer for ${path}`);
    return new Envelope(false, 404, `no answer for ${path}`);
  }
  try {
    const data = await answerer(form, session);
    // Answerers may return plain data or nothing, which counts as success; an Envelope passes
    // through with its own code and message.
    return data instanceof Envelope ? data : new Envelope(true, 4000, "", data);
  } catch (error) {
    console.error(`The sample API failed at ${path}:`, error);
    // A thrown error travels as code 500 inside a normal HTTP 200 answer, unlike the failing
    // network, which sends a bare HTTP 500.
    return new Envelope(false, 500, String(error));
  }
}

function answerHostPage(path: string, url: URL, session: Session, response: ServerResponse): void {
  if (path === "network") {
    session.network = url.searchParams.get("mode") as Network;
    response.writeHead(204).end();
    return;
  }
  response.writeHead(200, { "content-type": "text/event-stream", "cache-control": "no-store" });
  // Sends the headers at once, so the stream opens before there is a first entry. The response is
  // never ended here; tell writes to it later.
  response.flushHeaders();
  session.log = response;
}

function tell(session: Session, entry: object): void {
  // An empty line ends an event. JSON.stringify escapes line breaks, so an entry fits on one data
  // line. Without an open log the entry is dropped.
  session.log?.write(`data: ${JSON.stringify(entry)}\n\n`);
}

async function sendPicture([kind = "", file = ""]: string[], response: ServerResponse): Promise<void> {
  // parseInt stops at the dot, so 3.webp gives 3.
  const picture = await drawPicture(kind, Number.parseInt(file, 10));
  response.writeHead(picture ? 200 : 404, { "content-type": "image/webp", "cache-control": "max-age=3600" });
  response.end(picture);
}

/** Players ask for parts of a file, and can't go back to its start without them. */
async function sendMedia([file = ""]: string[], request: IncomingMessage, response: ServerResponse): Promise<void> {
  const content = await readFile(new URL(`media/${basename(file)}`, import.meta.url));
  const [, start = "0", end = ""] = /bytes=(\d+)-(\d*)/.exec(request.headers.range ?? "") ?? [];
  // The last byte of a range is inclusive, hence the + 1 in subarray: of 1000 bytes, "bytes=200-"
  // gives 200 to 999. An end beyond the file is cut back to its last byte.
  const last = end === "" ? content.length - 1 : Math.min(Number(end), content.length - 1);
  response.writeHead(request.headers.range ? 206 : 200, {
    "content-type": file.endsWith(".html") ? "text/html" : "video/mp4",
    "accept-ranges": "bytes",
    "content-range": `bytes ${start}-${last}/${content.length}`,
  });
  response.end(content.subarray(Number(start), last + 1));
}

async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  return Buffer.concat(chunks);
}

async function readForm(request: IncomingMessage, url: URL, body: Buffer): Promise<Form> {
  const form: Form = Object.fromEntries(url.searchParams);
  const type = request.headers["content-type"];
  if (body.length === 0 || !type) return form;
  // Response does the parsing and needs the original content type, which carries the boundary of a
  // multipart body.
  const fields = await new Response(new Uint8Array(body), { headers: { "content-type": type } }).formData();
  // A body field replaces a query parameter of the same name, and an uploaded file is reduced to
  // its name.
  for (const [name, value] of fields) form[name] = typeof value === "string" ? value : value.name;
  return form;
}
