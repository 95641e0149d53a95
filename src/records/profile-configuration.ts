import { fetchRecord } from "@/base-models/service-base";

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

export const profileConfiguration = { url: "profileConfig" } as const;

/** Nothing where nobody has said anything about it. */
export async function fetchProfileConfiguration(): Promise<ProfileConfiguration | null> {
  const held: Partial<ProfileConfiguration> | undefined = await fetchRecord("userProfileConfigDTO", profileConfiguration);
  const { personalDetails = [], contactDetails = [] } = held ?? {};
  return personalDetails.length || contactDetails.length ? { personalDetails, contactDetails } : null;
}
