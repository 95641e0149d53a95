import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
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

interface Configured {
  fieldName: string;
  editable: string;
}

/** Which details the bank shows to its users, and which of them they may change. */
export interface ProfileConfiguration {
  personalDetails?: Configured[];
  contactDetails?: Configured[];
}

export const fetchContactInfo = (partyId: string): Promise<ContactPoint[]> =>
  fetchOnlyList({ url: "parties/{partyId}/contactPoints" }, { partyId });

export const fetchAddressInfo = (): Promise<{ type: string; postalAddress: PostalAddress }[]> =>
  fetchList("partyAddressDTO", { url: "parties/me/addresses" });

export const fetchProfileConfig = async (): Promise<ProfileConfiguration> => {
  const held: ProfileConfiguration | undefined = await fetchRecord("userProfileConfigDTO", { url: "profileConfig" });
  return held ?? {};
};

export const updateUserProfile = (data: string): Promise<Answer> => baseService.update({ url: "me/party", data });

export const downloadPartyDetails = (userType: string): Promise<void> =>
  baseService.downloadFile({ url: "me/{userType}?media=text/csv&mediaFormat=csv" }, { userType });
