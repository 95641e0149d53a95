import { nls } from "./debit-cards.texts";

export const statusName = (cardStatus: string): string => (nls.cardStatus as Record<string, string>)[cardStatus] ?? cardStatus;
export const typeName = (cardType = ""): string => (nls.debitCardType as Record<string, string>)[cardType] ?? cardType;
