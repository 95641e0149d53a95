/*
 * Draws the entry fields of one invoice and, below them, the amounts that follow from the entries.
 * The fields write straight into the record they are given, so the embedding screen needs no
 * callback to get the values. Buyer and program depend on each other: the programs offered are
 * those of the chosen buyer, and for both the name is stored along with the code. The discount,
 * tax and total are reckoned afresh at each render and only displayed; `payloadOf` reckons them
 * again for the bank.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { type Option, toSelectOption } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { FormattedValue, valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput, listedFault } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import type { Commodity } from "@/records/supply-chain";
import { baseOf, costOf, discountFault, type EnteredInvoice } from "./invoice-entry";
import { nls } from "./invoice-form.texts";
import { fetchInvoiceCurrencies } from "./invoices";
import { partyOptions, programOptions } from "./model";
import { reckonInvoice } from "./reckoning";

/**
 * Returns a new object each time, so rows don't share their values. Until quantity and price are
 * entered, `costOf` counts them as 0. `totalCost` isn't filled in by the form, as `payloadOf`
 * works it out.
 */
const newCommodity = (): Commodity => ({ commodityName: "", commodityDesc: "", quantity: null, costPerUnit: null, totalCost: null });

/**
 * Returns the text of the problem, or false if there is none. It serves as the rule of the
 * discount field and also decides whether the sums are shown. For example, -1 gives the first
 * text, while 12.345 (three decimals) and 100.5 (above 100) give the second. An empty discount is
 * no problem, so the sums stay visible.
 */
const discountProblem = (value: number | null) => {
  const fault = discountFault(value);
  const { DiscountPercentageError, DiscountPercentageInvalid } = nls.CreateInvoice;
  return fault !== "none" && (fault === "error" ? DiscountPercentageError : DiscountPercentageInvalid);
};

/**
 * Returns an empty string while the options are still loading or if none has this code.
 */
const labelIn = (options: readonly Option[] | undefined, code: string): string =>
  options?.map(toSelectOption).find(({ value }) => value === code)?.label ?? "";

interface Props {
  /** An observable record. */
  invoice: EnteredInvoice;
  /** True if a dialog tells the user that there is no program with the chosen buyer. */
  saysNoPrograms?: boolean;
}

