import type { ForATime } from "@/components/demand-deposits/blocks";

/** The bank blocks a card for a time, and unblocks it, at once and in one screen. */
export const atOnce: ForATime = ({ cardNo }, actionType) => ({ name: "debit-card-block-unblock", params: { cardNo, actionType } });
