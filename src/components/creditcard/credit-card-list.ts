import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { type CreditCard, fetchCreditCards } from "@/records/credit-cards";
import { nls } from "./card-links.texts";
import { cardList } from "./credit-card";

/** The customer's cards, for a widget. */
export const fetchCards = async (): Promise<readonly CreditCard[]> => cardList().parser(await fetchCreditCards());

/** Until when a card's bill is to be paid, or since when it should have been. Whoever has paid the least in time owes the rest with the next bill. */
export function dueText({ totalAmountDue, minimumAmountDue, paymentDueDate }: CreditCard): string | false {
  if (!totalAmountDue?.amount || !paymentDueDate) return false;
  const date = formatDate(paymentDueDate);
  if (dayOf(paymentDueDate) >= getDate("ISO_DATE")) return `${nls.creditCardType.amt_due_on} ${date}`;
  return minimumAmountDue?.amount !== 0 && format(nls.card.pastDue, { date });
}
