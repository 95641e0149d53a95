/*
 * Lists which third-party applications may read a user's accounts, and lets the user change that.
 * Consents are kept per user without a description, which is filled in from the OAuth clients on
 * each read.
 */
import type { Consent } from "@/records/consents";
import { accountOf } from "../data/accounts";
import { type User, users } from "../data/users";
import { findOrRefuse } from "../server/records";
import { get, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { stored } from "../server/state";
import { oauthClients } from "./data/oauth";

/**
 * Keyed by the user object itself, not by name. Users without an entry get an empty list when they
 * read their consents.
 */
export const consents = stored(
  () =>
    new Map<User, Omit<Consent, "description">[]>(
      users
        .filter(({ userName }) => userName === "retail")
        .map((user) => [
          user,
          [
            { accessPointId: "BUDGET", granted: true, allTransactions: false, accounts: ["100100004121"] },
            { accessPointId: "TAXES", granted: false, allTransactions: false, accounts: [] },
          ],
        ]),
    ),
);

export default [
  get("me/thirdPartyConsents", ({ user }) => ({
    consents: (consents.get(user) ?? []).map((consent) => ({
      ...consent,
      description: findOrRefuse(oauthClients, consent.accessPointId).name,
    })),
  })),
  task(
    "UM_N_TPC",
    "Third Party Consents",
    put(
      "me/thirdPartyConsents",
      { accessPointId: "text", granted: "flag", allTransactions: "flag", accounts: listOf("text") },
      ({ user, body }) => {
        // Runs before anything is written, so an account that is refused leaves the consent as it
        // was.
        for (const account of body.accounts) accountOf(user, account);
        // Overwrites the stored consent in place. The account list is replaced, not merged:
        // sending an empty one removes all accounts granted before.
        Object.assign(findOrRefuse(consents.get(user) ?? [], body.accessPointId, "accessPointId"), body);
      },
    ),
    { approval: false },
  ),
];
