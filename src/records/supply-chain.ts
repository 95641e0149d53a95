import type { Identifier } from "@/base-models/values";

/** `B`: a buyer, whose amounts are payables, `S`: a supplier, whose amounts are receivables. */
export type SupplyRole = "B" | "S";

/** `A`: the anchor, who has set up the program, `C`: a counterparty. */
export type SupplyRelation = "A" | "C";

export interface CounterpartyAddress {
  addressLine1?: string | null;
  addressLine2?: string | null;
  addressLine3?: string | null;
  addressLine4?: string | null;
  addressType?: string | null;
  country?: string | null;
  city?: string | null;
  pin?: string | null;
  landline?: string | null;
  street?: string | null;
}

/** A counterparty that is being onboarded. */
export interface NewCounterparty {
  category: string | null;
  /** `Y` if the counterparty is a customer of the bank, `N` if not. */
  cif: "N" | "Y";
  countryCode: string | null;
  email: string | null;
  faxNumber: string | null;
  industry: string | null;
  mobileNumber: string | null;
  name: string | null;
  phoneNumber: string | null;
  prefferedCommMode: "Email" | "Mobile";
  registrationNumber: string | null;
  shortName: string | null;
  /** The sales tax number. `taxRefNo2` is the PAN. */
  taxRefNo1: string | null;
  taxRefNo2: string | null;
  ScfTmNcAddressMasterDTO: CounterpartyAddress[];
}

export interface Counterparty extends NewCounterparty {
  nonCustomerId: string;
  /** True if this entry is the user's own company, which then deals with the anchors that are listed here. */
  viewer: boolean;
  ScfTmNcRequestMasterDTO: { anchorId: string; anchorName: string }[];
  status?: "Active" | "Closed";
  onboardedOn?: string;
  kycStatus?: "Verified" | "Pending" | (string & {});
  /** The country code of the mobile number. */
  isdCode?: string;
  /** The types of the programs that the counterparty shares with the user's company. */
  products?: string[];
}

/** A counterparty in a program. */
export interface Spoke {
  authorizationRequired: boolean | null;
  autoFinanceApplicable: boolean | null;
  autoSettlementApplicable: boolean | null;
  id: string | null;
  maxFinancePercentage: number | null;
  maxTenorAllowed: number | null;
  minFinancePercentage: number | null;
  minTenorAllowed: number | null;
  programCode: string | null;
  programMasterId: string | null;
  spokeId: string | null;
  spokeName: string | null;
  withRecourse: boolean | null;
}

/** A counterparty in a program, with details that the bank adds in responses. */
export interface ListedSpoke extends Spoke {
  outstandingInvoicesNo: number;
  /**
   * The relation and `role` that the user's own company has in the program. Missing if the program's `viewer` is true: the program itself
   * then contains them.
   */
  relation?: SupplyRelation;
  role?: SupplyRole;
  /** Only returned if details are requested. */
  invoiceList?: Invoice[];
}

/** A file that belongs to a program. */
export interface SupplyProgramDocument {
  contentId: Identifier;
  fileName: string;
}

export interface SupplyProgram {
  keyId: string | null;
  makerId: string | null;
  makerDateStamp: string | null;
  checkerId: string | null;
  checkerDateStamp: string | null;
  modNo: number | null;
  recordStatus: string | null;
  authStatus: string | null;
  onceAuth: string | null;
  doerRemarks: string | null;
  approverRemarks: string | null;
  links?: readonly SupplyProgramDocument[];
  anchorId: string | null;
  authorizationRequired: boolean | null;
  autoAcceptanceApplicable: boolean | null;
  autoAcceptanceDays: number | null;
  autoFinanceApplicable: boolean | null;
  autoSettlementApplicable: boolean | null;
  effectiveFrom: string | null;
  expiresOn: string | null;
  maxFinancePercentage: number | null;
  maxTenorAllowed: number | null;
  minFinancePercentage: number | null;
  minTenorAllowed: number | null;
  productCode: string | null;
  productDescription: string | null;
  programCode: string | null;
  programName: string | null;
  withRecourse: boolean | null;
  ScfTmProgramSpokeMasterDTO: Spoke[];
}

