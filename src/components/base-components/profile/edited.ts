/*
 * Turns a stored contact detail into a form without gaps that inputs can be bound to, and turns
 * that form back into the body of an update. The two functions are a pair: the first notes whether
 * the phone number came with an area code, and the second uses that note to send the number in the
 * same shape.
 */
import type { PostalAddress } from "@/records/locations";
import type { Attribute, PhoneNumber, ProfileUpdate } from "./model";

/** A contact detail that is being changed. The attribute decides which of the other members are used. */
export interface Edited {
  attributeName: Attribute;
  text: string;
  phone: Required<PhoneNumber>;
  /** True if the bank stores the area code separately. */
  hasAreaCode: boolean;
  address: { line1: string; line2: string; line3: string; city: string; state: string; country: string; zipCode: string };
}

export function editedOf(attributeName: Attribute, value: string | PhoneNumber | PostalAddress | undefined): Edited {
  // Destructuring undefined would throw, so anything but an object is read as an empty record and
  // yields the defaults.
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

/** Returns the change to send. */
export function updateOf({ attributeName, text, phone, hasAreaCode, address }: Edited): ProfileUpdate {
  // The update has no member for the state, and calls the zip code postalCode.
  const { line1, line2, line3, city, country, zipCode: postalCode } = address;
  // All four values are built, but only the one for the attribute is sent.
  const values: Record<Attribute, ProfileUpdate["attr_value"]> = {
    EMAIL: text,
    PHONENO: hasAreaCode ? phone : text,
    FAXNO: hasAreaCode ? phone : text,
    ADDRESS: { line1, line2, line3, city, country, postalCode },
  };
  return { attr_name: attributeName, attr_value: values[attributeName] };
}
