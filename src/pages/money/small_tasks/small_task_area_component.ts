import { type MoneyAnswers, smallTasksModule } from "../modules";
import { MoneyComponent } from "../money_component";
import type { SmallTaskEntity } from "../records";

/** Some of the small tasks that pay money. */
export class SmallTaskAreaComponent extends MoneyComponent {
  smallTaskList: readonly SmallTaskEntity[] = [];

  override update(answers: MoneyAnswers): void {
    this.smallTaskList = answers.get(smallTasksModule)?.results ?? this.smallTaskList;
    this.safetyNotifyListeners();
  }
}
