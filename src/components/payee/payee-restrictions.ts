/*
 * Reads and saves the daily payee limits of a user segment, and turns them into rows for display.
 * Reading and saving share one address pattern, so the same role and segment lead to the same
 * record.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { PayeeCounts, PayeeRestriction, RestrictedUsers } from "@/records/payee-restrictions";
import { nls } from "./payee-restrictions.texts";

export const restrictionOf = { url: "payeeRestrictions/{enterpriseRole}/{segment}" } as const;

/**
 * A missing record becomes `null`, which tells the landing screen to offer the setup.
 */
export const fetchRestriction = async ({ enterpriseRole, segment }: RestrictedUsers): Promise<PayeeRestriction | null> =>
  (await fetchRecord<PayeeRestriction | undefined, typeof restrictionOf.url>("payeeRestriction", restrictionOf, {
    enterpriseRole,
    segment,
  })) ?? null;

export const saveRestriction = ({ enterpriseRole, segment }: RestrictedUsers, counts: PayeeCounts): Promise<Answer> =>
  baseService.update({ ...restrictionOf, body: counts }, { enterpriseRole, segment });

export const countRows = ({ total, byType }: PayeeCounts): SectionedRows => {
  // A type without an entry gives undefined, not 0, so a missing limit can be told from a limit of
  // zero.
  const countOf = (type: string) => byType?.find(({ payeeType }) => payeeType === type)?.count;
  // The texts decide which rows exist: a stored type that has no label here isn't shown.
  const rows = (texts: Record<string, string>) => Object.entries(texts).map(([type, label]) => ({ label, value: countOf(type) }));
  return [
    { heading: nls.totalpayeecount },
    { label: nls.totalpayeepermittedperday, value: total },
    { heading: nls.accountpayee },
    ...rows({ ...nls.accounts, ...nls.networks }),
    { heading: nls.draftpayee },
    ...rows(nls.drafts),
  ];
};
