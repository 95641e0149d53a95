/*
 * Keeps the debtors of each party and records requests for money from them. Every route finds
 * debtors through the user's own party, so an id of another party's debtor is refused like an
 * unknown one. Adding and editing share one check, which runs before anything is stored. A request
 * is only recorded here and moves no money.
 */
import { isIban } from "@/records/iban";
import { accountOf } from "../data/accounts";
import { identifier } from "../data/parties";
import type { User } from "../data/users";
import { dayAsked } from "../server/clock";
import { digits } from "../server/digits";
import { discard, findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, put, remove, task } from "../server/resource";
import type { Shaped } from "../server/shape";
import { stored } from "../server/state";

const takes = { debtorName: "text", iban: "text", accountName: "text", bankCode: "text", nickName: "text", "contentId?": "text" } as const;

interface Debtor extends Shaped<typeof takes> {
  id: string;
  partyId: string;
}

/**
 * The callback can use debtor() above its declaration because function declarations are hoisted.
 */
const debtors = stored((): Debtor[] => [
  debtor("801", "Claire Dubois", "FR1420041010050500013M02606", "PARBFRPPXXX", "Claire"),
  debtor("802", "Jan Peeters", "BE68539007547034", "ANTWBEBBXXX", "Jan"),
]);

function debtor(id: string, debtorName: string, iban: string, bankCode: string, nickName: string): Debtor {
  return { id, partyId: "000412", debtorName, iban, accountName: debtorName, bankCode, nickName };
}

/** Requests for money from debtors. They pay later, through their own banks. */
const requests = stored((): object[] => []);

/**
 * The array is new but its objects are the stored ones: editing a found debtor changes the store,
 * while adding or deleting must go through `debtors`.
 */
const debtorsOf = ({ party }: User) => debtors.filter(({ partyId }) => partyId === party.id.value);

/**
 * An edit passes the stored debtor as `itself`, so that it may keep its own IBAN and nickname.
 * Renaming Jan to "Claire" is still refused, since another debtor of the party has that nickname.
 */
function check(user: User, { iban, nickName }: Shaped<typeof takes>, itself?: Debtor): void {
  if (!isIban(iban)) refuse("PERN_DBT_0001", "This IBAN isn't valid.");
  if (debtorsOf(user).some((other) => other !== itself && (other.iban === iban || other.nickName === nickName)))
    refuse("PERN_DBT_0002", "You already have this debtor.");
}

const asListed = ({ contentId, partyId, ...rest }: Debtor) => ({ ...rest, contentId: contentId && identifier(contentId) });

export default [
  get("payments/debtors", ({ user }) => ({ debtors: debtorsOf(user).map(asListed) })),
  get("payments/debtors/{id}", ({ user, id }) => ({ debtor: asListed(findOrRefuse(debtorsOf(user), id)) })),
  task("PC_N_CDB", "Add Debtor", [
    post("payments/debtors", takes, ({ user, body }) => {
      check(user, body);
      // The id and party follow the spread, so they win over fields of the same name in the body.
      const added = { ...body, id: digits(8), partyId: user.party.id.value };
      debtors.push(added);
      return { debtor: asListed(added) };
    }),
  ]),
  task("PC_N_UDB", "Edit Debtor", [
    put("payments/debtors/{id}", takes, ({ user, id, body }) => {
      const debtor = findOrRefuse(debtorsOf(user), id);
      check(user, body, debtor);
      // Clearing contentId first means that an edit without one removes the old one, instead of
      // leaving it in place.
      Object.assign(debtor, { contentId: undefined }, body);
    }),
  ]),
  task(
    "PC_N_DDB",
    "Delete Debtor",
    remove("payments/debtors/{id}", ({ user, id }) => void discard(debtors, findOrRefuse(debtorsOf(user), id).id)),
  ),
  task(
    "PC_F_RQM",
    "Request Money",
    post(
      "payments/debtors/{debtorId}/requests",
      { creditAccountId: "id", amount: "amount", receiveOn: "date", "remarks?": "text" },
      ({ user, debtorId, body }) => {
        // Called only for its refusal: the debtor must be the user's own before a request is
        // stored.
        findOrRefuse(debtorsOf(user), debtorId);
        accountOf(user, body.creditAccountId.value, "CSA");
        if (body.amount.amount <= 0) refuse("PERN_PAY_0023", "You can't request this amount.");
        // Only the day part is compared, as text, so a request for the current day passes.
        if (body.receiveOn.slice(0, 10) < dayAsked()) refuse("PERN_DBT_0003", "This day has passed.");
        requests.push({ debtorId, ...body });
      },
    ),
    {
      lists: ({ user, debtorId, body: { amount, creditAccountId } }) => ({
        amount,
        accountId: identifier(findOrRefuse(debtorsOf(user), debtorId).iban),
        creditAccountId,
      }),
    },
  ),
];
