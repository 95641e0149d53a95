/*
 * Reads the offers of a product group and turns their terms into labelled rows. `termsOf` hands
 * out one shared reading per offer, and `readTerms` is the way to wait for it without causing a
 * second request. The details come in a different shape for demand deposits, term deposits and
 * cards, so each shape is matched with its own set of labels, which decides what is shown and in
 * which order.
 */
import { when } from "mobx";
import { type Reading, reading } from "@/base-models/calls/reading";
import { format, joinTexts } from "@/base-models/formatters";
import { fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Row } from "@/framework/elements/api/display/rows";
import { currencyCodes, fetchOfferDetails, type OfferFacts, type ProductClass, type ProductGroup } from "@/records/products";
import { nls } from "./texts";

export interface ProductOffer {
  offerId: string;
  offerName: string;
}

export async function fetchOffers(productGroupId: string): Promise<ProductOffer[]> {
  const products: { offersList?: ProductOffer[] }[] = await fetchList(
    "products",
    { url: "productGroups/{productGroupId}/offers" },
    { productGroupId },
  );
  // Merges the lists of the products into one. A product without `offersList` adds nothing.
  return products.flatMap(({ offersList = [] }) => offersList);
}

export async function fetchOffersAdditionalDetails(offerId: string, productClass: ProductClass): Promise<Row[]> {
  const { offerAdditionalDetails = {} } = await fetchOfferDetails(offerId, productClass);
  const { demandDepositOfferDetails, termDepositOfferDetails, cardOfferDetails } = offerAdditionalDetails;
  // The first kind of details that is present decides the labels. The currencies are put together
  // from several facts, so they are added as a last row.
  if (demandDepositOfferDetails) return [...rowsOf(nls.casa, demandDepositOfferDetails), currencies(demandDepositOfferDetails)];
  if (termDepositOfferDetails) return [...rowsOf(nls.td, termDepositOfferDetails), currencies(termDepositOfferDetails)];
  // Takes the limits from the first entry. A missing or empty list leaves `limits` undefined, and
  // the rows for the limits are then left out.
  const { standardFeature, creditCardLimitDetail: [limits] = [] } = cardOfferDetails ?? {};
  // Flattens the nested card facts, because `rowsOf` looks up names at one level only. Later
  // entries win over earlier ones of the same name. Without any card details the facts are all
  // undefined, and the result is an empty list.
  return rowsOf(nls.creditCard, {
    ...cardOfferDetails,
    ...standardFeature,
    cardOfferType: standardFeature?.creditCardOfferType,
    minCreditLimit: limits?.minimumCreditLimit,
    maxCreditLimit: limits?.maximumCreditLimit,
  });
}

export type OfferTerms = Reading<Row[]>;

/** Returns a function that finds the terms of an offer. There's one reading for each offer, so that its terms are read only once. */
export function termsOf({ allowedProductClassName }: ProductGroup): (offer: ProductOffer) => OfferTerms {
  // Lives as long as the returned function, so callers have to keep that function to share the
  // readings.
  const termsByOffer = new Map<string, OfferTerms>();
  return ({ offerId }) => {
    // Only creates the reading. The request starts when somebody calls `read`.
    const terms = termsByOffer.get(offerId) ?? reading(() => fetchOffersAdditionalDetails(offerId, allowedProductClassName));
    termsByOffer.set(offerId, terms);
    return terms;
  };
}

/** Reads an offer's terms, unless they are already known. Undefined if that fails. */
export async function readTerms(terms: OfferTerms): Promise<Row[] | undefined> {
  // Joins a request that is already running, for example one started by the offer's section on the
  // page.
  if (terms.busy) await when(() => !terms.busy);
  // Tries again after an earlier failure. An empty list is truthy, so it counts as known.
  if (!terms.value || terms.failed) await terms.read();
  return terms.failed ? undefined : terms.value;
}

/** Returns the facts that have a label, in the order of the labels. */
const rowsOf = (labels: Record<string, string>, facts: OfferFacts): Row[] =>
  Object.entries(labels).flatMap(([name, label]) => {
    const fact = facts[name];
    // Leaves out facts that the bank didn't send, and lists, which have no single value to show.
    if (fact === undefined || Array.isArray(fact)) return [];
    // False is shown as well, as "not allowed", unlike a missing fact.
    if (typeof fact === "boolean") return [{ label, value: fact ? nls.casa.allowed : nls.casa.notAllowed }];
    // An object with `years` is a period and becomes a text; other values are passed on for the
    // table or the rows to format.
    return [{ label, value: typeof fact === "object" && "years" in fact ? format(nls.td.term, fact) : (fact as Amount | number | string) }];
  });

const currencies = (facts: OfferFacts): Row => ({ label: nls.currency, value: joinTexts(currencyCodes(facts)) });
