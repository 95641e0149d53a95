/*
 * Renders the entries for a new recurring deposit and keeps them consistent with each other. The
 * fields write directly to the shared `entry`, whose parts depend on one another: the product
 * determines the currencies and the limits, and the source account determines the possible holding
 * patterns. A change therefore also resets what was based on the previous choice. `figures` is
 * just passed on to `FigureRows`, which compares the bank's calculation with the current entries.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { configuration } from "@/base-models/constants/constants";
import { newNominee } from "@/components/nominee/nominee";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { PayoutFields } from "@/components/term-deposits/payout-fields";
import { Component } from "@/framework/component";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { DepositProduct } from "@/records/deposits";
import { currencyWith, fetchRecurringProducts } from "../model";
import { TenureChoice } from "../tenure-choice";
import type { DepositEntry } from "./entry";
import { FigureRows, type InstalmentFigures } from "./figures";
import { InterestSlabs } from "./interest-slabs";
import { nls } from "./texts";

const { depositDetail: texts, maturityDetail, nomineeDetail } = nls;

interface Props {
  entry: DepositEntry;
  figures: InstalmentFigures;
  /** The product that was chosen on an earlier page, e.g. in the calculator. */
  productId?: string;
  /** Returns a hint about the term of a product. */
  tenureNote?: (product: DepositProduct) => string;
}

export const EntryFields = observer(({ entry, figures, productId, tenureNote }: Props) => {
  // A nominee stays in `entry` when the customer switches to a joint deposit. The nominee's
  // sections disappear then, and `depositOf` leaves the nominee out of the request.
  const { product, source, currency, nominee, holdingPattern } = entry;
  // Sets the product and the currency together, so that the currency is one that the product
  // offers. If EUR was selected and the new product offers USD and GBP, it becomes USD. Without a
  // product, it becomes the local currency.
  const choose = (chosen: DepositProduct | undefined) => {
    entry.product = chosen ?? null;
    entry.currency = currencyWith(chosen, entry.currency);
  };
  // An earlier page passes only the product's ID, so the product can't be set before the list has
  // arrived. One that's already in `entry` has priority, so loading the list doesn't undo a choice
  // that was made before. An ID that isn't in the list leaves the product empty.
  const products = useReading(async () => {
    const list = await fetchRecurringProducts();
    if (!entry.product && productId) choose(list.find((one) => one.productId === productId));
    return list;
  });
  // The product at the first rendering, which later choices don't change. It provides the name and
  // the record of a stored choice while the list isn't available.
  const [begun] = useState(product);
  /** Companies have no nominee, and a joint deposit's nominees are named at a branch. */
  const mayNominate = holdingPattern === "SINGLE" && configuration.userSegment !== "CORP";
  const currencies = product?.amountParameters.map((one) => ({ code: one.currency, description: one.currency })) ?? [];
  const limits = product?.amountParameters.find((one) => one.currency === currency);
  return (
    <>
      <FormSection heading={texts.heading}>
        <SelectField
          label={texts.product}
          required={nls.validate.product}
          options={optionsFrom(products, (all) => all.map((one) => ({ value: one.productId, label: one.name })))}
          storedLabel={() => begun?.name}
          value={() => entry.product?.productId}
          onChange={(id: string) => {
            // The initial product is searched too, as the list may not be loaded yet. If the ID is
            // found in neither, `choose` clears the product.
            choose([...(products.value ?? []), begun].find((one) => one?.productId === id) ?? undefined);
            // The term was entered for the previous product. It's cleared here and not in
            // `choose`, as a term from the calculator has to survive when `choose` sets the
            // prepared product.
            Object.assign(entry.term, { years: null, months: null });
          }}
        />
        <InterestSlabs productId={product?.productId} />
        {product && (
          <PaymentAmountInput
            label={texts.depositAmount}
            required
            from={source}
            currency={field(entry, "currency", () => {
              entry.amount = null; // each currency has its own limits
            })}
            currencies={currencies.length > 1 ? currencies : undefined}
            min={limits?.minAmount.amount}
            max={limits?.maxAmount.amount}
            {...field(entry, "amount")}
          />
        )}
        {product && <TenureChoice term={entry.term} product={product} label={texts.tenure} note={tenureNote?.(product)} />}
        <AccountInput
          label={texts.sourceAccount}
          query={{ accountCurrency: currency }}
          taskCode="TD_F_CRT_RD"
          required
          {...field(entry, "source", (account) => {
            // The account's own pattern is the suggestion, but the customer may still select a
            // single deposit for a joint account. The reverse isn't offered: for other accounts,
            // the options below contain just `SINGLE`. Setting the pattern here also prevents a
            // `JOINT` from the previous account from remaining selected.
            entry.holdingPattern = account?.holdingPattern ?? "SINGLE";
          })}
        />
        <RadioField
          label={texts.holdingPattern}
          options={optionsOf(texts.holdingPatterns, source?.holdingPattern === "JOINT" ? undefined : ["SINGLE"])}
          {...field(entry, "holdingPattern")}
        />
      </FormSection>
      <FormSection heading={maturityDetail.heading}>
        <PayoutFields
          payout={entry.payout}
          label={maturityDetail.payTo}
          account={maturityDetail.creditAccountNum}
          query={{ accountCurrency: currency }}
        />
      </FormSection>
      {mayNominate && (
        <FormSection heading={nomineeDetail.heading}>
          <YesNo
            label={nomineeDetail.add}
            value={!!nominee}
            onChange={(wanted) => {
              // The nominee's details are shown as soon as there's an object to fill in. Choosing
              // "no" discards it with everything that was entered.
              entry.nominee = wanted ? newNominee() : null;
            }}
          />
        </FormSection>
      )}
      {mayNominate && nominee && <Component name="nominee-details" family="nominee" rootModel={nominee} />}
      <FigureRows entry={entry} figures={figures} />
    </>
  );
});
