import type { ComponentProps } from "preact";
import { useEffect, useState } from "preact/hooks";
import { LocalResFilePlugin } from "#bridge/media_plugins";
import { reportError } from "#platform/errors";
import { aMoment, atMost } from "#platform/time";
import { LottieAnimation } from "./lottie_animation";

type Props = Omit<ComponentProps<typeof LottieAnimation>, "url" | "onFailed"> & {
  /** The file's, without its folder and ending. */
  name: string;
};

/** Plays the host's newest copy of an animation, or else the module's own. */
export function LottieOfHost({ name, ...options }: Props) {
  const ownFile = `images/lottie/${name}.json`;
  const [url, setUrl] = useState<string | null>(null);
  useEffect(() => {
    atMost(aMoment, LocalResFilePlugin.getLottieFilePath(`${name}.json`))
      .catch(reportError)
      .then((path) => setUrl(path || ownFile));
  }, []);
  return url && <LottieAnimation {...options} url={url} onFailed={() => setUrl(ownFile)} />;
}
