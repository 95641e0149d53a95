import { fetchRecord } from "@/base-models/service-base";

export interface ProfileEntry {
  fieldName: string;
  determinantValue: string;
  displayValue: "Y" | "N";
  editable: "Y" | "N";
}

/** The details that users see in their profile, and which of them they can change. */
export interface ProfileConfiguration {
  personalDetails: ProfileEntry[];
  contactDetails?: ProfileEntry[];
}

export const profileConfiguration = { url: "profileConfig" } as const;

/** Reads which details users see in their profile. The lists are empty or missing if nothing has been configured yet. */
export async function fetchProfileConfiguration(): Promise<ProfileConfiguration | null> {
  const held: Partial<ProfileConfiguration> | undefined = await fetchRecord("userProfileConfigDTO", profileConfiguration);
  const { personalDetails = [], contactDetails = [] } = held ?? {};
  return personalDetails.length || contactDetails.length ? { personalDetails, contactDetails } : null;
}
