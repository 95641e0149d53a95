import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Payee, payeePlaceOf } from "@/records/payees";
import { type CurrentLimits, fetchLimits, type PayeeLimits, setLimits } from "../limits";
import { nls as payees } from "../payee.texts";
import { nls } from "./texts";

interface Params {
  payee: Payee;
  limits: CurrentLimits;
  currency: string;
}

/** What the user wants to send to a payee at most. An approver gets the payee from the bank. */
export default flow({
  transactionName: nls.header,
  start: ({ payee, limits, currency }: Params) => ({
    payee,
    currency,
    daily: limits.daily?.amount ?? (null as number | null),
    monthly: limits.monthly?.amount ?? (null as number | null),
  }),
  fields: (limits) => (
    <FormSection>
      <AmountInput label={nls.daily} currency={limits.currency} required={!limits.monthly && nls.none} {...field(limits, "daily")} />
      <AmountInput
        label={nls.monthly}
        currency={limits.currency}
        rule={(monthly) => !!limits.daily && !!monthly && monthly < limits.daily && nls.lower}
        {...field(limits, "monthly")}
      />
    </FormSection>
  ),
  request: ({ payee, currency, ...limits }): PayeeLimits & { payee: Payee } => ({
    payee,
    daily: limits.daily ? { amount: limits.daily, currency } : undefined,
    monthly: limits.monthly ? { amount: limits.monthly, currency } : undefined,
  }),
  before: async ({ payee }) => ({ payee, ...(await fetchLimits(payeePlaceOf(payee))) }),
  rows: ({ payee, daily, monthly }) => [
    { label: payees.nickname, value: payee.nickName },
    { label: nls.daily, value: daily ?? nls.notSet },
    { label: nls.monthly, value: monthly ?? nls.notSet },
  ],
  send: ({ payee, ...limits }) => setLimits(payeePlaceOf(payee), limits),
  confirmation: (answer) => ({ successMessage: { AUTO_AUTH: answer.next ? nls.setFromTomorrow : nls.set } }),
});
