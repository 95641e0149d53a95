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
  /** What is to be said of them. */
  onAnswer?: (products: readonly DepositProduct[]) => void;
  /** The days that a product runs, neither more nor less. */
  daysOf?: (productId: string) => number | undefined;
}

/** The choice of a product. Another list of them needs another `key`. */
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
