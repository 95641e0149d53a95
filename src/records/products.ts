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
  /** The app has a name for these, and shows any other by its id. With "IPA" in it, the bank is only asked whether it would lend. */
  id: NamedProduct | (string & {});
  productClass: ProductClass;
  /** The kind within the class, such as "SAVINGS"; not every class is divided. Loans are offered by these alone, which pick their pictures, too. */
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
  /** The offer that was chosen. Loans have none. */
  selectedOfferId?: string;
  /** Whether the bank is only asked if it would lend, before there is something to buy. */
  inPrincipleApproval?: boolean;
}

/** What the bank tells of one group by its code. */
export const fetchProductGroup = (
  productCode: string,
): Promise<Pick<ProductGroup, "allowedProductClassName" | "maxTerm" | "collateralRequired" | "productTypeConstants">> =>
  fetchRecord("productGroup", { url: "productGroups/{productCode}" }, { productCode });

type OfferedTerm = { years: number; months: number };

/** The terms of a credit card. */
export interface CardTerms {
  /** Of a deposit: between what its amount has to lie. */
  minDepositAmount?: Amount;
  maxDepositAmount?: Amount;
  /** The shortest and the longest term of a deposit. */
  minTerm?: OfferedTerm;
  maxTerm?: OfferedTerm;
  /** Of an account: what has to be paid in first. */
  minimumInitialDepositAmount?: Amount;
  /** What isn't allowed isn't asked for. */
  checkBookAllowed?: boolean;
  atmAccess?: boolean;
  allowedCurrencies?: { code: string }[];
  creditCardLimitDetail?: { minimumCreditLimit?: Amount; maximumCreditLimit?: Amount }[];
  maxAddOnCardAllowed?: number;
  standardFeature?: { creditCardOfferType?: string; addOnCardAllowed?: boolean; backGroundContentId?: string[] };
  balanceTransferAttributes?: {
    maximumNumberBalanceTransfer: number;
    /** How much of the credit limit the balances may take. */
    maximumPercentCreditLimit: number;
    minimumBalanceTransferAmount: number;
    balanceTransferPromoCode?: string;
  }[];
  /** The first one says what the card costs. */
  remarks?: string[];
  pictureCardAllowed?: boolean;
  affinityCard?: boolean;
  affinityProgramName?: string;
}

/** Where cars are sold that the bank lends for. */
export interface CarDealer {
  dealerId: string;
  name: string;
  /** The dealer's own page. */
  url: string;
}

export const fetchCarDealers = (): Promise<CarDealer[]> => fetchList("listDealers", { url: "dealers" });

interface Term {
  years: number;
  months: number;
}

/** What the bank says of an offer; each class of products has facts of its own. */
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

/** In which currencies an offer's account can be held. */
export async function fetchOfferCurrencies(offerId: string, productClass: ProductClass): Promise<string[]> {
  const { offerAdditionalDetails: terms = {} } = await fetchOfferDetails(offerId, productClass);
  return currencyCodes(terms.demandDepositOfferDetails ?? terms.termDepositOfferDetails ?? {});
}

export function currencyCodes(facts: OfferFacts): string[] {
  const { allowedCurrencies, demandDepositOfferCurrencyParameterResponseDTOs, termDepositOfferCurrencyParameterResponseDTOs } = facts;
  const list = allowedCurrencies ?? demandDepositOfferCurrencyParameterResponseDTOs ?? termDepositOfferCurrencyParameterResponseDTOs ?? [];
  return (list as { code?: string; currencyCode?: string }[]).flatMap(({ code, currencyCode = code }) => currencyCode ?? []);
}
