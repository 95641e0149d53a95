/*
 * Defines the application step that asks for the source and amount of the first deposit. The
 * choice of source decides which further fields appear: an account, a linked account, card details
 * or, for paying later, none. For products with terms, the deposit's tenure, payout frequency and
 * interest are part of the step too, and it can't be completed until they have been simulated.
 * `limitsOf` takes the amount's limits from the chosen offer, and `depositWanted` supplies the
 * value by which changes in other steps are noticed.
 */
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { AccountSelect } from "@/framework/elements/api/accounts/account-select";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchLinkedExternalAccounts } from "@/records/external-accounts";
import { nls as accountTexts } from "@/resources/nls/account-input";
import { nls as origination } from "@/resources/nls/origination-generic";
import type { Application } from "../application";
import { depositLimits } from "../chosen-offer";
import { step } from "../step";
import { CardFields } from "./card-fields";
import { changeTerms, DepositFields, percentOf } from "./deposit-fields";
import { fetchFrequencies, termsIn } from "./deposits";
import {
  type AskingFunding,
  changeSource,
  type Funding,
  type FundingSettings,
  hasTerms,
  isCard,
  isDeposit,
  newFunding,
  sourcesFor,
} from "./funding";
import { fetchCardFormats, fetchFunding, saveFunding } from "./model";
import { nls } from "./texts";

/** Returns the limits for the first deposit, as far as the chosen offer sets any in the application's currency. */
function limitsOf(application: Application): { min?: number; max?: number } {
  const { minimumInitialDepositAmount: least } = application.offer?.terms ?? {};
  // A minimum set by the offer takes precedence over the general deposit limits. With a minimum of
  // 500 USD and an application in INR, the comparison gives false and `||` turns it into
  // undefined, so no minimum applies; a minimum of 0 ends up the same way.
  return least ? { min: (least.currency === application.currency && least.amount) || undefined } : depositLimits(application).amount;
}

/** Returns the deposit's terms or amount as entered so far, to detect changes made in other steps. */
const depositWanted = (about: AskingFunding) =>
  hasTerms(about) ? termsIn(about.application) : isDeposit(about) && about.application.requirements?.requestedAmount?.amount;

/** Asks how the first deposit into the new account is paid. */
export default step({
  settings: { later: true, terms: false } as FundingSettings,
  lists: {
    formats: fetchCardFormats,
    // The frequencies serve to show a name for the stored code in the review. Products without
    // terms skip the call and get an empty list.
    payouts: async (about) => (hasTerms(about) ? ((await fetchFrequencies(about.submissionId, 0, { years: 1 })).frequencies ?? []) : []),
  },
  // The amount and the choice of linked accounts depend on the currency, so entries made for one
  // currency don't fit another.
  resetOn: ({ application }) => application.currency,
  settled: (["initialAmount", "outdated", "deposit"] as const).map((name) => ({ name, by: depositWanted })),
  initialValues: newFunding,
  read: fetchFunding,
  // A deposit with terms also needs a simulation's ID. Entries marked as outdated block the step
  // for any product.
  isComplete: ({ deposit, outdated }, about) => !outdated && (!hasTerms(about) || !!deposit.simulationId),
  // Until a source is chosen, only the choice itself is shown. The amount is read-only for
  // deposits without terms, and editing it elsewhere calls `changeTerms`, since the deposit's
  // terms depend on it.
  fields: (funding, about, { formats }) => {
    const { fundingType, initialAmount } = funding;
    const { currency } = initialAmount;
    return (
      <>
        <FormSection>
          <RadioField
            stacked
            label={isDeposit(about) ? nls.depositFunding : nls.fundingType}
            options={sourcesFor(about).map((value) => ({ value, label: nls.fundingTypes[value] }))}
            {...field(funding, "fundingType", () => changeSource(funding, about))}
          />
        </FormSection>
        <FormSection>
          {fundingType === "DDAO" && <AccountInput label={nls.account} currency={currency} required {...field(funding, "account")} />}
          {fundingType === "COLL" && <LinkedAccount funding={funding} />}
          {isCard(funding) && <CardFields funding={funding} formats={formats} />}
          {fundingType && fundingType !== "LATER" && (
            <AmountInput
              label={nls.initialAmount}
              readOnly={isDeposit(about) && !hasTerms(about)}
              currency={currency}
              {...limitsOf(about.application)}
              required
              {...field(initialAmount, "amount", () => changeTerms(funding))}
            />
          )}
          {fundingType && hasTerms(about) && <DepositFields funding={funding} about={about} />}
        </FormSection>
      </>
    );
  },
  save: saveFunding,
  // If the customer pays later, the amount's value is false rather than a sum that was never asked
  // for. The rows for tenure, frequency and interest are added only for products with terms.
  rows: ({ fundingType, account, initialAmount, held, deposit }, { payouts }, about) => [
    { label: isDeposit(about) ? nls.depositFunding : nls.fundingType, value: fundingType && nls.fundingTypes[fundingType] },
    { label: nls.account, value: account?.id },
    { label: nls.aanNumber, value: held },
    { label: nls.initialAmount, value: fundingType !== "LATER" && (initialAmount as Amount) },
    ...(hasTerms(about)
      ? [
          { label: origination.common.tenure, value: tenureText(deposit.tenure) },
          { label: nls.frequency, value: deposit.frequency, options: payouts },
          { label: nls.interestRate, value: deposit.interestRate && percentOf(deposit.interestRate) },
        ]
      : []),
  ],
});

/**
 * Offers the customer's linked accounts in the currency of the deposit.
 */
const LinkedAccount = observer(({ funding }: { funding: Funding }) => {
  const { currency } = funding.initialAmount;
  // The currency is filtered below instead of here, so that the two empty cases can be told apart.
  // If the customer has linked accounts only in EUR and the deposit is in INR, `linked` isn't
  // empty and the text names INR; with no linked accounts at all, the text says so.
  const {
    value: linked,
    failed,
    retry,
  } = useReading(async () => (await fetchLinkedExternalAccounts()).filter(({ type }) => type === "CSA"));
  return (
    <AccountSelect
      label={nls.account}
      accounts={{ value: linked?.filter(({ currencyCode }) => currencyCode === currency), failed, retry }}
      empty={linked?.length ? format(accountTexts.noAccountsIn, { currency }) : nls.noLinkedAccounts}
      required
      {...field(funding, "account")}
    />
  );
});
