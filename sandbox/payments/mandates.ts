/*
 * Shows customers the collection mandates on their accounts and lets them ask for the deletion of
 * an active one. Each request starts from `mandatesOf`, so a mandate on someone else's account
 * can't be found. Deletion takes two steps: the request marks the mandate as pending and dates it,
 * and the daily job later marks it as deleted.
 */
import { accountsOf } from "../data/accounts";
import { day, months } from "../data/dates";
import { identifier } from "../data/parties";
import type { User } from "../data/users";
import { daily } from "../server/clock";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, remove, task } from "../server/resource";
import { stored } from "../server/state";

/** Mandates that allow others to collect money from an account through the clearing house. */
const mandates = stored(() =>
  [
    ["100100004121", "Lakeside Insurance", "880011223344", 3_250.5, 22, "Active"],
    ["100100004121", "City Gymnasium With Swimming Pool And Sauna, Kothrud Branch", "880011223355", 1_499, 8, "Active"],
    ["A4122", "Evening News", "880011223366", 299, -1, "Expired"],
    ["100300009001", "Mill Power Company", "880011223377", 84_000, 30, "Active"],
  ].map(([accountId, beneficiaryName, beneficiaryAccount, amount, left, status], index) => ({
    umrn: `BRIM70210000${index + 1}0421`,
    accountId: accountId as string,
    beneficiaryName,
    beneficiaryAccount,
    startDate: months(-14),
    endDate: months(left as number),
    amount: { amount: amount as number, currency: "INR" },
    status: status as string,
    /** The day on which the sponsor bank was asked to delete it. */
    deletionDate: undefined as string | undefined,
  })),
);

/** The sponsor bank confirms a deletion overnight. */
daily(() => {
  // The date is never cleared, so later runs set the same status again, which changes nothing.
  for (const mandate of mandates) if (mandate.deletionDate) mandate.status = "Deleted";
});

/**
 * Mandates hold the account ID as plain text, while accounts hold an object, so the comparison
 * uses its `value`.
 */
const mandatesOf = (user: User) => mandates.filter(({ accountId }) => accountsOf(user).some(({ id }) => id.value === accountId));

/**
 * Swaps the plain account ID for an identifier object in a copy, so the stored mandate keeps the
 * text that `mandatesOf` compares.
 */
const asListed = ({ accountId, ...mandate }: (typeof mandates)[number]) => ({
  ...mandate,
  accountId: identifier(accountId),
});

export default [
  get("cz/v1/nachMandates", ({ user }) => ({ mandates: mandatesOf(user).map(asListed) })),
  get("cz/v1/nachMandates/{umrn}", ({ user, umrn }) => ({ mandate: asListed(findOrRefuse(mandatesOf(user), umrn, "umrn")) })),
  task(
    "PC_N_NACH",
    "Nach Mandate Cancellation",
    remove("cz/v1/nachMandates/{umrn}", ({ user, umrn }) => {
      const mandate = findOrRefuse(mandatesOf(user), umrn, "umrn");
      // A second request meets "Pending Deletion" and is refused, as is one for an expired
      // mandate.
      if (mandate.status !== "Active") refuse("PERN_NAC_0001", "This mandate can't be deleted.");
      mandate.status = "Pending Deletion";
      mandate.deletionDate = day(0);
    }),
  ),
];
