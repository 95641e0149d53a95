/*
 * Lets a user enter several invoices side by side, afresh or from a template, before they go to
 * the review together. The state lives in the view model. Each entry switches between a form and a
 * summary by its `isNewInvoice` flag. Submitting stops with a message while an entry is still open
 * as a form, or while the name of a template to be saved is unchecked or taken. The template tab
 * receives the whole view model, whose `take` can replace or extend the entries and then returns
 * to the first tab.
 */
import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format, withLabel } from "@/base-models/formatters";
import { Component } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { CheckedPart } from "@/framework/elements/api/fields/checked-part";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { payloadOf } from "../invoice-entry";
import { PartyHeader } from "../party-header";
import { nls as invoiceTexts } from "../review-invoice-creation-form/texts";
import { nls } from "./texts";
import { type InvoiceEntry, type MultipleInvoices, multipleInvoices } from "./view-model";

/**
 * Shows one invoice as a form while `isNewInvoice` is true and as a summary otherwise. The flag is
 * also true for an invoice that was saved before and is being edited again.
 */
const Entry = observer(({ vm, entry, number }: { vm: MultipleInvoices; entry: InvoiceEntry; number: number }) => {
  const heading = format(nls.invoice, { number });
  // Returns a click handler instead of acting at once. Saving with `keep(false)` sends nothing to
  // the bank: it only moves the entry into the view model's `saved`, which `submit` compares with
  // the whole list.
  const keep = (isNewInvoice: boolean) => () => {
    entry.isNewInvoice = isNewInvoice;
  };
  // The form offers this button only if there are other invoices, but the summary always does.
  // Removing the last invoice is possible there because the view model then adds a blank one.
  const remove = (
    <Button variant="subtle" color="red" aria-label={withLabel(generic.common.delete, heading)} onClick={() => vm.remove(entry)}>
      {generic.common.delete}
    </Button>
  );
  if (entry.isNewInvoice)
    return (
      <FormSection heading={heading}>
        <CheckedPart action={generic.common.save} onAction={keep(false)} beside={vm.invoicesArray.length > 1 && remove}>
          <Component name="invoice-creation-form" rootModel={entry.invoice} />
        </CheckedPart>
      </FormSection>
    );
  // Entries start with `isNewInvoice` true, so the summary is reached through the form's save
  // action. The `!` on the amount below relies on that.
  const { invoiceNumber, buyerName, invoiceDueDate, totalInvoiceAmount, currency } = payloadOf(entry.invoice);
  return (
    <PageSection
      heading={heading}
      aside={
        <>
          <Button variant="subtle" aria-label={withLabel(generic.common.edit, heading)} onClick={keep(true)}>
            {generic.common.edit}
          </Button>
          {remove}
        </>
      }
    >
      <Rows
        rows={[
          { label: invoiceTexts.customerInvoiceNo, value: invoiceNumber },
          { label: invoiceTexts.buyerName, value: buyerName },
          { label: invoiceTexts.programName, value: entry.invoice.programName },
          { label: invoiceTexts.invoiceDueDate, value: invoiceDueDate },
          { label: invoiceTexts.totalInvoiceAmount, value: { amount: totalInvoiceAmount!, currency } },
        ]}
      />
    </PageSection>
  );
});

/**
 * The name matters only while the user wants a template. The rule accepts letters and digits of
 * any script, spaces, underscores and hyphens: "Q1_north-2" passes, "Q1/2" is refused.
 */
const TemplateFields = observer(({ vm }: { vm: MultipleInvoices }) => {
  const { template } = vm;
  return (
    <FormSection>
      <YesNo<"Y" | "N"> label={nls.saveAsTemplate} yes="Y" no="N" {...field(template, "save")} />
      {vm.savesTemplate && (
        <CheckedPart action={nls.checkAvailability} onAction={vm.checkName} done={template.isFree !== null}>
          <TextField
            label={nls.templateName}
            required
            maxLength={40}
            rule={(name) => !/^[\p{L}\p{M}\p{Join_C}\p{N} _-]+$/u.test(name) && nls.errors.templateName}
            help={template.isFree === null ? undefined : template.isFree ? nls.available : nls.unavailable}
            {...field(template, "name", () => {
              // The last answer holds only for the name that was checked. Without this reset, a
              // user could have "A" checked, change it to "B" and submit "B" as available.
              template.isFree = null;
            })}
          />
        </CheckedPart>
      )}
    </FormSection>
  );
});

/**
 * The key is the entry's lasting `formId`, while the number shown is its position. If the first of
 * three invoices is removed, the second becomes "Invoice 1" but keeps its own form state.
 */
const NewInvoices = observer(({ vm, dashboard }: { vm: MultipleInvoices; dashboard: DashboardContext }) => (
  <>
    <PageSection heading={nls.title}>
      <p>
        {nls.hint}{" "}
        <ScreenButton variant="subtle" size="compact-md" to="file-upload">
          {nls.bulkUpload}
        </ScreenButton>
      </p>
    </PageSection>
    {vm.invoicesArray.map((entry, at) => (
      <Entry key={entry.formId} vm={vm} entry={entry} number={at + 1} />
    ))}
    <Button variant="default" my="md" onClick={vm.add}>
      {nls.addInvoice}
    </Button>
    <TemplateFields vm={vm} />
    <Group mt="md">
      <CallButton size="md" onClick={vm.submit}>
        {generic.common.submit}
      </CallButton>
      <Button size="md" variant="default" onClick={() => dashboard.switchModule()}>
        {generic.common.cancel}
      </Button>
      <BackButton />
    </Group>
  </>
));

/** Enters several invoices. They are saved one by one in the form, and sent at once. */
export default screen(
  multipleInvoices,
  (vm, dashboard) => (
    <>
      <PartyHeader text={nls.partyId} />
      <NavBar
        label={nls.navigation}
        options={[
          { id: "new_invoice", label: nls.newInvoice },
          { id: "template", label: nls.template },
        ]}
        {...field(vm, "menuSelection")}
      >
        {vm.menuSelection === "new_invoice" ? (
          <NewInvoices vm={vm} dashboard={dashboard} />
        ) : (
          <Component name="create-invoice-template" rootModel={vm} />
        )}
      </NavBar>
    </>
  ),
  { heading: nls.header },
);
