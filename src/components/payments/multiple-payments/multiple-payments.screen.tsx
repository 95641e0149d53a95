/*
 * Lets the user enter several transfers, each shown either as open fields or, once saved, as a
 * summary. The view model holds the transfers, and `isSaved` of each decides which of the two
 * `Entry` renders. Save checks the fields of its own transfer only, while the page's submit button
 * hands over to `vm.review` for all of them. The total counts just the saved ones, since the
 * others wouldn't be sent.
 */
import { Alert, Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { flushSync } from "react-dom";
import { configuration } from "@/base-models/constants/constants";
import { format, withLabel } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { objectKey } from "@/base-models/object-key";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { canOpen } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { PaymentAmountInput } from "../payment-amount-input";
import { paysToday, ScheduleFields } from "../payments-money-transfer/schedule";
import { TargetSelect } from "../payments-money-transfer/target-select";
import { nls as transferTexts } from "../payments-money-transfer/texts";
import { nls } from "./multiple-payments.texts";
import { rowsOfTransfer } from "./rows";
import { type MultiplePayments, multiplePayments, nameOf, type Transfer, totalOf } from "./view-model";

/**
 * The ID comes from the transfer itself and not from its position, so it stays the same when an
 * earlier transfer is deleted and the headings are renumbered. `enterFields` looks it up right
 * after adding, which is why `vm.add` runs within `flushSync`: without it, the new fields might
 * not be in the document yet.
 */
const firstField = (transfer: Transfer) => `transfer-${objectKey(transfer)}`;

/** Moves the focus to a transfer's fields, which stand before the button that has shown them. */
const enterFields = (transfer?: Transfer) => transfer && document.getElementById(firstField(transfer))?.focus();

/** Several transfers within the bank. Each is saved separately, and all are sent together. */
export default screen(
  multiplePayments,
  (vm) => (
    <FormPage submit={generic.common.review} onSubmit={vm.review}>
      {vm.transfers.map((transfer, at) => (
        <Entry key={objectKey(transfer)} vm={vm} transfer={transfer} heading={nameOf(at)} />
      ))}
      <Group justify="space-between" my="md">
        <Button variant="default" onClick={() => enterFields(flushSync(vm.add))}>
          {nls.link.addpayment}
        </Button>
        <strong>{format(nls.label.totalAmount, { totalAmount: valueAsText(totalOf(vm.saved)) })}</strong>
      </Group>
    </FormPage>
  ),
  { heading: nls.title.header },
);

/**
 * An observer of its own, so that it renders again when the values it reads change, e.g.
 * `isSaved`, the quote, or what the other transfers take from the same account.
 */
const Entry = observer(({ vm, transfer, heading }: { vm: MultiplePayments; transfer: Transfer; heading: string }) => {
  // This only informs, e.g. that a payment to the same beneficiary is due within 7 days. Save
  // waits for the check of the fields and doesn't ask for the warning.
  const warning = vm.warningFor(transfer);
  // Shared by both forms of the entry. A summary always has it, but open fields only if there is
  // another transfer, so the form isn't emptied from there. The label contains the heading, e.g.
  // “Delete: Transfer 2”, to tell the buttons of several transfers apart.
  const remove = (
    <Button variant="subtle" color="red" aria-label={withLabel(generic.common.delete, heading)} onClick={() => vm.remove(transfer)}>
      {generic.common.delete}
    </Button>
  );
  // Returns a handler instead of acting at once. Edit passes `keep(false)` on as it is, while Save
  // has to call the result itself, after the check has succeeded.
  const keep = (isSaved: boolean) => () => {
    // This switches between fields and summary, and also changes the total: a saved transfer that
    // is opened again no longer counts until it's saved once more.
    transfer.isSaved = isSaved;
  };
  // The quote's current value is passed as the cost. While there is none, as after a change of the
  // amount, the summary leaves out the rate and the debit amount rather than showing old ones.
  if (transfer.isSaved)
    return (
      <PageSection
        heading={heading}
        aside={
          <>
            <Button variant="subtle" aria-label={withLabel(generic.common.edit, heading)} onClick={keep(false)}>
              {generic.common.edit}
            </Button>
            {remove}
          </>
        }
      >
        <Rows rows={rowsOfTransfer({ ...transfer, cost: transfer.quote.value })} />
      </PageSection>
    );
  // The tracker belongs to this transfer, so mistakes in another one don't prevent saving it.
  // `besides` lets the amount field count what the other transfers take: with 300,000 in one,
  // entering 300,001 here is compared as 600,001 with the balance. The hint about file upload
  // needs both the corporate segment and access to that screen.
  return (
    <FormSection heading={heading}>
      <ValidationGroup tracker={transfer.fields}>
        <TargetSelect
          id={firstField(transfer)}
          targets={vm.targets}
          required
          help={configuration.userSegment === "CORP" && canOpen("file-upload") ? `${nls.onlyInternal} ${nls.byFile}` : nls.onlyInternal}
          {...field(transfer, "target")}
        />
        <AccountInput label={transferTexts.transferFrom} taskCode="PC_F_INTRNL" required preselected="first" {...field(transfer, "from")} />
        <PaymentAmountInput
          required
          currency={localCurrency()}
          from={transfer.from}
          later={!paysToday(transfer)}
          besides={vm.takenBeside(transfer)}
          cost={transfer.quote}
          {...field(transfer, "amount")}
        />
        <TextField label={transferTexts.note} maxLength={80} validator="COMMENTS" {...field(transfer, "remarks")} />
        <ScheduleFields record={transfer} once />
        {warning && (
          <Alert color="yellow" role="status">
            {warning}
          </Alert>
        )}
      </ValidationGroup>
      <Group style={{ gridColumn: "1 / -1" }}>
        <CallButton variant="default" onClick={async () => (await transfer.fields.check()) && keep(true)()}>
          {generic.common.save}
        </CallButton>
        {vm.transfers.length > 1 && remove}
      </Group>
    </FormSection>
  );
});
