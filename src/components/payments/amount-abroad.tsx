import { observer } from "mobx-react-lite";
import type { ComponentProps } from "react";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { fetchBankCurrencies } from "@/records/currencies";
import { PaymentAmountInput } from "./payment-amount-input";

/** Common currencies, offered if the bank returns no list of its own. */
const usual = ["GBP", "USD", "EUR", "AED", "SGD"].map((code) => ({ code, description: code }));

/** The amount of an international payment, in any currency in which the bank deals. */
export const AmountAbroad = observer((props: Omit<ComponentProps<typeof PaymentAmountInput>, "currencies">) => {
  const { value } = useReading(() => unlessFailed(() => fetchBankCurrencies(undefined, { showMessage: false })));
  return <PaymentAmountInput {...props} currencies={value?.length ? value : usual} />;
});
