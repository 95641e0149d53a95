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
import { nls as generic } from "@/resources/nls/origination-generic";
import { nls as requirements } from "../requirements/texts";
import type { StepContext } from "../step";
import { type Funding, figuresOf, isTooMuch, reckon } from "./model";
import { feeName, nls } from "./texts";

/** What the purchase costs in all, who pays how much of it. Of the fees, only their total stands there where the rest is told apart. */
export function fundingRows(table: FundingTable, total = false): Exclude<SectionedRows[number], { heading: string }>[] {
  const { isProperty, price, legal, insurance, fees, totalFees, total: costs, loan, contribution, ratio } = figuresOf(table);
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

/** The table to accept or, with another price or loan, to have reckoned anew. */
export const FundingFields = observer(({ funding, about }: { funding: Funding; about: StepContext }) => {
  const { table, isAccepted } = funding;
  if (!table) return <FormSection help={nls.none}>{null}</FormSection>;
  const { isProperty, price, loan } = figuresOf(table);
  const { downpaymentAmount } = about.application.requirements ?? {};
  const currency = table.totalOutlay.currency;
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

/** The window that tells the bank's fees one by one. */
const FeeDetails = ({ table }: { table: FundingTable }) => {
  const [open, setOpen] = useState(false);
  const { fees } = figuresOf(table);
  if (!fees.length) return null;
  return (
    <>
      <Button variant="subtle" size="compact-md" onClick={() => setOpen(true)}>
        {nls.totalFeeDetailClick}
      </Button>
      {open && (
        <InfoDialog title={nls.totalFees} close={generic.common.ok} onClose={() => setOpen(false)}>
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

/** Says what keeps the purchase from being funded: a loan that is too large at once, a price that isn't saved once the form is sent. */
const Settled = observer(({ funding: { isAccepted }, table }: { funding: Funding; table: FundingTable }) => {
  const tooMuch = isAccepted && isTooMuch(table) && nls.messages.tooMuch;
  const { control, error } = useField<boolean>({
    label: nls.yourContribution,
    required: tooMuch || nls.messages.savePrice,
    value: isAccepted && !tooMuch,
    onChange() {},
  });
  return (
    <div id={control.id} tabIndex={-1}>
      {(error || tooMuch) && <Input.Error role="alert">{error || tooMuch}</Input.Error>}
    </div>
  );
});
