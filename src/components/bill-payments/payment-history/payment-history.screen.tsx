/*
 * Lists the customer's bill payments for a chosen period and lets them download these as a
 * statement. The select field and the two dates feed the `period` getter, which is the single
 * source for reading, for downloading and for deciding whether the list is shown at all. Opening
 * the screen reads once, and each change of the period fields reads again. If the dates don't form
 * a period, the payments are cleared, which also takes away the download section.
 */
import { Group, Stack, Title } from "@mantine/core";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { addMonths, dayFromToday, getDate } from "@/base-models/dates";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import type { ListedBillPayment } from "@/records/bill-payments";
import { nls } from "../payment-history.texts";
import { type BillPaymentPeriod, downloadStatement, fetchPayments } from "./payments";

const { heading, labels, dropDownValues, paymentStatus } = nls;

/**
 * `searchBy` accepts one more value here than a request does: `NXT` exists only on this screen,
 * and `period` translates it.
 */
const paymentHistory = () =>
  viewModel({
    // Starts with the past month. The current calendar month would hide yesterday's payments on the 1st.
    searchBy: "SPD" as BillPaymentPeriod["searchBy"] | "NXT",
    fromDate: addMonths(getDate("ISO_DATE"), -1),
    toDate: getDate("ISO_DATE"),
    payments: reading(fetchPayments),

    /** The period to read. Null if its dates are missing or in the wrong order. */
    get period(): BillPaymentPeriod | null {
      const { searchBy, fromDate, toDate } = this;
      // Upcoming payments have no code of their own in a request, so they are read as a date range
      // that leaves out today. On 1 March 2025, it runs from 2 March 2025 to 1 March 2026.
      if (searchBy === "NXT") return { searchBy: "SPD", fromDate: dayFromToday(1), toDate: dayFromToday(365) };
      // The other codes need no dates. Those that were entered stay in the view model and apply
      // again when the customer returns to the date range.
      if (searchBy !== "SPD") return { searchBy, fromDate: "", toDate: "" };
      // ISO dates sort correctly as text, so `2025-02-28` comes before `2025-03-01`, and a single
      // day is a valid range. An empty `fromDate` needs its own check because it would sort before
      // every date. An empty `toDate` already fails the comparison.
      return fromDate && fromDate <= toDate ? { searchBy, fromDate, toDate } : null;
    },
    // The initial dates already form a period, so the list fills without any input.
    opened() {
      this.read();
    },
    read() {
      // Without a period, the previous rows have to go, or the download section would remain for a
      // range that is no longer entered.
      if (this.period) this.payments.read(this.period);
      else this.payments.clear();
    },
    async download() {
      const formats = await enumeration("mediatype");
      // Prefers PDF, then the first format that the bank lists, and finally a fixed entry if the
      // list is empty. The entry's `value` is sent as `media` and its `code` as `mediaFormat`; the
      // code fills both if there is no value.
      const pdf = formats.find(({ value }) => value === "application/pdf") ?? formats[0] ?? { code: "pdf", value: "application/pdf" };
      await downloadStatement(this.period!, pdf.value ?? pdf.code, pdf.code);
    },
  });

/** The customer's payments to billers, including those that are still to come. */
export default screen(
  paymentHistory,
  (vm) => (
    <Stack>
      <Group gap="xs">
        <ScreenButton variant="default" to="manage-bill-payments">
          {labels.viewBills}
        </ScreenButton>
        <ScreenButton variant="default" to="quick-recharge">
          {labels.quickRecharge}
        </ScreenButton>
      </Group>
      <FormSection>
        <SelectField label={labels.selectPeriod} required options={optionsOf(dropDownValues)} {...field(vm, "searchBy", vm.read)} />
        {vm.searchBy === "SPD" && (
          <>
            <DateField label={labels.fromDate} required max={vm.toDate || undefined} {...field(vm, "fromDate", vm.read)} />
            <DateField label={labels.toDate} required min={vm.fromDate || undefined} {...field(vm, "toDate", vm.read)} />
          </>
        )}
      </FormSection>
      {vm.period && (
        <section>
          <Title order={2} size="h4" mb="sm">
            {labels.paymentsList}
          </Title>
          <SearchBox<ListedBillPayment>
            rows={vm.payments}
            searchFields={["billerName", "category", "referenceNumber"]}
            searchBy={labels.searchFields}
            downloaded
          >
            {(payments) => (
              <Table<ListedBillPayment>
                label={labels.paymentsTable}
                rows={payments}
                empty={labels.noData}
                columns={[
                  { key: "paymentDate", label: labels.date },
                  { key: "billerName", label: labels.biller },
                  { key: "category", label: labels.category },
                  { key: "billAmount", label: labels.billAmount },
                  { key: "referenceNumber", label: labels.referenceNo },
                  {
                    key: "paymentStatus",
                    label: labels.status,
                    // The reason for a failure shares the cell with the status, so it needs no
                    // column of its own.
                    value: (payment) => [payment.paymentStatus, payment.failureReason],
                    options: optionsOf(paymentStatus),
                  },
                ]}
              />
            )}
          </SearchBox>
        </section>
      )}
      {!!vm.payments.value?.length && (
        <PageSection heading={labels.passwordNotification}>
          <p>{labels.passCombination}</p>
          <p>{labels.passwordExample}</p>
          <CallButton variant="default" title={labels.statementText} onClick={vm.download}>
            {labels.downloadHistory}
          </CallButton>
        </PageSection>
      )}
    </Stack>
  ),
  { heading: heading.paymentHistory },
);
