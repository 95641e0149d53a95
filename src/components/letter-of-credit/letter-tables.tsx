import { PageSection } from "@/framework/elements/api/display/page-section";
import type { LetterOfCredit } from "@/records/trade-finance";
import { nls as documents } from "@/resources/nls/document-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { DocumentsTable, DraftsTable, GoodsTable, LicensesTable } from "../trade-finance/tables";

/** What a letter of credit lists: goods, documents and bills of exchange. */
export function LetterTables({ lc }: { lc: LetterOfCredit }) {
  const { goods = [], document = [], billingDrafts = [], amount } = lc;
  const licenses = goods.flatMap(({ licenseDetailsDTOs }) => licenseDetailsDTOs ?? []);
  return (
    <>
      {goods.length > 0 && (
        <PageSection heading={shipment.labels.goods}>
          <GoodsTable goods={goods} currency={amount.currency} />
        </PageSection>
      )}
      {licenses.length > 0 && (
        <PageSection heading={shipment.labels.licenseDetail}>
          <LicensesTable licenses={licenses} />
        </PageSection>
      )}
      {document.length > 0 && (
        <PageSection heading={documents.labels.documentsRequired}>
          <DocumentsTable documents={document} />
        </PageSection>
      )}
      {lc.draftsRequired && billingDrafts.length > 0 && (
        <PageSection heading={details.labels.drafts}>
          <DraftsTable drafts={billingDrafts} />
        </PageSection>
      )}
    </>
  );
}
