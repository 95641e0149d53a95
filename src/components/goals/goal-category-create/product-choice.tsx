import { observer } from "mobx-react-lite";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { inLine } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsIn } from "@/framework/elements/api/display/options";
import type { Binding } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { nls } from "../goal-category.texts";
import { fetchProduct, fetchProducts } from "../model";
import { fundingOf } from "../product-view";

export const ProductChoice = observer((product: Binding<string>) => {
  const products = useReading(fetchProducts);
  const begun = useReading(async () => (product.value() ? unlessFailed(() => fetchProduct(product.value())) : undefined));
  return (
    <SelectField
      {...product}
      label={nls.goal.product}
      required
      named={() => begun.value?.productName}
      options={optionsIn(products, (all) => all.map((one) => ({ value: one.productId, label: inLine([one.productName, fundingOf(one)]) })))}
    />
  );
});
