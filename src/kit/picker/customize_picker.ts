import { HostLocationPlugin } from "#bridge/host_location_plugin";
import { serverErrorText } from "#http/request_error";
import { reportError } from "#platform/errors";
import type { PageContext } from "#platform/page_context";
import { UKToast } from "../toast";
import css from "./customize_picker.module.css";
import { dateAdapter } from "./date_adapter";
import type { UKPickerAdapter } from "./picker_selection";
import { type Region, regionAdapter, selectedRegions } from "./region_adapter";
import { AddressModel } from "./region_records";
import { UKPicker } from "./uk_picker";

const yearsOffered = 100;

/** The ready pickers. Each gives nothing when the user leaves it. */
export const CustomizePicker = {
  /** Year, month and day of a birthday: from the last 100 years, this one not included. */
  showMonthPicker(
    page: PageContext | null | undefined,
    date = new Date(),
  ): Promise<readonly [year: number, month: number, day: number] | undefined> {
    const thisYear = new Date().getFullYear();
    const yearBegin = thisYear - yearsOffered;
    return UKPicker.show(dateAdapter(yearBegin, thisYear - 1), page, {
      title: "请选择年月日",
      selecteds: [date.getFullYear() - yearBegin, date.getMonth(), date.getDate() - 1],
    }) as Promise<readonly [number, number, number] | undefined>;
  },

  /**
   * Province, city and district, opened on those with the given names. What a region lacks, a city without districts
   * for example, is "" in names and ids.
   */
  async showAddressPicker(
    page: PageContext | null | undefined,
    selectedNames: readonly string[] = [],
  ): Promise<{ names: string[]; ids: string[] } | undefined> {
    const adapter = await loadRegions();
    if (!adapter) {
      UKToast.show(serverErrorText, page);
      return undefined;
    }

    const chosen = await UKPicker.show(adapter, page, {
      selecteds: selectedRegions(adapter, selectedNames),
      changeToFirst: true,
      itemExtent: 40,
      diameterRatio: 1,
      class: css.region,
    });
    const textsOf = (key: "name" | "id") => adapter.columns.map((_, column) => chosen?.[column]?.[key] ?? "");
    return chosen && { names: textsOf("name"), ids: textsOf("id") };
  },
};

async function loadRegions(): Promise<UKPickerAdapter<Region> | null> {
  try {
    const regions = await HostLocationPlugin.getAllRegionInfo();
    return regions && regionAdapter(AddressModel.fromJson(regions));
  } catch (error) {
    reportError(error);
    return null;
  }
}
