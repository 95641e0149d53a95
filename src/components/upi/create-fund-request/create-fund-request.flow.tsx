/*
 * Lets the customer split an expense among up to ten friends and sends them a request for money.
 * The form keeps an amount and, for each friend, a contact and perhaps a percentage. When the
 * request is built, sharesOf turns these into amounts, so the review and the bank get finished
 * shares rather than percentages. Afterwards the confirmation leads to the summary of requests.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { rateText, withLabel } from "@/base-models/formatters";
import { divideAmount, localCurrency, totalPercentage } from "@/base-models/money";
import { optionsOf } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { isPayeeAddress } from "@/records/payees";
import { createFundRequest, type NewFundRequest } from "../fund-requests";
import { nls } from "./texts";

const { createFundRequest: labels } = nls;

interface Friend {
  contact: string;
  /**
   * Null until entered, and not used while the split is equal.
   */
  percentage: number | null;
}

interface Entered {
  title: string;
  amount: number | null;
  split: NewFundRequest["split"];
  friends: Friend[];
  remarks: string;
}

/**
 * The percentages of the friends must add up to this, and none may exceed it.
 */
const whole = 100;

/**
 * Gives one share per friend, in the order of the friends. An equal split weighs everyone as 1,
 * even if percentages were entered before switching: 90 among three friends gives 30 each.
 * Otherwise the percentages are the weights: 200 at 25 and 75 gives 50 and 150. An empty amount or
 * percentage counts as 0, so this also works on an unfinished form.
 */
const sharesOf = ({ amount, split, friends }: Entered): number[] =>
  divideAmount(
    amount ?? 0,
    friends.map(({ percentage }) => (split === "equally" ? 1 : (percentage ?? 0))),
    localCurrency(),
  );

/**
 * Contacts that differ only in case count as the same friend. The rule for the total applies only
 * to a split by percentage: 60 and 30 make 90, which gives the error, while 60 and 40 pass. The
 * percentage field is hidden for an equal split, but the value stays in the row.
 */
const Friends = observer(({ entered }: { entered: Entered }) => (
  <RowsField
    label={labels.selectFriends}
    required
    max={10}
    unique={({ contact }) => contact.toLowerCase()}
    newRow={(): Friend => ({ contact: "", percentage: null })}
    summary={({ contact, percentage }) => (entered.split === "equally" ? contact : withLabel(contact, rateText(percentage ?? 0)))}
    rule={(friends) =>
      entered.split === "percentage" && totalPercentage(friends.map(({ percentage }) => percentage)) !== whole && labels.invalidError
    }
    {...field(entered, "friends")}
  >
    {(friend) => (
      <>
        <TextField
          label={labels.enterEmail}
          required
          rule={(text) => !isPayeeAddress(text) && labels.emailValidation}
          {...field(friend, "contact")}
        />
        {entered.split === "percentage" && (
          <NumberField label={labels.percentage} required min={1} max={whole} unit="%" {...field(friend, "percentage")} />
        )}
      </>
    )}
  </RowsField>
));

/** Asks friends for their shares of a common expense. */
export default flow({
  transactionName: labels.header,
  // The list is observable by itself, so that Friends can follow the rows added to it.
  initialValues: (_: object): Entered => ({ title: "", amount: null, split: "equally", friends: observable([]), remarks: "" }),
  fields: (entered) => (
    <FormSection>
      <TextField label={labels.title} required maxLength={40} {...field(entered, "title")} />
      <AmountInput label={labels.transferAmount} required currency={localCurrency()} {...field(entered, "amount")} />
      <RadioField label={labels.split} options={optionsOf(labels, ["equally", "percentage"])} {...field(entered, "split")} />
      <Friends entered={entered} />
      <TextField label={labels.note} maxLength={80} validator="COMMENTS" {...field(entered, "remarks")} />
    </FormSection>
  ),
  // The shares are matched to the friends by position, so both must come from the same unchanged
  // list. The amount is a required field, hence no check for null.
  request: (entered): NewFundRequest => {
    const shares = sharesOf(entered);
    return {
      title: entered.title,
      split: entered.split,
      amount: { amount: entered.amount!, currency: localCurrency() },
      friends: entered.friends.map(({ contact }, at) => ({ contact, amount: { amount: shares[at]!, currency: localCurrency() } })),
      remarks: entered.remarks,
    };
  },
  // These rows are made from the request, not from the form, so the customer sees the very amounts
  // that are sent.
  rows: ({ title, amount, friends, remarks }) => [
    { label: labels.title, value: title },
    { label: labels.transferAmount, value: amount },
    { label: labels.note, value: remarks },
    { heading: labels.splitBetween },
    ...friends.map(({ contact, amount }) => ({ label: contact, value: amount })),
  ],
  send: createFundRequest,
  confirmation: {
    pending: true, // until the friends pay
    actions: [{ label: labels.header, opens: "requested-funds-summary" }],
  },
});
