import { Group } from "@mantine/core";
import { nls as cardTexts } from "@/components/demand-deposits/debit-cards.texts";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import type { Account } from "@/records/accounts";
import { nls as generic } from "@/resources/nls/generic";
import { type Application, applicationNames, requestCard } from "./card-application";
import { nls } from "./texts";

const cardTypes = optionsOf(cardTexts.debitCardType, ["SILVER", "GOLD", "PLATINUM", "CORAL"]);
const usageTypes = optionsOf(nls.usageTypes);

/** Pages outside the app where customers can also request and track cards. */
const pages = { APPLY_DEBITCARD_URL: nls.clickToApply, TRACK_DEBITCARD_URL: nls.clickToTrack };
const question = {
  heading: nls.cardHeading,
  question: nls.redirectionMsg,
  confirm: generic.common.proceed,
  cancel: generic.common.cancel,
};

/** Requests a debit card, here or on one of the bank's external pages. */
export default flow({
  heading: nls.cardHeading,
  transactionName: nls.cardHeading,
  reviewHeading: nls.cardHeadingReview,
  outcomeHeading: nls.cardHeadingConfirm,
  buttons: { review: generic.common.submit },
  initialValues: ({ id }: AccountParams) => ({
    id,
    account: null as Account | null,
    cardType: "" as Application["cardType"],
    usageType: "" as Application["usageType"],
  }),
  fields: (entered) => (
    <>
      <Group>
        {Object.entries(pages).map(([property, label]) => (
          <HandOver key={property} label={label} property={property} texts={question} />
        ))}
      </Group>
      <FormSection>
        <AccountInput label={nls.accNo} required preselected={entered.id} {...field(entered, "account")} />
        {entered.account && <PendingServiceRequest types={["APPLY_DEBIT_CARD"]} of={entered.account.id} />}
        <SelectField label={nls.cardType} required options={cardTypes} {...field(entered, "cardType")} />
        <SelectField label={nls.cardUsageType} required options={usageTypes} {...field(entered, "usageType")} />
      </FormSection>
    </>
  ),
  request: ({ account, cardType, usageType }): Application => ({ id: account!.id.value, cardType, usageType }),
  reviewData: applicationNames,
  rows: ({ cardType, usageType }, { account }) => [
    { label: nls.accNoVerify, value: account },
    { label: nls.cardType, value: cardType, options: cardTypes },
    { label: nls.cardUsageType, value: usageType, options: usageTypes },
  ],
  send: requestCard,
  confirmation: ({ serviceId }) => ({
    ...filed(serviceId, nls.confMsg),
    home: generic.common.ok,
  }),
});
