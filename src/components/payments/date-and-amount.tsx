import type { Amount } from "@/base-models/values";
import { FormattedValue } from "@/framework/elements/api/display/value";

/** A table cell with the date above the amount. Next to two reference numbers, there is no room for two columns. */
export const dateAndAmount = (date: string | null, amount: Amount) => (
  <span data-lines>
    <FormattedValue value={date} />
    <br />
    <FormattedValue value={amount} />
  </span>
);
