import type { Identifier } from "@/base-models/values";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { CreditCardRequest } from "@/records/credit-cards";
import type { DeliveryRequest } from "@/records/locations";
import { nls as links } from "../card-links.texts";
import { nls } from "./texts";

/** Another card for one that was blocked, as its approver sees it. */
export default reviewScreen(({ creditCardId, address }: DeliveryRequest & { creditCardId: Identifier }) => (
  <Review
    transactionName={nls.blockCard.replacementCard}
    rows={[
      { label: links.card.cardNumber, value: creditCardId },
      { label: links.card.deliveryLocation, value: addressLines(address) },
    ]}
    confirmation={({ serviceID }: CreditCardRequest) => filed(serviceID)}
  />
));
