import { IconCreditCardOff, IconLockOpen, IconPlayerPause } from "@tabler/icons-react";
import type { Service } from "@/framework/elements/api/links/services";
import { type DebitCard, isUsableDebitCard } from "@/records/debit-cards";
import { nls } from "./debit-cards.texts";

/** Where a card is blocked for a time, and where it is unblocked: a layer may have a screen of its own for both. */
export type ForATime = (card: DebitCard, action: "TEM" | "UNBLOCK") => Pick<Service, "name" | "params">;

export const forATime: ForATime = (card, action) =>
  action === "TEM"
    ? { name: "debit-card-hotlisting", params: { ...card, blockType: "TEM" } }
    : { name: "debit-card", params: { id: card.accountId } };

/** The ways to block a card in its present state, and to have it work again. */
export const blocksOf = (card: DebitCard, place: ForATime) => ({
  temporary: isUsableDebitCard(card) && { ...place(card, "TEM"), label: nls.blocks.temporary, Icon: IconPlayerPause },
  permanent: card.cardStatus !== "HOTLISTED" && {
    name: "debit-card-hotlisting",
    params: { ...card, blockType: "HOTLIST" },
    label: nls.buttons.blockCards,
    Icon: IconCreditCardOff,
  },
  unblock: card.cardStatus === "INACTIVE" && { ...place(card, "UNBLOCK"), label: nls.blocks.unblock, Icon: IconLockOpen },
});
