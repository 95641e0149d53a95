/*
 * Shows one issued guarantee, with a section for each of its aspects. The guarantee and its names
 * are read together first, and everything inside `Loaded` is built from that result. The
 * amendments are read separately, by their own component. The view model holds the open section
 * and the document changes, so both outlast the drawing of a single section. When a request comes
 * back through `again`, the screen starts on the documents section with those changes filled in;
 * otherwise it starts on the details.
 */
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { device } from "@/base-models/device";
import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { ContractDocumentUpdate, DocumentedPlace } from "@/records/trade-contracts";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { nls as letters } from "@/resources/nls/view-letter-of-credit";
import { contractStanding, contractStatuses } from "../../trade-finance/contract-search";
import { AdviceSection, ChargesSection, SwiftSection } from "../../trade-finance/contract-sections";
import { ContractView } from "../../trade-finance/contract-view";
import { DocumentChanges } from "../../trade-finance/document-changes";
import { DocumentsSection } from "../../trade-finance/documents-section";
import { nls as parties } from "../bank-guarantee-parties.texts";
import { ConditionsTable } from "../conditions-table";
import { fetchAmendments, fetchGuarantee, readGuaranteeNames } from "../model";
import { guaranteeRows } from "../rows";
import { nls } from "../view-bank-guarantee.texts";

const { leftMenu } = nls;

/**
 * Fills the placeholder in the text: the id "G1" gives "Guarantee Number G1". Both the screen's
 * heading and the small-screen header use it, so they read the same.
 */
const headingOf = (id: string) => format(nls.labels.guaranteeNumber, { guaranteeNumber: id });

/** The page headings for sections on small screens, where no menu next to the section shows its name. */
const phoneHeadings: Record<string, string> = {
  amendments: leftMenu.amendments,
  documents: leftMenu.viewAttachedDocuments,
  charges: leftMenu.charges,
  swift: leftMenu.viewSwiftMessages,
  advice: leftMenu.viewAdvice,
};
const { amendments } = parties;

/**
 * Being a component of its own, it can use the reading hook, which a plain `content` function of a
 * section shouldn't call. The read belongs to this section and so doesn't hold up the details.
 */
const AmendmentsSection = observer(({ id }: { id: string }) => {
  const found = useReading(() => fetchAmendments(id));
  return (
    <PageSection heading={leftMenu.amendments}>
      <Table
        label={amendments.amendmentTable}
        rows={found}
        empty={errors.messages.noAmendmentsForGuarantee}
        columns={[
          {
            label: amendments.amendmentNumber,
            key: "id",
            // This `id` is the amendment's number and hides the guarantee's `id` from the
            // component's props, which the read above uses.
            value: ({ id }) => format(letters.amendments.amendmentNo, { amendmentNumber: id }),
          },
          { label: amendments.dateOfAmendment, key: "amendmentDate" },
          { label: amendments.newGuaranteeAmount, key: "newAmount" },
          { label: amendments.newExpiryDate, key: "newExpiryDate" },
          { label: amendments.narrative, key: "narrative" },
        ]}
      />
    </PageSection>
  );
});

interface Params {
  /**
   * The guarantee's number. It's enough for the heading, which therefore doesn't have to wait for
   * the read.
   */
  id: string;
  /** The changed documents in a request that was sent back. */
  again?: ContractDocumentUpdate;
}

/** Shows an issued guarantee in sections, such as its details, amendments and charges. */
export default screen(
  ({ params: { id, again }, dashboard }: ComponentParams<Params>) =>
    viewModel({
      id,
      section: again ? "documents" : "details",
      changes: new DocumentChanges(again),
      guarantee: reading(async () => {
        // The names are looked up from the ids within the guarantee, so this read must finish
        // first. Both are returned as one result, so the rows are never drawn with a guarantee
        // whose names are still being read. If either call throws, the whole reading fails.
        const guarantee = await fetchGuarantee(id);
        return { guarantee, names: await readGuaranteeNames(guarantee) };
      }),
      // Relies on `this` being the view model, so it must be called as its method and not be
      // passed on by itself.
      opened() {
        this.changes.guard(dashboard);
      },
    }),
  (vm, dashboard) => (
    <Loaded reading={vm.guarantee}>
      {({ guarantee, names }) => {
        // The documents, charges, messages and advice sections share this object, so they all
        // refer to the same contract. Its id comes from the guarantee that was read, not from the
        // screen's parameter.
        const contract: DocumentedPlace = { kind: "bankguarantees", id: guarantee.bgId };
        const { beneName, contractAmount } = guarantee;
        return (
          <ContractView
            label={leftMenu.viewBGDetails}
            {...field(vm, "section", (section) => {
              // Only small screens rename the header. "charges" gives "Charges", while "details"
              // has no entry in `phoneHeadings` and so falls back to the guarantee's number. That
              // fallback also restores the number when the user returns to the details from
              // another section.
              if (device.small) dashboard.headerName = phoneHeadings[section] ?? headingOf(vm.id);
            })}
            sections={[
              {
                id: "details",
                label: leftMenu.viewBGDetails,
                // The status and date of issue exist only for an issued guarantee, so they're
                // added here and not in `guaranteeRows`. They stand before its first heading and
                // thus above the parties section.
                content: () => (
                  <>
                    <RowSections
                      rows={[
                        { label: common.labels.status, value: contractStanding(guarantee), options: contractStatuses },
                        { label: nls.labels.dateOfIssue, value: guarantee.issueDate },
                        ...guaranteeRows(guarantee, names),
                      ]}
                    />
                    <ConditionsTable conditions={guarantee.bankGuaranteeContract} />
                  </>
                ),
              },
              { id: "amendments", label: leftMenu.amendments, content: () => <AmendmentsSection id={guarantee.bgId} /> },
              {
                id: "documents",
                label: leftMenu.viewAttachedDocuments,
                // The changes come from the view model, so leaving this section and returning
                // doesn't start them afresh. `fixed` is true for every status other than
                // "AUTHORIZED", including a missing one.
                content: () => (
                  <DocumentsSection
                    contract={contract}
                    documents={guarantee.attachedDocuments}
                    changes={vm.changes}
                    fixed={guarantee.authStatus !== "AUTHORIZED"}
                    about={{ beneName, contractAmount }}
                    transactionName={nls.labels.docForGuarantee}
                    numberIn={({ bankGuarantee }: Answer<{ bankGuarantee?: { bgId: string } }>) => bankGuarantee?.bgId}
                  />
                ),
              },
              { id: "charges", label: leftMenu.charges, content: () => <ChargesSection contract={contract} /> },
              { id: "swift", label: leftMenu.viewSwiftMessages, content: () => <SwiftSection contract={contract} /> },
              { id: "advice", label: leftMenu.viewAdvice, content: () => <AdviceSection contract={contract} /> },
            ]}
          />
        );
      }}
    </Loaded>
  ),
  { heading: ({ id }) => headingOf(id), reads: "guarantee" },
);
