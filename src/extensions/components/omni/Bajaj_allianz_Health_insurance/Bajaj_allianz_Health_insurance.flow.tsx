/*
 * Configures the health insurance: the form asks for the sum insured and the proposer's gender,
 * and for a family also for its members. `ruleOf` derives the ambulance limit and the check-up
 * flag from the sum, for the form's help as well as for the proposal. The rows are built from the
 * proposal, so they show the derived amounts that are sent.
 */
import { premiumPages } from "@/base-models/constants/links";
import { formatCurrency } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { rupee } from "@/resources/bank";
import { coveredRows, Family, GenderField, type Member, newMember } from "../insurance/family";
import { insurance } from "../insurance/insurance";
import { nls } from "../insurance/insurance.texts";

const { health: texts } = nls;

/** The highest amount for ambulance and room, by the sum insured. */
const limits: Record<string, string> = { "300000": "200000", "500000": "300000", "1000000": "500000", "1500000": "1000000" };
/**
 * Of the sums on offer, those missing from `limits` are above 15 lakh: "1500000" gives "1000000"
 * and false, "2000000" falls back to "1000000" and gives true.
 */
const ruleOf = (sumInsured: string) => ({ ambulanceAmt: limits[sumInsured] ?? "1000000", moreThan15: !(sumInsured in limits) });

/**
 * Object.keys returns such whole numbers in ascending order, so the list is sorted as long as the
 * appended sums are the larger ones.
 */
const sums = [...Object.keys(limits), "2000000", "2500000"].map((value) => ({ value, label: formatCurrency(value, rupee, 0) }));

export default insurance({
  resource: "bajajHealthInsurance",
  premiumPage: premiumPages.health,
  texts,
  address: nls.address,
  byOccupation: true,
  initialValues: () => ({ sumInsured: "", sex: "", members: [] as Member[] }),
  // An empty sum isn't in `limits` either, so it is tested first; otherwise the check-up note
  // would show before a sum is chosen.
  fields: (entered) => (
    <>
      <FormSection help={entered.sumInsured && ruleOf(entered.sumInsured).moreThan15 && texts.checkUp}>
        <SelectField label={texts.sumInsured} required options={sums} {...field(entered, "sumInsured")} />
        <GenderField of={entered} />
      </FormSection>
      {entered.card === "FAMILY" && <Family family={entered} create={newMember} />}
    </>
  ),
  proposal: ({ card, sumInsured, sex, members }, proposer) => {
    const self = { name: proposer.fullName, dob: proposer.birthDate, sex, relation: "SELF" };
    // The proposer comes first, which `coveredRows` relies on. For other cards, members are left
    // out even if the state contains some.
    return { product: card, ...proposer, sumInsured, ...ruleOf(sumInsured), insured: card === "FAMILY" ? [self, ...members] : [self] };
  },
  rows: (_, { sumInsured, ambulanceAmt, insured }) => [
    { label: texts.sumInsured, value: { amount: Number(sumInsured), currency: rupee } },
    { label: texts.ambulance, value: { amount: Number(ambulanceAmt), currency: rupee } },
    ...coveredRows(insured),
  ],
});
