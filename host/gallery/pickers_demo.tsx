import { useState } from "preact/hooks";
import { CustomizePicker } from "../../src/kit/picker/customize_picker";
import type { UKPickerAdapter } from "../../src/kit/picker/picker_selection";
import { UKPicker } from "../../src/kit/picker/uk_picker";
import { usePageContext } from "../../src/platform/page_context";
import { DemoPage, OpenRow, Samples } from "./demo_page";

const minima = ["面议", ...Array.from({ length: 20 }, (_, index) => String(50 * (index + 1)))];

/** Either wheel takes the other along, so that the maximum stays above the minimum. */
const salary: UKPickerAdapter<string> = {
  columns: [() => minima, () => ["", ...minima.slice(2), "1000以上"], () => ["元/天"]],
  doSelect: (column, selecteds) => {
    const [minimum = 0, maximum = 0] = selecteds;
    if (column === 0) return [minimum, minimum === 0 ? 0 : Math.max(minimum, maximum), 0];
    return [minimum === 0 || minimum > maximum ? maximum : minimum, maximum, 0];
  },
};

export function PickersDemo() {
  const page = usePageContext();
  const [date, setDate] = useState("1990-1-31");
  const [region, setRegion] = useState<string[]>([]);
  const [pay, setPay] = useState("");

  const pickDate = async () => {
    const [year = 1990, month = 1, day = 1] = date.split("-").map(Number);
    setDate((await CustomizePicker.showMonthPicker(page, new Date(year, month - 1, day)))?.join("-") ?? date);
  };
  const pickRegion = async () => setRegion((await CustomizePicker.showAddressPicker(page, region))?.names ?? region);
  const pickPay = async () => setPay((await UKPicker.show(salary, page, { title: "期望薪资" }))?.join(" ") ?? pay);
  return (
    <DemoPage title="滚轮选择">
      <Samples title="CustomizePicker">
        <OpenRow title="年月日" value={date} onTap={pickDate} />
        <OpenRow title="省市区" value={region.join(" ")} onTap={pickRegion} />
      </Samples>
      <Samples title="UKPicker">
        <OpenRow title="互相带动的列" value={pay} onTap={pickPay} />
      </Samples>
    </DemoPage>
  );
}
