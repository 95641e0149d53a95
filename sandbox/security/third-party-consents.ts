import type { Consent } from "@/records/consents";
import { accountOf } from "../data/accounts";
import { type User, users } from "../data/users";
import { one } from "../server/records";
import { get, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { stored } from "../server/state";

export const consents = stored(
  () =>
    new Map<User, Consent[]>(
      users
        .filter(({ userName }) => userName === "retail")
        .map((user) => [
          user,
          [
            { accessPointId: "BUDGET", description: "Piggy Budget", granted: true, allTransactions: false, accounts: ["100100004121"] },
            { accessPointId: "TAXES", description: "Tax Helper", granted: false, allTransactions: false, accounts: [] },
          ],
        ]),
    ),
);

export default [
  get("me/thirdPartyConsents", ({ user }) => ({ consents: consents.get(user) ?? [] })),
  task(
    "UM_N_TPC",
    "Third Party Consents",
    put(
      "me/thirdPartyConsents",
      { accessPointId: "text", granted: "flag", allTransactions: "flag", accounts: listOf("text") },
      ({ user, body }) => {
        for (const account of body.accounts) accountOf(user, account);
        Object.assign(one(consents.get(user) ?? [], body.accessPointId, "accessPointId"), body);
      },
    ),
    { approval: false },
  ),
];
