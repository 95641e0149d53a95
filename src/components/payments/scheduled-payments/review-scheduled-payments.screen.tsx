/*
 * Shows one upcoming payment or, after the user asks to cancel it, the review of that request in
 * the same place. `vm.cancels` decides which of the two is drawn, and both use the data of the one
 * reading `found`. Confirming the review calls `stop`; a failure there reloads `found`, and the
 * check after the reading closes the review if the payment turns out to have ended. Payments with
 * a frequency get other words than single ones, as cancelling them stops the whole series.
 */
import { Alert, Button, Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import type { Answer, FailedCall } from "@/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { Review } from "@/framework/elements/api/forms/review";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchPaymentPurposes } from "@/records/payment-purposes";
import type { Frequency, Instruction } from "@/records/payments";
import { payAgain } from "../again";
import { isBill, stopped } from "../instruction";
import { instructionRows } from "../instruction-rows";
import { fetchInstruction, oneInstruction, stopInstruction } from "../payments";
import { Paid } from "../payments-money-transfer/due";
import type { Words } from "../payments-money-transfer/payment-rows";
import { nls as upcoming } from "../upcoming.texts";
import { nls } from "./review-scheduled-payments.texts";

const texts = nls.reviewUpcomingPayments;

/**
 * Fills in the number, so `months(3)` gives “Every 3 months”. A single day, month or year has a
 * text of its own without a number.
 */
const days = (n: number) => format(texts.repeatmsgdays, { n });
const months = (n: number) => format(texts.repeatmsgmonths, { n });

/** The frequencies in words, e.g. “Every 7 days”. */
const repetitions: Record<Frequency, string> = {
  "20": texts.repeatmsgday,
  "30": days(7),
  "40": days(14),
  "50": texts.repeatmsgmonth,
  "60": months(2),
  "70": months(3),
  "80": months(6),
  "90": texts.repeatmsgyear,
};

/**
 * Replaces some labels of the shared rows with this page's words. A transfer between the
 * customer's own accounts (`SELFFT`) has no beneficiary to name, so its target is labelled
 * “Account Number”.
 */
const wordsFor = ({ transactionType }: Instruction): Partial<Words> => ({
  transferTo: transactionType === "SELFFT" ? texts.accountNumber : texts.beneficiaryName,
  accountBranch: texts.branch,
  dealNumber: texts.dealId,
  transferFrom: texts.fromAccount,
  start: texts.startDate,
  stop: texts.endDate,
  date: texts.transferon,
});

/**
 * Stopped (`STP`) and finished (`END`) instructions both count. They lose the button for
 * cancelling but can still be repeated, and only `STP` shows the alert.
 */
const hasEnded = ({ status }: Instruction) => status === "STP" || status === "END";

/** An upcoming payment. Users can make the same payment again, set it up as a repeated one, or cancel it after a review. */
export default screen(
  ({ params: { instructionId }, dashboard }: ComponentParams<{ instructionId: string }>) => {
    const vm = viewModel({
      cancels: false,
      found: reading(
        async () => {
          // Both requests run at the same time. The empty list stands in for the purposes, so the
          // payment can be shown without them.
          const [data, purposes] = await Promise.all([fetchInstruction(instructionId), unlessLate(fetchPaymentPurposes, [])]);
          return { data, purposes };
        },
        ({ data }) => {
          // Matters after a failed `stop`: if the reloaded payment has ended in the meantime,
          // there is nothing left to confirm, so the details replace the review.
          if (hasEnded(data)) vm.setCancels(false);
        },
      ),
      // Changes the view in both directions, but sets the heading only on the way back to the
      // details, where the page's own one has to return.
      setCancels(cancels: boolean) {
        vm.cancels = cancels;
        if (!cancels) dashboard.headerName = texts.header;
      },
      /**
       * Stops the payment or instruction. If that fails, the page is reloaded, as the payment may have been made or deleted in the
       * meantime.
       */
      stop: ({ instructionId }: Instruction) =>
        stopInstruction(instructionId).catch((failed: FailedCall) => {
          vm.found.retry();
          // Passes the failure on to the review. Without this line the `catch` would turn it into
          // a success.
          throw failed;
        }),
    });
    return vm;
  },
  (vm, dashboard) => (
    <Loaded reading={vm.found}>
      {({ data, purposes }) => {
        // A single payment has no frequency. This picks between the texts for one payment and
        // those for a series: with frequency "50" the button reads “Stop All Payments”, without
        // one “Delete Upcoming Payment”.
        const isRepeated = !!data.frequency;
        return vm.cancels ? (
          <Review<Answer>
            transactionName={isRepeated ? texts.stopAllName : texts.transactionName}
            banner={isRepeated ? texts.stopAllHeader : texts.reviewHeaderMsg}
            rows={instructionRows(data, purposes, undefined, wordsFor(data))}
            onConfirm={() => vm.stop(data)}
            onBack={() => vm.setCancels(false)}
            onCancel={null}
            messages={stopped(data)}
          />
        ) : (
          <>
            <Paid by={data} />
            {data.status === "STP" && <Alert color="yellow">{upcoming.stopped[isRepeated ? "all" : "one"]}</Alert>}
            <PendingApproval endpoint={[oneInstruction, { instructionId: data.instructionId }]} />
            <RowSections rows={instructionRows(data, purposes, (frequency) => repetitions[frequency], wordsFor(data))} />
            <Group mt="lg">
              {canOpen(isBill(data) ? "pay-bill" : "payments-money-transfer") && (
                <>
                  {!hasEnded(data) && (
                    <Button title={isRepeated ? texts.stopAllTitle : texts.alt} onClick={() => vm.setCancels(true)}>
                      {isRepeated ? texts.stopAll : texts.transactionName}
                    </Button>
                  )}
                  {!isBill(data) && (
                    <Button variant="default" title={texts.repeatTransactionTitle} onClick={() => payAgain(dashboard, data)}>
                      {texts.repeatTransaction}
                    </Button>
                  )}
                  {!isRepeated && !isBill(data) && !data.transactionType.endsWith("DRAFT") && (
                    <Button variant="default" title={texts.setSITitle} onClick={() => payAgain(dashboard, data, true)}>
                      {texts.setSIAlt}
                    </Button>
                  )}
                </>
              )}
              <BackButton size="sm" />
            </Group>
          </>
        );
      }}
    </Loaded>
  ),
  { heading: texts.header, reads: "found" },
);
