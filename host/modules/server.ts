import { sampleUser } from "../sample_user";
import type { StandInHost } from "../stand_in_host";

/** Tells the API what the native app itself sends there: uploaded pictures, a finished authorisation. */
export async function tellServer(host: StandInHost, path: string, form: Record<string, unknown> = {}): Promise<void> {
  const texts = Object.entries(form).map(([name, value]) => [
    name,
    typeof value === "string" ? value : JSON.stringify(value),
  ]);
  await fetch(host.apiAddress + path, {
    method: "POST",
    headers: { token: sampleUser.token },
    body: new URLSearchParams(texts),
  }).catch(() => {});
}
