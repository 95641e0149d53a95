/*
 * Creates the cards and cheque books that belong to a finished application. issueCards handles
 * credit cards and equip handles new deposit accounts; both read the wishes from the submission's
 * records and add to shared lists. Neither looks for cards issued before, so a second call would
 * issue them again.
 */
import type { Identifier } from "@/base-models/values";
import { issueBook } from "../../accounts/data/cheques";
import { bookOnCard, sentByMail } from "../../cards/data/card-ledger";
import type { DemandDeposit } from "../../data/accounts";
import { type CreditCard, creditCards, debitCards, newCreditCard, newDebitCard } from "../../data/cards";
import { day, months } from "../../data/dates";
import { digits } from "../../server/digits";
import { cardIssuers, deliveryOf, holdersOf, termsOf, transfersOf } from "./card-applications";
import { customerOf } from "./new-customers";
import { recordsOf, type Submission } from "./submissions";

/** The name that a holder wants on the card. Undefined if they haven't said so. */
const nameOnCard = (submission: Submission, { value }: Identifier): string | undefined =>
  recordsOf<{ partyId: { value?: string }; embossName?: string }[]>(submission, "cardHolderPreferences")?.find(
    ({ partyId }) => partyId.value === value,
  )?.embossName;

/** Issues the card that was applied for and its add-on cards. They have to be activated. */
export function issueCards(submission: Submission): Identifier {
  const [first] = submission.applicants;
  const party = customerOf(submission, first!);
  const { creditCardLimitDetail, standardFeature } = termsOf(submission);
  // The offer must state a limit, or this throws. The same limit and currency apply to the main
  // card and the add-on cards.
  const { amount, currency } = creditCardLimitDetail![0]!.maximumCreditLimit;
  const cardProduct = standardFeature?.creditCardOfferType === "Gold" ? "GOLD" : undefined;
  // `more` is spread last, so it can replace the defaults. All cards are issued to the first
  // applicant's party, and add-on cards differ in type, name and bill.
  const issue = (more: Partial<CreditCard>) => {
    const kept = { cardStatus: "IAT", cardCurrency: currency, cardProduct, expiryDate: months(60), ...more } as const;
    const card = newCreditCard(party, `51000000${digits(8)}`, amount, kept);
    creditCards.push(card);
    return card;
  };
  const { statementDeliveryMode = "" } = deliveryOf(submission) ?? {};
  // The main card comes first because the add-on cards need its `billId`. With `||`, an empty name
  // falls back to the full name just as a missing one does.
  const card = issue({ ownerName: nameOnCard(submission, first!.applicantId) || party.personalDetails.fullName });
  for (const { applicantId, personalInfo } of holdersOf(submission)) {
    const ownerName = nameOnCard(submission, applicantId) || [personalInfo.firstName, personalInfo.lastName].filter(Boolean).join(" ");
    issue({ cardType: "ADDON", cardOwnershipType: "ADDON", ownerName, billId: card.billId });
  }
  // One entry is enough for the add-on cards too, as they share the bill. A missing mode becomes
  // "" above and adds nothing.
  if (["ONLINE", "BOTH"].includes(statementDeliveryMode)) sentByMail.add(card.billId);
  // Balances go to the main card. HARBOUR is booked as "Balance taken over from Harbour Bank",
  // while an issuer that isn't in the list appears as it was sent.
  for (const { balanceTransferAmount, cardIssuerName } of transfersOf(submission) ?? [])
    bookOnCard(card, balanceTransferAmount, `Balance taken over from ${cardIssuers[cardIssuerName] ?? cardIssuerName}`);
  return card.creditCard;
}

/**
 * One holder's wishes, as sent. The fields are all optional, and the number of leaves is a text.
 */
interface Wanted {
  debitCardRequired?: boolean;
  embossName?: string;
  cardType?: string;
  /** The chosen card, if the offer lists its cards. */
  productIdent?: string;
  chequeBookRequired?: boolean;
  chequeBookLeaves?: string;
}

/** Sends a new account's holders the cards and cheques that they have asked for. */
export function equip(submission: Submission, account: DemandDeposit): void {
  // The wishes are stored under the first applicant, even those for other holders. If nothing was
  // stored, the list is empty and nothing is issued.
  const { accountHolderPreferenceDTO: wanted = [] } =
    recordsOf<{ accountHolderPreferenceDTO?: Wanted[] }>(submission, "accountConfiguration", submission.applicants[0]) ?? {};
  for (const { debitCardRequired, productIdent, embossName, cardType, chequeBookRequired, chequeBookLeaves = "20" } of wanted) {
    // A chosen product is enough to get a card, even if `debitCardRequired` isn't set. Card types
    // other than GOLD become SILVER.
    if (debitCardRequired || productIdent)
      debitCards.push(
        newDebitCard(account, `4000${digits(12)}`, {
          validFrom: day(0),
          expiryDate: months(60),
          cardType: cardType === "GOLD" ? "GOLD" : "SILVER",
          ...(embossName && { cardHolderName: embossName }),
        }),
      );
    // Cheques don't depend on a card. Without a stated number, the book has 20 leaves.
    if (chequeBookRequired) issueBook(account.id, Number(chequeBookLeaves));
  }
}
