/*
 * Runs the form, review and saving of daily payee limits for one role and segment. `read` fetches
 * the stored counts, `initialValues` turns their list into one entry per type, the fields edit
 * those entries, and `request` turns them back into a list for `send`. Types without a field
 * travel along in `others`, so that saving doesn't drop them.
 */
import { observable } from "mobx";
import { unlessLate } from "@/base-models/calls/unless-late";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { PayeeCounts, RestrictedPayee, RestrictedUsers } from "@/records/payee-restrictions";
import { fetchUserSegments } from "@/records/roles";
import { countRows, fetchRestriction, restrictionOf, saveRestriction } from "../payee-restrictions";
import { nls } from "../payee-restrictions.texts";

interface Params extends RestrictedUsers {
  /** The numbers as last set, even if they only apply from tomorrow. */
  counts?: PayeeCounts;
}

/**
 * The label texts decide which types are offered: a new label adds both a field and an entry in
 * the request.
 */
const offered = Object.keys({ ...nls.accounts, ...nls.drafts }) as RestrictedPayee[];

/** Sets how many payees a segment's users may add in a day. A type that is left empty has no limit of its own. */
export default flow({
  transactionName: nls.header,
  banner: nls.reviewHeader,
  // Prefers `next`, as a form based on the present counts would undo a change that is still to
  // come. If nothing is stored, `counts` is undefined and the form starts empty.
  read: (of: Params) => async () => {
    const found = await fetchRestriction(of);
    return { counts: found?.next ?? found ?? undefined };
  },
  initialValues: ({ enterpriseRole, segment, counts }: Params) => {
    // A type without an entry gives null, which stands for an empty field. A stored 0 stays 0.
    const countOf = (type: string) => counts?.byType?.find(({ payeeType }) => payeeType === type)?.count ?? null;
    return {
      enterpriseRole,
      segment,
      total: counts?.total ?? (null as number | null),
      others: counts?.byType?.filter(({ payeeType }) => !offered.includes(payeeType)) ?? [],
      byType: observable(Object.fromEntries(offered.map((type) => [type, countOf(type)]))) as Record<string, number | null>,
    };
  },
  endpoint: ({ enterpriseRole, segment }) => [restrictionOf, { enterpriseRole, segment }],
  fields: (restriction) => {
    // A type's count may equal the total but not exceed it: with a total of 5, 5 passes and 6 is
    // refused. An empty total counts as 0 here, so even 1 is refused.
    const fields = (texts: Record<string, string>) =>
      Object.entries(texts).map(([type, label]) => (
        <NumberField
          key={type}
          label={label}
          rule={(count) => count! > (restriction.total ?? 0) && nls.tooMany}
          {...field(restriction.byType, type)}
        />
      ));
    return (
      <>
        <FormSection heading={nls.totalpayeecount} help={nls.effectiveDateWarning}>
          <NumberField label={nls.totalpayeepermittedperday} required {...field(restriction, "total")} />
        </FormSection>
        <FormSection heading={nls.accountpayee} help={nls.payeepermittedperday}>
          {fields(nls.accounts)}
        </FormSection>
        <FormSection heading={nls.draftpayee} help={nls.payeepermittedperday}>
          {fields(nls.drafts)}
        </FormSection>
      </>
    );
  },
  request: ({ enterpriseRole, segment, total, byType, others }): RestrictedUsers & PayeeCounts => ({
    enterpriseRole,
    segment,
    total: total!,
    byType: [
      ...offered.flatMap((payeeType) => {
        // Leaves out empty fields but keeps 0, so the test can't be for a falsy count. With 0 for
        // one type and null for another, only the first is sent.
        const count = byType[payeeType];
        return count == null ? [] : [{ payeeType, count }];
      }),
      ...others,
    ],
  }),
  before: async (segment) => {
    const restriction = await fetchRestriction(segment);
    return restriction && { ...segment, ...restriction };
  },
  reviewData: async ({ enterpriseRole }) => ({ segments: await unlessLate(() => fetchUserSegments(enterpriseRole), []) }),
  rows: (restriction, { segments }) => [
    { label: nls.userSegment, value: restriction.segment, options: segments },
    ...countRows(restriction),
  ],
  send: ({ enterpriseRole, segment, ...counts }) => saveRestriction({ enterpriseRole, segment }, counts),
  confirmation: { successMessage: { AUTO_AUTH: nls.successmsg } },
});
