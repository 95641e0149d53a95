/*
 * Builds the search and decision screens on which staff handle certificate requests. Enrolment and
 * removal share this code, and a CertificateRequestKind supplies what differs: texts, statuses and
 * whether a rejection needs a reason. A search reads its results through fetchRequests, and
 * opening a row hands that very object to the review screen, which shows it without reading it
 * again. The decision is sent to the bank, and its answer is shown on the confirm screen.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { dayOf, getDate } from "@/base-models/dates";
import { bidi, format, formatDate } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "./certificate-requests.texts";
import {
  type CertificateCriteria,
  type CertificateDecision,
  type CertificateRequest,
  type CertificateStatus,
  decide,
  fetchRequests,
} from "./model";

/** A kind of request by users: to enrol their certificate, or to remove it. */
interface CertificateRequestKind {
  /**
   * Used as the page heading, as the transaction name on the confirm screen and inside the
   * confirmation's own heading.
   */
  heading: string;
  /**
   * Label of the submit button, which sends the approved status.
   */
  authorize: string;
  /**
   * The decision form appears only for a request in this status. In any other status, just the
   * details are shown.
   */
  waiting: CertificateStatus;
  /**
   * Sent to the bank when the form is submitted, and also the key of the outcome messages.
   */
  approved: CertificateDecision;
  /**
   * Sent by the separate reject button. The decision is compared with it to find out whether a
   * reason applies.
   */
  rejected: CertificateDecision;
  /** True if a rejection requires a reason. The user can read it. */
  reasoned: boolean;
}

/**
 * Requests go from "I" to "A" or "R". As reasoned is true, the form has a field for the reason,
 * and "R" isn't sent without one.
 */
export const enrolment: CertificateRequestKind = {
  heading: nls.enrolment,
  authorize: nls.authorize,
  waiting: "I",
  approved: "A",
  rejected: "R",
  reasoned: true,
};
/**
 * Same flow with the "D" statuses. There is no field for a reason, and none is sent with "DR".
 */
export const deEnrolment: CertificateRequestKind = {
  heading: nls.deEnrolment,
  authorize: nls.deenrol,
  waiting: "DI",
  approved: "DA",
  rejected: "DR",
  reasoned: false,
};

/** Creates the screen on which staff search for requests of one kind. The search is initially set to pending ones. */
export function requestsPage(
  { heading, waiting, approved, rejected }: CertificateRequestKind,
  review: "review-digital-signature-enrol-admin" | "review-digital-signature-deenrol-admin",
) {
  // The texts cover the statuses of both kinds, so the options are cut down to the three of this
  // kind. For removals, "DI", "DA" and "DR" remain.
  const statuses = optionsOf(nls.statuses).filter(({ value }) => [waiting, approved, rejected].includes(value));
  return screen(
    ({ dashboard }: ComponentParams) => ({
      criteria: observable<CertificateCriteria>({ userId: "", status: waiting, fromDate: "", toDate: "" }),
      requests: reading(fetchRequests),
      // Results that are already there are read again, because a decision on the review screen may
      // have changed the status of a request in the list. Without a previous search there is no
      // value, and nothing is read here.
      opened() {
        dashboard.headerName = heading;
        if (this.requests.value) this.requests.retry();
      },
      // The review screen takes the request from its params, so the whole object must be passed,
      // not just the user id.
      view: (request: CertificateRequest) => dashboard.loadComponent(review, { request }),
    }),
    ({ criteria, requests, view }) => (
      <SearchPage
        label={nls.listOfUsers}
        criteria={criteria}
        results={requests}
        onOpen={view}
        columns={[
          { key: "digiSignDetailuserId", label: nls.userId },
          { key: "digiSignDetailRegistrationDate", label: nls.requestDate },
          { key: "digiSignDetailAuthorityName", label: nls.certissueAuthName },
          { key: "digiSignDetailSerialNumber", label: nls.certSerNumber },
          { key: "digiSignDetailIssueDate", label: nls.certIssuefrom },
          { key: "digiSignDetailExpiryDate", label: nls.certissuedto },
        ]}
      >
        <TextField label={nls.userId} autoCapitalize="none" {...field(criteria, "userId")} />
        <SelectField label={nls.status} required options={statuses} {...field(criteria, "status")} />
        <DateRange names={[nls.fromDate, nls.toDate]} from={field(criteria, "fromDate")} to={field(criteria, "toDate")} />
      </SearchPage>
    ),
  );
}

