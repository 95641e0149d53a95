/*
 * Sells accident cover through the shared insurance form, adding only a nominee and the nominee's
 * relation to the proposer's details. Entries go into the proposal for the price, and the two
 * extra rows show them in the review.
 */
import { premiumPages } from "@/base-models/constants/links";
import { baseService } from "@/base-models/service-base";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { insurance } from "../insurance/insurance";
import { nls } from "../insurance/insurance.texts";

const { accident: texts, travel } = nls;
const relations = optionsOf(travel.relations);

export default insurance({
  resource: "tataAccidentInsurance",
  premiumPage: premiumPages.accident,
  texts,
  address: nls.address,
  byOccupation: true,
  initialValues: () => ({ nominee: "", relation: "" }),
  fields: (cover) => (
    <FormSection>
      <TextField label={texts.nominee} required validator="NAME" maxLength={60} {...field(cover, "nominee")} />
      <SelectField label={texts.relation} required options={relations} {...field(cover, "relation")} />
    </FormSection>
  ),
  // The review and the confirmation read the name, birth date and address from this object, so
  // without the proposer's details those rows would have no values.
  proposal: ({ card, nominee, relation }, proposer) => ({ product: card, ...proposer, nominee, relation }),
  rows: ({ nominee, relation }) => [
    { label: texts.nominee, value: nominee },
    { label: texts.relation, value: relation, options: relations },
  ],
  // Runs on confirmation, and only if the quote has a transactionId. The policy number in the
  // confirmation comes from this answer.
  issue: (transactionId) => baseService.add({ url: "tataAccidentInsurance/issuePolicy", version: "cz/v1", body: { transactionId } }),
});
