import type { DeclaredTaxForm, FiledTaxForm } from "@/records/tax-forms";
import { stored } from "../server/state";

/** A declaration that a party owes no tax for a financial year. It's valid once it's confirmed, and has a number (`uin`) from then on. */
export interface Exemption
  extends Pick<DeclaredTaxForm, "finYear" | "exemptionType" | "deposits" | "estimatedIncome">,
    Partial<Pick<FiledTaxForm, "uin" | "submittedOn">> {
  reqId: string;
  partyId: string;
}

export const exemptions = stored((): Exemption[] => []);

/** A party's confirmed exemption for the financial year that starts in this calendar year. Undefined if there is none. */
export const exemptionIn = (partyId: string, year: number): Exemption | undefined =>
  exemptions.find((one) => one.uin && one.partyId === partyId && one.finYear === String(year));

/** The tax on a deposit's interest: 10%, and 4% of that for education. Nothing if the customer is exempt. */
export function taxOn(amount: number, exempt: boolean) {
  const tds = exempt ? 0 : Math.round(amount * 10) / 100;
  const eduCess = Math.round(tds * 4) / 100;
  return { tds, eduCess, total: Math.round((tds + eduCess) * 100) / 100 };
}
