import type { Amount } from "@/base-models/values";
import { FormattedValue } from "@/framework/elements/api/display/value";

/** When and how much is paid, one below the other: beside two references a table has no room for both. */
export const dateAndAmount = (date: string | null, amount: Amount) => (
  <>
    <FormattedValue value={date} />
    <br />
    <FormattedValue value={amount} />
  </>
);
