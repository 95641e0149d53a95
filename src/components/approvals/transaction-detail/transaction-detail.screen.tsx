import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { makerWithId } from "@/base-models/maker-with-id";
import { showMessages } from "@/base-models/messages";
import { fetchAccountsUnlessLate } from "@/framework/elements/api/accounts/account-list";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { ConfirmScreenParams, TransactionOutcome } from "@/framework/elements/api/confirm-screen/confirmation";
import { ownText } from "@/framework/elements/api/confirm-screen/outcome-texts";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { type Conclude, StoredReview } from "@/framework/elements/api/forms/stored-review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { ApprovalDecision, Transaction } from "@/records/transactions";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as pending } from "@/resources/nls/corporate-pending-approvals";
import { nls as generic } from "@/resources/nls/generic";
import { nls as recentPayments } from "@/resources/nls/recent-payments";
import { nls as batch } from "../batch-process-approvals.texts";
import { decide, fetchTransaction } from "../model";
import { inParts } from "../parts-text";
import { needsReason, reviewOf, wayBack } from "../reviews";
import { nls as journey } from "../transaction-journey.texts";
import { TransactionStatus } from "../transaction-status";
import { Alike } from "./alike";
import { Journey } from "./journey";
import { nls } from "./texts";

const { labels } = pending.pendingApprovalsDetails;

const decisions: ApprovalDecision[] = ["APPROVE", "REJECT", "MODIFY"];

const transactionDetail = ({ dashboard, params }: ComponentParams<{ transactionId: string }>) => {
  /**
   * Turns the response into the parameters of the confirm screen, as for the maker. The review passes it again each time it renders, so it
   * must not be observable.
   */
  let conclude: Conclude | null | undefined;
  return viewModel({
    found: reading(async () => {
      // The accounts are loaded as well, to tell apart those that look alike. There is no field for an account here that would load them.
      const accounts = configuration.userSegment !== "ADMIN" && fetchAccountsUnlessLate();
      const [transaction] = await Promise.all([fetchTransaction(params.transactionId), accounts]);
      return transaction;
    }),
    remarks: "",
    /**
     * True once the review is shown, or has turned out to be unreadable. The user can't decide before. An unreadable request can't be
     * approved.
     */
    reviewed: false,
    unreadable: false,

    shown(of: Conclude | null) {
      conclude = of;
      this.reviewed = true;
      this.unreadable = !of;
    },
    async decide(transaction: Transaction, action: ApprovalDecision) {
      const { transactionId, taskDTO, discriminator } = transaction;
      if (action === "REJECT" && !this.remarks.trim() && needsReason(transaction)) return showMessages(null, [nls.reasonMissing]);
      const answer = await decide(transactionId, action, this.remarks).catch((error) => {
        this.found.read(); // another approver may have been faster
        throw error;
      });
      // The confirmation shows the number of the request. That of the decision is of no use to the user.
      const transactionResponse = Object.assign(answer, { status: { referenceNumber: transactionId } });
      const { successMessage, statusMessages, ...own }: Partial<ConfirmScreenParams> = conclude?.(transactionResponse) ?? {};
      // A single text for all statuses is meant for the maker, not for the approver.
      const ownWords = (status: TransactionOutcome["status"]) =>
        action === "MODIFY" || typeof successMessage === "string"
          ? undefined
          : ownText(successMessage, { transactionResponse, status, transactionName: taskDTO.name });
      // If the bank's staff still have something to do, or if it happens on a later day, the approval doesn't complete the request either.
      const ownStatus = typeof statusMessages === "object" ? statusMessages : {};
      await dashboard.loadComponent("confirm-screen", {
        transactionResponse,
        transactionName: taskDTO.name, // the same review may be used for additions and deletions
        confirmScreenDetails: own.confirmScreenDetails,
        details: own.details,
        hostReferenceNumber: own.hostReferenceNumber,
        serviceNo: own.serviceNo,
        pending: own.pending || answer.transactionAction?.transactionDTO.processingDetails?.status === "P",
        parts: own.parts,
        successMessage: {
          FINAL_LEVEL_APPROVED: ownWords("FINAL_LEVEL_APPROVED") ?? nls.outcomes.APPROVE,
          MID_LEVEL_APPROVED: ownWords("MID_LEVEL_APPROVED"),
          REJECT: ownWords("REJECT") ?? nls.outcomes[action],
          REJECT_BY_HOST: ownWords("REJECT_BY_HOST"),
        },
        statusMessages: {
          FINAL_LEVEL_APPROVED: ownStatus.AUTO_AUTH,
          MID_LEVEL_APPROVED: recentPayments.status.PENDING_APPROVAL, // more approvals are needed
          ...ownStatus,
          REJECT: action === "MODIFY" ? recentPayments.status.MODIFICATION_REQUESTED : undefined,
        },
        ...inParts(answer.transactionAction?.transactionDTO, batch.batchProcessApprovals.someSuccessText_APPROVE),
        actions: [
          ...(own.actions ?? []).filter((next) => !!next && "tells" in next),
          { label: pending.navBarDescription, onClick: () => dashboard.returnTo("latest-pending-approvals", { kind: discriminator }) },
        ],
      });
    },
  });
};

