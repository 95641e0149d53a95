import { rounded, sumOf } from "@/base-models/money";
import type { Amount, EnteredAmount, Identifier } from "@/base-models/values";
import type { nls } from "@/resources/nls/lc-details";

/** What an application is kept as: to begin others with, to go on with later, or sent to the bank. */
export type TradeApplicationState = "TEMPLATE" | "DRAFT" | "INITIATED";

/** What letters of credit, guarantees and collections have in common as long as they are applied for. */
export interface TradeApplication {
  /** Given by the bank. A guarantee's is its `bgId`. */
  id?: string;
  /** Of a template or a draft. */
  name?: string;
  state?: TradeApplicationState;
  /** Who of the company may use a template. */
  visibility?: "PRIVATE" | "PUBLIC";
  /** The template or draft belongs to the user who reads it. */
  currentUser?: boolean;
  applicationNumber?: string;
  applicationDate?: string;
  partyId: Identifier;
  branchId: string;
  productId: string;
  attachedDocuments?: AttachedDocument[];
}

/** A file that was left at the bank for an application or a contract. */
export interface AttachedDocument {
  contentId: Identifier;
  fileName: string;
  category?: string;
  type?: string;
  remarks?: string;
  /** The day on which it was attached. */
  date?: string;
}

/** An address as it goes by SWIFT: three lines and the country's code. */
export interface TradeAddress {
  line1: string;
  line2?: string | null;
  line3?: string | null;
  country?: string;
}

/** A bank that is named with its address. Only amendments also tell its code and city there. */
export interface NamedBank {
  code?: string;
  name: string;
  branchAddress: TradeAddress & { city?: string };
}

export interface TradeLicense {
  licenseNumber: string;
  type: string;
  currency: string;
  amount: number | null;
  balance: number | null;
  issueDate: string;
  expiryDate: string;
}

export interface TradeGoods {
  code: string;
  description: string;
  noOfUnits: number | null;
  pricePerUnit: number | null;
  /** Whether they need an import license; only some markets ask. */
  underLicense?: boolean;
  licenseDetailsDTOs?: TradeLicense[] | null;
}

/** What a document has to say. Its text can be edited. */
export interface TradeClause {
  id: string;
  name: string;
  description: string;
}

/** A document as a product offers it, with all clauses that it may have. */
export interface OfferedDocument {
  id: string;
  name: string;
  docType: string;
  clause?: TradeClause[];
}

/** A document that has to be presented. */
export interface TradeDocument {
  id: string;
  name: string;
  docType: string;
  /** How many originals, and out of how many: "2/3". */
  originals: string;
  copies: number;
  /** The clauses that were chosen; left out where there are none. */
  clause?: TradeClause[];
}

/** A bill of exchange that is drawn under a letter of credit. */
export interface BillingDraft {
  id: number;
  amount: EnteredAmount;
  draftName: string;
  draweeBankId: string;
  otherInformation: string | null;
  /** Days of credit. */
  tenor: number | null;
}

export interface ShipmentDetails {
  source: string;
  loadingPort: string;
  destination: string;
  dischargePort: string;
  /** Either the latest day or a period, not both. */
  latestShipmentDate: string;
  shipmentPeriod: string;
  partial: string;
  transShipment: string;
  /** The goods, where the product has only one kind of them. */
  goodsCode: string;
  description: string;
}

interface RevolvingDetails {
  revolvingType: "TIME" | "VALUE";
  frequency: number | null;
  frequencyUnit: "DAYS" | "MONTHS";
  autoReinstatement: boolean;
  cumulative: boolean;
}

