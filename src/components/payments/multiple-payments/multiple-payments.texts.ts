/*
 * Texts of the form for multiple transfers, including its limit, its warnings and the question
 * about unsaved transfers.
 */
import { bundle } from "@/resources/bundle";

/**
 * Names in braces are placeholders and must match the keys of the values passed to `format`, e.g.
 * `totalAmount`. `saveWhere` gets the label of the Save button, which gives “Select “Save” below
 * each transfer.”, so the hint follows the button if that is renamed.
 */
export const nls = bundle("multiple-payments", {
  title: { warning: "Warning", header: "Multiple Transfers" },
  label: { payee: "Transfer {count}", totalAmount: "Total Amount : {totalAmount}" },
  onlyInternal: "For beneficiaries at this bank only. Pay others one at a time with Transfer Money.",
  byFile: "To pay many at once, use Bulk File Upload.",
  link: { addpayment: "Add Another Payment" },
  msg: {
    maxPaymentCountLimitMsg:
      "The limit for maximum number of transfers has been met. You are eligible to initiate up to {count} transfers through Multiple Transfers.",
    unsavedTransactionMsg1: "You have {count} unsaved transaction/s. Unsaved transactions will not be submitted and the data will be lost.",
    unsavedTransactionMsg2: "Are you sure you want to proceed?",
    atleastonetxnmsg: "At least one transaction must be saved to proceed.",
    saveWhere: "Select “{save}” below each transfer.",
    upcomingPaymentMsg: "You already have a payment instruction/s set up for this Beneficiary due within the next {days} days.",
  },
});
