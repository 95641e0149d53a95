import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { LetterOfCredit } from "@/records/trade-finance";
import { AttachmentsTable } from "../../trade-finance/attach-documents";
import { nls } from "../initiate-lc.texts";
import { LetterTables } from "../letter-tables";
import { initiateLC, readLetterNames } from "../model";
import { confirmedRows, letterRows } from "../rows";

interface Params {
  /** What will be sent, or what the bank has kept of it. */
  data: LetterOfCredit;
  mode?: "approval";
}

/** An application for a letter of credit as its maker confirms it and its approver decides on it. */
export default screen(
  ({ params: { data } }: ComponentParams<Params>) => viewModel({ data, names: reading(() => readLetterNames(data)) }),
  ({ data, names }) => (
    <Loaded reading={names}>
      {(known) => (
        <Review
          transactionName={nls.heading.initiateLC}
          banner={nls.heading.confirmLC}
          rows={letterRows(data, known)}
          onConfirm={() => initiateLC(data)}
          inParts // the confirm screen repeats the same few rows while the application waits
          confirmation={({ letterOfCredit }) => ({
            hostReferenceNumber: letterOfCredit?.applicationNumber ?? letterOfCredit?.id ?? null,
            confirmScreenDetails: confirmedRows(data, known),
          })}
        >
          <LetterTables lc={data} />
          {!!data.attachedDocuments?.length && (
            <PageSection heading={nls.heading.attachments}>
              <AttachmentsTable label={nls.heading.attachments} rows={data.attachedDocuments} />
            </PageSection>
          )}
        </Review>
      )}
    </Loaded>
  ),
  { reads: "names" },
);
