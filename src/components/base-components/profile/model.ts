import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { PostalAddress } from "@/records/locations";

/** The details that users can change themselves, by the bank's names for them. */
export type Attribute = "EMAIL" | "PHONENO" | "FAXNO" | "ADDRESS";

export interface PhoneNumber {
  areaCode?: string;
  number?: string;
}

export interface ContactPoint {
  contactType: string;
  phone?: PhoneNumber;
}

export const fetchContactInfo = (partyId: string): Promise<ContactPoint[]> =>
  fetchOnlyList({ url: "parties/{partyId}/contactPoints" }, { partyId });

/** A change of one contact detail. A phone number is sent as a string if the bank doesn't store its area code separately. */
export interface ProfileUpdate {
  attr_name: Attribute;
  attr_value: string | PhoneNumber | (Omit<PostalAddress, "state" | "zipCode"> & { postalCode: string });
}

export const updateUserProfile = (body: ProfileUpdate): Promise<Answer> => baseService.update({ url: "me/party", body });

export const downloadPartyDetails = (): Promise<void> => baseService.downloadFile({ url: "me/party?media=text/csv&mediaFormat=csv" });
