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
import { nls } from "@/resources/nls/trade-finance-common";

interface Product {
  id: string;
  name: string;
}

interface Rules<Offered extends Product> {
  /** An observable record. */
  record: { productId: string };
  fetchProducts: () => Promise<readonly Product[]>;
  fetchProduct: (id: string) => Promise<Offered>;
  /** What was entered that a product doesn't take, as its user knows it. */
  lostBy: (product: Offered) => readonly string[];
  /** Takes that away. */
  drop: (product: Offered) => void;
}

/**
 * The product of an application: it says what can be entered below it. What another one doesn't take goes only if the user agrees, who else keeps
 * the product that he had. What a record came with stays, though its product may have dropped it since.
 */
export function productChoice<Offered extends Product>({ record, fetchProducts, fetchProduct, lostBy, drop }: Rules<Offered>) {
  const choice = viewModel({
    products: reading(fetchProducts),
    product: reading(fetchProduct, (product) => choice.settle(product)) as Reading<Offered, [string]>,
    /** The one that takes all that was entered. */
    settled: record.productId,

    opened() {
      this.products.readOnce();
      this.read();
    },
    read() {
      if (record.productId) this.product.read(record.productId);
      else this.product.clear();
    },
    /** The user is asked, or is still to be. */
    get isOpen(): boolean {
      return record.productId !== this.settled && !this.product.failed;
    },
    async settle(product: Offered) {
      const { productId } = record;
      if (productId === this.settled) return;
      const lost = lostBy(product);
      const question = format(nls.otherProduct.question, { product: product.name, entries: namesInText(lost) });
      const goesOn = !lost.length || (await askUser(nls.otherProduct.title, question));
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