/** A program, as returned to one of its parties. */
export interface ListedSupplyProgram extends SupplyProgram {
  programCode: string;
  programName: string;
  programStatusCode: "ACTIVE" | "CLOSED" | "UNAUTHORIZED" | (string & {});
  programStatus: "Active" | "Expired" | "Closed" | "Unauthorized" | (string & {});
  /** True if the user's company isn't the anchor of the program. */
  viewer: boolean;
  /**
   * The relation and `role` that the user's own company has in the program. If `viewer` is false, each counterparty's entry contains them
   * instead.
   */
  relation?: SupplyRelation;
  role?: SupplyRole;
  anchorName?: string;
  /** The number of days after a finance is due during which the bank charges nothing more. */
  graceDays?: number;
  ScfTmProgramSpokeMasterDTO: ListedSpoke[];
}

/** A program, as returned in lists. */
export interface SupplyProgramEntry
  extends Pick<
    ListedSupplyProgram,
    "programCode" | "programName" | "productCode" | "programStatusCode" | "programStatus" | "viewer" | "relation" | "role"
  > {
  ScfTmProgramSpokeMasterDTO?: readonly Pick<ListedSpoke, "relation" | "role" | "outstandingInvoicesNo">[];
}

export interface SupplyProgramType {
  productCode: string;
  productDescription: string;
  /** The role of the anchor. */
  anchorRole: SupplyRole;
  /** The party whose invoices are financed. */
  borrower: SupplyRelation;
}

export interface Commodity {
  /** Assigned by the bank. */
  commodityCode?: string | null;
  commodityName: string;
  commodityDesc: string;
  quantity: number | null;
  costPerUnit: number | null;
  totalCost: number | null;
  taxAmount?: number | null;
  netCost?: number | null;
  invoiceNumber?: string;
}

export interface NewInvoice {
  invoiceNumber: string;
  invoiceDate: string;
  invoiceDueDate: string;
  buyerId: string;
  buyerName: string;
  currency: string;
  /** Before discount and tax. */
  amount: number | null;
  programCode: string;
  taxAmount: number | null;
  totalInvoiceAmount: number | null;
  poNumber: string;
  purchaseOrderDate: string;
  paymentTerms: string;
  shipmentDate: string;
  discountPercentage: number | null;
  discountAmount: number | null;
  taxPercentage: number | null;
  invoiceCommodityGridList?: Commodity[];
}

export interface Invoice extends NewInvoice {
  invoiceRefNo: string;
  /** The bank only returns the program's code. The app adds the name. */
  programName?: string;
  supplierId: string;
  supplierName: string;
  invoiceStatus: "Accepted" | "Raised" | (string & {});
  paymentStatus: "Unpaid" | "Overdue" | (string & {});
  acceptanceAmount: number | null;
  invAcceptanceDate: string | null;
  outstandingAmount: number;
  localCurrencyEquivalentOutstandingAmount: number;
  /** The amount that the bank has lent on the invoice. The app adds it from the finances, as the bank doesn't return it here. */
  financedAmount?: number;
  remarks: string | null;
  preAccepted: string | null;
  discountAllowed: string | null;
  staleStatus: string | null;
}

/** Codes for decisions on an invoice, as sent to the bank. */
export type InvoiceDecision = "ACCEPTED" | "REJECTED" | "CANCELLED";

/** The outstanding invoices that a party has in one program, in the local currency. Programs without invoices are omitted. */
export interface SupplyProgramGroup {
  programCode: string;
  programName: string;
  programStatus: "Active" | "Expired" | "Closed" | "Unauthorized" | (string & {});
  relation: SupplyRelation;
  role: SupplyRole;
  localCurrency: string;
  outstandingInvoicesNo: number;
  outstandingAmount: number;
}

export interface InvoiceFinance {
  financeRefNo: string;
  referenceNo: string;
  counterPartyName: string;
  programCode: string;
  programName: string;
  financeAmt: number;
  financeAmtCcy: string;
  principalOSAmount: number;
  interestOSAmount: number;
  overdueInterestOSAmount: number;
  outstandingAmount: number;
  repaidAmount: number;
  repaidPrincipal: number;
  repaidInterest: number;
  repaidOverdueInterest: number;
  interestRate: number;
  financeDate: string;
  maturityDate: string;
  status: "Active" | "Overdue" | "Repaid" | (string & {});
  comments: string | null;
  invoiceList?: Invoice[];
}
