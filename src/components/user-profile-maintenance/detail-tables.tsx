import type { Enumerated } from "@/base-models/calls/enumeration";
import { bidi } from "@/base-models/formatters";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { asWithdrawn } from "@/framework/elements/api/fields/kept";
import type { ProfileConfiguration, ProfileEntry } from "@/records/profile-configuration";
import type { ProfileDetails } from "./model";
import { nls } from "./user-profile-maintenance.texts";

export const sections = [
  ["personalDetails", nls.personalInfo],
  ["contactDetails", nls.contactInfo],
] as const;

/** One setting holds for the profiles of all. */
export const forWhom = [{ label: nls.userType, value: nls.everybody }];

/** The details that there are, and those that a profile has though they aren't among these any more. */
export const detailsWith = (offered: readonly Enumerated[], entries: readonly ProfileEntry[] = []): readonly Enumerated[] => [
  ...offered,
  ...entries
    .filter(({ fieldName }) => !offered.some(({ code }) => code === fieldName))
    .map(({ fieldName }) => ({ code: fieldName, description: asWithdrawn(fieldName) })),
];

/** The details that there are, each with whether a profile shows it and whether it can be changed there. */
export const DetailTables = ({ configuration, details }: { configuration: ProfileConfiguration; details: ProfileDetails }) =>
  sections.map(([member, heading]) => (
    <PageSection key={member} heading={heading}>
      <Table
        label={bidi`${nls.userProfileTable}, ${heading}`}
        // Each row holds its entry, by which a review tells what it was.
        rows={detailsWith(details[member], configuration[member]).map(({ code, description }) => ({
          description,
          entry: configuration[member]?.find(({ fieldName }: ProfileEntry) => fieldName === code),
        }))}
        columns={[
          { key: "description", label: nls.userDetails },
          { key: "shown", label: nls.details, value: ({ entry }) => yesOrNo(!!entry) },
          { key: "editable", label: nls.modificationAllowed, value: ({ entry }) => yesOrNo(entry?.editable === "Y") },
        ]}
      />
    </PageSection>
  ));
