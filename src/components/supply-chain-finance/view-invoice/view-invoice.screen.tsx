/*
 * Binds the search form, the invoice table and the download to one view model. The fields write
 * into vm.criteria, a search fills vm.found, and the table shows what was found. Changing the role
 * clears the party and the program and searches again. The start of a range limits its end: if the
 * first amount is 500, the second has a minimum of 500, and without a first amount the minimum is
 * 0. The download button needs at least one found invoice, but it sends the criteria as they stand
 * at the click, not the rows.
 */
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { PasswordNote } from "@/framework/elements/api/display/password-note";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { MoreFields } from "@/framework/elements/api/forms/more-fields";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { screen } from "@/framework/screen";
import type { Invoice } from "@/records/supply-chain";
import { toldStatus } from "@/resources/nls/told-statuses";
import { PartyHeader } from "../party-header";
import { RoleChoice } from "../role-window";
import { nls } from "./texts";
import { type InvoiceSearch, noCriteria, viewInvoice } from "./view-model";

/**
 * Filters take their labels from `search` and columns from `list`. The two overlap without being
 * interchangeable, e.g. "Invoice No." for the filter and "Invoice No" for the column.
 */
const { Search: search, InvoiceList: list } = nls;

/** Lists the invoices that the company has as buyer or as supplier. */
export default screen(
  viewInvoice,
  (vm) => (
    <>
      <PartyHeader text={nls.ViewInvoice.PartyID} />
      <PageSection>
        <RoleChoice label={nls.ViewInvoice.SwitchView} {...field(vm, "role", vm.changeRole)} />
      </PageSection>
      <SearchPage<InvoiceSearch, Invoice>
        criteria={vm.criteria}
        blank={noCriteria()}
        showsAll
        results={vm.found}
        label={vm.isOutstanding ? list.OustandingInvoices : nls.heading.InvoiceList}
        onOpen={vm.open}
        columns={[
          {
            key: "counterparty",
            label: list.CounterpartyName,
            // Shows the other side of the invoice: a buyer ("B") sees the supplier's name, and a
            // supplier sees the buyer's. It has to follow vm.role and not the role in the params,
            // as the user can switch it on this page. The outstanding amount's label depends on
            // the same test.
            value: ({ supplierName, buyerName }) => (vm.role === "B" ? supplierName : buyerName),
          },
          { key: "programName", label: list.ProgramName },
          { key: "invoiceNumber", label: list.InvoiceNo, rowHeader: true },
          { key: "amount", label: list.InvoiceAmount, amount: "currency" },
          { key: "invoiceDueDate", label: list.DueDate },
          { key: "invoiceStatus", label: list.InvoiceStatus, value: ({ invoiceStatus }) => toldStatus(invoiceStatus) },
          { key: "outstandingAmount", label: vm.role === "B" ? list.AmountPayble : list.AmountReceivable, amount: "currency" },
          { key: "paymentStatus", label: list.PaymentStatus, value: ({ paymentStatus }) => toldStatus(paymentStatus) },
        ]}
      >
        <SelectField label={search.CounterPartyName} {...vm.places.field("party")} />
        <SelectField label={search.ProgramName} {...vm.places.field("programCode")} />
        <TextField label={search.InvoiceNo} maxLength={35} {...field(vm.criteria, "invoiceRefNo")} />
        <SelectField label={search.InvoiceStatus} options={vm.invoiceStatuses} {...field(vm.criteria, "invoiceStatus")} />
        <MoreFields more={search.MoreSearchOptions} less={search.LessSearchOptions} {...field(vm, "hasMore")}>
          <FieldRow>
            <AmountInput
              label={`${search.InvoiceAmountRange} ${search.From}`}
              currency={field(vm.criteria, "currency")}
              currencies={vm.currencies.value}
              {...field(vm.criteria, "invoiceAmountFrom")}
            />
            <AmountInput
              label={`${search.InvoiceAmountRange} ${search.To}`}
              currency={vm.criteria.currency}
              keepAmount
              min={vm.criteria.invoiceAmountFrom ?? 0}
              {...field(vm.criteria, "invoiceAmountTo")}
            />
          </FieldRow>
          <FieldRow>
            <DateField label={`${search.InvoiceDueDate} ${search.From}`} {...field(vm.criteria, "invoiceDueDateFrom")} />
            <DateField
              label={`${search.InvoiceDueDate} ${search.To}`}
              min={vm.criteria.invoiceDueDateFrom}
              {...field(vm.criteria, "invoiceDueDateTo")}
            />
          </FieldRow>
          <SelectField label={search.PaymentStatus} options={vm.paymentStatuses} {...field(vm.criteria, "paymentStatus")} />
        </MoreFields>
      </SearchPage>
      {!!vm.found.value?.length && (
        <CallButton variant="default" mt="md" onClick={vm.download}>
          {nls.download}
        </CallButton>
      )}
      {vm.showNote && (
        <PasswordNote
          texts={nls}
          onClose={() => {
            // vm.download sets this to true once the download has gone through. Without the reset,
            // the note would stay open.
            vm.showNote = false;
          }}
        />
      )}
    </>
  ),
  {
    // A function, because the heading depends on how the list was opened: with showOutstanding
    // it's "Outstanding Invoices", otherwise "View Invoice". `found` isn't among the readings
    // named below, as it can't run without criteria: the view model starts it in opened(), with
    // the filters that came with the params already filled in.
    heading: ({ isOutstanding }) => (isOutstanding ? list.OustandingInvoices : nls.componentHeader),
    reads: ["invoiceStatuses", "paymentStatuses", "currencies"],
  },
);
