/*
 * Turns a funding table into labelled rows, and shows it in a form where the applicant accepts the
 * figures or edits the price and the loan. The fields write straight into the shared `funding`
 * object. Saving the edited amounts calls `reckon`, which sends them to the bank and then
 * overwrites `funding` with the recalculated table, so that it counts as accepted again. A field
 * without an input of its own, at the end, ties the form's validity to that state.
 */
import { Button, Group, Input } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format, formatCurrency, formatNumber } from "@/base-models/formatters";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { CheckedPart } from "@/framework/elements/api/fields/checked-part";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { useField } from "@/framework/elements/api/fields/use-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { FundingTable } from "@/records/applications";
import { nls as origination } from "@/resources/nls/origination-generic";
import { nls as requirements } from "../requirements/texts";
import type { StepContext } from "../step";
import { type Funding, figuresOf, isTooMuch, reckon } from "./model";
import { feeName, nls } from "./texts";

/**
 * Returns rows with the costs of the purchase, and how much the loan and the applicant pay. With `total`, the bank's fees are shown as one
 * sum.
 */
export function fundingRows(table: FundingTable, total = false): Exclude<SectionedRows[number], { heading: string }>[] {
  // Items that the table lacks come back as undefined, so a row can have a label without a value.
  const { isProperty, price, legal, insurance, fees, totalFees, total: costs, loan, contribution, ratio } = figuresOf(table);
  // Conditions leave `false` in the list in place of a row. Without `total`, a single fee has just
  // its own row, as a sum would repeat it, while two fees have two rows and their sum. The check
  // against null keeps a ratio of 0, and a ratio of 80 is formatted from 0.8.
  return [
    { label: isProperty ? nls.propertyPurchacePrice : nls.estValue, value: price },
    { label: nls.legalCosts, value: legal },
    { label: nls.lendersMortgageInsurance, value: insurance },
    ...(total ? [] : fees.map(({ totalFeeType, totalFeeValue }) => ({ label: feeName(totalFeeType), value: totalFeeValue }))),
    (total || fees.length > 1) && { label: nls.totalFees, value: totalFees },
    { label: nls.totalCosts, value: costs },
    { label: nls.requestedLoanAmount, value: loan },
    { label: nls.yourContribution, value: contribution },
    ratio != null && { label: nls.loanToValue, value: formatNumber(ratio / 100, "percent", 2) },
  ];
}

/** Shows how the purchase is funded. The applicant accepts this, or changes the price or the loan and has the bank recalculate it. */
export const FundingFields = observer(({ funding, about }: { funding: Funding; about: StepContext }) => {
  const { table, isAccepted } = funding;
  // `fetchFunding` gives no table while the total outlay is missing, so the code below can read
  // the currency from it without a check.
  if (!table) return <FormSection help={nls.none}>{null}</FormSection>;
  const { isProperty, price, loan } = figuresOf(table);
  // The lower limit for the price, which must be larger than the down payment: with 20,000 paid
  // down, 20,000 is refused and 20,001 is accepted. A missing down payment counts as 0, so the
  // price must still be positive.
  const { downpaymentAmount } = about.application.requirements ?? {};
  const currency = table.totalOutlay.currency;
  // Drops amounts that were entered but not saved. `saveFunding` sends the table and not these two
  // fields, so an entered price of 320,000 would otherwise stay beside a table that says 300,000.
  const restore = () => Object.assign(funding, { price: price?.amount ?? null, loan: loan?.amount ?? null });
  return (
    <>
      <Rows rows={fundingRows(table, true)} />
      <Group gap="xs">
        <FeeDetails table={table} />
        {isAccepted && (
          <Button
            variant="subtle"
            size="compact-md"
            onClick={() => {
              // Opens the fields for price and loan, and hides this button, since both depend on
              // `isAccepted`.
              funding.isAccepted = false;
            }}
          >
            {nls.editPrice}
          </Button>
        )}
      </Group>
      <FormSection>
        <RadioField
          label={nls.okWithContribution}
          options={[
            { value: true, label: nls.accept },
            { value: false, label: nls.modify },
          ]}
          {...field(funding, "isAccepted", restore)}
        />
      </FormSection>
      {!isAccepted && (
        <FormSection>
          <CheckedPart action={nls.savePrice} onAction={() => reckon(funding, about)}>
            {price && (
              <AmountInput
                label={isProperty ? nls.propertyPurchacePrice : nls.estValue}
                currency={currency}
                required
                rule={(entered) => entered! <= (downpaymentAmount?.amount ?? 0) && requirements.loan.loanAmountError}
                {...field(funding, "price")}
              />
            )}
            <AmountInput label={nls.requestedLoanAmount} currency={currency} required {...field(funding, "loan")} />
          </CheckedPart>
        </FormSection>
      )}
      {funding.frequencies && (
        <FormSection help={nls.otherFrequency}>
          <SelectField label={nls.frequency} options={funding.frequencies} required {...field(funding, "frequency")} />
        </FormSection>
      )}
      <Settled funding={funding} table={table} />
    </>
  );
});

/** A button that opens a list of the bank's fees. */
const FeeDetails = ({ table }: { table: FundingTable }) => {
  const [open, setOpen] = useState(false);
  const { fees } = figuresOf(table);
  // There is nothing to list without fees. The state above has to be declared before this return,
  // because React needs the same hooks in every render.
  if (!fees.length) return null;
  return (
    <>
      <Button variant="subtle" size="compact-md" onClick={() => setOpen(true)}>
        {nls.totalFeeDetailClick}
      </Button>
      {open && (
        <InfoDialog title={nls.totalFees} close={origination.common.ok} onClose={() => setOpen(false)}>
          {fees.map(({ totalFeeType, totalFeeValue: { amount, currency } }) => (
            <p key={totalFeeType}>
              {format(nls.totalFeesTooltip, { feeType1: feeName(totalFeeType), fee1: formatCurrency(amount, currency) })}
            </p>
          ))}
        </InfoDialog>
      )}
    </>
  );
};

/**
 * Shows why the funding can't be accepted. A loan that is too large is reported at once, a price that isn't saved only when the form is
 * sent.
 */
const Settled = observer(({ funding: { isAccepted }, table }: { funding: Funding; table: FundingTable }) => {
  // A contribution of -10,000 gives the message, one of 0 doesn't. While the applicant is editing,
  // the table still has the old figures, so it isn't judged.
  const tooMuch = isAccepted && isTooMuch(table) && nls.messages.tooMuch;
  // The value is true only if the funding is accepted and the loan isn't too large. Otherwise
  // `required` supplies the reason: the loan's size if accepted, or the request to save the price
  // while editing.
  const { control, error } = useField<boolean>({
    label: nls.yourContribution,
    required: tooMuch || nls.messages.savePrice,
    value: isAccepted && !tooMuch,
    // The value follows from `funding`, so there is nothing to write back.
    onChange() {},
  });
  // The negative `tabIndex` lets code move the focus here, although the Tab key skips it.
  return (
    <div id={control.id} tabIndex={-1}>
      {(error || tooMuch) && <Input.Error role="alert">{error || tooMuch}</Input.Error>}
    </div>
  );
});
