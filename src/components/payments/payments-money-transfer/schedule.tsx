/*
 * Holds the entries for the time of a payment, the fields that edit them and the conversion to
 * what is sent. `startNow` makes a fresh record, `ScheduleFields` writes into it, and `scheduleOf`
 * later picks out the entries that count for the chosen `when`. Entries of the other choices stay
 * in the record, so they mustn't be read without checking `when` first.
 */
import { observer } from "mobx-react-lite";
import { addDays, getDate } from "@/base-models/dates";
import { optionsOf } from "@/framework/elements/api/display/options";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { Frequency, Schedule } from "@/records/payments";
import { nls as messages } from "@/resources/nls/messages-payments";
import { nls as common } from "@/resources/nls/payments-common";
import { nls } from "./texts";

/** The entries that say when to pay. */
export interface When {
  when: "now" | "later" | "repeat";
  startDate: string;
  frequency: Frequency;
  /**
   * Decides which of the next two entries counts. With "untilStopped", `scheduleOf` sends neither.
   */
  ends: "untilStopped" | "endDate" | "instances";
  endDate: string;
  /**
   * Null until a number is entered. The field refuses values below 2, so 1 gives an error and 2
   * passes.
   */
  instances: number | null;
  /**
   * Counts only if `when` is "repeat". It isn't part of the result of `scheduleOf`, so code that
   * needs it has to read it from here or through `paysToday`.
   */
  transfertoday: boolean;
}

export const startNow = (when: When["when"] = "now"): When => ({
  when,
  startDate: "",
  frequency: "50",
  ends: "untilStopped",
  endDate: "",
  instances: null,
  transfertoday: false,
});

/** True if anything is paid today. */
export const paysToday = ({ when, transfertoday }: When): boolean => when === "now" || (when === "repeat" && transfertoday);

/** Returns the schedule to send to the bank. Undefined for a payment that is made now. */
export function scheduleOf({ when, startDate, frequency, ends, endDate, instances }: When): Schedule | undefined {
  if (when === "now") return undefined;
  if (when === "later") return { startDate };
  // Spreading `false` adds nothing, so an end that wasn't chosen leaves no key behind: with `ends`
  // "instances" and 12, the result has `instances: 12` but no `endDate`. The `!` relies on the
  // required field having been filled in.
  return {
    startDate,
    frequency,
    ...(ends === "endDate" && { endDate }),
    ...(ends === "instances" && { instances: instances! }),
  };
}

/** Fields for the time of a payment: now, on a later day or, unless `once` is true, repeatedly. */
export const ScheduleFields = observer(({ record, once }: { record: When; once?: boolean }) => {
  const { when, startDate, ends } = record;
  // The earliest start date. It also stands in for an empty `startDate` when the earliest end date
  // is worked out.
  const tomorrow = addDays(getDate("ISO_DATE"));
  return (
    <>
      <RadioField
        label={nls.transferon}
        options={optionsOf(nls, once ? ["now", "later"] : ["now", "later", "repeat"])}
        {...field(record, "when")}
      />
      {when === "later" && <DateField label={nls.scheduledOn} required min={tomorrow} {...field(record, "startDate")} />}
      {when === "repeat" && (
        <>
          <SelectField label={nls.frequency} required options={optionsOf(common.frequency)} {...field(record, "frequency")} />
          <DateField label={nls.start} required min={tomorrow} {...field(record, "startDate")} />
          <SelectField
            label={nls.stop}
            required
            options={optionsOf(nls, ["untilStopped", "endDate", "instances"])}
            {...field(record, "ends")}
          />
          {ends === "endDate" && (
            <DateField label={nls.endDate} required min={addDays(startDate || tomorrow)} {...field(record, "endDate")} />
          )}
          {ends === "instances" && (
            <NumberField
              label={nls.instances}
              required
              rule={(count) => Number(count) < 2 && messages.payment.instanceValueError}
              {...field(record, "instances")}
            />
          )}
          <CheckboxField label={nls.transfertoday} {...field(record, "transfertoday")} />
        </>
      )}
    </>
  );
});
