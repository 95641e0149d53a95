import { PageSection } from "@/framework/elements/api/display/page-section";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import type { ContractDocumentUpdate } from "@/records/trade-contracts";
import { nls } from "@/resources/nls/document-details";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { AttachmentsTable } from "./attach-documents";

/** Shows an approver which documents join a contract and which leave it. He can read them. */
export const documentsReview = <Contract extends object>(
  transactionName: string,
  rows: (contract: Contract) => SectionedRows,
): Screen<{ data: Contract & ContractDocumentUpdate }> =>
  screen(
    ({ params }: ComponentParams<{ data: Contract & ContractDocumentUpdate }>) => params,
    ({ data }) => (
      <Review transactionName={transactionName} rows={rows(data)}>
        {data.attachedDocuments.length > 0 && (
          <PageSection heading={nls.labels.attachedDocuments}>
            <AttachmentsTable rows={data.attachedDocuments} />
          </PageSection>
        )}
        {data.deletedDocuments.length > 0 && (
          <PageSection heading={nls.labels.deletedDocuments}>
            <AttachmentsTable label={instructions.labels.deletedDocTable} rows={data.deletedDocuments} />
          </PageSection>
        )}
      </Review>
    ),
  );
