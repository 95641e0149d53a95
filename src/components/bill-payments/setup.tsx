/*
 * Carries the settings for automatic payments from the stored registration through the form and
 * back. newSetUp turns a registration into observable state, SetUpFields changes that state in
 * place, and instructionsOf converts it to the form that is stored. setUpRows works on those
 * stored instructions, not on the form's state. The chosen way decides which values count: the
 * state may hold leftovers that don't belong to it, and instructionsOf drops them.
 */
import { Alert } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatCurrency, formatDate } from "@/base-models/formatters";
import type { Amount, Identifier } from "@/base-models/values";
import { PaymentSource } from "@/framework/elements/api/accounts/payment-source";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { SourceKind } from "@/records/accounts";
import {
  type AutoPayInstructions,
  type Bill,
  type BillerRegistration,
  type BillFrequency,
  billFrequencies,
} from "@/records/biller-registrations";
import type { Biller } from "@/records/billers";
import type { CardAccount } from "@/records/credit-cards";
import { billAmount } from "./amount-rule";
import { firstKind, kindsOf } from "./payment-form";
import { errors, nls } from "./register-biller.texts";
import { isAboveLimit } from "./status";

const { labels, messages } = nls;

/** How a biller is paid automatically: not at all, whenever it presents a bill, or on scheduled days. */
export interface SetUp {
  way: "NONE" | "AUTOPAY" | "SCHEDULE";
  /**
   * Empty while nothing is chosen. instructionsOf passes it on unchecked, so it has to be filled
   * before a way other than "NONE" is sent.
   */
  kind: SourceKind | "";
  /**
   * Null until an account or card is selected. This also holds for a stored registration, which
   * contributes only an identifier for the preselection.
   */
  source: CardAccount | null;
  /** For auto pay: pays all bills, or only those up to a limit. */
  extent: "BILL" | "LIMIT";
  /**
   * For auto pay the highest bill that is paid, for a schedule the amount to pay.
   */
  limitAmount: number | null;
  /**
   * Decides whether frequency and endDate count. With "ONE_TIME", instructionsOf ignores both.
   */
  frequencyType: "ONE_TIME" | "RECURRING";
  frequency: BillFrequency | "";
  startDate: string;
  endDate: string;
  /** The start date of a schedule that is already active. It can be kept, although it has passed. */
  since?: string;
}

/**
 * Serves as the starting state and as the reset when a switch is used. It has no `since`, so a
 * reset leaves that value as it was.
 */
const nothing: SetUp = {
  way: "NONE",
  kind: "",
  source: null,
  extent: "BILL",
  limitAmount: null,
  frequencyType: "ONE_TIME",
  frequency: "",
  startDate: "",
  endDate: "",
};

/**
 * Without a registration, or with one that has neither auto pay nor a schedule, the state starts
 * as `nothing`. Auto pay wins if both are set. A stored amount of 50 gives the extent "LIMIT",
 * whereas 0 or null gives "BILL"; a schedule ignores the extent.
 */
export function newSetUp(registration?: BillerRegistration): SetUp {
  const { autopay, schedulePayment, autopayInstructions } = registration ?? {};
  // The instructions may be missing, and their fields may be null. Both end up as the empty values
  // that the form fields use.
  const { paymentType, limitAmount, frequency, startDate, endDate } = autopayInstructions ?? {};
  const present: SetUp = {
    way: autopay ? "AUTOPAY" : "SCHEDULE",
    kind: paymentType ?? "",
    source: null,
    extent: limitAmount?.amount ? "LIMIT" : "BILL",
    limitAmount: limitAmount?.amount ?? null,
    frequencyType: frequency && frequency !== "ONE_TIME" ? "RECURRING" : "ONE_TIME",
    frequency: frequency ?? "",
    startDate: startDate ?? "",
    endDate: endDate ?? "",
    since: startDate ? dayOf(startDate) : undefined,
  };
  // The state is observable only at its top level. Fields have to be replaced by assignment, and a
  // selected source remains the very object that was assigned.
  return observable(autopay || schedulePayment ? present : { ...nothing }, {}, { deep: false });
}

