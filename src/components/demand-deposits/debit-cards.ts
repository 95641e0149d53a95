import { configuration } from "@/base-models/constants/constants";
import { nls } from "./debit-cards.texts";

export const statusName = (cardStatus: string): string => (nls.cardStatus as Record<string, string>)[cardStatus] ?? cardStatus;
export const typeName = (cardType = ""): string => (nls.debitCardType as Record<string, string>)[cardType] ?? cardType;

/** When a card is blocked that the bank blocks at once. A company's request may wait for an approver first. */
export const notYet = (): string => nls.blocks[configuration.userSegment === "CORP" ? "notYetApproved" : "notYet"];
