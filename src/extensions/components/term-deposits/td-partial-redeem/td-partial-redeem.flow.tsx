/*
 * Leads the customer from choosing a deposit to a confirmed partial redemption. The form shows the
 * figures from `searchAccount` and takes an amount or a percentage, which `request` turns into one
 * amount. From then on only that amount counts: `namesOf` has it priced for the review,
 * `confirmRedeem` sends it, and the confirmation combines the bank's answer with what `namesOf`
 * returned. The form and the confirmation share `depositRows`, each with its own amounts.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { rateText } from "@/base-models/formatters";
import { rounded, sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { depositFollowUps } from "@/components/term-deposits/follow-ups";
import { maturityInstructions } from "@/components/term-deposits/maturity";
import { notTakenOut } from "@/components/term-deposits/not-taken-out";
import { nls as payoutTexts } from "@/components/term-deposits/td-payout.texts";
import { nls as redeem } from "@/components/term-deposits/td-redeem/texts";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { fetchIdentifier } from "@/framework/elements/api/accounts/account-list";
import { InternalAccountInput } from "@/framework/elements/api/accounts/internal-account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { Table } from "@/framework/elements/api/display/table";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { branchOptions, fetchBranches } from "@/records/branches";
import { type Deposit, fetchDepositRedemption } from "@/records/deposits";
import { periodText } from "../redeemable";
import { RedeemableChoice } from "../redeemable-choice";
import { confirmRedeem, type PartialFigures, type PartialRedemption, searchAccount } from "./model";
import { nls } from "./texts";

/** Returns the deposit to which the request's account number belongs, and the results of redeeming the amount today. */
async function namesOf({ tdAccount, redemptionAmount }: PartialRedemption) {
  // Started here but awaited last, so that the branches load alongside the other calls. They only
  // serve to name the branch on the confirmation, so an empty list is enough to go on with.
  const branches = unlessLate(fetchBranches, []);
  // These two don't depend on each other, but the pricing below needs both: the full identifier
  // from one and the currency from the other.
  const [accountId, figures] = await Promise.all([fetchIdentifier(tdAccount), searchAccount(tdAccount)]);
  const amount = { amount: redemptionAmount, currency: figures.tdAccount.codCurrency };
  // The figures only know the interest of the whole deposit, so the bank is asked again, with type
  // "P" and the exact amount.
  const priced = await fetchDepositRedemption({ accountId, typeRedemption: "P", redemptionAmount: amount });
  // What is credited beyond the redeemed amount is the interest after deductions: 10,150 credited
  // for 10,000 redeemed gives 150. The result is negative if less is credited than redeemed, and
  // stays undefined if the bank returns no net credit.
  const netInterest = priced.netCreditAmt && { ...amount, amount: sumOf([priced.netCreditAmt.amount, -redemptionAmount], amount.currency) };
  return { accountId, amount, priced, netInterest, figures, branches: branchOptions(await branches) };
}

/**
 * Both inputs keep their own value when the customer switches between them. `way` decides which
 * one counts, so read the amount through `amountOf` and not from `amount` directly.
 */
interface Entry {
  way: "AMOUNT" | "PERCENT";
  amount: number | null;
  percentage: number | null;
}

/** Returns true if the amount exceeds the limit. Decimals don't count. */
const isTooMuch = (amount: number, { partialRedeemAmount }: PartialFigures) => Math.floor(amount) > Math.floor(partialRedeemAmount);

/** Returns the amount to redeem. It may have been entered as a percentage of the principal. */
const amountOf = ({ way, amount, percentage }: Entry, { tdDetails, tdAccount }: PartialFigures): number =>
  way === "PERCENT" ? rounded((tdDetails.principleAmount * (percentage ?? 0)) / 100, tdAccount.codCurrency) : (amount ?? 0);

/**
 * The amounts that differ between the form and the confirmation. The form only passes the first
 * two; `false` stands for a balance that the bank didn't return after the redemption.
 */
