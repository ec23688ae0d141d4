import { record, textOrNull } from "#json/record";

/** A page of the host to open, with its parameter. */
export class JumpResourceBean extends record({ jumpKey: textOrNull, param: textOrNull }) {}
