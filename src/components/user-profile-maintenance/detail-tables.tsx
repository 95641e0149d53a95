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

/** Says that the settings apply to all users. */
export const forWhom = [{ label: nls.userType, value: nls.everybody }];

/** Returns the details that are offered, followed by those that are no longer offered but still in the configuration. */
export const detailsWith = (offered: readonly Enumerated[], entries: readonly ProfileEntry[] = []): readonly Enumerated[] => [
  ...offered,
  ...entries
    .filter(({ fieldName }) => !offered.some(({ code }) => code === fieldName))
    .map(({ fieldName }) => ({ code: fieldName, description: asWithdrawn(fieldName) })),
];

/** Shows for each detail whether users see it in their profile, and whether they can change it there. */
export const DetailTables = ({ configuration, details }: { configuration: ProfileConfiguration; details: ProfileDetails }) =>
  sections.map(([member, heading]) => (
    <PageSection key={member} heading={heading}>
      <Table
        label={bidi`${nls.userProfileTable}, ${heading}`}
        // Each row contains its entry, so that a review can show the earlier one.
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
