/*
 * Defines the form step that collects what the customer wants to borrow, deposit or open, then
 * saves it and lists it for review. The loaded lists are handed to both the form and the review
 * rows, together with the wishes that the fields are bound to. The product class and isAsked
 * decide which fields appear, so loans, deposits and accounts share one form. Reading stored
 * requirements, judging whether they are complete and saving them is left to the model.
 */
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import { optionsFrom, yesOrNo } from "@/framework/elements/api/display/options";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as origination } from "@/resources/nls/origination-generic";
import { depositLimits } from "../chosen-offer";
import { restOf } from "../dealer-offer";
import { nls as funding } from "../funding-table/texts";
import { MilitaryStatusFields, militaryRows } from "../military-status";
import { step } from "../step";
import { CoApplicantFields } from "./co-applicant-fields";
import { FrequencyField } from "./frequency-field";
import { nls as messages } from "./messages.texts";
import { fetchCurrencies, fetchMaxTerm, fetchPurposes, isComplete, type Purpose, readWishes, saveWishes } from "./model";
import { nls } from "./texts";
import { isAccount, isAsked, isLoan, newWishes, type RequirementSettings } from "./wishes";

/**
 * Used by the select and by the review row, so a purpose reads the same in both. The whole purpose
 * goes into the text, which gives labels such as "Vehicle-Used Vehicle".
 */
const purposeOptions = (purposes: readonly Purpose[]) =>
  purposes.map((purpose) => ({ value: purpose.code, label: format(nls.loan.loanPurpose, purpose) }));

