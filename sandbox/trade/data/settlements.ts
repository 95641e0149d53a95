import type { ContractStatus, TradeBill } from "@/records/trade-finance";
import { collect, payOut } from "../../data/settling";
import { daily, today } from "../../server/clock";
import { bills, guarantees } from "./contracts";

/** Ends a contract, and advises its customer of that. */
function end(contract: Pick<TradeBill, "contractStatus" | "advices">, id: string, contractStatus: ContractStatus, eventDesc: string): void {
  const advice = { id: `${id}-A${contract.advices.length + 1}`, eventDate: today(), eventDesc };
  Object.assign(contract, { contractStatus, advices: [...contract.advices, advice] });
}

/** Whether a bill was paid that is due: by the customer, or to him. */
function settled({ id, billType, partyId, amount, counterPartyName, maturityDate }: TradeBill): boolean {
  if (billType === "Import") {
    const description = `Bill ${id} of ${counterPartyName}`;
    return collect(partyId.value!, { amount, since: maturityDate.slice(0, 10), payee: counterPartyName, description });
  }
  payOut(partyId.value!, amount, `Bill ${id} paid by ${counterPartyName}`);
  return true;
}

/** Bills with discrepancies wait for their customer's answer, and go back if he rejects one. All others are paid on their day. */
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
