/*
 * Creates up to ten remitter IDs or ranges of them in one request, all for the same remitter list.
 * The remitter lists are fetched first, since the form offers them as choices and the review looks
 * up the chosen name in them. Each entry is checked on its own for its range and dates, and the
 * entries are then checked against each other by clash. After the review, only the list ID and the
 * entries are sent.
 */
import { format } from "@/base-models/formatters";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { Table } from "@/framework/elements/api/display/table";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { remitterRangeText } from "@/records/remitter-range-text";
import { isRemitterRange, remittersOverlap } from "@/records/remitter-ranges";
import type { RemitterId } from "@/records/virtual-accounts";
import { nls as generic } from "@/resources/nls/generic";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { overviewBy } from "../overview";
import { createRemitterIds, fetchRemitterLists, type NewRemitterIds, newRemitterId, type RemitterList } from "../remitters";
import { nls } from "../virtual-entity-remittance.texts";

/** The maximum that the bank accepts in one request. */
const most = 10;

/**
 * Tells whether any two entries share an ID. Each entry is compared only with those after it, so
 * none meets itself and no pair is checked twice; ten entries take at most 45 comparisons. EAST001
 * to EAST020 followed by EAST020 alone is a clash, while an empty list or a single entry never is.
 */
const clash = (entries: readonly RemitterId[]) =>
  entries.some((one, at) => entries.slice(at + 1).some((other) => remittersOverlap(one, other)));

/** Returns a text with the name of the chosen list. Undefined if none is chosen. */
function nameOf(lists: readonly RemitterList[], id: string): string | undefined {
  const chosen = lists.find(({ remitterListId }) => remitterListId === id);
  // The && passes on undefined for an unknown or empty ID, so the field simply has no help text
  // until a list is chosen.
  return chosen && format(nls.remListName, { value: chosen.remitterListName });
}

interface Request extends NewRemitterIds {
  remitterListName?: string;
}

export default flow({
  transactionName: nls.pageHeader,
  buttons: { review: generic.common.submit, confirm: reviewed.confirm },
  lists: { lists: fetchRemitterLists },
  // remitterIds starts empty, and the rows field insists on at least one entry, so a request
  // without any can't be submitted. The cast gives the empty array its element type.
  initialValues: () => ({ remitterListId: "", remitterIds: [] as RemitterId[] }),
  // The form appears once the lists are loaded. If there are none, an empty state takes its place
  // and the submit button is hidden, because IDs can't be created without a list. Within an entry,
  // the range rule looks at both IDs together, and the date rule objects only if validFrom is
  // later than validTo: 01/01/2040 to 01/01/2040 is a valid single day. The dates compare as text,
  // which works because they are written with the year first.
  fields: (entered, _, { lists }) => (
    <Loaded reading={lists} needed>
      {(known) =>
        known.length ? (
          <FormSection heading={nls.sectionHeader}>
            <SelectField
              label={nls.listId}
              required
              placeholder={nls.listIdPlaceholder}
              help={nameOf(known, entered.remitterListId)}
              options={known.map(({ remitterListId, remitterListName }) => ({
                value: remitterListId,
                label: `${remitterListId} ${remitterListName}`,
              }))}
              {...field(entered, "remitterListId")}
            />
            <RowsField
              label={nls.pageHeader}
              add={nls.addId}
              required={nls.validityMessage}
              max={most}
              help={format(nls.errorMsg, { value: most })}
              rule={(entries) => clash(entries) && nls.duplicateErrorMessage}
              newRow={newRemitterId}
              summary={remitterRangeText}
              {...field(entered, "remitterIds")}
            >
              {(entry) => (
                <>
                  <TextField
                    label={nls.remitterId}
                    required
                    maxLength={20}
                    placeholder={nls.remIdPlaceholder}
                    validator="ALPHANUMERIC"
                    {...field(entry, "remitterId")}
                  />
                  <TextField
                    label={nls.range}
                    help={nls.rangeHelp}
                    maxLength={20}
                    validator="ALPHANUMERIC"
                    rule={() => !isRemitterRange(entry) && nls.noRange}
                    {...field(entry, "remitterIdTo")}
                  />
                  <DateField label={nls.validFrom} required {...field(entry, "validFrom")} />
                  <DateField
                    label={nls.validTo}
                    required
                    rule={(to) => entry.validFrom > to && nls.dateValidityErrorMessage}
                    {...field(entry, "validTo")}
                  />
                  <TextField
                    label={nls.reconcilationInformation}
                    maxLength={80}
                    placeholder={nls.reconcilationInformationPlaceholder}
                    {...field(entry, "reconciliationInformation")}
                  />
                  <TextField label={nls.additionalInfo} maxLength={80} {...field(entry, "additionalInformation")} />
                </>
              )}
            </RowsField>
          </FormSection>
        ) : (
          <EmptyState title={nls.noData}>
            <HideSubmit />
          </EmptyState>
        )
      }
    </Loaded>
  ),
  // Names the two fields explicitly, so anything else that may be added to the form's values stays
  // out of the request until it's added here.
  request: ({ remitterListId, remitterIds }): Request => ({ remitterListId, remitterIds }),
  // Counts entries, not IDs: one range such as EAST001 to EAST020 still gets the text for a single
  // one.
  banner: ({ remitterIds }) => (remitterIds.length > 1 ? nls.bannerMessageMultiple : nls.bannerMessageSingle),
  // The request holds just the ID of the list, so its name is looked up in the fetched lists. If
  // the ID isn't among them, the name is left undefined rather than failing.
  rows: ({ remitterListId }, { lists }) => [
    { label: nls.remittanceListId, value: remitterListId },
    { label: nls.remInfoName, value: lists.find((list) => list.remitterListId === remitterListId)?.remitterListName },
  ],
  // The first column has a key of its own and builds its text from both ends of a range, with the
  // same function as the summary in the form. The other keys are names of fields in the entries.
  details: ({ remitterIds }) => (
    <Table
      label={nls.pageHeader}
      rows={remitterIds}
      columns={[
        { key: "ids", label: nls.remitterId, value: remitterRangeText },
        { key: "validFrom", label: nls.validFrom },
        { key: "validTo", label: nls.validTo },
        { key: "reconciliationInformation", label: nls.reconcilationInformation },
        { key: "additionalInformation", label: nls.additionalInfo },
      ]}
    />
  ),
  // Passes on just these two fields, so a remitterListName in the request isn't sent to the bank.
  send: ({ remitterListId, remitterIds }) => createRemitterIds({ remitterListId, remitterIds }),
  confirmation: {
    successMessage: nls.successMessage,
    actions: [{ label: nls.remittanceActionCardText, opens: "virtual-identifiers-create" }, overviewBy(nls.goToOverview)],
  },
});
