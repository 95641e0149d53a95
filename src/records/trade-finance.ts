import { rounded, sumOf } from "@/base-models/money";
import type { Amount, EnteredAmount, Identifier } from "@/base-models/values";
import type { nls } from "@/resources/nls/lc-details";

/** `TEMPLATE`: a template for other applications, `DRAFT`: to be continued later, `INITIATED`: sent to the bank. */
export type TradeApplicationState = "TEMPLATE" | "DRAFT" | "INITIATED";

/** Details that applications for letters of credit, guarantees and collections have in common. */
export interface TradeApplication {
  /** Assigned by the bank. For a guarantee, it's `bgId`. */
  id?: string;
  /** Only for templates and drafts. */
  name?: string;
  state?: TradeApplicationState;
  /** `PRIVATE`: only the maker can use the template, `PUBLIC`: everyone in the company can use it. */
  visibility?: "PRIVATE" | "PUBLIC";
  /** True if the template or draft belongs to the signed-in user. */
  currentUser?: boolean;
  applicationNumber?: string;
  applicationDate?: string;
  partyId: Identifier;
  branchId: string;
  productId: string;
  attachedDocuments?: AttachedDocument[];
}

/** A file that was uploaded for an application or a contract. */
export interface AttachedDocument {
  contentId: Identifier;
  fileName: string;
  category?: string;
  type?: string;
  remarks?: string;
  /** The day on which it was attached. */
  date?: string;
}

/** An address as sent by SWIFT: three lines and the country code. */
export interface TradeAddress {
  line1: string;
  line2?: string | null;
  line3?: string | null;
  country?: string;
}

/** A bank that is identified by its name and address. Only amendments contain its code and city, too. */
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
  /** True if the goods need an import licence. Only some markets ask for this. */
  underLicense?: boolean;
  licenseDetailsDTOs?: TradeLicense[] | null;
}

/** A text that a document has to contain. It can be edited. */
export interface TradeClause {
  id: string;
  name: string;
  description: string;
}

/** A document that a product offers, with all clauses that it can have. */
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
  /** The number of originals to present and the number that exist, e.g. `2/3`. */
  originals: string;
  copies: number;
  /** The clauses that were chosen. Omitted if there are none. */
  clause?: TradeClause[];
}

/** A bill of exchange that is drawn under a letter of credit. */
export interface BillingDraft {
  id: number;
  amount: EnteredAmount;
  draftName: string;
  draweeBankId: string;
  otherInformation: string | null;
  /** The days of credit. */
  tenor: number | null;
}

export interface ShipmentDetails {
  source: string;
  loadingPort: string;
  destination: string;
  dischargePort: string;
  /** Either this or `shipmentPeriod` is filled in, not both. */
  latestShipmentDate: string;
  shipmentPeriod: string;
  partial: string;
  transShipment: string;
  /** The type of goods, if the product only allows one. */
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
  /** Assigned by the bank. Customers can only apply for imports. */
  lcType?: "Import" | "Export";
  counterPartyName: string;
  counterPartyAddress: TradeAddress;
  amount: EnteredAmount;
  /** In percent of the amount. */
  toleranceAbove: number | null;
  toleranceUnder: number | null;
  /** The highest amount that can be drawn: the amount with its tolerance above. */
  exposure: EnteredAmount;
  expiryDate: string;
  expiryPlace: string;
  /** How the credit is available, a code from the list `creditAvailableByType`. */
  transferableType: keyof typeof nls.transferableType | (string & {});
  /**
   * The SWIFT code of the bank where the credit is available. In some markets, this can be null, and `bankAddress` contains the bank's
   * address, with its lines joined by `_`.
   */
  availableWith: string | null;
  validBICCode?: boolean;
  bankAddress?: string;
  /** The SWIFT code of the advising bank. */
  swiftId: string | null;
  confirmationInstruction: "WITHOUT" | "CONFIRM" | "MAYADD";
  /**
   * The bank that is asked to confirm the credit. `ABK`: the advising bank, `ATB`: the bank that it advises through, `COB`: a confirming
   * bank.
   */
  requestedConfirmationParty: "ABK" | "ATB" | "COB" | null;
  /** The bank that is asked to confirm the credit, if it was entered without a code. */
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
  /** The number of days after shipment within which the documents have to be presented. */
  presentationDays: number | null;
  shipmentDetails: ShipmentDetails;
  chargesBorneBy: "BYAPPLICANT" | "BYCOUNTERPARTY";
  /** Only if the applicant bears the charges. */
  chargingAccountId: Identifier | null;
  chargesFromBeneficiary?: string | null;
  modeOfDelivery: "SWIFT" | "MAIL";
  remarks: string;
  paymentClause?: "RED";
}