/** The fields of an invoice that a supplier sends to one of its buyers. */
export const InvoiceFields = observer(({ invoice, saysNoPrograms }: Props) => {
  // Runs only at the first render, so the choices stay tied to the record passed then. A parent
  // that switches to another record has to mount the fields anew, for instance with a different
  // `key`.
  const [choices] = useState(() =>
    dependentOptions(
      invoice,
      { buyerId: partyOptions, programCode: ({ buyerId }) => programOptions(buyerId, "S") },
      {
        // Fills in the name only if it's empty, so a name that is already in the record is kept.
        programCode(programs) {
          // Invoices from a template, or sent back by an approver, contain only the program's code.
          invoice.programName ||= labelIn(programs, invoice.programCode);
        },
      },
    ),
  );
  const currencies = useReading(fetchInvoiceCurrencies);
  // The buyer for whom the dialog was closed last. Choosing a different buyer without programs
  // makes it appear again.
  const [toldOf, tellOf] = useState("");
  const [buyer, program] = [choices.field("buyerId"), choices.field("programCode")];
  // Extends a choice so that the record gets the name as well as the code.
  const named = (choice: typeof buyer, name: "buyerName" | "programName") => ({
    ...choice,
    storedLabel: () => invoice[name],
    onChange: (code: string) => {
      // The name is looked up before `choice.onChange` runs, so nothing that this call changes can
      // affect the lookup. A code without a matching option clears the name.
      invoice[name] = labelIn(choice.options.value, code);
      choice.onChange(code);
    },
  });
  const { buyerId, currency, invoiceDate } = invoice;
  // The comparison with 0 matters: while the programs are loading, the length is undefined, and
  // the dialog must not claim yet that there are none.
  const hasNone = !!saysNoPrograms && !!buyerId && program.options.value?.length === 0 && toldOf !== buyerId;
  // `baseOf` picks the amount by the user's choice. With commodities, 3 at 20 and 2 at 5 give 70,
  // whatever was typed as the invoice amount before.
  const sums = reckonInvoice({ ...invoice, amount: baseOf(invoice) });
  // Without a currency this returns the empty string, so the summary of a commodity falls back to
  // the bare number by `||`. With one, a missing amount is shown as 0.
  const money = (amount: number | null) => currency && { amount: amount ?? 0, currency };
  return (
    <>
      <SelectField label={nls.buyerName} required {...named(buyer, "buyerName")} />
      <SelectField label={nls.programName} required {...named(program, "programName")} />
      <TextField label={nls.invoiceNumber} required maxLength={35} {...field(invoice, "invoiceNumber")} />
      <SelectField label={nls.currency} required options={currencies} {...field(invoice, "currency")} />
      <FieldRow>
        <DateField label={nls.invoiceDate} required {...field(invoice, "invoiceDate")} />
        <DateField label={nls.invoiceDueDate} required eager min={invoiceDate} {...field(invoice, "invoiceDueDate")} />
      </FieldRow>
      <DateField label={nls.shipmentDate} eager min={invoiceDate} {...field(invoice, "shipmentDate")} />
      <TextField label={nls.poNumber} maxLength={35} {...field(invoice, "poNumber")} />
      <DateField label={nls.purchaseOrderDate} {...field(invoice, "purchaseOrderDate")} />
      <TextField label={nls.paymentTerms} maxLength={105} {...field(invoice, "paymentTerms")} />
      <YesNo<"Y" | "N"> label={nls.addCommodityDetails} yes="Y" no="N" {...field(invoice, "isCommodityAdded")} />
      {invoice.isCommodityAdded === "Y" ? (
        <RowsField<Commodity>
          label={nls.commodityDetails}
          required
          copy={({ commodityCode: _, taxAmount: __, netCost: ___, ...row }) => row}
          add={nls.addCommodity}
          newRow={newCommodity}
          summary={(row) => (
            <>
              {format(nls.commodity, {
                name: row.commodityName,
                quantity: row.quantity ?? 0,
                cost: valueAsText(money(row.costPerUnit) || row.costPerUnit),
              })}
              {" = "}
              <FormattedValue value={money(costOf(row, currency)) || costOf(row, currency)} />
            </>
          )}
          rule={(rows) => {
            // The currency is chosen outside the rows and can change after they were entered, so
            // all prices are checked here against the current one.
            const prices = rows.map(({ costPerUnit }) => costPerUnit);
            return listedFault(nls.costPerUnit, prices, currency);
          }}
          {...field(invoice, "commodityList")}
        >
          {(row) => (
            <>
              <TextField label={nls.name} required maxLength={80} {...field(row, "commodityName")} />
              <TextField label={nls.description} maxLength={105} {...field(row, "commodityDesc")} />
              <NumberField label={nls.quantity} required min={0.01} precision={2} {...field(row, "quantity")} />
              <AmountInput label={nls.costPerUnit} required currency={currency} keepAmount {...field(row, "costPerUnit")} />
            </>
          )}
        </RowsField>
      ) : (
        <AmountInput label={nls.invoiceAmount} required currency={currency} keepAmount {...field(invoice, "invoiceAmount")} />
      )}
      <FieldRow>
        <NumberField
          label={nls.discountPercentage}
          precision={2}
          unit="%"
          rule={discountProblem}
          {...field(invoice, "discountPercentage")}
        />
        <NumberField label={nls.taxPercentage} precision={2} unit="%" min={0} max={100} {...field(invoice, "taxPercentage")} />
      </FieldRow>
      {currency && !discountProblem(invoice.discountPercentage) && (
        <>
          <ReadOnly label={nls.discountAmount} value={money(sums.discountAmount)} />
          <ReadOnly label={nls.taxAmount} value={money(sums.taxAmount)} />
          <ReadOnly label={nls.totalInvoiceAmount} value={money(sums.totalInvoiceAmount)} />
        </>
      )}
      {hasNone && (
        <InfoDialog title={nls.noProgramsHeading} onClose={() => tellOf(buyerId)}>
          {nls.noPrograms}
        </InfoDialog>
      )}
    </>
  );
});
