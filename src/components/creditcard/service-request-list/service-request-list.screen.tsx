/*
 * Lists service requests that the root model already holds; the screen fetches nothing itself. The
 * table puts the latest creation date first.
 */
import type { PendingRequests } from "@/components/widgets/creditcard/service-request/service-request.screen";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

const { serviceRequest: labels } = nls;
/**
 * Typed as a plain lookup by string, so that a request type or status can serve as the key. A code
 * without a text gives undefined here, and the columns then show the code itself.
 */
const names: Record<string, string> = labels;

const serviceRequestList = ({ rootModel }: ComponentParams<object, PendingRequests>) => ({
  requests: rootModel.serviceRequests,
});

/** The customer's requests about credit cards that the bank hasn't completed yet. */
export default screen(
  serviceRequestList,
  ({ requests }) => (
    <Table
      label={labels.srList}
      rows={requests}
      order={{ key: "creationDate", descending: true }}
      columns={[
        { key: "creationDate", label: labels.date },
        { key: "requestType", label: labels.description, value: ({ requestType }) => names[requestType] ?? requestType },
        { key: "serviceId", label: labels.refNo },
        { key: "status", label: labels.status, value: ({ status }) => names[status] ?? status },
      ]}
    />
  ),
  { heading: labels.cardHeading },
);
