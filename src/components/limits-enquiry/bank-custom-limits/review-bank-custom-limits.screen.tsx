import { reading } from "@/base-models/calls/reading";
import type { Changing } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { isGroup } from "@/records/limits";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { levelIds } from "../levels";
import { levelNames } from "./limit-rows";
import { present } from "./present";
import { createBankCustomLimits, type Revision } from "./request";
import { nls } from "./texts";

const texts = nls.BankCustomLimits;

const rowsOf = (data: Revision): SectionedRows => [
  { label: texts.username, value: data.userId },
  { label: texts.accessPoints, value: data.accessPointValue },
  { label: texts.transaction, value: data.transactionName },
  { label: texts.effectiveDate, value: data.effectiveDate },
  { label: texts.endDate, value: data.expiryDate },
  ...data.limitPackageDTOList.flatMap(({ accessPointGroupType, targetLimitLinkages }) =>
    (targetLimitLinkages ?? []).flatMap(({ target, limits }) => [
      { heading: levelNames[levelIds[accessPointGroupType][isGroup(target) ? "TASK_GROUP" : "TASK"]] },
      ...(limits ?? []).flatMap(({ periodicity, maxAmount, maxCount }) => [
        { label: texts[periodicity!].amount, value: maxAmount ?? texts.notChanged, main: false }, // says nothing without its level
        { label: texts[periodicity!].count, value: maxCount ?? texts.notChanged },
      ]),
    ]),
  ),
];

/** A user's limits as they are and as they are to be. */
export default screen(
  ({ params: { data }, dashboard }: ComponentParams<{ data: Revision } & Changing>) => ({
    data,
    limits: reading(() => present(data)),
    opened() {
      dashboard.cancelQuestion = cancelQuestions.operation;
    },
  }),
  ({ data, limits }) => (
    <Loaded reading={limits}>
      {({ before, after }) => (
        <Review
          transactionName={texts.transactionName}
          heading={texts.limitsChanged}
          banner={texts.confirmScreenheader}
          onConfirm={() => createBankCustomLimits(data)}
          rows={rowsOf(after)}
          before={rowsOf(before)}
        />
      )}
    </Loaded>
  ),
  { reads: "limits" },
);
