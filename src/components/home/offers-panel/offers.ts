import { format, inLine } from "@/framework/base-models/formatters";
import { baseService } from "@/framework/base-models/service-base";
import type { Row } from "@/framework/elements/api/display/rows";
import type { CardTerms, ProductClass } from "@/records/products";
import type { Amount } from "@/records/values";
import { nls } from "./texts";

export interface ProductOffer {
  offerId: string;
  offerName: string;
}

export async function fetchOffers(productGroupId: string): Promise<ProductOffer[]> {
  const { products = [] }: { products?: { offersList?: ProductOffer[] }[] } = await baseService.fetch(
    { url: "productGroups/{productGroupId}/offers" },
    { productGroupId },
  );
  return products.flatMap(({ offersList = [] }) => offersList);
}

interface Term {
  years: number;
  months: number;
}

/** What the bank says of an offer; each class of products has facts of its own. */
type Facts = Partial<Record<string, Amount | Term | boolean | number | string | object>> & { name?: string };

interface Details {
  offerId?: string;
  applicationFees?: number;
  offerAdditionalDetails?: {
    demandDepositOfferDetails?: Facts;
    termDepositOfferDetails?: Facts;
    cardOfferDetails?: Facts & CardTerms;
  };
}

const kinds = { CASA: "CASA", TERM_DEPOSITS: "TD", CREDIT_CARD: "CC", LOANS: "" };

export async function fetchOfferDetails(offerId: string, productClass: ProductClass, showMessage = true): Promise<Details> {
  const { offerDetails: [details] = [] }: { offerDetails?: Details[] } = await baseService.fetch(
    { url: "offers/{offerId}", query: { productType: kinds[productClass] }, showMessage },
    { offerId },
  );
  return details ?? {};
}

/** In which currencies an offer's account can be held. */
export async function fetchOfferCurrencies(offerId: string, productClass: ProductClass): Promise<string[]> {
  const { offerAdditionalDetails: terms = {} } = await fetchOfferDetails(offerId, productClass);
  return currencyCodes(terms.demandDepositOfferDetails ?? terms.termDepositOfferDetails ?? {});
}

export async function fetchOffersAdditionalDetails(offerId: string, productClass: ProductClass): Promise<Row[]> {
  const { offerAdditionalDetails = {} } = await fetchOfferDetails(offerId, productClass);
  const { demandDepositOfferDetails, termDepositOfferDetails, cardOfferDetails } = offerAdditionalDetails;
  if (demandDepositOfferDetails) return [...rowsOf(nls.casa, demandDepositOfferDetails), currencies(demandDepositOfferDetails)];
  if (termDepositOfferDetails) return [...rowsOf(nls.td, termDepositOfferDetails), currencies(termDepositOfferDetails)];
  const { standardFeature, creditCardLimitDetail: [limits] = [] } = cardOfferDetails ?? {};
  return rowsOf(nls.creditCard, {
    ...cardOfferDetails,
    ...standardFeature,
    cardOfferType: standardFeature?.creditCardOfferType,
    minCreditLimit: limits?.minimumCreditLimit,
    maxCreditLimit: limits?.maximumCreditLimit,
  });
}

/** The facts that have a label, in the order of the labels. */
const rowsOf = (labels: Record<string, string>, facts: Facts): Row[] =>
  Object.entries(labels).flatMap(([name, label]) => {
    const fact = facts[name];
    if (fact === undefined || Array.isArray(fact)) return [];
    if (typeof fact === "boolean") return [{ label, value: fact ? nls.casa.allowed : nls.casa.notAllowed }];
    return [{ label, value: typeof fact === "object" && "years" in fact ? format(nls.td.term, fact) : (fact as Amount | number | string) }];
  });

function currencyCodes(facts: Facts): string[] {
  const { allowedCurrencies, demandDepositOfferCurrencyParameterResponseDTOs, termDepositOfferCurrencyParameterResponseDTOs } = facts;
  const list = allowedCurrencies ?? demandDepositOfferCurrencyParameterResponseDTOs ?? termDepositOfferCurrencyParameterResponseDTOs ?? [];
  return (list as { currencyCode: string }[]).map(({ currencyCode }) => currencyCode);
}

const currencies = (facts: Facts): Row => ({ label: nls.currency, value: inLine(currencyCodes(facts)) });
