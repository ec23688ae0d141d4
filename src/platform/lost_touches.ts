import { listen, together } from "./listen";

/**
 * What is replaced under a finger, such as a row of a list that is loaded anew, hears alone that the finger has gone. This
 * tells whoever follows the finger from around it: a pull, a swipe back.
 */
export function passOnLostTouches(): void {
  const follow = (start: TouchEvent) => {
    const [touched, ...around] = start.composedPath() as Node[];
    if (!touched) return;
    const passOn = ({ type, touches, changedTouches }: TouchEvent) => {
      stop();
      if (touched.isConnected) return;
      const left = around.find(({ isConnected }) => isConnected);
      left?.dispatchEvent(Object.assign(new Event(type, { bubbles: true }), { touches, changedTouches }));
    };
    const stop = together(listen(touched, "touchend", passOn), listen(touched, "touchcancel", passOn));
  };
  listen(window, "touchstart", follow, { capture: true, passive: true });
}
