/*
 * Shows a search box that passes the rows it has found to a table through its child function.
 */
import type { Exhibits } from "../gallery/exhibits";
import { SearchBox } from "./search-box";
import { Table } from "./table";

/**
 * `saved` has a column but isn't among the `searchFields`. The two references differ in their last
 * digit only.
 */
const drafts = [
  { name: "Yarn from Coimbatore", reference: "LC-20411", saved: "2026-11-30" },
  { name: "Spare parts", reference: "LC-20417", saved: "2026-12-04" },
];

export default {
  SearchBox: {
    "Above a table": (
      <SearchBox rows={drafts} searchFields={["name", "reference"]} searchBy="Name, Reference">
        {(rows) => (
          <Table
            label="Drafts"
            rows={rows}
            columns={[
              { key: "name", label: "Name" },
              { key: "reference", label: "Reference" },
              { key: "saved", label: "Saved on" },
            ]}
          />
        )}
      </SearchBox>
    ),
  },
} satisfies Exhibits;
