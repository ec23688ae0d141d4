import { sampleUser } from "./sample_user";

const kilometresPerDegree = 111.2;

/** How far a place is from the user; lists, pages and the way there say the same. */
export function distanceTo(latitude: number, longitude: number): string {
  const { location } = sampleUser;
  const north = latitude - Number(location.latitude);
  const east = (longitude - Number(location.longitude)) * Math.cos((latitude * Math.PI) / 180);
  return `${(Math.hypot(north, east) * kilometresPerDegree).toFixed(1)}km`;
}

/** The way there in words, as the host's map finds it. */
export function wayTo(latitude: number, longitude: number): string {
  const distance = distanceTo(latitude, longitude);
  const kilometres = Number.parseFloat(distance);
  const ride = kilometres < 8 ? `骑行约${Math.ceil(kilometres * 5)}分钟` : `驾车约${Math.ceil(kilometres * 2) + 5}分钟`;
  return `距你${distance}，${ride}`;
}
