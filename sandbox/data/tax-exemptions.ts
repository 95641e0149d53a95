import type { DeclaredTaxForm, FiledTaxForm } from "@/records/tax-forms";
import { stored } from "../server/state";

/** A declaration that a party owes no tax for a financial year. It holds once it was confirmed, and has a number then. */
export interface Exemption
  extends Pick<DeclaredTaxForm, "finYear" | "exemptionType" | "deposits" | "estimatedIncome">,
    Partial<Pick<FiledTaxForm, "uin" | "submittedOn">> {
  reqId: string;
  partyId: string;
}

export const exemptions = stored((): Exemption[] => []);

/** The financial year by the calendar year in which it begins. */
export const exemptionIn = (partyId: string, year: number): Exemption | undefined =>
  exemptions.find((one) => one.uin && one.partyId === partyId && one.finYear === String(year));

/** The bank keeps a tenth of what deposits earn as tax, and four percent of that for schools: nothing where the customer owes none. */
export function taxOn(amount: number, exempt: boolean) {
  const tds = exempt ? 0 : Math.round(amount * 10) / 100;
  const eduCess = Math.round(tds * 4) / 100;
  return { tds, eduCess, total: Math.round((tds + eduCess) * 100) / 100 };
}
