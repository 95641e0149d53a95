import type { ContractStatus, TradeBill } from "@/records/trade-finance";
import { collect, payOut } from "../../data/settling";
import { daily, today } from "../../server/clock";
import { bills, guarantees } from "./contracts";

/** Ends a contract and adds an advice about it for the customer. */
function end(contract: Pick<TradeBill, "contractStatus" | "advices">, id: string, contractStatus: ContractStatus, eventDesc: string): void {
  const advice = { id: `${id}-A${contract.advices.length + 1}`, eventDate: today(), eventDesc };
  Object.assign(contract, { contractStatus, advices: [...contract.advices, advice] });
}

/** Settles a bill that is due: the customer pays for an import and is paid for an export. Returns true if that was possible. */
function settled({ id, billType, partyId, amount, counterPartyName, maturityDate }: TradeBill): boolean {
  if (billType === "Import") {
    const description = `Bill ${id} of ${counterPartyName}`;
    return collect(partyId.value!, { amount, since: maturityDate.slice(0, 10), payee: counterPartyName, description });
  }
  payOut(partyId.value!, amount, `Bill ${id} paid by ${counterPartyName}`);
  return true;
}

/**
 * Bills with discrepancies wait for the customer's answer, and are returned if the customer rejects one. All others are paid on the day on
 * which they mature.
 */
daily(() => {
  for (const bill of bills.filter(({ contractStatus }) => contractStatus === "ACTIVE")) {
    const answers = bill.discrepancies.map(({ resolution }) => resolution);
    if (answers.some((answer) => !answer)) continue;
    if (answers.includes("REJECT")) end(bill, bill.id, "CANCELLED", "Return of documents");
    else if (bill.maturityDate.slice(0, 10) <= today() && settled(bill)) end(bill, bill.id, "CLOSED", "Payment");
  }
  for (const guarantee of guarantees)
    if (guarantee.contractStatus === "ACTIVE" && guarantee.closureDate && guarantee.closureDate.slice(0, 10) <= today())
      end(guarantee, guarantee.bgId, "CLOSED", "Closure");
});