/** Creates the screen that shows one request. While it's pending, staff can approve or reject it. */
export const decisionPage = ({ heading, authorize, waiting, approved, rejected, reasoned }: CertificateRequestKind) =>
  screen(
    ({ dashboard, params: { request } }: ComponentParams<{ request: CertificateRequest }>) =>
      viewModel({
        request,
        rejectReason: "",
        // Sends the decision, then shows the bank's answer. The plain decide called inside is the
        // function imported from the model, not this method, which would need "this.".
        async decide(decision: CertificateDecision) {
          // The reason stays undefined unless this kind requires one and the decision is a
          // rejection. So "" can only mean that a required reason is missing: for enrolment, "R"
          // with a reason of two spaces gives "", while "A" gives undefined.
          const reason = reasoned && decision === rejected ? this.rejectReason.trim() : undefined;
          // The strict comparison lets undefined pass, so approvals and removals aren't held back.
          // On "", a message is shown and nothing is sent.
          if (reason === "") return showMessages(null, [nls.reasonMissing]);
          // If this call fails, the error leaves the method here, and the confirm screen isn't
          // loaded.
          const answer = await decide(request.digiSignDetailuserId, decision, reason);
          // The request object still has the status from before the decision, which is why rowsOf
          // leaves it out.
          const rows = [...rowsOf(request), { label: nls.rejectReason, value: reason }];
          const confirmation = { heading: format(nls.confirmation, { request: heading }) };
          // The messages are picked by decision, so approval and rejection of the same request are
          // reported in different words.
          const outcome = confirmParams(answer, { transactionName: heading, messages: nls.outcomes[decision], confirmation }, rows);
          await dashboard.loadComponent("confirm-screen", outcome);
        },
      }),
    (vm) => {
      // Shared by both results below: shown alone once the request is decided, or inside the form
      // while it's pending. The status row is added here because rowsOf doesn't have one.
      const details = (
        <PageSection>
          <Rows rows={[...rowsOf(vm.request), { label: nls.status, value: nls.statuses[vm.request.digiSignDetailStatus] }]} />
        </PageSection>
      );
      // On the enrolment screen, a request with "I" gets the form, while one with "A" or "R" is
      // only displayed. This keeps staff from deciding on it a second time from this page.
      if (vm.request.digiSignDetailStatus !== waiting) return details;
      return (
        <FormPage
          submit={authorize}
          onSubmit={() => vm.decide(approved)}
          onCancel={reasoned ? undefined : null}
          more={
            <CallButton variant="default" size="md" onClick={() => vm.decide(rejected)}>
              {nls.reject}
            </CallButton>
          }
        >
          {details}
          {reasoned && (
            <FormSection>
              <TextField label={nls.rejectReason} placeholder={nls.rejectReasonDesc} maxLength={200} {...field(vm, "rejectReason")} />
            </FormSection>
          )}
        </FormPage>
      );
    },
    { heading },
  );

/** Returns the certificate's expiry date, with a note if it has expired, as the bank doesn't accept it then. */
const expiryOf = ({ digiSignDetailExpiryDate: date }: CertificateRequest) =>
  dayOf(date) < getDate("ISO_DATE") ? bidi`${formatDate(date)} (${nls.expired})` : date;

/** Returns the details of a request without its status, as the confirm screen shows the status of the decision. */
const rowsOf = (request: CertificateRequest) => [
  { label: nls.userId, value: request.digiSignDetailuserId },
  { label: nls.certissueAuthName, value: request.digiSignDetailAuthorityName },
  { label: nls.certSerNumber, value: request.digiSignDetailSerialNumber },
  { label: nls.certIssuefrom, value: request.digiSignDetailIssueDate },
  { label: nls.certissuedto, value: expiryOf(request) },
  {
    label: request.digiSignDetailStatus.startsWith("D") ? nls.certificateAuthDetail : nls.certissueAuthDetail,
    value: request.digiSignDetailIssuerDN,
  },
  { label: nls.reviewReqDate, value: !request.digiSignDetailStatus.startsWith("D") && request.digiSignDetailRegistrationDate },
];
