/*
 * Sets up the steps for requesting a new debit card PIN on top of the shared card delivery form.
 * The entered data passes through the request function, is sent by requestPin, and the serviceId
 * in the response ends up in the confirmation.
 */
import { baseService } from "@/base-models/service-base";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { flow } from "@/framework/elements/api/forms/flow";
import { debitCardKeys, type FiledCardRequest } from "@/records/debit-cards";
import { type CardDelivery, cardDelivery } from "../card-delivery";
import { nls as cardTexts } from "../debit-cards.texts";
import { nls } from "./texts";

/**
 * The rest pattern collects the fields that identify the card for the URL, so the body has only
 * the delivery option and the address.
 */
const requestPin = ({ deliveryOption, address, ...card }: CardDelivery): Promise<FiledCardRequest> =>
  baseService.add(
    { url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}/pin", body: { deliveryOption, address } },
    debitCardKeys(card),
  );

/**
 * Kept in a constant because the flow spreads it and also calls its request function. The flow's
 * own request has to come after the spread, or it would be overridden.
 */
const delivery = cardDelivery("DEBIT_CARD_PIN", "debit-card-pin-request");

/** Requests a new PIN for a card, which is sent to the customer. */
export default flow({
  ...delivery,
  heading: nls.debitCardPinRequest,
  transactionName: nls.transactionName,
  banner: nls.reviewHeader,
  buttons: { confirm: cardTexts.buttons.confirm },
  /** The bank expects the address without its zip code. */
  request(entered) {
    const { address, ...request } = delivery.request(entered);
    const { zipCode: _, ...place } = address;
    return { ...request, address: place };
  },
  send: requestPin,
  confirmation: ({ serviceId }) => filed(serviceId, nls.requestPinConfirm),
});
