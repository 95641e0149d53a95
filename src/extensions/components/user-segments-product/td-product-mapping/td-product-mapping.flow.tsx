/*
 * Lets staff choose the deposit products for a category of customers. Once category, customer type
 * and product type are all chosen, `view` reads the stored mapping together with the current
 * products and preselects those already mapped. `ProductLists` then changes `selected`, and
 * `request` turns it into the mapping that is reviewed and sent. The stored version travels along
 * and tells a changed mapping from a new one.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { localCurrency } from "@/base-models/money";
import { mappingNames, mappingRows } from "@/components/user-segments-product/mapping-review";
import { fetchMappedProducts, mappingsOf, type Product, productList, saveMapping } from "@/components/user-segments-product/products";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf, toSelectOption } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { SegmentProductMapping } from "@/records/deposits";
import { ProductLists } from "./lists";
import { nls } from "./texts";

const texts = nls.productMapping;

/** Residents' deposits have the bank's own currency (TD), those of other customers a foreign one. */
const modules = [
  { value: "TD", label: texts.resident },
  { value: "RFC", label: "RFC" },
  { value: "FCNR", label: "FCNR" },
];
/**
 * Compares two yes/no answers: whether the product is in local currency, and whether the module is
 * TD. With INR as local currency, an INR product matches only TD, and a USD product only RFC and
 * FCNR. A product without amounts counts as not local.
 */
const isMappable = ({ amountParameters }: Product, module: string) =>
  (amountParameters[0]?.currency === localCurrency()) === (module === "TD");

/** Returns what is sent of a chosen product. It contains the current amounts, even if the product was mapped with others before. */
function mapped({ productId, amountParameters: [first] }: Product) {
  // Adds the currency, which is kept beside the limits. A product without amount parameters gets
  // undefined for both limits instead of an error.
  const amount = (limit: "minAmount" | "maxAmount") => first && { ...first[limit], currency: first.currency };
  return { productId, minAmount: amount("minAmount"), maxAmount: amount("maxAmount") };
}

/** Sets which deposits the customers of a category can open. */
export default flow({
  transactionName: nls.header.productMapping,
  banner: nls.common.initiateHeader,
  buttons: { review: nls.button.mapProducts },
  initialValues: () => {
    const entered = {
      segment: "",
      module: "",
      productType: "" as SegmentProductMapping["productType"],
      selected: [] as Product[],
      segments: reading(() => enumeration("depositCategory")),
      known: reading(async (segment: string, productType: string) => {
        // Neither call needs the other's result, so they run at the same time. Only the stored
        // mapping depends on the category.
        const [stored, products] = await Promise.all([fetchMappedProducts(segment, productType), productList(productType)]);
        return { stored, products };
      }),
    };
    return entered;
  },
  opened: ({ segments }) => segments.readOnce(),
  // There is no endpoint until a category has been chosen, since it's part of the address.
  endpoint: ({ segment }) => segment && [mappingsOf, { category: segment }],
  fields: (entered) => {
    // Runs after a change in any of the three fields.
    const view = async () => {
      const { segment, module, productType, known } = entered;
      // Comes before the check, so that products of the previous combination disappear even if a
      // field has just been emptied.
      known.clear();
      if (!segment || !module || !productType) return;
      await known.readValue(segment, productType);
      // The defaults cover a reading without a value, for example after a failure. The selection
      // is then empty.
      const { products = [], stored } = known.value ?? {};
      // Takes the objects from the current products and uses the stored mapping only for its IDs,
      // so the amounts are up to date. If A, B and C are offered and B and D are stored, only B is
      // selected. The module isn't considered: mapped products in another currency stay in the
      // selection, as they would otherwise be missing from the request.
      entered.selected = products.filter(({ productId }) => stored?.productIds?.some((one) => one.productId === productId));
    };
    const isChosen = ({ productId }: Product) => entered.selected.some((chosen) => chosen.productId === productId);
    return (
      <>
        <FormSection>
          <SelectField label={texts.userSegment} required options={entered.segments} {...field(entered, "segment", view)} />
          <SelectField label={texts.productModule} required options={modules} {...field(entered, "module", view)} />
          <SelectField
            label={texts.selectProductModule}
            required
            options={optionsOf(texts.productType)}
            {...field(entered, "productType", view)}
          />
        </FormSection>
        {entered.segment && entered.module && entered.productType && (
          <Loaded reading={entered.known} needed>
            {({ products }) => (
              <ProductLists
                available={products.filter((product) => isMappable(product, entered.module) && !isChosen(product))}
                selected={entered.selected}
                onChange={(selected) => (entered.selected = selected)}
              />
            )}
          </Loaded>
        )}
      </>
    );
  },
  record: ({ known }) => known,
  // `known` must have been read by now, as its value is used without a check. A mapping that isn't
  // stored yet has no version.
  request: ({ segment, productType, selected, known }): SegmentProductMapping => ({
    userSegmentId: segment,
    productType,
    version: known.value!.stored?.version,
    productIds: selected.map(mapped),
  }),
  /** Also contains the segments of users, as approvers review the mappings for those here, too. */
  async reviewData(mapping: SegmentProductMapping) {
    // The names of both kinds of segments go into one list, in which the categories come first.
    const [categories, { segments, ...known }] = await Promise.all([enumeration("depositCategory"), mappingNames(mapping)]);
    return { ...known, segments: [...categories.map(toSelectOption), ...segments] };
  },
  before: ({ userSegmentId, productType }) => fetchMappedProducts(userSegmentId, productType),
  rows: mappingRows,
  async send(mapping) {
    // An empty list is allowed for a stored mapping, as that is how all its products are removed.
    // Only a new mapping without products is stopped. The comparison with null lets a version of 0
    // count as stored.
    if (mapping.version != null || mapping.productIds?.length) return saveMapping(mapping);
    showMessages(null, [texts.maperror]);
    return undefined;
  },
});
