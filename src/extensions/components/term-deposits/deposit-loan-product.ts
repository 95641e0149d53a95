import { bankProperty } from "@/base-models/bank-property";
import type { CallOptions } from "@/base-models/request";

/** Returns the product ID of loans on deposits. Empty if the bank doesn't name it. */
export const fetchDepositLoanProduct = async (how?: CallOptions): Promise<string> =>
  (await bankProperty("dayoneconfig", "CZ_DEPOSIT_LOAN_PROD_CODE", how)) ?? "";
