/*
 * Shows submitted applications and drafts in two tables, or one empty state with a button to the
 * home page if there are neither. If just one list has entries, both tables appear and the empty
 * one shows its own text. Opening a row differs between them: a submitted application is handed to
 * the parent through `onOpen`, while a draft goes to `resume`, which leaves the page.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { goHome } from "@/components/origination/leave";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { nls as origination } from "@/resources/nls/origination-generic";
import { statusText } from "@/resources/nls/submission-status";
import { type Applications, type Followed, resume } from "./model";
import { nls } from "./texts";

interface Props {
  /**
   * Both lists have to be present, even if empty, as their lengths are read without a check.
   */
  applications: Applications;
  onOpen: (application: Followed) => void;
}

/** The applications that the user has submitted, and the drafts that can be continued. */
export const ApplicationList = observer(({ applications: { drafts, submitted }, onOpen }: Props) =>
  drafts.length || submitted.length ? (
    <>
      <PageSection heading={nls.submittedApplications}>
        <Table
          label={nls.submittedApplications}
          rows={submitted}
          empty={nls.noApplicationsSubmitted}
          columns={[
            { key: "productGroupName", label: nls.applicationType },
            { key: "applicationId", label: nls.applicationId },
            { key: "submittedOn", label: nls.submittedOn },
            { key: "submissionStatus", label: nls.status, value: ({ submissionStatus }) => statusText(submissionStatus) },
            {
              key: "progress",
              label: nls.completed,
              // Tests for undefined because 0 is a valid progress: it gives "0%", whereas a plain
              // truth test would treat it as unknown. Without a known progress, the value is false
              // instead of a text.
              value: ({ progress }) => progress !== undefined && format(nls.progress, { progress }),
            },
          ]}
          onOpen={onOpen}
        />
      </PageSection>
      <PageSection heading={nls.draftApplications}>
        <Table
          label={nls.draftApplications}
          rows={drafts}
          empty={nls.noApplicationsInDraft}
          columns={[
            { key: "productGroupName", label: nls.applicationType },
            { key: "submissionId", label: nls.submissionId },
          ]}
          onOpen={resume}
        />
      </PageSection>
    </>
  ) : (
    <EmptyState title={nls.noApplications}>
      <Button onClick={() => goHome("signed in")}>{origination.common.homepage}</Button>
    </EmptyState>
  ),
);
