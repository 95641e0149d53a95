/*
 * Takes the closing or partial payout of a term deposit from the form to the confirmation. The
 * entered values go through request, where the bank's figures are added, and the result is both
 * reviewed and handed to redeemDeposit. For the review, reviewData asks the bank again and
 * converts the net amount if it can, and rows turns the request and those newer figures into
 * lines. Both steps use redemptionFigures, so a customer's request and an approver's view are
 * priced in the same way.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { rateText } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { fetchAccountsUnlessLate } from "@/framework/elements/api/accounts/account-list";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ClosingTerms, type Deposit, type DepositRedemption, type RedeemedDeposit, redeemDeposit } from "@/records/deposits";
import { isRedeemable } from "../deposit-choice";
import { instructionOf, newPayout, payoutRows } from "../payout";
import { PayoutFields } from "../payout-fields";
import { nls as depositTexts } from "../td-details/texts";
import { costOf } from "../td-open/model";
import { redemptionFigures } from "./model";
import { nls } from "./texts";

const texts = nls.redeem;
const { accrued } = depositTexts.termDepositDetails;
/**
 * Turns { F: "Full" } into { value: "F", label: "Full" }, which serves both as a choice of the
 * radio field and to show the type in the review.
 */
const types = Object.entries(texts.types).map(([value, label]) => ({ value, label }));

/**
 * Returned by reviewData and read by rows. Here reviewData sets just priced and credited; without
 * closure and lien, the rows for the rate and the lien have no value, and the interest is derived
 * from the priced amounts.
 */
interface Priced {
  priced: DepositRedemption;
  /** The amount in the currency of the account that gets it, if that's an own account in another currency. */
  credited?: Amount;
  /** The interest for the time that the deposit has run. Only the bank's layer reads this. */
  closure?: ClosingTerms;
  /** The part of the deposit that is pledged. Only the bank's layer reads this. */
  lien?: Amount;
}

/** Returns what is paid in addition to the principal, before charges. Undefined if the bank returns no net amount. */
const interestOf = ({ redemptionAmount: { amount, currency }, charges, netCreditAmt }: DepositRedemption): Amount | undefined =>
  netCreditAmt && { amount: sumOf([netCreditAmt.amount, charges?.amount, -amount], currency), currency };

/**
 * Looks for the account of the first payout instruction among the customer's accounts and converts
 * the net amount to its currency. Without a net amount or a matching account, the result is
 * undefined.
 */
async function creditedOf({ netCreditAmt, payoutInstructions }: DepositRedemption): Promise<Amount | undefined> {
  const number = payoutInstructions?.[0]?.accountId?.value;
  const account = number && (await fetchAccountsUnlessLate()).find(({ id }) => id.value === number);
  return account && netCreditAmt ? unlessFailed(() => costOf(netCreditAmt, account.currencyCode)) : undefined;
}

/** Closes a term deposit, or pays out a part of it. */
export default flow({
  transactionName: texts.header,
  banner: texts.reviewHeader,
  initialValues: ({ id }: AccountParams) => ({
    id,
    deposit: null as Deposit | null,
    payout: newPayout(),
    typeRedemption: "F" as DepositRedemption["typeRedemption"],
    amount: null as number | null,
  }),
  /** The amounts change every day, so an approver sees those of the present day. */
  async reviewData(redemption: DepositRedemption): Promise<Priced> {
    const priced = await redemptionFigures(redemption);
    // The conversion needs the net amount that the bank has just returned, so the pricing has to
    // finish first.
    return { priced, credited: await creditedOf(priced) };
  },
  // The redemption amount, charges and net amount come from priced, because the request may be
  // outdated when it's approved. Without closure, the accrued row shows interestOf: a principal of
  // 1000, charges of 5 and a net amount of 1065 give 1065 + 5 - 1000 = 70. With closure, the
  // interest given there is shown instead, and the accrued row has no value.
  rows: (
    { accountId, module, typeRedemption, redemptionAmount, payoutInstructions },
    { priced, credited, closure, lien }: Priced,
  ): SectionedRows => [
    { label: texts.account, value: accountId },
    { label: texts.type, value: typeRedemption, options: types },
    { label: texts.redemptionAmount, value: priced.redemptionAmount },
    { label: texts.lien, value: lien?.amount ? lien : null },
    { label: module === "ISL" ? texts.profitRate : texts.closureRate, value: closure && rateText(closure.interestRate) },
    {
      label: module === "ISL" ? texts.profit : texts.interest,
      value: closure && { amount: closure.interestAmt, currency: redemptionAmount.currency },
    },
    { label: accrued[module === "ISL" ? "ISL" : "CON"], value: closure ? undefined : interestOf(priced) },
    { label: texts.penalty, value: priced.charges },
    { label: texts.netCredit, value: priced.netCreditAmt },
    { label: texts.credited, value: credited },
    ...(typeRedemption === "P"
      ? [
          { label: texts.revisedPrincipal, value: priced.revisedPrincipalAmount },
          { label: texts.revisedMaturity, value: priced.revisedMaturityAmount },
        ]
      : []),
    { heading: texts.payoutDetails },
    ...payoutRows(payoutInstructions?.[0]),
  ],
  messages: nls.confirmationMsg,
  confirmation: ({ redemptionDetail }: RedeemedDeposit) => ({
    hostReferenceNumber: redemptionDetail?.[0]?.redeemReferenceNo,
    eReceiptRequired: true,
  }),
  fields: (entered) => (
    <>
      <FormSection>
        <AccountInput<Deposit>
          label={texts.account}
          required
          customURL="deposit?module=CON&module=ISL"
          parser={({ accounts }: { accounts: Deposit[] }) => accounts.filter(isRedeemable)}
          preselected={entered.id ?? "only"}
          {...field(entered, "deposit")}
        />
        <RadioField label={texts.type} options={types} {...field(entered, "typeRedemption")} />
        {entered.typeRedemption === "P" && (
          <AmountInput
            label={texts.redemptionAmount}
            required
            currency={entered.deposit?.currencyCode ?? ""}
            max={entered.deposit?.currentPrincipalAmount?.amount}
            {...field(entered, "amount")}
          />
        )}
      </FormSection>
      <FormSection heading={texts.payoutDetails}>
        <PayoutFields payout={entered.payout} network currency={entered.deposit?.currencyCode} />
      </FormSection>
    </>
  ),
  // Needs a chosen deposit and, for a partial redemption, an amount; both fields are required in
  // the form. A full redemption starts from the principal in the account list, which may be
  // outdated, but redemptionFigures spreads the bank's answer over it. An amount left over from an
  // earlier choice of "P" is ignored for "F".
  request({ deposit, typeRedemption, amount, payout }) {
    const { id, module, currentPrincipalAmount, currencyCode } = deposit!;
    return redemptionFigures({
      accountId: id,
      module,
      typeRedemption,
      redemptionAmount: typeRedemption === "F" ? currentPrincipalAmount : { amount: amount!, currency: currencyCode },
      payoutInstructions: [instructionOf(payout)],
    });
  },
  send: redeemDeposit,
});
