import { observable } from "mobx";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { type Reading, reading } from "@/framework/elements/api/reading";
import type { SingularTenure } from "@/framework/elements/api/tenure";
import type { Amount } from "@/framework/elements/api/value";

export const fetchLocalCurrency = (sample: string): Promise<{ bankConfigurationDTO: { localCurrency: string } }> =>
  baseService.fetchWidget({ url: "bankConfiguration", mockedUrl: `design-dashboard/data/calculators/${sample}` });

/** The bounds of one input. */
export interface Range {
  min: number;
  max: number;
}

const fetchCalculatorRange = (module: string, attribute: string): Promise<Range> =>
  baseService.fetch({ url: "calculators/defaultRange?for={module}&var={attribute}" }, { module, attribute });

export async function fetchRanges<Attribute extends string>(
  module: string,
  attributes: readonly Attribute[],
): Promise<Record<Attribute, Range>> {
  const ranges = await Promise.all(attributes.map((attribute) => fetchCalculatorRange(module, attribute)));
  return Object.fromEntries(attributes.map((attribute, at) => [attribute, ranges[at]])) as Record<Attribute, Range>;
}

/** What the bank's calculators are told besides amounts. */
export interface Terms {
  tenure: SingularTenure;
  interestRate: number | null;
}

export const calculate = <Result extends object>(resource: string, request: object): Promise<Answer<Result>> =>
  baseService.add({ url: `calculators/${resource}`, data: JSON.stringify(request), selfLoader: true });

export const inCurrency = (amount: number | null, currency: string): Amount => ({ amount: amount ?? 0, currency });

interface Calculator<Input extends object, Result> {
  input: Input;
  result: Reading<Result>;
  reset(): void;
}

/** The inputs of a calculator, and its result, which goes when an input changes. */
export function calculator<Input extends object, Result>(blank: Input, ask: (input: Input) => Promise<Result>): Calculator<Input, Result> {
  const input = observable({ ...blank });
  const result = reading(() => ask(input));
  return {
    input,
    result,
    reset() {
      Object.assign(input, blank);
      result.clear();
    },
  };
}
