import type { TaxLevel } from "@/records/approval-rules";
import { stored } from "../server/state";
import { parties } from "./parties";

/** The transaction code of payments that customers start on a merchant's website. */
export const merchantPaymentTask = "CZMTCR";

export const taxLevels = stored((): TaxLevel[] => [{ customerId: parties.company.id.value, txnId: merchantPaymentTask, tax_flag: "S" }]);
