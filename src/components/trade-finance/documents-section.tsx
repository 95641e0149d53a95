/*
 * Shows a contract's stored documents and lets the user attach and delete some before sending
 * everything at once. The pending changes live in `changes`, which belongs to the caller; this
 * component passes it the stored documents and shows what results. If changes aren't possible,
 * there is only a plain table. The submit button appears as soon as there is a change, and the
 * changes are cleared once the request has succeeded.
 */
import { Box } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { Answer } from "@/base-models/request";
import { useDashboard } from "@/framework/component";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { type ContractDocumentUpdate, type DocumentedPlace, documentsOf, updateContractDocuments } from "@/records/trade-contracts";
import type { AttachedDocument } from "@/records/trade-finance";
import { nls } from "@/resources/nls/document-details";
import { nls as generic } from "@/resources/nls/generic";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { AttachDocuments, AttachmentsTable } from "./attach-documents";
import type { DocumentChanges } from "./document-changes";

const { labels } = nls;

interface Props {
  contract: DocumentedPlace;
  /** The documents that are already stored at the bank. */
  documents: readonly AttachedDocument[] | undefined;
  changes: DocumentChanges;
  /** True if the bank doesn't accept changes at the moment. */
  fixed: boolean;
  /** Details by which an approver recognises the contract. They are sent with the changes. */
  about: Omit<ContractDocumentUpdate, "attachedDocuments" | "deletedDocuments">;
  transactionName: string;
  /** Returns the contract's number from the response. */
  numberIn: (answer: Answer) => string | undefined;
}

/** Shows the documents of a contract. The user's changes are sent together, in one request. */
export const DocumentsSection = observer((props: Props) => {
  // Until the stored documents are known, they count as an empty list.
  const { contract, documents = [], changes, fixed, about, transactionName, numberIn } = props;
  const viewsOnly = useDashboard().viewsOnly;
  // Pending changes are ignored here and only stored documents are listed. The warning explains a
  // contract that is fixed; a user who may only view gets no explanation.
  if (fixed || viewsOnly)
    return (
      <PageSection heading={labels.attachedDocuments}>
        <AttachmentsTable rows={documents} />
        {fixed && <p>{errors.messages.attachDocWarning}</p>}
      </PageSection>
    );
  // Both ways of editing hand `changes` the complete list that the user wants, not a single
  // difference. If A and B are stored and B was deleted, the current list is A, and the button
  // beside B passes A and B to bring it back.
  return (
    <>
      <PendingApproval endpoint={[documentsOf(contract.kind), contract]} />
      <PageSection heading={labels.attachedDocuments}>
        <AttachDocuments value={() => changes.of(documents)} onChange={(now = []) => changes.change(documents, now)} />
      </PageSection>
      {changes.deleted.length > 0 && (
        <PageSection heading={labels.deletedDocuments}>
          <AttachmentsTable
            label={instructions.labels.deletedDocTable}
            rows={changes.deleted}
            actions={(document) => [
              { label: labels.attachDocument, onClick: () => changes.change(documents, [...changes.of(documents), document]) },
            ]}
          />
        </PageSection>
      )}
      {changes.any && (
        <Box mt="md">
          <ConfirmAction
            size="md"
            variant="filled"
            label={generic.common.submit}
            transactionName={transactionName}
            confirmation={(answer) => ({ hostReferenceNumber: numberIn(answer) ?? null })}
            onClick={async () => {
              const { attached: attachedDocuments, deleted: deletedDocuments } = changes;
              // The lists come after `about`, so they always are the ones from `changes`.
              const answer = await updateContractDocuments(contract, { ...about, attachedDocuments, deletedDocuments });
              // Reached only if the request succeeds. If it throws, the changes stay, and the user
              // can submit them again.
              changes.clear();
              return answer;
            }}
          />
        </Box>
      )}
    </>
  );
});
