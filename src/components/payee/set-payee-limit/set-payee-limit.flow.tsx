/*
 * Carries a daily and a monthly limit for one payee from form to request, review and confirmation.
 * The form starts from what `comingLimits` picks out of the limits given, and the review has both
 * the requested limits and those placed so far. The request identifies the payee only by its
 * place, so the review reads the payee again to show its nickname.
 */
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { AnyOf } from "@/framework/elements/api/fields/any-of";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import {
  type CurrentLimits,
  fetchPlacedLimits,
  type Payee,
  type PayeeLimits,
  type PlacedPayee,
  payeePlaceOf,
  placedPayee,
  readPlaced,
} from "@/records/payees";
import { comingLimits, setLimits } from "../limits";
import { nls as payees } from "../payee.texts";
import { nls } from "./texts";

interface Params {
  payee: Payee;
  limits: CurrentLimits;
  currency: string;
}

/** Sets the user's own limits for payments to a payee. */
export default flow({
  transactionName: nls.header,
  cancelQuestion: { back: true },
  read:
    ({ payee }: Params) =>
    async () => ({ limits: await fetchPlacedLimits(placedPayee(payeePlaceOf(payee))) }),
  // `??` turns only an absent limit into null; an amount of 0 would stay 0.
  initialValues({ payee, limits, currency }: Params) {
    const { daily, monthly } = comingLimits(limits);
    return { payee, currency, daily: daily?.amount ?? (null as number | null), monthly: monthly?.amount ?? (null as number | null) };
  },
  // One limit is enough, but with both, the monthly one mustn't be lower: 4000 after a daily 5000
  // is refused, 5000 is accepted.
  fields: (limits) => (
    <FormSection>
      <Rows rows={[{ label: payees.nickname, value: limits.payee.nickName }]} />
      <AnyOf missing={nls.none}>
        <AmountInput label={nls.daily} currency={limits.currency} {...field(limits, "daily")} />
        <AmountInput
          label={nls.monthly}
          currency={limits.currency}
          rule={(monthly) => !!limits.daily && !!monthly && monthly < limits.daily && nls.lower}
          {...field(limits, "monthly")}
        />
      </AnyOf>
    </FormSection>
  ),
  // An empty or zero amount is sent as undefined, not as a limit of 0.
  request: ({ payee, currency, ...limits }): PlacedPayee & PayeeLimits => ({
    ...placedPayee(payeePlaceOf(payee)),
    daily: limits.daily ? { amount: limits.daily, currency } : undefined,
    monthly: limits.monthly ? { amount: limits.monthly, currency } : undefined,
  }),
  reviewData: async (place) => ({ payee: await readPlaced(place) }),
  // Takes the requested limits out first, so that only the place is used for the lookup and the
  // result holds no requested amounts.
  before: async ({ daily, monthly, ...place }) => ({ ...place, ...comingLimits(await fetchPlacedLimits(place)) }),
  rows: ({ daily, monthly }, { payee }) => [
    { label: payees.nickname, value: payee.nickName },
    { label: nls.daily, value: daily ?? nls.notSet },
    { label: nls.monthly, value: monthly ?? nls.notSet },
  ],
  send: setLimits,
  confirmation: (answer) => ({ successMessage: { AUTO_AUTH: answer.next ? nls.setFromTomorrow : nls.set } }),
});
