/*
 * Shows the raised invoices in a searchable table, takes comments on the selected ones and passes
 * both on with a decision. The table writes the selection to `vm.chosen`, while each comment field
 * writes into `remarks` of the row object itself, so `vm.decide` finds selection and comments
 * together. It sends no decision to the bank: it opens the review screen, which does so once the
 * user confirms. "Download All" is offered only if the reading holds at least one invoice.
 */
import { Anchor, Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { flushSync } from "react-dom";
import { format } from "@/base-models/formatters";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { PasswordNote } from "@/framework/elements/api/display/password-note";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApprovalRows } from "@/framework/elements/api/forms/pending-approval";
import { screen } from "@/framework/screen";
import { toldStatus } from "@/resources/nls/told-statuses";
import { decisionColumns } from "../decisions";
import { Commodities, invoiceRows } from "../invoice-rows";
import { oneInvoice } from "../invoices";
import { PartyHeader } from "../party-header";
import { nls as password } from "../view-invoice/texts";
import { nls } from "./texts";
import { acceptReject, type Raised } from "./view-model";

/**
 * Accept is the form's own submit, whereas Reject is a separate button beside it. That's why
 * Reject has to await `tracker.check()` itself before it calls `vm.decide`; without this, comments
 * that break the rules would get through to the review. An empty selection isn't stopped here, as
 * `decide` answers it with a message.
 */
const List = observer(({ vm }: { vm: ReturnType<typeof acceptReject> }) => {
  // Created once per mounted list, so that the form page and the handler of Reject keep using the
  // same tracker across renders.
  const [tracker] = useState(() => new ValidationTracker());
  // Null as long as the comment fields aren't on the page, so it has to be read with `?.`.
  const comments = useRef<HTMLDivElement>(null);
  return (
    <FormPage
      sendsNothing
      tracker={tracker}
      submit={nls.InvoiceList.Accept}
      onSubmit={() => vm.decide("ACCEPTED")}
      more={
        <CallButton size="md" variant="default" onClick={async () => (await tracker.check()) && vm.decide("REJECTED")}>
          {nls.InvoiceList.Reject}
        </CallButton>
      }
    >
      <PageSection
        heading={nls.heading.InvoiceList}
        aside={
          !!vm.raised.value?.length && (
            <CallButton variant="subtle" onClick={vm.download}>
              {nls.downloadAll}
            </CallButton>
          )
        }
      >
        <PendingApprovalRows
          endpoint={oneInvoice}
          rows={vm.raised.value?.map(({ invoice }) => invoice) ?? []}
          name={({ invoiceNumber }) => invoiceNumber}
        />
        <SearchBox<Raised>
          rows={vm.raised}
          searchFields={["supplierName", "programName"]}
          searchBy={nls.searchName}
          prompt={nls.searchName}
        >
          {(rows) => (
            <Table<Raised>
              label={nls.InvoiceList.InvoicesList}
              rows={rows}
              empty={nls.noInvoicesError}
              selectAll={nls.InvoiceList.SelectAll}
              selected={vm.chosen}
              onSelect={(chosen) => {
                // If this empties the selection, the comment fields disappear, but `isCommenting`
                // stays true and they come back with the next selected invoice. Comments aren't
                // lost either, as they are kept in the rows and not in the selection.
                vm.chosen = chosen;
              }}
              columns={[
                ...decisionColumns(),
                { key: "status", label: nls.status, value: ({ invoice }) => toldStatus(invoice.invoiceStatus) },
              ]}
              details={({ invoice }) => (
                <>
                  <RowSections rows={invoiceRows(invoice)} />
                  <Commodities invoice={invoice} />
                </>
              )}
            />
          )}
        </SearchBox>
      </PageSection>
      {vm.isCommenting && vm.chosen.length > 0 ? (
        <div ref={comments}>
          <FormSection heading={nls.remarks}>
            {vm.commented.map((row) => (
              <TextField
                key={row.invoice.invoiceRefNo}
                label={format(nls.commentsOn, { invoiceNumber: row.invoice.invoiceNumber, supplierName: row.supplierName })}
                placeholder={nls.typeComments}
                maxLength={80}
                validator={"COMMENTS"}
                invalid={nls.nameError}
                {...field(row, "remarks")}
              />
            ))}
            {vm.commented.length < vm.chosen.length && (
              <Anchor component="button" type="button" onClick={vm.commentMore}>
                {nls.commentMore}
              </Anchor>
            )}
          </FormSection>
        </div>
      ) : (
        <Button
          variant="subtle"
          disabled={!vm.chosen.length}
          onClick={() => {
            // Makes React put the comment fields on the page before this call returns. Otherwise
            // `comments.current` could still be null below, and the focus would silently go
            // nowhere.
            flushSync(() => {
              vm.isCommenting = true;
            });
            // Picks the first input in the section, which belongs to the first commented row.
            // There is one, as the button is disabled without a selection.
            comments.current?.querySelector("input")?.focus(); // the button that had the focus is gone
          }}
        >
          {nls.remarks}
        </Button>
      )}
    </FormPage>
  );
});

/** Lists the invoices that suppliers have sent to the company. The user can accept or reject several at once. */
export default screen(
  acceptReject,
  (vm) => (
    <>
      <PartyHeader text={nls.partyLabel} />
      <List vm={vm} />
      {vm.showNote && (
        <PasswordNote
          texts={password}
          onClose={() => {
            // `vm.download` sets this again, so the note reappears after the next download.
            vm.showNote = false;
          }}
        />
      )}
    </>
  ),
  { heading: nls.componentHeader },
);
