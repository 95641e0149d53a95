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

/** The groups in which card numbers are written. */
export const cardGroups = [4, 4, 4, 4];

/** A card's number without all but its last digits. */
export const maskedCard = (cardId: string): string => pieces(masked(cardId), cardGroups).join("-");

/** What an offer allows. Without its terms the bank says so. */
export function limitsOf({ balanceTransferAttributes: [terms] = [], creditCardLimitDetail: [limit] = [] }: CardTerms = {}) {
  const most = limit?.maximumCreditLimit;
  return {
    count: terms?.maximumNumberBalanceTransfer ?? 0,
    min: terms?.minimumBalanceTransferAmount,
    max: terms && most && rounded((most.amount * terms.maximumPercentCreditLimit) / 100, most.currency),
    promoCode: terms?.balanceTransferPromoCode ?? "",
  };
}

/** The bank's list of them. It takes the place of the one before, so each card comes with its number every time. */
export const transferRecords = ({ cards }: Transfers, currencyCode: string): (BalanceTransfer & { currencyCode: string })[] =>
  cards.map((transfer) => ({ ...transfer, currencyCode }));

/** What the bank holds of them. */
export interface TransferAnswer {
  balanceTransferDetails?: { transferCards?: (BalanceTransfer & { currencyCode: string })[] };
}

/** Nothing as long as nobody has said whether there are any. */
export function transfersOf({ balanceTransferDetails }: TransferAnswer): Transfers | undefined {
  const { transferCards } = balanceTransferDetails ?? {};
  return (
    transferCards && {
      wanted: transferCards.length > 0,
      cards: transferCards.map(({ currencyCode, ...card }) => ({ ...newTransfer(), ...card })),
    }
  );
}
