import { fetchOnlyList } from "@/base-models/service-base";
import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Table } from "@/framework/elements/api/display/table";
import type { ChequeBookRequest } from "@/records/cheques";
import { nls } from "./texts";

const { chequeStatusInquiry: labels, messages } = nls;

const fetchBookRequests = (accountNo: string): Promise<ChequeBookRequest[]> =>
  fetchOnlyList({ url: "chequeBook/status", query: { accountNo }, version: "cz/v1" });

export default accountInquiry(
  {
    heading: nls.header,
    label: labels.selectAccount,
    read: ({ id }) => fetchBookRequests(id.value),
  },
  ({ answer }) => (
    <Table
      label={nls.header}
      rows={answer}
      empty={messages.recordNotFound}
      order={{ key: "requestDate", descending: true }}
      columns={[
        { key: "requestDate", label: labels.requestDate },
        { key: "chqStatus", label: labels.status },
        { key: "courierName", label: labels.courierName },
        { key: "trackingId", label: labels.trackingId },
      ]}
    />
  ),
);
