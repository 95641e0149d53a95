import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import type { TradeApplication } from "@/records/trade-finance";
import { nls as documents } from "@/resources/nls/document-details";
import { AttachmentsTable } from "./attach-documents";

interface Params<Form> {
  /** What will be sent, or what the bank has kept of it. */
  data: Form;
  mode?: "approval";
}

interface Rules<Form extends TradeApplication, Names, Sent extends Answer> {
  heading: string;
  /** What an approver reads it as. */
  summary: string;
  banner: string;
  /** What the application says by codes, in words. */
  readNames: (data: Form) => Promise<Names>;
  rows: (data: Form, names: Names) => SectionedRows;
  /** The few that the confirm screen repeats while the application waits. */
  confirmedRows: (data: Form, names: Names) => SectionedRows;
  tables: (data: Form) => ReactNode;
  attachments: string;
  send: (data: Form) => Promise<Sent>;
  numberIn: (answer: Sent) => string | null | undefined;
}

/** An application as its maker confirms it and its approver decides on it. */
export const applicationReview = <Form extends TradeApplication, Names, Sent extends Answer>(
  rules: Rules<Form, Names, Sent>,
): Screen<Params<Form>> =>
  screen(
    ({ params: { data, mode }, dashboard }: ComponentParams<Params<Form>>) =>
      viewModel({
        data,
        /** An approver reads that there are none, too. */
        showsDocuments: mode === "approval" || !!data.attachedDocuments?.length,
        attachments: mode === "approval" ? documents.labels.attachedDocuments : rules.attachments,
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
              pending: true, // the bank is to look at it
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
