import type { Identifier } from "@/records/values";
import { bookOnCard } from "../../cards/data/card-ledger";
import { type CreditCard, creditCards, newCreditCard } from "../../data/cards";
import { months } from "../../data/dates";
import { digits } from "../../server/digits";
import { holdersOf, termsOf, transfersOf } from "./card-applications";
import { customerOf } from "./new-customers";
import type { Submission } from "./submissions";

/** Issues the card that was applied for, and those of its further holders. They have to be activated. */
export function issueCards(submission: Submission): Identifier {
  const party = customerOf(submission, submission.applicants[0]!);
  const { amount, currency } = termsOf(submission).creditCardLimitDetail![0]!.maximumCreditLimit;
  const issue = (more: Partial<CreditCard> = {}) => {
    const kept = { cardStatus: "IAT", cardCurrency: currency, expiryDate: months(60), ...more } as const;
    const card = newCreditCard(party, `51000000${digits(8)}`, amount, kept);
    creditCards.push(card);
    return card;
  };
  const card = issue();
  for (const { personalInfo } of holdersOf(submission) ?? []) {
    const ownerName = [personalInfo.firstName, personalInfo.lastName].filter(Boolean).join(" ");
    issue({ cardType: "ADDON", cardOwnershipType: "ADDON", ownerName, billId: card.billId });
  }
  for (const { balanceTransferAmount, cardIssuerName } of transfersOf(submission) ?? [])
    bookOnCard(card, balanceTransferAmount, `Balance taken over from ${cardIssuerName}`);
  return card.creditCard;
}
