import { format } from "@/framework/base-models/formatters";
import { baseService } from "@/framework/base-models/service-base";
import type { Row } from "@/framework/elements/api/display/rows";
import type { Amount } from "@/framework/elements/api/display/value";
import type { ProductClass } from "../catalogue";
import { nls } from "./texts";

export interface Offer {
  offerId: string;
  offerName: string;
}

export async function fetchOffers(productGroupId: string): Promise<Offer[]> {
  const { products = [] }: { products?: { offersList?: Offer[] }[] } = await baseService.fetch(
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
type Facts = Partial<Record<string, Amount | Term | boolean | number | string | object[]>>;

interface Details {
  offerDetails?: {
    offerAdditionalDetails: {
      demandDepositOfferDetails?: Facts;
      termDepositOfferDetails?: Facts;
      cardOfferDetails?: Facts & { creditCardLimitDetail?: { minimumCreditLimit?: Amount; maximumCreditLimit?: Amount }[] };
    };
  }[];
}

const kinds = { CASA: "CASA", TERM_DEPOSITS: "TD", CREDIT_CARD: "CC", LOANS: "" };

async function fetchDetails(offerId: string, productClass: ProductClass) {
  const { offerDetails }: Details = await baseService.fetch(
    { url: "offers/{offerId}?productType={productType}" },
    { offerId, productType: kinds[productClass] },
  );
  return offerDetails?.[0]?.offerAdditionalDetails ?? {};
}

/** In which currencies an offer's account can be held. */
export async function fetchOfferCurrencies(offerId: string, productClass: ProductClass): Promise<string[]> {
  const { demandDepositOfferDetails, termDepositOfferDetails } = await fetchDetails(offerId, productClass);
  return currencyCodes(demandDepositOfferDetails ?? termDepositOfferDetails ?? {});
}

export async function fetchOffersAdditionalDetails(offerId: string, productClass: ProductClass): Promise<Row[]> {
  const { demandDepositOfferDetails, termDepositOfferDetails, cardOfferDetails } = await fetchDetails(offerId, productClass);
  if (demandDepositOfferDetails) return [...rowsOf(nls.casa, demandDepositOfferDetails), currencies(demandDepositOfferDetails)];
  if (termDepositOfferDetails) return [...rowsOf(nls.td, termDepositOfferDetails), currencies(termDepositOfferDetails)];
  const [limits] = cardOfferDetails?.creditCardLimitDetail ?? [];
  return rowsOf(nls.creditCard, {
    ...cardOfferDetails,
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

const currencies = (facts: Facts): Row => ({ label: nls.currency, value: currencyCodes(facts).join(", ") });
