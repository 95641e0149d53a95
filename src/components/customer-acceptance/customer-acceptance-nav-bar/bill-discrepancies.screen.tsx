/*
 * Reads the bills whose discrepancies are open or resolved and shows them in one table, ordered by
 * that status. Opening a row leads to one of two screens: a bill with the status OPEN goes to the
 * form for answering its discrepancies, provided that canOpen allows that form, and any other bill
 * goes to the plain view.
 */
import { reading } from "@/base-models/calls/reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { canOpen } from "@/framework/elements/api/links/offered";
import { screen, viewModel } from "@/framework/screen";
import { searchBills } from "@/records/trade-bills";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { nls as bills } from "../../collection/view-bills.texts";
import { nls } from "../discrepancies.texts";

const { labels } = nls;

/** Lists the bills with discrepancies, both open and resolved ones. */
export default screen(
  () => viewModel({ bills: reading(() => searchBills({ discrepancyStatus: ["OPEN", "RESOLVED"] })) }),
  ({ bills: found }, dashboard) => (
    <Table
      label={nls.heading.billTables}
      rows={found}
      order={{ key: "discrepancyStatus" }}
      empty={errors.messages.noDataFound}
      columns={[
        { label: bills.labels.billNo, key: "id" },
        { label: labels.LCNumber, key: "lcRefNo" },
        {
          label: labels.beneficiary,
          key: "beneficiary",
          // Which side is the beneficiary depends on the bill: for an import bill it is the
          // counterparty, for any other type the customer itself.
          value: ({ billType, customerName, counterPartyName }) => (billType === "Import" ? counterPartyName : customerName),
        },
        { label: shipment.labels.billAmount, key: "amount" },
        {
          label: labels.resolution,
          key: "discrepancyStatus",
          options: optionsOf({ OPEN: labels.notresolved, RESOLVED: labels.resolved }),
        },
      ]}
      onOpen={({ id, discrepancyStatus }) =>
        discrepancyStatus === "OPEN" && canOpen("view-discrepancies")
          ? dashboard.loadComponent("view-discrepancies", { id })
          : dashboard.loadComponent("view-bills", { id })
      }
    />
  ),
  { reads: "bills" },
);
