/**
 * The JSON text of sample data, in which files have short names: "/pictures/people/3.svg", "/media/work_day.mp4".
 * They get the address of the session's API, so that a slow or absent network holds for them too.
 */
export function withFileAddresses(data: unknown, apiAddress: string): string {
  return JSON.stringify(data).replace(/"\/(pictures|media)\//g, `"${apiAddress}/$1/`);
}
