import { Known } from "#kit/known";
import { ofUser } from "#kit/login";

/** Whether the user has authorised the cloud resume, whose code the first look at a page can do without. */
export const authorization = new Known(
  ofUser(async () => (await import("./cloud_resume")).checkAuthorizeStatus()),
  { isLasting: true },
);
