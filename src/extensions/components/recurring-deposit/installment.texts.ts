/*
 * Holds the texts for two kinds of payment into a recurring deposit: installments and top-ups.
 * `arrears` and `topUp` share the same outline, but their `notes` have different keys, with
 * `standing` the only one in both. That note is written out twice, so a change to one copy has to
 * be repeated in the other.
 */
import { bundle } from "@/resources/bundle";

/**
 * The texts state different limits. An installment of 500 must be paid as exactly 500, whereas a
 * top-up may be 1,000 but not 750, and the month's total may reach 5,000. Under "255", 600 fits
 * the wording, but 400 is too low and 550 is no multiple of 100.
 */
export const nls = bundle("rd-arrears", {
  arrears: {
    cardHeading: "Payment of RD/Rupelia Installment",
    reviewHeader: "You initiated a request for Payment of RD/Rupelia Installment. Please review details before you confirm!",
    amount: "Amount",
    check: "Payment amount is not equal to Installment Amount.",
    notes: {
      actual: "Note: Please check the actual amount in RD Details screen.",
      exact: "Disclaimer: Enter exact installment amount only.",
      standing:
        "Note: Standing Instruction is already Noted for Monthly installments and hence installments will be automatically deducted from your source Account on due date for all such Accounts opened through Net banking. Hence, kindly remit installment amount to your CASA (Source) Account.",
    },
  },
  topUp: {
    cardHeading: "Brimora Rupellia Top UP Payment",
    reviewHeader: "You initiated a request for Brimora Rupellia Top UP Payment. Please review details before you confirm!",
    amount: "Top Up Amount",
    check: "Payment amount should be multiple of the Installment Amount.",
    notes: {
      standing:
        "Note: Standing Instruction is already Noted for Monthly installments and hence installments will be automatically deducted from your source Account on due date for all such Accounts opened through Net banking. Hence, kindly remit installment amount to your CASA (Source) Account.",
      multiple:
        "Disclaimer: Top Up amount should be multiples of  Installment Amount and allowed up to 10 Times of Installment Amount in a month (Including Regular Installment).",
    },
  },
  disclaimers: {
    "255": "Disclaimer: Minimum topup amount is 500 and the topup amount should be multiple of 100.",
    "251": "Disclaimer: Advance or Arrears payment amount should be multiple of the Installment Amount",
  },
  ended: "This deposit has ended. No more payments can be made.",
  notINR: "Account selected is not an INR account. Please select INR account to proceed further.",
  sourceAccount: "Source Account",
  rdAccNum: "Account Number",
});