/** A letter of credit, applied for or issued. */
export interface LetterOfCredit extends TradeApplication {
  /** Given by the bank: what its customer applies for is an import. */
  lcType?: "Import" | "Export";
  counterPartyName: string;
  counterPartyAddress: TradeAddress;
  amount: EnteredAmount;
  /** In percent of the amount. */
  toleranceAbove: number | null;
  toleranceUnder: number | null;
  /** The amount with what may come on top of it. */
  exposure: EnteredAmount;
  expiryDate: string;
  expiryPlace: string;
  /** How the credit is available, a code of the list "creditAvailableByType". */
  transferableType: keyof typeof nls.transferableType | (string & {});
  /** The bank with which it is: by its code or, in some markets, by its address in lines joined by "_". */
  availableWith: string | null;
  validBICCode?: boolean;
  bankAddress?: string;
  /** The advising bank. */
  swiftId: string | null;
  confirmationInstruction: "WITHOUT" | "CONFIRM" | "MAYADD";
  /** The advising bank, the one that it advises through, or a confirming bank. */
  requestedConfirmationParty: "ABK" | "ATB" | "COB" | null;
  /** Its bank, where that was named without a code. */
  requestedConfirmationPartyDetails: NamedBank | null;
  advisingThroughBankCode: string | null;
  confirmingBankCode: string | null;
  draftsRequired: boolean;
  billingDrafts?: BillingDraft[];
  revolving: "true" | "false";
  revolvingDetails?: RevolvingDetails;
  transferable: "true" | "false";
  incoterm: string;
  goods: TradeGoods[];
  document: TradeDocument[];
  /** Within how many days after the shipment the documents are presented. */
  presentationDays: number | null;
  shipmentDetails: ShipmentDetails;
  chargesBorneBy: "BYAPPLICANT" | "BYCOUNTERPARTY";
  /** Only where the applicant bears them. */
  chargingAccountId: Identifier | null;
  chargesFromBeneficiary?: string | null;
  modeOfDelivery: "SWIFT" | "MAIL";
  remarks: string;
  paymentClause?: "RED";
}

/** What the bank offers for letters of credit. */
export interface LetterOfCreditProduct {
  id: string;
  name: string;
  /** Several kinds of goods, each with its units and price. */
  multiGoodsSupported: boolean;
  documents?: OfferedDocument[];
}

/** What goods are worth together. Prices have the currency's decimals, so 3 × 0.10 and 0.30 are the same. */
export const goodsTotal = (goods: readonly Pick<TradeGoods, "noOfUnits" | "pricePerUnit">[], currency: string): number =>
  sumOf(
    goods.map(({ noOfUnits, pricePerUnit }) => (noOfUnits ?? 0) * (pricePerUnit ?? 0)),
    currency,
  );

/** The most that may be drawn under an amount with its tolerance. */
export const exposureOf = ({ amount, currency }: Amount, toleranceAbove: number | null | undefined): Amount => ({
  amount: rounded((amount * (100 + (toleranceAbove ?? 0))) / 100, currency),
  currency,
});

/** "2/3" as its two numbers, however many digits they have. */
export function originalsOf({ originals }: Pick<TradeDocument, "originals">): [originals: number, sets: number] {
  const [count, sets] = originals.split("/").map((part) => Number(part) || 0);
  return [count ?? 0, sets ?? 0];
}

/** How it stands with a letter of credit, a guarantee or a bill at the bank. */
export type ContractStatus = "ACTIVE" | "HOLD" | "REVERSED" | "CLOSED" | "CANCELLED";

/** What the bank asks for a contract. */
export interface ContractCharge {
  id: string;
  description: string;
  date: string;
  accountId: Identifier;
  amount: Amount;
  /** Of a commission. */
  percentage?: number;
  reversed?: boolean;
}

/** A message to or from another bank. */
export interface SwiftMessage {
  id: string;
  dcnNo: string;
  eventDate: string;
  eventDesc: string;
  message: string;
}

/** A paper in which the bank tells its customer of an event. */
export interface ContractAdvice {
  id: string;
  eventDate: string;
  eventDesc: string;
}

/** What every contract has beside its terms. */
export interface TradeContract extends ContractPapers {
  contractStatus: ContractStatus;
  /** Only what is authorised can be amended or get further documents. */
  authStatus: "AUTHORIZED" | "UNAUTHORIZED";
}

/** What gathers around a contract, read list by list. */
export interface ContractPapers {
  charges?: ContractCharge[];
  commissions?: ContractCharge[];
  swiftMessages: SwiftMessage[];
  advices: ContractAdvice[];
}

