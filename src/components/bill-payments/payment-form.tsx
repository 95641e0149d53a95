import { Alert } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { configuration } from "@/base-models/constants/constants";
import { dayFromToday, dayOf, getDate, localDateTime } from "@/base-models/dates";
import { format, formatCurrency, joinTexts } from "@/base-models/formatters";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { PaymentSource } from "@/framework/elements/api/accounts/payment-source";
import { paymentSources } from "@/framework/elements/api/accounts/payment-sources";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { amountsBetween } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { SourceKind } from "@/records/accounts";
import type { BillerPaymentDetails } from "@/records/bill-payments";
import type { Bill } from "@/records/biller-registrations";
import type { Biller, RechargePlan } from "@/records/billers";
import type { CardAccount } from "@/records/credit-cards";
import { type AvailableLimits, fetchAvailableLimits } from "@/records/payments";
import { nls as limitTexts } from "@/resources/nls/available-limits";
import { nls as form } from "@/resources/nls/form";
import { comma } from "@/resources/nls/formats";
import { billAmount } from "./amount-rule";
import { isMonth, lastDayOf, newBillPayment } from "./payment";
import { errors, nls } from "./register-biller.texts";

const { labels } = nls;

/** The entries for a bill payment. */
export interface PaymentForm {
  kind: SourceKind | "";
  source: CardAccount | null;
  /** The expiry date of a credit card, e.g. `02/2028`. */
  expiry: string;
  /** The plan that was chosen for a recharge. */
  planId: string;
  amount: number | null;
  /**
   * The amount of the presented bill or of the chosen plan. If this changes, `amount` changes, too, unless the user has entered another
   * one.
   */
  due: number | null;
  /** The key of the presented bill that is paid. If that bill is paid in the meantime, this payment isn't made without a bill. */
  bill: string;
  /** Only set for a registered biller, once its terms are known. */
  currency: string;
  when: "NOW" | "LATER";
  date: string;
}

/** Returns a key that distinguishes a bill from the next one. */
const keyOf = (bill: Bill | undefined): string => bill?.billId ?? bill?.dueDate ?? "";

export function newPaymentForm(bill?: Bill): PaymentForm {
  const due = bill?.totalAmount.amount ?? null;
  return observable(
    { kind: "", source: null, expiry: "", planId: "", amount: due, due, bill: keyOf(bill), currency: "", when: "NOW", date: "" },
    {},
    { deep: false },
  );
}

/**
 * Updates the amount to what is due now, as a payment that was started earlier may contain a previous bill or a plan's previous price. An
 * amount that the user has entered for the same bill is kept.
 */
export function updateAmountDue(paying: PaymentForm, bill: Bill | undefined, plans: readonly RechargePlan[] = []): void {
  const plan = plans.find(({ id }) => id === paying.planId);
  const due = (paying.planId ? plan?.amount.amount : bill?.totalAmount.amount) ?? null;
  if (paying.amount === paying.due || paying.bill !== keyOf(bill)) paying.amount = due;
  paying.due = due;
  paying.bill = keyOf(bill);
  if (!plan) paying.planId = "";
}

/** Returns the ways to pay a biller that this user can choose. Companies can only pay from accounts. */
export const kindsOf = ({ paymentMethodsList }: Pick<Biller, "paymentMethodsList">): SourceKind[] =>
  (paymentMethodsList ?? [])
    .map(({ paymentType }) => paymentType)
    .filter((kind) => (configuration.userSegment === "CORP" ? kind === "CASA" : kind in paymentSources));

/** Says by which means a biller can be paid. */
export const sourcesOf = ({ paymentMethodsList }: Pick<Biller, "paymentMethodsList">): string =>
  format(nls.messages.paymentSupported, {
    paymentTypes: joinTexts((paymentMethodsList ?? []).map(({ paymentType }) => labels[paymentType] ?? paymentType)),
  });

export const firstKind = (kinds: readonly SourceKind[]): SourceKind | "" =>
  kinds.slice(0, 3).includes("CASA") ? "CASA" : (kinds[0] ?? "");

interface Props {
  paying: PaymentForm;
  biller: Pick<Biller, "paymentMethodsList">;
  currency: string;
  amountLabel?: string;
  /** The top-ups to choose from. */
  plans?: readonly RechargePlan[];
  /** Returns an error message if an amount isn't allowed for another reason. */
  rule?: (amount: number) => string | false | undefined;
  /** The last day on which the payment can be scheduled, and the message for later ones. */
  last?: { day: string; message: string };
}

