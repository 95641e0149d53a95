/*
 * Shows one raised request with its details and progress and, while its status is "PE", a form to
 * approve or reject it. The view model that is passed in holds the decision, the remarks and
 * whether the question is open, so the component keeps none of these itself. Submitting calls
 * `vm.ask`, and the question's yes runs `process`.
 */
import { Button, Timeline } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format, formatDate } from "@/framework/base-models/formatters";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Question } from "@/framework/elements/api/display/question";
import { Rows } from "@/framework/elements/api/display/rows";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "@/resources/nls/service-requests-configuration";
import { askedRows } from "../asked";
import type { RaisedRequest } from "../model";
import type { requestProcessing } from "./view-model";

const { serviceRequest: labels } = nls;
const { trainStatusAdmin: train } = labels;

/**
 * `labels.status` also holds the heading of the progress section under `status`, so the four codes
 * are listed here by name.
 */
export const statuses = optionsOf(labels.status, ["PE", "CO", "CA", "RE"]);

const decisions = [
  { value: "CO", label: labels.approve },
  { value: "RE", label: labels.reject },
] as const;

/** How far a request has come. */
function Progress({ request }: { request: RaisedRequest }) {
  const { status, creationDate, createdBy, updatedDate, updatedBy, note } = request;
  // Any status but "PE" counts as finished, which moves the timeline from step 0 to step 1 and
  // shows who updated the request and when.
  const done = status !== "PE";
  // The second title depends on the status: "CO" and "RE" have their own texts in `train`, another
  // finished status such as "CA" takes its text from `labels.status`, and an open request shows
  // `train.complete`.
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

interface Props {
  /**
   * Derived from the function that builds the model, so the props follow its changes. The import
   * is for types alone and adds nothing at run time.
   */
  vm: ReturnType<typeof requestProcessing>;
  request: RaisedRequest;
}

/** A request with its progress, and the decision about it while it is open. */
export const RequestDetails = observer(({ vm, request }: Props) => {
  // This hook has to stay above the early return for finished requests, because React needs the
  // same hooks in the same order on each render.
  const [process] = useCall(vm.process);
  // Both branches below show these facts. The customer's details from `askedRows` follow the fixed
  // rows.
  const facts = (
    <>
      <PageSection>
        <Rows
          rows={[
            { label: labels.refnumber, value: request.serviceId },
            { label: labels.requesttype, value: vm.nameOf(request) },
            { label: labels.requestedby, value: request.createdBy },
            { label: labels.partyname, value: request.partyId },
            { label: labels.severity, value: request.priorityType },
            ...askedRows(request),
          ]}
        />
      </PageSection>
      <PageSection heading={labels.status.status}>
        <Progress request={request} />
      </PageSection>
    </>
  );
  // Showing null instead of a request leaves the details.
  const back = () => vm.show(null);
  // A finished request gets the facts and a back button, but no form.
  if (request.status !== "PE")
    return (
      <>
        {facts}
        <Button mt="lg" size="md" variant="subtle" onClick={back}>
          {generic.common.back}
        </Button>
      </>
    );
  // The question appears while `vm.asking` is true, and its title and text follow the decision.
  // Closing it calls `vm.keep`.
  return (
    <FormPage onSubmit={vm.ask} onBack={back}>
      {facts}
      <FormSection>
        <RadioField label={train.complete} options={decisions} {...field(vm, "decision")} />
        <CommentBox label={labels.batchProcessApprovals.remarks} required={labels.messages.remarks} {...field(vm, "remarks")} />
      </FormSection>
      <p>{nls.buildFormData}</p>
      {vm.asking && (
        <Question
          title={vm.decision === "CO" ? labels.approve : labels.reject}
          text={vm.decision === "CO" ? nls.areYouSurePopUpText : nls.areYouSurePopUpText2}
          onYes={process}
          onClose={vm.keep}
        />
      )}
    </FormPage>
  );
});
