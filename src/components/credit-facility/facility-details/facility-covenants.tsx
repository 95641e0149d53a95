import { Table } from "@/framework/elements/api/display/table";
import type { Facility } from "@/records/facilities";
import { nls } from "../collateral-overview.texts";
import { nls as details } from "./texts";

/** What the company has promised the bank as long as the facility lasts. */
export const FacilityCovenants = ({ facility }: { facility: Facility }) => (
  <Table
    label={details.tabs["facility-covenants"]}
    rows={facility.covenants ?? []}
    empty={details.noCovenants}
    columns={[
      { label: nls.covenantId, key: "covenantId" },
      { label: nls.description, key: "description" },
      { label: nls.startDate, key: "startDate" },
      { label: nls.endDate, key: "endDate" },
      { label: nls.revisionDate, key: "revisionDate" },
    ]}
  />
);
