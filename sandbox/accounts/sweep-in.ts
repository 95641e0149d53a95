/*
 * Lists, adds and deletes the links by which one account fills up another. The links are shared
 * with the code that covers missing money, so a new one counts from the next time an account falls
 * short. Two addresses add a link in the same way.
 */
import { accountOf } from "../data/accounts";
import { digits } from "../server/digits";
import { discard, findOrRefuse } from "../server/records";
import { newReference } from "../server/reference";
import { refuse } from "../server/refusal";
import { get, post, remove, task } from "../server/resource";
import { linkedTo, sweepIns } from "./data/sweep-ins";

export default [
  get("accounts/demandDeposit/{accountId}/sweepInInstructions", ({ user, accountId }) => ({
    sweepInInstructions: linkedTo(accountOf(user, accountId, "CSA").id.value).map(({ accountId: _, ...link }) => link),
  })),
  ...[
    "accounts/demandDeposit/{accountId}/sweepInInstructions",
    "cz/v1/accounts/demandDeposit/{accountId}/sweepInInstructions/sweepout/sweepin",
  ].map((address) =>
    task("CH_N_SWIN", "Sweep-in", [
      post(address as "{accountId}", { providerAccountId: "id" }, ({ user, accountId, body: { providerAccountId } }) => {
        const account = accountOf(user, accountId, "CSA");
        const provider = accountOf(user, providerAccountId.value);
        // An account can't provide for itself, nor be linked twice to the same provider.
        if (provider.id.value === accountId || linkedTo(accountId).some((link) => link.providerAccountId.value === provider.id.value))
          refuse("PERN_SWP_0001", "These accounts are already linked.");
        if (provider.status === "CLOSED") refuse("PERN_SWP_0003", "This account is closed.");
        // Filling up moves nothing between different currencies, so such a link would have no
        // effect.
        if (provider.currencyCode !== account.currencyCode) refuse("PERN_SWP_0002", "These accounts are in different currencies.");
        // The instruction number is what a later deletion uses to find the link.
        sweepIns.push({ accountId, providerAccountId: provider.id, instructionNumber: digits(6) });
        return { externalReferenceId: newReference(12) };
      }),
    ]),
  ),
  task("CH_N_SWIN_D", "Delete Sweep-in", [
    remove("accounts/demandDeposit/{accountId}/sweepInInstructions/{instructionNo}", ({ user, accountId, instructionNo }) => {
      accountOf(user, accountId, "CSA");
      // The inner search covers only this account's links, whereas discard searches those of all
      // accounts. Without it, a number could delete another account's link.
      discard(sweepIns, findOrRefuse(linkedTo(accountId), instructionNo, "instructionNumber").instructionNumber, "instructionNumber");
      return { externalReferenceId: newReference(12) };
    }),
  ]),
];
