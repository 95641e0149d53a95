import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { nls as generic } from "@/resources/nls/generic";
import type { ProfileConfiguration, ProfileDetails, ProfileEntry } from "./model";
import { nls } from "./user-profile-maintenance.texts";

const sections = [
  ["personalDetails", nls.personalInfo],
  ["contactDetails", nls.contactInfo],
] as const;

/** The details that a profile shows, each with whether it can be changed. */
export const detailRows = (configuration: ProfileConfiguration, details: ProfileDetails): SectionedRows =>
  sections.flatMap(([member, heading]) => [
    { heading },
    ...(configuration[member] ?? []).map(({ fieldName, editable }: ProfileEntry) => ({
      label: details[member].find(({ code }) => code === fieldName)?.description ?? fieldName,
      value: `${nls.modificationAllowed}: ${editable === "Y" ? generic.common.yes : generic.common.no}`,
    })),
  ]);
