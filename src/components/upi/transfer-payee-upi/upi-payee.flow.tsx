/*
 * Creates a beneficiary with a UPI address in two steps. Submitting the form already creates the
 * record, and the review then reads it back and looks up who holds the address; confirming goes
 * through confirmPayee. The object in "made" belongs to the form's values and links the steps, as
 * it both creates the record and withdraws it.
 */
import { withLimits } from "@/base-models/bank-limits";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { nls as payees } from "@/components/payee/bank-account-payee.texts";
import { creation } from "@/components/payee/creation";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { confirmPayee, readPayee } from "@/records/payees";
import { decided, decidedStatus } from "@/resources/nls/payments-common";
import { holderOf } from "../upi";
import { AnyVpa } from "../vpa-fields";
import { nls } from "./texts";

const { upiPayee: labels, transferPayeeUpi } = nls;

/** Saves a beneficiary with a UPI address. */
export default flow({
  transactionName: labels.header,
  banner: labels.reviewHeaderMsg,
  messages: decided,
  initialValues: (_: object) => ({ payeeName: "", vpaId: "", nickName: "", made: creation() }),
  // Runs whenever the form opens, before a new record is created, so that an earlier one from the
  // same form isn't left beside it.
  opened: ({ made }) => made.withdraw(),
  fields: (entered) => (
    <FormSection help={withLimits(payees.payments.newPayeeNote)}>
      <TextField label={labels.payeeName} required maxLength={70} {...field(entered, "payeeName")} />
      <AnyVpa label={labels.payeeVpa} {...field(entered, "vpaId")} />
      <TextField label={labels.nickName} required maxLength={20} {...field(entered, "nickName")} />
    </FormSection>
  ),
  // The nickname is passed twice: as an argument of its own and as part of the beneficiary's data.
  // The result supplies the ids by which the review reads the record.
  request: ({ made, payeeName, vpaId, nickName }) => made.create("VPA", nickName, "", { payeeName, vpaId, nickName }),
  reviewData: async ({ groupId, payeeId }) => {
    const payee = await readPayee({ groupId, payeeId, payeeType: "VPA" }); // an approver's request doesn't contain the type
    // The look-up of the holder needs the address from the record, so it has to come second. It
    // goes through unlessFailed because the account name is an addition, and the review should
    // still open without it.
    return { payee, accountName: await unlessFailed(() => holderOf(payee.vpaId!)) };
  },
  // The rows ignore the request and show the record that was read back, which also works for an
  // approver, who never filled in the form.
  rows: (_, { payee, accountName }) => [
    { label: labels.payeeName, value: payee.payeeName },
    { label: labels.payeeVpa, value: payee.vpaId },
    { label: labels.accountName, value: accountName },
    { label: labels.nickName, value: payee.nickName },
  ],
  send: confirmPayee,
  confirmation: { statusMessages: decidedStatus, actions: [{ label: transferPayeeUpi.header, opens: "transfer-payee-upi" }] },
});
