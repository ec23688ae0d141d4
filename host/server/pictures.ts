export function drawPicture(kind: string, number: number): string {
  const hue = (number * 47) % 360;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 300"><rect width="400" height="300" fill="hsl(${hue} 60% 70%)"/><text x="200" y="160" text-anchor="middle" font-size="40">${kind} ${number}</text></svg>`;
}
