import { observable } from "mobx";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { dependent } from "@/framework/elements/api/fields/dependent";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { branchOptions, fetchBranch, fetchBranches, fetchCities } from "@/records/branches";
import type { Amount } from "@/records/values";
import { nls } from "./texts";

const { apply: texts } = nls;

/** The codes say that it is an agricultural loan against jewellery. */
interface Application {
  lnType: "1";
  lnSubType: "1";
  amount: Amount;
  purpose: string;
  branchCode: string;
}

/** Asks a branch for an agricultural loan. */
export default flow({
  transactionName: texts.heading,
  banner: texts.banner,
  start: () => {
    const place = observable({ city: "", branchCode: "" });
    const choices = dependent(place, {
      city: fetchCities,
      branchCode: async ({ city }) => branchOptions(await fetchBranches(city)),
    });
    return { amount: null as number | null, purpose: "", place, choices };
  },
  fields: (entered) => (
    <FormSection help={texts.note}>
      <AmountInput label={texts.amount} required currency="INR" {...field(entered, "amount")} />
      <TextField label={texts.purpose} required validator="COMMENTS" maxLength={80} {...field(entered, "purpose")} />
      <SelectField label={texts.city} required {...entered.choices.field("city")} />
      <SelectField label={texts.branch} required {...entered.choices.field("branchCode")} />
    </FormSection>
  ),
  request: ({ amount, purpose, place: { branchCode } }): Application => ({
    lnType: "1",
    lnSubType: "1",
    amount: { amount: amount!, currency: "INR" },
    purpose,
    branchCode,
  }),
  names: async ({ branchCode }) => ({ branch: await fetchBranch(branchCode) }),
  rows: ({ amount, purpose }, { branch }) => [
    { label: texts.amount, value: amount, main: true },
    { label: texts.purpose, value: purpose },
    { label: texts.branch, value: branch?.branchName },
  ],
  send: (application): Promise<Answer<{ urn?: string }>> =>
    baseService.add({ url: "ApplyForGoldLoan/CustomerApplication", version: "cz/v1", data: JSON.stringify(application) }),
  confirmation: ({ urn }) => ({
    successMessage: texts.submitted,
    confirmScreenDetails: [{ label: texts.number, value: urn }],
    actions: [{ label: texts.status, onClick: ({ dashboard }) => dashboard.loadNamed("view-kcc-application-status") }],
  }),
});
