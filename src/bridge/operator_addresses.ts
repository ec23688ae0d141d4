/** The operator's servers, for addresses that the server doesn't send: settings of a build. */
export const mobileWeb: string = import.meta.env.VITE_MOBILE_WEB ?? "https://m.morvi.example";
export const webPages: string = import.meta.env.VITE_WEB_PAGES ?? "https://pages.morvi.example";
export const appResources: string = import.meta.env.VITE_APP_RESOURCES ?? "https://resources.morvi.example";
export const staticPages: string = import.meta.env.VITE_STATIC_PAGES ?? "https://static.morvi.example";
export const pictureServer: string = import.meta.env.VITE_PICTURE_SERVER ?? "https://pictures.morvi.example";
