import type { Feature } from "../../answer";
import { recordList } from "./record_list";

export const signUp: Feature = {
  paths: {
    "/jobApplyCenter/applyUserApp/userApplyList": recordList,
  },
  groups: {
    1226: () => [
      {
        title: "报名安全指南",
        image: "/pictures/icons/1.svg",
        jumpKey: "USER_STATIC_PAGE",
        param: JSON.stringify({ targetUrl: "https://example.com/safety" }),
      },
    ],
  },
};
