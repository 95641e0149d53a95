/*
 * Builds the search screens for import and export letters from one description, which
 * `contractSearch` turns into a form and a table of results. The direction decides which party
 * comes first, whether a row can show what was drawn under the letter, and which letters are
 * searched or downloaded. One criteria object links it all: the fields write to it, and the search
 * and the download read it.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { Screen } from "@/framework/screen";
import { type LetterCriteria, type LetterDirection, type ListedLetter, searchLetters } from "@/records/letters-of-credit";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls } from "@/resources/nls/view-letter-of-credit";
import { AmountFields, contractSearch, contractStatuses } from "../trade-finance/contract-search";
import { downloadLetters } from "./issued";

const { labels } = nls;

/**
 * The text for "expired" is stored among the drawing statuses but is taken out here, so that it
 * isn't offered as one of them. It serves as an expiry status and as a note in the table instead.
 */
const { expired, ...drawn } = nls.drawingStatusArray;
const drawingStatuses = optionsOf(drawn);
/**
 * Added last, so it closes the list of choices.
 */
const expiryStatuses = optionsOf({ ...nls.expiryStatusArray, expired });

interface Texts {
  heading: string;
  table: string;
}

/** Creates the search for import or export letters of credit. Each result opens its details. */
export const letterSearch = (direction: LetterDirection, { heading, table }: Texts): Screen => {
  // Users recognise a letter of credit by the party on the other side, so that one comes first.
  const sides = [
    { key: "beneName", label: details.labels.beneficiaryName },
    { key: "applicantName", label: details.labels.applicantName },
  ] as const;
  // For imports `other` is the beneficiary and `own` the applicant; for exports it is the reverse.
  // Each entry serves as a search field, and `other` also as a column, so its key must exist both
  // in the criteria and in the listed letter.
  const [other, own] = direction === "Import" ? sides : [sides[1], sides[0]];
  return contractSearch<LetterCriteria, ListedLetter>({
    heading,
    label: table,
    // A function and not a constant, so that each call yields a fresh object and the fields of one
    // search can't alter another. Texts start as empty strings, amounts as null, since 0 would be
    // a real limit.
    criteria: () => ({
      lcNumber: "",
      applicantName: "",
      beneName: "",
      lcStatus: "",
      drawingStatus: "",
      expiryStatus: "",
      fromAmount: null,
      toAmount: null,
    }),
    // Takes the same criteria and direction as the download below, so a new criterion reaches both
    // without further code here.
    search: (criteria) => searchLetters(direction, criteria),
    download: (criteria) => downloadLetters(direction, criteria),
    // Only the number and the other party are asked for at once. The user's own side follows under
    // the further options, as it tells the letters apart less well.
    fields: (criteria) => (
      <>
        <TextField label={labels.lcNo} {...field(criteria, "lcNumber")} />
        <TextField label={other.label} {...field(criteria, other.key)} />
      </>
    ),
    more: (criteria) => (
      <>
        <TextField label={own.label} {...field(criteria, own.key)} />
        <SelectField label={labels.lcStatus} options={contractStatuses} {...field(criteria, "lcStatus")} />
        <SelectField label={labels.lcDrawingStatus} options={drawingStatuses} {...field(criteria, "drawingStatus")} />
        <SelectField label={labels.expiryStatus} options={expiryStatuses} {...field(criteria, "expiryStatus")} />
        <AmountFields criteria={criteria} />
      </>
    ),
    owner: own,
    order: { key: "expiryDate", descending: true },
    columns: [
      { key: "id", label: labels.lcNo },
      other,
      { key: "amount", label: details.labels.lcAmount },
      { key: "outstandingAmount", label: labels.outstandingAmount },
      { key: "expiryDate", label: details.labels.expiryDate },
      { key: "contractStatus", label: labels.lcStatus, options: contractStatuses },
      {
        key: "drawingStatus",
        label: labels.lcDrawingStatus,
        // Yields one or two lines: the text of the drawing status, and below it the note for an
        // expired letter. For other letters the second entry is `false`, which stands for no line.
        value: ({ drawingStatus, expiryStatus }) => [drawn[drawingStatus], expiryStatus === "expired" && expired],
      },
    ],
    details: direction === "Export" ? (letter) => <Availments letter={letter} /> : undefined,
    // Only the id is passed on; the row itself isn't handed to the details screen.
    onOpen: ({ id }, dashboard) => dashboard.loadComponent("view-letter-of-credit", { id }),
  });
};

/**
 * Shows what was drawn under an export letter. A letter without `availments` gets an empty table.
 * The total is taken from the letter as it stands and isn't added up from the rows, so the two
 * agree only if the data does.
 */
const Availments = ({ letter: { availments, totalAvailment } }: { letter: ListedLetter }) => (
  <PageSection heading={labels.availments}>
    <Table
      label={labels.availments}
      rows={availments ?? []}
      columns={[
        { key: "availmentId", label: labels.availment },
        { key: "availmentDate", label: common.labels.date },
        { key: "description", label: labels.description },
        { key: "availmentAmount", label: common.labels.amount },
      ]}
    />
    <Rows rows={[{ label: labels.TotalAmount, value: totalAvailment }]} />
  </PageSection>
);
