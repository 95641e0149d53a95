import { observer } from "mobx-react-lite";
import { sideBySide } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsIn } from "@/framework/elements/api/display/options";
import type { Bound } from "@/framework/elements/api/fields/field-state";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { nls } from "../goal-category.texts";
import { fetchProducts } from "../model";
import { fundingOf } from "../product-view";

export const ProductChoice = observer((product: Bound<string>) => {
  const products = useReading(fetchProducts);
  return (
    <SelectField
      {...product}
      label={nls.goal.product}
      required
      options={optionsIn(products, (all) =>
        all.map((one) => ({ value: one.productId, label: sideBySide`${one.productName}, ${fundingOf(one)}` })),
      )}
    />
  );
});
