import { reading } from "@/base-models/calls/reading";
import { Table } from "@/framework/elements/api/display/table";
import { screen } from "@/framework/screen";
import { nls as common } from "@/resources/nls/payments-common";
import { kindInTable, payeeOf } from "../instruction";
import { fetchInstructions } from "../payments";
import { nls } from "./texts";

/** The transfers that are repeated until they end or are stopped. */
export default screen(
  () => ({
    instructions: reading(() => fetchInstructions({ status: "ACT", type: "REC" })),
  }),
  ({ instructions }, dashboard) => (
    <Table
      label={nls.header}
      rows={instructions}
      order={{ key: "nextDate" }}
      empty={nls.none}
      onOpen={({ instructionId }) => dashboard.loadComponent("standing-instruction-detail", { instructionId })}
      columns={[
        { key: "payee", label: nls.payee, value: payeeOf },
        { key: "type", label: nls.type, value: kindInTable },
        { key: "amount", label: nls.amount },
        { key: "frequency", label: nls.frequency, value: ({ frequency }) => frequency && common.frequency[frequency] },
        { key: "nextDate", label: nls.next },
      ]}
    />
  ),
  { heading: nls.header, reads: "instructions" },
);
