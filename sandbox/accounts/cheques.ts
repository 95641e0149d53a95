/*
 * Lists an account's issued cheques and stops or unblocks one or several of them by number. A stop
 * or unblock request passes through range, which finds the cheques, and change, which checks and
 * then alters them in the shared list.
 */
import { type Account, accountOf } from "../data/accounts";
import { day } from "../data/dates";
import { enumeration } from "../server/lookup";
import { where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, patch, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { type Cheque, cheques } from "./data/cheques";

/**
 * The new array holds the same cheque objects as the shared list, so what change writes to them
 * lasts.
 */
const chequesOf = ({ id }: Account) => cheques.filter(({ accountId }) => accountId.value === id.value);

/** Finds an account's cheques from the first to the last number, or a single one if there's no last number. Refused if there are none. */
const range = (account: Account, first: string, last = first) => {
  // Compared as numbers, since as text 9 would come after 10. Numbers missing inside the range are
  // passed over; a reversed range finds nothing and is refused.
  const found = chequesOf(account).filter(
    ({ chequeNumber }) => Number(chequeNumber) >= Number(first) && Number(chequeNumber) <= Number(last),
  );
  return found.length ? found : refuse("PERN_CHQ_0001", "Cheque details not found.");
};

/** Why a cheque can't be stopped, by its status. */
const past: Record<Cheque["status"], string> = {
  U: "it has been used",
  S: "it is stopped already",
  R: "it was rejected",
  C: "it was cancelled",
  N: "",
};

function change(found: Cheque[], from: Cheque["status"], to: Cheque["status"], reason?: string): void {
  // Either all cheques change or none. If 102 is used, stopping 101 to 103 is refused and names
  // 102, and the others stay as they were. Stopping starts from N, so the empty reason for N is
  // never shown.
  const other = found.find(({ status }) => status !== from);
  if (other && to === "N") refuse("PERN_CHQ_0002", say`Cheque ${other.chequeNumber} can't be unblocked.`);
  if (other) refuse("PERN_CHQ_0002", say`Cheque ${other.chequeNumber} can't be stopped: ${past[other.status]}.`);
  // Unblocking passes no reason, which clears the one given when the cheque was stopped.
  for (const cheque of found) Object.assign(cheque, { status: to, reason, date: day(0) });
}

export default [
  get("accounts/demandDeposit/{accountId}/issuedCheques", ({ user, accountId, query }) => ({
    issuedCheques: where(chequesOf(accountOf(user, accountId, "CSA")), query, "status", {
      startChequeNo: ({ chequeNumber }, first) => Number(chequeNumber) >= Number(first),
      endChequeNo: ({ chequeNumber }, last) => Number(chequeNumber) <= Number(last),
      fromDate: ({ date }, from) => date.slice(0, 10) >= from,
      toDate: ({ date }, to) => date.slice(0, 10) <= to,
    }),
  })),
  task(
    "CH_N_CIN",
    "Stop/Unblock Cheque",
    patch(
      "accounts/demandDeposit/{accountId}/issuedCheques",
      { chequeInstructionType: oneOf("STOP", "UNBLOCK"), startChequeNumber: "text", "endChequeNumber?": "text", "reason?": "text" },
      ({ user, accountId, body }) => {
        const found = range(accountOf(user, accountId, "CSA"), body.startChequeNumber, body.endChequeNumber);
        if (body.chequeInstructionType === "STOP") change(found, "N", "S", body.reason);
        else change(found, "S", "N");
      },
    ),
  ),
  enumeration("chequeStatus", { U: "Used", N: "Not Used", S: "Stopped", R: "Rejected", C: "Cancelled" }),
];
