/*
 * Shows how each payment of a batch of bills ended, with a summary above the table and receipts
 * for the paid ones. The outcomes arrive as a parameter and are only read here. Small predicates
 * on the HTTP status and the payment sort them, and the words in the table, the summary and the
 * receipts all build on these predicates. Their order matters, since one outcome can satisfy
 * several of them.
 */
import { Button, Group } from "@mantine/core";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { device } from "@/base-models/device";
import { format, joinTexts, withLabel } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { nls as history } from "@/components/bill-payments/payment-history.texts";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { dateAndAmount } from "../date-and-amount";
import { status as labels, nls } from "../multiple-bill-payments.texts";
import type { BillOutcome } from "./outcome";

const { confirm } = confirmTexts;
const { outcomes: words } = labels;
const { paymentStatus } = history;

/**
 * Joins the biller's name with the first of the payment's relationship details, which may be
 * missing.
 */
const nameOf = ({ about, payment }: BillOutcome["request"]) =>
  joinTexts([about.biller.name, payment.billPaymentRelDetails?.[0]?.value], " - ");

/**
 * Includes the unknown outcomes from 500 up, so code that tells the two apart has to ask
 * `isUnknown` first.
 */
const isFailed = ({ status }: BillOutcome) => status >= 400;
/** True if it isn't known whether the bill was paid. */
const isUnknown = ({ status }: BillOutcome) => status >= 500;
/**
 * The flag is a string in the payment, hence the comparison with "true".
 */
const isForLater = ({ request }: BillOutcome) => request.payment.payLater === "true";

/** Returns the status of a payment. One for a later day was accepted, but isn't paid yet. */
function wordOf(outcome: BillOutcome): string {
  // A status of 503 also counts as failed. Asked in the other order, it would be shown as an error
  // although the bill may have been paid.
  if (isUnknown(outcome)) return confirm.status.UNKNOWN;
  if (isFailed(outcome)) return words.error;
  // Goes before the question about a later day: a scheduled payment with status 202 is shown as
  // "Initiated", one with status 200 as pending.
  if (outcome.status === 202) return words[202];
  return isForLater(outcome) ? paymentStatus.PND : words[200];
}

/** True if the bill was paid. Only then is there a receipt. */
const isPaid = (outcome: BillOutcome) => outcome.status < 400 && outcome.status !== 202 && !isForLater(outcome) && !!outcome.referenceNo;

/**
 * The reference number fills the placeholder in the URL. `isPaid` has made sure that there is one.
 */
const receipt = ({ referenceNo }: BillOutcome): Promise<void> =>
  baseService.downloadFile({ url: "ebillPayments/{referenceNo}?media=application/pdf" }, { referenceNo });

/** Summarises the outcomes of all payments. */
function endOf(outcomes: readonly BillOutcome[]) {
  // One unknown outcome is enough to leave the whole batch open: 200, 404 and 503 together give
  // "pending", not "partly".
  if (outcomes.some(isUnknown)) return { outcome: "pending", text: format(confirm.unknownMessage, { txnName: nls.header }) } as const;
  // Has to come before the test for some failures, which a batch of failures only would pass as
  // well. Two times 404 gives "failed", 200 and 404 give "partly".
  if (outcomes.every(isFailed)) return { outcome: "failed", text: words.error } as const;
  if (outcomes.some(isFailed)) return { outcome: "partly", text: nls.someFailed } as const;
  return { outcome: "done", text: nls.allPaid } as const;
}

/** The outcome of each bill payment that was sent in one batch. */
function statusList({ dashboard, params: { outcomes } }: ComponentParams<{ outcomes: readonly BillOutcome[] }>) {
  // Computed once, as the outcomes no longer change on this page.
  const end = endOf(outcomes);
  return {
    outcomes,
    end,
    /** Shown if the user has moved on to another page in the meantime. */
    notice: { text: withLabel(labels.header, end.text), severity: end.outcome === "done" ? "DONE" : "ERROR" },
    opened() {
      dashboard.isConfirmScreenVisited = true;
    },
    async downloadAll() {
      // Fetches the receipts one after another. `unlessFailed` wraps each single receipt rather
      // than the loop, so that one failure doesn't cost the user the remaining ones.
      for (const outcome of outcomes.filter(isPaid)) await unlessFailed(() => receipt(outcome));
    },
  };
}

/**
 * `isPaid` decides on the receipt action of a row, on the button for all receipts and on what that
 * button downloads, so the three agree.
 */
export default screen(
  statusList,
  ({ outcomes, end, downloadAll }, dashboard) => (
    <>
      <OutcomeBanner outcome={end.outcome} title={labels.header}>
        {end.text}
      </OutcomeBanner>
      <Table
        label={labels.caption}
        rows={outcomes}
        columns={[
          { key: "biller", label: labels.biller, value: ({ request }) => nameOf(request), rowHeader: true },
          {
            key: "amount",
            label: labels.amount,
            value: ({ request: { payment } }) => dateAndAmount(payment.paymentDate, payment.billAmount as Amount),
          },
          { key: "from", label: labels.fromAccount, value: ({ request }) => request.payment.debitAccount?.displayValue },
          { key: "status", label: labels.status, value: wordOf },
          { key: "referenceNo", label: labels.referenceNo, value: ({ referenceNo }) => referenceNo ?? labels.na },
          { key: "hostReferenceNo", label: labels.hostReferenceNo, value: ({ hostReferenceNo }) => hostReferenceNo ?? labels.na },
          { key: "failureReason", label: labels.failureReason, value: ({ failureReason }) => failureReason ?? labels.na },
        ]}
        actions={(outcome) => [isPaid(outcome) && { label: labels.eReceipt, onClick: () => receipt(outcome) }]}
      />
      <Group mt="lg">
        <Button size="md" onClick={() => dashboard.switchModule()}>
          {labels.backToDashboard}
        </Button>
        {outcomes.some(isPaid) && (
          <CallButton size="md" variant="default" onClick={downloadAll}>
            {labels.downloadAll}
          </CallButton>
        )}
      </Group>
    </>
  ),
  { heading: () => (device.small ? labels.headerSmall : labels.header) },
);
