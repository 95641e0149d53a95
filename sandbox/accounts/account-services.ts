/*
 * Offers services for current and savings accounts: mobile money identifiers, moves to another
 * branch and uncleared funds. A move is only noted in `moves` when it is requested, and the daily
 * job carries it out, so the account shows its old branch until then.
 */
import { accountOf, accounts } from "../data/accounts";
import { branches } from "../data/branches";
import { daily } from "../server/clock";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { stored } from "../server/state";
import { unclearFundsOf } from "./data/unclear-funds";

/** Accounts that move to another branch at the end of the day, with that branch's code. */
const moves = stored(() => new Map<string, string>());

daily(() => {
  for (const [number, branchCode] of moves) findOrRefuse(accounts, number).branchCode = branchCode;
  // Cleared once all moves are done, so that they aren't repeated the next day.
  moves.clear();
});

/** Mobile money identifiers (MMID) by account. An account receives payments from mobile phones by this number. */
const mmids = stored(() => new Map([["A4122", "9411234"]]));

export default [
  get("cz/v1/mmid/{srcAccount}", ({ user, srcAccount }) => ({ mmid: mmids.get(accountOf(user, srcAccount, "CSA").id.value) })),
  task("CH_N_MMID", "Generate MMID", [
    post("cz/v1/mmid", { accountId: "id", createFlag: oneOf("Y") }, ({ user, body }) => {
      const { value } = accountOf(user, body.accountId.value, "CSA").id;
      // An account keeps its first identifier, since a second request is refused instead of
      // replacing it.
      if (mmids.has(value)) refuse("PERN_MMD_0001", "This account already has an MMID.");
      const mmid = digits(7);
      mmids.set(value, mmid);
      return { mmid };
    }),
  ]),
  task(
    "CH_N_TSA",
    "Transfer Savings Account",
    post("cz/v1/transferSA", { accountId: "id", branchCode: "text" }, ({ user, body }) => {
      const account = accountOf(user, body.accountId.value, "CSA");
      if (account.holdingPattern === "JOINT") refuse("PERN_TSA_0001", "Only sole owners can move an account online.");
      if (account.branchCode === body.branchCode) refuse("PERN_TSA_0002", "The account is already at this branch.");
      // The branch is looked up first, so an unknown code is refused and nothing is noted. The map
      // has one entry per account, so a later request on the same day replaces the earlier one.
      moves.set(account.id.value, findOrRefuse(branches, body.branchCode).id);
    }),
  ),
  get("cz/v1/UnclrFunds/{srcAccount}", ({ user, srcAccount }) => ({
    unclearFunds: unclearFundsOf(accountOf(user, srcAccount, "CSA")),
  })),
  enumeration("mediatype", [
    { code: "pdf", description: "PDF", value: "application/pdf" },
    { code: "csv", description: "CSV", value: "text/csv" },
  ]),
];
