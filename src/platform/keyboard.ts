/**
 * Keeps the height of the on-screen keyboard in `--keyboard-height`. Pages, with all that lies over them, end
 * above it, and the field that is being filled stays in sight. Where an iPhone has moved the whole page up for the
 * keyboard, only what it still covers counts: the same room twice would push the field off the screen.
 */
export function followKeyboard(): void {
  const viewport = window.visualViewport;
  if (!viewport) return;
  let height = 0;
  const update = () => {
    const shownHeight = (viewport.offsetTop + viewport.height) * viewport.scale;
    const newHeight = Math.max(0, Math.round(window.innerHeight - shownHeight));
    if (newHeight === height) return;
    height = newHeight;
    document.documentElement.style.setProperty("--keyboard-height", `${height}px`);
    if (height > 0) document.activeElement?.scrollIntoView({ block: "nearest" });
  };
  viewport.addEventListener("resize", update);
  viewport.addEventListener("scroll", update);
}
