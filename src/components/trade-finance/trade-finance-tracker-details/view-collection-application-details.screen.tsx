import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { readCollectionNames } from "@/records/trade-bills";
import type { Collection } from "@/records/trade-finance";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { CollectionTables } from "../../collection/collection-tables";
import { collectionRows } from "../../collection/rows";
import { AttachmentsTable } from "../attach-documents";
import { nls } from "../view-application.texts";

/** Shows a collection as it was sent to the bank. */
export default screen(
  ({ params: { collectionDetails: collection } }: ComponentParams<{ collectionDetails: Collection }>) =>
    viewModel({ collection, names: reading(() => readCollectionNames(collection)) }),
  ({ collection, names }) => (
    <Loaded reading={names}>
      {(known) => (
        <>
          <RowSections rows={collectionRows(collection, known)} />
          <CollectionTables collection={collection} />
          <PageSection heading={documentTexts.labels.attachedDocuments}>
            <AttachmentsTable numbered rows={collection.attachedDocuments ?? []} />
          </PageSection>
        </>
      )}
    </Loaded>
  ),
  { heading: nls.collectionSummary, reads: "names" },
);
