import type { ComponentKind } from "../component_manager";
import { ElevatorEntity } from "./elevator_entity";

export const jobDetailElevator: ComponentKind<ElevatorEntity> = {
  read: (widgetInfo) => ElevatorEntity.fromJson(widgetInfo),
  withoutData: new ElevatorEntity(),
  view: () => null,
};
