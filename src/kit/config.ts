import hudGround from "#images/UIKit/HUD_loading_bg.svg?inline";

/** The pictures that the kit shows by itself. */
export const UKBaseConfig = {
  emptyNoDataImage: "images/UIKit/empty_no_data.png",
  emptyServiceErrorImage: "images/UIKit/empty_no_network.png",
  emptyNoNetworkImage: "images/UIKit/empty_no_network.png",
  imagePlaceholder: "images/UIKit/mrv_image_placeholder.png",
  hudLoadingBackgroundImage: hudGround,
  hudLoadingImage: "images/UIKit/HUD_loading.gif",
};
