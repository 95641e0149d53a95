import { type Reading, reading } from "@/base-models/calls/reading";
import { dayFromToday } from "@/base-models/dates";
import type { ValidatorName } from "@/base-models/validations";
import { type Option, toSelectOption } from "@/framework/elements/api/display/options";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import { nls } from "./parameters.texts";

/** What a report is asked for, by name: an observable record of the form around the fields. */
export type ReportParams = Record<string, string>;

/** Beside the code of a choice stands its text, for whoever reads the request. */
const displayName = (name: string) => `${name}DisplayName`;

type Name = keyof typeof nls.labels;

/** Reports on what was called or declared speak of parties, the others of customers. */
const ofParties = ["A22", "A23", "A24"];

/** What a report's parameters are called. */
const labelsOf = (code?: string): Record<Name, string> =>
  code && ofParties.includes(code) ? { ...nls.labels, partyId: nls.generateBys.PARTY } : nls.labels;

export interface Parameter {
  name: Name;
  validator?: ValidatorName;
  /** Says what is wrong with the entry, if anything. */
  rule?: (value: string) => string | false;
  /** A choice, from a list that is read. */
  options?: () => Promise<readonly Option[]>;
  required?: boolean;
  /** Of what isn't offered any more the bank reports nothing, such as an account that the user doesn't reach. */
  onlyAvailable?: boolean;
  placeholder?: string;
  /** Whether it is asked for, by what was entered before it. */
  when?: (values: ReportParams) => boolean;
}

interface Fields {
  parameters?: readonly Parameter[];
  /** The report is about a time: its first and its last day. */
  duration?: boolean | ((values: ReportParams) => boolean);
  /** The labels of its two days. */
  names?: readonly [from: string, to: string];
  /** The last day that may be asked for, in days from today. */
  until?: number;
}

/** What was entered, as it is reviewed. */
export const shownParams = (code: string, values: ReportParams) =>
  (Object.entries(labelsOf(code)) as [Name, string][]).map(([name, label]) => ({
    label,
    value: values[displayName(name)] || values[name],
  }));

interface Params {
  /** The report's code. */
  code?: string;
}

/** The fields of one kind of report. */
export const parameterScreen = ({
  parameters = [],
  duration = false,
  names = [nls.from, nls.to],
  until = 0,
}: Fields): Screen<Params, ReportParams> =>
  screen(
    ({ rootModel: values, params: { code } }: ComponentParams<Params, ReportParams>) => ({
      values,
      labels: labelsOf(code),
      lists: new Map(
        parameters.flatMap(({ name, options }): [string, Reading<readonly Option[]>][] => (options ? [[name, reading(options)]] : [])),
      ),
      opened() {
        for (const list of this.lists.values()) list.read();
      },
      asksForTime: () => (typeof duration === "function" ? duration(values) : duration),
      /** Keeps the text of what was chosen, and drops what is no longer asked for. */
      chosen(name: Name) {
        const option = this.lists
          .get(name)
          ?.value?.map(toSelectOption)
          .find(({ value }) => value === values[name]);
        values[displayName(name)] = option?.label ?? "";
        for (const other of parameters) if (other.when && !other.when(values)) values[other.name] = "";
        if (!this.asksForTime()) Object.assign(values, { startDate: "", endDate: "" });
      },
    }),
    (vm) => {
      const { values, labels, lists } = vm;
      return (
        <>
          {parameters
            .filter(({ when }) => !when || when(values))
            .map(({ name, options, when, ...rules }) => {
              const common = { label: labels[name], ...rules };
              return options ? (
                <SelectField
                  key={name}
                  {...common}
                  options={lists.get(name)}
                  storedLabel={() => values[displayName(name)]}
                  {...field(values, name, () => vm.chosen(name))}
                />
              ) : (
                <TextField key={name} {...common} {...field(values, name)} />
              );
            })}
          {vm.asksForTime() && (
            <DateRange names={names} max={dayFromToday(until)} from={field(values, "startDate")} to={field(values, "endDate")} />
          )}
        </>
      );
    },
  );
