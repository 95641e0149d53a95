/*
 * Reads the user's customers and credit lines on opening, then lets the user narrow the lines to
 * one company or open one of them. The chosen partyId decides which lines are read, and the
 * overall limit is the total of the lines on display. The customers serve twice: as options of the
 * field and as a source of names for lines that come without one. Opening a line fetches its
 * details and hands them to the next screen.
 */
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { format, joinTexts } from "@/base-models/formatters";
import { totalsOf } from "@/base-models/money";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { CreditLine } from "@/records/credit-lines";
import { fetchTradeCustomers } from "@/records/trade-parties";
import { allParties, fetchCreditLimits, fetchLineLimit } from "../credit-lines";
import { nls } from "./texts";

const { labels } = nls;

/** Lists the credit lines of the user's companies and their utilisation. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      partyId: allParties,
      customers: reading(fetchTradeCustomers),
      lines: reading(fetchCreditLimits),
      // Starts both reads, but returns only that of the lines, so the caller doesn't wait for the
      // customers. Their names and options appear once they arrive.
      opened() {
        this.customers.readOnce();
        return this.read();
      },
      // Uses partyId as it is at the time of the call, so a new choice has to be stored before
      // choose runs.
      read() {
        return this.lines.read(this.partyId);
      },
      choose() {
        this.lines.clear(); // otherwise, the previous company's credit lines would be shown until the bank responds
        return this.read();
      },
      /** Returns the name of the company that has the credit line. Some banks don't return it with the line. */
      nameOf({ partyId, partyName }: CreditLine) {
        // Only a null or undefined partyName leads to the search among the customers; an empty one
        // is kept. The result is undefined while the customers have no value or if none has the
        // line's party ID. The table gets this method as a bare function, so it relies on the view
        // model to bind "this".
        return partyName ?? this.customers.value?.find(({ value }) => value === partyId.value)?.name;
      },
      // Asks with the line's own party ID instead of the chosen one, which may be ALL, a value
      // that fetchLineLimit would send unchanged. The details are fetched before the change of
      // screen because view-line-limit takes them as a parameter and doesn't read them itself.
      open: (line: CreditLine) =>
        readThen(
          () => fetchLineLimit(line.partyId.value, line.lineId),
          (lineLimitDetails) => dashboard.loadComponent("view-line-limit", { lineLimitDetails }),
        ),
    }),
  (vm) => (
    <>
      <FormSection>
        <SelectField
          label={labels.partyId}
          required
          options={optionsFrom(vm.customers, (customers) => [
            { value: allParties, label: labels.all },
            ...customers.map(({ value, displayValue, name }) => ({ value, label: joinTexts([displayValue, name], " ") })),
          ])}
          {...field(vm, "partyId", vm.choose)}
        />
      </FormSection>
      <Loaded reading={vm.lines}>
        {(lines) => (
          <>
            <RowSections rows={[{ label: labels.overallLimit, value: totalsOf(lines.map(({ lineAmount }) => lineAmount)) }]} />
            <Table
              label={nls.heading.lineLimit}
              rows={lines}
              columns={[
                { label: labels.lineId, key: "lineId", value: (line) => format(nls.lineId, line) },
                { label: labels.customerName, key: "partyName", value: vm.nameOf },
                { label: labels.expiryDate, key: "expiryDate", value: ({ expiryDate }) => expiryDate ?? labels.notApplicable },
                { label: labels.lineAmount, key: "lineAmount" },
                { label: labels.utilizedAmount, key: "utilizedAmount" },
                { label: labels.outstandingAmount, key: "outstandingAmount" },
              ]}
              details={(line) => (
                <Rows
                  rows={[
                    { label: labels.mainLine, value: format(nls.lineName, line) },
                    { label: labels.startDate, value: line.startDate },
                    { label: labels.revolvingValues, value: labels[`${line.revolving}`] },
                  ]}
                />
              )}
              onOpen={vm.open}
            />
          </>
        )}
      </Loaded>
    </>
  ),
  { heading: nls.heading.lineLimit },
);
