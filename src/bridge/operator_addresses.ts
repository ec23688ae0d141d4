/** The operator's servers, for addresses that the server doesn't send: settings of a build. */
export const mobileWeb: string = import.meta.env.VITE_MOBILE_WEB ?? "https://m.morvi.example";
export const pictureServer: string = import.meta.env.VITE_PICTURE_SERVER ?? "https://pictures.morvi.example";
