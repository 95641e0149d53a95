import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Collection } from "@/records/trade-finance";
import { nls as documents } from "@/resources/nls/document-details";
import { AttachmentsTable } from "../../trade-finance/attach-documents";
import { CollectionTables } from "../collection-tables";
import { nls } from "../initiate-collection.texts";
import { initiateCollection, readCollectionNames } from "../model";
import { collectionRows, confirmedRows } from "../rows";

interface Params {
  /** What will be sent, or what the bank has kept of it. */
  data: Collection;
  mode?: "approval";
}

/** A bill to collect as its maker confirms it and its approver decides on it. */
export default screen(
  ({ params: { data } }: ComponentParams<Params>) => viewModel({ data, names: reading(() => readCollectionNames(data)) }),
  ({ data, names }) => (
    <Loaded reading={names}>
      {(known) => (
        <Review
          transactionName={nls.heading.initiateCollection}
          banner={nls.heading.confirmCollection}
          rows={collectionRows(data, known)}
          onConfirm={() => initiateCollection(data)}
          inParts // the confirm screen repeats the same few rows while the application waits
          confirmation={({ bill }) => ({ hostReferenceNumber: bill?.id ?? null, confirmScreenDetails: confirmedRows(data, known) })}
        >
          <CollectionTables collection={data} />
          {!!data.attachedDocuments?.length && (
            <PageSection heading={documents.labels.attachedDocuments}>
              <AttachmentsTable rows={data.attachedDocuments} />
            </PageSection>
          )}
        </Review>
      )}
    </Loaded>
  ),
  { reads: "names" },
);
