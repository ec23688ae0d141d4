import { expect, test, vi } from "vitest";
import { AdDetailBean } from "#bridge/ad_detail";
import { fakeHost } from "#platform/fake_host";
import { fakePage } from "#platform/fake_page";
import { PaidVideoPlayer } from "./paid_video_player";

test("a host that says nothing keeps nobody from the next video, and a late word still counts", async () => {
  vi.useFakeTimers();
  const answers: ((isWatched: boolean) => void)[] = [];
  fakeHost(() => new Promise((resolve) => answers.push((data) => resolve({ code: 0, msg: "", data }))));
  const page = fakePage();
  const player = new PaidVideoPlayer(page, (work) => work());
  const play = () => player.play(async () => new AdDetailBean({}));

  const first = play();
  await vi.advanceTimersByTimeAsync(1);
  page.tell("onPageHide");
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await play()).toBeNull(); // the first one is on the screen
  page.tell("onPageShow");
  await vi.advanceTimersByTimeAsync(5000);
  void play();
  await vi.advanceTimersByTimeAsync(1);
  expect(answers).toHaveLength(2);
  answers[0]?.(true);
  expect(await first).toMatchObject({ isWatched: true });
  vi.useRealTimers();
});
