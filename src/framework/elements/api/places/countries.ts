import { type Enumerated, type Enumeration, enumeratedOf, enumeration, valuesAsCodes } from "@/base-models/calls/enumeration";
import type { CallOptions } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Option } from "../display/options";

export const fetchCountryList = () => enumeration("country");

/** The states of a country; none where the bank doesn't tell them apart. */
export const fetchStates = async (country: string, how?: CallOptions): Promise<readonly Enumerated[]> => {
  const answer: Enumeration = await baseService.fetch({ url: "enumerations/country/{country}/state", optional: 404, ...how }, { country });
  return enumeratedOf(answer);
};

interface Place {
  country: string;
}

/** The choices for a country and its state. */
export const places = {
  country: fetchCountryList,
  state: ({ country }: Place) => fetchStates(country),
};

/** The choices for records that keep a place by its value in the bank's lists. */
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
