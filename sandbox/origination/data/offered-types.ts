/*
 * Keeps two views of the same lists of codes: the fixed descriptions of all codes, and the stored
 * selection and order that applicants are offered. The keys of the first define the lists that the
 * second must have.
 */
import { stored } from "../../server/state";

/**
 * A code is unique only within its list: `REN` is rental income in one and a rented home in
 * another. Some codes, such as `DIV`, `OVD` and `MED`, are known here but not offered initially.
 */
const commonTypes = {
  financialIncomeTypes: {
    SAL: "Salary",
    BUS: "Business Income",
    PEN: "Pension",
    REN: "Rental Income",
    INT: "Interest",
    DIV: "Dividends",
    ALI: "Alimony",
    OTH: "Others",
  },
  financialLiabilityTypes: {
    HLN: "Home Loan",
    VLN: "Vehicle Loan",
    PLN: "Personal Loan",
    CCD: "Credit Card",
    EDL: "Education Loan",
    OVD: "Overdraft",
    OTH: "Others",
  },
  financialAssetTypes: {
    DEP: "Deposits",
    PRO: "Property",
    VEH: "Vehicle",
    SHR: "Shares",
    GLD: "Gold",
    INS: "Insurance Policies",
    OTH: "Others",
  },
  financialExpenseTypes: {
    RNT: "Rent",
    FOD: "Food",
    TRN: "Transport",
    EDU: "Education",
    UTL: "Utilities",
    MED: "Medical Care",
    OTH: "Others",
  },
  accommodationTypes: {
    OWN: "Own Home",
    REN: "Rented",
    LEA: "Leased",
    PAR: "With Parents",
    COM: "Company Housing",
  },
};

/**
 * A list added above must also get its offered codes below, or the code won't compile. The codes
 * themselves are plain strings and aren't checked.
 */
export type OfferedList = keyof typeof commonTypes;

/** All types that the bank knows, by list, with their descriptions. */
export const knownTypes: Record<OfferedList, Record<string, string>> = commonTypes;

/** The codes that applicants can choose from, in the order that staff have set. */
export const offeredTypes = stored(
  (): Record<OfferedList, string[]> => ({
    financialIncomeTypes: ["SAL", "BUS", "PEN", "REN", "INT", "OTH"],
    financialLiabilityTypes: ["HLN", "VLN", "PLN", "CCD", "EDL", "OTH"],
    financialAssetTypes: ["DEP", "PRO", "VEH", "SHR", "GLD", "OTH"],
    financialExpenseTypes: ["RNT", "FOD", "TRN", "EDU", "UTL", "OTH"],
    accommodationTypes: ["OWN", "REN", "LEA", "PAR", "COM"],
  }),
);
