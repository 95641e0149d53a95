import { premiumPages } from "@/base-models/constants/links";
import { formatCurrency } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { rupee } from "@/resources/bank";
import { insurance } from "../insurance/insurance";
import { nls } from "../insurance/insurance.texts";

const { health: texts } = nls;

/** What is paid for ambulance and room, by the sum that is insured. */
const limits: Record<string, string> = { "300000": "200000", "500000": "300000", "1000000": "500000", "1500000": "1000000" };
const ruleOf = (sumInsured: string) => ({ ambulanceAmt: limits[sumInsured] ?? "1000000", moreThan15: !(sumInsured in limits) });

const sums = [...Object.keys(limits), "2000000", "2500000"].map((value) => ({ value, label: formatCurrency(value, rupee, 0) }));

export default insurance({
  resource: "bajajHealthInsurance",
  premiumPage: premiumPages.health,
  texts,
  byAge: true,
  byOccupation: true,
  start: () => ({ sumInsured: "", children: 0 as number | null }),
  fields: (entered) => (
    <FormSection help={entered.sumInsured && ruleOf(entered.sumInsured).moreThan15 && texts.checkUp}>
      <SelectField label={texts.sumInsured} required options={sums} {...field(entered, "sumInsured")} />
      {entered.card === "FAMILY" && <NumberField label={texts.children} required min={0} max={4} {...field(entered, "children")} />}
    </FormSection>
  ),
  proposal: ({ card, sumInsured, children }, { fullName, birthDate, occupation }) => ({
    product: card,
    fullName,
    birthDate,
    occupation,
    sumInsured,
    ...ruleOf(sumInsured),
    children: card === "FAMILY" ? (children ?? 0) : 0,
  }),
  rows: ({ card, sumInsured, children }) => [
    { label: texts.sumInsured, value: { amount: Number(sumInsured), currency: rupee } },
    { label: texts.ambulance, value: { amount: Number(ruleOf(sumInsured).ambulanceAmt), currency: rupee } },
    { label: texts.children, value: card === "FAMILY" && children },
  ],
});
