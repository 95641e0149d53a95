/*
 * Fills the reconciliation of payments to merchants. Each payment is joined with the request that
 * a merchant handed over, if there is one, and with the merchant's code; the filters run after
 * that, because they need the code. The rows use the column titles as property names.
 */
import { sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { merchants } from "../../data/merchants";
import { type HandedPayment, handedPayments } from "../../payments/data/handed-payments";
import { payments } from "../../payments/data/payments";
import { type Content, during, holds, is } from "./asked";

/** Returns the amount that was debited in addition to the merchant's. Empty if there was no request from the merchant. */
const chargeOf = (total: Amount, request?: HandedPayment) =>
  request ? { ...total, amount: sumOf([total.amount, -request.txnAmt.amount], total.currency) } : "";

/** Writes a time as `2026-12-21 09:30:00`. Otherwise, a document would only show the day. */
const momentOf = (time: string) => time.replace(/^(\d{4}-\d\d-\d\d)T(\d\d:\d\d:\d\d).*$/, "$1 $2");

/** Payments to merchants, through the bank's payment page and by QR code. */
export const epiReconciliation: Content = (asked) =>
  payments
    .filter(({ transactionType }) => transactionType === "QRCODE" || transactionType === "MERCHANT")
    .map((payment) => {
      // Joined by the bank's reference number. A payment without a request is kept, and its
      // columns about the request stay empty or use the payment's own data.
      const request = handedPayments.find(({ bankRefNo }) => bankRefNo === payment.referenceNumber);
      // The fallback for payments without a request: the payee's name has to equal the merchant's
      // description exactly. If that fails too, the code is missing, and the row drops out once a
      // merchant code is asked for.
      const merchant = merchants.find(({ merchantDescription }) => merchantDescription === payment.payeeAccountName);
      return { payment, request, merchantCode: request?.merchantCode ?? merchant?.merchantCode };
    })
    .filter(
      ({ payment, merchantCode }) =>
        during(asked, payment.valueDate) && is(merchantCode, asked.merchantCode) && holds(payment.debitAccountId.value, asked.account),
    )
    .map(({ payment, request, merchantCode }) => {
      const { paymentId, referenceNumber, amount, status, debitAccountId, creditAccountId, valueDate } = payment;
      const isPaid = status === "COM";
      // With a request, the total is split: for a debit of 105 and a request of 100, "Amount 1" is
      // 100, and "Amount 2" and "Service Charge" are 5. Without one, "Amount 1" is the full 105
      // and the other two are empty.
      return {
        "Payment Reference Number": request?.paymentId ?? paymentId,
        "Bank Reference Number": referenceNumber,
        "Total Transaction Amount": amount,
        Status: isPaid ? "SUCCESS" : status,
        "Amount 1": request?.txnAmt ?? amount,
        "Account 1": debitAccountId,
        "Amount 2": chargeOf(amount, request),
        "Account 2": request ? debitAccountId : "",
        "E-Mitra Time Stamp": request ? momentOf(request.fldDatTimeTxn) : "",
        "Bank Time Stamp": momentOf(request?.paidAt ?? valueDate),
        "Status Desc": isPaid ? "Successful" : "Failed",
        "Merchant Code": merchantCode ?? "",
        "Client Code": request?.freeFieldList.find(({ reqFieldName }) => reqFieldName === "fldClientCode")?.value ?? "",
        "Merchant Account Number": creditAccountId?.value ?? "",
        "Merchant Reference Number": request?.merchRefNbr ?? "",
        "Transaction Date": valueDate,
        Amount: request?.txnAmt ?? amount,
        "Service Charge": chargeOf(amount, request),
        "Reply Message": isPaid ? "Paid" : "",
      };
    });
