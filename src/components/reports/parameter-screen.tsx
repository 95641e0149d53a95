import { getDate } from "@/framework/base-models/dates";
import type { ValidatorName } from "@/framework/base-models/validations";
import { type Reading, reading } from "@/framework/elements/api/calls/reading";
import type { Option } from "@/framework/elements/api/display/options";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";

/** What a report is asked for, by name: an observable record of the form around the fields. */
export type ReportParams = Record<string, string>;

export interface Parameter {
  name: string;
  label: string;
  validator?: ValidatorName;
  /** A choice, from a list that is read. */
  options?: () => Promise<readonly Option[]>;
  required?: boolean;
}

interface Fields {
  parameters?: readonly Parameter[];
  /** The report is about a time: its first and its last day. */
  duration?: string;
  /** The last day that may be asked for, in days from today. */
  until?: number;
}

/** The fields of one kind of report. */
export const parameterScreen = ({ parameters = [], duration, until = 0 }: Fields): Screen<object, ReportParams> =>
  screen(
    ({ rootModel }: ComponentParams<object, ReportParams>) => ({
      values: rootModel,
      lists: new Map(
        parameters.flatMap(({ name, options }): [string, Reading<readonly Option[]>][] => (options ? [[name, reading(options)]] : [])),
      ),
      opened() {
        for (const list of this.lists.values()) list.read();
      },
    }),
    ({ values, lists }) => {
      const last = getDate();
      last.setDate(last.getDate() + until);
      return (
        <>
          {parameters.map(({ name, label, validator, required }) => {
            const list = lists.get(name);
            return list ? (
              <SelectField key={name} label={label} required={required} options={list} {...field(values, name)} />
            ) : (
              <TextField key={name} label={label} required={required} validator={validator} {...field(values, name)} />
            );
          })}
          {duration && <DateRange label={duration} max={last} from={field(values, "startDate")} to={field(values, "endDate")} />}
        </>
      );
    },
  );
