import type { EnteredAmount, Tenure } from "@/base-models/values";
import type { CreditApplication } from "@/records/credit-applications";

/** A credit facility on which a loan is to be drawn. */
export interface LinkedFacility {
  facilityId: string;
  /** The order in which the facilities are used, starting with the lowest number. */
  priority: number | null;
  /** The share of the loan that is drawn on this facility, in per cent. */
  percentage: number | null;
}

/** An asset or a liability of the company. */
export interface Holding {
  type: string;
  value: EnteredAmount;
  /** The amount of a debt that is still to be paid. */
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
