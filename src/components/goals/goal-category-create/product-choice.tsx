/*
 * Draws the required product field of a goal category. Two readings feed it: the products for the
 * options, and the product already set, whose name labels the stored value. Each option's label
 * joins the product's name with its funding.
 */
import { observer } from "mobx-react-lite";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { joinTexts } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import type { Binding } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { nls } from "../goal-category.texts";
import { fetchProduct, fetchProducts } from "../model";
import { fundingOf } from "../product-view";

export const ProductChoice = observer((product: Binding<string>) => {
  const products = useReading(fetchProducts);
  // An empty field gives undefined at once, so no product is requested for a new category.
  const begun = useReading(async () => (product.value() ? unlessFailed(() => fetchProduct(product.value())) : undefined));
  return (
    <SelectField
      {...product}
      label={nls.goal.product}
      required
      storedLabel={() => begun.value?.productName}
      options={optionsFrom(products, (all) =>
        all.map((one) => ({ value: one.productId, label: joinTexts([one.productName, fundingOf(one)]) })),
      )}
    />
  );
});
