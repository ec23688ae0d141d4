/** The kit's settings, filled once at start-up. */
export const UKBaseConfig = {
  emptyNoDataImage: "",
  emptyServiceErrorImage: "",
  emptyNoNetworkImage: "",
  hudLoadingBackgroundImage: "",
  hudLoadingImage: "",
  imagePlaceholder: "",
  themeColor: "transparent",
  pageBackgroundColor: "transparent",
};
