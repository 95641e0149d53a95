/*
 * Draws a table of past payments, in which the status of each decides its badge, its receipt
 * button and the question before it is repeated. The component is handed its payments, and
 * `fetchHistory` gets them for a period. Statuses pass through `known` before they are looked up
 * in `outcomes` or `questions`, so one that the app doesn't know is treated like `TOT` in both.
 */
import { observer } from "mobx-react-lite";
import type { ReadingState } from "@/base-models/calls/reading";
import { withLabel } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { downloadEreceipt } from "@/framework/elements/api/confirm-screen/model";
import { Rows } from "@/framework/elements/api/display/rows";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { toScreen } from "@/framework/elements/api/links/offered";
import type { Payment, PaymentStatus } from "@/records/payments";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as common } from "@/resources/nls/payments-common";
import { payAgain } from "./again";
import { nls } from "./fund-transfer-history.texts";
import { fetchPayments, wayOf } from "./payments";
import { nls as review } from "./payments-money-transfer/review-payment.texts";
import { statusAndReason } from "./status-and-reason";

const { FundsTransferHistory: labels } = nls;
const { statusHeaders } = labels;

/**
 * The kind of badge and its word for each status. `satisfies` makes the compiler demand an entry
 * for every `PaymentStatus`, while `as const` keeps the kinds as exact values rather than plain
 * strings.
 */
const outcomes = {
  PVN: ["waiting", statusHeaders.inprogress],
  SNT: ["waiting", statusHeaders.inprogress],
  COM: ["good", statusHeaders.success],
  TOT: ["waiting", statusHeaders.unknown],
  ERR: ["bad", statusHeaders.failed],
} as const satisfies Record<PaymentStatus, unknown>;

/** Questions before a payment is repeated whose outcome isn't known yet, as it might be paid twice. */
const questions: Partial<Record<PaymentStatus, string>> = { PVN: labels.onItsWay, SNT: labels.onItsWay, TOT: labels.mayBePaid };

/** Replaces a status that the app doesn't know by `TOT`, as it doesn't say if the payment was made. */
const known = (status: PaymentStatus): PaymentStatus => (status in outcomes ? status : "TOT");

/**
 * The nickname goes before the account name, and a payment with neither gets an empty text.
 * Transfers to the customer's own accounts show a fixed text, whatever names they carry.
 */
export const payeeName = ({ transactionType, payeeNickName, payeeAccountName }: Payment): string =>
  transactionType === "SELFFT" ? labels.selfPayeeNickName : (payeeNickName ?? payeeAccountName ?? "");

/** Bills, donations and UPI payments have histories of their own. */
const elsewhere = ["BILLPAYMENT", "DONATION", "UPI"];

/**
 * The types are filtered out after the fetch, so a period with nothing but bill payments gives an
 * empty list.
 */
export const fetchHistory = async (fromDate: string, toDate: string): Promise<Payment[]> =>
  (await fetchPayments({ fromDate, toDate })).filter(({ transactionType }) => !elsewhere.includes(transactionType));

type Rowed = readonly Payment[] | ReadingState<readonly Payment[]> | undefined;

/** Payments with their outcomes. Users can see the details, repeat a payment, and download the receipts of completed ones. */
export const TransferHistory = observer(({ payments, pageSize }: { payments: Rowed; pageSize?: number }) => {
  // Needed by both actions of a row. The inquiry is offered only for a payment that has an `rrn`
  // and a status with a question, i.e. `PVN`, `SNT`, `TOT` or an unknown one. For `COM` and `ERR`
  // the outcome is settled.
  const dashboard = useDashboard();
  return (
    <Table
      label={labels.fundHistory}
      rows={payments}
      pageSize={pageSize}
      empty={labels.noupcomingmsg}
      columns={[
        { key: "payee", label: labels.payee, value: payeeName },
        { key: "valueDate", label: labels.date },
        { key: "amount", label: labels.amount },
        {
          key: "status",
          label: labels.status,
          value: ({ status, failureReason }) => {
            // Without `known`, a new status from the bank would find no entry, and taking the pair
            // apart would throw. With it, the payment shows as waiting, with the word for an
            // unknown outcome.
            const [kind, word] = outcomes[known(status)];
            return statusAndReason(<StatusBadge kind={kind}>{word}</StatusBadge>, failureReason);
          },
        },
        {
          key: "receipt",
          label: labels.receipt,
          // Only completed payments have a receipt to download. The label read out by screen
          // readers includes the payee, as the buttons of all rows look the same. `DOMESTICFT`
          // asks for the "domestic" receipt, and every other type for the "internal" one.
          value: (payment) =>
            payment.status === "COM" && (
              <CallButton
                variant="light"
                size="compact-sm"
                aria-label={withLabel(`${labels.download} ${labels.receipt}`, payeeName(payment))}
                onClick={() =>
                  downloadEreceipt(payment.referenceNumber, payment.transactionType === "DOMESTICFT" ? "domestic" : "internal")
                }
              >
                {labels.download}
              </CallButton>
            ),
        },
      ]}
      details={({ debitAccountId, creditAccountId, referenceNumber, rrn }) => (
        <Rows
          rows={[
            { label: labels.accountDetails, value: debitAccountId },
            { label: review.paymentDetails.transferTo, value: creditAccountId },
            { label: labels.referenceNo, value: referenceNumber },
            { label: confirmTexts.confirm.rrn, value: rrn },
          ]}
        />
      )}
      actions={(payment) => [
        !!payment.rrn &&
          !!questions[known(payment.status)] && {
            label: common.help.impsInquiry,
            onClick: toScreen(dashboard, "imps-status-inquiry", { rrn: payment.rrn }),
          },
        !!wayOf(payment.transactionType) && {
          label: labels.reInitiate,
          opens: "payments-money-transfer",
          question: questions[known(payment.status)],
          // Offered only if `wayOf` finds a way for the type. The question is undefined for `COM`
          // and `ERR`, as repeating those can't double a payment that is still open.
          onClick: () => payAgain(dashboard, payment),
        },
      ]}
    />
  );
});
