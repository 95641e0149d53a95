import { baseService } from "@/base-models/service-base";
import { type Enumerated, type Enumeration, entriesOf, enumeration } from "../../../../base-models/calls/enumeration";

export const fetchCountryList = () => enumeration("country");

/** None where the bank doesn't tell a country's states apart. */
export const fetchStates = async (country: string): Promise<readonly Enumerated[]> => {
  const answer: Enumeration = await baseService.fetch({ url: "enumerations/country/{country}/state" }, { country });
  return entriesOf(answer);
};
