/*
 * Defines the steps for requesting a debit card, from the empty form to the confirmation. The
 * entries are one object that the fields edit in place. They are then turned into an Application,
 * and both the review rows and the call work from that, so the user confirms the values that are
 * sent.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { asOnCard } from "@/base-models/plain-text";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { accountDetails } from "@/framework/elements/api/confirm-screen/follow-ups";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import { deliveryRequest, newDelivery } from "@/framework/elements/api/places/delivery";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { Account } from "@/records/accounts";
import type { FiledCardRequest } from "@/records/debit-cards";
import type { DeliveryRequest } from "@/records/locations";
import { nls as cardTexts } from "../debit-cards.texts";
import { nls } from "./texts";

/**
 * The delivery details come from DeliveryRequest and end up beside these fields, not nested under
 * a key of their own.
 */
interface Application extends DeliveryRequest {
  accountId: Identifier;
  /** The name to emboss on the card. */
  name: string;
  /**
   * Undefined, not an empty text, if no reason was chosen.
   */
  reason?: string;
}

/**
 * The account's ID goes into the URL as its plain value. It's split off first so that the body
 * holds only the other fields.
 */
const submitCardDetails = ({ accountId, ...application }: Application): Promise<FiledCardRequest> =>
  baseService.add({ url: "accounts/demandDeposit/{accountId}/debitCards", body: application }, { accountId: accountId.value });

/** Requests a debit card for an account. */
export default flow({
  transactionName: nls.transactionName,
  banner: nls.reviewHeading,
  buttons: { confirm: cardTexts.buttons.confirm },
  lists: { reasons: () => enumeration("debitCardApplicationReason") },
  // Nothing is read from the parameters here. Their ID only preselects the account in the fields
  // below.
  initialValues: (_: AccountParams) => ({ account: null as Account | null, reason: "", name: "", delivery: newDelivery() }),
  // The look for a pending request waits until an account is chosen, as it needs that account's
  // ID.
  fields: (entered, { id }, { reasons }) => (
    <>
      <FormSection>
        <AccountInput label={nls.accountNumber} required preselected={id} {...field(entered, "account")} />
        {entered.account && <PendingServiceRequest types={["APPLY_DEBIT_CARD"]} of={entered.account.id} />}
        <SelectField label={nls.reason} required describes options={reasons} {...field(entered, "reason")} />
        <TextField label={nls.embossedName} required validator="NAME_ON_CARD" maxLength={26} {...field(entered, "name")} />
      </FormSection>
      <FormSection>
        <DeliveryLocation delivery={entered.delivery} />
      </FormSection>
    </>
  ),
  // Relies on a chosen account, which the required field asks for. The name is converted here and
  // not when sending, so the review already shows it as it will be sent.
  request: ({ account, reason, name, delivery }): Application => ({
    accountId: account!.id,
    name: asOnCard(name),
    reason: reason || undefined,
    ...deliveryRequest(delivery),
  }),
  // The reason in the request is a code, so the list of reasons goes along for finding its
  // description.
  rows: ({ accountId, reason, name, address }, { reasons }) => [
    { label: nls.accountNumber, value: accountId },
    { label: nls.reason, value: reason, options: reasons },
    { label: nls.embossedName, value: name },
    { label: cardTexts.debitCards.deliveryLocation, value: addressLines(address) },
  ],
  send: submitCardDetails,
  followUps: [accountDetails],
  // The service ID comes from the answer to the call, not from the request.
  confirmation: ({ serviceId }) => filed(serviceId, nls.applyDebitConfirm),
});
