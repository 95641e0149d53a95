/*
 * Defines the step in which the user enters the loan's amount, duration and instructions, and
 * links facilities to draw it on. The first function stores a filled-up record in the
 * application's payload and wraps the fetch of the company's facilities in a reading. `Linking`
 * turns the choice in its table into links with a priority and a percentage, and `wrongWith`
 * checks these as a group. A link keeps only the facility's key, so names and amounts are looked
 * up in the fetched list whenever they're shown.
 */
import { Group, SegmentedControl } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import { bidi } from "@/base-models/formatters";
import { restoreEmpty } from "@/base-models/left-out";
import { totalPercentage } from "@/base-models/money";
import { entered } from "@/components/credit-facility/request-fields";
import { AnyAmount, noAmount } from "@/components/mutual-funds/open-investment-account-train/any-amount";
import { ChoiceTable } from "@/components/trade-finance/choice-table";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Application, segment } from "@/framework/elements/api/forms/segment";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { type Facility, facilityKey, fetchFacilities, flattenFacilities } from "@/records/facilities";
import type { LinkedFacility, LoanApplication } from "../loan-application";
import { nls } from "./texts";

const texts = nls.loadRequirements;

const linkedRows = ({ facilityId, priority, percentage }: LinkedFacility, facilities: readonly Facility[] = []) => {
  // Facilities can be nested, so the list is flattened before the search. If the list hasn't
  // arrived or lacks this facility, the rows fall back to the bare ID and leave the two amounts
  // without a value; priority and percentage come from the link itself and are there regardless.
  const facility = flattenFacilities(facilities).find((one) => facilityKey(one) === facilityId);
  return [
    { label: texts.cardHeading, value: facility ? bidi`${facilityId} – ${facility.lineDescription}` : facilityId },
    { label: texts.facilityAmount, value: facility?.effectiveAmount },
    { label: texts.availableAmount, value: facility?.availableAmount },
    { label: texts.priority, value: priority },
    { label: texts.percentage, value: percentage },
  ];
};

/** Checks the linked facilities: each needs its own priority, and their percentages have to add up to 100. */
function wrongWith(linked: readonly LinkedFacility[]): string | false {
  // Linking is optional, so an empty list is valid and must not reach the check for a total of
  // 100.
  if (!linked.length) return false;
  // A set drops duplicates: priorities 1, 2 and 2 leave two entries for three links, which is an
  // error. Two priorities that are still empty count as equal too.
  if (new Set(linked.map(({ priority }) => priority)).size < linked.length) return texts.samePriority;
  // Shares of 60 and 40 give false, meaning no error; 60 and 30 add up to 90 and give the message.
  // A single linked facility therefore needs 100.
  return totalPercentage(linked.map(({ percentage }) => percentage)) !== 100 && texts.wrongTotal;
}

interface LinkingProps {
  /** An observable record. */
  details: { linkedFacilities: LinkedFacility[] };
  /**
   * Passed as a reading, not as a list, so that `Linking` itself observes the arrival of the
   * facilities.
   */
  facilities: Reading<readonly Facility[]>;
}

