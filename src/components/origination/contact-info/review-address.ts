import { format, joinTexts } from "@/base-models/formatters";
import type { AddressEntry } from "@/framework/elements/api/places/address-input";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { stateName } from "@/framework/elements/api/places/state-name";
import { nls } from "./texts";

/** Formats an address for the review. Some markets show addresses in the United States on one line. */
export function reviewAddress(address: AddressEntry): string | string[] {
  const { country, state, line1, line2, city, zipCode: zip } = address;
  if (!nls.reviewAddress || country !== "US") return addressLines(address);
  return format(nls.reviewAddress, { line1: joinTexts([line1, line2]), city, state: stateName(state, country), zip });
}
