import { type CreditCard, fetchCreditCards } from "@/records/credit-cards";
import { cardList } from "./credit-card";

/** The customer's cards, for a widget. */
export const fetchCards = async (): Promise<readonly CreditCard[]> => cardList().parser(await fetchCreditCards());
