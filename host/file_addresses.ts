/**
 * The JSON text of sample data, in which files have short names: "/pictures/people/3.webp", "/media/work_day.mp4", also
 * several in one text with commas between them. They get the address of the session's API, so that a slow or absent
 * network holds for them too. Web pages come from another origin than the module, which frames no others.
 */
export function withFileAddresses(data: unknown, apiAddress: string): string {
  return JSON.stringify(data)
    .replace(/"\/(media\/\w+\.html)"/g, `"${underOtherName(apiAddress)}/$1"`)
    .replace(/([",])\/(pictures|media)\//g, `$1${apiAddress}/$2/`);
}

/** The same server under the other name of this machine. */
function underOtherName(address: string): string {
  const [name, otherName] = address.includes("//localhost") ? ["localhost", "127.0.0.1"] : ["127.0.0.1", "localhost"];
  return address.replace(name, otherName);
}
