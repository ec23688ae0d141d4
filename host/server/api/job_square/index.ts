/*
 * Joins the requests of the square into one feature: the feed by path, and the seckill slots and
 * other lists by group.
 */
import type { Feature } from "../../answer";
import { feedPage } from "./feed";
import { majorHostGroups } from "./major_host";
import { multiYouthGroups } from "./multi_youth";
import { seckillSlots } from "./seckill";

export const jobSquare: Feature = {
  paths: {
    "/bffCoc/dataAgg/execute": ({ dataAggId = "", dataAggParamJson = "{}" }) => {
      // JSON within JSON: the outer object holds, under the dataAggId, a string that must be
      // parsed again to get pageNum and pageSize.
      const params = JSON.parse(JSON.parse(dataAggParamJson)[dataAggId]);
      return {
        dataType: 1,
        dataAlias: "feed",
        dataJson: [{ dataType: 1, dataAlias: "jobs", dataJson: feedPage(params) }],
      };
    },
  },
  groups: { 1198: (_, session) => seckillSlots(session), ...multiYouthGroups, ...majorHostGroups },
};
