import type { User } from "../../data/users";
import { today } from "../../server/clock";
import type { Paper } from "../../server/paper";
import { newReference } from "../../server/reference";
import { dayWritten } from "../../server/sheet";
import { stored } from "../../server/state";

/** Receipts of transactions that aren't payments, by number. Customers request them at the same address as receipts of payments. */
const receipts = stored(() => new Map<string, { partyId: string; task: string; paper: Paper }>());

/** Stores the receipt of the transaction that is being carried out. */
export function keepReceipt({ party }: User, task: string, { facts, ...told }: Omit<Paper, "name">): void {
  const number = newReference(16);
  const paper = {
    ...told,
    name: `Receipt ${number}`,
    facts: [["Date", dayWritten(today())], ["Reference number", number], ...facts],
  } as Paper;
  receipts.set(number, { partyId: party.id.value, task, paper });
}

export const otherReceipt = ({ party }: User, number: string): { task: string; paper: Paper } | undefined => {
  const kept = receipts.get(number);
  return kept?.partyId === party.id.value ? kept : undefined;
};
