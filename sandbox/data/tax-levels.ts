import type { TaxLevel } from "@/records/approval-rules";
import { stored } from "../server/state";
import { parties } from "./parties";

/** The task of a payment that a merchant has handed to the bank. */
export const handedOver = "CZMTCR";

export const taxLevels = stored((): TaxLevel[] => [{ customerId: parties.company.id.value, txnId: handedOver, tax_flag: "S" }]);
