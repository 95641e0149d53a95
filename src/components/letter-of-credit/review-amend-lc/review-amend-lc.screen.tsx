/*
 * Shows an amendment of a letter of credit next to the terms that it changes, either as a plain
 * view or as a review that sends it once it's confirmed. The parameter `data` goes through
 * `readAmended`, whose result holds the letter before and after the amendment and the names to
 * display. Both versions are turned into rows by `termRows` and into tables by `AmendedTables`. On
 * confirmation, `data` itself is sent, not the combined version.
 */
import { reading } from "@/base-models/calls/reading";
import { format, formatCurrency } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Previously } from "@/framework/elements/api/display/change";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { withChanges } from "@/framework/elements/api/display/sections";
import { Review } from "@/framework/elements/api/forms/review";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type Amended, type AskedAmendment, readAmended } from "@/records/letters-of-credit";
import type { LetterOfCreditAmendment } from "@/records/trade-finance";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls } from "@/resources/nls/view-letter-of-credit";
import { initiateAmendment, termRows } from "../amendment";
import { AmendedTables } from "../letter-tables";
import { confirmedRows } from "../rows";

const { labels, heading } = nls;

interface Params {
  /** An amendment that will be sent, that is stored for approval, or that already applies. */
  data: AskedAmendment | LetterOfCreditAmendment;
  /**
   * Only "VIEW" makes a difference here. "approval" and a missing mode both lead to the review.
   */
  mode?: "approval" | "VIEW";
}

/**
 * The `in` test comes first because `id` isn't a member of the whole union. An empty id counts as
 * none, so that the text then names just the letter of credit.
 */
const headed = (data: Params["data"]) =>
  "id" in data && data.id
    ? format(labels.lcNoWithAmendNo, { lcNumber: data.lcId, amendmentNumber: data.id })
    : format(labels.lcNumber, { lcNumber: data.lcId });

/**
 * Returns the rows that the confirm screen repeats. If the amount changes, the new one comes first, and the previous one is marked as such.
 */
function confirmed({ before, names }: Amended, { newAmount, newExpiryDate }: AskedAmendment): SectionedRows {
  // `confirmedRows` reads the bank from `swiftId`, so the advising bank's code is copied there, or
  // null if there's none. The expiry date is already the new one here, but the amount is still the
  // previous one, which the steps below rely on.
  const rows = confirmedRows({ ...before, expiryDate: newExpiryDate, swiftId: before.advisingBankCode ?? null }, names);
  const { amount, currency } = before.amount;
  // Only the number is compared, not the currency. From 1000 to 1000, the six common rows are
  // returned as they are. From 1000 to 1200, there are seven: 1200 comes first, and the usual
  // amount row reads as the previous 1000.
  if (newAmount.amount === amount) return rows;
  // This text replaces the value of the amount row, which is found by its label. `confirmedRows`
  // therefore has to keep using `common.labels.amount`, or the previous amount would appear
  // without its mark.
  const earlier = format(labels.prevValueLabel, { before: formatCurrency(amount!, currency) });
  return [
    { label: labels.newAmount, value: newAmount },
    ...rows.map((row) => (row && "label" in row && row.label === common.labels.amount ? { ...row, value: earlier } : row)),
  ];
}

/** Shows an amendment with the previous values of everything that it changes. */
export default screen(
  ({ params: { data, mode } }: ComponentParams<Params>) =>
    viewModel({ data, isViewed: mode === "VIEW", known: reading(() => readAmended(data)) }),
  ({ data, isViewed, known }) => (
    <Previously value={labels.prevValueLabel}>
      <Loaded reading={known}>
        {(amended) => {
          const { before, after, names } = amended;
          // These rows are put into both lists unchanged, so they never differ between the
          // versions. The narrative belongs to the amendment and not to either version.
          const about = [
            { heading: headed(data) },
            { label: details.labels.beneficiaryName, value: before.counterPartyName },
            { label: details.amendments.narrative, value: data.narrative },
          ];
          // The order matters: the current rows come first and the previous ones second. Both are
          // built with the same function and names, so a difference can only come from the terms.
          const [rows, earlier] = [
            [...about, ...termRows(after, names)],
            [...about, ...termRows(before, names)],
          ];
          const tables = <AmendedTables {...amended} />;
          // The plain view merges the two lists itself with `withChanges`, whereas the review is
          // given both.
          return isViewed ? (
            <>
              <RowSections rows={withChanges(rows, earlier)} />
              {tables}
              <BackButton mt="md" />
            </>
          ) : (
            <Review
              transactionName={heading.initiateLCAmendment}
              banner={heading.amendLC}
              rows={rows}
              before={earlier}
              onConfirm={() => initiateAmendment(data)}
              atEachStatus // the same few rows are repeated while the amendment awaits approval
              confirmation={() => ({ confirmScreenDetails: confirmed(amended, data) })}
            >
              {tables}
            </Review>
          );
        }}
      </Loaded>
    </Previously>
  ),
  {
    heading: ({ data, isViewed }) => (isViewed ? heading.importLCAmendment : headed(data)),
    reads: "known",
  },
);
