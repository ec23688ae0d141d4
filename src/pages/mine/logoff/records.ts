import { bool, listOf, record, text, textOrNull } from "#json/record";

/** What the operator looks at before an account may go. */
export class LogoffMessageEntity extends record({ categoryList: listOf(text) }) {}

/** "LOG_OFF" is the phone number that the account is bound to. */
export class LogoffRemindArguments extends record({ LOG_OFF: textOrNull }) {}

export class LogoffVerifyArguments extends record({ phoneNum: textOrNull, logoffReason: textOrNull }) {}

export class LogoffResultArguments extends record({ isLogoffSuccess: bool, failMsg: textOrNull }) {}
