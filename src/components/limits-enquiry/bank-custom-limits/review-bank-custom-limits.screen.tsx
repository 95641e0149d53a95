/*
 * Asks for confirmation of an administrator's revision, with the current figures beside the new
 * ones. When the screen opens, one reading turns the revision into matching before and after forms
 * and adds the user's details. Both forms then pass through the same row builder, so their rows
 * correspond. Confirming sends the revision as it was received, not the completed form made for
 * display.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import type { ConflictCheck } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { isGroup } from "@/records/limits";
import { fetchUser, type User } from "@/records/users";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { levelIds } from "../levels";
import { levelNames } from "./limit-rows";
import { present } from "./present";
import { createBankCustomLimits, type Revision } from "./request";
import { nls } from "./texts";

const texts = nls.BankCustomLimits;

/**
 * Each linkage gives a heading and then two rows for each of its limits. The heading joins the
 * package's scope and the kind of target: SINGLE with a group of transactions is TGL. Each limit
 * needs a periodicity, because its labels are looked up by it.
 */
const rowsOf = (data: Revision, user?: User): SectionedRows => [
  { label: texts.username, value: data.userId },
  { label: texts.fullName, value: user && format(texts.fullNameTemplate, user) },
  { label: texts.accessPoints, value: data.accessPointValue },
  { label: texts.transaction, value: data.transactionName },
  { label: texts.effectiveDate, value: data.effectiveDate },
  { label: texts.endDate, value: data.expiryDate },
  ...data.limitPackageDTOList.flatMap(({ accessPointGroupType, targetLimitLinkages }) =>
    (targetLimitLinkages ?? []).flatMap(({ target, limits }) => [
      { heading: levelNames[levelIds[accessPointGroupType][isGroup(target) ? "TASK_GROUP" : "TASK"]] },
      ...(limits ?? []).flatMap(({ periodicity, maxAmount, maxCount }) => [
        { label: texts[periodicity!].amount, value: maxAmount ?? texts.notChanged, main: false }, // unclear without its level
        { label: texts[periodicity!].count, value: maxCount ?? texts.notChanged },
      ]),
    ]),
  ),
];

/** The review of a user's limits, with the current and the new figures. */
export default screen(
  ({ params: { data }, dashboard }: ComponentParams<{ data: Revision } & ConflictCheck>) => ({
    data,
    limits: reading(async () => {
      // Both requests start together, but only the figures are essential. If the user can't be
      // fetched, the review still opens, without a full name.
      const [limits, user] = await Promise.all([present(data), unlessFailed(() => fetchUser(data.userId))]);
      return { ...limits, user };
    }),
    opened() {
      dashboard.cancelQuestion = cancelQuestions.operation;
    },
  }),
  ({ data, limits }) => (
    <Loaded reading={limits}>
      {({ before, after, user }) => (
        <Review
          transactionName={texts.transactionName}
          heading={texts.limitsChanged}
          banner={texts.confirmScreenheader}
          onConfirm={() => createBankCustomLimits(data)}
          rows={rowsOf(after, user)}
          before={rowsOf(before, user)}
        />
      )}
    </Loaded>
  ),
  { reads: "limits" },
);
