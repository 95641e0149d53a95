import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Guarantee } from "@/records/trade-finance";
import { AttachmentsTable } from "../../trade-finance/attach-documents";
import { ConditionsTable } from "../conditions-table";
import { nls } from "../initiate-guarantee.texts";
import { initiateGuarantee, readGuaranteeNames } from "../model";
import { confirmedRows, guaranteeRows } from "../rows";

interface Params {
  /** What will be sent, or what the bank has kept of it. */
  data: Guarantee;
  mode?: "approval";
}

/** An application for a guarantee as its maker confirms it and its approver decides on it. */
export default screen(
  ({ params: { data } }: ComponentParams<Params>) => viewModel({ data, names: reading(() => readGuaranteeNames(data)) }),
  ({ data, names }) => (
    <Loaded reading={names}>
      {(known) => (
        <Review
          transactionName={nls.heading.initiateGuarantee}
          banner={nls.heading.confirmGuarantee}
          rows={guaranteeRows(data, known)}
          onConfirm={() => initiateGuarantee(data)}
          inParts // the confirm screen repeats the same few rows while the application waits
          confirmation={({ bankGuarantee }) => ({
            hostReferenceNumber: bankGuarantee?.applicationNumber ?? bankGuarantee?.bgId ?? null,
            confirmScreenDetails: confirmedRows(data, known),
          })}
        >
          <ConditionsTable conditions={data.bankGuaranteeContract} />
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
