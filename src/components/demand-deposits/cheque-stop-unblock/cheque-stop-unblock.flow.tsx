/*
 * Takes the customer from the fields through a review to the request that stops or unblocks
 * cheques. `request` looks the cheques up and turns the entries into the record that `rows`
 * displays and `send` passes on. Whether `endChequeNumber` is empty tells a single cheque from a
 * range in all these steps.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import type { Identifier } from "@/base-models/values";
import { Component } from "@/framework/component";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { findCheques, newChequeSearch } from "../cheque-status-inquiry/model";
import { changeCheques, newChequeStop } from "./model";
import { nls as texts } from "./review-cheque-stop-unblock.texts";
import { nls } from "./texts";

const { stopUnblockCheque: labels } = nls;

/**
 * Serves both the radio field and the review, which shows the label for the code in the request.
 */
const actions = [
  { value: "STOP", label: labels.common.stop },
  { value: "UNBLOCK", label: labels.common.unblock },
] as const;

interface Params {
  /** The account that the screen was opened for. */
  id?: Identifier;
  /** Number of a stopped cheque to unblock. */
  unblock?: string;
}

/** Stops a cheque or a range of cheques, or unblocks them. */
export default flow({
  heading: nls.compName.compName,
  transactionName: texts.header,
  banner: texts.common.reviewHeader,
  messages: texts.confirmationMsg,

  // The cheque's members lie next to `account` in one record, because the nested `cheque-details`
  // fields write straight into it.
  initialValues: ({ unblock }: Params) => ({ account: null as Account | null, ...newChequeStop(unblock) }),
  fields: (stop, { id }) => (
    <FormSection>
      <AccountInput label={labels.selectAccount} taskCode="CH_N_CIN" required preselected={id} {...field(stop, "account")} />
      <RadioField label={labels.action} options={actions} {...field(stop, "chequeInstructionType")} />
      <Component name="cheque-details" family="demand-deposits" rootModel={stop} />
      <TextField label={labels.common.reason} validator="COMMENTS" maxLength={80} {...field(stop, "reason")} />
    </FormSection>
  ),
  // Drops `optionSelected`, which matters to the fields alone.
  async request({ account, optionSelected: _, ...cheque }) {
    const { startChequeNumber, endChequeNumber } = cheque;
    // The end number is enough to decide this, since `cheque-details` clears it whenever the
    // option changes.
    const searchBy = endChequeNumber ? "Range" : "Number";
    // A lost cheque can be stopped even if the list of cheques can't be read. The bank then checks whether it exists.
    const found = await unlessFailed(() =>
      findCheques(account!.id.value, { ...newChequeSearch(), searchBy, startChequeNumber, endChequeNumber }),
    );
    // After a failed lookup, `found` is undefined, so the request goes on. Just an empty list
    // stops it. For a range, one existing cheque is enough to continue.
    if (found?.length === 0) {
      // The message has to be shown here, as no answer from the bank brings one. The error then
      // keeps the flow from reaching the review.
      showMessages(null, [nls.compName.errorMsg]);
      throw new FailedCall(404); // as if the bank had refused it
    }
    // Replaces the whole account with its identifier, which is all that the review and `send`
    // need.
    return { accountId: account!.id, ...cheque };
  },
  // Uses nothing but the request itself. For a single cheque, the number gets its own label
  // instead of "From", and the value of the last row is empty.
  rows: ({ accountId, chequeInstructionType, reason, startChequeNumber, endChequeNumber }) => [
    { label: texts.stopUnblockCheque.accountNumber, value: accountId },
    { label: texts.stopUnblockCheque.actionOnly, value: chequeInstructionType, options: actions },
    { label: texts.common.reason, value: reason },
    { label: endChequeNumber ? texts.common.from : texts.chequeDetails.chequeNumber, value: startChequeNumber },
    { label: texts.common.to, value: endChequeNumber },
  ],
  // The account identifies the address of the call, so it's taken out of the body.
  send: ({ accountId, ...cheque }) => changeCheques(accountId.value, cheque),
  // Names the cheque in the success message when a single one is unblocked. Stopping a cheque, or
  // changing a range, adds no message of its own.
  confirmation: (_, { chequeInstructionType, startChequeNumber, endChequeNumber }) =>
    chequeInstructionType === "UNBLOCK" && !endChequeNumber
      ? {
          successMessage: {
            ...texts.confirmationMsg,
            AUTO_AUTH: `${texts.confirmationMsg.AUTO_AUTH} ${format(labels.unblockChequeConfirm, { chequeNo: startChequeNumber })}`,
          },
        }
      : {},
});
