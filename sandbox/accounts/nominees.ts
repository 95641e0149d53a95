/*
 * Lists, adds, edits and deletes the nominees of a user's accounts. The nominees are kept in a map
 * by account id, and each account also has a flag that tells whether it has one. Handlers find the
 * account through accountOf for the current user before they use the map. Adding requires that
 * there's no nominee yet, while editing and deleting require one.
 */
import { accountOf, accountsOf } from "../data/accounts";
import type { User } from "../data/users";
import { checkNominee, type Nominee, nomineeShape, nominees, register } from "../deposits/data/nominees";
import { enumeration } from "../server/lookup";
import { pick } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, put, remove, task } from "../server/resource";

/**
 * Prefix of the names under which the list returns an account's id and type.
 */
const entity = "com.welk.pern.cz.bnk.domain.party.entity.nominee.Nominee";

/**
 * Editing and deleting use this as their check, too: without a nominee they end here with a 404.
 */
function nomineeOf(user: User, accountId: string) {
  const { id } = accountOf(user, accountId);
  return nominees.get(id.value) ?? refuse("PERN_NOM_0004", "This account has no nominee.", 404);
}

/** A nominee as the list returns it. Only the address of a single account's nominee returns phone numbers and e-mail addresses. */
function listed({ registrationNumber: _, phone, email, guardian, ...nominee }: Nominee) {
  // A nominee without a guardian keeps the guardian undefined instead of getting an empty object.
  return { ...nominee, guardian: guardian && pick(guardian, "name", "address") };
}

/**
 * In the list, a missing or empty accountType returns nominees of all types of accounts.
 */
export default [
  enumeration("nomineeRelations", {
    SPOUSE: "Spouse",
    SON: "Son",
    DAUGHTER: "Daughter",
    FATHER: "Father",
    MOTHER: "Mother",
    BROTHER: "Brother",
    SISTER: "Sister",
    GRANDCHILD: "Grandchild",
    OTHER: "Other",
  }),
  get("nominee", ({ user, query }) => ({
    nominees: accountsOf(user)
      .filter(({ id, type }) => nominees.has(id.value) && [null, "", type].includes(query.get("accountType")))
      .map(({ id, type, partyName }) => ({
        ...listed(nominees.get(id.value)!),
        partyName,
        dictionaryArray: [
          {
            nameValuePairDTOArray: [
              { genericName: `${entity}.accountid`, value: id.displayValue },
              { genericName: `${entity}.accounttype`, value: type },
            ],
          },
        ],
      })),
  })),
  get("nominee/{accountId}", ({ user, accountId }) => ({ nomineeDTO: nomineeOf(user, accountId) })),
  task(
    "NM_M_CNM",
    "Add Nominee",
    post("nominee", nomineeShape, ({ user, body }) => {
      const account = accountOf(user, body.accountId?.value ?? "");
      checkNominee(account, body);
      if (nominees.has(account.id.value)) refuse("PERN_NOM_0002", "This account already has a nominee.");
      register(account, body);
    }),
  ),
  task(
    "NM_M_UNM",
    "Edit Nominee",
    put("nominee", nomineeShape, ({ user, body }) => {
      // Runs before register, so this request can't create a first nominee. The number returned is
      // the one held before the change.
      const { registrationNumber } = nomineeOf(user, body.accountId?.value ?? "");
      register(accountOf(user, body.accountId!.value!), body);
      return { nominee: { referenceId: registrationNumber } };
    }),
  ),
  task(
    "NM_M_DNM",
    "Delete Nominee",
    remove("nominee/{accountId}", ({ user, accountId }) => {
      // Called only for its refusal if there's no nominee.
      nomineeOf(user, accountId);
      const account = accountOf(user, accountId);
      if (account.holdingPattern === "JOINT") refuse("PERN_NOM_0001", "To change the nominee of a joint account, please visit a branch.");
      // The map and the flag must change together, because lists of accounts return
      // nomineeRegistered without looking at the map.
      nominees.delete(accountId);
      account.nomineeRegistered = false;
    }),
  ),
];
