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

/** The entered parameters of a report, by name. An observable record that belongs to the form around the fields. */
export type ReportParams = Record<string, string>;

/** The name under which the text of a choice is sent next to its code, so that people can read the request. */
const displayName = (name: string) => `${name}DisplayName`;

type Name = keyof typeof nls.labels;

/** Reports that call the customer a party. */
const ofParties = ["A22", "A23", "A24"];

/** The labels of a report's parameters. */
const labelsOf = (code?: string): Record<Name, string> =>
  code && ofParties.includes(code) ? { ...nls.labels, partyId: nls.generateBys.PARTY } : nls.labels;

export interface Parameter {
  name: Name;
  validator?: ValidatorName;
  /** Returns the error for an entry, or false if it's valid. */
  rule?: (value: string) => string | false;
  /** Loads the options. Without it, the parameter is a text field. */
  options?: () => Promise<readonly Option[]>;
  required?: boolean;
  /**
   * Clears a stored choice that is no longer available, e.g. an account that the user can't access any more: the bank would report nothing
   * about it.
   */
  onlyAvailable?: boolean;
  placeholder?: string;
  /** Returns true if the parameter applies, depending on what was entered before it. */
  when?: (values: ReportParams) => boolean;
}

interface Fields {
  parameters?: readonly Parameter[];
  /** True if the report covers a period, whose first and last day the user then enters. A function if that depends on other entries. */
  duration?: boolean | ((values: ReportParams) => boolean);
  /** The labels of the first and the last day. */
  names?: readonly [from: string, to: string];
  /** The latest day that can be chosen, in days from today. */
  until?: number;
}

/** The rows that show a report's parameters in its review. */
export const shownParams = (code: string, values: ReportParams) =>
  (Object.entries(labelsOf(code)) as [Name, string][]).map(([name, label]) => ({
    label,
    value: values[displayName(name)] || values[name],
  }));

interface Params {
  /** The report's code. */
  code?: string;
}

/** Creates the screen with the parameters of a kind of report. */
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
      /** Stores the text of the chosen option, and clears parameters that no longer apply. */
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
