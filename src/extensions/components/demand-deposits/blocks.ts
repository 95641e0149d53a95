import type { ForATime } from "@/components/demand-deposits/blocks";

/** This bank blocks and unblocks cards temporarily on one screen, with immediate effect. */
export const atOnce: ForATime = ({ cardNo }, actionType) => ({ name: "debit-card-block-unblock", params: { cardNo, actionType } });