/** A product for letters of credit. */
export interface LetterOfCreditProduct {
  id: string;
  name: string;
  /** True if an application can contain several kinds of goods, each with its own quantity and price. */
  multiGoodsSupported: boolean;
  documents?: OfferedDocument[];
}

/** Returns the total value of the goods. It's rounded to the decimals of the currency, so that 3 × 0.10 equals 0.30. */
export const goodsTotal = (goods: readonly Pick<TradeGoods, "noOfUnits" | "pricePerUnit">[], currency: string): number =>
  sumOf(
    goods.map(({ noOfUnits, pricePerUnit }) => (noOfUnits ?? 0) * (pricePerUnit ?? 0)),
    currency,
  );

/** Returns the highest amount that can be drawn: the amount with its tolerance. */
export const exposureOf = ({ amount, currency }: Amount, toleranceAbove: number | null | undefined): Amount => ({
  amount: rounded((amount * (100 + (toleranceAbove ?? 0))) / 100, currency),
  currency,
});

/** Returns the two numbers in a text such as `2/3`. */
export function originalsOf({ originals }: Pick<TradeDocument, "originals">): [originals: number, sets: number] {
  const [count, sets] = originals.split("/").map((part) => Number(part) || 0);
  return [count ?? 0, sets ?? 0];
}

/** The status of a letter of credit, a guarantee or a bill at the bank. */
export type ContractStatus = "ACTIVE" | "HOLD" | "REVERSED" | "CLOSED" | "CANCELLED";

/** A charge or commission for a contract. */
export interface ContractCharge {
  id: string;
  description: string;
  date: string;
  accountId: Identifier;
  amount: Amount;
  /** Only for commissions. */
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

/** A document in which the bank informs the customer about an event. */
export interface ContractAdvice {
  id: string;
  eventDate: string;
  eventDesc: string;
}

/** Details that all contracts have in common, apart from their terms. */
export interface TradeContract extends ContractPapers {
  contractStatus: ContractStatus;
  /** Only authorised contracts can be amended or get more documents. */
  authStatus: "AUTHORIZED" | "UNAUTHORIZED";
}

/** Records that belong to a contract. Each list is read separately. */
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
  /** Increases with each amendment. */
  versionNo: number;
  issueDate: string;
  advisingBankCode?: string;
  issuingBankCode?: string;
  reimbursingBankCode?: string;
}

/** The members of a letter of credit that can be amended, apart from the amount and the expiry date. */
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

/** An amendment of a letter of credit, with the members that it changes. */
export interface LetterOfCreditAmendment extends Partial<Pick<LetterOfCredit, (typeof amendable)[number]>> {
  /** The number of the amendment, starting at `1`. */
  id: string;
  lcId: string;
  /** The version of the letter of credit that it changes. */
  versionNo: number;
  counterPartyName: string;
  newAmount: Amount;
  newExpiryDate: string;
  narrative?: string;
  amendmentDate: string;
  /** The customer's answer to the amendment of an export. Missing until there is one. */
  customerAcceptanceStatus?: "ACCEPT" | "REJECT";
}

