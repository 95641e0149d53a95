/*
 * Shows a card's transactions with the amounts due and the ways to get its statements. The view
 * model from cardStatement holds the entries, and the fields write to it directly. A change of
 * card calls its cardChanged, while a change of type or month calls read. Until a card is chosen,
 * just the form is visible, because the sections below take their amounts from cardObject. The
 * e-statement dialog is open as long as the view model has subscription details, and it works on
 * that same view model.
 */
import { Button, Group } from "@mantine/core";
import { Component } from "@/framework/component";
import { Transactions } from "@/framework/elements/api/accounts/transactions";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { DownloadsAll } from "@/framework/elements/api/display/downloads-all";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { cardLimitOf } from "@/records/credit-cards";
import { nls as table } from "@/resources/nls/table";
import { nls as links } from "../card-links.texts";
import { CreditCardInput } from "../credit-card-input";
import { nls as electronic } from "../electronic-statement.texts";
import { nls } from "./texts";
import { cardStatement } from "./view-model";

const { statements: labels } = nls;

/**
 * The choice decides whether a month can be selected: BILLED shows the month field, UNBILLED hides
 * it, since those transactions aren't in a statement yet. These values are also the ones the page
 * compares with, so they must not be changed like labels. The date fields further down have no
 * handler for reading again. The start date is the earliest end date that can be chosen, and an
 * empty start date sets no minimum. As on the details page, a total due of 0 leaves the due date
 * undefined.
 */
const types = [
  { value: "UNBILLED", label: labels.UBT },
  { value: "BILLED", label: labels.BT },
];

/** A card's transactions, either since the last statement or from a statement. */
export default screen(
  cardStatement,
  (vm) => (
    <>
      <FormSection>
        <CreditCardInput label={links.card.cardNumber} preselected={vm.preselected} {...field(vm, "cardObject", vm.cardChanged)} />
        <RadioField label={labels.txnView} options={types} {...field(vm, "type", vm.read)} />
        {vm.type === "BILLED" && <SelectField label={electronic.eStatement.month} options={vm.months} {...field(vm, "month", vm.read)} />}
      </FormSection>
      {vm.cardObject && (
        <>
          <PageSection>
            <Rows
              rows={[
                { label: labels.amountDue, value: vm.cardObject.totalAmountDue },
                { label: labels.availCredit, value: cardLimitOf(vm.cardObject, "CR")?.available },
                { label: labels.dueDate, value: vm.cardObject.totalAmountDue?.amount ? vm.cardObject.paymentDueDate : undefined },
              ]}
            />
            <Group role="group" aria-label={labels.view} mt="md">
              <CallButton variant="default" title={labels.estatementText} onClick={vm.openEStatement}>
                {labels.estatement}
              </CallButton>
              <Button variant="default" onClick={vm.openPreGenerated}>
                {labels.downloadPre}
              </Button>
              <CallButton variant="default" title={labels.statementText} onClick={vm.download}>
                {labels.statement}
              </CallButton>
            </Group>
          </PageSection>
          <PageSection heading={labels.transactions}>
            <Group align="start" mb="md">
              <DateField label={labels.fromDate} {...field(vm, "fromDate")} />
              <DateField label={labels.toDate} min={vm.fromDate || undefined} {...field(vm, "toDate")} />
            </Group>
            <Loaded reading={vm.found}>
              {(all) => (
                <>
                  <DownloadsAll found={vm.transactions} all={all} />
                  <Transactions label={labels.transactionList} transactions={vm.transactions} empty={table.empty} brief />
                </>
              )}
            </Loaded>
          </PageSection>
        </>
      )}
      {vm.eStatementSubsciptionDetails && (
        <Modal title={electronic.eStatement.estatementHeading} onClose={vm.closeEStatement}>
          <Component name="e-statement" family="creditcard" rootModel={vm} />
        </Modal>
      )}
    </>
  ),
  { heading: labels.cardHeading },
);
