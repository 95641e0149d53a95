import type { PostalAddress } from "@/records/locations";
import { locale } from "@/resources/bundle";
import { stateName } from "./state-name";

/** Returns a country's name in the user's language if the bank has returned only its code. Other texts stay unchanged. */
export function countryName(country: string): string {
  if (!/^[A-Z]{2}$/.test(country)) return country;
  return new Intl.DisplayNames([locale()], { type: "region" }).of(country) ?? country;
}

/** Returns the lines of an address as on a letter, to show it in a row or a read-only field. */
export const addressLines = ({ line1, line2, line3, line4, city, state, country, zipCode }: Partial<PostalAddress>): string[] =>
  [line1, line2, line3, line4, ...townOf({ city, state, country, zipCode })].flatMap(
    (line) => [line].flat().filter(Boolean).join(" ") || [],
  );

/** Returns the last two lines of an address. In the United States, the state is written between city and zip code. */
function townOf({ city, state, country = "", zipCode }: Partial<PostalAddress>) {
  const [region, land] = [state && stateName(state, country), country && countryName(country)];
  return country === "US"
    ? [[city, region, zipCode], land]
    : [
        [city, zipCode],
        [region, land],
      ];
}
