/*
 * Lets a user decide on several selected transactions at once. A bar shows their count and totals,
 * and its buttons open a dialog that lists them, points out changing value dates and possible
 * duplicates, and takes one comment for all. BatchApproval keeps the chosen action in its state,
 * and Decide is mounted while there is one. On submit, Decide passes the batch to decideAll,
 * matches the outcomes to the transactions by position and turns them into messages. After that it
 * closes itself and calls onDecided.
 */
import { Button, Group } from "@mantine/core";
import { Fragment, useState } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { bidi, format, joinTexts, withLabel } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { totalsOf } from "@/base-models/money";
import { InReview } from "@/framework/elements/api/display/in-review";
import { Modal } from "@/framework/elements/api/display/modal";
import { Table } from "@/framework/elements/api/display/table";
import { valueAsText } from "@/framework/elements/api/display/value";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import type { ApprovalDecision, Transaction } from "@/records/transactions";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as pending } from "@/resources/nls/corporate-pending-approvals";
import { nls as form } from "@/resources/nls/form";
import styles from "./batch-approval.module.css";
import { nls } from "./batch-process-approvals.texts";
import { nls as recordTexts } from "./bulk-record-admin.texts";
import { stored, subjectOf } from "./columns";
import { nls as files } from "./file-approval.texts";
import { groupOf, kindLabel } from "./kinds";
import { countOutcomes, decideAll } from "./model";
import { needsReason } from "./reviews";
import { nls as details } from "./transaction-detail/texts";

const texts = nls.batchProcessApprovals;
const { labels } = recordTexts.bulkRecordAdmin;
const { labels: facts } = pending.pendingApprovalsDetails;

/**
 * The buttons appear in this order. An action added here also needs an allSuccessText_ and a
 * someSuccessText_ entry in the texts, because the result messages are looked up by the action's
 * name.
 */
const actions: { action: ApprovalDecision; label: string; comment: string }[] = [
  { action: "APPROVE", label: texts.approve, comment: texts.approvalComment },
  { action: "REJECT", label: texts.reject, comment: texts.rejectionComment },
  { action: "MODIFY", label: texts.modify, comment: texts.remarks },
];

/**
 * Titles for kinds whose heading isn't built from kindLabel. For other kinds the dialog falls back
 * to texts.header.
 */
const headings: Record<string, string> = {
  BULK_FILE: files.fileApproval.bulkFileApproval,
  NON_FINANCIAL_BULK_FILE: files.fileApproval.bulkFileApproval,
  OTHER_TRANSACTION: files.fileApproval.otherTransactionsApproval,
};

/** Returns what a transaction is about, such as a payee or, for a file, its name. */
const nameOf = (transaction: Transaction) => subjectOf(transaction) ?? stored("fileName")(transaction);

/** Returns the transaction's number, after the name of what it is about. The number alone wouldn't say whose payment it is. */
const named = (transaction: Transaction): string => {
  // subjectOf can return an element that looks up a name. An element can't become part of a
  // message's text, so the number then stands alone.
  const subject = nameOf(transaction);
  return typeof subject === "string" ? bidi`${subject} ${transaction.transactionId}` : transaction.transactionId;
};

/** Returns what a transaction is about. If it has no subject and no amount, that is the account or card, as in the list. */
const aboutOf = (transaction: Transaction) => nameOf(transaction) ?? (transaction.amount ? undefined : transaction.accountId);

interface Props {
  /** All of the same kind. */
  transactions: readonly Transaction[];
  /** Called after the decision, even if it failed for some of the transactions. */
  onDecided: () => unknown;
}

/**
 * The number and total of the selected transactions, with buttons to decide on all of them. Each button first opens a list of them for
 * review.
 */
export function BatchApproval({ transactions, onDecided }: Props) {
  // Holds the whole entry, whose members are spread into the dialog as props; null means that no
  // dialog is open. Each opening mounts the dialog anew, so remarks typed before a cancel are
  // gone.
  const [chosen, setChosen] = useState<(typeof actions)[number] | null>(null);
  // The currency of each sum serves as its React key below, so no currency may occur twice in the
  // result.
  const sums = totalsOf(transactions.map(({ amount }) => amount));
  return (
    <>
      <div className={styles.bar}>
        <span className={styles.chosen} aria-live="polite">
          {format(texts.selectedTransactions, { count: String(transactions.length) })}
          {sums.map((sum) => (
            <Fragment key={sum.currency}>
              {" "}
              <strong>{valueAsText(sum)}</strong>
            </Fragment>
          ))}
        </span>
        <Group gap="sm">
          {actions.map((one) => (
            <Button key={one.action} variant={one.action === "APPROVE" ? "filled" : "default"} onClick={() => setChosen(one)}>
              {one.label}
            </Button>
          ))}
        </Group>
      </div>
      {chosen && <Decide {...chosen} {...{ transactions, onDecided }} onClose={() => setChosen(null)} />}
    </>
  );
}

interface DecideProps extends Props {
  action: ApprovalDecision;
  label: string;
  /**
   * Wording for the label of the comment field. What the user types is kept in remarks.
   */
  comment: string;
  onClose: () => void;
}

