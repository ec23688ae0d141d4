import axios from "axios";
import { addBridgeInterceptor } from "./bridge_interceptor";

/** The one client of all requests. It knows no server: the host tells where each request goes. */
export const DiscipleHttp = {
  client: axios.create({
    timeout: 30_000,
    allowAbsoluteUrls: false, // no path leads away from the host's server
    headers: { common: { Accept: "application/json" }, post: { "Content-Type": "application/x-www-form-urlencoded" } },
  }),
};

addBridgeInterceptor(DiscipleHttp.client);
