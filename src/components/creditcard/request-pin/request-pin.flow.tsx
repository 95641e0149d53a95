/*
 * Describes the request for a new card PIN as data for the shared flow. The entered card and
 * delivery are turned into one request, and that request feeds both the rows of details and the
 * call that sends it. The service id in the answer then goes into the confirmation.
 */
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { deliveryRequest, newDelivery } from "@/framework/elements/api/places/delivery";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { type CreditCard, type CreditCardRequest, isActiveCard } from "@/records/credit-cards";
import type { DeliveryRequest } from "@/records/locations";
import { nls as links } from "../card-links.texts";
import type { CardParams } from "../credit-card";
import { CreditCardInput } from "../credit-card-input";
import { nls } from "./texts";

const { requestPin: labels } = nls;

interface PinRequest extends DeliveryRequest {
  creditCardId: Identifier;
}

/**
 * The card's id is split off for the path, so the body holds only the delivery details.
 */
const updatePIN = ({ creditCardId, ...request }: PinRequest): Promise<CreditCardRequest> =>
  baseService.update({ url: "accounts/cards/credit/{creditCardId}/credentials", body: request }, { creditCardId: creditCardId.value });

/** Requests a new PIN for a card, which is sent to the customer. */
export default flow({
  heading: labels.cardHeading,
  transactionName: labels.transactionName,
  banner: labels.reviewHeader,
  buttons: { confirm: links.card.confirm },
  // No card is chosen at first. The id from the parameters isn't used here but goes to the card
  // input below as its preselection.
  initialValues: (_: CardParams) => ({ card: null as CreditCard | null, delivery: newDelivery() }),
  // The filter limits the choice to active cards.
  fields: (entered, { id }) => (
    <FormSection>
      <CreditCardInput once="CREDIT_CARD_SET_CREDENTIAL" keep={isActiveCard} detailsOptional preselected={id} {...field(entered, "card")} />
      <DeliveryLocation delivery={entered.delivery} />
    </FormSection>
  ),
  // The assertion needs a chosen card by the time the request is built.
  request: ({ card, delivery }): PinRequest => ({ creditCardId: card!.id, ...deliveryRequest(delivery) }),
  rows: ({ creditCardId, address }) => [
    { label: links.card.cardNumber, value: creditCardId },
    { label: links.card.deliveryLocation, value: addressLines(address) },
  ],
  send: updatePIN,
  confirmation: ({ serviceID }) => filed(serviceID),
});
