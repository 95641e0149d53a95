/*
 * Adapts the shared redemption flow to closing a deposit in full. It takes over the rules of that
 * flow and replaces the steps that differ. The form shows the closing figures and terms, but
 * `request` fetches the amounts again and has the bank check the closure before it hands over the
 * request. `reviewData` then adds the closing terms and the lien to what the shared flow knows,
 * and `confirmRows` reuses the shared rows with a corrected interest.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { rateText } from "@/base-models/formatters";
import { localCurrency, sumOf } from "@/base-models/money";
import { skipReadCache } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { canUseScreen } from "@/components/accounts/account-pages";
import { isRedeemable } from "@/components/term-deposits/deposit-choice";
import { notTakenOut } from "@/components/term-deposits/not-taken-out";
import { instructionOf } from "@/components/term-deposits/payout";
import { PayoutFields } from "@/components/term-deposits/payout-fields";
import redemption from "@/components/term-deposits/td-redeem/td-redeem.flow";
import { nls } from "@/components/term-deposits/td-redeem/texts";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { type DepositRedemption, fetchClosingFigures, fetchClosingTerms, fetchDeposit } from "@/records/deposits";
import { inAnotherCurrency } from "../currency";
import { notClosedOnline, periodText } from "../redeemable";
import { RedeemableChoice } from "../redeemable-choice";
import { redeemPolicyCheck } from "./model";

const texts = nls.redeem;
/**
 * The closing figures and terms are bare numbers. Giving them the local currency is right only as
 * long as deposits in other currencies can't be closed here.
 */
const money = (amount: number): Amount => ({ amount, currency: localCurrency() });

/** Closes a term deposit. This bank only does so for deposits in its own currency and in full, and returns the yield in advance. */
export default flow({
  ...redemption.rules,
  // Keeps the shared initial values and sets `figures` to a reading of both answers. The terms
  // stay under `closure`, apart from the figures, and are requested only after the figures have
  // arrived. If either call fails, the whole reading fails.
  initialValues: (params: AccountParams) => ({
    ...redemption.rules.initialValues(params),
    figures: reading(async (accountId: string) => ({
      ...(await fetchClosingFigures(accountId)),
      closure: await fetchClosingTerms(accountId),
    })),
  }),
  // The link to partial redemption has its own conditions, so it can appear even for a deposit
  // that `notClosedOnline` rules out. In that case, the figures and the payout fields are left
  // out. A deposit of module "ISL" gets labels that speak of profit instead of interest.
  fields: (entered) => {
    const islamic = entered.deposit?.module === "ISL";
    return (
      <>
        <RedeemableChoice entered={entered} rule={notClosedOnline} keep={isRedeemable} />
        {entered.deposit && canUseScreen(entered.deposit, "td-partial-redeem") && !notTakenOut(entered.deposit) && (
          <div>
            <ScreenLink to="td-partial-redeem" params={{ id: entered.deposit.id }}>
              {texts.partOnly}
            </ScreenLink>
          </div>
        )}
        {entered.deposit && !notClosedOnline(entered.deposit) && (
          <>
            <Loaded needed reading={entered.figures}>
              {({ closure, ...figures }) => (
                <PageSection heading={texts.figures}>
                  <Rows
                    rows={[
                      { label: texts.redemptionAmount, value: entered.deposit?.currentPrincipalAmount },
                      { label: texts.lien, value: entered.deposit?.holdAmount?.amount ? entered.deposit.holdAmount : null },
                      { label: texts.maturityDate, value: entered.deposit?.maturityDate },
                      { label: texts.period, value: periodText(figures.actualTermMonths, figures.actualTermDays) },
                      { label: islamic ? texts.profitRate : texts.closureRate, value: rateText(closure.interestRate) },
                      { label: texts.penalty, value: money(figures.interestPenalty) },
                      { label: islamic ? texts.profit : texts.interest, value: money(figures.netInterest) },
                      { label: texts.closureAmount, value: money(closure.preclosureAmt) },
                    ]}
                  />
                </PageSection>
              )}
            </Loaded>
            <FormSection heading={texts.payoutDetails}>
              <PayoutFields payout={entered.payout} network rule={inAnotherCurrency} />
            </FormSection>
          </>
        )}
      </>
    );
  },
  /** The interest is what the bank has paid out beyond the principal. If that isn't known, it's the interest from the closing terms. */
  confirmRows: (whole: DepositRedemption, { closure, ...known }) => {
    const { netCreditAmt, redemptionAmount } = known.priced;
    // With 1,040 credited for a principal of 1,000, the interest is 40. Without a net credit this
    // is undefined, and the interest of the closing terms is kept.
    const interestAmt = netCreditAmt && sumOf([netCreditAmt.amount, -redemptionAmount.amount], redemptionAmount.currency);
    return redemption.rules.rows(whole, { ...known, closure: closure && { ...closure, interestAmt: interestAmt ?? closure.interestAmt } });
  },
  // The shared review data is essential, so its failure fails the review. The terms and the
  // deposit only add rows, so a failure there just leaves `closure` or `lien` undefined.
  async reviewData(whole: DepositRedemption) {
    const { value } = whole.accountId;
    const [known, closure, deposit] = await Promise.all([
      redemption.rules.reviewData!(whole),
      unlessFailed(() => fetchClosingTerms(value)),
      unlessFailed(() => fetchDeposit(value)),
    ]);
    return { ...known, closure, lien: deposit?.termDepositDetails.holdAmount };
  },
  // Builds the request from fresh answers rather than from the figures on the form, which may be
  // outdated by now. Expects that a deposit has been chosen.
  async request({ deposit, payout }): Promise<DepositRedemption> {
    const { id, module } = deposit!;
    skipReadCache(); // a part may have been redeemed since the form was opened
    const [{ tdInterestAmount, tdFinalRedeemAmount }, { termDepositDetails }] = await Promise.all([
      fetchClosingFigures(id.value),
      fetchDeposit(id.value),
    ]);
    // Type "F" goes with the entire current principal, so the customer never enters an amount.
    // There is a single payout instruction, which covers everything that is paid out.
    const whole: DepositRedemption = {
      accountId: id,
      module,
      typeRedemption: "F",
      redemptionAmount: termDepositDetails.currentPrincipalAmount,
      charges: money(tdInterestAmount), // the bank expects the interest under this name
      netCreditAmt: money(tdFinalRedeemAmount),
      payoutInstructions: [instructionOf(payout)],
    };
    // Has to be awaited before returning: if the bank refuses, the error ends the request here and
    // there is nothing to review.
    await redeemPolicyCheck(whole);
    return whole;
  },
});
