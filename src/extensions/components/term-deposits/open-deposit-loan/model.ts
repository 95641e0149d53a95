import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

const version = "cz/v1";

/** The terms on which the bank grants a loan on a deposit. */
export interface LoanTerms {
  tdDepositNo: string;
  depositAmt: Amount;
  accrualAmt: Amount;
  rateOfInterest: number;
  ldVariant: number;
  intVar: string;
  lendableMarginPercentage: number;
  lnMaxTenure: string;
  maturityDt?: string;
  tenureinMonths: number;
  repaymentType: string;
  maturityInsFlg: "Y" | "N";
  message?: { type: "ERROR" | (string & {}); detail?: string };
}

export const fetchTdDetails = (accountId: string, depositNumber: string): Promise<LoanTerms> =>
  baseService.fetch({ url: "loandeposit/{accountId}/{depositNumber}", version }, { accountId, depositNumber });

export interface LoanRequest {
  tdAccount: string;
  loanAmount: Amount;
  casaAccount: string;
  tdDepositNo: string;
  rateOfInterest: number;
  depositAmt: Amount;
  casaProductCode?: string;
  tdproductCode: string;
  tenureMonths: number;
}

export interface LoanAnswer {
  ldAccount?: Identifier;
  status?: { referenceNumber?: string; message?: { code: "0" | (string & {}); detail?: string } };
}

export const checkLoan = (loan: LoanRequest): Promise<unknown> =>
  baseService.add({ url: "loandeposit/ldpolicy", version, body: loan, repeatable: true });

export const createLoanDeposit = (loan: LoanRequest): Promise<Answer<LoanAnswer>> =>
  baseService.add({ url: "loandeposit", version, dedupeKey: [loan.tdAccount, loan.tdDepositNo], body: loan });

/** Returns true if the response is a refusal, as only the code "0" means success. A request that awaits approval has no code yet. */
export const isRefused = ({ status }: LoanAnswer): boolean => !!status?.message && status.message.code !== "0";
