import type { EnteredAmount, Tenure } from "@/base-models/values";
import type { CreditApplication } from "@/records/credit-applications";

/** A credit facility on which a loan is to be drawn. */
export interface LinkedFacility {
  facilityId: string;
  /** Which one is used first. */
  priority: number | null;
  /** How much of the loan it carries. */
  percentage: number | null;
}

/** What the company owns or owes. */
export interface Holding {
  type: string;
  value: EnteredAmount;
  /** What is left to pay of a debt. */
  outstanding?: EnteredAmount;
  frequency?: string;
  share: number | null;
}

export interface LoanApplication extends CreditApplication {
  requestType?: "TermLoan" | "WorkingCapitalLoan" | "EquipmentFinancingLoan" | "RealEstateLoan";
  businessDetails?: {
    businessNature: string;
    turnoverCurrency: string;
    operatingProfit: number | null;
    netProfit: number | null;
    balanceSheetSize: number | null;
    licenseNumber: string;
  };
  equipmentDetails?: {
    machineryType: string;
    machineDetails: string;
    yearOfManufacture: number | null;
    purchaseDate: string | null;
    manufacturer: string;
    modelNumber: string;
    purpose: string;
    assetValue: EnteredAmount;
    remarks: string;
  };
  loanRequirements?: {
    loanAmount: EnteredAmount;
    tenure: Tenure;
    instructions: string;
    linkedFacilities: LinkedFacility[];
  };
  assets?: Holding[];
  liabilities?: Holding[];
}
