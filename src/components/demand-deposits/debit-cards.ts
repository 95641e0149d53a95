import { configuration } from "@/base-models/constants/constants";
import { nls } from "./debit-cards.texts";

export const statusName = (cardStatus: string): string => (nls.cardStatus as Record<string, string>)[cardStatus] ?? cardStatus;
export const typeName = (cardType = ""): string => (nls.debitCardType as Record<string, string>)[cardType] ?? cardType;

/** Returns the text which says that the card isn't blocked yet. For companies, it adds that the block may need approval. */
export const notYet = (): string => nls.blocks[configuration.userSegment === "CORP" ? "notYetApproved" : "notYet"];