interface FactsProps {
  of: Transaction;
  /** True if the request's own review is shown, which contains more details. */
  reviewed: boolean;
}

const Facts = ({ of: { transactionId, creationDate, valueDate, ...about }, reviewed }: FactsProps) => (
  <Rows
    rows={[
      !reviewed && { label: labels.fromAccount, value: about.accountId },
      !reviewed && { label: labels.details, value: [about.creditAccountName, about.creditAccountId] },
      !reviewed && { label: labels.amount, value: about.amount },
      { label: nls.refNo, value: transactionId },
      { label: confirmTexts.confirm.hostReferenceID, value: about.externalReferenceId !== transactionId && about.externalReferenceId },
      { label: nls.maker, value: makerWithId(about) },
      { label: nls.creationDate, value: creationDate, date: "dateTimeFormat" },
      { label: nls.valueDate, value: valueDate },
      { label: nls.replacedBy, value: about.replacedBy },
    ]}
  />
);

/** A transaction with its review and its history. Approvers decide on it here. */
export default screen(
  transactionDetail,
  (vm, dashboard) => (
    <Loaded reading={vm.found}>
      {(found) => {
        const { transaction, mayDecide } = found;
        const review = reviewOf(transaction);
        const goOn = wayBack(found, dashboard);
        return (
          <>
            <Alike requests={found.alike ?? []} />
            <PageSection heading={transaction.taskDTO.name} aside={<TransactionStatus {...transaction} />}>
              <Facts of={transaction} reviewed={!!review && !vm.unreadable} />
            </PageSection>
            {review && (
              <StoredReview
                name={review}
                data={transaction.transactionSnapshot}
                taskCode={transaction.taskDTO.id}
                transactionDetails={transaction}
                decided={transaction.approvalDetails.status === "PENDING_APPROVAL" ? undefined : transaction.transactionId}
                onShown={vm.shown}
              />
            )}
            <PageSection heading={journey.transactionJourney.heading}>
              <Journey transaction={transaction} />
            </PageSection>
            {goOn && <CallButton onClick={goOn}>{generic.common.edit}</CallButton>}
            {mayDecide && (!review || vm.reviewed) && (
              <PageSection>
                {vm.unreadable && <p>{nls.unreadable}</p>}
                <CommentBox label={batch.batchProcessApprovals.remarks} {...field(vm, "remarks")} />
                <Group mt="md">
                  {decisions
                    .filter((action) => action !== "APPROVE" || !vm.unreadable)
                    .map((action) => (
                      <CallButton
                        key={action}
                        size="md"
                        variant={action === "APPROVE" ? "filled" : "default"}
                        onClick={() => vm.decide(transaction, action)}
                        {...clickGuard}
                      >
                        {nls.actions[action]}
                      </CallButton>
                    ))}
                </Group>
              </PageSection>
            )}
          </>
        );
      }}
    </Loaded>
  ),
  { heading: nls.heading, reads: "found" },
);