interface Shown {
  /** The deposit's balance. */
  balance?: Amount | false;
  principal?: Amount | false;
  penalty?: Amount;
  netInterest?: Amount;
}

/**
 * Takes the balance, principal, penalty and interest from the second argument, though the figures
 * have fields for them too. On the confirmation, the figures are still those read before the
 * redemption, and their interest is that of the whole deposit.
 */
const depositRows = ({ tdAccount, tdDetails, ...figures }: PartialFigures, { balance, principal, penalty, netInterest }: Shown) => [
  { heading: nls.amtDetails },
  { label: nls.customerID, value: tdAccount.idCustomer },
  { label: nls.accountId, value: tdAccount.nbrAccount },
  { label: nls.currency, value: tdAccount.codCurrency },
  { label: nls.balance, value: balance },
  { heading: nls.depDetails },
  { label: nls.depositType, value: tdDetails.namProduct },
  { label: nls.depositDate, value: tdDetails.depositDate },
  { label: nls.maturityDate, value: tdDetails.maturityDate },
  { label: nls.principalAmount, value: principal },
  { label: nls.interestRate, value: rateText(tdDetails.interestRate) },
  { label: nls.depositNumber, value: tdDetails.depositNumber },
  { heading: nls.partialDetails },
  { label: nls.originalDepositRate, value: rateText(figures.originalDepositRate) },
  { label: nls.interestPenalty, value: penalty },
  { label: nls.netInterest, value: netInterest },
  { label: nls.actualPeriod, value: periodText(figures.actualTermMonths, figures.actualTermDays) },
];

/**
 * Returns the rows of the chosen deposit, without interest: at this point, the bank only returns that of the whole deposit. The review
 * shows the interest for the redeemed part.
 */
const figureRows = (figures: PartialFigures) => {
  // The figures hold bare numbers, all taken to be in the currency of the deposit.
  const money = (amount: number): Amount => ({ amount, currency: figures.tdAccount.codCurrency });
  return [
    ...depositRows(figures, {
      balance: money(figures.tdAccount.availableBalance),
      principal: money(figures.tdDetails.principleAmount),
    }),
    { label: nls.most, value: money(figures.partialRedeemAmount) },
    { label: nls.rollOverType, value: figures.tdDetails.rolloverType, options: maturityInstructions() },
  ];
};

