import { format } from "@/base-models/formatters";
import { totalsOf } from "@/base-models/money";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApprovalRows } from "@/framework/elements/api/forms/pending-approval";
import { childScreen } from "@/framework/screen";
import { financeColumns } from "../finance-columns";
import { financeOfInvoice } from "../finances";
import { nls } from "../request-finance-global/texts";
import type { RequestFinance } from "../request-finance-global/view-model";

/** Selects the invoices to borrow on. All must be in the same currency, as they become one loan. */
export default childScreen((vm: RequestFinance) => (
  <>
    <PageSection heading={nls.invoiceList}>
      <PendingApprovalRows endpoint={financeOfInvoice} rows={vm.invoices.value ?? []} name={({ invoiceNumber }) => invoiceNumber} />
      <Table
        label={nls.invoiceList}
        rows={vm.invoices}
        empty={nls.noInvoices}
        selected={vm.selected}
        selectable={({ currency }) => !vm.invoiceCurrency || currency === vm.invoiceCurrency}
        onSelect={vm.select}
        columns={financeColumns(vm.program?.maxFinancePercentage ?? 0, true)}
      />
      <Rows
        rows={totalsOf(vm.selected.map(({ amount, currency }) => ({ amount: amount ?? 0, currency }))).map((total) => ({
          label: format(nls.selected, total),
          value: format(nls.selectedValue, { count: vm.selected.length, amount: valueAsText(total) }),
        }))}
      />
    </PageSection>
    {vm.selected.length > 0 && (
      <FormSection>
        <AmountInput label={nls.amount} required currency={vm.invoiceCurrency} max={vm.most} {...field(vm.request, "financeAmt")} />
      </FormSection>
    )}
  </>
));
