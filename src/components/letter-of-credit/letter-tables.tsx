import { Compared } from "@/framework/elements/api/display/compared";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { Amended } from "@/records/letters-of-credit";
import type { LetterOfCredit } from "@/records/trade-finance";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { DocumentsTable, DraftsTable, GoodsTable, LicensesTable } from "../trade-finance/tables";

const draftsOf = ({ draftsRequired, billingDrafts = [] }: LetterOfCredit) => (draftsRequired ? billingDrafts : []);

/** The stage of an application in which a list is filled in. */
type Stage = "details" | "shipment" | "documents";

interface Props {
  lc: LetterOfCredit;
  /** The stage whose lists are shown. By default, those of all stages are. */
  stage?: Stage;
  /** The version with which this one is compared. A list that only one of them has is shown in both, so that no change is missed. */
  beside?: LetterOfCredit;
}

/** Shows the lists of a letter of credit: goods, licenses, documents and bills of exchange. */
export function LetterTables({ lc, stage, beside }: Props) {
  const { goods = [], document = [], amount } = lc;
  const has = (of: Stage, list: (one: LetterOfCredit) => readonly unknown[] | undefined) =>
    (!stage || stage === of) && [lc, beside].some((one) => one && !!list(one)?.length);
  return (
    <>
      {has("shipment", (one) => one.goods) && (
        <PageSection heading={shipment.labels.goods}>
          <GoodsTable goods={goods} currency={amount.currency} />
        </PageSection>
      )}
      {has("shipment", (one) => one.goods?.flatMap(({ licenseDetailsDTOs }) => licenseDetailsDTOs ?? [])) && (
        <PageSection heading={shipment.labels.licenseDetail}>
          <LicensesTable goods={goods} />
        </PageSection>
      )}
      {has("documents", (one) => one.document) && (
        <PageSection heading={documentTexts.labels.documentsRequired}>
          <DocumentsTable documents={document} />
        </PageSection>
      )}
      {has("details", draftsOf) && (
        <PageSection heading={details.labels.drafts}>
          <DraftsTable drafts={draftsOf(lc)} />
        </PageSection>
      )}
    </>
  );
}

/** Shows the lists of an amended letter of credit, with the previous values. */
export const AmendedTables = ({ before, after }: Pick<Amended, "before" | "after">) => (
  <Compared before={<LetterTables lc={before} beside={after} />}>
    <LetterTables lc={after} beside={before} />
  </Compared>
);
