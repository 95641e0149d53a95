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
