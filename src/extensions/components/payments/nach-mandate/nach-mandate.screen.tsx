import { reading } from "@/base-models/calls/reading";
import { Table } from "@/framework/elements/api/display/table";
import { screen } from "@/framework/screen";
import { toldStatus } from "@/resources/nls/told-statuses";
import { fetchMandates } from "./mandates";
import { nls } from "./texts";

/** The debit mandates on the customer's accounts. */
export default screen(
  () => ({
    mandates: reading(fetchMandates),
  }),
  ({ mandates }, dashboard) => (
    <Table
      label={nls.title}
      rows={mandates}
      empty={nls.none}
      onOpen={({ umrn }) => dashboard.loadComponent("nach-mandate-details", { umrn })}
      columns={[
        { key: "beneficiaryName", label: nls.beneName },
        { key: "umrn", label: nls.umrnNo },
        { key: "accountId", label: nls.accountNo },
        { key: "amount", label: nls.amount },
        { key: "status", label: nls.status, value: ({ status }) => toldStatus(status) },
      ]}
    />
  ),
  { heading: nls.title, reads: "mandates" },
);
