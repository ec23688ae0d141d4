import type { ModuleAnswers } from "#http/module_api";
import { smallTasksModule } from "../modules";
import { MoneyComponent } from "../money_component";
import type { SmallTaskEntity } from "../records";

/** Some of the small tasks that pay money. */
export class SmallTaskAreaComponent extends MoneyComponent {
  smallTaskList: readonly SmallTaskEntity[] = [];

  override update(answers: ModuleAnswers): void {
    this.smallTaskList = answers.getOrNull(smallTasksModule)?.results ?? this.smallTaskList;
    this.safetyNotifyListeners();
  }
}
