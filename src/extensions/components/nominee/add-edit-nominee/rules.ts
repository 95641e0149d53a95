import type { NomineeAddress } from "@/records/nominees";
import { nls } from "./texts";

const { errors } = nls;

/** The country's name, as it is stored in nominees' addresses. */
export const nomineeCountry = "India";

/** Returns an error message if the postal code isn't valid in its country. */
export function zipRule({ zipCode, country }: Pick<NomineeAddress, "zipCode" | "country">): string | false {
  if (!/^[A-Za-z0-9]*$/.test(zipCode)) return errors.zip;
  if (country === nomineeCountry) return zipCode.length !== 6 && errors.zipIndia;
  return (zipCode.length < 4 || zipCode.length > 10) && errors.zipElsewhere;
}

export function phoneRule(phone: string): string | false {
  if (!/^\d{10}$/.test(phone)) return errors.phone;
  return !/^[5-9]/.test(phone) && errors.phoneStart;
}
