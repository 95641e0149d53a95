/*
 * Draws a transaction's history as a timeline of three stages: initiation, approval and
 * completion. Journey sorts the recorded steps into these stages by their action and gives each
 * stage an end, which Bullet turns into an icon. The ends come from the approval status, the
 * processing status, and the results of isAhead and partsText. While approval is open, the user
 * groups still to approve are listed too.
 */
import { Timeline } from "@mantine/core";
import { type Icon, IconCheck, IconClock, IconX } from "@tabler/icons-react";
import { format, formatDate, joinTexts } from "@/base-models/formatters";
import { approverName } from "@/components/admin-approvals/approver";
import type { ApprovalDecision, ApprovalStep, Transaction } from "@/records/transactions";
import { isAhead } from "../ahead";
import { partsText } from "../parts-text";
import { nls } from "../transaction-journey.texts";
import { kinds } from "../transaction-status";

const texts = nls.transactionJourney;

const fullName = (step: ApprovalStep) => format(texts.name, step);

/**
 * Any PROCESS status other than "S", even a missing one, reads as failed. Journey doesn't call
 * this for INITIATE, which has no entry in the decided texts.
 */
const wordsOf = ({ action, status }: ApprovalStep) => {
  if (action === "PROCESS") return status === "S" ? texts.processed : texts.failed;
  return texts.decided[action as ApprovalDecision];
};

type End = (typeof kinds)[Transaction["approvalDetails"]["status"]];

/**
 * "waiting" has no entry on purpose: Bullet falls back to the clock for it.
 */
const icons: Partial<Record<End, Icon>> = { good: IconCheck, bad: IconX, neutral: IconX };

/** The history of a transaction: who did what and when, and what is still to come. */
export function Journey({ transaction }: { transaction: Transaction }) {
  const { steps = [], approvalDetails, processingDetails, transactionId, errors } = transaction;
  const ahead = isAhead(transaction);
  const parts = partsText(transaction);
  const approval = kinds[approvalDetails.status];
  // The order matters: a transaction that is still ahead waits whatever its status says. After
  // that, "S" counts as good only without a parts text; with one, the stage is marked bad.
  const processed: End = ahead || !processingDetails.status ? "waiting" : processingDetails.status === "S" && !parts ? "good" : "bad";
  // Completion has an end of its own only once approval is good; otherwise it repeats approval's,
  // so an expired request shows check, x, x. Initiation is always good, so the timeline's active
  // index is at least 0.
  const stages = [
    { title: texts.initiate, end: "good" as End, steps: steps.filter(({ action }) => action === "INITIATE") },
    { title: texts.approve, end: approval, steps: steps.filter(({ action }) => action !== "INITIATE" && action !== "PROCESS") },
    {
      title: texts.process,
      end: approval === "good" ? processed : approval,
      steps: steps.filter(({ action }) => action === "PROCESS" && !ahead).map((step) => (parts ? { ...step, status: "F" as const } : step)),
    },
  ];
  // Levels already approved are cut off the front: with three levels and a count of 1, the last
  // two are listed.
  const { levels = [], countOfApprovals } = approvalDetails;
  const open = approvalDetails.status === "PENDING_APPROVAL";
  return (
    <>
      <p>{format(texts.referenceNo, { ref: transactionId })}</p>
      <Timeline bulletSize={24} active={stages.findLastIndex(({ end }) => end !== "waiting")}>
        {stages.map(({ title, end, steps }) => (
          <Timeline.Item key={title} title={title} bullet={<Bullet end={end} />}>
            {steps.map((step) => (
              <p key={step.date + step.action}>
                {joinTexts([
                  fullName(step),
                  step.action !== "INITIATE" && ((step.action === "PROCESS" && parts) || wordsOf(step)),
                  formatDate(step.date, "dateTimeFormat"),
                ])}
                {step.remarks && (
                  <>
                    <br />
                    <q>{step.remarks}</q>
                  </>
                )}
              </p>
            ))}
            {title === texts.approve &&
              open &&
              levels.slice(countOfApprovals).map((level, at) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a group may have to approve twice, so its name isn't unique
                <p key={at}>{approverName(level.userGroup)}</p>
              ))}
            {title === texts.process && errors?.map(({ errorMessage }) => <p key={errorMessage}>{errorMessage}</p>)}
            {title === texts.process && (open || ahead) && <p>{parts ?? texts.pending}</p>}
          </Timeline.Item>
        ))}
      </Timeline>
    </>
  );
}

function Bullet({ end }: { end: End }) {
  const Icon = icons[end] ?? IconClock;
  return <Icon size={14} aria-hidden />;
}
