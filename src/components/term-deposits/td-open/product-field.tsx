import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { DepositProduct } from "@/records/deposits";
import { type DepositForm, productChanged } from "./deposit-form";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

interface Props {
  opening: DepositForm;
  read: () => Promise<readonly DepositProduct[]>;
  /** Called with the products once they are read, e.g. to show a message about them. */
  onAnswer?: (products: readonly DepositProduct[]) => void;
  /** Returns the term of a product in days, if it has a fixed one. */
  daysOf?: (productId: string) => number | undefined;
}

/** The choice of a product. To read another list of products, change the component's `key`. */
export const ProductField = observer(({ opening, read, onAnswer, daysOf }: Props) => {
  const products = useReading(read, onAnswer);
  const [begun] = useState(opening.product);
  return (
    <SelectField
      label={texts.chooseDepositType}
      required={texts.selectProduct}
      options={optionsFrom(products, (all) => all.map(({ productId, name }) => ({ value: productId, label: name })))}
      empty={texts.noProduct}
      storedLabel={() => begun?.name}
      value={() => opening.product?.productId}
      onChange={(id: string) => {
        opening.product = [...(products.value ?? []), begun].find((product) => product?.productId === id) ?? null;
        productChanged(opening, daysOf?.(id));
      }}
    />
  );
});
