/*
 * Reviews several entered invoices, sends them in one batch and reports the outcome of each. If a
 * template name is given, saving the template joins the batch as its last call. The view model
 * keeps the results in the order of the calls, and the texts, the repeated review and the
 * confirmation all rely on that order to tell invoices from template.
 */
import { Button, Group } from "@mantine/core";
import { useState } from "react";
import { answerOf, batchCalls } from "@/base-models/service/batch-calls";
import { Component } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { endOf, isRefused, type Part, refusalsOf, wordsFor } from "../batch";
import { overview } from "../follow-ups";
import { nls as outcomes } from "../invoice-create-details/texts";
import { type EnteredInvoice, payloadOf } from "../invoice-entry";
import { createInvoice } from "../invoices";
import { saveTemplate } from "../multiple-invoice-creation/templates";
import { nls as invoiceTexts } from "../review-invoice-creation-form/texts";
import { nls } from "./texts";

const { confirmation: texts } = nls;

/**
 * Collapsing raises the round, which changes the table's key and makes React mount a new one.
 * Expanding keeps the round, so the table in place just gets the new setting.
 */
const Invoices = ({ invoices }: { invoices: readonly EnteredInvoice[] }) => {
  // The rows of an open table can't be collapsed all at once, so a new table with collapsed rows replaces it.
  const [{ round, expanded }, setOpen] = useState({ round: 0, expanded: true });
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
          { key: "invoiceNumber", label: invoiceTexts.customerInvoiceNo },
          { key: "programName", label: invoiceTexts.programName },
          { key: "buyerName", label: invoiceTexts.buyerName },
          { key: "paymentTerms", label: invoiceTexts.paymentTerms },
        ]}
        details={(invoice) => <Component name="review-invoice-creation-form" rootModel={invoice} />}
      />
    </PageSection>
  );
};

interface Params {
  invoices: readonly EnteredInvoice[];
  /** The name under which the invoices are also saved as a template. Undefined if they aren't. */
  templateName?: string;
}

const reviewInvoices = ({ params: { invoices, templateName } }: ComponentParams<Params>) => {
  // Converted once when the screen opens. The same payloads are sent and later matched with the
  // results, so index i means the same invoice in invoices, payloads and parts.
  const payloads = invoices.map(payloadOf);
  return viewModel({
    invoices,
    templateName,
    payloads,
    /** The result for each invoice and, at the end, for the template if there is one. */
    parts: [] as readonly Part[],
    /** The invoices that the bank hasn't refused, or all if it has refused every one. */
    get taken(): readonly EnteredInvoice[] {
      // Matches by index, so it makes sense only after confirm has filled the parts. If the second
      // of three invoices is refused, the first and third remain; if all three are, all three are
      // returned.
      const taken = invoices.filter((_, at) => !isRefused(this.parts[at]!));
      return taken.length ? taken : invoices;
    },
    async confirm() {
      // A function, so that no call starts before batchCalls runs it. Three invoices with a
      // template give four calls: 0 to 2 for the invoices and 3 for the template.
      const make = () => [...payloads.map(createInvoice), ...(templateName ? [saveTemplate(templateName, payloads)] : [])];
      const { parts } = await batchCalls<NonNullable<Part["answer"]>>(make, { showsResults: true });
      this.parts = parts;
      // The answer rests on the invoices alone. A template that couldn't be saved doesn't change
      // it and is told in the message instead.
      return answerOf(parts.slice(0, payloads.length));
    },
  });
};

/**
 * Joins the outcome of the invoices with a sentence on the template, if there is one. A full stop
 * goes between them only if the first doesn't end in "." or "!": after "successfully!" just a
 * space is added, after "Status" a full stop and a space.
 */
function wordsOf({ parts, payloads, templateName }: ReturnType<typeof reviewInvoices>): string {
  const invoices = wordsFor(parts.slice(0, payloads.length), nls.header, texts);
  if (!templateName) return invoices;
  // The template's call is the last one, and a status below 400 counts as saved.
  const isSaved = parts.at(-1)!.status < 400;
  return `${invoices}${/[.!]$/.test(invoices) ? "" : "."} ${isSaved ? texts.templateSaved : texts.templateNotSaved}`;
}

/** Review of several new invoices, which are sent at once. */
export default screen(reviewInvoices, (vm) => (
  <Review
    transactionName={nls.header}
    banner={nls.banner}
    rows={[{ label: nls.templateName, value: vm.templateName }]}
    submit={reviewed.confirm}
    onConfirm={vm.confirm}
    messages={() => wordsOf(vm)}
    atEachStatus
    repeats={() => ({
      rows: [
        { label: nls.templateName, value: vm.templateName },
        { label: outcomes.reason, value: refusalsOf(vm.parts.slice(0, vm.payloads.length), vm.payloads) },
      ],
      children: <Invoices invoices={vm.taken} />,
    })}
    confirmation={() => ({
      ...endOf(vm.parts.slice(0, vm.payloads.length)),
      actions: [
        {
          label: texts.viewStatus,
          // With a template, the parts have one entry more than the invoices, at the end.
          onClick: ({ dashboard }) => dashboard.loadComponent("invoice-create-details", { parts: vm.parts, invoices: vm.payloads }),
        },
        overview(texts.overview),
        { label: texts.viewInvoice, onClick: ({ dashboard }) => dashboard.loadComponent("view-invoice", { role: "S" }) },
      ],
    })}
  >
    <Invoices invoices={vm.invoices} />
  </Review>
));
