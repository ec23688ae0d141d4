import { boolOrNull, record, textOrNull } from "./record";

/** A code and its label, as the server sends enumerations and as pages build their choices. */
export class KeyValue extends record({ key: textOrNull, value: textOrNull, selected: boolOrNull }) {}
