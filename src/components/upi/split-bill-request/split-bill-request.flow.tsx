/*
 * Lets the customer divide a bill with the chosen contributors, shows the result for review and
 * sends it through splitBill. The form edits the Bill that the previous screen passes in, so both
 * screens share one state. Entering an amount fills in equal shares, which can then be adjusted by
 * hand as long as they add up to the amount. The request is built from the bill, and the review
 * rows are built from that request.
 */
import { Button } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { bidi } from "@/base-models/formatters";
import { divideAmount, localCurrency, sumOf } from "@/base-models/money";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { fetchVpas, splitBill } from "../upi";
import { OwnVpa } from "../vpa-fields";
import type { Bill } from "./bill";
import { nls } from "./texts";

const { SplitMoney: labels } = nls;

/**
 * Adds the customer's own share to those of the contributors. Shares that aren't entered yet go
 * into the sum as null.
 */
const shared = ({ userAmount, shares }: Bill) => sumOf([userAmount, ...shares.map(({ amount }) => amount)], localCurrency());

/** Splits the amount equally. If a remainder can't be divided, it's part of the customer's own share. */
function splitEqually(bill: Bill): void {
  // Equal weights give one part for the customer and one per contributor: with two shares they are
  // [1, 1, 1]. The first part is the customer's. An amount of null is split as 0.
  const [own, ...others] = divideAmount(bill.amount ?? 0, Array(bill.shares.length + 1).fill(1), localCurrency());
  bill.userAmount = own!;
  // With the first part taken off, the others are in the order of the shares, so one index fits
  // both.
  for (const [at, share] of bill.shares.entries()) share.amount = others[at]!;
}

/**
 * The check of the sum sits on the customer's own share. For a bill of 300 with an own share of
 * 100 and others of 100 and 90, the sum is 290 and the message appears; at 300 the rule returns
 * false.
 */
const Shares = observer(({ bill }: { bill: Bill }) => (
  <FormSection heading={labels.shares}>
    {bill.shares.map((share) => (
      <AmountInput
        key={share.vpaId}
        label={bidi`${share.name} (${share.vpaId})`}
        required
        currency={localCurrency()}
        {...field(share, "amount")}
      />
    ))}
    <AmountInput
      label={labels.userAmount}
      required
      min={0}
      currency={localCurrency()}
      rule={() => shared(bill) !== (bill.amount ?? 0) && labels.amountValidation}
      {...field(bill, "userAmount")}
    />
    <div>
      <Button variant="default" onClick={() => splitEqually(bill)}>
        {labels.equally}
      </Button>
    </div>
  </FormSection>
));

const rupees = (amount: number | null) => ({ amount: amount ?? 0, currency: localCurrency() });

/** Sets each contributor's share of a bill, and asks them for it. */
export default flow({
  transactionName: nls.componentHeader,
  banner: nls.reviewHeader,
  buttons: { review: labels.Proceed, confirm: reviewed.confirm },
  // A bill from newBill is already observable, and MobX returns such an object as it is. Entries
  // therefore change the caller's bill, not a copy.
  initialValues: ({ bill }: { /** The bill from the previous screen, which keeps the entries if the user goes back. */ bill: Bill }) => ({
    vpas: reading(fetchVpas),
    bill: observable(bill),
  }),
  opened: ({ vpas }) => vpas.read(),
  fields: ({ vpas, bill }) => (
    <>
      <FormSection>
        <OwnVpa label={labels.ReceiveIn} vpas={vpas} {...field(bill, "creditVpaId")} />
        <AmountInput label={labels.EnterAmount} required currency={localCurrency()} {...field(bill, "amount", () => splitEqually(bill))} />
        <DateField label={labels.ValidTill} required min={getDate()} {...field(bill, "expiryDate")} />
        <TextField label={nls.note} maxLength={50} validator="COMMENTS" {...field(bill, "remarks")} />
      </FormSection>
      <Shares bill={bill} />
    </>
  ),
  request: ({ bill: { creditVpaId, amount, expiryDate, remarks, userAmount, shares } }) => ({
    creditVpaId,
    amount: rupees(amount),
    expiryDate,
    remarks,
    userAmount: rupees(userAmount),
    contributors: shares.map(({ name, vpaId, amount }) => ({ name, vpaId, amount: rupees(amount) })),
  }),
  rows: ({ creditVpaId, amount, expiryDate, remarks, userAmount, contributors }) => [
    { label: labels.ReceiveIn, value: creditVpaId },
    { label: labels.amount, value: amount },
    { label: labels.userAmount, value: userAmount },
    { label: labels.ValidTill, value: expiryDate },
    { label: nls.note, value: remarks },
    { heading: labels.splitMoneyWith },
    ...contributors.map(({ name, vpaId, amount }) => ({ label: bidi`${name} (${vpaId})`, value: amount })),
  ],
  send: splitBill,
  confirmation: {
    pending: true, // until the others pay
    actions: [{ label: labels.splitAnotherBill, opens: "split-money-list" }],
  },
});
