import { Timeline } from "@mantine/core";
import { IconCheck, IconClock, IconX } from "@tabler/icons-react";
import { format, formatDate, inLine } from "@/base-models/formatters";
import { approverName } from "@/components/admin-approvals/approver";
import type { ApprovalDecision, ApprovalStep, Transaction } from "@/records/transactions";
import { isAhead } from "../ahead";
import { partsText } from "../parts-text";
import { nls } from "../transaction-journey.texts";

const texts = nls.transactionJourney;

const fullName = (step: ApprovalStep) => format(texts.name, step);

const isGood = ({ action, status }: ApprovalStep) => action === "INITIATE" || action === "APPROVE" || status === "S";

const wordsOf = ({ action, status }: ApprovalStep) => {
  if (action === "PROCESS") return status === "S" ? texts.processed : texts.failed;
  return texts.decided[action as ApprovalDecision];
};

/** Who did what about a transaction, and what is still to come. */
export function Journey({ transaction }: { transaction: Transaction }) {
  const { steps = [], approvalDetails, transactionId, errors } = transaction;
  const ahead = isAhead(transaction);
  const parts = partsText(transaction);
  const stages = [
    { title: texts.initiate, steps: steps.filter(({ action }) => action === "INITIATE") },
    { title: texts.approve, steps: steps.filter(({ action }) => action !== "INITIATE" && action !== "PROCESS") },
    {
      title: texts.process,
      steps: steps.filter(({ action }) => action === "PROCESS" && !ahead).map((step) => (parts ? { ...step, status: "F" as const } : step)),
    },
  ];
  const { levels = [], countOfApprovals } = approvalDetails;
  const open = approvalDetails.status === "PENDING_APPROVAL";
  return (
    <>
      <p>{format(texts.referenceNo, { ref: transactionId })}</p>
      <Timeline bulletSize={24} active={stages.findLastIndex(({ steps }) => steps.length > 0)}>
        {stages.map(({ title, steps }) => (
          <Timeline.Item key={title} title={title} bullet={<Bullet steps={steps} />}>
            {steps.map((step) => (
              <p key={step.date + step.action}>
                {inLine([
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
                // biome-ignore lint/suspicious/noArrayIndexKey: a group may approve twice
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

function Bullet({ steps }: { steps: ApprovalStep[] }) {
  if (!steps.length) return <IconClock size={14} aria-hidden />;
  return steps.every(isGood) ? <IconCheck size={14} aria-hidden /> : <IconX size={14} aria-hidden />;
}
