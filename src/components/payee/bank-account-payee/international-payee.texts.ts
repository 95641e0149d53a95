/*
 * Holds the texts for accounts abroad. The keys of `networks` are also the values stored as the
 * payee's network.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("international-payee", {
  payVia: "Pay Via",
  networks: { SWI: "SWIFT", NAC: "NCC", SPE: "Specific Bank" },
  bankName: "Bank Name",
  bankAddress: "Bank Address",
  country: "Country",
  city: "City",
  payeeAddress: "Beneficiary Address",
  payeeCity: "Beneficiary City",
  payeeCountry: "Beneficiary Country",
});
