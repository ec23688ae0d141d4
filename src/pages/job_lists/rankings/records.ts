import { JobEntity } from "#jobs/job_records";
import {
  boolOrNull,
  type Field,
  idOrNull,
  intOrNull,
  list,
  numOrNull,
  object,
  record,
  text,
  textOrNull,
} from "#json/record";

const usualRankingType = 4;
/** The host sends it as a text or a number. */
const rankingType: Field<number> = (value) => intOrNull(value) ?? usualRankingType;

export class RankListArguments extends record({ rankingType, labelId: text }) {}

export class ModuleConfigParamBean extends record({ title: textOrNull, type: numOrNull, url: textOrNull }) {}

const rankingFields = record({
  name: textOrNull,
  title: textOrNull,
  remark: textOrNull,
  type: intOrNull,
  id: intOrNull,
  url: textOrNull,
  headImgUrl: textOrNull,
  tabImgUrl: textOrNull,
  tabBgColor: textOrNull,
});

/** One ranking of a label, which is one tab. */
export class RankingConfigParamsBean extends rankingFields {
  constructor(values?: ConstructorParameters<typeof rankingFields>[0]) {
    super(values);
    this.type ??= this.id;
    this.title ??= this.remark;
  }
}

/** All rankings of a label. */
export class RankTabEntity extends record({
  id: intOrNull,
  headImgUrl: textOrNull,
  jumpKey: textOrNull,
  param: textOrNull,
  configModule: textOrNull,
  moduleConfigParam: object(ModuleConfigParamBean),
  rankingConfigParams: list(RankingConfigParamsBean),
  platform: textOrNull,
  labelId: idOrNull,
  type: numOrNull,
  status: numOrNull,
  description: textOrNull,
  townIds: textOrNull,
}) {}

/** One page of a ranking; its title is the name of the label. */
export class RankJobEntity extends record({
  title: textOrNull,
  subTitle: textOrNull,
  jobList: list(JobEntity),
  hasNext: boolOrNull,
  callbackToken: textOrNull,
}) {}