function Decide({ action, label, comment, transactions, onDecided, onClose }: DecideProps) {
  const [remarks, setRemarks] = useState("");
  // The first transaction stands for all of them, which holds as long as the batch is of one kind.
  // An empty batch gives an empty kind.
  const kind = transactions[0]?.discriminator ?? "";
  // Only transactions that move money can get a later value date. Those in files are carried out on their day or not at all.
  const moves = action === "APPROVE" && groupOf(kind) === "financialTxn" && !kind.includes("BULK");
  // The comparison is strict: a transaction dated on the very day that getDate returns isn't
  // listed.
  const late = moves ? transactions.filter(({ valueDate }) => dayOf(valueDate) < getDate("ISO_DATE")) : [];
  const alike = transactions.filter((one) => one.alike?.length);
  const selected = format(texts.selectedTransactions, { count: String(transactions.length) });
  const sums = totalsOf(transactions.map(({ amount }) => amount));
  // One comment is sent for the whole batch, so a single transaction that needs a reason makes it
  // required for all. If it isn't required, the label gets the word for optional, except for
  // MODIFY, whose text already contains it.
  const isDemanded = action === "REJECT" && transactions.some(needsReason);

  const send = async () => {
    // If this call rejects, nothing below runs: no message is shown, the dialog isn't closed and
    // onDecided isn't called.
    const outcomes = await decideAll(transactions, action, remarks);
    // Outcomes are matched to transactions by index, so decideAll has to return one for each
    // transaction, in the same order. An outcome in doubt isn't listed as failed, even if it has a
    // reason.
    const failed = transactions.flatMap((transaction, at) => {
      const { reason, inDoubt } = outcomes[at]!;
      return reason === undefined || inDoubt ? [] : [{ named: named(transaction), why: reason }];
    });
    const waiting = transactions.filter((_, at) => outcomes[at]!.waits);
    const inDoubt = transactions.filter((_, at) => outcomes[at]!.inDoubt);
    const outcome = failed.length ? texts[`someSuccessText_${action}`] : texts[`allSuccessText_${action}`];
    // Outcomes in doubt are neither successes nor failures. With five transactions, one failed and
    // one in doubt, four outcomes are counted here, and the text is the one for partial success.
    const counts = countOutcomes(outcomes.filter(({ inDoubt }) => !inDoubt));
    const told = { successCount: `${counts.succeeded}`, failureCount: `${counts.failed}` };
    // With every outcome in doubt there is no count to tell, so this message is left out.
    if (inDoubt.length < transactions.length) showMessages(null, [format(outcome, told)], failed.length ? "WARN" : "SUCCESS");
    if (inDoubt.length)
      showMessages(null, [format(confirmTexts.confirm.unknownMessage, { txnName: joinTexts(inDoubt.map(named)) })], "WARN");
    if (waiting.length) showMessages(null, [withLabel(joinTexts(waiting.map(named)), confirmTexts.confirm.status.INITIATED)], "INFO");
    // Failures with the same reason share one message. Three failures with two different reasons
    // give two messages, each naming its transactions.
    for (const why of new Set(failed.map((one) => one.why))) {
      const those = failed.filter((one) => one.why === why).map((one) => one.named);
      showMessages(null, [withLabel(joinTexts(those), why)]);
    }
    // The dialog closes first, so it doesn't stay open while onDecided is still running.
    onClose();
    await onDecided();
  };

  // The columns for subject and amount are left out if no transaction has a value for them. An
  // element from subjectOf counts as a value even before its name has been looked up. The sums are
  // given under "amount" to match the key of that column.
  return (
    <Modal title={headings[kind] ?? format(texts.header, { nature: kindLabel(kind) })} size="xl" onClose={onClose}>
      <FormPage submit={label} onCancel={onClose} onSubmit={send}>
        <InReview value>
          <Table
            label={selected}
            rows={transactions}
            columns={[
              transactions.some(aboutOf) && { key: "subject", label: facts.details, value: aboutOf },
              { key: "name", label: labels.type, value: ({ taskDTO }) => taskDTO.name },
              transactions.some(({ amount }) => amount) && {
                key: "amount",
                label: facts.amount,
                value: ({ amount }) => amount,
              },
              { key: "transactionId", label: labels.referenceNo },
            ]}
            sums={sums.length ? { label: selected, values: { amount: sums } } : undefined}
          />
        </InReview>
        {late.length > 0 && (
          <p className={styles.named}>{withLabel(texts.valueDates, joinTexts(late.map(({ transactionId }) => transactionId)))}</p>
        )}
        {alike.length > 0 && (
          <p className={styles.named}>{withLabel(texts.askedBefore, joinTexts(alike.map(({ transactionId }) => transactionId)))}</p>
        )}
        <CommentBox
          label={isDemanded || action === "MODIFY" ? comment : joinTexts([comment, form.optional], " ")}
          required={isDemanded && details.reasonMissing}
          value={remarks}
          onChange={setRemarks}
        />
      </FormPage>
    </Modal>
  );
}