/** A letter of credit that was issued. Its `id` is its number. */
export interface IssuedLetterOfCredit extends LetterOfCredit, TradeContract {
  id: string;
  amount: Amount;
  lcType: "Import" | "Export";
  /** Goes up with each amendment. */
  versionNo: number;
  issueDate: string;
  advisingBankCode?: string;
  issuingBankCode?: string;
  reimbursingBankCode?: string;
}

/** What can be changed of a letter of credit beside its amount and its last day. */
export const amendable = [
  "toleranceAbove",
  "toleranceUnder",
  "confirmationInstruction",
  "requestedConfirmationParty",
  "requestedConfirmationPartyDetails",
  "advisingThroughBankCode",
  "confirmingBankCode",
  "draftsRequired",
  "billingDrafts",
  "shipmentDetails",
  "goods",
  "document",
  "chargesBorneBy",
  "chargingAccountId",
  "chargesFromBeneficiary",
] as const satisfies (keyof LetterOfCredit)[];

/** A change of a letter of credit: what it says otherwise. */
export interface LetterOfCreditAmendment extends Partial<Pick<LetterOfCredit, (typeof amendable)[number]>> {
  /** Its number: the first one is "1". */
  id: string;
  lcId: string;
  /** The version that it changes. */
  versionNo: number;
  counterPartyName: string;
  newAmount: Amount;
  newExpiryDate: string;
  narrative?: string;
  amendmentDate: string;
  /** Of an export: nothing as long as the customer hasn't answered. */
  customerAcceptanceStatus?: "ACCEPT" | "REJECT";
}

/** What hangs on a choice. It goes with the old one, also where nothing takes its place. */
export const dependentMembers = {
  confirmationInstruction: [
    "requestedConfirmationParty",
    "requestedConfirmationPartyDetails",
    "advisingThroughBankCode",
    "confirmingBankCode",
  ],
  chargesBorneBy: ["chargingAccountId", "chargesFromBeneficiary"],
} satisfies Partial<Record<keyof LetterOfCredit, (keyof LetterOfCredit)[]>>;

/** A letter of credit as it is once an amendment holds. */
export function amended<Letter extends LetterOfCredit>(letter: Letter, amendment: Partial<LetterOfCreditAmendment>): Letter {
  const { newAmount = letter.amount as Amount, newExpiryDate = letter.expiryDate, toleranceAbove = letter.toleranceAbove } = amendment;
  const gone = Object.entries(dependentMembers).flatMap(([choice, names]) => (choice in amendment ? names : []));
  // A company's request always names its lists: one that the bank doesn't tell of it is empty. Another bank names only what it changes.
  const isWhole = amendment.shipmentDetails && letter.lcType !== "Export";
  const changes: typeof amendment = isWhole ? { goods: [], document: [], billingDrafts: [], ...amendment } : amendment;
  return {
    ...letter,
    ...Object.fromEntries(gone.map((name) => [name, null])),
    ...Object.fromEntries(amendable.flatMap((name) => (changes[name] === undefined ? [] : [[name, changes[name]]]))),
    amount: newAmount,
    expiryDate: newExpiryDate,
    exposure: exposureOf(newAmount, toleranceAbove),
  };
}

/** What the bank finds wrong with a bill's documents. */
export interface BillDiscrepancy {
  id: string;
  description: string;
  notes?: string;
  /** The customer's answer. */
  resolution?: "ACCEPT" | "REJECT";
}

/** A bill of exchange: an import is to be paid, for an export the customer gets money. */
export interface TradeBill extends TradeContract {
  id: string;
  billType: "Import" | "Export";
  /** The letter of credit under which it was drawn. */
  lcRefNo?: string;
  partyId: Identifier;
  counterPartyName: string;
  amount: Amount;
  receivedDate: string;
  maturityDate: string;
  negotiationRefNo?: string;
  negotiationDate?: string;
  discrepancies: BillDiscrepancy[];
}

/** What the collecting bank is told to do. */
export interface CollectionInstruction {
  id: string;
  description: string;
}

/** What the bank offers for collections. */
export interface CollectionProduct {
  id: string;
  name: string;
  multiGoodsSupported: boolean;
  documents?: OfferedDocument[];
  instructions?: CollectionInstruction[];
}

