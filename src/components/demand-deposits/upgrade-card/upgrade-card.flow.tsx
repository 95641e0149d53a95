/*
 * Lets a customer request a card of another type in place of the present one, as a flow of form,
 * review and confirmation. Opening the form reads the types on offer together with their benefits.
 * The entered values are then reduced to an `Upgrade`, which feeds both the rows of the review and
 * the service request that is sent. The bank's staff handle that request, so the flow ends with
 * its number and not with a new card.
 */
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { fetchOnlyList } from "@/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { accountDetails } from "@/framework/elements/api/confirm-screen/follow-ups";
import { AgreementField } from "@/framework/elements/api/fields/agreement-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import { deliveryRequest, newDelivery } from "@/framework/elements/api/places/delivery";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { DebitCard } from "@/records/debit-cards";
import { createServiceRequest } from "@/records/service-requests";
import type { CardDelivery } from "../card-delivery";
import { cardRequest } from "../card-request";
import { DebitCardHead } from "../debit-card-head";
import { typeName } from "../debit-cards";
import { nls as cardTexts } from "../debit-cards.texts";
import { CardTypeBenefits, fetchCardTypeBenefits } from "./benefits";
import { nls } from "./texts";

/** Reads the types to which an account's card can be upgraded. */
const fetchCardTypes = async (debitCardNo: string): Promise<readonly string[]> => {
  // The placeholder is called `debitCardNo`, but the caller fills it with the number of the
  // account. Passing a card number here would ask for the wrong thing.
  const cardTypes: { code: string }[] = await fetchOnlyList(
    { url: "accounts/demandDeposit/{debitCardNo}/debitCards/applicableTypes" },
    { debitCardNo },
  );
  return cardTypes.map(({ code }) => code);
};

/**
 * Makes the state of the form from the card that the customer picked. `offered` is only prepared
 * here and isn't read until `opened` runs. `cardType` and `accepted` start empty, so nothing is
 * preselected or agreed to.
 */
const initialValues = (card: DebitCard) => ({
  card,
  offered: reading(async () => {
    // The two requests run side by side, as neither needs the other's answer. If one fails, the
    // whole reading fails, so types never appear without the data for their benefits.
    const [types, benefits] = await Promise.all([fetchCardTypes(card.accountId.value), fetchCardTypeBenefits()]);
    return { types, benefits };
  }),
  cardType: "",
  delivery: newDelivery(),
  accepted: "",
});

/**
 * An observer of its own, so that choosing a type renders this part again and not the whole form.
 * The options and the sections of benefits come from the same list and thus have the same order.
 */
const Types = observer(({ entered }: { entered: ReturnType<typeof initialValues> }) => (
  <Loaded reading={entered.offered} needed>
    {({ types, benefits }) => (
      <>
        <RadioField
          label={nls.upgradeCard}
          required={nls.messages.upgradeCardType}
          options={types.map((value) => ({ value, label: typeName(value) }))}
          {...field(entered, "cardType")}
        />
        <div>
          {types.map((cardType) => (
            <CardTypeBenefits key={cardType} cardType={cardType} benefits={benefits} />
          ))}
        </div>
      </>
    )}
  </Loaded>
));

/**
 * What is left of the form once it is complete. When it is sent, the address is written twice: as
 * JSON in `value`, and as lines joined by commas in `displayValue`, for people to read. The card
 * type likewise goes out as code and name.
 */
interface Upgrade extends CardDelivery {
  cardType: string;
}

/**
 * Passes on the chosen type as what the customer agrees to. It has to observe `entered`, because
 * that type changes while the form is open.
 */
const Terms = observer(({ entered }: { entered: ReturnType<typeof initialValues> }) => (
  <AgreementField label={nls.terms} to={entered.cardType} {...field(entered, "accepted")} />
));

/** Requests the upgrade. Each detail also has a text for the bank's staff. */
const createUpgradeCardSR = ({ cardType, address, ...card }: Upgrade) =>
  createServiceRequest(
    cardRequest("CHANGE_DEBIT_CARD", card, "", {
      cardType: { value: cardType, displayValue: typeName(cardType) },
      deliveryOption: { value: card.deliveryOption, displayValue: card.deliveryOption },
      address: { value: JSON.stringify(address), displayValue: addressLines(address).join(", ") },
    }),
  );

/** Requests a card of another type in place of the present one. */
export default flow({
  transactionName: nls.transactionName,
  banner: nls.reviewHeader,
  initialValues,
  // Starts the reading that `initialValues` has prepared. Without this call, `Types` would have
  // nothing to show.
  opened: ({ offered }) => offered.read(),
  fields: (entered) => (
    <>
      <DebitCardHead card={entered.card} />
      <PendingServiceRequest types={["CHANGE_DEBIT_CARD"]} of={entered.card.cardNo} />
      <FormSection>
        <Types entered={entered} />
      </FormSection>
      <FormSection>
        <DeliveryLocation delivery={entered.delivery} />
      </FormSection>
      <FormSection heading={nls.termsAndConditions}>
        <Terms entered={entered} />
      </FormSection>
    </>
  ),
  // Picks what the bank needs. The reading in `offered` and the tick in `accepted` serve only the
  // form and stay behind.
  request: ({ card: { accountId, cardNo }, cardType, delivery }): Upgrade => ({
    accountId,
    cardNo,
    cardType,
    ...deliveryRequest(delivery),
  }),
  // Takes its values from the finished request instead of the form, so the customer reviews what
  // will be sent. The address appears as separate lines here.
  rows: ({ accountId, cardNo, cardType, address }) => [
    { label: cardTexts.debitCards.accountNo, value: accountId },
    { label: cardTexts.debitCards.cardNumber, value: cardNo },
    { label: nls.upgradeCard, value: typeName(cardType) },
    { label: cardTexts.debitCards.deliveryLocation, value: addressLines(address) },
  ],
  send: createUpgradeCardSR,
  followUps: [accountDetails],
  // `serviceId` comes from the answer to `createServiceRequest`, so it exists only after the
  // request was accepted.
  confirmation: ({ serviceId }) => filed(serviceId),
});
