import { stored } from "../server/state";
import { parties } from "./parties";

/** The task of a payment that a merchant has handed to the bank. */
export const handedOver = "CZMTCR";

/** Whether one approver is enough for a company's payments of taxes (S), or several are asked for (M). */
export interface TaxLevel {
  customerId: string;
  txnId: string;
  tax_flag: "S" | "M";
}

export const taxLevels = stored((): TaxLevel[] => [{ customerId: parties.company.id.value, txnId: handedOver, tax_flag: "S" }]);