/** Selects the company's facilities on which the loan is drawn. */
const Linking = observer(({ details, facilities }: LinkingProps) => {
  // Only affects which rows the table lists. It's kept out of the application and starts at "all"
  // each time the component is mounted.
  const [shown, setShown] = useState<"all" | "selected">("all");
  // Read again at each rendering, because a change in the table replaces the whole array.
  const linked = details.linkedFacilities;
  // Returns the link of a facility, or undefined. It also serves as a test in the filters below.
  // The table's value is filtered from `all`, not from the rows in view, so switching the view
  // doesn't change the choice.
  const linkOf = (facility: Facility) => linked.find(({ facilityId }) => facilityId === facilityKey(facility));
  const all = flattenFacilities(facilities.value ?? []);
  return (
    <div style={{ gridColumn: "1 / -1" }}>
      <Group gap="xs" mb="xs">
        <span>{texts.view}</span>
        <SegmentedControl
          aria-label={texts.view}
          data={[
            { value: "all", label: texts.all },
            { value: "selected", label: texts.selected },
          ]}
          value={shown}
          onChange={(view) => setShown(view as typeof shown)}
        />
      </Group>
      <ChoiceTable<Facility>
        label={texts.linkFacilities}
        options={shown === "all" ? all : all.filter(linkOf)}
        keyOf={facilityKey}
        rule={() => wrongWith(linked)}
        columns={[
          { label: texts.cardHeading, key: "id", value: facilityKey },
          { label: texts.facilityAmount, key: "effectiveAmount" },
          { label: texts.availableAmount, key: "availableAmount" },
        ]}
        value={() => all.filter(linkOf)}
        onChange={(chosen) => {
          // Keeps the existing link objects, so the priorities and percentages already entered
          // survive when another facility is ticked or unticked.
          const kept = linked.filter(({ facilityId }) => chosen.some((facility) => facilityKey(facility) === facilityId));
          // The 0 covers an empty list, for which `Math.max` would return -Infinity. An empty
          // priority counts as 0.
          const last = Math.max(0, ...kept.map(({ priority }) => priority ?? 0));
          const added = chosen.filter((facility) => !linkOf(facility));
          // New links are numbered after the highest priority in use: if 1 and 3 are kept, two
          // more get 4 and 5. Counting the links instead would give 3 again and break the rule
          // that priorities differ. The percentage starts empty, so the user has to divide the 100
          // anew.
          details.linkedFacilities = [
            ...kept,
            ...added.map((facility, at) => ({ facilityId: facilityKey(facility), priority: last + at + 1, percentage: null })),
          ];
        }}
      />
      {linked.map((link) => (
        <FormSection key={link.facilityId} heading={`${texts.cardHeading} ${link.facilityId}`}>
          <NumberField label={texts.priority} required min={1} {...field(link, "priority")} />
          <NumberField label={texts.percentage} required min={1} max={100} {...field(link, "percentage")} />
        </FormSection>
      ))}
    </div>
  );
});

/** Fields for the amount and duration of the loan, and for the facilities on which it's drawn. */
export default segment(
  ({ rootModel }: ComponentParams<object, Application<LoanApplication>>) => {
    const { payload } = rootModel.productData;
    // The empty list lets `Linking` read and search the links without checking for their absence,
    // and `noAmount()` provides the object that `AnyAmount` is handed directly.
    payload.loanRequirements = restoreEmpty(payload.loanRequirements, {
      loanAmount: noAmount(),
      tenure: { years: null, months: null },
      instructions: "",
      linkedFacilities: [],
    });
    // The party ID is read from the payload when the fetch runs, not when this step is set up;
    // it's undefined if the application names no party.
    return viewModel({
      details: payload.loanRequirements,
      facilities: reading(() => fetchFacilities(payload.partyDemographics?.partyId)),
    });
  },
  {
    reads: "facilities",
    // The note about missing facilities appears only once an empty list has arrived. Until then
    // `value` is undefined, the comparison is false, and `Linking` is rendered with the unfinished
    // reading.
    fields: ({ details, facilities }) => (
      <>
        <FormSection heading={texts.loanAmountDetails} help={texts.loanAmountDetailsDiscription}>
          <AnyAmount label={texts.amountNeeded} placeholder={texts.loanAmount} required value={details.loanAmount} />
          <TenureField label={texts.durationOfLoan} required parts={["years", "months"]} {...field(details, "tenure")} />
          <TextArea
            label={texts.specificInstruction}
            placeholder={texts.specificInstructionDescription}
            maxLength={400}
            {...field(details, "instructions")}
          />
        </FormSection>
        <FormSection heading={texts.linkFacilities} help={texts.youCanFacilitiesAvailable}>
          {facilities.value?.length === 0 ? <p>{texts.noFacilitiesAvailable}</p> : <Linking details={details} facilities={facilities} />}
        </FormSection>
      </>
    ),
    // Each link gets a heading with its facility's ID, so `slice(1)` drops the first of its rows,
    // which would name the facility again. That ties this line to the order of the rows in
    // `linkedRows`.
    rows: ({ details, facilities }) => [
      { label: texts.amountNeeded, value: entered(details.loanAmount) },
      { label: texts.durationOfLoan, value: tenureText(details.tenure) },
      { label: texts.specificInstruction, value: details.instructions },
      ...details.linkedFacilities.flatMap((linked) => [
        { heading: `${texts.cardHeading} ${linked.facilityId}` },
        ...linkedRows(linked, facilities.value).slice(1),
      ]),
    ],
  },
);
