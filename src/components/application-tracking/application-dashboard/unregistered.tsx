/*
 * Reads the submission's applicants and shows an invitation form for each one who has no party ID
 * or was already invited. The list is made observable, and each form gets the whole list along
 * with its own applicant, so changes to an applicant can be tracked across the forms.
 */
import { observable } from "mobx";
import { useMemo } from "react";
import { Invite } from "@/components/origination/user-creation/invite";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { fetchApplicants } from "@/records/applications";
import type { Tracked } from "../tracked";

/** Forms that send a link to the applicants who haven't registered or agreed yet. The link can be sent again. */
export const Unregistered = ({ tracked: { submissionId, settings } }: { tracked: Tracked }) => {
  const reading = useReading(async () => observable(await fetchApplicants(submissionId)));
  // Stays the same object between renders until the submission changes.
  const submissionKey = useMemo(() => ({ value: submissionId, displayValue: submissionId }), [submissionId]);
  return (
    <Loaded reading={reading}>
      {(applicants) =>
        applicants
          .filter(({ partyId, invited }) => !partyId || invited)
          .map((applicant) => (
            <Invite
              key={applicant.applicantId}
              application={{ applicants, submissionKey, settings: settings.persons ?? {} }}
              applicant={applicant}
              awaited
            />
          ))
      }
    </Loaded>
  );
};
