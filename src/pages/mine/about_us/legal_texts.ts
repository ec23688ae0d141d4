/** The first year in which the operator holds rights in the app. */
const firstYear = 2016;

/** The operator's licence, given by the build's settings since each release is registered on its own. */
const licenceNumber = import.meta.env.VITE_ICP_LICENCE ?? "浙ICP备00000000号-1A";

/** The legal notices under the page, up to the current year. */
export const legalTexts = (year: number) => [
  "Morvi 版权所有",
  `Copyright © ${firstYear}-${year} Morvi. All Rights Reserved`,
  licenceNumber,
];
