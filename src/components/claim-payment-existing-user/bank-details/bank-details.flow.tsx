/*
 * Lets a customer choose the account for a payment they have already identified, and then claims
 * it. `attach` saves the account at the bank before the review, so the review reads it back from
 * there and the last request needs only the payment's ID. The alias and payment details come from
 * the previous screen and pass through the form unchanged.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import { nls as claim } from "@/components/payments/claim-payment-dashboard/texts";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import type { Bank } from "@/records/banks";
import type { AliasType } from "@/records/claims";
import { fetchOwnParty } from "@/records/parties";
import { nls as messages } from "../messages-claim-payment.texts";
import { confirmPayment, confirmUser, createUser, fetchClaim, readUser } from "../model";
import { nls } from "./texts";

const { claimPayment: labels, globalpayee: rowLabels, accountInformation } = nls.payments.peertopeer;

/** The payment that the customer has identified by its ID and security code. */
interface Params {
  paymentId: string;
  aliasType: AliasType;
  aliasValue: string;
  amount: Amount;
  senderName: string;
}

/**
 * `bankCode` is the text in the field, while `bank` is the bank found for it, or null as long as
 * there is none.
 */
interface Entered extends Params {
  accountWith: "thisBank" | "otherBank";
  accountNumber: string;
  bankCode: string;
  bank: Bank | null;
}

/** The maximum length of a bank code. Longer ones aren't looked up. */
const longestCode = 11;

const banks = [
  { value: "thisBank", label: labels.thisBank },
  { value: "otherBank", label: labels.otherBank },
];

/**
 * Saves the account that receives the payment. If the bank doesn't know the recipient's alias yet, e.g. their email address, registers it
 * first.
 */
async function attach(entered: Entered): Promise<{ paymentId: string }> {
  const { paymentId, aliasType, accountWith, accountNumber, bank } = entered;
  const aliasValue = entered.aliasValue.toLowerCase();
  // Neither request needs the other's result, so they run at the same time. An unknown alias isn't
  // an error here, but a record without `aliasValue`.
  const [party, known] = await Promise.all([fetchOwnParty(), readUser(aliasValue, aliasType)]);
  const { firstName, lastName, email } = party.personalDetails;
  // A known alias keeps its record's version and needs no new ID. A new one is registered first,
  // which yields the ID, and its record starts at version 1.
  const { version, uid } = known.aliasValue
    ? { version: known.version, uid: "" }
    : { version: 1, uid: await createUser({ aliasValue, aliasType, emailId: { value: email }, firstName, lastName, paymentId }) };
  // Only an account at another bank needs a bank, and there the form requires its code. With "This
  // Bank", a bank found earlier is ignored, even though it is still among the entries.
  const account =
    accountWith === "thisBank"
      ? { payeeType: "INTERNAL" as const, accountId: accountNumber }
      : { payeeType: "DOMESTIC" as const, accountId: accountNumber, bankCode: bank!.code };
  await confirmUser(version, { uid, aliasValue, aliasType, partyId: party.id.value, paymentId, firstName, ...account });
  return { paymentId };
}

/** Asks for the account that receives money sent to an alias, such as an email address or mobile number. */
export default flow({
  heading: accountInformation,
  transactionName: accountInformation,
  // Starts with this bank, so the bank code is only asked for after the customer picks the other
  // option.
  initialValues: (proven: Params): Entered => ({ ...proven, accountWith: "thisBank", accountNumber: "", bankCode: "", bank: null }),
  // The account number is typed twice to catch mistakes. A bank code of 11 characters is looked
  // up, while one of 12, such as "NRTH00001011", is refused at once.
  fields: (entered, { senderName, amount }) => (
    <FormSection help={format(claim.payments.peertopeer.claim, { name: senderName, amount: valueAsText(amount) })}>
      <RadioField label={labels.accountWith} options={banks} {...field(entered, "accountWith")} />
      <TwiceField
        label={rowLabels.accountNumber}
        repeat={labels.confirmAccount}
        required={messages.blank.accountId}
        mismatch={labels.accountNoValidation}
        anew
        maxLength={20}
        inputMode="numeric"
        {...field(entered, "accountNumber")}
      />
      {entered.accountWith === "otherBank" && (
        <BankCode
          network="IFSC"
          label={rowLabels.ifsc}
          required={messages.blank.bankCode}
          clears
          rule={(code) => code.length > longestCode && messages.peertopeer.bankCode}
          {...field(entered, "bankCode")}
          bank={field(entered, "bank")}
        />
      )}
    </FormSection>
  ),
  request: attach,
  // The claim must load, as the review is about its amount and account. The personal details are
  // optional: if they can't be fetched, their rows just have no value.
  reviewData: async ({ paymentId }) => {
    const [claim, party] = await Promise.all([fetchClaim(paymentId), unlessFailed(fetchOwnParty)]);
    return { ...claim, person: party?.personalDetails };
  },
  // Uses the bank's data instead of the entries, so the rows show the account that was actually
  // saved.
  rows: (_, { senderName, amount, person, account }) => [
    { label: rowLabels.from, value: senderName },
    { label: rowLabels.amount, value: amount },
    { label: rowLabels.firstName, value: person?.firstName },
    { label: rowLabels.lastName, value: person?.lastName },
    { label: rowLabels.email, value: person?.email },
    { label: rowLabels.accountNumber, value: account.accountId },
    { label: rowLabels.ifsc, value: account.bankCode },
  ],
  // Only now is the money claimed. Up to this point, only the recipient and the account have been
  // saved.
  send: ({ paymentId }) => confirmPayment(paymentId),
  // Passes the bank's number on under the name that the confirmation uses. It is undefined if the
  // answer has none.
  confirmation: ({ transactionNumber }) => ({ hostReferenceNumber: transactionNumber }),
});
