export interface PostalAddress {
  line1: string;
  line2?: string | null;
  line3?: string | null;
  line4?: string | null;
  city: string;
  state?: string | null;
  country: string;
  zipCode?: string | null;
}

/** An address as it stands on a letter, for a row or a field that is only read. */
export const addressLines = ({ line1, line2, line3, line4, city, state, country, zipCode }: Partial<PostalAddress>): string[] =>
  [line1, line2, line3, line4, [city, zipCode], [state, country]].flatMap((line) => [line].flat().filter(Boolean).join(" ") || []);