/** Returns the instructions as they are stored at the bank. They always contain the currency, which applies to later recharges. */
export function instructionsOf(setUp: SetUp, { currency }: Pick<Biller, "currency">): AutoPayInstructions {
  // Requires a selected source unless the way is "NONE"; a null source throws here.
  const { way, kind, source, extent, limitAmount, frequencyType, frequency, startDate, endDate } = setUp;
  // Turning automatic payments off sends explicit nulls for the account, amount and dates, so no
  // earlier value is carried along.
  if (way === "NONE")
    return {
      paymentType: null,
      debitAccount: { value: null, displayValue: null },
      limitAmount: { currency, amount: null },
      startDate: null,
      endDate: null,
      frequency: "ONE_TIME",
    };
  const scheduled = way === "SCHEDULE";
  // Values that don't fit the way are cleared. Suppose limitAmount is 50: auto pay with the extent
  // "BILL" sends null, with "LIMIT" it sends 50, and a schedule sends 50 whatever the extent. Only
  // a recurring schedule keeps its frequency and end date, and an empty end date becomes null.
  return {
    paymentType: kind as SourceKind,
    debitAccount: { value: source!.id.value, displayValue: source!.id.displayValue },
    limitAmount: { currency, amount: scheduled || extent === "LIMIT" ? limitAmount : null },
    startDate: scheduled ? startDate : null,
    endDate: scheduled && frequencyType === "RECURRING" ? endDate || null : null,
    frequency: scheduled && frequencyType === "RECURRING" ? (frequency as BillFrequency) : "ONE_TIME",
  };
}

/** Returns a warning if auto pay won't pay the current bill because of its limit. */
const aboveLimit = (limit: number | null | undefined, bill?: Bill): string | false | undefined =>
  isAboveLimit(limit, bill) && format(messages.aboveLimit, { amount: formatCurrency(bill.totalAmount.amount, bill.totalAmount.currency) });

interface Props {
  /**
   * The fields write directly to this object, so it must be the observable one from newSetUp for
   * the form to follow the changes.
   */
  setUp: SetUp;
  biller: Biller;
  /** Set if the biller was added before. Only then does the bank accept an end date. */
  registration?: BillerRegistration;
}

