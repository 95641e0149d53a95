/*
 * Shows the conditions for investing in a fund as up to three sections of labelled rows: lump sum,
 * systematic and other details. The sections are built in the callback of `Loaded`, which receives
 * the investment details from the reading. Each of the three parts is optional, and a missing part
 * leaves out its whole section, including the heading.
 */
import type { Reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { InvestmentDetails } from "./model";
import { nls } from "./texts";

const texts = nls.invest;

interface Props {
  details: Reading<InvestmentDetails>;
  /** The currency of the fund's price, which also applies to the minimum amounts. */
  currency?: string;
}

/**
 * Lump sum minimums arrive as plain numbers, so each is paired with the currency from the caller:
 * 500 with "INR" becomes { amount: 500, currency: "INR" }. The systematic minimum is already an
 * `Amount` and is passed on unchanged. The default of "" means that a caller may leave out the
 * currency while it doesn't know it. `minWithdrwal` and `recurringWithdrawlAllowed` are spelled as
 * in `InvestmentDetails`, so a change here must go together with one there.
 */
export const HowToInvest = ({ details, currency = "" }: Props) => (
  <Loaded reading={details}>
    {({ lumpsumInvestment: lumpsum, systematicInvestment: systematic, schemeOtherDetailsDTO: other }) => (
      <>
        {lumpsum && (
          <PageSection heading={texts.lumpsum}>
            <Rows
              rows={[
                { label: texts.minInitialInvestment, value: { amount: lumpsum.minInitialInvestment, currency } },
                { label: texts.minSubsequentInvestment, value: { amount: lumpsum.minSubsequentInvestment, currency } },
                { label: texts.minWithdrawal, value: { amount: lumpsum.minWithdrwal, currency } },
                { label: texts.minBalance, value: { amount: lumpsum.minBalance, currency } },
                { label: texts.repurchase, value: yesOrNo(lumpsum.repurchaseAllowed) },
                { label: texts.resell, value: yesOrNo(lumpsum.resellAllowed) },
                { label: texts.repurchaseStartDate, value: lumpsum.repurchaseStartDate },
                { label: texts.repurchaseEndDate, value: lumpsum.repurchaseEndDate },
                { label: texts.pricingMethod, value: lumpsum.purchasePricingMethod },
                { label: texts.cutOffTime, value: lumpsum.purchaseCutOffTime },
                { label: texts.redemptionTime, value: lumpsum.redemptionTime },
              ]}
            />
          </PageSection>
        )}
        {systematic && (
          <PageSection heading={texts.systematic}>
            <Rows
              rows={[
                { label: texts.minInvestment, value: systematic.minInvestmentAmount },
                { label: texts.minInstallments, value: systematic.minNoOfInstallment },
                { label: texts.dateAllowed, value: systematic.dateAllowed },
              ]}
            />
          </PageSection>
        )}
        {other && (
          <PageSection heading={texts.otherDetails}>
            <Rows
              rows={[
                { label: texts.recurringTransfer, value: yesOrNo(other.recurringTransferAllowed) },
                { label: texts.recurringWithdrawal, value: yesOrNo(other.recurringWithdrawlAllowed) },
              ]}
            />
          </PageSection>
        )}
      </>
    )}
  </Loaded>
);
