import { reading } from "@/base-models/calls/reading";
import { sumOf } from "@/base-models/money";
import { DepositChoice, isRecurring } from "@/components/term-deposits/deposit-choice";
import { instructionOf, newPayout, payoutRows } from "@/components/term-deposits/payout";
import { PayoutFields } from "@/components/term-deposits/payout-fields";
import { nls as depositTexts } from "@/components/term-deposits/td-details/texts";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Deposit, type DepositRedemption, fetchDepositRedemption, type RedeemedDeposit } from "@/records/deposits";
import { redeemRecurring } from "./model";
import { nls } from "./texts";

const texts = nls.redemptionDetails;

type Priced = Partial<DepositRedemption>;

/** Returns the deposit's value with interest, before charges. Undefined if the bank returns no net amount. */
const redeemableOf = ({ charges, netCreditAmt }: Priced) =>
  netCreditAmt && { ...netCreditAmt, amount: sumOf([netCreditAmt.amount, charges?.amount], netCreditAmt.currency) };

/** Returns the rows with the deposit's value, the charges for closing it early, and the amount that is paid out. */
const figureRows = ({ charges, netCreditAmt }: Priced) => [
  { label: texts.redeemableAmount, value: redeemableOf({ charges, netCreditAmt }) },
  { label: texts.redemptionType, value: texts.redeemType.F },
  { label: texts.penalty, value: charges },
  { label: texts.finalRedemptionAmount, value: netCreditAmt },
];

/** Returns the reason why a deposit can't be closed here. False if it can. */
const notClosable = ({ holdingPattern, status }: Deposit): string | false =>
  (holdingPattern === "JOINT" && nls.validate.holdingPattern) || (status === "CLOSED" && depositTexts.termDepositDetails.isClosed);

const recordOf = ({ id, currentPrincipalAmount }: Deposit): DepositRedemption => ({
  accountId: id,
  module: "RD",
  typeRedemption: "F",
  redemptionAmount: currentPrincipalAmount,
});

/** Closes a recurring deposit. The bank calculates the amounts as soon as a deposit is chosen. */
export default flow({
  transactionName: nls.header.redemption,
  banner: nls.header.reviewHeader,
  buttons: { review: nls.redeem },
  initialValues: ({ id }: AccountParams) => ({
    id,
    deposit: null as Deposit | null,
    priced: reading((deposit: Deposit) => fetchDepositRedemption(recordOf(deposit))),
    payout: newPayout(),
  }),
  fields: (entered) => (
    <>
      <FormSection>
        <DepositChoice
          recurring
          keep={isRecurring}
          preselected={entered.id}
          rule={(deposit) => !!deposit && notClosable(deposit)}
          {...field(entered, "deposit", (deposit) => {
            entered.priced.clear();
            if (deposit && !notClosable(deposit)) entered.priced.read(deposit);
          })}
        />
      </FormSection>
      {entered.deposit && !notClosable(entered.deposit) && (
        <>
          <Loaded needed reading={entered.priced}>
            {(priced) => (
              <PageSection heading={nls.pageHeader.redemptionDetails}>
                <Rows rows={figureRows(priced)} />
              </PageSection>
            )}
          </Loaded>
          <FormSection heading={nls.pageHeader.payoutDetails}>
            <PayoutFields
              payout={entered.payout}
              label={nls.payoutDetails.payTo}
              account={nls.payoutDetails.creditAccountNum}
              query={{ accountCurrency: entered.deposit.currencyCode }}
            />
          </FormSection>
        </>
      )}
    </>
  ),
  async request({ deposit, priced, payout }): Promise<DepositRedemption> {
    const current = await priced.refetch(); // an instalment may have been paid since the form was opened
    return {
      ...current, // the amounts that the bank has calculated
      ...recordOf(deposit!),
      redemptionAmount: current.netCreditAmt!, // the amount that is paid out, not what was paid in
      maturityAmount: redeemableOf(current),
      payoutInstructions: [instructionOf(payout, "P", "account")],
    };
  },
  /** The amounts change every day, so an approver sees those of the present day. */
  reviewData: async (redemption) => ({ priced: await fetchDepositRedemption(redemption) }),
  rows: (redemption, { priced }): SectionedRows => [
    { label: texts.accountNumber, value: redemption.accountId },
    ...figureRows(priced),
    { heading: nls.pageHeader.payoutDetails },
    ...payoutRows(redemption.payoutInstructions?.[0], { payTo: nls.payoutDetails.payTo, account: nls.payoutDetails.creditAccountNum }),
  ],
  send: redeemRecurring,
  messages: { AUTO_AUTH: nls.success },
  confirmation: ({ redemptionDetail }: RedeemedDeposit) => ({ hostReferenceNumber: redemptionDetail?.[0]?.redeemReferenceNo }),
});
