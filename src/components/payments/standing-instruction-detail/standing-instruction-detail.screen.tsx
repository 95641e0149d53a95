/*
 * Shows the terms of one standing instruction and, below them, a table of the payments made under
 * it, numbered from 1. A single reading fetches the instruction and works out the words for its
 * purpose, so both sections appear together. Stopping takes two steps: a question on this page,
 * then a review page that sends the request. The button for it appears only while the status is
 * `ACT` and if the user can open the page for money transfers.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchPaymentPurposes } from "@/records/payment-purposes";
import type { Instruction } from "@/records/payments";
import { nls as common } from "@/resources/nls/payments-common";
import { kindOf, payeeOf } from "../instruction";
import { fetchInstruction, oneInstruction } from "../payments";
import { endRow } from "../payments-money-transfer/payment-rows";
import { nls } from "./texts";

/**
 * `details` labels columns of the payments table, and `types` turns the status code of each
 * payment into a word. The words for frequencies aren't among these texts but come from the ones
 * shared by payments.
 */
const { labels, details, types } = nls.payments;

/** A standing instruction with the payments that it has made. Users can stop it here. */
export default screen(
  ({ params, dashboard }: ComponentParams<{ instructionId: string }>) => ({
    details: reading(async () => {
      // Both requests run at the same time. Unlike on the review page, no empty list is given for
      // the purposes, so they may be undefined, which the `?.` below allows for.
      const [instruction, purposes] = await Promise.all([fetchInstruction(params.instructionId), unlessLate(fetchPaymentPurposes)]);
      const { otherPurposeText, purpose } = instruction;
      // The customer's own text wins unless it is empty, then the description listed for the code,
      // and last the code itself. If the list is undefined or lacks the code, the row therefore
      // shows the bare code. The inner parentheses are required, as JavaScript doesn't allow `||`
      // and `??` to be mixed without them.
      return { instruction, purpose: otherPurposeText || (purposes?.find(({ code }) => code === purpose)?.description ?? purpose) };
    }),
    // Only opens the review, so nothing has been stopped when this returns. The whole instruction
    // is passed on, but the review reads just its `instructionId` and fetches the rest anew.
    stop: (data: Instruction) => dashboard.loadComponent("review-cancel-standing-instruction", { data }),
  }),
  (vm) => (
    <Loaded reading={vm.details}>
      {({ instruction, purpose }) => (
        <>
          <PendingApproval endpoint={[oneInstruction, { instructionId: instruction.instructionId }]} />
          <PageSection
            heading={format(labels.standinginstruction_header1, {
              paymentType: kindOf(instruction),
              externalReferenceNumber: instruction.referenceNumber,
            })}
          >
            <Rows
              rows={[
                { label: labels.transferTo, value: [payeeOf(instruction), instruction.payeeNickName && instruction.creditAccountId] },
                { label: labels.transferFrom, value: instruction.debitAccountId },
                { label: labels.amount, value: instruction.amount },
                { label: labels.nextPayment, value: instruction.nextDate },
                { label: labels.frequency, value: instruction.frequency && common.frequency[instruction.frequency] },
                { label: labels.startDate, value: instruction.startDate },
                endRow(instruction, labels.endDate),
                { label: labels.purpose, value: purpose },
                { label: labels.reference, value: instruction.remarks },
              ]}
            />
          </PageSection>
          <PageSection heading={labels.standinginstruction_header2}>
            <Table
              label={labels.standinginstruction_header3}
              rows={(instruction.executions ?? []).map((payment, at) => ({ ...payment, number: at + 1 }))}
              columns={[
                { key: "number", label: details.slNo },
                { key: "valueDate", label: details.executionDate },
                { key: "status", label: details.status, value: ({ status }) => types[status] },
                { key: "referenceNumber", label: labels.referenceNo },
                { key: "failureReason", label: details.failureReason },
              ]}
            />
          </PageSection>
          <Group mt="lg">
            {instruction.status === "ACT" && canOpen("payments-money-transfer") && (
              <ConfirmAction
                size="md"
                label={labels.stop}
                heading={labels.stopSIHeader}
                question={labels.stopSIWarning}
                onClick={() => vm.stop(instruction)}
              />
            )}
            <BackButton variant="default" />
          </Group>
        </>
      )}
    </Loaded>
  ),
  { heading: labels.headerName, reads: "details" },
);
