import { masked } from "@/base-models/formatters";
import { rounded } from "@/base-models/money";
import { pieces } from "@/framework/elements/api/fields/pieces";
import type { BalanceTransfer } from "@/records/applications";
import type { CardTerms } from "@/records/products";

export interface Transfers {
  wanted: boolean;
  cards: BalanceTransfer[];
}

export const newTransfer = (): BalanceTransfer => ({ cardIssuerName: "", payeeName: "", cardId: "", balanceTransferAmount: null });

/** The lengths of the groups in a card number. */
export const cardGroups = [4, 4, 4, 4];

/** Returns the card number with only its last digits readable. */
export const maskedCard = (cardId: string): string => pieces(masked(cardId), cardGroups).join("-");

/**
 * Returns the promo code for balance transfers, and the limits for their number and amounts. If the offer has no such terms, the number is
 * 0.
 */
export function limitsOf({ balanceTransferAttributes: [terms] = [], creditCardLimitDetail: [limit] = [] }: CardTerms = {}) {
  const most = limit?.maximumCreditLimit;
  return {
    count: terms?.maximumNumberBalanceTransfer ?? 0,
    min: terms?.minimumBalanceTransferAmount,
    max: terms && most && rounded((most.amount * terms.maximumPercentCreditLimit) / 100, most.currency),
    promoCode: terms?.balanceTransferPromoCode ?? "",
  };
}

/**
 * Converts the transfers to the bank's records. Their list replaces the previous one, so all of them are sent with their full card numbers.
 */
export const transferRecords = ({ cards }: Transfers, currencyCode: string): (BalanceTransfer & { currencyCode: string })[] =>
  cards.map((transfer) => ({ ...transfer, currencyCode }));

/** The balance transfers that are stored at the bank. */
export interface TransferAnswer {
  balanceTransferDetails?: { transferCards?: (BalanceTransfer & { currencyCode: string })[] };
}

/** Converts the bank's response. Undefined if the applicant hasn't answered yet whether there are any transfers. */
export function transfersOf({ balanceTransferDetails }: TransferAnswer): Transfers | undefined {
  const { transferCards } = balanceTransferDetails ?? {};
  return (
    transferCards && {
      wanted: transferCards.length > 0,
      cards: transferCards.map(({ currencyCode, ...card }) => ({ ...newTransfer(), ...card })),
    }
  );
}
