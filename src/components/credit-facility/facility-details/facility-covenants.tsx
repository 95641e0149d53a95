import { Table } from "@/framework/elements/api/display/table";
import type { Facility } from "@/records/facilities";
import { nls } from "../collateral-overview.texts";
import { nls as facilityTexts } from "./texts";

/** Lists the covenants of a facility: what the company has promised the bank for as long as it lasts. */
export const FacilityCovenants = ({ facility }: { facility: Facility }) => (
  <Table
    label={facilityTexts.tabs["facility-covenants"]}
    rows={facility.covenants ?? []}
    empty={facilityTexts.noCovenants}
    columns={[
      { label: nls.covenantId, key: "covenantId" },
      { label: nls.description, key: "description" },
      { label: nls.startDate, key: "startDate" },
      { label: nls.endDate, key: "endDate" },
      { label: nls.revisionDate, key: "revisionDate" },
    ]}
  />
);
