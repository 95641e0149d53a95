import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { Ownership } from "@/records/applications";
import { nls as origination } from "@/resources/nls/origination-generic";
import type { Application } from "./application";

/** The future owners of what the loan is for: one of the applicants, or all of them. */
export interface Owners {
  joint: boolean;
  /** The owner's ID, if there is only one. */
  applicantId: string;
}

const nameOf = (applicant: { firstName: string; lastName: string }) => format(origination.common.name, applicant);

/** Returns the IDs of all applicants. A step's `owners` depend on them, as applicants who are removed can't be owners. */
export const possibleOwners = ({ applicants }: Application): string[] => applicants.map(({ applicantId }) => applicantId);

/** True if all owners that the bank has stored are still applicants. */
export const areOwners = (application: Application, held: readonly Ownership[] = []): boolean =>
  held.every(({ partyId }) => possibleOwners(application).includes(partyId));

export function ownersOf(application: Application, held: readonly Ownership[] = []): Owners {
  const possible = possibleOwners(application);
  const [first] = held.filter(({ partyId }) => possible.includes(partyId));
  const only = possible.length === 1 ? possible[0]! : "";
  return { joint: possible.length > 1 && held.length > 1, applicantId: first?.partyId ?? only };
}

export const ownershipOf = ({ applicants }: Application, { joint, applicantId }: Owners): Ownership[] =>
  applicants
    .filter((applicant) => joint || applicant.applicantId === applicantId)
    .map((applicant) => ({ partyName: nameOf(applicant), partyId: applicant.applicantId }));

interface Props {
  owners: Owners;
  application: Application;
  labels: { ownershipType: string; single: string; joint: string; owner: string };
}

/** Asks who will be the owner. Shows nothing if only one person applies. */
export const OwnersFields = observer(({ owners, application, labels }: Props) => {
  const { applicants } = application;
  if (applicants.length < 2) return null;
  return (
    <>
      <RadioField
        label={labels.ownershipType}
        options={[
          { value: false, label: labels.single },
          { value: true, label: labels.joint },
        ]}
        {...field(owners, "joint")}
      />
      {!owners.joint && (
        <SelectField
          label={labels.owner}
          options={applicants.map((applicant) => ({ value: applicant.applicantId, label: nameOf(applicant) }))}
          required
          {...field(owners, "applicantId")}
        />
      )}
    </>
  );
});
