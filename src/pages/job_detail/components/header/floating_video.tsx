/** The video that was playing, in a small window over the page, while its own place is scrolled out of sight. */
export function FloatingVideo() {
  return null;
}
