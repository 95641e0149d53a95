import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { type CreditCard, fetchCreditCards } from "@/records/credit-cards";
import { nls } from "./card-links.texts";
import { cardList } from "./credit-card";

/** The customer's cards, for a widget. */
export const fetchCards = async (): Promise<readonly CreditCard[]> => cardList().parser(await fetchCreditCards());

/**
 * Says until when a card's bill has to be paid, or since when it's overdue. False if nothing is due, or if the minimum amount was paid in
 * time: the rest is then part of the next bill.
 */
export function dueText({ totalAmountDue, minimumAmountDue, paymentDueDate }: CreditCard): string | false {
  if (!totalAmountDue?.amount || !paymentDueDate) return false;
  const date = formatDate(paymentDueDate);
  if (dayOf(paymentDueDate) >= getDate("ISO_DATE")) return `${nls.creditCardType.amt_due_on} ${date}`;
  return minimumAmountDue?.amount !== 0 && format(nls.card.pastDue, { date });
}
