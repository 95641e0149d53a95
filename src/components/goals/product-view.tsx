/*
 * Shows the terms of the product behind a goal category. ProductView reads the product by its ID
 * and, once it's there, lists its details. Its amount limits become text in fundingOf, which other
 * code can use too. If the product has interest slabs, a button opens a dialog where the user
 * picks an amount range and sees the rates for it.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Modal } from "@/framework/elements/api/display/modal";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { valueAsText } from "@/framework/elements/api/display/value";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { GoalProduct } from "@/records/goals";
import { boundsOf } from "./goal";
import { nls } from "./goal-category.texts";
import { interestSlabs } from "./interest-slabs";
import { fetchProduct } from "./model";

const texts = nls.goal;

/** Returns the range of amounts for a product, as text. Undefined if there are no limits. */
export function fundingOf(product: GoalProduct): string | undefined {
  const { currency, min, max } = boundsOf(product);
  // A limit of zero counts as no limit, just like a missing one.
  if (!min && !max) return undefined;
  const minAmount = valueAsText({ amount: min, currency });
  // With a minimum of 100 and a maximum of 5000, the text names both. With a minimum of 100 and no
  // maximum, it names only the minimum.
  return max
    ? format(texts.initialFunding, { minAmount, maxAmount: valueAsText({ amount: max, currency }) })
    : format(texts.initialMinFunding, { minAmount });
}

/** The details of the product for a category's goals. */
export const ProductView = observer(({ productId }: { productId: string }) => {
  // The state's initializer runs once, so the same reading is kept when the component renders
  // again. A new one for each render would lose the product that was read.
  const [product] = useState(() => reading(fetchProduct));
  const [open, setOpen] = useState(false);
  // Reads again when another product ID is passed in. The void matters because React takes what an
  // effect returns as its cleanup function, and a promise isn't one.
  useEffect(() => void product.read(productId), [product, productId]);
  return (
    <Loaded reading={product}>
      {(found) => {
        const { minTenure, maxTenure } = found.goalTenureParameter;
        const { isTopupAllowed, isPartialRedeemAllowed } = found.goalFacilityParameter;
        // The button depends on there being at least one slab, because the dialog shows the first
        // slab as soon as it opens.
        return (
          <>
            <Rows
              rows={[
                { label: texts.productName, value: found.productName },
                { label: texts.funding, value: fundingOf(found) },
                { label: texts.tenureLabel, value: format(texts.tenure, { minTenure: minTenure.years, maxTenure: maxTenure.years }) },
                { label: texts.currency, value: boundsOf(found).currency },
                { label: texts.topUpAllowed, value: yesOrNo(isTopupAllowed) },
                { label: texts.partialAllowed, value: yesOrNo(isPartialRedeemAllowed) },
              ]}
            />
            {interestSlabs(found).length > 0 && (
              <Button variant="subtle" onClick={() => setOpen(true)}>
                {texts.interestslab.header}
              </Button>
            )}
            {open && <Slabs product={found} onClose={() => setOpen(false)} />}
          </>
        );
      }}
    </Loaded>
  );
});

function Slabs({ product, onClose }: { product: GoalProduct; onClose: () => void }) {
  const slabs = interestSlabs(product);
  // An index into slabs, which is also the value of each option. The dialog is mounted only while
  // it's open, so the choice starts at the first range again each time.
  const [chosen, setChosen] = useState(0);
  return (
    <Modal title={texts.interestslab.header} onClose={onClose}>
      <SelectField
        label={texts.interestslab.range}
        required
        options={slabs.map(({ range }, value) => ({ value, label: range }))}
        value={chosen}
        onChange={setChosen}
      />
      <Table
        label={texts.interestslab.header}
        rows={slabs[chosen]!.rates}
        columns={[
          { key: "range", label: texts.interestslab.term },
          { key: "rate", label: texts.interestslab.rate },
        ]}
      />
    </Modal>
  );
}
