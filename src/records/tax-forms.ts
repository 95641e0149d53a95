import type { Amount } from "@/base-models/values";

export interface TaxFormDeposit {
  accountId: string;
  displayValue: string;
  startDate: string;
  interestRate: number;
  principal: Amount;
  maturityDate: string;
}

/** A tax form, as declared by the customer. */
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
  /** The date that the bank's check has returned. It's sent back with the rest when the customer confirms the form. */
  verifiedOn?: string;
}

export interface FiledTaxForm {
  uin: string;
  finYear: string;
  exemptionType: string;
  submittedOn: string;
  deposits?: TaxFormDeposit[];
}
