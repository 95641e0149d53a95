import { yesOrNo } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import type { ProfileConfiguration, ProfileEntry } from "@/records/profile-configuration";
import type { ProfileDetails } from "./model";
import { nls } from "./user-profile-maintenance.texts";

export const sections = [
  ["personalDetails", nls.personalInfo],
  ["contactDetails", nls.contactInfo],
] as const;

/** The details that there are, each with whether a profile shows it and whether it can be changed there. */
export const DetailTables = ({ configuration, details }: { configuration: ProfileConfiguration; details: ProfileDetails }) =>
  sections.map(([member, heading]) => {
    const entryOf = (name: string) => configuration[member]?.find(({ fieldName }: ProfileEntry) => fieldName === name);
    return (
      <PageSection key={member} heading={heading}>
        <Table
          label={`${nls.userProfileTable}, ${heading}`}
          rows={details[member]}
          columns={[
            { key: "description", label: nls.userDetails },
            { key: "shown", label: nls.details, value: ({ code }) => yesOrNo(!!entryOf(code)) },
            { key: "editable", label: nls.modificationAllowed, value: ({ code }) => yesOrNo(entryOf(code)?.editable === "Y") },
          ]}
        />
      </PageSection>
    );
  });
