import type { CallOptions } from "@/base-models/request";
import { fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";

export type ProductClass = "CASA" | "TERM_DEPOSITS" | "CREDIT_CARD" | "LOANS";

/** The kinds of product that the app has a name for. */
export type NamedProduct =
  | "SAVINGSH1"
  | "CHECKINGH1"
  | "TERMDEPOSITH1"
  | "CREDITCARDH1"
  | "AUTOLOANH1"
  | "PERSONALLOANH1"
  | "MORTGAGELOANIPAH1"
  | "MORTGAGELOANH1"
  | "PAYDAYLOANH2"
  | "AUTOLOANH2"
  | "AUTOLOANFLLH2"
  | "SAVINGSH3"
  | "CHECKINGH3"
  | "AUTOLOANH3"
  | "PERSONALLOANH3";

/** A kind of product that is opened online. */
export interface ProductType {
  /**
   * The app has names for these types, and shows the ID of any other type. If the ID contains `IPA`, the customer only asks whether the
   * bank would lend.
   */
  id: NamedProduct | (string & {});
  productClass: ProductClass;
  /**
   * The type within the product class, e.g. `SAVINGS`. Some classes have none. For loans, the app only offers the types listed here. The
   * type also decides which picture is shown.
   */
  productType?: "AUTOMOBILE" | "PERSONAL_LOAN" | "LOANS" | "AUTOLOANFLL" | "PAYDAY" | (string & {});
  collateralRequired?: boolean;
  sequence: number;
  status: string;
}

export const fetchProductTypes = (query?: { status: "ACTIVE" }, how?: CallOptions): Promise<ProductType[]> =>
  fetchList("productTypes", { url: "productTypes", query, ...how });

export interface ProductGroup {
  id: string;
  description: string;
  allowedProductClassName: ProductClass;
  maxTerm: number;
  collateralRequired?: boolean;
  productTypeConstants?: string;
  /** The offer that the customer has chosen. Loans have none. */
  selectedOfferId?: string;
  /** True if the customer only asks whether the bank would lend, before there is something to buy. */
  inPrincipleApproval?: boolean;
}

/** Reads a product group by its code. */
export const fetchProductGroup = (
  productCode: string,
): Promise<Pick<ProductGroup, "allowedProductClassName" | "maxTerm" | "collateralRequired" | "productTypeConstants">> =>
  fetchRecord("productGroup", { url: "productGroups/{productCode}" }, { productCode });

type OfferedTerm = { years: number; months: number };

/** The terms of a credit card, a deposit or an account. */
export interface CardTerms {
  /** For deposits: the minimum amount. `maxDepositAmount` is the maximum. */
  minDepositAmount?: Amount;
  maxDepositAmount?: Amount;
  /** For deposits: the shortest term. `maxTerm` is the longest. */
  minTerm?: OfferedTerm;
  maxTerm?: OfferedTerm;
  /** For accounts: the minimum amount of the first deposit. */
  minimumInitialDepositAmount?: Amount;
  /** If false, applicants aren't asked whether they want a cheque book. In the same way, `atmAccess` decides about a card. */
  checkBookAllowed?: boolean;
  atmAccess?: boolean;
  allowedCurrencies?: { code: string }[];
  creditCardLimitDetail?: { minimumCreditLimit?: Amount; maximumCreditLimit?: Amount }[];
  maxAddOnCardAllowed?: number;
  standardFeature?: { creditCardOfferType?: string; addOnCardAllowed?: boolean; backGroundContentId?: string[] };
  balanceTransferAttributes?: {
    maximumNumberBalanceTransfer: number;
    /** How much of the credit limit the transferred balances can use, in percent. */
    maximumPercentCreditLimit: number;
    minimumBalanceTransferAmount: number;
    balanceTransferPromoCode?: string;
  }[];
  /** The first remark says what the card costs. */
  remarks?: string[];
  pictureCardAllowed?: boolean;
  affinityCard?: boolean;
  affinityProgramName?: string;
}

/** A car dealer whose cars the bank finances. */
export interface CarDealer {
  dealerId: string;
  name: string;
  /** The dealer's website. */
  url: string;
}

export const fetchCarDealers = (): Promise<CarDealer[]> => fetchList("listDealers", { url: "dealers" });

interface Term {
  years: number;
  months: number;
}

/** Details of an offer, which differ between product classes. */
export type OfferFacts = Partial<Record<string, Amount | Term | boolean | number | string | object>> & { name?: string };

interface Details {
  offerId?: string;
  applicationFees?: number;
  offerAdditionalDetails?: {
    demandDepositOfferDetails?: OfferFacts;
    termDepositOfferDetails?: OfferFacts;
    cardOfferDetails?: OfferFacts & CardTerms;
  };
}

const offerKinds = { CASA: "CASA", TERM_DEPOSITS: "TD", CREDIT_CARD: "CC", LOANS: "" };

export async function fetchOfferDetails(offerId: string, productClass: ProductClass, how?: CallOptions): Promise<Details> {
  const [details]: Details[] = await fetchList(
    "offerDetails",
    { url: "offers/{offerId}", query: { productType: offerKinds[productClass] }, ...how },
    { offerId },
  );
  return details ?? {};
}

/** Returns the currencies in which an offer's account can be held. */
export async function fetchOfferCurrencies(offerId: string, productClass: ProductClass): Promise<string[]> {
  const { offerAdditionalDetails: terms = {} } = await fetchOfferDetails(offerId, productClass);
  return currencyCodes(terms.demandDepositOfferDetails ?? terms.termDepositOfferDetails ?? {});
}

export function currencyCodes(facts: OfferFacts): string[] {
  const { allowedCurrencies, demandDepositOfferCurrencyParameterResponseDTOs, termDepositOfferCurrencyParameterResponseDTOs } = facts;
  const list = allowedCurrencies ?? demandDepositOfferCurrencyParameterResponseDTOs ?? termDepositOfferCurrencyParameterResponseDTOs ?? [];
  return (list as { code?: string; currencyCode?: string }[]).flatMap(({ code, currencyCode = code }) => currencyCode ?? []);
}
