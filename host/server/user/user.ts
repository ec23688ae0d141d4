import { perSession } from "../session";
import { Applications } from "./applications";
import { Prizes } from "./prizes";
import { SavedJobs } from "./saved_jobs";

/** What the user has, and has done: every answer takes it from here, so that what one page changes the others show. */
class User {
  isNewcomer = false;
  coins = 1280;
  hasSignedIn = false;
  /** Of today's videos that pay coins on the money-making page. */
  watchedVideos = 2;
  readonly applications = new Applications();
  readonly savedJobs = new SavedJobs();
  readonly prizes = new Prizes();
}

export const userOf = perSession(() => new User());
