/*
 * Lets a customer ask another person for money through a form, a review and a confirmation.
 * Opening the form reads the customer's own addresses and the saved beneficiaries into the object
 * that also holds the entries, and the fields draw their options from there. The entries are then
 * reduced to a request with one payer address. The review looks up the holder of that address, and
 * askForMoney sends the request.
 */
import { observer } from "mobx-react-lite";
import { type Reading, reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { getDate } from "@/base-models/dates";
import { bidi } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { askForMoney, fetchUpiPayees, fetchVpas, holderOf, type UpiPayee, type Vpa } from "../upi";
import { AnyVpa, OwnVpa } from "../vpa-fields";
import { nls } from "./texts";

const { headers: labels } = nls;
/**
 * Shares the select field with the beneficiaries' VPA IDs, so it must differ from all of them.
 */
const other = "new";

interface Entered {
  vpas: Reading<Vpa[]>;
  payees: Reading<UpiPayee[]>;
  creditVpaId: string;
  /**
   * Holds a beneficiary's VPA ID, or "new" if the address is typed in.
   */
  from: string;
  /**
   * Counts only while from is "new", and may still hold an earlier entry otherwise.
   */
  vpaId: string;
  amount: number | null;
  expiryDate: string;
  remarks: string;
}

/** The choice of who is asked for money: a saved beneficiary or any other address. */
const Payer = observer(({ entered }: { entered: Entered }) => (
  <>
    <SelectField
      label={labels.accountTransferDetails}
      required
      options={optionsFrom(entered.payees, (all) => [
        ...all.map(({ name, vpaId }) => ({ value: vpaId, label: bidi`${name} (${vpaId})` })),
        { value: other, label: labels.newVpa },
      ])}
      {...field(entered, "from")}
    />
    {entered.from === other && <AnyVpa label={labels.debitVPAId} {...field(entered, "vpaId")} />}
  </>
));

/** Asks another person for money by their UPI address. */
export default flow({
  transactionName: labels.requestMoney,
  banner: labels.reviewRequestMoneyUpi,
  initialValues: (_: object): Entered => ({
    vpas: reading(fetchVpas),
    payees: reading(fetchUpiPayees),
    creditVpaId: "",
    from: "",
    vpaId: "",
    amount: null,
    expiryDate: "",
    remarks: "",
  }),
  // Starts both reads without waiting, so neither list delays the other.
  opened: ({ vpas, payees }) => {
    vpas.read();
    payees.read();
  },
  fields: (entered) => (
    <FormSection>
      <OwnVpa label={labels.creditVPAId} vpas={entered.vpas} {...field(entered, "creditVpaId")} />
      <Payer entered={entered} />
      <AmountInput required currency={localCurrency()} {...field(entered, "amount")} />
      <DateField label={labels.expiryDate} required min={getDate()} {...field(entered, "expiryDate")} />
      <TextField label={labels.remarks} maxLength={50} validator="COMMENTS" {...field(entered, "remarks")} />
    </FormSection>
  ),
  // If from is "new" and vpaId is "ravi@HollinBank", the payer is "ravi@HollinBank". If from is
  // "kiran@HollinBank", that is the payer, whatever vpaId still contains. The assertion on amount
  // relies on the field being required, as the initial value is null.
  request: ({ creditVpaId, from, vpaId, amount, expiryDate, remarks }) => ({
    creditVpaId,
    debitVpaId: from === other ? vpaId : from,
    amount: { amount: amount!, currency: localCurrency() },
    expiryDate,
    remarks,
  }),
  // The payer's name can be undefined, since holderOf returns that for a 4xx answer. It throws
  // other failures, which unlessFailed receives.
  reviewData: async ({ debitVpaId }) => ({ payer: await unlessFailed(() => holderOf(debitVpaId)) }),
  // Built from the request instead of the entries, so the VPA row shows the address that is sent,
  // whether it was picked or typed.
  rows: (request, { payer }) => [
    { label: labels.accountTransferDetails, value: payer },
    { label: labels.vpa, value: request.debitVpaId },
    { label: labels.creditVPAId, value: request.creditVpaId },
    { label: labels.amount, value: request.amount },
    { label: labels.expiryDate, value: request.expiryDate },
    { label: labels.remarks, value: request.remarks },
  ],
  send: askForMoney,
  confirmation: {
    pending: true, // until the other one pays
    actions: [{ label: nls.upiRequestMoney.makeAnotherTransfer, opens: "upi-request-money" }],
  },
});
