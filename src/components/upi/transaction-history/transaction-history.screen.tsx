/*
 * Searches the customer's UPI transactions and lists them with the other party's name and picture.
 * On opening, the choices for the filter are loaded first, because the default period depends on
 * the date that comes with them; then a first search runs without a click. Later searches start
 * from the form and use the same filter object. The loaded addresses serve a second purpose: they
 * tell whether a transaction's money came in or went out.
 */
import { observable } from "mobx";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { addMonths } from "@/base-models/dates";
import { showMessages } from "@/base-models/messages";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { screen, viewModel } from "@/framework/screen";
import { fetchPeriodDate } from "@/records/business-day";
import { nls as generic } from "@/resources/nls/generic";
import { fetchUpiPayees, fetchVpas } from "../upi";
import { nls as upi } from "../upi.texts";
import { splitBillName } from "../vpa-fields";
import { fetchHistory, type UpiTransaction } from "./model";
import { nls } from "./texts";

const { PendingRequests: labels } = nls;

/**
 * The select fields work with the text "all", whereas the search expects null for no restriction.
 * The function chosen translates between them.
 */
const all = { value: "all", label: nls.all };
/**
 * Puts the entry for all values first, then turns codes into options. A list of two codes gives
 * three options.
 */
const withAll = (entries: readonly Enumerated[]) => [all, ...entries.map(({ code, description }) => ({ value: code, label: description }))];
/**
 * Maps "all" to null and leaves other values alone.
 */
const chosen = (value: string) => (value === all.value ? null : value);

/**
 * The four calls run at the same time. If one of them fails, the whole reading fails, as the form
 * needs all of the results.
 */
const fetchChoices = async () => {
  const [date, vpas, types, statuses] = await Promise.all([
    fetchPeriodDate(),
    fetchVpas(),
    enumeration("transferType/UPI"),
    enumeration("transferStatus/UPI"),
  ]);
  // The list of addresses always starts with the entry for all, so a customer without an address
  // has a list of length 1, not 0. The checks on the length below rely on this.
  return { date, vpas: [all, ...vpas.map(({ id }) => ({ value: id, label: id }))], types: withAll(types), statuses: withAll(statuses) };
};

/** All transfers and requests for money that involve the customer's UPI addresses. */
export default screen(
  () => {
    const vm = viewModel({
      filter: observable({ vpaId: "all", status: "all", type: "all", startDate: "", endDate: "" }),
      choices: reading(fetchChoices),
      history: reading(fetchHistory),
      payees: reading(fetchUpiPayees),
      async opened() {
        // Choices that are already loaded mean that the screen was opened before. Returning here
        // keeps the filter and the results as they are.
        if (vm.choices.value) return;
        // This isn't awaited, since the beneficiaries only supply pictures and the search can go
        // ahead without them.
        vm.payees.read();
        await vm.choices.readValue();
        // Without loaded choices the date falls back to an empty text, and the method ends before
        // it searches.
        const { date, vpas } = vm.choices.value ?? { date: "", vpas: [] };
        if (!date) return;
        // Only the entry for all is there, so there is nothing to search for. The table is left
        // out in this case too.
        if (vpas.length === 1) return showMessages(null, [upi.errorMessageNoVpaId]);
        // The default period is the month up to the loaded date: for 15 March it starts on 15
        // February. Both dates must be set before the search, which reads them from the filter.
        vm.filter.endDate = date;
        vm.filter.startDate = addMonths(date, -1);
        await vm.search();
      },
      // Returns the promise of the reading, so that callers can wait for the result.
      search() {
        const { vpaId, status, type, startDate, endDate } = vm.filter;
        const filter = { vpaId: chosen(vpaId), transactionStatus: chosen(status), transactionType: chosen(type), startDate, endDate };
        return vm.history.read(filter);
      },
      /** Returns the other party of a transaction: the payer if one of the customer's own addresses received the money, else the payee. */
      otherOf({ creditVpaId, debitVpaId, payeeName, payerName }: UpiTransaction) {
        // If the credit address is among the customer's own, the money came in and the other party
        // is the payer, shown by address if the name is missing. A transaction without a credit
        // address matches nothing and is treated as outgoing.
        const isOwn = vm.choices.value?.vpas.some(({ value }) => value === creditVpaId);
        return isOwn ? { name: payerName ?? debitVpaId, vpaId: debitVpaId } : { name: payeeName, vpaId: creditVpaId };
      },
      // Finds a picture by the exact address. It gives undefined while the beneficiaries are
      // loading or if the address isn't saved.
      pictureOf: (vpaId?: string) => vm.payees.value?.find((payee) => payee.vpaId === vpaId)?.picture,
    });
    return vm;
  },
  (vm) => (
    <Loaded reading={vm.choices}>
      {({ vpas, types, statuses, date }) => (
        <>
          <FormPage submit={generic.common.search} onSubmit={vm.search} onCancel={null}>
            <FormSection heading={labels.filter}>
              <SelectField label={labels.SearchbyVPA} required options={vpas} {...field(vm.filter, "vpaId")} />
              <SelectField label={labels.transactionType} required options={types} {...field(vm.filter, "type")} />
              <SelectField label={labels.status} required options={statuses} {...field(vm.filter, "status")} />
              <DateRange
                from={field(vm.filter, "startDate")}
                to={field(vm.filter, "endDate")}
                max={date}
                required={labels.selectDateError}
              />
            </FormSection>
          </FormPage>
          {vpas.length > 1 && (
            <Table
              label={nls.componentHeader}
              rows={vm.history}
              empty={labels.none}
              columns={[
                {
                  key: "payeeName",
                  label: labels.PayeeName,
                  // A split bill is named after its contributors; an empty or absent list falls
                  // back to the other party.
                  value: (one) => (one.contributors?.length ? splitBillName(one.contributors) : vm.otherOf(one).name),
                  before: (one) => <Portrait name={vm.otherOf(one).name ?? ""} picture={vm.pictureOf(vm.otherOf(one).vpaId)} />,
                },
                { key: "transactionDate", label: labels.transferDate },
                { key: "transactionType", label: labels.transactionType, options: types },
                { key: "amount", label: labels.Amount },
                { key: "transactionStatus", label: labels.status, options: statuses },
              ]}
              details={(one) => (
                <Rows
                  rows={[
                    { label: labels.TransactionID, value: one.transactionId },
                    // Only requests have an expiry date.
                    { label: labels.requestFrom, value: one.expiryDate && (one.payeeName ?? one.creditVpaId) },
                    { label: labels.RequestTo, value: one.expiryDate && (one.payerName ?? one.debitVpaId) },
                    { label: labels.PayeeDebitVPA, value: one.debitVpaId },
                    { label: labels.CreditVPAId, value: one.creditVpaId },
                    { label: labels.ExpiryDate, value: one.expiryDate },
                    { label: labels.Note, value: one.remarks },
                  ]}
                />
              )}
            />
          )}
        </>
      )}
    </Loaded>
  ),
  { heading: nls.componentHeader },
);
