import { type Deposit, extendedField } from "@/records/deposits";
import { nls as table } from "./deposit-table.texts";
import { nls } from "./td-redeem/texts";

/** A deposit whose receipt was printed can only be paid out at a branch. */
const hasReceipt = (deposit: Deposit | null) => !!deposit && extendedField(deposit, "redemptionFlag") === "N" && table.recieptNote;

/** A joint deposit can't be paid out before it matures. */
const isBound = (deposit: Deposit | null) => deposit?.holdingPattern === "JOINT" && deposit.status !== "MATURED" && nls.redeem.joint;

/** Returns the reason why money can't be taken out of a deposit, or only at a branch. False if it can be taken out here. */
export const notTakenOut = (deposit: Deposit | null) => hasReceipt(deposit) || isBound(deposit);