/** The fields for automatic payments. Auto pay is for billers that present bills, scheduled pay for those that can be paid at any time. */
export const SetUpFields = observer(({ setUp, biller, registration }: Props) => {
  const { debitAccount, paymentType } = registration?.autopayInstructions ?? {};
  // Serves to preselect the stored account or card, and to name it in the message about a
  // withdrawn source as long as the kind is still the stored one.
  const present = debitAccount as Identifier | undefined;
  // Worked out for either way, but displayed only for auto pay with a limit. A bill of 120 with a
  // limit of 100 gives a warning; a bill of exactly 100 doesn't, as it's still within the limit.
  const unpaid = aboveLimit(setUp.limitAmount, registration?.ebill);
  const kinds = kindsOf(biller);
  const { way, extent, frequencyType, startDate } = setUp;
  const scheduled = way === "SCHEDULE";
  // Each switch first resets the fields to `nothing` and then, if turned on, sets its way and the
  // first kind of source. The order matters, as the later values override the reset. Because both
  // switches share one `way`, turning one on turns the other off. When a switch is turned off, `on
  // && …` is false, which Object.assign skips.
  const choose = (next: SetUp["way"]) => (on: boolean) => Object.assign(setUp, nothing, on && { way: next, kind: firstKind(kinds) });
  // Without any kind of source there is nothing to pay from, so no switch is offered either.
  if (!kinds.length) return null;
  // The biller's type decides which switches appear. Exactly "PRESENTMENT" gives auto pay only, a
  // longer type that starts with it gives both, and other types give scheduled pay only.
  return (
    <FormSection>
      {biller.type.startsWith("PRESENTMENT") && (
        <SwitchField label={labels.autoPay} value={way === "AUTOPAY"} onChange={choose("AUTOPAY")} />
      )}
      {biller.type !== "PRESENTMENT" && <SwitchField label={labels.scheduledPay} value={scheduled} onChange={choose("SCHEDULE")} />}
      {way !== "NONE" && (
        <PaymentSource
          key={way} // an account has to be selected again for the other way
          label={labels.billerAccount}
          required
          taskCode="EB_M_CBR"
          kinds={kinds}
          kind={field(setUp as SetUp & { kind: SourceKind }, "kind")}
          preselected={present}
          withdrawn={
            present?.displayValue && setUp.kind === paymentType
              ? format(messages.withdrawnSource, { account: present.displayValue })
              : undefined
          }
          addOnCards={registration ? present : true}
          {...field(setUp, "source")}
        />
      )}
      {way === "AUTOPAY" && (
        <RadioField
          label={labels.autoPay}
          options={[
            { value: "BILL", label: labels.billAmount },
            { value: "LIMIT", label: labels.limitAmount },
          ]}
          help={extent === "BILL" ? labels.billAmountRemark : labels.limitAmountRemark}
          {...field(setUp, "extent")}
        />
      )}
      {(scheduled || (way === "AUTOPAY" && extent === "LIMIT")) && (
        <AmountInput
          label={scheduled ? labels.amount : labels.limitAmount}
          required={scheduled}
          currency={biller.currency}
          {...billAmount}
          {...field(setUp, "limitAmount")}
        />
      )}
      {way === "AUTOPAY" && extent === "LIMIT" && unpaid && (
        <Alert color="yellow" role="status">
          {unpaid}
        </Alert>
      )}
      {scheduled && (
        <>
          <RadioField
            label={labels.frequencyType}
            options={optionsOf(labels, ["ONE_TIME", "RECURRING"])}
            {...field(setUp, "frequencyType")}
          />
          <DateField
            label={frequencyType === "ONE_TIME" ? labels.scheduledDate : labels.startDate}
            required
            rule={(date) =>
              date < getDate("ISO_DATE") &&
              date !== setUp.since &&
              format(errors.validationErrors.invalidStartDate, { currentDate: formatDate(getDate("ISO_DATE")) })
            }
            {...field(setUp, "startDate")}
          />
          {frequencyType === "RECURRING" && (
            <>
              <SelectField
                label={labels.frequency}
                required
                options={optionsOf(labels, [...billFrequencies])}
                {...field(setUp, "frequency")}
              />
              {registration && (
                <DateField
                  label={labels.endDate}
                  rule={(date) =>
                    date < dayOf(startDate) && format(errors.validationErrors.invalidEndDate, { startDate: formatDate(startDate) })
                  }
                  {...field(setUp, "endDate")}
                />
              )}
            </>
          )}
        </>
      )}
    </FormSection>
  );
});

/** Returns a review's rows about auto pay or scheduled pay. */
export const setUpRows = (
  instructions: AutoPayInstructions | undefined,
  way: "autopay" | "schedulePayment" | false,
  bill?: Bill,
): SectionedRows => {
  // A registration without automatic payments adds no rows to the review, not even empty ones.
  if (!way || !instructions) return [];
  const { debitAccount, limitAmount, frequency, startDate, endDate } = instructions;
  // Rows that don't apply stay in the list with an empty value such as false or null. For auto pay
  // without a limit, for example, the amount is null and so is the warning's basis, as
  // isAboveLimit needs a limit.
  return [
    { label: way === "autopay" ? labels.autoPay : labels.scheduledPay, value: labels.yes },
    { label: labels.billerAccount, value: debitAccount as Identifier },
    {
      label: way === "autopay" ? labels.limitAmount : labels.amount,
      value: limitAmount?.amount && (limitAmount as Amount),
    },
    { label: labels.billAmount, value: way === "autopay" && aboveLimit(limitAmount?.amount, bill) },
    // Auto pay has no frequency, as it follows the bills. The stored “one time” has no meaning there.
    { label: labels.frequency, value: way === "schedulePayment" && frequency && labels[frequency] },
    { label: labels.startDate, value: startDate },
    { label: labels.endDate, value: endDate },
  ];
};
