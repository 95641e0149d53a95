/*
 * Shows service requests in a table, each with a coloured badge for its status. The rows come from
 * a single reading, which the screen names in `reads`. A list in `partyData` takes precedence, and
 * the bank is asked only if that list is null or undefined. An empty list that was passed in
 * therefore stays empty and causes no fetch.
 */
import { reading } from "@/base-models/calls/reading";
import { DateBox } from "@/framework/elements/api/display/date-box";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchServiceRequests, type NamedServiceRequest, type ServiceRequestStatus } from "@/records/service-requests";
import { nls } from "@/resources/nls/service-request-list";
import { nls as configuration } from "@/resources/nls/service-requests-configuration";

const { serviceRequest: labels } = nls;

/**
 * `as const` keeps the values as literals, so that they fit the badge's `kind`. A new status needs
 * an entry here as well as a text below.
 */
const kinds = { PE: "waiting", CO: "good", CA: "neutral", RE: "bad" } as const;
/**
 * The later spread wins: a status named in both bundles takes its text from this list's own
 * bundle.
 */
const statuses: Record<ServiceRequestStatus, string> = { ...configuration.serviceRequest.status, ...labels.status };

interface Params {
  partyData?: { serviceRequests: NamedServiceRequest[] };
}

/** Lists service requests: those that the previous screen has passed or, without any, the user's own. */
const serviceRequestList = ({ params }: ComponentParams<Params>) => ({
  requests: reading(async () => params.partyData?.serviceRequests ?? fetchServiceRequests()),
});

export default screen(
  serviceRequestList,
  ({ requests }) => (
    <Table
      label={labels.header}
      rows={requests}
      columns={[
        { key: "serviceId", label: labels.refNo },
        { key: "name", label: labels.description.description },
        { key: "creationDate", label: labels.date, value: ({ creationDate }) => <DateBox date={creationDate} /> },
        { key: "note", label: labels.noteReview },
        {
          key: "status",
          label: labels.status.status,
          value: ({ status }) => <StatusBadge kind={kinds[status]}>{statuses[status]}</StatusBadge>,
        },
      ]}
    />
  ),
  { heading: labels.header, reads: "requests" },
);
