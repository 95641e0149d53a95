import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { addDays, dayOf, getDate } from "@/base-models/dates";
import { format, formatDate, joinTexts } from "@/base-models/formatters";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { optionsOf } from "@/framework/elements/api/display/options";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { InvestmentScheme } from "@/records/mutual-funds";
import { nls } from "./order.texts";

/** When an order is carried out: once, or in instalments. */
export interface Timed {
  when: "NOW" | "LATER";
  scheduledDate: string;
  startDate: string;
  frequency: "DAILY" | "WEEKLY" | "MONTHLY" | (string & {});
  installments: number | null;
}

export const noTime = (): Timed => ({ when: "NOW", scheduledDate: "", startDate: "", frequency: "", installments: null });

/** The length of an instalment's period in days. Months count as thirty days. */
const lengths: Record<string, number> = { DAILY: 1, WEEKLY: 7, MONTHLY: 30 };

/** Returns the estimated last day of an instalment plan. Undefined while the plan is incomplete, or if its frequency isn't known. */
export function estimatedEnd({ startDate, frequency, installments }: Pick<Timed, "startDate" | "frequency" | "installments">) {
  const length = lengths[frequency];
  return startDate && length && installments ? addDays(startDate, length * installments - 1) : undefined;
}

/** Returns the members that are sent to the bank. */
export const timingOf = ({ when, scheduledDate, startDate, frequency, installments }: Timed, inParts: boolean): Partial<Timed> => {
  if (inParts) return { startDate, frequency, installments };
  return when === "LATER" ? { scheduledDate } : {};
};

/** Returns the timing of an order that was placed before, as the form needs it. */
export const timedBy = ({ scheduledDate, startDate, frequency, installments }: Partial<Timed>): Timed => ({
  when: scheduledDate ? "LATER" : "NOW",
  scheduledDate: scheduledDate ?? "",
  startDate: startDate ?? "",
  frequency: frequency ?? "",
  installments: installments ?? null,
});

/** Returns the rows for the review. `count` is the label of the number of instalments. */
export const timingRows = (order: Timed, inParts: boolean, count = nls.installments): (Row | false)[] =>
  inParts
    ? [
        { label: nls.startDate, value: order.startDate },
        { label: nls.frequency, value: order.frequency, options: optionsOf(nls.frequencies) },
        { label: count, value: order.installments },
        { label: nls.endDate, value: estimatedEnd(order) },
      ]
    : [{ label: nls.when, value: nls.times[order.when] }, order.when === "LATER" && { label: nls.orderDate, value: order.scheduledDate }];

/** True if a plan started before today, so that some of its instalments were already carried out. */
export const hasBegun = ({ startDate }: Timed): boolean => !!startDate && dayOf(startDate) < getDate("ISO_DATE");

/** Returns how many instalments a value covers. Infinity if no instalment was entered. */
export const instalmentsIn = (worth: number, instalment: number | null): number =>
  instalment ? Math.floor(worth / instalment + 1e-9) : Infinity;

interface Props {
  order: Timed;
  scheme: InvestmentScheme;
  inParts: boolean;
  /** The number of days that an order can be dated ahead. */
  daysAhead?: number;
  /** The label of the number of instalments. */
  count?: string;
  /** The days of the month on which instalments can start. Empty if every day is possible. */
  firstDays?: readonly number[];
  /** The message if no number of instalments was chosen. */
  countMissing?: string;
  /** The text before the smallest possible number of instalments. */
  least?: string;
  /** The number of instalments that the available units cover, for plans that sell units. */
  lasts?: number;
  /** The order as it was placed. If its instalments have already started, their start date and frequency can't be changed. */
  placed?: Timed;
}

export const TimingFields = observer(
  ({
    order,
    scheme,
    inParts,
    daysAhead,
    count = nls.installments,
    firstDays = [],
    countMissing = nls.installmentsMissing,
    least,
    lasts = Infinity,
    placed,
  }: Props) => {
    const today = getDate("ISO_DATE");
    if (!inParts) {
      return (
        <>
          <RadioField label={nls.when} options={optionsOf(nls.times)} {...field(order, "when", () => (order.scheduledDate = ""))} />
          {order.when === "LATER" && (
            <DateField
              label={nls.orderDate}
              required={nls.futureDate}
              invalid={dayOf(order.scheduledDate) > today ? undefined : nls.futureDate}
              min={placed && dayOf(placed.scheduledDate) === today ? today : addDays(today, 1)}
              max={daysAhead === undefined ? undefined : addDays(today, daysAhead)}
              {...field(order, "scheduledDate")}
            />
          )}
          <Rows
            rows={[
              {
                label: nls.cutOff,
                value: [`${nls.cutOffTime} ${formatDate(scheme.cutOff, "timeFormat")}`, `${nls.cutOffDate} ${formatDate(scheme.cutOff)}`],
              },
            ]}
          />
        </>
      );
    }
    const begun = !!placed && hasBegun(placed);
    const onlyOn = firstDays.length > 0 && !begun && format(nls.firstDays, { days: joinTexts(firstDays) });
    const counts = [...new Set([...(scheme.installmentList ?? []), ...(placed?.installments ? [placed.installments] : [])])];
    return (
      <>
        <DateField
          label={nls.startDate}
          required={nls.startDateMissing}
          min={begun ? undefined : today}
          readOnly={begun}
          help={onlyOn || undefined}
          rule={(date) => !firstDays.includes(Number(date.slice(8, 10))) && onlyOn}
          {...field(order, "startDate")}
        />
        <SelectField
          label={nls.frequency}
          required={nls.frequencyMissing}
          placeholder={nls.select}
          readOnly={begun}
          options={scheme.frequencyList}
          {...field(order, "frequency")}
        />
        <SelectField
          label={count}
          required={countMissing}
          placeholder={nls.select}
          help={least && counts.length > 0 ? `${least} ${Math.min(...counts)}` : undefined}
          options={counts.toSorted((one, other) => one - other).map((value) => ({ value, label: String(value) }))}
          {...field(order, "installments")}
        />
        {/* If the plan has already started, it isn't known how many instalments remain. */}
        {!begun && lasts < (order.installments ?? 0) && (
          <p role="status">{format(nls.tooMany, { count: lasts, installments: order.installments })}</p>
        )}
        <EndDate {...order} />
      </>
    );
  },
);

const EndDate = observer((order: Timed) => {
  const [isExplained, explain] = useState(false);
  const end = estimatedEnd(order);
  if (!end) return null;
  return (
    <div>
      <Rows rows={[{ label: nls.endDate, value: formatDate(end) }]} />
      <Anchor component="button" type="button" size="sm" onClick={() => explain(true)}>
        {nls.endDateLink}
      </Anchor>
      {isExplained && (
        <InfoDialog title={nls.endDate} onClose={() => explain(false)}>
          {nls.endDateNote}
        </InfoDialog>
      )}
    </div>
  );
});
