/*
 * Shows a letter of credit that the caller hands over whole, so the letter itself isn't fetched.
 * Only the names that `letterRows` needs besides it are read, and nothing is rendered until they
 * are known. The tables and the attachments come from the letter alone; a letter without
 * attachments gives an empty table.
 */
import { reading } from "@/base-models/calls/reading";
import { LetterTables } from "@/components/letter-of-credit/letter-tables";
import { letterRows } from "@/components/letter-of-credit/rows";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { readLetterNames } from "@/records/letters-of-credit";
import type { LetterOfCredit } from "@/records/trade-finance";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { AttachmentsTable } from "../attach-documents";
import { nls } from "../view-application.texts";

/**
 * The key has to match the one used by the caller, here the details of a tracked application.
 */
interface Params {
  letterOfCreditDetails: LetterOfCredit;
}

/** An application for a letter of credit as it was sent. */
export default screen(
  ({ params: { letterOfCreditDetails: lc } }: ComponentParams<Params>) => viewModel({ lc, names: reading(() => readLetterNames(lc)) }),
  ({ lc, names }) => (
    <Loaded reading={names}>
      {(known) => (
        <>
          <RowSections rows={letterRows(lc, known)} />
          <LetterTables lc={lc} />
          <PageSection heading={documentTexts.labels.attachedDocuments}>
            <AttachmentsTable numbered rows={lc.attachedDocuments ?? []} />
          </PageSection>
        </>
      )}
    </Loaded>
  ),
  { heading: nls.lcSummary, reads: "names" },
);
