/*
 * Shows a service request that the surrounding screen passes in and lets the user approve or
 * reject it while it is open. The data takes one path: the fields fill `decision` and `remarks`,
 * submitting opens a dialog through `ask`, and its confirmation runs `process`, which sends the
 * decision and moves on to the confirm screen. `keep` closes the dialog and leaves the entries as
 * they are.
 */
import { Button, Timeline } from "@mantine/core";
import { format, formatDate } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { ConfirmDialog } from "@/framework/elements/api/display/confirm-dialog";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { RaisedServiceRequest, ServiceRequestStatus } from "@/records/service-requests";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "@/resources/nls/service-requests-configuration";
import { askedRows } from "../asked";
import { type RequestProcessing, severities } from "./view-model";

const { serviceRequest: labels } = nls;
const { trainStatusAdmin: train } = labels;

/**
 * `as const` keeps the values as the literal types "CO" and "RE", which are the ones that
 * `decision` accepts.
 */
const decisions = [
  { value: "CO", label: labels.approve },
  { value: "RE", label: labels.reject },
] as const;

/** The progress of a service request. */
function RequestProgress({ request }: { request: RaisedServiceRequest }) {
  const { status, creationDate, createdBy, updatedDate, updatedBy, note } = request;
  // An open request stands at step 0 of the timeline. All other statuses count as done and stand
  // at step 1.
  const done = status !== "PE";
  // For "CO" and "RE" the second step is named by `train`, for another finished status such as
  // "CA" by `labels.status`. The note gets a line if there is one.
  return (
    <Timeline active={done ? 1 : 0} bulletSize={18} lineWidth={2}>
      <Timeline.Item title={train.PE}>
        {format(train.creationDate, { creationDate: formatDate(creationDate) })}
        <br />
        {format(train.createdBy, { createdBy })}
      </Timeline.Item>
      <Timeline.Item title={status === "CO" || status === "RE" ? train[status] : done ? labels.status[status] : train.complete}>
        {done && (
          <>
            {format(train.lastUpdatedDate, { updatedDate: formatDate(updatedDate) })}
            <br />
            {format(train.updatedBy, { updatedBy })}
            <br />
            {note && format(train.note, { note })}
          </>
        )}
      </Timeline.Item>
    </Timeline>
  );
}

/**
 * Shared by the update and by `PendingApproval`, so that both name the same endpoint. The ID is
 * passed separately to fill the placeholder.
 */
const oneRequest = { url: "servicerequest/{serviceId}" } as const;

/**
 * Sends just the new status and the note; the ID goes into the address, not into the body.
 */
const updateStatus = (serviceId: string, status: ServiceRequestStatus, note: string): Promise<Answer> =>
  baseService.patch({ ...oneRequest, body: { status, note } }, { serviceId });

/**
 * The name is worked out once, with `nameOf` from the surrounding screen's model. The decision
 * starts as "CO", so the user approves unless they choose otherwise, and the cast lets the field
 * change it to "RE".
 */
const details = ({
  params: { request },
  rootModel: { nameOf },
  dashboard,
}: ComponentParams<{ request: RaisedServiceRequest }, RequestProcessing>) =>
  viewModel({
    request,
    name: nameOf(request),
    decision: "CO" as "CO" | "RE",
    remarks: "",
    /** True while the user is asked to confirm the decision. */
    asking: false,

    // Submitting the form ends here: it opens the dialog and sends nothing yet.
    ask() {
      this.asking = true;
    },
    keep() {
      this.asking = false;
    },
    // Runs when the user confirms the dialog. It is passed on without its object, so its use of
    // `this` relies on `viewModel` to bind it.
    async process() {
      // If the update fails, the error leaves the method here and the confirm screen isn't loaded.
      const answer = await updateStatus(request.serviceId, this.decision, this.remarks);
      // Repeats for the confirm screen what was decided: with the decision "RE", the third row
      // shows `train.RE`, followed by the remarks as entered.
      const rows = [
        { label: labels.refnumber, value: request.serviceId },
        { label: labels.requesttype, value: this.name },
        { label: train.complete, value: train[this.decision] },
        { label: labels.batchProcessApprovals.remarks, value: this.remarks },
      ];
      await dashboard.loadComponent("confirm-screen", confirmParams(answer, { transactionName: labels.header }, rows));
    },
  });

/** A service request with its progress. While the request is open, the user can decide on it. */
export default screen(
  details,
  (vm, dashboard) => {
    const { request } = vm;
    // Built once for both branches below, so open and finished requests show the same facts.
    const facts = (
      <>
        <PageSection>
          <Rows
            rows={[
              { label: labels.refnumber, value: request.serviceId },
              { label: labels.requesttype, value: vm.name },
              { label: labels.requestedby, value: request.createdBy },
              { label: labels.partyname, value: request.partyId },
              { label: labels.severity, value: request.priorityType, options: severities },
              ...askedRows(request),
            ]}
          />
        </PageSection>
        <PageSection heading={labels.status.status}>
          <RequestProgress request={request} />
        </PageSection>
      </>
    );
    const back = dashboard.hideDetails;
    // A finished request can't be decided again, so it is shown without the form and with a back
    // button alone.
    if (request.status !== "PE")
      return (
        <>
          {facts}
          <Button mt="lg" size="md" variant="subtle" onClick={back}>
            {generic.common.back}
          </Button>
        </>
      );
    // `sendsNothing` fits because submitting merely opens the dialog. A rejection gets its own
    // button text and is marked as `final`, while an approval leaves both to the dialog's
    // defaults.
    return (
      <FormPage sendsNothing onSubmit={vm.ask} onBack={back}>
        <PendingApproval endpoint={[oneRequest, { serviceId: request.serviceId }]} />
        {facts}
        <FormSection>
          <RadioField label={train.complete} options={decisions} {...field(vm, "decision")} />
          <CommentBox label={labels.batchProcessApprovals.remarks} required={labels.messages.remarks} {...field(vm, "remarks")} />
        </FormSection>
        <p>{nls.buildFormData}</p>
        {vm.asking && (
          <ConfirmDialog
            {...(vm.decision === "CO"
              ? { title: labels.approve, text: nls.areYouSurePopUpText }
              : { title: labels.reject, text: nls.areYouSurePopUpText2, yes: labels.reject, final: true })}
            onYes={vm.process}
            onClose={vm.keep}
          />
        )}
      </FormPage>
    );
  },
  { heading: labels.detailHeader },
);
