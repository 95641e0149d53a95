/*
 * Holds the texts for closing a recurring deposit, used by the form, its review and its
 * confirmation.
 */
import { bundle } from "@/framework/nls";

/**
 * The keys of redeemType are the codes sent as typeRedemption, so they can't be renamed freely.
 * Redeemable Amount is the value before charges and Final Redemption Amount what is paid out: with
 * 1,000 paid out and charges of 50, the first is 1,050. The tests search for several of these
 * texts word for word.
 */
export const nls = bundle("rd-redeem", {
  header: {
    redemption: "Recurring Deposit Redemption",
    reviewHeader: "You Initiated a request for Deposit Redemption. Please review details before you confirm!",
  },
  popup: "Applicable penal interest will be applied for premature closure. Please confirm by clicking OK.",
  pageHeader: { redemptionDetails: "Redemption Details", payoutDetails: "Payout Details" },
  redemptionDetails: {
    accountNumber: "RD Account Number",
    redeemableAmount: "Redeemable Amount",
    redemptionType: "Redemption Type",
    redeemType: { F: "Full", P: "Partial" },
    penalty: "Charges/Penalty",
    finalRedemptionAmount: "Final Redemption Amount",
    depositDetails: "Deposit Details",
    recurringDepositExtraDetails: "Recurring Deposit Extra Details",
    currentBalance: "Current Balance",
    installmentAmount: "Installment Amount",
    interestRate: "Interest Rate",
    maturityAmount: "Maturity Amount",
    depositDate: "Deposit Date",
    maturityDate: "Maturity Date",
    noOfInstallments: "Number of Installments",
    depositType: "Deposit Type",
  },
  payoutDetails: { payTo: "Pay To", creditAccountNum: "Principal & Interest Credit Account Number" },
  validate: { holdingPattern: "This facility is available for singly held deposits only." },
  redeem: "Redeem",
  success: "Request Submitted Successfully.",
});
