/*
 * Decides which services a debit card offers, from whether it is usable and whether it is virtual.
 * Entries that don't apply stay in the result as `false`, so callers have to skip them.
 */
import {
  IconAdjustmentsHorizontal,
  IconArrowUpCircle,
  IconCreditCard,
  IconGauge,
  IconKey,
  IconPasswordUser,
  IconRefresh,
} from "@tabler/icons-react";
import type { Service } from "@/framework/elements/api/links/services";
import { type DebitCard, isUsableDebitCard } from "@/records/debit-cards";
import { nls } from "./debit-cards.texts";

const { buttons } = nls;

/** Returns the services for a card in its present state, except for blocking it. */
export function cardServices(card: DebitCard): (Service | false)[] {
  const usable = isUsableDebitCard(card);
  const plastic = card.cardType !== "VIRTUAL"; // virtual cards have no PIN and aren't sent to the customer
  // Each service gets its own shallow copy of the card as parameters, and `false` passes through
  // unchanged. For a card that is neither usable nor virtual, the first five entries are `false`
  // and only reissuing is left.
  const services = [
    usable && { name: "debit-card-limits", label: buttons.limits, Icon: IconGauge },
    usable && { name: "debit-card-limits", label: buttons.editDailyLimits, Icon: IconAdjustmentsHorizontal },
    usable && plastic && { name: "debit-card-pin-request", label: buttons.pinRequest, Icon: IconKey },
    usable && plastic && { name: "debit-card-reset-pin", label: buttons.resetPin, Icon: IconPasswordUser },
    usable && plastic && { name: "upgrade-card", label: buttons.upgradeCard, Icon: IconArrowUpCircle },
    plastic && { name: "reissue-card", label: buttons.reissueCard, Icon: IconRefresh },
  ].map((service) => service && { ...service, params: { ...card } });
  // The list of cards is offered in every state. It takes the account's id instead of the card.
  return [...services, { name: "debit-card-list", label: buttons.debitCards, Icon: IconCreditCard, params: { id: card.accountId } }];
}
