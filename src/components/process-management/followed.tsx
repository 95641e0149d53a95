import { observable } from "mobx";
import type { ReactNode } from "react";
import {
  type DocumentTypes,
  documentOptions,
} from "@/components/credit-facility/tervask-ds-upload-documents/tervask-ds-upload-documents.screen";
import { downloadContent } from "@/framework/elements/api/calls/contents";
import { Table } from "@/framework/elements/api/display/table";
import { type Application, SegmentSummary } from "@/framework/elements/api/forms/segment";
import { type ComponentParams, screen } from "@/framework/screen";
import type { CreditApplication, CreditProcess } from "@/records/credit-applications";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { nls } from "./application-tracker-documents/texts";
import { withApplicant } from "./applications";
import { labelled } from "./segment-container/view-model";

/** A submitted application, with the segments of which it consists. */
export interface Followed extends DocumentTypes {
  application: CreditProcess<CreditApplication>;
  dataSegments: readonly string[];
}

/** Returns the contents of a stored application as its segments need them. */
export const storedApplication = (payload: object, data: object = {}): Application => ({
  productData: { payload: observable(payload), data },
});

/** Creates a screen that shows the contents of an application for reading. */
export const summaryScreen = (heading: string, caption?: string) =>
  screen(
    ({ params: { application, dataSegments, ...data }, dashboard }: ComponentParams<Followed>) => ({
      opened() {
        dashboard.headerCaption = caption ?? null;
      },
      segments: labelled(dataSegments.filter((code) => code !== "tervask-ds-upload-documents")),
      application: storedApplication(withApplicant(application), data),
    }),
    ({ segments, application }) => <SegmentSummary segments={segments} application={application} />,
    { heading },
  );

/** Creates a screen that lists the documents of an application. `below` is shown under the list. */
export const documentsScreen = (
  heading: string,
  { empty = nls.TradeFinance.NoDocuments, below }: { empty?: string; below?: ReactNode } = {},
) =>
  screen(
    ({ params }: ComponentParams<Followed>) => params,
    ({ application, dataSegmentDocumentList }) => (
      <>
        <Table
          label={nls.TradeFinance.Documents}
          rows={application.payload.json.applicantDetails?.applicantDetailsDocument ?? []}
          empty={empty}
          columns={[
            { label: documentTexts.labels.fileName, key: "fileName" },
            { label: nls.TradeFinance.DocumentDescription, key: "documentName", options: documentOptions({ dataSegmentDocumentList }) },
            { label: documentTexts.labels.dateOfAttachement, key: "date" },
          ]}
          onOpen={({ contentId }) => {
            downloadContent(contentId.value).catch(() => {}); // the user has already seen the reason
          }}
        />
        {below}
      </>
    ),
    { heading },
  );
