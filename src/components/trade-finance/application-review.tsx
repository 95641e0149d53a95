import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import type { TradeApplication } from "@/records/trade-finance";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { AttachmentsTable } from "./attach-documents";

interface Params<Form> {
  /** The application that will be sent or, for its approver, as stored at the bank. */
  data: Form;
  mode?: "approval";
}

interface Rules<Form extends TradeApplication, Names, Sent extends Answer> {
  heading: string;
  /** The caption under the heading, for approvers. */
  summary: string;
  banner: string;
  /** Reads the names for the codes in the application. */
  readNames: (data: Form) => Promise<Names>;
  rows: (data: Form, names: Names) => SectionedRows;
  /** The few rows that the confirm screen repeats, also while the application awaits approval. */
  confirmedRows: (data: Form, names: Names) => SectionedRows;
  tables: (data: Form) => ReactNode;
  attachments: string;
  send: (data: Form) => Promise<Sent>;
  numberIn: (answer: Sent) => string | null | undefined;
}

/** Creates the review of an application, for its maker and its approver. */
export const applicationReview = <Form extends TradeApplication, Names, Sent extends Answer>(
  rules: Rules<Form, Names, Sent>,
): Screen<Params<Form>> =>
  screen(
    ({ params: { data, mode }, dashboard }: ComponentParams<Params<Form>>) =>
      viewModel({
        data,
        /** Approvers see the section even if there are no documents. */
        showsDocuments: mode === "approval" || !!data.attachedDocuments?.length,
        attachments: mode === "approval" ? documentTexts.labels.attachedDocuments : rules.attachments,
        names: reading(() => rules.readNames(data)),
        opened() {
          if (mode === "approval") dashboard.headerCaption = rules.summary;
        },
      }),
    ({ data, names, showsDocuments, attachments }) => (
      <Loaded reading={names}>
        {(known) => (
          <Review
            transactionName={rules.heading}
            banner={rules.banner}
            rows={rules.rows(data, known)}
            onConfirm={() => rules.send(data)}
            atEachStatus
            confirmation={(answer) => ({
              hostReferenceNumber: rules.numberIn(answer) ?? null,
              pending: true, // the bank still has to decide on it
              confirmScreenDetails: rules.confirmedRows(data, known),
            })}
          >
            {rules.tables(data)}
            {showsDocuments && (
              <PageSection heading={attachments}>
                <AttachmentsTable numbered label={attachments} rows={data.attachedDocuments ?? []} />
              </PageSection>
            )}
          </Review>
        )}
      </Loaded>
    ),
    { reads: "names" },
  );
