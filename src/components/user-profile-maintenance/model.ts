import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";

export interface ProfileEntry {
  fieldName: string;
  determinantValue: string;
  displayValue: "Y" | "N";
  editable: "Y" | "N";
}

/** What users see of themselves in their profile, and what of it they may change. */
export interface ProfileConfiguration {
  personalDetails: ProfileEntry[];
  contactDetails?: ProfileEntry[];
}

export const profile = { url: "profileConfig" } as const;

/** Nothing where nobody has said anything about it. */
export async function fetchUserProfileMaintenance(): Promise<ProfileConfiguration | null> {
  const held: ProfileConfiguration | undefined = await fetchRecord("userProfileConfigDTO", profile);
  const { personalDetails = [], contactDetails = [] } = held ?? {};
  return personalDetails.length || contactDetails.length ? { personalDetails, contactDetails } : null;
}

export interface ProfileDetails {
  personalDetails: readonly Enumerated[];
  contactDetails: readonly Enumerated[];
}

/** The details that there are. */
export const fetchDetails = async (): Promise<ProfileDetails> => {
  const [personalDetails, contactDetails] = await Promise.all([enumeration("identificationType"), enumeration("contactPoint")]);
  return { personalDetails, contactDetails };
};

export const saveProfileMaintenance = (configuration: ProfileConfiguration, isNew: boolean): Promise<Answer> =>
  (isNew ? baseService.add : baseService.update)({ ...profile, body: configuration });
