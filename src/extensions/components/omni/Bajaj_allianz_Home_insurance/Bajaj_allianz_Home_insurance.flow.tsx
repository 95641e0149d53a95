import { premiumPages } from "@/base-models/constants/links";
import { getDate } from "@/base-models/dates";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { rupee } from "@/resources/bank";
import { insurance } from "../insurance/insurance";
import { nls } from "../insurance/insurance.texts";

const { home: texts } = nls;

export default insurance({
  resource: "bajajHomeInsurance",
  premiumPage: premiumPages.home,
  texts,
  byOccupation: true,
  start: () => ({ value: null as number | null, builtIn: null as number | null, fromDate: "" }),
  fields: (entered) => (
    <FormSection>
      <AmountInput label={texts.value} required currency={rupee} {...field(entered, "value")} />
      <NumberField label={texts.builtIn} required min={1850} max={getDate().getFullYear()} {...field(entered, "builtIn")} />
      <DateField label={texts.begins} required min={getDate()} {...field(entered, "fromDate")} />
    </FormSection>
  ),
  proposal: ({ card, value, builtIn, fromDate }, { fullName, occupation }) => ({
    product: card,
    fullName,
    occupation,
    value,
    builtIn,
    fromDate,
  }),
  rows: ({ value, builtIn }) => [
    { label: texts.value, value: { amount: value!, currency: rupee } },
    { label: texts.builtIn, value: String(builtIn) },
  ],
});
