import type { Identifier } from "@/base-models/values";
import type { SourceKind } from "@/records/accounts";
import { type CardAccount, listedCreditCards } from "@/records/credit-cards";
import { nls } from "@/resources/nls/account-input";
import type { AccountInputProps } from "./account-input";
import type { AccountParser, CardedAccount } from "./account-list";

export const activeCards = listedCreditCards(({ cardStatus }) => cardStatus === "ACT");

/** Lists the active primary cards, and another active card if it's already used for the payment. */
export const primaryCardsAnd = (present?: Identifier) =>
  listedCreditCards(
    ({ cardType, cardStatus, creditCard }) => cardStatus === "ACT" && (cardType === "PRIMARY" || creditCard.value === present?.value),
  );

/** Returns the debit cards, each with the data of its account, as the account's balance is what can be spent. */
const debitCards: AccountParser<CardAccount> = ({ accounts }: { accounts: CardedAccount[] }) =>
  accounts.flatMap(({ debitCards = [], ...account }) =>
    debitCards
      .filter(({ cardStatus }) => cardStatus === "ISSUED")
      .map((card) => ({
        ...account,
        ...card,
        id: card.cardNo,
        partyName: card.cardHolderName,
        accountNickname: card.cardNickname,
        associatedParty: account.partyId?.displayValue,
      })),
  );

type Source = Pick<AccountInputProps<CardAccount>, "parser" | "empty"> & { label: string; customURL?: string };

/** The label and the list of each kind. */
export const paymentSources: Record<SourceKind, Source> = {
  CASA: { label: nls.kinds.CASA },
  CREDITCARD: {
    label: nls.kinds.CREDITCARD,
    customURL: "cards/credit?expand=ALL",
    parser: primaryCardsAnd(),
    empty: nls.noCards.CREDITCARD,
  },
  DEBITCARD: {
    label: nls.kinds.DEBITCARD,
    customURL: "demandDeposit?expand=DEBITCARDS",
    parser: debitCards,
    empty: nls.noCards.DEBITCARD,
  },
};
