/*
 * Opens the wheel pickers and shows the picked values in the rows. Each handler passes the page,
 * awaits the result and stores it, falling back to the present value when nothing comes back.
 */
import { useState } from "preact/hooks";
import { CustomizePicker } from "#kit/picker/customize_picker";
import { StringColumnAlertPicker } from "#kit/picker/string_column_alert_picker";
import { showTimeSlotPicker } from "#kit/picker/time_slot_picker";
import { usePageContext } from "#platform/page_context";
import { DemoPage, OpenRow, Samples } from "./demo_page";

export function PickersDemo() {
  const page = usePageContext();
  // Parts are joined without leading zeros, the same form that pickDate writes back.
  const [date, setDate] = useState("1990-1-31");
  const [region, setRegion] = useState<string[]>([]);
  const [pay, setPay] = useState("");
  const [time, setTime] = useState<readonly string[]>(["2023", "9", "至今", ""]);

  const pickDate = async () => {
    // Months in a Date count from 0, hence the subtraction: "1990-1-31" becomes new Date(1990, 0,
    // 31). The defaults step in for missing parts.
    const [year = 1990, month = 1, day = 1] = date.split("-").map(Number);
    setDate((await CustomizePicker.showMonthPicker(page, new Date(year, month - 1, day)))?.join("-") ?? date);
  };
  // The names picked last go in as the starting point, an empty list the first time.
  const pickRegion = async () => setRegion((await CustomizePicker.showAddressPicker(page, region))?.names ?? region);
  const pickPay = async () => setPay((await StringColumnAlertPicker.showBuildPicker(page))?.join(" ") ?? pay);
  const pickTime = async () => setTime((await showTimeSlotPicker("工作时间", time, page)) ?? time);
  return (
    <DemoPage title="Wheel pickers">
      <Samples title="CustomizePicker">
        <OpenRow title="Year, month, day" value={date} onTap={pickDate} />
        <OpenRow title="Province, city, district" value={region.join(" ")} onTap={pickRegion} />
      </Samples>
      <Samples title="UKPicker">
        <OpenRow title="Columns that lead each other" value={pay} onTap={pickPay} />
        <OpenRow title="From when to when" value={time.join(" ")} onTap={pickTime} />
      </Samples>
    </DemoPage>
  );
}
