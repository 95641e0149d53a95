/*
 * Lists the company's beneficiaries, with a search by name or nickname, and leads to the form for
 * one of them. `SearchBox` passes the matching rows on to the table, which orders them by name.
 * Opening a row hands its ID to `create-beneficiary-maintenance`, which then reads that record;
 * the create button opens the same component without an ID, so that it starts with an empty one.
 * The button is left out if the dashboard is for viewing only, while rows can still be opened.
 */
import { reading } from "@/base-models/calls/reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import type { TradeBeneficiary } from "@/records/trade-finance";
import { fetchTradeBeneficiaries } from "@/records/trade-parties";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../beneficiary-maintenance.texts";

const { labels } = nls;

/** The beneficiaries with whom the company trades. */
export default screen(
  () => viewModel({ beneficiaries: reading(() => fetchTradeBeneficiaries()) }),
  ({ beneficiaries }, dashboard) => (
    <>
      <SearchBox<TradeBeneficiary> rows={beneficiaries} searchFields={["name", "nickName"]} searchBy={labels.nameOrNickname}>
        {(rows) => (
          <Table
            label={nls.heading.beneMaintenance}
            rows={rows}
            order={{ key: "name" }}
            columns={[
              { label: labels.beneName, key: "name" },
              { label: labels.nickName, key: "nickName" },
              { label: labels.accessType, key: "visibility", options: optionsOf(nls.visibility) },
              { label: labels.applicability, key: "transactionTypeMap", options: optionsOf(nls.transactionTypes) },
            ]}
            onOpen={({ id }) => dashboard.loadComponent("create-beneficiary-maintenance", { id })}
          />
        )}
      </SearchBox>
      {!dashboard.viewsOnly && (
        <ScreenButton mt="md" size="md" to="create-beneficiary-maintenance">
          {generic.common.create}
        </ScreenButton>
      )}
    </>
  ),
  { heading: nls.heading.beneMaintenance, reads: "beneficiaries" },
);
