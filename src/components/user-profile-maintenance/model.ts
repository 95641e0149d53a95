import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type ProfileConfiguration, profileConfiguration } from "@/records/profile-configuration";

export interface ProfileDetails {
  personalDetails: readonly Enumerated[];
  contactDetails: readonly Enumerated[];
}

/** Reads all details that a profile can show. */
export const fetchDetails = async (): Promise<ProfileDetails> => {
  const [personalDetails, contactDetails] = await Promise.all([enumeration("identificationType"), enumeration("contactPoint")]);
  return { personalDetails, contactDetails };
};

export const saveProfileMaintenance = (configuration: ProfileConfiguration, isNew: boolean): Promise<Answer> =>
  (isNew ? baseService.add : baseService.update)({ ...profileConfiguration, body: configuration });
