/*
 * Lists the overdue invoices of one side, in pages of five, with the longest overdue first. The
 * role starts as S, and changing it clears the list and reads it again for the new role. The link
 * to all invoices passes the same role on.
 */
import { reading } from "@/base-models/calls/reading";
import { daysUntil } from "@/base-models/dates";
import { fetchOverdueInvoices } from "@/components/supply-chain-finance/overview";
import { SideChoice } from "@/components/supply-chain-finance/side-choice";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import type { Invoice, SupplyRole } from "@/records/supply-chain";
import { nls } from "./texts";

/**
 * The days overdue are the days until the due date with the sign turned: where `daysUntil` gives
 * -12, the table shows and sorts by 12.
 */
const overdueInvoices = () => {
  // The reading takes no argument and looks up the role when it runs, so the role must be set
  // before `read` is called. That is also why the model needs a name here.
  const vm = viewModel({
    role: "S" as SupplyRole,
    invoices: reading((): Promise<readonly Invoice[]> => fetchOverdueInvoices(vm.role)),
    /** Removes the list at once, as it belongs to the other side. */
    change() {
      vm.invoices.clear();
      vm.invoices.read();
    },
  });
  return vm;
};

/** The overdue invoices. */
export default screen(
  overdueInvoices,
  (vm) => (
    <PageSection heading={nls.heading} aside={<SideChoice label={nls.heading} names={nls.sides} {...field(vm, "role", vm.change)} />}>
      <Table<Invoice>
        label={nls.table}
        rows={vm.invoices}
        pageSize={5}
        empty={nls.none}
        columns={[
          { key: "invoiceNumber", label: nls.invoiceNumber },
          { key: "outstandingAmount", label: nls.amount, amount: "currency" },
          { key: "overdueDays", label: nls.overdueDays, value: ({ invoiceDueDate }) => -daysUntil(invoiceDueDate) },
        ]}
        order={{ key: "overdueDays", descending: true }}
      />
      <ScreenLink mt="sm" to="view-invoice" params={{ role: vm.role }}>
        {nls.viewAll}
      </ScreenLink>
    </PageSection>
  ),
  { reads: "invoices" },
);
