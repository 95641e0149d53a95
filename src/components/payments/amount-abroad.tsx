import { observer } from "mobx-react-lite";
import type { ComponentProps } from "react";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { fetchBankCurrencies } from "@/records/currencies";
import { PaymentAmountInput } from "./payment-amount-input";

/** In which most are paid, where the bank doesn't say in which it deals. */
const usual = ["GBP", "USD", "EUR", "AED", "SGD"].map((code) => ({ code, description: code }));

/** What is paid abroad, in any currency in which the bank deals. */
export const AmountAbroad = observer((props: Omit<ComponentProps<typeof PaymentAmountInput>, "currencies">) => {
  const { value } = useReading(() => unlessFailed(() => fetchBankCurrencies(undefined, { showMessage: false })));
  return <PaymentAmountInput {...props} currencies={value?.length ? value : usual} />;
});
