import { PageSection } from "@/framework/elements/api/display/page-section";
import type { Collection } from "@/records/trade-finance";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { DocumentsTable, GoodsTable } from "../trade-finance/tables";
import { nls } from "./initiate-collection.texts";

/** Lists the goods and documents of a collection. */
export const CollectionTables = ({ collection: { goods = [], document = [], amount } }: { collection: Collection }) => (
  <>
    {goods.length > 0 && (
      <PageSection heading={shipment.labels.goods}>
        <GoodsTable goods={goods} currency={amount.currency} />
      </PageSection>
    )}
    {document.length > 0 && (
      <PageSection heading={nls.heading.documents}>
        <DocumentsTable documents={document} />
      </PageSection>
    )}
  </>
);
