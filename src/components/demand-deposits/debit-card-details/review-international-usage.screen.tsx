/*
 * Shows which card a request is for and which state of international use it asks for. The flag is
 * the requested state, so true reads Enabled.
 */
import type { Identifier } from "@/base-models/values";
import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { nls as cardTexts } from "../debit-cards.texts";
import { nls } from "./texts";

const { debitCards: labels } = nls;

/**
 * Covers just what the review shows. The update also sends the account, branch, holder, expiry
 * date and status.
 */
interface Usage {
  cardNo: Identifier;
  isInternationalUsage: boolean;
}

/** The approver's review for switching a card's international use on or off. */
export default reviewScreen<Usage>(({ cardNo, isInternationalUsage }) => (
  <Review
    transactionName={labels.internationalTransactions}
    rows={[
      { label: cardTexts.debitCards.cardNumber, value: cardNo },
      {
        label: labels.internationalTransactions,
        value: isInternationalUsage ? labels.internationalTransactionsActive : labels.internationalTransactionsDisabled,
      },
    ]}
  />
));