const taskCode = "PC_F_BLPMT";

/** Returns the range of amounts that the user's limits allow. Today's maximum doesn't apply to a later payment. */
function rangeOf({ when }: PaymentForm, currency: string, { amountRange }: AvailableLimits = {}) {
  if (amountRange?.maxTransaction.currency !== currency) return {};
  return { min: amountRange.minTransaction.amount, max: when === "NOW" ? amountRange.maxTransaction.amount : undefined };
}

/** Returns an error message if an amount is outside the user's limits. */
const refusalOf = (amount: number, currency: string, { min, max }: ReturnType<typeof rangeOf>): string | false | undefined =>
  min && amount < min
    ? format(form.limits.below, { min: formatCurrency(min, currency) })
    : max !== undefined && amount > max && format(form.limits.above, { max: formatCurrency(max, currency) });

export const PaymentFields = observer(({ paying, biller, currency, amountLabel = labels.billAmount, plans, rule, last }: Props) => {
  const kinds = kindsOf(biller);
  const limits = useReading(() => fetchAvailableLimits(taskCode));
  const range = rangeOf(paying, currency, limits.value);
  const { min, max } = range;
  const spent = paying.when === "NOW" && (limits.value?.maxCount === 0 ? limitTexts.countSpent : max === 0 && limitTexts.amountSpent);
  const choosePlan = (planId: string) => {
    const plan = plans?.find(({ id }) => id === planId);
    paying.due = plan?.amount.amount ?? null;
    if (plan) paying.amount = paying.due;
  };
  return (
    <FormSection help={<ViewLimits taskCode={taskCode} />}>
      {spent && (
        <Alert color="yellow" role="status">
          {spent}
        </Alert>
      )}
      <PaymentSource
        label={labels.billerAccount}
        required
        taskCode={taskCode}
        kinds={kinds}
        kind={field(paying as PaymentForm & { kind: SourceKind }, "kind")}
        {...field(paying, "source", () => {
          paying.expiry = ""; // belonged to the previous card
        })}
        leadsOn={false}
      />
      {paying.kind === "CREDITCARD" && (
        <TextField
          label={labels.expiryDate}
          required
          placeholder="MM/YYYY"
          inputMode="numeric"
          maxLength={7}
          rule={(month) => (!isMonth(month) || dayOf(lastDayOf(month)) < getDate("ISO_DATE")) && errors.validationErrors.OTHERS}
          {...field(paying, "expiry")}
        />
      )}
      {!!plans?.length && (
        <SelectField
          label={labels.selectPlan}
          options={plans.map(({ id, description, amount }) => ({
            value: id,
            label: description + comma + formatCurrency(amount.amount, amount.currency),
          }))}
          {...field(paying, "planId", choosePlan)}
        />
      )}
      <PaymentAmountInput
        label={amountLabel}
        required
        currency={currency}
        {...billAmount}
        from={paying.source}
        later={paying.when === "LATER"}
        help={limits.busy ? "\u00a0" : amountsBetween(currency, min, max)} // keeps the space for this line
        rule={(amount) => billAmount.rule(amount) || rule?.(amount!) || refusalOf(amount!, currency, range)}
        {...field(paying, "amount", () => {
          Object.assign(paying, { planId: "", due: null }); // an amount that was typed belongs to no plan
        })}
      />
      <RadioField
        label={labels.payWhen}
        options={[
          { value: "NOW", label: labels.payNow },
          { value: "LATER", label: labels.payLater },
        ]}
        {...field(paying, "when")}
      />
      {paying.when === "LATER" && (
        <DateField
          label={labels.paymentDate}
          required
          min={dayFromToday(1)}
          rule={(date) => !!last && date > dayOf(last.day) && last.message}
          {...field(paying, "date")}
        />
      )}
    </FormSection>
  );
});

/** Returns the payment as it's sent to the bank. */
export const paymentOf = ({ kind, source, expiry, planId, amount, when, date }: PaymentForm, currency: string): BillerPaymentDetails => ({
  ...newBillPayment(),
  debitAccount: { value: source!.id.value, displayValue: source!.id.displayValue },
  billAmount: { currency, amount },
  planId: planId || null,
  paymentDate: localDateTime(when === "LATER" ? date : getDate("ISO_DATE")),
  payLater: when === "LATER" ? "true" : "false",
  cardExpiryDate: kind === "CREDITCARD" ? lastDayOf(expiry) : null,
  paymentType: kind as SourceKind,
});
