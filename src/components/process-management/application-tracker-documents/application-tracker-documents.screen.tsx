/*
 * Shows the key data of one trade application and a table of its documents, each of which can be
 * downloaded by opening its row. The application arrives complete as a parameter, so only the
 * documents have to be read. The same application is used again for the download, where its party
 * and number go into the query while the id of the document's content goes into the path.
 */
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchApplicationDocuments } from "@/records/trade-applications";
import type { AttachedDocument, TradeApplicationEntry } from "@/records/trade-finance";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { nls as tracker } from "../../trade-finance/application-tracker.texts";
import { nls } from "./texts";

/**
 * The type and the status of an application are used as keys into these texts, so a new code needs
 * an entry there before it can be shown with a label.
 */
const texts = nls.TradeFinance;

/**
 * The whole entry is needed, not just its number: the rows at the top are filled from it directly,
 * and the download also takes the party from it.
 */
interface Params {
  application: TradeApplicationEntry;
}

/** Downloads a document. The query names the application, as the bank allows the download to all users who may follow it. */
const download = ({ contentId }: AttachedDocument, { partyId, applicationNumber }: TradeApplicationEntry): Promise<void> =>
  baseService.downloadFile(
    {
      url: "contents/{contentId}",
      query: { alt: "media", ownerId: partyId.value, applicationId: applicationNumber ?? "", transactionType: "LC", toBeDownloaded: true },
    },
    { contentId: contentId.value },
  );

/** The documents that were sent with an application. */
export default screen(
  ({ params: { application }, dashboard }: ComponentParams<Params>) =>
    viewModel({
      application,
      documents: reading(() => fetchApplicationDocuments(application)),
      // Sets the caption in the dashboard's header, which is separate from the heading of the
      // screen itself and comes from the texts of the trade finance tracker.
      opened() {
        dashboard.headerCaption = tracker.heading;
      },
    }),
  ({ application, documents: found }) => (
    <>
      <RowSections
        rows={[
          { heading: texts.TypeOfApplication[application.type] },
          { label: texts.ApplicationID, value: application.applicationNumber ?? application.name },
          { label: texts.ApplicationStatus, value: application.status, options: optionsOf(texts.Status) },
          { label: texts.ApplicationDate, value: application.applicationDate },
        ]}
      />
      <PageSection heading={texts.Documents}>
        <Table
          label={texts.Documents}
          rows={found}
          empty={texts.NoDocuments}
          columns={[
            { label: documentTexts.labels.fileName, key: "fileName" },
            { label: texts.DocumentDescription, key: "remarks" },
            { label: documentTexts.labels.dateOfAttachement, key: "date" },
          ]}
          onOpen={(document) => {
            // The promise is caught here because the table's handler doesn't return it. Without
            // the catch, a failed download would end as an unhandled rejection.
            download(document, application).catch(() => {}); // the user has already seen the reason
          }}
        />
      </PageSection>
    </>
  ),
  { heading: nls.componentHeader, reads: "documents" },
);
