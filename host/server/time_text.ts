/** A moment as the server writes it, in China's time. */
export function timeText(time: number): string {
  return new Date(time + 8 * 3_600_000).toISOString().slice(0, 16).replace("T", " ");
}
