/*
 * Defines a step that asks how often statements are sent and whether redraw is wanted. It combines
 * two records: the preferences hold the frequency and redraw, while the loan account tells whether
 * statements are wanted at all. Saving writes only the preferences and then reads the loan account
 * again, which is one of the values in `resetOn`.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchLoanAccount } from "@/records/applications";
import { type AccountPreference, fetchAccountPreference, saveAccountPreference } from "../loan-account";
import { step } from "../step";
import { nls } from "./texts";

/** Statements and redraw of a loan account. The account's configuration asks for the same details, which the bank stores only once. */
export default step({
  lists: { frequencies: () => enumeration("frequency?for=loanStatement") },
  resetOn: ({ application: { offer, loanAccount } }) => [offer?.offerId, loanAccount],
  initialValues: (): AccountPreference & { statementRequired: boolean } => ({
    statementFrequncy: "",
    redraw: true,
    statementRequired: true,
  }),
  async read(about) {
    const [{ statementFrequncy = "", redraw }, { statementRequired = true }] = await Promise.all([
      fetchAccountPreference(about),
      fetchLoanAccount(about),
    ]);
    // No stored `redraw` means that nothing has been chosen yet, so there are no values to show.
    // If statements were declined, a stored frequency is dropped here, and `saveAccountPreference`
    // then sends null for it.
    return redraw === undefined ? undefined : { statementFrequncy: statementRequired ? statementFrequncy : "", redraw, statementRequired };
  },
  fields: (wanted, _, { frequencies }) => (
    <FormSection heading={nls.accountPreference}>
      {/* Applicants who don't want statements have already said so. */}
      {wanted.statementRequired && (
        <SelectField label={nls.frequencyForStatement} options={frequencies} required hideIfEmpty {...field(wanted, "statementFrequncy")} />
      )}
      <YesNo label={nls.availRedrawFacility} {...field(wanted, "redraw")} />
    </FormSection>
  ),
  // `wanted` also has `statementRequired`, which `saveAccountPreference` doesn't pick out and so
  // doesn't send.
  save: (wanted, about) => saveAccountPreference(about, wanted),
  rows: ({ statementFrequncy, redraw }, { frequencies }) => [
    { label: nls.frequencyForStatement, value: statementFrequncy, options: frequencies },
    { label: nls.availRedrawFacility, value: yesOrNo(redraw) },
  ],
});
