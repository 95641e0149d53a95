/*
 * Turns the mapping of products to a segment into what the review shows. rowsFor completes the
 * mapped IDs with names, currencies and amounts from the product list, mappingNames loads these
 * rows along with the names of the segments, and mappingRows builds the labelled lines from both.
 * The form fills its editable rows through rowsFor as well.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { bidi, withLabel } from "@/base-models/formatters";
import { type Option, optionsOf } from "@/framework/elements/api/display/options";
import { valueAsText } from "@/framework/elements/api/display/value";
import type { SegmentProductMapping } from "@/records/deposits";
import { fetchUserSegments } from "@/records/roles";
import { productList } from "./products";
import { nls } from "./user-segments-product-list/texts";

const texts = nls.productMapping;

/** A product with the amounts that the segment may deposit. */
export interface Row {
  productId: string;
  name: string;
  currency: string;
  expiryDate?: string;
  least: number | null;
  most: number | null;
}

/** Returns the mapped products with their names and amounts. */
export async function rowsFor({ productType, productIds }: Pick<SegmentProductMapping, "productType" | "productIds">): Promise<Row[]> {
  const products = await productList(productType);
  return (productIds ?? []).map(({ productId, minAmount, maxAmount }) => {
    // A mapped product may be missing from the list. Its ID then serves as its name, and its
    // amounts come from the mapping alone.
    const product = products.find((one) => one.productId === productId);
    // The first set of amount parameters supplies the defaults. Each amount of the mapping takes
    // precedence over them separately: with its own minimum of 50,000 and no maximum, a row gets
    // 50,000 and the product's usual maximum. An amount of 0 counts as set, since ?? passes over
    // just null and undefined.
    const [usual] = product?.amountParameters ?? [];
    return {
      productId,
      name: product?.name ?? productId,
      currency: minAmount?.currency ?? usual?.currency ?? "",
      expiryDate: product?.expiryDate,
      least: minAmount?.amount ?? usual?.minAmount.amount ?? null,
      most: maxAmount?.amount ?? usual?.maxAmount.amount ?? null,
    };
  });
}

const summaryOf = ({ name, currency, least, most }: Row): string =>
  withLabel(name, bidi`${valueAsText({ amount: least ?? 0, currency })} – ${valueAsText({ amount: most ?? 0, currency })}`);

export async function mappingNames(mapping: SegmentProductMapping) {
  // If the segments can't be loaded, an empty list replaces them, while a failure to load the
  // products makes the whole call fail.
  const [segments, products] = await Promise.all([unlessFailed(fetchUserSegments, []), rowsFor(mapping)]);
  return { segments, products };
}

/** The review's rows for a mapping. Several forms send mappings to the same address, so they share these rows. */
export const mappingRows = (
  { userSegmentId, productType }: SegmentProductMapping,
  { segments, products }: { segments: readonly Option[]; products: readonly Row[] },
) => [
  { label: texts.productModuleLabel, value: productType, options: optionsOf(texts.productModule) },
  { label: texts.userSegment, value: userSegmentId, options: segments },
  { label: nls.tableHeader.products, value: products.map(summaryOf) },
];
