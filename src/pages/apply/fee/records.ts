import { any, id, record, text, textOrNull } from "#json/record";

/** How the host opens the page of an order. */
export class ApplyOrderArguments extends record({ applyId: any }) {}

/** How the host opens the payment page: the application as JSON text. */
export class ApplyPayArguments extends record({ paramJson: text }) {}

/** The application whose fee is paid. */
export class ApplyPayInfoEntity extends record({ applyId: id, virtualJobId: textOrNull }) {}
