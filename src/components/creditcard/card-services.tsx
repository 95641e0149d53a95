/*
 * Works out which services a card offers from its status, its bill and whether it's a primary
 * card, and renders them as links that carry the card's id. Children are placed inside the same
 * group.
 */
import {
  IconCalendarRepeat,
  IconCreditCard,
  IconCreditCardOff,
  IconCreditCardPay,
  IconKey,
  IconPasswordUser,
  IconReceipt,
  IconUserPlus,
} from "@tabler/icons-react";
import type { ReactNode } from "react";
import type { Identifier } from "@/base-models/values";
import { Services } from "@/framework/elements/api/links/services";
import { type CreditCardRecord, hasCardBill, isActiveCard, isPrimaryCard } from "@/records/credit-cards";
import { nls as blocking } from "./block-card/texts";
import { nls } from "./card-links.texts";

const { cardLinks: links } = nls;

/** Links to everything that can be done with a card in its current state. */
export function CardServices({ id, card, children }: { id: Identifier; card: CreditCardRecord; children?: ReactNode }) {
  const active = isActiveCard(card);
  // An inactive card can be blocked too, although the PIN services need an active one.
  const blockable = active || card.cardStatus === "IAT";
  const mayHaveOrder = isPrimaryCard(card) && card.cardStatus === "HTL"; // its auto pay order stays in force until the customer deletes it
  // A condition that fails leaves false in the list. For example, a hotlisted primary card without
  // a bill still gets auto pay through mayHaveOrder, and replace-card as well, but not card-pay.
  const services = [
    { name: "card-statement", label: links.viewStatement, Icon: IconReceipt },
    hasCardBill(card) && { name: "card-pay", label: links.cardPayment, Icon: IconCreditCardPay },
    (hasCardBill(card) || mayHaveOrder) && { name: "auto-pay", label: links.autoPay, Icon: IconCalendarRepeat },
    active && { name: "request-pin", label: links.requestPin, Icon: IconKey },
    active && { name: "creditcard-reset-pin", label: links.resetPin, Icon: IconPasswordUser },
    blockable && { name: "block-card", label: links.blockCard, Icon: IconCreditCardOff },
    card.cardStatus === "HTL" && { name: "replace-card", label: blocking.blockCard.replacementCard, Icon: IconCreditCard },
    active && isPrimaryCard(card) && { name: "add-on-card", label: links.addOnCard, Icon: IconUserPlus },
  ];
  // The map passes false entries through unchanged and adds the id to the others, so a new service
  // needs no parameters of its own.
  return (
    <Services label={nls.card.cardNumber} services={services.map((service) => service && { ...service, params: { id } })}>
      {children}
    </Services>
  );
}
