import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Component } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { Review } from "@/framework/elements/api/forms/review";
import { screenOf } from "@/framework/screen";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { wordsFor } from "../batch";
import { overview } from "../follow-ups";
import type { EnteredInvoice } from "../invoice-entry";
import type { MultipleInvoices } from "../multiple-invoice-creation/view-model";
import { nls as labels } from "../review-invoice-creation-form/texts";
import { nls } from "./texts";

const { confirmation: texts } = nls;

const Invoices = observer(({ vm }: { vm: MultipleInvoices }) => {
  // A new table begins with all its rows closed.
  const [{ round, expanded }, setOpen] = useState({ round: 0, expanded: false });
  const [invoices] = useState(() => vm.saved.map(({ invoice }) => invoice));
  return (
    <PageSection
      heading={nls.invoiceDetails}
      aside={
        <Group>
          <Button variant="subtle" onClick={() => setOpen({ round, expanded: true })}>
            {nls.expandAll}
          </Button>
          <Button variant="subtle" onClick={() => setOpen({ round: round + 1, expanded: false })}>
            {nls.collapseAll}
          </Button>
        </Group>
      }
    >
      <Table<EnteredInvoice>
        key={round}
        label={nls.invoiceDetails}
        rows={invoices}
        expanded={expanded}
        columns={[
          { key: "invoiceNumber", label: labels.customerInvoiceNo },
          { key: "programName", label: labels.programName },
          { key: "buyerName", label: labels.buyerName },
          { key: "paymentTerms", label: labels.paymentTerms },
        ]}
        details={(invoice) => <Component name="review-invoice-creation-form" rootModel={invoice} />}
      />
    </PageSection>
  );
});

function wordsOf(vm: MultipleInvoices): string {
  const invoices = wordsFor(vm.parts.slice(0, vm.saved.length), nls.header, texts);
  if (!vm.savesTemplate) return invoices;
  const isSaved = vm.parts.at(-1)!.status < 400;
  return `${invoices}${/[.!]$/.test(invoices) ? "" : "."} ${isSaved ? texts.templateSaved : texts.templateNotSaved}`;
}

/** All invoices of the batch, which are sent at once. */
export default screenOf((vm: MultipleInvoices) => (
  <Review
    transactionName={nls.header}
    banner={nls.banner}
    rows={[{ label: nls.templateName, value: vm.savesTemplate && vm.template.name }]}
    submit={reviewed.confirm}
    onConfirm={vm.confirm}
    messages={() => wordsOf(vm)}
    inParts
    confirmation={{
      actions: [
        {
          label: texts.viewStatus,
          onClick: ({ dashboard }) => dashboard.loadComponent("invoice-create-details", { parts: vm.parts, invoices: vm.payloads }),
        },
        overview(texts.overview),
        { label: texts.viewInvoice, onClick: ({ dashboard }) => dashboard.loadComponent("view-invoice", { role: "S" }) },
      ],
    }}
  >
    <Invoices vm={vm} />
  </Review>
));
