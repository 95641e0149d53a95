import type { PostalAddress } from "@/records/locations";
import type { Attribute, PhoneNumber, ProfileUpdate } from "./model";

/** A detail while it is being changed. Which members count follows from the attribute. */
export interface Edited {
  attributeName: Attribute;
  text: string;
  phone: Required<PhoneNumber>;
  /** The bank keeps the area code apart. */
  hasAreaCode: boolean;
  address: { line1: string; line2: string; line3: string; city: string; state: string; country: string; zipCode: string };
}

export function editedOf(attributeName: Attribute, value: string | PhoneNumber | PostalAddress | undefined): Edited {
  const record = typeof value === "object" ? value : {};
  const phone = record as PhoneNumber;
  const { line1 = "", line2, line3, city = "", state, country = "", zipCode } = record as Partial<PostalAddress>;
  return {
    attributeName,
    text: typeof value === "string" ? value : (phone.number ?? ""),
    phone: { areaCode: phone.areaCode ?? "", number: phone.number ?? "" },
    hasAreaCode: phone.areaCode !== undefined,
    address: { line1, line2: line2 ?? "", line3: line3 ?? "", city, state: state ?? "", country, zipCode: zipCode ?? "" },
  };
}

/** What the bank is told of a change. */
export function updateOf({ attributeName, text, phone, hasAreaCode, address }: Edited): ProfileUpdate {
  const { line1, line2, line3, city, country, zipCode: postalCode } = address;
  const values: Record<Attribute, ProfileUpdate["attr_value"]> = {
    EMAIL: text,
    PHONENO: hasAreaCode ? phone : text,
    FAXNO: hasAreaCode ? phone : text,
    ADDRESS: { line1, line2, line3, city, country, postalCode },
  };
  return { attr_name: attributeName, attr_value: values[attributeName] };
}
