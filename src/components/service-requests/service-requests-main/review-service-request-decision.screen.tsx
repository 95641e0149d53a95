/*
 * Shows the approver a maker's decision together with the request that it concerns. The stored
 * data holds just the request's ID, the new status and a note, so the request is searched by this
 * ID and its name is found with the help of the definitions. The rows then combine both sources,
 * with the customer's details above the decision.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchServiceRequestDefinitions, serviceRequestName } from "@/records/service-requests";
import { nls } from "@/resources/nls/service-requests-configuration";
import { askedRows } from "../asked";
import { search, severities } from "./view-model";

const { serviceRequest: labels } = nls;

/**
 * `status` is limited to two codes because it is used as a key of `labels.trainStatusAdmin`.
 */
interface Params {
  /** The decision of a maker among the bank's staff, and the ID of the request. */
  data: { serviceId: string; status: "CO" | "RE"; note: string };
  mode?: "approval";
}

const decision = ({ params: { data } }: ComponentParams<Params>) =>
  viewModel({
    data,
    request: reading(async () => {
      // Both calls start together to save time. The search returns a list, from which the first
      // entry is taken; if the search fails, the whole reading fails.
      const [[request], definitions] = await Promise.all([
        search({ serviceId: data.serviceId }),
        unlessLate(fetchServiceRequestDefinitions),
      ]);
      // If the search finds nothing, this returns undefined. The review then still shows the ID,
      // the decision and the remarks from `data`, while the rows taken from `known` stay without a
      // value.
      return request && { ...request, name: serviceRequestName(request, definitions) };
    }),
  });

/** The review of a decision on a customer's request, for the approver among the bank's staff. */
export default screen(
  decision,
  ({ data, request }) => (
    <Loaded reading={request}>
      {(known) => (
        <Review
          transactionName={labels.header}
          rows={[
            { label: labels.refnumber, value: data.serviceId },
            { label: labels.requesttype, value: known?.name },
            { label: labels.requestedby, value: known?.createdBy },
            { label: labels.partyname, value: known?.partyId },
            { label: labels.date, value: known?.creationDate },
            { label: labels.severity, value: known?.priorityType, options: severities },
            ...(known ? askedRows(known) : []),
            { heading: labels.header }, // separates the customer's remarks from those of the staff
            { label: labels.trainStatusAdmin.complete, value: labels.trainStatusAdmin[data.status] },
            { label: labels.batchProcessApprovals.remarks, value: data.note },
          ]}
        />
      )}
    </Loaded>
  ),
  { reads: "request" },
);
