import { IconCreditCardOff, IconLockOpen, IconPlayerPause } from "@tabler/icons-react";
import type { Service } from "@/framework/elements/api/links/services";
import { type DebitCard, isUsableDebitCard } from "@/records/debit-cards";
import { nls } from "./debit-cards.texts";

/**
 * Returns the screen of a layer that blocks a card temporarily, or unblocks it, at once. Without it, the bank's staff are asked to do so.
 */
export type ForATime = (card: DebitCard, action: "TEM" | "UNBLOCK") => Pick<Service, "name" | "params">;

/** Returns the screens for blocking and unblocking a card, as far as its status allows. */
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
