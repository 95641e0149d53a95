import type { Identifier } from "@/base-models/values";
import { accountDetails } from "@/framework/elements/api/confirm-screen/follow-ups";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingServiceRequest } from "@/framework/elements/api/forms/pending-service-request";
import { Services } from "@/framework/elements/api/links/services";
import { type Delivery, deliveryRequest, newDelivery } from "@/framework/elements/api/places/delivery";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { DebitCard } from "@/records/debit-cards";
import type { DeliveryRequest } from "@/records/locations";
import { cardServices } from "./card-services";
import { nls as details } from "./debit-card-details/texts";
import { DebitCardHead } from "./debit-card-head";
import { nls } from "./debit-cards.texts";

/** A request about a card for which something is sent to the customer. */
export interface CardDelivery extends DeliveryRequest {
  accountId: Identifier;
  cardNo: Identifier;
}

interface Entered {
  card: DebitCard;
  delivery: Delivery;
}

/**
 * The common parts of flows that only ask for a delivery address. `requestType` is the type of service request that the bank's staff get,
 * `own` the name of the screen itself, which the list of the card's services leaves out.
 */
export const cardDelivery = (requestType: string, own: string) => ({
  initialValues: (card: DebitCard): Entered => ({ card, delivery: newDelivery() }),
  fields: ({ card, delivery }: Entered) => (
    <>
      <Services label={details.debitCards.cardDetails} services={cardServices(card).filter((service) => service && service.name !== own)} />
      <DebitCardHead card={card} />
      <PendingServiceRequest types={[requestType]} of={card.cardNo} />
      <FormSection>
        <DeliveryLocation delivery={delivery} />
      </FormSection>
    </>
  ),
  request: ({ card: { accountId, cardNo }, delivery }: Entered): CardDelivery => ({ accountId, cardNo, ...deliveryRequest(delivery) }),
  rows: ({ accountId, cardNo, address }: CardDelivery) => [
    { label: nls.debitCards.accountNo, value: accountId },
    { label: nls.debitCards.cardNumber, value: cardNo },
    { label: nls.debitCards.deliveryLocation, value: addressLines(address) },
  ],
  followUps: [accountDetails],
});
