/**
 * Keeps the height of the on-screen keyboard in `--keyboard-height`. Pages, with all that lies over them, end
 * above it, and the field that is being filled stays in sight.
 */
export function followKeyboard(): void {
  const viewport = window.visualViewport;
  if (!viewport) return;
  let height = 0;
  const update = () => {
    const newHeight = Math.max(0, Math.round(window.innerHeight - viewport.height * viewport.scale));
    if (newHeight === height) return;
    height = newHeight;
    document.documentElement.style.setProperty("--keyboard-height", `${height}px`);
    if (height > 0) document.activeElement?.scrollIntoView({ block: "nearest" });
  };
  viewport.addEventListener("resize", update);
}
