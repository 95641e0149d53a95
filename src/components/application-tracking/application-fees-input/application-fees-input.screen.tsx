/*
 * Lets the applicant choose a way to pay for each fee and, if at least one fee is collected, the
 * account to collect from. The step loads the ways, the accounts and the stored fees through the
 * model. The fields are bound to the fee objects themselves, and `summaryOf` groups those same
 * objects, both below the fields and in the step's rows, so the two places agree on groups and
 * totals.
 */
import type { Enumerated } from "@/base-models/calls/enumeration";
import { bidi } from "@/base-models/formatters";
import { totalsOf } from "@/base-models/money";
import { step } from "@/components/origination/step";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as charged } from "../application-fees-view/texts";
import { ownAccountOptions } from "../own-accounts";
import { type FeesWanted, fetchFees, fetchPayers, fetchWays, isCollected, saveFees } from "./model";
import { nls } from "./texts";

/** Groups the fees by the way in which they are paid, with totals for each group. */
const summaryOf = ({ fees }: FeesWanted, ways: readonly Enumerated[]): SectionedRows =>
  ways.flatMap(({ code, description }) => {
    // Groups follow the order of `ways`, and a way without fees gets no heading. A fee whose code
    // isn't among the ways appears in no group. For example, fees of 10 and 5 in one currency with
    // the same code give a heading, two rows and a total of 15.
    const paid = (fees ?? []).filter(({ collectionType }) => collectionType === code);
    if (!paid.length) return [];
    return [
      { heading: description },
      ...paid.map(({ description, amount }) => ({ label: description, value: amount })),
      ...totalsOf(paid.map(({ amount }) => amount)).map((value) => ({ label: charged.atotal, value })),
    ];
  });

/** The step in which the applicant chooses how the loan's fees are paid. */
export default step({
  lists: { ways: fetchWays, own: fetchPayers },
  initialValues: (): FeesWanted => ({ fees: [], account: "", settled: false }),
  read: fetchFees,
  // Depends on what was read from the bank, not on the fields: none of them changes `settled`.
  isComplete: ({ settled }) => settled,
  isProposal: true,
  // The lists arrive here as readings whose `value` can still be missing, hence the empty default
  // for the summary. In `rows` they are plain arrays.
  fields: (wanted, _, { ways, own }) =>
    wanted.fees?.length ? (
      <>
        <FormSection help={nls.applicationTreatment}>
          {(wanted.fees ?? []).map((fee) => (
            <SelectField
              key={fee.id}
              label={bidi`${fee.description}, ${valueAsText(fee.amount)}`}
              options={ways}
              required={nls.messages.feeAction}
              {...field(fee, "collectionType")}
            />
          ))}
          {isCollected(wanted) && (
            <SelectField
              label={nls.payFromAccount}
              options={optionsFrom(own, ownAccountOptions)}
              required={nls.messages.accountNumber}
              {...field(wanted, "account")}
            />
          )}
        </FormSection>
        <FormSection heading={nls.feeSuummary}>
          <RowSections rows={summaryOf(wanted, ways.value ?? [])} />
        </FormSection>
      </>
    ) : (
      <p>{charged.noApplicationFees}</p>
    ),
  save: saveFees,
  rows: (wanted, { ways, own }) => [
    isCollected(wanted) && { label: nls.payFromAccount, value: wanted.account, options: ownAccountOptions(own) },
    ...summaryOf(wanted, ways),
  ],
});
