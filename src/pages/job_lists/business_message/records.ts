import { any, record, text } from "#json/record";

export class BusinessMessageArguments extends record({
  /** What the user wrote before. */
  message: text,
  /** The applications that the message is for, as the server takes them. */
  jobApplyIds: any,
  mainPartJobId: (value) => text(value) || "0",
}) {}