/** Members that depend on another member. If that one changes, their old values are removed, even if there are no new ones. */
export const dependentMembers = {
  confirmationInstruction: [
    "requestedConfirmationParty",
    "requestedConfirmationPartyDetails",
    "advisingThroughBankCode",
    "confirmingBankCode",
  ],
  chargesBorneBy: ["chargingAccountId", "chargesFromBeneficiary"],
} satisfies Partial<Record<keyof LetterOfCredit, (keyof LetterOfCredit)[]>>;

/** Returns a letter of credit as it will be once the amendment applies. */
export function amended<Letter extends LetterOfCredit>(letter: Letter, amendment: Partial<LetterOfCreditAmendment>): Letter {
  const { newAmount = letter.amount as Amount, newExpiryDate = letter.expiryDate, toleranceAbove = letter.toleranceAbove } = amendment;
  const gone = Object.entries(dependentMembers).flatMap(([choice, names]) => (choice in amendment ? names : []));
  // A company's request always contains its lists, so one that the bank doesn't return is empty. An amendment by another bank only contains
  // what it changes.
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

/** Something that the bank has found wrong with the documents of a bill. */
export interface BillDiscrepancy {
  id: string;
  description: string;
  notes?: string;
  /** The customer's answer. */
  resolution?: "ACCEPT" | "REJECT";
}

/** A bill of exchange. The customer has to pay an import, and is paid for an export. */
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

/** An instruction to the collecting bank. */
export interface CollectionInstruction {
  id: string;
  description: string;
}

/** A product for collections. */
export interface CollectionProduct {
  id: string;
  name: string;
  multiGoodsSupported: boolean;
  documents?: OfferedDocument[];
  instructions?: CollectionInstruction[];
}

/** A bill that the bank is asked to collect. The bank's customer is the drawer, the counterparty pays. */
export interface Collection extends TradeApplication {
  counterPartyName: string;
  counterPartyAddress: TradeAddress;
  customerRefNo: string;
  bankRefNo: string;
  paymentType: "SIGHT" | "USANCE" | "";
  /** The letter of credit under which the bill is drawn. `lcCustomer` is its party. */
  lcRefNo: string | null;
  lcCustomer: Identifier | null;
  /** The SWIFT code of the collecting bank. */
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
  /** The event that ends the guarantee, in words, if there is no fixed date. */
  expiryCondition: string;
  /** The applicant's number for the guaranteed contract. `beneContractRefNo` is the beneficiary's. */
  applicantContractRefNo: string;
  beneContractRefNo: string;
  advisingBankCode: string | null;
  chargingAccountId: Identifier | null;
  /** Remarks for the bank, apart from the text of the guarantee. */
  remarks: string;
  bankGuaranteeContract: { contractId: string; description: string }[];
}

/** A condition that can be written into a guarantee. */
export interface GuaranteeCondition {
  condition: string;
  description: string;
}

/** A product for guarantees. */
export interface GuaranteeProduct {
  id: string;
  name: string;
  contracts?: GuaranteeCondition[];
}

/** An amendment of a guarantee. */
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
  /** The number of the bill of lading or air waybill, if goods are handed over against the guarantee. */
  waybillNo?: string;
}

/** The kinds of applications that a beneficiary can be chosen for. */
export type BeneficiaryUse = "LETTEROFCREDIT" | "COLLECTIONS" | "GUARANTEE";

/** A trading partner of a company. It's stored once, and copied into applications. */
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

/** An application, as shown to its maker with its current status. */
export interface TradeApplicationEntry {
  id: string;
  type: TradeApplicationType;
  status: TradeApplicationStatus;
  /** Only for drafts. */
  name?: string;
  applicationNumber?: string;
  applicationDate: string;
  lastUpdatedDate: string;
  partyId: Identifier;
  partyName: string;
  beneficiaryName?: string;
  amount?: Partial<Amount>;
}
