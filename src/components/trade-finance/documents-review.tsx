/*
 * Builds a screen that loads a contract's rows by its id and shows them for approval, followed by
 * the document changes that came with the screen's parameters. Only the contract is fetched; the
 * two lists of documents are taken from `data` as they are. Each list has its own section, which
 * is left out if the list is empty.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import type { ContractDocumentUpdate } from "@/records/trade-contracts";
import { nls } from "@/resources/nls/document-details";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { AttachmentsTable } from "./attach-documents";

interface Params {
  /**
   * The id is needed in any case, because `read` is called with it. The lists may be missing and
   * then count as empty, but the defaults replace only undefined, so null must not be passed for
   * them.
   */
  data: Partial<ContractDocumentUpdate> & { contractId: string };
}

/** Creates the review in which an approver sees which documents are added to a contract and which are removed. Each can be opened. */
export const documentsReview = (transactionName: string, read: (contractId: string) => Promise<SectionedRows>): Screen<Params> =>
  screen(
    ({ params: { data } }: ComponentParams<Params>) => ({ data, contract: reading(() => read(data.contractId)) }),
    ({ data: { attachedDocuments = [], deletedDocuments = [] }, contract }) => (
      <Loaded reading={contract}>
        {(rows) => (
          <Review transactionName={transactionName} rows={rows}>
            {attachedDocuments.length > 0 && (
              <PageSection heading={nls.labels.attachedDocuments}>
                <AttachmentsTable rows={attachedDocuments} />
              </PageSection>
            )}
            {deletedDocuments.length > 0 && (
              <PageSection heading={nls.labels.deletedDocuments}>
                <AttachmentsTable label={instructions.labels.deletedDocTable} rows={deletedDocuments} />
              </PageSection>
            )}
          </Review>
        )}
      </Loaded>
    ),
    { reads: "contract" },
  );
