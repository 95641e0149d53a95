import type { PostalAddress } from "@/records/locations";
import { locale } from "@/resources/bundle";
import { stateName } from "./state-name";

/** A country's name in the user's language, where the bank tells only its code. */
export function countryName(country: string): string {
  if (!/^[A-Z]{2}$/.test(country)) return country;
  return new Intl.DisplayNames([locale()], { type: "region" }).of(country) ?? country;
}

/** An address as it stands on a letter, for a row or a field that is only read. */
export const addressLines = ({ line1, line2, line3, line4, city, state, country, zipCode }: Partial<PostalAddress>): string[] =>
  [line1, line2, line3, line4, ...townOf({ city, state, country, zipCode })].flatMap(
    (line) => [line].flat().filter(Boolean).join(" ") || [],
  );

/** Americans write the state between city and zip code. */
function townOf({ city, state, country = "", zipCode }: Partial<PostalAddress>) {
  const [region, land] = [state && stateName(state, country), country && countryName(country)];
  return country === "US"
    ? [[city, region, zipCode], land]
    : [
        [city, zipCode],
        [region, land],
      ];
}
