import { type Enumerated, type Enumeration, enumeratedOf, enumeration, valuesAsCodes } from "@/base-models/calls/enumeration";
import type { CallOptions } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Option } from "../display/options";

export const fetchCountryList = () => enumeration("country");

/** Returns the states of a country. Empty if the bank doesn't list any. */
export const fetchStates = async (country: string, how?: CallOptions): Promise<readonly Enumerated[]> => {
  const answer: Enumeration = await baseService.fetch({ url: "enumerations/country/{country}/state", optional: 404, ...how }, { country });
  return enumeratedOf(answer);
};

interface Place {
  country: string;
}

/** Look-ups for the options of a country and its state. */
export const places = {
  country: fetchCountryList,
  state: ({ country }: Place) => fetchStates(country),
};

/** Look-ups for records that store a place by its value in the bank's lists, e.g. "India", not by its code. */
export function placesByValue() {
  let countries: readonly Enumerated[] = [];
  return {
    async country(): Promise<readonly Option[]> {
      countries = await fetchCountryList();
      return valuesAsCodes(countries);
    },
    async state({ country }: Place): Promise<readonly Option[]> {
      const listed = countries.find(({ code, value = code }) => value === country);
      return valuesAsCodes(listed ? await fetchStates(listed.code) : []);
    },
  };
}
