/*
 * Holds the catalogue that applications for trade contracts choose from: products with their
 * documents, conditions and instructions, and the names for codes of goods, guarantees and
 * delivery terms. Small builders make the parts, which are defined once and then used by several
 * products. Contracts repeat the ids and codes, so these must stay the same when a text or an
 * order changes.
 */
import type {
  CollectionInstruction,
  CollectionProduct,
  GuaranteeCondition,
  GuaranteeProduct,
  LetterOfCreditProduct,
  OfferedDocument,
} from "@/records/trade-finance";
import { stored } from "../../server/state";

/**
 * Clauses are given as pairs of name and description. A document without any, such as the
 * certificate of origin, gets an empty list.
 */
const document = (id: string, name: string, docType: string, ...clauses: [name: string, description: string][]): OfferedDocument => ({
  id,
  name,
  docType,
  // Newer clauses come first, so that their order doesn't follow from their keys.
  clause: clauses.map(([clause, description], at) => ({ id: `${id}${clauses.length - at}`, name: clause, description })),
});

/**
 * Clause ids count down: the bill of lading has ONBOARD as BOL3, FREIGHT as BOL2 and NOTIFY as
 * BOL1. Add a new clause at the front, where it becomes BOL4 and the others keep their ids. At the
 * end it would shift them all, and the sample letters of credit refer to FREIGHT as BOL2.
 */
const documents = {
  invoice: document(
    "INV",
    "Commercial Invoice",
    "INVOICE",
    ["SIGNED", "Signed commercial invoice in English"],
    ["LCNUMBER", "The invoice shows the number of this credit"],
  ),
  lading: document(
    "BOL",
    "Bill of Lading",
    "TRANSPORT",
    ["ONBOARD", "Clean on board, made out to order and endorsed in blank"],
    ["FREIGHT", "Marked freight prepaid"],
    ["NOTIFY", "Notify party: the applicant"],
  ),
  packing: document("PCK", "Packing List", "OTHERS", ["PIECES", "Weight and measure of each piece"]),
  insurance: document("INS", "Insurance Policy", "INSURANCE", ["COVER", "Covers 110 percent of the invoice value"]),
  origin: document("ORG", "Certificate of Origin", "OTHERS"),
};

/** The letters of credit that the bank offers: one for a single type of goods, one for several. */
export const letterOfCreditProducts = stored((): LetterOfCreditProduct[] => [
  {
    id: "ILSN",
    name: "Import LC Sight",
    multiGoodsSupported: false,
    documents: [documents.invoice, documents.lading, documents.packing],
  },
  {
    id: "ILUN",
    name: "Import LC Usance",
    multiGoodsSupported: true,
    documents: [documents.invoice, documents.lading, documents.insurance, documents.origin],
  },
]);

const condition = (code: string, description: string): GuaranteeCondition => ({ condition: code, description });
/**
 * Both guarantee products offer this condition. The sample guarantees contain a copy of its code
 * and text, which doesn't follow a change made here.
 */
const claims = condition("CLAIM", "Claims are made in writing before the expiry date");

/**
 * The sample guarantees name OGPB as their product, so this id has to remain.
 */
export const guaranteeProducts = stored((): GuaranteeProduct[] => [
  {
    id: "OGPB",
    name: "Performance and Bid Guarantee",
    contracts: [
      claims,
      condition("REDUCTION", "The amount goes down with each part that is delivered"),
      condition("LAW", "The guarantee is subject to the law of the beneficiary's country"),
    ],
  },
  {
    id: "OGFN",
    name: "Financial Guarantee",
    contracts: [claims, condition("DEMAND", "The bank pays on first demand, whatever the applicant objects")],
  },
]);

/**
 * The keys are the values that a guarantee has as its `guaranteeType`.
 */
export const guaranteeTypes: Record<string, string> = { FINANCIAL: "Financial", PERFORMANCE: "Performance" };

const instruction = (id: string, description: string): CollectionInstruction => ({ id, description });
/**
 * Both collection products use this one list, so an instruction added here is offered for each of
 * them.
 */
const instructions = [
  instruction("WAIVE", "If charges or interest are refused, the collecting bank can waive them"),
  instruction("PROTEST_PAYMENT", "Protest for non payment"),
  instruction("PROTEST_ACCEPTANCE", "Protest for non acceptance"),
  instruction("STORE", "In case of dishonor of documents, store and insure the goods"),
];

/** Collections with one kind of goods or several. */
export const collectionProducts = stored((): CollectionProduct[] => [
  {
    id: "ECSC",
    name: "Export Collection, Clean and Documentary",
    multiGoodsSupported: false,
    documents: [documents.invoice, documents.lading],
    instructions,
  },
  {
    id: "ECMG",
    name: "Export Collection, Several Goods",
    multiGoodsSupported: true,
    documents: [documents.invoice, documents.lading, documents.packing, documents.insurance],
    instructions,
  },
]);

/** Descriptions of the goods that can be shipped, by code. */
export const goodsTypes: Record<string, string> = {
  COTTON: "Raw cotton in bales",
  YARN: "Cotton yarn on cones",
  DYES: "Reactive dyes in drums",
  LOOMS: "Weaving machines with spare parts",
  FABRIC: "Woven cotton fabric in rolls",
  LINEN: "Bed linen, packed for retail",
};

/**
 * The sample letters of credit use CIF, so that key must stay.
 */
export const incoterms: Record<string, string> = {
  CIF: "Cost, Insurance and Freight",
  CFR: "Cost and Freight",
  FOB: "Free On Board",
  EXW: "Ex Works",
};
