import type { Amount } from "@/base-models/values";

export interface TaxFormDeposit {
  accountId: string;
  displayValue: string;
  startDate: string;
  interestRate: number;
  principal: Amount;
  maturityDate: string;
}

/** What the customer declares. */
export interface DeclaredTaxForm {
  finYear: string;
  exemptionType: string;
  lastAssessmentYear: string;
  estimatedIncome: number;
  estimatedTotalIncome: number;
  otherForms: number;
  otherFormsIncome: number;
  deposits: string[];
  place: string;
  /** Told by the bank's check, and confirmed with the rest. */
  verifiedOn?: string;
}

export interface FiledTaxForm {
  uin: string;
  finYear: string;
  exemptionType: string;
  submittedOn: string;
  deposits?: TaxFormDeposit[];
}
