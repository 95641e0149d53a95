import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screenOf } from "@/framework/screen";
import { nls } from "../request-finance-global/texts";
import type { RequestFinance } from "../request-finance-global/view-model";

/** What is to be financed, and with whom. */
export default screenOf(({ details, choices, currencies }: RequestFinance) => (
  <FormSection>
    <RadioField label={nls.financeFor} options={optionsOf(nls.kinds)} {...field(details, "financeFor")} />
    <SelectField label={nls.associatedPartyName} required {...choices.field("associatedParty")} />
    <SelectField label={nls.programName} required {...choices.field("program")} />
    <SelectField label={nls.currency} required options={currencies} {...field(details, "disbursementCcy")} />
  </FormSection>
));
