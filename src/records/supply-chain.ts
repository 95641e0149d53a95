import type { Identifier } from "@/base-models/values";

/** As buyer, whose amounts are payables, or as supplier, whose are receivables. */
export type SupplyRole = "B" | "S";

/** Whoever has set a program up is its anchor, all others its counterparties. */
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

/** A counterparty as it is onboarded. */
export interface NewCounterparty {
  category: string | null;
  /** "N": no customer of the bank. */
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
  /** The number under which it pays tax on sales, then its PAN. */
  taxRefNo1: string | null;
  taxRefNo2: string | null;
  ScfTmNcAddressMasterDTO: CounterpartyAddress[];
}

export interface Counterparty extends NewCounterparty {
  nonCustomerId: string;
  /** The reader is this party itself: those to deal with are its anchors. */
  viewer: boolean;
  ScfTmNcRequestMasterDTO: { anchorId: string; anchorName: string }[];
  status?: "Active" | "Closed";
  onboardedOn?: string;
  kycStatus?: "Verified" | "Pending" | (string & {});
  /** The country's code of its mobile number. */
  isdCode?: string;
  /** The types of the programs that it shares with the reader. */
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

/** What the bank adds for whoever reads a program. */
export interface ListedSpoke extends Spoke {
  outstandingInvoicesNo: number;
  /** The reader's own place in the program, unless he is a viewer. */
  relation?: SupplyRelation;
  role?: SupplyRole;
  /** Where details are asked for. */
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

/** A program as its reader has it. */
export interface ListedSupplyProgram extends SupplyProgram {
  programCode: string;
  programName: string;
  programStatusCode: "ACTIVE" | "CLOSED" | "UNAUTHORIZED" | (string & {});
  programStatus: "Active" | "Expired" | "Closed" | "Unauthorized" | (string & {});
  /** The reader isn't the anchor. */
  viewer: boolean;
  /** The reader's own place. Whoever isn't a viewer is told it in each counterparty's entry. */
  relation?: SupplyRelation;
  role?: SupplyRole;
  anchorName?: string;
  /** For so long after a finance is due the bank charges nothing more. */
  graceDays?: number;
  ScfTmProgramSpokeMasterDTO: ListedSpoke[];
}

/** A program as lists tell of it. */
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
  /** In which role the anchor is. */
  anchorRole: SupplyRole;
  /** Whose invoices are financed. */
  borrower: SupplyRelation;
}

export interface Commodity {
  /** Given by the bank. */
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
  /** The bank tells the code alone: whoever reads invoices adds the name. */
  programName?: string;
  supplierId: string;
  supplierName: string;
  invoiceStatus: "Accepted" | "Raised" | (string & {});
  paymentStatus: "Unpaid" | "Overdue" | (string & {});
  acceptanceAmount: number | null;
  invAcceptanceDate: string | null;
  outstandingAmount: number;
  localCurrencyEquivalentOutstandingAmount: number;
  /** What the bank has lent on it: its finances tell that, and whoever needs it adds it. */
  financedAmount?: number;
  remarks: string | null;
  preAccepted: string | null;
  discountAllowed: string | null;
  staleStatus: string | null;
}

/** The codes by which the bank is told what is decided on an invoice. */
export type InvoiceDecision = "ACCEPTED" | "REJECTED" | "CANCELLED";

/** What a party has open in a program, in one currency. Programs without invoices have no group. */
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
