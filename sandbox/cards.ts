import { accountOf } from "./data/accounts";
import { creditCards, debitCards } from "./data/cards";
import type { User } from "./data/users";
import { one } from "./server/records";
import { alsoBelow, get } from "./server/resource";

const creditCardsOf = ({ party }: User) => creditCards.filter(({ partyId }) => partyId === party.id.value);

const debitCardsOf = (user: User, accountId: string) => {
  const { id } = accountOf(user, accountId, "CSA");
  return debitCards.filter((card) => card.accountId.value === id.value);
};

export default [
  alsoBelow("cz/v1", [
    get("accounts/cards/credit", ({ user }) => ({ creditcards: creditCardsOf(user), associatedParty: user.party.id.value })),
  ]),
  get("accounts/cards/credit/{cardId}", ({ user, cardId }) => ({
    creditCard: one(creditCardsOf(user), cardId, "creditCard"),
    associatedParty: user.party.id.value,
  })),
  get("accounts/cards/credit/{cardId}/limit", ({ user, cardId }) => ({ limitDTO: one(creditCardsOf(user), cardId, "creditCard").limits })),
  get("accounts/demandDeposit/{accountId}/debitCards", ({ user, accountId }) => ({ debitCardDetails: debitCardsOf(user, accountId) })),
  get("accounts/demandDeposit/{accountId}/debitCards/{cardNo}", ({ user, accountId, cardNo }) =>
    one(debitCardsOf(user, accountId), cardNo, "cardNo"),
  ),
];
