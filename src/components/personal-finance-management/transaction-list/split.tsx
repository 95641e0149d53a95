/*
 * Divides a transaction into parts, each with a category, an optional subcategory and an amount.
 * The parts live in an observable array that the fields edit in place and the buttons lengthen or
 * shorten. The amounts must add up to the whole, which wrongSum checks as a rule of the last
 * amount field. Saving sends all parts in one request and then calls onDone.
 */
import { Button, CloseButton, Group } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { bidi, format } from "@/base-models/formatters";
import { compare, sumOf } from "@/base-models/money";
import { Modal } from "@/framework/elements/api/display/modal";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Spend, SpendCategory } from "@/records/personal-finance";
import { nls as generic } from "@/resources/nls/generic";
import { splitSpend } from "../spends";
import { CategoryChoice, type Choice } from "./category-choice";
import { nls } from "./texts";

const texts = nls.split;

interface Entry extends Choice {
  amount: number | null;
}

/**
 * A function, as each part needs an object of its own to edit.
 */
const fresh = (): Entry => ({ categoryId: "", subcategoryId: "", amount: null });

/** Returns the initial parts. If the transaction is already split, these are all its parts, as the bank replaces them together. */
const begin = ({ splitTransactions }: Spend): Entry[] =>
  splitTransactions?.length
    ? splitTransactions.map(({ categoryId, subcategoryId, transactionAmount }) => ({
        categoryId: categoryId ?? "",
        subcategoryId: subcategoryId ?? "",
        amount: transactionAmount.amount,
      }))
    : [fresh(), fresh()];

interface Props {
  spend: Spend;
  categories: readonly SpendCategory[];
  onDone: () => unknown;
  onClose: () => void;
}

/** Splits a transaction into parts with different categories. */
export const Split = observer(({ spend, categories, onDone, onClose }: Props) => {
  // Observable in depth, so adding, removing or editing a part redraws the form; useState keeps
  // the entries when it does.
  const [parts] = useState(() => observable(begin(spend)));
  const { amount: whole, currency } = spend.transactionAmount;
  // Returns false if there is nothing to report, else the message. With an amount missing or zero
  // it stays silent, as the total can't be judged yet. Parts of 5,000 and 4,000.01 for a payment
  // of 9,000 give 9,000.01, so compare isn't 0 and the message names the 9,000.
  const wrongSum = () =>
    parts.every(({ amount }) => amount) &&
    compare(
      sumOf(
        parts.map(({ amount }) => amount),
        currency,
      ),
      whole,
      currency,
    ) !== 0 &&
    format(texts.wrongSum, { amount: valueAsText(spend.transactionAmount) });
  const save = async () => {
    // An empty subcategory becomes null, and each part gets the currency of the transaction.
    await splitSpend(
      spend,
      parts.map(({ categoryId, subcategoryId, amount }) => ({
        categoryId,
        subcategoryId: subcategoryId || null,
        transactionAmount: { amount: amount!, currency },
      })),
    );
    // Isn't reached if the request throws, so the parent isn't told of a split that failed.
    await onDone();
  };
  return (
    <Modal title={texts.title} onClose={onClose} size="lg">
      <p>{bidi`${spend.transactionDescription} – ${valueAsText(spend.transactionAmount)}`}</p>
      <FormPage submit={generic.common.save} onSubmit={save} onCancel={onClose}>
        {parts.map((part, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a part has no ID of its own
          <FormSection key={at} heading={format(texts.part, { number: at + 1 })}>
            <CategoryChoice choice={part} categories={categories} />
            <AmountInput required currency={currency} rule={() => at === parts.length - 1 && wrongSum()} {...field(part, "amount")} />
            {parts.length > 2 && (
              <Group justify="end">
                <CloseButton aria-label={format(texts.remove, { number: at + 1 })} onClick={() => parts.splice(at, 1)} />
              </Group>
            )}
          </FormSection>
        ))}
        <Button variant="default" onClick={() => parts.push(fresh())}>
          {texts.add}
        </Button>
      </FormPage>
    </Modal>
  );
});
