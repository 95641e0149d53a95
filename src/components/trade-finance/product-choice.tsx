import { runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { type Reading, reading } from "@/base-models/calls/reading";
import { format, namesInText } from "@/base-models/formatters";
import { askUser } from "@/base-models/questions";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { useReportLoading } from "@/framework/elements/api/fields/validation-group";
import { viewModel } from "@/framework/screen";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";

interface Product {
  id: string;
  name: string;
}

interface Rules<Offered extends Product> {
  /** An observable record. */
  record: { productId: string };
  fetchProducts: () => Promise<readonly Product[]>;
  fetchProduct: (id: string) => Promise<Offered>;
  /** Returns the names of the entries that a product doesn't support. */
  lostBy: (product: Offered) => readonly string[];
  /** Removes the entries that a product doesn't support. */
  drop: (product: Offered) => void;
}

/**
 * The choice of a product, which decides what can be entered in the rest of the application.
 *
 * If the user chooses a product that doesn't support all entries, a question follows: either the unsupported entries are removed, or the
 * previous product is kept. In a saved record, all entries stay, even if its product no longer supports them.
 */
export function productChoice<Offered extends Product>({ record, fetchProducts, fetchProduct, lostBy, drop }: Rules<Offered>) {
  const choice = viewModel({
    products: reading(fetchProducts),
    product: reading(fetchProduct, (product) => choice.settle(product)) as Reading<Offered, [string]>,
    /** The ID of the last product that was chosen for good. */
    settled: record.productId,

    opened() {
      this.products.readOnce();
      this.read();
    },
    read() {
      if (record.productId) this.product.read(record.productId);
      else this.product.clear();
    },
    /** True while it isn't decided yet whether the newly chosen product stays. */
    get isOpen(): boolean {
      return record.productId !== this.settled && !this.product.failed;
    },
    async settle(product: Offered) {
      const { productId } = record;
      if (productId === this.settled) return;
      const lost = lostBy(product);
      const question = format(common.otherProduct.question, { product: product.name, entries: namesInText(lost) });
      const goesOn = !lost.length || (await askUser(common.otherProduct.title, question));
      runInAction(() => {
        if (goesOn) {
          drop(product);
          this.settled = productId;
        } else {
          record.productId = this.settled;
          this.read();
        }
      });
    },
  });
  return choice;
}

interface Props {
  record: { productId: string };
  choice: Pick<ReturnType<typeof productChoice>, "products" | "product" | "read" | "isOpen">;
}

export const ProductField = observer(({ record, choice }: Props) => {
  useReportLoading(choice.isOpen);
  return (
    <SelectField
      label={details.labels.product}
      required
      options={optionsFrom(choice.products, (all) => all.map(({ id, name }) => ({ value: id, label: name })))}
      storedLabel={() => choice.product.value?.name}
      {...field(record, "productId", choice.read)}
    />
  );
});
