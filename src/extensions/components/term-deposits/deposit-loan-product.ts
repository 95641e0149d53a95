import { bankProperty } from "@/base-models/bank-property";
import type { CallOptions } from "@/base-models/request";

/** The product of the loans on deposits; none where the bank doesn't name it. */
export const fetchDepositLoanProduct = async (how?: CallOptions): Promise<string> =>
  (await bankProperty("dayoneconfig", "CZ_DEPOSIT_LOAN_PROD_CODE", how)) ?? "";