/** Redeems a part of a deposit, entered as an amount or a percentage. The rest of the deposit continues. */
export default flow({
  transactionName: nls.cardHeading,
  banner: nls.reviewHeader,
  // Null means that nothing was entered, which `amountOf` counts as 0. The figures have no value
  // until they are read for a chosen deposit.
  initialValues: ({ id }: AccountParams) => ({
    id,
    deposit: null as Deposit | null,
    figures: reading(searchAccount),
    way: "AMOUNT" as Entry["way"],
    amount: null as number | null,
    percentage: null as number | null,
    credited: "",
  }),
  // The figures and inputs appear only once a deposit is chosen to which `notTakenOut` has no
  // objection. Both inputs are checked against the same limit. With a limit of 5,000.50, an amount
  // of 5,000.99 passes, as both are cut to 5,000, but 5,001 doesn't. A percentage is first
  // converted: 12.5 of a principal of 80,000 is checked as 10,000. An empty percentage counts as 0
  // here and is left to `required`.
  fields: (entered) => (
    <>
      <RedeemableChoice entered={entered} rule={notTakenOut} />
      {entered.deposit && !notTakenOut(entered.deposit) && (
        <Loaded needed reading={entered.figures}>
          {(figures) => (
            <>
              <RowSections rows={figureRows(figures)} />
              {!!figures.tdDetails.payoutDetails?.length && (
                <Table
                  label={nls.payouts}
                  rows={figures.tdDetails.payoutDetails}
                  columns={[
                    { key: "payoutType", label: nls.payoutType, options: optionsOf(payoutTexts.payoutInstructions.options) },
                    { key: "percentage", label: nls.payoutpercent, percentage: true },
                    { key: "account", label: nls.additional },
                  ]}
                />
              )}
              <FormSection help={nls.interestNote}>
                <RadioField label={nls.way} options={optionsOf(nls.ways)} {...field(entered, "way")} />
                {entered.way === "AMOUNT" ? (
                  <AmountInput
                    label={nls.redeemAmount}
                    required
                    currency={figures.tdAccount.codCurrency}
                    rule={(amount) => isTooMuch(amount!, figures) && nls.redemptionerror}
                    {...field(entered, "amount")}
                  />
                ) : (
                  <NumberField
                    label={nls.percentage}
                    required
                    unit="%"
                    precision={2}
                    rule={() => isTooMuch(amountOf(entered, figures), figures) && nls.redemptionerror}
                    {...field(entered, "percentage")}
                  />
                )}
                <InternalAccountInput label={nls.accNo} required {...field(entered, "credited")} />
              </FormSection>
            </>
          )}
        </Loaded>
      )}
    </>
  ),
  // Relies on a chosen deposit whose figures have been read; without them, the assertions below
  // don't hold and this throws. A percentage never reaches the bank: 12.5 of a principal of 80,000
  // is sent as 10,000, rounded for the currency of the deposit.
  request({ deposit, figures, credited, ...entered }): PartialRedemption {
    // Despite its name, this holds the figures of the form, not the pricing that `namesOf` fetches
    // for the review.
    const priced = figures.value!;
    return {
      custId: priced.tdAccount.idCustomer,
      tdAccount: deposit!.id.value,
      transactionBranch: priced.tdAccount.nbrBranch,
      redemptionAmount: amountOf(entered, priced),
      casaAccount: credited,
    };
  },
  reviewData: namesOf,
  // The second argument is the result of `namesOf`. All amounts besides the redeemed one derive
  // from its pricing and may be missing if the bank leaves them out.
  rows: ({ custId, casaAccount }, { accountId, amount, priced, netInterest }) => [
    { label: nls.customerID, value: custId },
    { label: nls.accountId, value: accountId },
    { label: nls.redeemAmount, value: amount },
    { label: nls.netInterest, value: netInterest },
    { label: redeem.redeem.penalty, value: priced.charges },
    { label: redeem.redeem.netCredit, value: priced.netCreditAmt },
    { label: nls.accNo, value: casaAccount },
    { label: redeem.redeem.revisedPrincipal, value: priced.revisedPrincipalAmount },
    { label: redeem.redeem.revisedMaturity, value: priced.revisedMaturityAmount },
  ],
  send: confirmRedeem,
  messages: nls.confirmationMsg,
  // Prefers the amounts in the bank's answer. If it doesn't say how much was redeemed, the
  // requested amount is shown; the penalty, interest and net credit are still those priced for the
  // review.
  confirmation({ amountRedeemed, accPrincipalBal }, { casaAccount }, { accountId, amount, priced, netInterest, figures, branches }) {
    // Compared with undefined because 0 is a valid remainder, which a plain truth test would drop.
    // The same sum is shown as balance and as principal, and the spread supplies the currency.
    const left = accPrincipalBal !== undefined && { ...amount, amount: accPrincipalBal };
    return {
      confirmScreenDetails: [
        ...depositRows(figures, {
          balance: left,
          principal: left,
          penalty: priced.charges,
          netInterest,
        }),
        { heading: nls.closureDetails },
        { label: nls.accountId, value: accountId },
        { label: nls.redeemAmount, value: { ...amount, amount: amountRedeemed ?? amount.amount } },
        { label: redeem.redeem.netCredit, value: priced.netCreditAmt },
        { heading: nls.transferDetails },
        { label: nls.accNo, value: casaAccount },
        { label: nls.branch, value: figures.tdAccount.nbrBranch, options: branches },
      ],
      actions: depositFollowUps(accountId),
    };
  },
});
