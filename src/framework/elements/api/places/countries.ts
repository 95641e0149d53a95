import { type Enumerated, type Enumeration, enumeratedOf, enumeration } from "@/base-models/calls/enumeration";
import { baseService } from "@/base-models/service-base";
import type { Option } from "../display/options";

export const fetchCountryList = () => enumeration("country");

/** The states of a country; none where the bank doesn't tell them apart. */
export const fetchStates = async (
  country: string,
  options: { showMessage?: boolean; selfLoader?: boolean } = {},
): Promise<readonly Enumerated[]> => {
  const answer: Enumeration = await baseService.fetch({ url: "enumerations/country/{country}/state", ...options }, { country });
  return enumeratedOf(answer);
};

type Place = Record<"country" | "state", string>;

/** Countries or states by their values. What a record holds already stays one of them, whatever the list has by now. */
function byValue(entries: readonly Enumerated[], kept: string): Option[] {
  const options = entries.map(({ code, description, value = code }) => ({ value, label: description }));
  return !kept || options.some(({ value }) => value === kept) ? options : [{ value: kept, label: kept }, ...options];
}

/** The choices for records that keep a place by its value in the bank's lists, "India", not by its code. */
export function placesByValue() {
  let countries: readonly Enumerated[] = [];
  return {
    async country({ country }: Place): Promise<Option[]> {
      countries = await fetchCountryList();
      return byValue(countries, country);
    },
    async state({ country, state }: Place): Promise<Option[]> {
      const listed = countries.find(({ code, value = code }) => value === country);
      return byValue(listed ? await fetchStates(listed.code) : [], state);
    },
  };
}
