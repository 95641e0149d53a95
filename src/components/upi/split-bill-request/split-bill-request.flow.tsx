import { Button } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { type Reading, reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { divideAmount, localCurrency, sumOf } from "@/base-models/money";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { fetchVpas, splitBill, type Vpa } from "../upi";
import { OwnVpa } from "../vpa-fields";
import { nls } from "./texts";

const { SplitMoney: labels } = nls;

interface Share {
  name: string;
  vpaId: string;
  amount: number | null;
}

interface Entered {
  vpas: Reading<Vpa[]>;
  creditVpaId: string;
  amount: number | null;
  expiryDate: string;
  remarks: string;
  userAmount: number | null;
  shares: Share[];
}

const shared = ({ userAmount, shares }: Entered) => sumOf([userAmount, ...shares.map(({ amount }) => amount)], localCurrency());

/** The paise that can't be divided stay with the customer. */
function splitEqually(entered: Entered): void {
  const [own, ...others] = divideAmount(entered.amount ?? 0, Array(entered.shares.length + 1).fill(1), localCurrency());
  entered.userAmount = own!;
  for (const [at, share] of entered.shares.entries()) share.amount = others[at]!;
}

const Shares = observer(({ entered }: { entered: Entered }) => (
  <FormSection heading={labels.shares}>
    {entered.shares.map((share) => (
      <AmountInput
        key={share.vpaId}
        label={`${share.name} (${share.vpaId})`}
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
      rule={() => shared(entered) !== (entered.amount ?? 0) && labels.amountValidation}
      {...field(entered, "userAmount")}
    />
    <div>
      <Button variant="default" onClick={() => splitEqually(entered)}>
        {labels.equally}
      </Button>
    </div>
  </FormSection>
));

const rupees = (amount: number | null) => ({ amount: amount ?? 0, currency: localCurrency() });

/** What each contributor is asked for. */
export default flow({
  transactionName: nls.componentHeader,
  banner: nls.reviewHeader,
  buttons: { review: labels.Proceed, confirm: reviewed.confirm },
  start: ({ contributors }: { contributors: { name: string; vpaId: string }[] }): Entered => ({
    vpas: reading(fetchVpas),
    creditVpaId: "",
    amount: null,
    expiryDate: "",
    remarks: "",
    userAmount: null,
    shares: contributors.map((one) => observable({ ...one, amount: null as number | null })),
  }),
  opened: ({ vpas }) => vpas.read(),
  fields: (entered) => (
    <>
      <FormSection>
        <OwnVpa label={labels.ReceiveIn} vpas={entered.vpas} {...field(entered, "creditVpaId")} />
        <AmountInput
          label={labels.EnterAmount}
          required
          currency={localCurrency()}
          {...field(entered, "amount", () => splitEqually(entered))}
        />
        <DateField label={labels.ValidTill} required min={getDate()} {...field(entered, "expiryDate")} />
        <TextField label={nls.note} maxLength={50} validator="COMMENTS" {...field(entered, "remarks")} />
      </FormSection>
      <Shares entered={entered} />
    </>
  ),
  request: ({ creditVpaId, amount, expiryDate, remarks, userAmount, shares }) => ({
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
    ...contributors.map(({ name, vpaId, amount }) => ({ label: `${name} (${vpaId})`, value: amount })),
  ],
  send: splitBill,
  confirmation: {
    actions: [{ label: labels.splitAnotherBill, opens: "split-money-list" }],
  },
});