/** The amount, term and purpose of the application, and whether there is a co-applicant. */
export default step({
  settings: { asks: ["term", "purpose", "frequency", "price", "coApplicant"], customers: false } as RequirementSettings,
  lists: {
    purposes: fetchPurposes,
    currencies: fetchCurrencies,
    maxTerm: fetchMaxTerm,
    // Only the review rows use this general list, to show the chosen code as text. FrequencyField
    // fetches its own options, because those depend on the amount and term.
    frequencies: () => enumeration("frequency"),
    // The settings above leave out "relation", so this resolves to an empty list without
    // requesting the enumeration, unless other settings ask the question.
    relations: async (about): Promise<readonly Enumerated[]> => (isAsked("relation", about) ? enumeration("coApplicantRelationship") : []),
  },
  resetOn: ({ application }) => application.revised,
  initialValues: newWishes,
  read: readWishes,
  isComplete: isComplete,
  // The loan amount is checked against the price only if the settings are limited, the price is
  // asked for and one has been entered. If the user pays nothing down, 0 is passed to restOf, so a
  // number left in downPayment doesn't lower the limit.
  fields: (wishes, about, { purposes, currencies, maxTerm, relations }) => {
    const { currency } = wishes;
    // Until the currencies have loaded, the current one is the single option. AmountInput gets a
    // choice of currencies only for two or more; otherwise the currency is fixed.
    const offered = (currencies.value ?? [currency]).map((code) => ({ code, description: code }));
    // Null means that no price has been entered, which switches off both rules that compare with
    // it. The down payment must stay below the price: with a price of 800000, 800000 is refused
    // and 799999 passes.
    const price = wishes.purchasePrice;
    // A maximum term in these limits takes precedence over the product's. Otherwise maxTerm is
    // split into years and months, so 62 becomes 5 years and 2 months. While it is loading, or if
    // it is 0 because none is known, the field gets no maximum.
    const limits = depositLimits(about.application);
    return (
      <>
        <FormSection help={isLoan(about) ? nls.loan.header : nls.header}>
          {isAccount(about) ? (
            <SelectField label={nls.selectCurrency} options={offered} required={nls.messages.currency} {...field(wishes, "currency")} />
          ) : (
            <AmountInput
              label={isLoan(about) ? nls.loan.loanAmount : origination.common.amount}
              {...(offered.length > 1 ? { currencies: offered, currency: field(wishes, "currency") } : { currency })}
              {...limits.amount}
              required
              rule={(amount) =>
                !!about.settings.limited &&
                isAsked("price", about) &&
                price != null &&
                amount! > restOf(price, wishes.paysDown ? wishes.downPayment : 0) &&
                funding.messages.tooMuch
              }
              {...field(wishes, "amount")}
            />
          )}
          {isAsked("term", about) && (
            <TenureField
              label={isLoan(about) ? nls.loan.term : origination.common.tenure}
              parts={["years", "months", ...("days" in wishes.tenure ? (["days"] as const) : [])]}
              listed={isLoan(about)}
              min={limits.term.min}
              max={limits.term.max ?? (maxTerm.value ? { years: Math.floor(maxTerm.value / 12), months: maxTerm.value % 12 } : undefined)}
              required={isLoan(about) ? nls.messages.loanTenure : messages.tdRequirements.tenure}
              {...field(wishes, "tenure")}
            />
          )}
          {isAsked("purpose", about) && (
            <SelectField
              label={nls.loan.purpose}
              options={optionsFrom(purposes, purposeOptions)}
              required
              {...field(wishes, "purpose", (chosen) => {
                // Keeps the type in step with the code, as both are sent together. The options
                // come from this same list, so it has loaded by the time something can be chosen.
                // A code that isn't in it clears the type.
                wishes.purposeType = purposes.value!.find(({ code }) => code === chosen)?.purposeType ?? "";
              })}
            />
          )}
          {isAsked("price", about) && (
            <>
              <AmountInput label={nls.loan.purchasePrice} currency={currency} required {...field(wishes, "purchasePrice")} />
              <YesNo label={nls.loan.downPaymentRequired} {...field(wishes, "paysDown")}>
                <AmountInput
                  label={nls.loan.downPaymentAmount}
                  currency={currency}
                  required
                  rule={(amount) => price != null && amount! >= price && nls.loan.loanAmountError}
                  {...field(wishes, "downPayment")}
                />
              </YesNo>
            </>
          )}
          {isAsked("frequency", about) && <FrequencyField wishes={wishes} about={about} />}
          {isAsked("coApplicant", about) && <CoApplicantFields wishes={wishes} about={about} relations={relations} />}
          {isAsked("promoCode", about) && <TextField label={nls.promoCode} maxLength={20} {...field(wishes, "promoCode")} />}
        </FormSection>
        {isAsked("service", about) && <MilitaryStatusFields status={wishes.military} />}
      </>
    );
  },
  save: saveWishes,
  // The down payment depends on paysDown, as wishes may still hold a number after the answer has
  // changed to no. The same count of co-applicants reads as joint or individual for an account,
  // and as yes or no for other products.
  rows: (wishes, { purposes, frequencies, relations }, about) => {
    const { amount, currency, tenure, purpose, purchasePrice, paysDown, downPayment, frequency, noOfCoApplicants } = wishes;
    // Compares with null so that an amount of 0 still counts as a value. The parameter hides the
    // loan amount from the line above, as the helper also formats the price and the down payment.
    const money = (amount: number | null) => amount != null && { amount, currency };
    return [
      isAccount(about) && { label: nls.selectCurrency, value: currency },
      { label: isLoan(about) ? nls.loan.loanAmount : origination.common.amount, value: money(amount) },
      { label: isLoan(about) ? nls.loan.term : origination.common.tenure, value: tenureText(tenure) },
      { label: nls.loan.purpose, value: valueAsText(purpose, { options: purposeOptions(purposes) }) },
      { label: nls.loan.purchasePrice, value: money(purchasePrice) },
      { label: nls.loan.downPaymentAmount, value: paysDown && money(downPayment) },
      { label: nls.frequency, value: isAsked("frequency", about) && frequency, options: frequencies },
      isAccount(about)
        ? { label: nls.accountType, value: noOfCoApplicants ? nls.joint : nls.individual }
        : { label: nls.coApplicant, value: yesOrNo(noOfCoApplicants > 0) },
      { label: nls.relation, value: wishes.relation, options: relations },
      { label: nls.userIdOfCoApplicant, value: wishes.customer.partyId },
      { label: nls.promoCode, value: wishes.promoCode },
      ...militaryRows(wishes.military),
    ];
  },
});
