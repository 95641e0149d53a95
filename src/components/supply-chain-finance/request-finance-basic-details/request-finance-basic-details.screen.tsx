/*
 * Draws the fields for the purpose, the party, the program and the currency of a finance request,
 * all bound to state of the parent's view model. The programs on offer depend on the chosen party,
 * so the two selections share `choices`. Their rules report a party without programs, and a
 * program in which the company isn't the borrower.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { childScreen } from "@/framework/screen";
import { nls } from "../request-finance-global/texts";
import type { RequestFinance } from "../request-finance-global/view-model";

/** The first step: what should be financed, and with which party and program. */
export default childScreen(({ details, choices, currencies }: RequestFinance) => {
  const programs = choices.field("program");
  // The comparison with 0 is deliberate: while the options are still unknown, the length is
  // undefined and no error appears. An empty list that has loaded does raise it.
  const isWithoutProgram = !!details.associatedParty && programs.options.value?.length === 0;
  return (
    <FormSection>
      <RadioField label={nls.financeFor} options={optionsOf(nls.kinds)} {...field(details, "financeFor")} />
      <SelectField
        label={nls.associatedPartyName}
        help={nls.whoMayAsk}
        required
        onlyAvailable
        eager
        rule={() => isWithoutProgram && nls.noProgram}
        {...choices.field("associatedParty")}
      />
      <SelectField
        label={nls.programName}
        required
        onlyAvailable
        eager
        rule={() => choices.chosen("program")?.borrows === false && nls.notBorrower}
        {...programs}
      />
      <SelectField label={nls.currency} required options={currencies} {...field(details, "disbursementCcy")} />
    </FormSection>
  );
});
