import { Box } from "@mantine/core";
import { makeAutoObservable } from "mobx";
import { observer } from "mobx-react-lite";
import type { Answer } from "@/base-models/request";
import { useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Waiting } from "@/framework/elements/api/forms/waiting";
import { type ContractDocumentUpdate, type ContractPlace, documentsOf, updateContractDocuments } from "@/records/trade-contracts";
import type { AttachedDocument } from "@/records/trade-finance";
import { nls } from "@/resources/nls/document-details";
import { nls as generic } from "@/resources/nls/generic";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { AttachDocuments, AttachmentsTable } from "./attach-documents";

const { labels } = nls;

const keyOf = ({ contentId }: AttachedDocument) => contentId.value;

/** What the user has attached to a contract and removed from it, until it's sent. It belongs to the view model, so that no other section loses it. */
export class DocumentChanges {
  attached: readonly AttachedDocument[];
  deleted: readonly AttachedDocument[];

  /** Begins with what was asked for in a request that was sent back. */
  constructor({ attachedDocuments = [], deletedDocuments = [] }: Partial<ContractDocumentUpdate> = {}) {
    this.attached = attachedDocuments;
    this.deleted = deletedDocuments;
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  get any(): boolean {
    return this.attached.length + this.deleted.length > 0;
  }

  of(documents: readonly AttachedDocument[]): AttachedDocument[] {
    const gone = this.deleted.map(keyOf);
    return [...documents.filter((document) => !gone.includes(keyOf(document))), ...this.attached];
  }

  change(before: readonly AttachedDocument[], now: readonly AttachedDocument[]): void {
    const [known, left] = [before.map(keyOf), now.map(keyOf)];
    this.attached = now.filter((document) => !known.includes(keyOf(document)));
    this.deleted = before.filter((document) => !left.includes(keyOf(document)));
  }

  /** Has the way back ask as long as something would be lost. */
  guard(dashboard: DashboardContext): void {
    dashboard.beforeBack = () => (this.any ? errors.messages.cancelOperation : undefined);
  }

  clear(): void {
    this.attached = [];
    this.deleted = [];
  }
}

interface Props {
  contract: ContractPlace;
  /** The documents that the bank has already. */
  documents: readonly AttachedDocument[] | undefined;
  changes: DocumentChanges;
  /** The bank takes none now. */
  fixed: boolean;
  /** The members by which an approver knows the contract. */
  about: object;
  transactionName: string;
  /** Where the answer keeps the contract's number. */
  numberIn: (answer: Answer) => string | undefined;
}

/** The documents attached to a contract. What the user changes goes to the bank at once, as one request. */
export const DocumentsSection = observer((props: Props) => {
  const { contract, documents = [], changes, fixed, about, transactionName, numberIn } = props;
  const looks = useDashboard().looks;
  if (fixed || looks)
    return (
      <PageSection heading={labels.attachedDocuments}>
        <AttachmentsTable rows={documents} />
        {fixed && <p>{errors.messages.attachDocWarning}</p>}
      </PageSection>
    );
  return (
    <>
      <Waiting at={[documentsOf(contract.kind), contract]} />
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
              const answer = await updateContractDocuments(contract, { ...about, attachedDocuments, deletedDocuments });
              changes.clear();
              return answer;
            }}
          />
        </Box>
      )}
    </>
  );
});
