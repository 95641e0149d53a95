/*
 * Builds the repayment step of a home loan around one choice object, which the fields edit and
 * saveChoice stores. The terms fetched for the offer decide which questions appear and which
 * frequencies can be picked. The form and the summary rows both get the fixed months from
 * fixedMonthsOf and take the variable part as the remainder of the total, so the two agree.
 */
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsFrom, yesOrNo } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { OfferedTerms } from "@/records/applications";
import { loanTermOf } from "@/records/loan-term";
import { step } from "../step";
import { fetchTerms, fixedMonthsOf, newChoice, readChoice, saveChoice, stageOf } from "./model";
import { nls } from "./texts";

/**
 * Terms are entered without days, which suits the whole months that the step calculates with.
 */
const parts = ["years", "months"] as const;

/** Returns the frequencies that the offer allows for a stage. */
const allowed = (all: readonly Enumerated[], { stageDetails }: OfferedTerms, stageName: string) =>
  all.filter(({ description }) => stageOf(stageDetails, stageName)?.frequencies?.includes(description));

/**
 * How a home loan is repaid: the fixed-rate period, the interest-only period and the frequencies. The rest of the term follows from these.
 */
export default step({
  lists: {
    terms: fetchTerms,
    // Fetched in full and narrowed down later by allowed, separately for interest and principal.
    // It matches by description, and a stage that the offer doesn't contain leaves no frequency to
    // choose.
    frequencies: () => enumeration("frequency"),
    // Statements have their own list, which the offer's terms don't restrict.
    statements: () => enumeration("frequency?for=loanStatement"),
  },
  // The choice rests on the offer's terms and the loan account, so it no longer fits once either
  // is a different one.
  resetOn: ({ application: { offer, loanAccount } }) => [offer?.offerId, loanAccount],
  initialValues: newChoice,
  read: readChoice,
  isProposal: true,
  // Filled fields alone don't complete the step; only this flag on the choice counts.
  isComplete: ({ isChosen }) => isChosen,
  // Here terms still has to be loaded; the inner parameter of the same name is the loaded value.
  // Note that one permission is compared with the text "true", not with a boolean.
  fields: (choice, _, { terms, frequencies, statements }) => (
    <Loaded reading={terms} needed>
      {(terms) => {
        // Counted in months. With a total of 360 and 36 fixed, the variable row shows the term for
        // 324; with 0 or 360 fixed there is no split and no row. The fixed period may fill the
        // whole term, but the interest-only period ends at 359, which leaves at least one month to
        // repay the principal.
        const fixed = fixedMonthsOf(choice, terms);
        return (
          <FormSection>
            {terms.allowedRateType === "BOTH" && (
              <YesNo label={nls.fixedTerm} {...field(choice, "isFixed")}>
                <TenureField
                  label={nls.fixedTermDuration}
                  parts={parts}
                  listed
                  max={loanTermOf(choice.total)}
                  required={nls.messages.fixedTermDuration}
                  {...field(choice, "fixedTerm")}
                />
              </YesNo>
            )}
            {fixed > 0 && fixed < choice.total && (
              <Rows rows={[{ label: nls.variableTermDuration, value: tenureText(loanTermOf(choice.total - fixed)) }]} />
            )}
            {terms.intrestOnlyRepaymentAllowed === "true" && (
              <YesNo label={nls.wantIOI} {...field(choice, "interestOnly")}>
                <TenureField
                  label={nls.enterIOITerm}
                  parts={parts}
                  listed
                  max={loanTermOf(choice.total - 1)}
                  required={nls.messages.IOITermDuration}
                  {...field(choice, "interestTerm")}
                />
                <SelectField
                  label={nls.enterIOIFrequency}
                  options={optionsFrom(frequencies, (all) => allowed(all, terms, "INTEREST"))}
                  required={nls.messages.frequency}
                  {...field(choice, "interestFrequency")}
                />
              </YesNo>
            )}
            <SelectField
              label={nls.enterEIPIFrequency}
              options={optionsFrom(frequencies, (all) => allowed(all, terms, "PRINCIPAL"))}
              required={nls.messages.frequency}
              {...field(choice, "principalFrequency")}
            />
            <YesNo label={nls.statementRequired} {...field(choice, "statementRequired")}>
              <SelectField
                label={nls.frequencyForStatement}
                options={statements}
                required={nls.messages.frequency}
                hideIfEmpty
                {...field(choice, "statementFrequency")}
              />
            </YesNo>
            <YesNo label={nls.availRedrawFacility} {...field(choice, "redraw")} />
          </FormSection>
        );
      }}
    </Loaded>
  ),
  save: saveChoice,
  // Unlike in the form, terms is already loaded here. Questions answered with no leave a false
  // entry in place of their detail rows.
  rows: (choice, { terms, frequencies, statements }) => {
    // Both periods are listed even if one is empty: with 0 of 360 months fixed, the variable row
    // covers all 360.
    const fixed = fixedMonthsOf(choice, terms);
    return [
      { label: nls.fixedTermDuration, value: tenureText(loanTermOf(fixed)) },
      { label: nls.variableTermDuration, value: tenureText(loanTermOf(choice.total - fixed)) },
      choice.interestOnly && { label: nls.enterIOITerm, value: tenureText(choice.interestTerm) },
      choice.interestOnly && { label: nls.enterIOIFrequency, value: choice.interestFrequency, options: frequencies },
      { label: nls.enterEIPIFrequency, value: choice.principalFrequency, options: frequencies },
      { label: nls.statementRequired, value: yesOrNo(choice.statementRequired) },
      choice.statementRequired && { label: nls.frequencyForStatement, value: choice.statementFrequency, options: statements },
      { label: nls.availRedrawFacility, value: yesOrNo(choice.redraw) },
    ];
  },
});
