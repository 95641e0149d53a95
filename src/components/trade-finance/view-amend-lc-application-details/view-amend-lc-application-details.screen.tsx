/*
 * Loads an amendment together with the letter of credit before and after it, and shows the terms
 * with their earlier values. The screen has two modes. Opened with a stored decision in `data`,
 * it's a review of that decision; otherwise it offers to accept or reject, as long as the
 * amendment has no answer yet. Both modes share the rows, the tables and the confirmation rows
 * from `confirmed`, so the customer and the approver see the same facts. An answer is sent by
 * `answerAmendment`.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { termRows } from "@/components/letter-of-credit/amendment";
import { AmendedTables } from "@/components/letter-of-credit/letter-tables";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Previously } from "@/framework/elements/api/display/change";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { optionsOf } from "@/framework/elements/api/display/options";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { withChanges } from "@/framework/elements/api/display/sections";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { Review } from "@/framework/elements/api/forms/review";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type Amended, fetchAmendment, readAmended } from "@/records/letters-of-credit";
import type { LetterOfCreditAmendment } from "@/records/trade-finance";
import { nls as instructions } from "@/resources/nls/instruction-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls } from "@/resources/nls/view-letter-of-credit";

const { labels, heading, resolution } = nls;

/**
 * The codes are taken from the keys of the texts, so a code without a label doesn't compile.
 */
type Resolution = keyof typeof resolution;

/**
 * The ids arrive either directly or inside `data`, depending on how the screen is opened.
 */
interface Params {
  lcId: string;
  amendmentId: string;
  /** The customer's decision, as stored at the bank, if it's opened for approval. */
  data?: { lcId: string; amendmentId: string; customerAcceptanceStatus: Resolution };
}

/**
 * Used both to send the answer and to look for one that awaits approval, so the two can't drift
 * apart. Here {id} is the number of the amendment, not of the letter.
 */
const acceptance = { url: "letterofcredits/{lcId}/amendments/{id}/acceptance" } as const;

/**
 * The body combines two sources: the other party's name comes from the letter as it was, and the
 * amount from the amendment. The ids go into the address only.
 */
const answerAmendment = (
  { lcId, id, newAmount }: LetterOfCreditAmendment,
  { before: { counterPartyName } }: Amended,
  status: Resolution,
): Promise<Answer> =>
  baseService.add(
    {
      ...acceptance,
      body: { customerAcceptanceStatus: status, counterPartyName, newAmount },
    },
    { lcId, id },
  );

/**
 * Returns the rows that the confirm screen repeats. If the letter of credit has no remarks, the amendment's narrative takes their place.
 */
function confirmed({ lcId, newAmount, narrative }: LetterOfCreditAmendment, { before }: Amended, status: Resolution): SectionedRows {
  // With no remarks and the narrative "Later shipment", the remarks row shows "Later shipment" and
  // the narrative row gets an empty value, so the text isn't given twice. With remarks present,
  // each text has its own row.
  const { remarks, counterPartyName } = before;
  return [
    { label: labels.lcNo, value: lcId },
    { label: common.labels.amount, value: newAmount },
    { label: labels.resolution, value: status, options: optionsOf(resolution) },
    { label: details.labels.applicantName, value: counterPartyName },
    { label: instructions.labels.remarks, value: remarks || narrative },
    { label: details.amendments.narrative, value: remarks && narrative },
  ];
}

/** Shows an amendment to an export letter of credit, which the customer accepts or rejects. */
export default screen(
  ({ params }: ComponentParams<Partial<Params>>) => {
    // The stored ids take precedence when there is `data`. The cast holds only if the caller
    // passes both ids in one of the two places, as all parameters are declared optional.
    const { lcId, amendmentId } = (params.data ?? params) as Params;
    return viewModel({
      decided: params.data?.customerAcceptanceStatus,
      found: reading(async () => {
        // The two reads can't run side by side, since the second one needs the amendment. They are
        // returned as one value, so the screen never has one without the other.
        const amendment = await fetchAmendment(lcId, amendmentId, "Export");
        return { amendment, amended: await readAmended(amendment) };
      }),
    });
  },
  (vm) => (
    <Previously value={labels.prevValueLabel}>
      <Loaded reading={vm.found}>
        {({ amendment, amended }) => {
          const { before, after, names } = amended;
          const { lcId, id, customerAcceptanceStatus: answered } = amendment;
          // A decision that is opened for approval counts before the one recorded on the
          // amendment, which may not have an answer yet. The heading includes the status only if
          // either exists.
          const answer = vm.decided ?? answered;
          const numbers = { lcNumber: lcId, amendmentNumber: id };
          // These rows go unchanged into both lists below, so a comparison can find differences
          // only in the terms.
          const about: SectionedRows = [
            {
              heading: answer
                ? format(labels.lcNoWithAmendNoStatus, { ...numbers, status: resolution[answer] })
                : format(labels.lcNoWithAmendNo, numbers),
            },
            { label: labels.resolution, value: answer, options: optionsOf(resolution) },
            { label: details.labels.applicantName, value: before.counterPartyName },
            { label: details.amendments.narrative, value: amendment.narrative },
          ];
          // Both lists are built by the same function with the same names, from the letter after
          // and before the amendment, so that their rows correspond.
          const [rows, earlier] = [
            [...about, ...termRows(after, names)],
            [...about, ...termRows(before, names)],
          ];
          const tables = <AmendedTables {...amended} />;
          // Copied into a constant because TypeScript keeps the check below valid inside the
          // `confirmation` callback only for a constant, not for a property of `vm`.
          const { decided } = vm;
          // A decision under review is shown without the accept and reject buttons, as it has
          // already been made.
          if (decided)
            return (
              <Review
                transactionName={heading.customerAcceptance}
                rows={rows}
                before={earlier}
                atEachStatus
                confirmation={() => ({ confirmScreenDetails: confirmed(amendment, amended, decided) })}
              >
                {tables}
              </Review>
            );
          // Without a stored decision, the changes are marked in plain rows. The buttons disappear
          // once the amendment has an answer, leaving only the way back. Rejecting is the choice
          // that is marked as final.
          return (
            <>
              <PendingApproval endpoint={[acceptance, amendment]} />
              <RowSections rows={withChanges(rows, earlier)} />
              {tables}
              <Group mt="md">
                {!answered &&
                  (["ACCEPT", "REJECT"] as const).map((status) => (
                    <ConfirmAction
                      key={status}
                      size="md"
                      variant={status === "ACCEPT" ? "filled" : "default"}
                      label={resolution[status]}
                      transactionName={heading.customerAcceptance}
                      final={status === "REJECT"}
                      question={format(labels.lcNoWithAmendNo, numbers)}
                      atEachStatus // the same few rows are repeated while the decision awaits approval
                      confirmation={() => ({ confirmScreenDetails: confirmed(amendment, amended, status) })}
                      onClick={() => answerAmendment(amendment, amended, status)}
                    />
                  ))}
                <BackButton />
              </Group>
            </>
          );
        }}
      </Loaded>
    </Previously>
  ),
  { heading: heading.exportLCAmendment, reads: "found" },
);
