/*
 * Orders a new card in place of a blocked one. The form collects the card and the delivery
 * details, `request` joins them into one object for the review, and `send` separates them again
 * for replaceCard(). The flow that blocks a card calls the same function directly, so both ways of
 * ordering end in the same service call.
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
import type { CreditCard, CreditCardRequest } from "@/records/credit-cards";
import type { DeliveryRequest } from "@/records/locations";
import { nls as links } from "../card-links.texts";
import type { CardParams } from "../credit-card";
import { CreditCardInput } from "../credit-card-input";
import { nls } from "./texts";

interface Replacement extends DeliveryRequest {
  creditCardId: Identifier;
}

/**
 * The id goes into the URL and the delivery details form the body. The blocking flow passes a name
 * as `secondCall`, since there the order follows another call; the form below leaves it out.
 */
export const replaceCard = (creditCardId: Identifier, request: DeliveryRequest, secondCall?: string): Promise<CreditCardRequest> =>
  baseService.add({ url: "accounts/cards/credit/{creditCardId}/replace", body: request, secondCall }, { creditCardId: creditCardId.value });

/** Orders a replacement for a blocked card, if that wasn't done when the card was blocked. */
export default flow({
  transactionName: nls.blockCard.replacementCard,
  buttons: { confirm: links.card.confirm },
  initialValues: (_: CardParams) => ({ card: null as CreditCard | null, delivery: newDelivery() }),
  // Offers only cards with the status HTL, the code that the blocking flow sends as its
  // statusType.
  fields: (entered, { id }) => (
    <FormSection>
      <CreditCardInput
        keep={({ cardStatus }) => cardStatus === "HTL"}
        detailsOptional
        once="REPLACE_CARD"
        preselected={id}
        {...field(entered, "card")}
      />
      <DeliveryLocation delivery={entered.delivery} />
    </FormSection>
  ),
  request: ({ card, delivery }): Replacement => ({ creditCardId: card!.id, ...deliveryRequest(delivery) }),
  rows: ({ creditCardId, address }) => [
    { label: links.card.cardNumber, value: creditCardId },
    { label: links.card.deliveryLocation, value: addressLines(address) },
  ],
  // Takes the id out of the request, so that the body has only the delivery details.
  send: ({ creditCardId, ...request }) => replaceCard(creditCardId, request),
  confirmation: ({ serviceID }) => filed(serviceID),
});
