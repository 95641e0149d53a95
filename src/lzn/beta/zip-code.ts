import { nls } from "@/resources/nls/address";

/** In the United States a zip code has five digits, which four more may follow. */
export const zipRule = (code: string, country: string): string | false =>
  country === "US" && !/^\d{5}(-?\d{4})?$/.test(code) && nls.messages.zipcode;
