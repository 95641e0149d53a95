import { Checkbox } from "@mantine/core";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { bidi, withLabel } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { flow } from "@/framework/elements/api/forms/flow";
import {
  fetchProfileConfiguration,
  type ProfileConfiguration,
  type ProfileEntry,
  profileConfiguration,
} from "@/records/profile-configuration";
import { nls as generic } from "@/resources/nls/generic";
import { DetailTables, detailsWith, forWhom, sections } from "../detail-tables";
import { fetchDetails, type ProfileDetails, saveProfileMaintenance } from "../model";
import { nls } from "../user-profile-maintenance.texts";

interface Params {
  known: ProfileConfiguration | null;
  details: ProfileDetails;
}

const namesOf = (entries: ProfileEntry[] = []) => entries.map(({ fieldName }) => fieldName);

const entriesOf = (shown: string[], changeable: string[], known: readonly ProfileEntry[] = []): ProfileEntry[] =>
  shown.map((name) => ({
    determinantValue: name,
    ...known.find(({ fieldName }) => fieldName === name),
    fieldName: name,
    displayValue: "Y",
    editable: changeable.includes(name) ? "Y" : "N",
  }));

/** Sets what users see in their profile, and what they can change there. */
export default flow({
  transactionName: nls.userProfileMaintenance,
  banner: nls.reviewHeader,
  read: () => async () => ({ known: await fetchProfileConfiguration() }),
  initialValues: ({ known, details }: Params) => ({
    known,
    details,
    personalDetails: namesOf(known?.personalDetails),
    contactDetails: namesOf(known?.contactDetails),
    /** The details that users can change. Only contact details, as changes to personal details need proof at a branch. */
    changeable: namesOf((known?.contactDetails ?? []).filter(({ editable }) => editable === "Y")),
  }),
  endpoint: () => [profileConfiguration],
  fields: (entered) => (
    <>
      <PageSection>
        <Rows rows={forWhom} />
      </PageSection>
      {sections.map(([member, heading]) => {
        const tick = (label: string, into: typeof member | "changeable", possible: (name: string) => boolean) => ({
          key: into,
          label,
          value: ({ code, description }: Enumerated) => (
            <Checkbox
              aria-label={withLabel(label, description)}
              checked={entered[into].includes(code)}
              disabled={!possible(code)}
              onChange={({ currentTarget: { checked } }) => {
                entered[into] = checked ? [...entered[into], code] : entered[into].filter((name) => name !== code);
                // Users can't change what they don't see.
                if (into === member && !checked) entered.changeable = entered.changeable.filter((name) => name !== code);
              }}
            />
          ),
        });
        return (
          <PageSection key={member} heading={heading}>
            <Table
              label={bidi`${nls.userProfileTable}, ${heading}`}
              rows={detailsWith(entered.details[member], entered.known?.[member])}
              columns={[
                { key: "description", label: nls.userDetails },
                tick(nls.details, member, () => true),
                tick(nls.modificationAllowed, "changeable", (name) => member === "contactDetails" && entered.contactDetails.includes(name)),
              ]}
            />
          </PageSection>
        );
      })}
    </>
  ),
  request: ({ known, changeable, ...shown }): ProfileConfiguration => ({
    personalDetails: entriesOf(shown.personalDetails, changeable, known?.personalDetails),
    contactDetails: entriesOf(shown.contactDetails, changeable, known?.contactDetails),
  }),
  isNew: ({ known }) => !known,
  reviewData: async () => ({ details: await fetchDetails() }),
  before: fetchProfileConfiguration,
  rows: () => forWhom,
  details: (configuration, { details }) => <DetailTables configuration={configuration} details={details} />,
  reviewHeading: nls.review,
  buttons: { review: generic.common.save },
  send: (configuration, { isNew }) => saveProfileMaintenance(configuration, !!isNew),
});
