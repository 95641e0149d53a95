import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { PostalAddress } from "@/records/locations";

/** What users may change of themselves, by the bank's names. */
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

/** The number goes without its area code where the bank keeps none. */
export interface ProfileUpdate {
  attr_name: Attribute;
  attr_value: string | PhoneNumber | (Omit<PostalAddress, "state" | "zipCode"> & { postalCode: string });
}

export const updateUserProfile = (body: ProfileUpdate): Promise<Answer> => baseService.update({ url: "me/party", body });

export const downloadPartyDetails = (): Promise<void> => baseService.downloadFile({ url: "me/party?media=text/csv&mediaFormat=csv" });
