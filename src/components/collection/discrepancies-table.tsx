import { Table } from "@/framework/elements/api/display/table";
import type { BillDiscrepancy } from "@/records/trade-finance";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { nls as acceptance } from "../customer-acceptance/discrepancies.texts";
import { nls } from "./view-bills.texts";

const { labels } = acceptance;
const resolutions = { ACCEPT: labels.accept, REJECT: labels.reject };

/** Lists the discrepancies that the bank has found in a bill's documents, with the customer's answers. */
export const DiscrepanciesTable = ({ discrepancies }: { discrepancies: readonly BillDiscrepancy[] }) => (
  <Table
    label={nls.labels.discrepancyTable}
    rows={discrepancies}
    empty={errors.messages.noDiscrepancies}
    columns={[
      { label: labels.srNo, key: "id", value: ({ id }) => Number(id) || id }, // as a number, it doesn't become the title of the row
      { label: common.labels.description, key: "description" },
      { label: labels.notes, key: "notes" },
      {
        label: labels.resolution,
        key: "resolution",
        value: ({ resolution }) => (resolution ? resolutions[resolution] : labels.notresolved),
      },
    ]}
  />
);
