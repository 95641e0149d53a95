import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/accounts/account";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import type { AccountChoice } from "@/framework/elements/api/accounts/account-inquiry";
import { type Enumerated, enumeration } from "@/framework/elements/api/calls/enumeration";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type DeliveryRequest, deliveryRequest, newDelivery } from "@/framework/elements/api/places/delivery";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { Filed } from "../card-calls";
import { nls as common } from "../debit-cards.texts";
import { nls } from "./texts";

const getReasons = () => enumeration("debitCardApplicationReason");

interface Application extends DeliveryRequest {
  accountId: Identifier;
  /** To emboss on the card. */
  name: string;
  reason: string;
  /** The reason in words, which the bank isn't sent. */
  reasons: readonly Enumerated[];
}

const submitCardDetails = ({ accountId, reasons: _, ...application }: Application): Promise<Filed> =>
  baseService.add(
    { url: "accounts/demandDeposit/{accountId}/debitCards", data: JSON.stringify(application) },
    { accountId: accountId.value },
  );

/** Asks for a debit card on an account. */
export default flow({
  transactionName: nls.transactionName,
  banner: nls.reviewHeading,
  start: ({ id }: AccountChoice) => ({
    id,
    account: null as Account | null,
    reasons: reading(getReasons),
    reason: "",
    name: "",
    delivery: newDelivery(),
  }),
  opened: ({ reasons }) => reasons.read(),
  fields: (entered) => (
    <>
      <FormSection>
        <AccountInput label={nls.accountNumber} required preselected={entered.id} {...field(entered, "account")} />
        <SelectField label={nls.reason} required options={entered.reasons.value} source={entered.reasons} {...field(entered, "reason")} />
        <TextField label={nls.embossedName} required validator="ALPHANUMERIC_WITH_SPACE" maxLength={26} {...field(entered, "name")} />
      </FormSection>
      <FormSection>
        <DeliveryLocation delivery={entered.delivery} />
      </FormSection>
    </>
  ),
  request: ({ account, reasons, reason, name, delivery }): Application => ({
    accountId: account!.id,
    name,
    reason,
    reasons: reasons.value!,
    ...deliveryRequest(delivery),
  }),
  kept: async (application) => ({ ...application, reasons: await getReasons() }),
  rows: ({ accountId, reason, reasons, name, address }) => [
    { label: nls.accountNumber, value: accountId },
    { label: nls.reason, value: reason, options: reasons },
    { label: nls.embossedName, value: name },
    { label: common.debitCards.deliveryLocation, value: addressLines(address) },
  ],
  send: submitCardDetails,
  confirmation: ({ serviceId }) => ({ serviceNo: serviceId, successMessage: { AUTO_AUTH: nls.applyDebitConfirm } }),
});
