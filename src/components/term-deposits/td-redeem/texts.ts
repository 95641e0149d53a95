/*
 * Holds the English labels and messages of the redemption under "td-redeem", together with the
 * shared confirmation messages.
 */
import { bundle } from "@/resources/bundle";
import { confirmationMsg } from "@/resources/nls/confirmation-msg";

/**
 * The keys F and P under types are the values of typeRedemption that go into the request, so they
 * can't be renamed like ordinary labels. In months and days, one and other are plural forms, and
 * {count} stands for the number.
 */
export const nls = bundle("td-redeem", {
  redeem: {
    header: "Close Term Deposit(TD)",
    reviewHeader: "You initiated a request for Deposit Redemption. Please review details before you confirm!",
    account: "Account Number",
    type: "Redemption Type",
    types: { F: "Full", P: "Partial" },
    redemptionAmount: "Redemption Amount",
    penalty: "Charges/Penalty",
    interest: "Net Interest Payable",
    netCredit: "Final Redemption Amount",
    credited: "Amount To Be Credited",
    revisedPrincipal: "Revised Principal Amount",
    revisedMaturity: "Revised Maturity Amount",
    payoutDetails: "Payout Details",
    figures: "Redemption Details",
    closureAmount: "Closure Amount",
    closureRate: "Rate of Interest",
    profit: "Net Profit Payable",
    profitRate: "Profit Rate",
    lien: "Lien Amount",
    period: "Actual Period",
    months: { one: "{count} Month", other: "{count} Months" },
    days: { one: "{count} Day", other: "{count} Days" },
    maturityDate: "Maturity Date",
    partOnly: "I only need part of it",
    joint: "You can't withdraw from a joint deposit before it matures.",
  },
  confirmationMsg,
});
