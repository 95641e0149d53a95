import { IconCreditCardOff, IconLockOpen, IconPlayerPause } from "@tabler/icons-react";
import type { Service } from "@/framework/elements/api/links/services";
import { type DebitCard, isUsableDebitCard } from "@/records/debit-cards";
import { nls } from "./debit-cards.texts";

/** Where a layer blocks a card for a time, and unblocks it, at once. Without such a screen the bank's staff are asked to. */
export type ForATime = (card: DebitCard, action: "TEM" | "UNBLOCK") => Pick<Service, "name" | "params">;

/** The ways to block a card in its present state, and to have it work again. */
export const blocksOf = (card: DebitCard, place?: ForATime) => ({
  temporary: isUsableDebitCard(card) && {
    ...(place?.(card, "TEM") ?? { name: "debit-card-hotlisting", params: { ...card, blockType: "TEM" } }),
    label: nls.blocks.temporary,
    Icon: IconPlayerPause,
  },
  permanent: card.cardStatus !== "HOTLISTED" && {
    name: "debit-card-hotlisting",
    params: { ...card, blockType: "HOTLIST" },
    label: nls.buttons.blockCards,
    Icon: IconCreditCardOff,
  },
  unblock: place && card.cardStatus === "INACTIVE" && { ...place(card, "UNBLOCK"), label: nls.blocks.unblock, Icon: IconLockOpen },
});
