/*
 * Answers one corporate request with the tax payments that still wait for approval. It starts from
 * the shared approval transactions, keeps those that belong to the user's company and that the
 * user may see, and joins each to its stored payment for the amounts. The query's filters apply
 * last, to the finished rows.
 */
import { rounded } from "@/base-models/money";
import { merchantPaymentTask, taxLevels } from "../data/tax-levels";
import { maySee, transactions } from "../server/approval";
import { where } from "../server/records";
import { by, get } from "../server/resource";
import { handedPayments, totalOf } from "./data/handed-payments";

/** A company's tax payments that await approval. `level` says if one approver is enough (`S`) or several are needed (`M`). */
export default by(
  ["CORP"],
  [
    get("cz/v1/gbmtaxpayments?level={level}", ({ user, level, query }) => {
      // A company without an entry, or whose entry has no flag, counts as `S`.
      const { tax_flag = "S" } = taxLevels.find(({ customerId }) => customerId === user.party.id.value) ?? {};
      const waiting = transactions
        .filter(({ taskDTO, partyId, approvalDetails }) => {
          const isTheirs = taskDTO.id === merchantPaymentTask && partyId.value === user.party.id.value;
          // The flag belongs to the company, not to the payment, so asking for the other level
          // gives an empty list.
          return isTheirs && tax_flag === level && approvalDetails.status === "PENDING_APPROVAL";
        })
        .filter((transaction) => maySee(user, transaction))
        .flatMap((transaction) => {
          const payment = handedPayments.find(({ paymentId }) => paymentId === transaction.transactionSnapshot.paymentId);
          // An empty array makes `flatMap` drop a transaction whose payment isn't found.
          if (!payment) return [];
          const { transactionId, createdBy, creationDate, approvalDetails } = transaction;
          const { merchantCode, merchRefNbr, txnAmt, remark } = payment;
          const total = totalOf(payment);
          // The service charge below is the total less the tax. It's rounded because subtracting
          // decimals leaves remainders: 100.1 - 100 isn't exactly 0.1.
          return {
            referenceNo: transactionId,
            userReferenceNo: merchRefNbr,
            merchantCode,
            amount: txnAmt,
            serviceCharge: { ...total, amount: rounded(total.amount - txnAmt.amount, total.currency) },
            total,
            currency: txnAmt.currency,
            createdBy,
            creationDate,
            status: `${approvalDetails.countOfApprovals}/${approvalDetails.levels.length}`,
            remarks: remark,
          };
        });
      return {
        payments: where(waiting, query, "referenceNo~", {
          // Only the first ten characters, the date, are compared, so both end days are included
          // whatever the time.
          fromDate: ({ creationDate }, from) => creationDate.slice(0, 10) >= from.slice(0, 10),
          toDate: ({ creationDate }, to) => creationDate.slice(0, 10) <= to.slice(0, 10),
        }),
      };
    }),
  ],
);
