/*
 * Tells in advance whether a user can run a transaction on an account or card, by refusing or
 * returning an empty object.
 */
import { accountOf, checkAccess } from "../data/accounts";
import { creditCards } from "../data/cards";
import { onlyLooks, type User } from "../data/users";
import { checkTask } from "../server/gate";
import { refuse } from "../server/refusal";
import { get } from "../server/resource";

/**
 * Credit cards of the user's own party are tried first. Any other number is treated as an account.
 */
const isClosed = (user: User, number: string): boolean => {
  const card = creditCards.find(({ creditCard, partyId }) => creditCard.value === number && partyId === user.party.id.value);
  return card ? card.cardStatus === "CLD" : accountOf(user, number).status === "CLOSED";
};

export default [
  /** Refuses if the user can't run a transaction on one of their accounts or cards. */
  get("accountAccess/{accountId}/validation/{taskCode}", ({ user, accountId, taskCode }) => {
    if (isClosed(user, accountId)) refuse("PERN_ACC_0002", "This account is closed.");
    // Users with view access can only go on with task codes that contain "_I_".
    if (onlyLooks(user) && !taskCode.includes("_I_")) refuse("PERN_COM_0403", "You have view access only.", 403);
    checkTask(user, taskCode);
    checkAccess(user, taskCode, accountId);
    return {};
  }),
];
