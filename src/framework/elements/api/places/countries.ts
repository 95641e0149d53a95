import { type Enumerated, type Enumeration, enumeratedOf, enumeration, valuesAsCodes } from "@/base-models/calls/enumeration";
import { baseService } from "@/base-models/service-base";
import { type Option, withKept } from "../display/options";

export const fetchCountryList = () => enumeration("country");

/** The states of a country; none where the bank doesn't tell them apart. */
export const fetchStates = async (
  country: string,
  options: { showMessage?: boolean; selfLoader?: boolean } = {},
): Promise<readonly Enumerated[]> => {
  const answer: Enumeration = await baseService.fetch(
    { url: "enumerations/country/{country}/state", mayLack: 404, ...options },
    { country },
  );
  return enumeratedOf(answer);
};

interface Place {
  country: string;
  state?: string | null;
}

/** The choices for a country and its state. */
export const places = {
  country: async ({ country }: Place) => withKept(await fetchCountryList(), country),
  state: async ({ country, state }: Place) => withKept(await fetchStates(country), state),
};

/** The choices for records that keep a place by its value in the bank's lists. */
export function placesByValue() {
  let countries: readonly Enumerated[] = [];
  return {
    async country({ country }: Place): Promise<readonly Option[]> {
      countries = await fetchCountryList();
      return withKept(valuesAsCodes(countries), country);
    },
    async state({ country, state }: Place): Promise<readonly Option[]> {
      const listed = countries.find(({ code, value = code }) => value === country);
      return withKept(valuesAsCodes(listed ? await fetchStates(listed.code) : []), state);
    },
  };
}