/** A bill that the bank is asked to collect: its customer is the drawer, the other side pays. */
export interface Collection extends TradeApplication {
  counterPartyName: string;
  counterPartyAddress: TradeAddress;
  customerRefNo: string;
  bankRefNo: string;
  paymentType: "SIGHT" | "USANCE" | "";
  /** The letter of credit under which the bill is drawn, with its party. */
  lcRefNo: string | null;
  lcCustomer: Identifier | null;
  /** The collecting bank. */
  swiftId: string | null;
  bankName: string | null;
  bankAddress: TradeAddress | null;
  amount: EnteredAmount;
  maturityDate: string;
  shipmentDetails: Pick<ShipmentDetails, "source" | "loadingPort" | "destination" | "dischargePort" | "goodsCode" | "description">;
  goods: TradeGoods[];
  document: TradeDocument[];
  instructions?: CollectionInstruction[];
  chargesBorneBy: "BYAPPLICANT" | "BYCOUNTERPARTY";
  remarks: string;
}

/** An outward guarantee, applied for or issued. */
export interface Guarantee extends Omit<TradeApplication, "id"> {
  bgId?: string;
  guaranteeType: string;
  beneName: string;
  beneAddress: TradeAddress;
  contractAmount: EnteredAmount;
  effectiveDate: string;
  validityType: "LIMITED" | "UNLIMITED";
  expiryDate: string | null;
  closureDate: string | null;
  expiryPlace: string;
  /** In words: what ends the guarantee, where that isn't a day. */
  expiryCondition: string;
  /** The numbers under which each side knows the contract that is guaranteed. */
  applicantContractRefNo: string;
  beneContractRefNo: string;
  advisingBankCode: string | null;
  chargingAccountId: Identifier | null;
  /** What the bank is told beside the guarantee's text. */
  remarks: string;
  bankGuaranteeContract: { contractId: string; description: string }[];
}

/** A condition that can be written into a guarantee. */
export interface GuaranteeCondition {
  condition: string;
  description: string;
}

/** What the bank offers for guarantees. */
export interface GuaranteeProduct {
  id: string;
  name: string;
  contracts?: GuaranteeCondition[];
}

/** A change of a guarantee. */
export interface GuaranteeAmendment {
  id: string;
  bgId: string;
  amendmentDate: string;
  newAmount: Amount;
  newExpiryDate: string | null;
  narrative?: string;
}

/** A guarantee that was issued. Its `bgId` is its number. */
export interface IssuedGuarantee extends Guarantee, TradeContract {
  bgId: string;
  issueDate: string;
  contractAmount: Amount;
  /** The letter of credit that it belongs to. */
  lcRefNo?: string;
  /** The bill of lading, or the air waybill, of goods that are handed over against it. */
  waybillNo?: string;
}

/** For what a beneficiary can be chosen. */
export type BeneficiaryUse = "LETTEROFCREDIT" | "COLLECTIONS" | "GUARANTEE";

/** Whom a company trades with: kept once, and copied into its applications. */
export interface TradeBeneficiary {
  id: string;
  name: string;
  nickName: string;
  address: TradeAddress & { city?: string | null; state?: string | null; zipCode?: string | null };
  swiftId: string | null;
  visibility: "PRIVATE" | "PUBLIC";
  transactionTypeMap?: BeneficiaryUse[];
}

export type TradeApplicationType = "LETTER_OF_CREDIT" | "BILLS" | "BANK_GUARANTEE";

export type TradeApplicationStatus = "DRAFT" | "SUBMITTED" | "IN_PROGRESS" | "APPROVED" | "REJECTED";

/** An application as its maker follows it. */
export interface TradeApplicationEntry {
  id: string;
  type: TradeApplicationType;
  status: TradeApplicationStatus;
  /** A draft's. */
  name?: string;
  applicationNumber?: string;
  applicationDate: string;
  lastUpdatedDate: string;
  partyId: Identifier;
  partyName: string;
  beneficiaryName?: string;
  amount?: Partial<Amount>;
}
