/*
 * Supplies the wording of the payment review and of the confirmation after it. The review looks up
 * a section with its `way`, as in `nls[way].date`, so the keys from `self` to `internationalDraft`
 * must match the values of `Way`. The sections after them are shared by the types of payment.
 * `confirm-msg` keeps its placeholders until `issued` fills in `amount`, `name` and `address`, so
 * a renamed placeholder must be changed there too.
 */
import { bundle } from "@/resources/bundle";

/**
 * Builds the banner above the review: `initiated("Self Transfer")` gives "You initiated a request
 * for Self Transfer. Please review details before you confirm!". It must stay above `nls`, which
 * calls it while the module loads; a `const` further down couldn't be read yet. The review shows a
 * common text instead if there is an additional payment for today.
 */
const initiated = (transfer: string) => `You initiated a request for ${transfer}. Please review details before you confirm!`;

/** The reviews differ in their headings. */
export const nls = bundle("review-payment", {
  self: { header: "Self Transfer Details", reviewHeaderMsg: initiated("Self Transfer"), date: "Transaction Date", type: "" },
  internal: {
    header: "Internal Fund Transfer Details",
    reviewHeaderMsg: initiated("Internal Transfer"),
    date: "Transaction Date",
    type: "Internal",
  },
  domestic: {
    header: "Fund Transfer Details",
    reviewHeaderMsg: initiated("Domestic Transfer"),
    date: "Transaction Date",
    type: "Domestic",
  },
  international: {
    header: "International Fund Transfer Details",
    reviewHeaderMsg: initiated("International Transfer"),
    date: "Transfer When",
    type: "International",
  },
  peerToPeer: { header: "Peer to peer transfer", reviewHeaderMsg: initiated("Peer to peer transfer"), date: "Transaction Date", type: "" },
  domesticDraft: {
    header: "Domestic Demand Draft Details",
    reviewHeaderMsg: initiated("Domestic Demand Draft"),
    date: "Transfer On",
    type: "",
  },
  internationalDraft: {
    header: "International Demand Draft Details",
    reviewHeaderMsg: initiated("International Demand Draft"),
    date: "Transfer On",
    type: "",
  },
  paymentDetails: {
    transactionName: "Transfer Money",
    transferTo: "Transfer To",
    amount: "Amount",
    amountInWords: "Amount in Words",
    frequency: "Transfer Frequency",
    start: "Start Transferring",
    stop: "Stop Transferring",
    "instances-2": "instances",
    transferFrom: "Transfer From",
    note: "Note",
    purpose: "Purpose",
    charges: "Correspondence Charges",
    paymentDetails: "Payment Details",
    accountType: "Account Type",
    accountNumber: "Account Number",
    accountName: "Account Name",
    accountBranch: "Account Branch",
    transfertoday: "Also Transfer Today",
    exchangeRate: "Exchange Rate",
    recipientMobile: "Recipient Mobile Number",
    network: "Payment Network",
    mmid: "MMID",
    payVia: "Pay via",
    total: "Debit Amount",
  },
  transferMode: { FACEBOOK: "Facebook", EMAIL: "Email", MOBILE: "Mobile", TWITTER: "Twitter" },
  demandDraft: {
    favouring: "Favouring",
    payableAt: "Payable At",
    deliveryMode: "Delivery Mode",
    address: "Address",
    "confirm-msg": "Demand Draft of {amount} has been issued to {name}, {address}",
    modes: { BRN: "Branch Near Me", MAI: "My Address", OTH: "Other Address" },
  },
});
