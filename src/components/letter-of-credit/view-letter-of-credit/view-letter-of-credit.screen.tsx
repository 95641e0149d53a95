/*
 * Fetches one letter of credit and shows it as a list of sections. The view model's reading gets
 * the letter and then its names, and `Loaded` passes both to the function that builds the
 * sections. The section in view is a field of the view model, so it can start from a parameter.
 * One `DocumentChanges` object is shared by the guard set on opening and the documents section.
 * The letter's type decides whether guarantees are listed and whose name accompanies the
 * documents.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchLetter, readLetterNames } from "@/records/letters-of-credit";
import type { ContractDocumentUpdate, DocumentedPlace } from "@/records/trade-contracts";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls } from "@/resources/nls/view-letter-of-credit";
import { contractStanding, contractStatuses } from "../../trade-finance/contract-search";
import { AdviceSection, ChargesSection, SwiftSection } from "../../trade-finance/contract-sections";
import { ContractStages } from "../../trade-finance/contract-stages";
import { ContractView } from "../../trade-finance/contract-view";
import { DocumentChanges } from "../../trade-finance/document-changes";
import { DocumentsSection } from "../../trade-finance/documents-section";
import { nls as letter } from "../initiate-lc.texts";
import { LetterTables } from "../letter-tables";
import { letterRows } from "../rows";
import { AmendmentsSection, BanksSection, BillsSection, GuaranteesSection } from "./sections";

const { leftMenu } = nls;
/**
 * These display texts also serve as the keys of `lists` below, so two stages with the same text
 * would overwrite each other's tables.
 */
const stages = letter.heading;

interface Params {
  /**
   * The heading takes the letter's number from here, not from the loaded letter.
   */
  id: string;
  /** The section that is shown first. By default, it's the details. */
  section?: "amendments" | "bills" | "documents";
  /** The changed documents in a request that was sent back. */
  again?: ContractDocumentUpdate;
}

/** Shows an issued letter of credit in sections, such as its details, amendments and bills. */
export default screen(
  ({ params: { id, section, again }, dashboard }: ComponentParams<Params>) =>
    viewModel({
      id,
      section: section ?? "details",
      changes: new DocumentChanges(again),
      letter: reading(async () => {
        // The names are looked up from the fetched letter, so the calls can't run side by side. If
        // this one fails, no names are requested.
        const lc = await fetchLetter(id);
        return { lc, names: await readLetterNames(lc) };
      }),
      opened() {
        // This must be the object that the documents section receives. A second one would guard a
        // different set of changes from the one shown there.
        this.changes.guard(dashboard);
      },
    }),
  (vm) => (
    <Loaded reading={vm.letter}>
      {({ lc, names }) => {
        // Identifies the letter for the sections that aren't specific to letters of credit:
        // documents, charges, SWIFT messages and advice. The others work from `lc` itself.
        const contract: DocumentedPlace = { kind: "letterofcredits", id: lc.id };
        // For other types, the guarantee entry in `sections` is `false` instead of an object, so
        // `ContractView` has to accept such gaps.
        const isImport = lc.lcType === "Import";
        return (
          <ContractView
            label={leftMenu.viewLCDetails}
            {...field(vm, "section")}
            sections={[
              {
                id: "details",
                label: leftMenu.viewLCDetails,
                // Content is given as a function, so its elements are created when it's called,
                // not while the list is built.
                content: () => (
                  <ContractStages
                    rows={letterRows(lc, names, [
                      { label: nls.labels.lcStatus, value: contractStanding(lc), options: contractStatuses },
                      { label: details.labels.issueDate, value: lc.issueDate },
                    ])}
                    lists={{
                      [stages.lcDetails]: <LetterTables lc={lc} stage="details" />,
                      [stages.shipmentDetails]: <LetterTables lc={lc} stage="shipment" />,
                      [stages.documents]: <LetterTables lc={lc} stage="documents" />,
                    }}
                  />
                ),
              },
              { id: "amendments", label: leftMenu.amendments, content: () => <AmendmentsSection lc={lc} /> },
              { id: "bills", label: leftMenu.bills, content: () => <BillsSection lc={lc} /> },
              {
                id: "documents",
                label: leftMenu.viewAttachedDocuments,
                // `fixed` is true just for an import letter with a status other than `AUTHORIZED`;
                // an export letter gives false whatever its status. The applicant may be missing
                // from `names`, which leaves the counterparty's name undefined.
                content: () => (
                  <DocumentsSection
                    contract={contract}
                    documents={lc.attachedDocuments}
                    changes={vm.changes}
                    fixed={isImport && lc.authStatus !== "AUTHORIZED"}
                    about={{
                      counterPartyName: isImport ? lc.counterPartyName : names.applicant?.personalDetails.fullName, // the beneficiary
                      amount: lc.amount,
                    }}
                    transactionName={documentTexts.labels.docForLC}
                    numberIn={({ letterOfCredit }: Answer<{ letterOfCredit?: { id: string } }>) => letterOfCredit?.id}
                  />
                ),
              },
              isImport && { id: "guarantee", label: leftMenu.guarantee, content: () => <GuaranteesSection lc={lc} /> },
              { id: "charges", label: leftMenu.charges, content: () => <ChargesSection contract={contract} /> },
              { id: "swift", label: leftMenu.viewSwiftMessages, content: () => <SwiftSection contract={contract} /> },
              { id: "advice", label: leftMenu.viewAdvice, content: () => <AdviceSection contract={contract} /> },
              { id: "banks", label: leftMenu.banks, content: () => <BanksSection lc={lc} /> },
            ]}
          />
        );
      }}
    </Loaded>
  ),
  { heading: ({ id }) => format(nls.labels.lcNumber, { lcNumber: id }), reads: "letter" },
);
