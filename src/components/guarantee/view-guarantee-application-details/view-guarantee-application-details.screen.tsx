import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Guarantee } from "@/records/trade-finance";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { AttachmentsTable } from "../../trade-finance/attach-documents";
import { nls } from "../../trade-finance/view-application.texts";
import { ConditionsTable } from "../conditions-table";
import { readGuaranteeNames } from "../model";
import { guaranteeRows } from "../rows";

/** Shows an application for a guarantee as it was sent. */
export default screen(
  ({ params: { guaranteeDetails: guarantee } }: ComponentParams<{ guaranteeDetails: Guarantee }>) =>
    viewModel({ guarantee, names: reading(() => readGuaranteeNames(guarantee)) }),
  ({ guarantee, names }) => (
    <Loaded reading={names}>
      {(known) => (
        <>
          <RowSections rows={guaranteeRows(guarantee, known)} />
          <ConditionsTable conditions={guarantee.bankGuaranteeContract} />
          <PageSection heading={documentTexts.labels.attachedDocuments}>
            <AttachmentsTable numbered rows={guarantee.attachedDocuments ?? []} />
          </PageSection>
        </>
      )}
    </Loaded>
  ),
  { heading: nls.guaranteeSummary, reads: "names" },
);
