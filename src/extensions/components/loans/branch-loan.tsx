/*
 * Builds a complete flow, with form, review, request and confirmation, from the texts, address and
 * kind of a loan. The values entered become the request through `request`, and the review is drawn
 * from that request, not from the form, so the customer confirms what is sent. As the request has
 * just the code of the branch, `reviewData` looks up the branch for its name. The bank's answer
 * then provides the application number for the confirm screen.
 */
import { observable } from "mobx";
import { localCurrency } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { FollowUps } from "@/framework/elements/api/confirm-screen/confirmation";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { branchOptions, fetchBranches, fetchCities, findBranch } from "@/records/branches";

/**
 * The members that are sent for each kind of loan. The city is missing, as it just narrows the
 * list of branches.
 */
interface Application {
  amount: Amount;
  purpose: string;
  branchCode: string;
}

/**
 * Both type parameters are inferred from the caller's values, so the members of `kind` are also
 * part of the type of the request.
 */
interface Loan<Url extends string, Kind extends object> {
  texts: Record<"heading" | "banner" | "note" | "amount" | "purpose" | "city" | "branch" | "number" | "submitted", string>;
  url: Url;
  /** Members of the request that identify the kind of loan, if the address doesn't. */
  kind?: Kind;
  /**
   * The highest amount the form accepts. Without it no maximum is passed to the field.
   */
  most?: number;
  actions?: FollowUps;
}

/** Creates a form that requests a loan from a branch. The branch then does the rest with the customer. */
export const branchLoan = <Url extends string, Kind extends object>({ texts, url, kind, most, actions }: Loan<Url, Kind>) =>
  flow({
    transactionName: texts.heading,
    banner: texts.banner,
    // Creates new observables for each call, so two runs of the flow don't share a city or a
    // branch.
    initialValues: () => {
      const place = observable({ city: "", branchCode: "" });
      const choices = dependentOptions(place, {
        city: fetchCities,
        // Gets the chosen city, so the branches offered are those fetched for it.
        branchCode: async ({ city }) => branchOptions(await fetchBranches(city)),
      });
      // `choices` writes to `place`, and `request` reads the branch from there, so both have to
      // refer to the same object.
      return { amount: null as number | null, purpose: "", place, choices };
    },
    fields: (entered) => (
      <FormSection help={texts.note}>
        <AmountInput label={texts.amount} required currency={localCurrency()} max={most} {...field(entered, "amount")} />
        <TextField label={texts.purpose} required validator="COMMENTS" maxLength={80} {...field(entered, "purpose")} />
        <SelectField label={texts.city} required {...entered.choices.field("city")} />
        <SelectField label={texts.branch} required {...entered.choices.field("branchCode")} />
      </FormSection>
    ),
    // With a kind of lnType 1 and lnSubType 1 and an entry of 50000, the body has those two
    // members, the amount as 50000 with the local currency, the purpose and the branch code. If
    // there is no kind, spreading undefined adds nothing. The amount can be asserted as it's a
    // required field.
    request: ({ amount, purpose, place: { branchCode } }): Application & Kind => ({
      ...(kind as Kind),
      amount: { amount: amount!, currency: localCurrency() },
      purpose,
      branchCode,
    }),
    reviewData: async ({ branchCode }) => ({ branch: await findBranch(branchCode) }),
    // Shows the code if the branch isn't found, so the row isn't empty.
    rows: ({ amount, purpose, branchCode }, { branch }) => [
      { label: texts.amount, value: amount, main: true },
      { label: texts.purpose, value: purpose },
      { label: texts.branch, value: branch?.branchName ?? branchCode },
    ],
    send: (application): Promise<Answer<{ urn?: string }>> =>
      baseService.add<{ urn?: string }>({ url, version: "cz/v1", body: application }),
    // The number comes from the bank's answer, where `urn` is optional, so the row may have no
    // value.
    confirmation: ({ urn }) => ({
      pending: true, // the branch still has to decide
      successMessage: texts.submitted,
      confirmScreenDetails: [{ label: texts.number, value: urn, result: true }],
      actions,
    }),
  });
