/*
 * Lists the complaints of the chosen account, with expandable details and one action for each. The
 * account inquiry reads the list by the account's id and hands it to the table as `answer`. An
 * open complaint is closed in place, after which the list is read again; any other is passed to
 * the registration form, to be registered anew. The action is offered only if the customer can
 * open that form.
 */
import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Rows } from "@/framework/elements/api/display/rows";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { closeComplaint, fetchComplaint, fetchComplaintDetails } from "../model";
import { nls } from "../register-track-compliance.texts";

const { registerTrack: labels } = nls;

/** Shows a complaint's details, with the comment of customer support. */
function Details({ complaintRefNO }: { complaintRefNO: string }) {
  // Details are requested by reference number when this component is rendered, so the list itself
  // is shown without waiting for them.
  const details = useReading(() => fetchComplaintDetails(complaintRefNO));
  return (
    <Loaded reading={details}>
      {({ description, branchOffice, custSupportComment, closingDate }) => (
        <Rows
          rows={[
            { label: labels.description, value: description },
            { label: labels.branchOffice, value: branchOffice },
            { label: labels.custSupportComment, value: custSupportComment },
            { label: labels.closingDate, value: closingDate },
          ]}
        />
      )}
    </Loaded>
  );
}

/**
 * The dashboard comes as a second argument because reopening leaves this screen, whereas closing
 * needs only `refresh`.
 */
export default accountInquiry(
  { heading: labels.cardHeading, read: ({ id }) => fetchComplaint(id.value) },
  ({ account, answer, refresh }, dashboard) => (
    <>
      <Table
        label={labels.cardHeading}
        rows={answer}
        columns={[
          { key: "complaintRefNO", label: labels.complaintNumber },
          { key: "nature", label: labels.natureOfComplaint },
          { key: "subject", label: labels.subject },
          { key: "date", label: labels.date },
          {
            key: "status",
            label: labels.status,
            // Only OPEN is tested, here and for the action: any other status gets the neutral
            // badge and can be reopened. The label is looked up by the status itself, so a new
            // status also needs an entry in `statuses`.
            value: ({ status }) => <StatusBadge kind={status === "OPEN" ? "waiting" : "neutral"}>{labels.statuses[status]}</StatusBadge>,
          },
        ]}
        details={({ complaintRefNO }) => <Details complaintRefNO={complaintRefNO} />}
        actions={(complaint) => [
          canOpen("create-register-request") &&
            (complaint.status === "OPEN"
              ? {
                  label: labels.close,
                  question: labels.closeQuestion,
                  // The list is read again only after the bank has answered, since an earlier
                  // reading could still show the complaint as open. If closing fails, `refresh` is
                  // skipped and the returned promise rejects.
                  onClick: () => closeComplaint(complaint.complaintRefNO).then(refresh),
                }
              : {
                  label: labels.reOpen,
                  // Passes the whole complaint rather than its number, so that the form can be
                  // filled with the previous details.
                  onClick: () => dashboard.loadComponent("create-register-request", { id: account.id, complaint }),
                }),
        ]}
      />
      <ScreenButton mt="lg" size="md" to="create-register-request" params={{ id: account.id }}>
        {labels.regNewComplaint}
      </ScreenButton>
    </>
  ),
);
