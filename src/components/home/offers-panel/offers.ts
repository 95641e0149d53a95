import { format, inLine } from "@/framework/base-models/formatters";
import { baseService } from "@/framework/base-models/service-base";
import type { Row } from "@/framework/elements/api/display/rows";
import { currencyCodes, fetchOfferDetails, type OfferFacts, type ProductClass } from "@/records/products";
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
const rowsOf = (labels: Record<string, string>, facts: OfferFacts): Row[] =>
  Object.entries(labels).flatMap(([name, label]) => {
    const fact = facts[name];
    if (fact === undefined || Array.isArray(fact)) return [];
    if (typeof fact === "boolean") return [{ label, value: fact ? nls.casa.allowed : nls.casa.notAllowed }];
    return [{ label, value: typeof fact === "object" && "years" in fact ? format(nls.td.term, fact) : (fact as Amount | number | string) }];
  });

const currencies = (facts: OfferFacts): Row => ({ label: nls.currency, value: inLine(currencyCodes(facts)) });
