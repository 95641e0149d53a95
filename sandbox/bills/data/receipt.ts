import { parties } from "../../data/parties";
import type { Paper } from "../../server/paper";
import { dayWritten, written } from "../../server/sheet";
import type { BillPayment } from "./bill-payments";

export const billStates: Record<BillPayment["paymentStatus"], string> = {
  COM: "Paid",
  SNT: "On its way",
  TOT: "Not confirmed by the biller yet",
  PND: "Not paid yet",
  ERR: "Not paid",
};

export const billSources = { CASA: "From account", CREDITCARD: "By credit card", DEBITCARD: "By debit card" };

/** The receipt of a bill payment. */
export const receiptOf = (payment: BillPayment): Paper => ({
  title: "Bill Payment Receipt",
  name: `Receipt ${payment.referenceNumber}`,
  main: [written(payment.billAmount), `to ${payment.billerName}`],
  facts: [
    ["Status", billStates[payment.paymentStatus]],
    ["Date", dayWritten(payment.paymentDate)],
    ["Reference number", payment.referenceNumber],
    ["Paid by", Object.values(parties).find(({ id }) => id.value === payment.partyId)?.personalDetails.fullName],
    [billSources[payment.paymentType], payment.debitAccount.displayValue],
    ["Paid to", payment.billerName],
    ["Category", payment.category],
    [
      "Customer number",
      payment.billPaymentRelDetails
        .map(({ value }) => value)
        .filter(Boolean)
        .join(", "),
    ],
  ],
});
