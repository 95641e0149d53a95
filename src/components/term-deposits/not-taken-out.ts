import { type Deposit, extendedField } from "@/records/deposits";
import { nls as table } from "./deposit-table.texts";
import { nls } from "./td-redeem/texts";

/** A deposit whose receipt was printed is paid out at the branch only. */
const hasReceipt = (deposit: Deposit | null) => !!deposit && extendedField(deposit, "redemptionFlag") === "N" && table.recieptNote;

/** What several people have put in stays until it matures. */
const isBound = (deposit: Deposit | null) => deposit?.holdingPattern === "JOINT" && deposit.status !== "MATURED" && nls.redeem.joint;

/** Says why nothing can be taken out of a deposit yet, or not here. */
export const notTakenOut = (deposit: Deposit | null) => hasReceipt(deposit) || isBound(deposit);
