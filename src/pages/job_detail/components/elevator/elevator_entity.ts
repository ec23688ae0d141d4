import { jsonToInt } from "../../../../json/json_safety";
import { list, record, text } from "../../../../json/record";

/** A tab, and where the component that it leads to stands in the page's list. */
export class ElevatorListBean extends record({ name: text, index: jsonToInt }) {}

export class ElevatorEntity extends record({ elevatorList: list(ElevatorListBean) }) {}
