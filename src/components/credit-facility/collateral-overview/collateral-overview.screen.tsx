/*
 * Shows a company's collaterals and collateral groups in one table, with a filter, a download and
 * details to expand. Choosing a company reads its rows anew, whereas filtering works on the rows
 * already loaded. The filter has two states: `criteria` follows the form, while `applied` is what
 * the table uses and changes only in `apply` and `reset`. The details of a collateral come from
 * its row, those of a group from a call of their own.
 */
import { Group } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { withLabel } from "@/base-models/formatters";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { DownloadsAll } from "@/framework/elements/api/display/downloads-all";
import { labelsFrom } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { toScreen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchTradeCustomers } from "@/records/trade-parties";
import { nls } from "../collateral-overview.texts";
import { downloadCollaterals, fetchCollateralTypes, fetchGroups } from "../collaterals";
import { CompanyField } from "../company-field";
import { SharedCollaterals } from "../shared-collaterals";
import { CollateralSearch } from "./collateral-search";
import { blank, fetchRows, isFound } from "./search";

const { structure } = nls;

/** Loads a collateral group and shows its collaterals. */
const GroupNow = observer(({ poolId }: { poolId: string }) => {
  // Reads the group by its number instead of taking it from the row. One number gives a list with
  // one group, or an empty list if there is no liability; `group` is undefined then, and nothing
  // is shown.
  const found = useReading(() => fetchGroups([poolId]));
  return <Loaded reading={found}>{([group]) => group && <SharedCollaterals group={group} />}</Loaded>;
});

/** Lists the collaterals that secure a company's credit, and the groups of them. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      /** The user's own company, unless another one is chosen. */
      partyId: dashboard.userData.userProfile!.partyId.value,
      customers: reading(fetchTradeCustomers),
      types: reading(fetchCollateralTypes),
      rows: reading(fetchRows),
      criteria: observable(blank()),
      /** The criteria by which the list is currently filtered. */
      applied: blank(),
      // Only the promise of the rows is returned; customers and types load alongside and don't
      // hold it up.
      opened() {
        this.customers.readOnce();
        this.types.readOnce();
        return this.read();
      },
      read() {
        return this.rows.read(this.partyId);
      },
      // Runs after a company is chosen. `applied` is left alone, so the current filter also holds
      // for the next company's rows.
      choose() {
        this.rows.clear(); // otherwise, the previous company's collaterals would be shown until the bank responds
        return this.read();
      },
      // Takes a copy of the criteria. With a reference, later entries in the form would change the
      // filter of the table before they are applied.
      apply() {
        // Without a type of search, the filter stays as it was.
        if (this.criteria.searchType) this.applied = { ...this.criteria };
      },
      // Empties both states. `criteria` is overwritten in place, so the fields stay bound to the
      // same observable record. `applied` gets a new object, whose blank type of search lets every
      // row through.
      reset() {
        this.applied = blank();
        Object.assign(this.criteria, this.applied);
      },
    }),
  (vm, dashboard) => {
    const { applied } = vm;
    return (
      <>
        <FormSection>
          <CompanyField label={nls.customerId} customers={vm.customers} {...field(vm, "partyId", vm.choose)} />
        </FormSection>
        <Group justify="flex-end" mb="md">
          {!!vm.rows.value?.length && (
            <CallButton variant="default" onClick={() => downloadCollaterals(vm.partyId)}>
              {nls.titleDownload}
            </CallButton>
          )}
          <CollateralSearch criteria={vm.criteria} types={vm.types} onApply={vm.apply} onReset={vm.reset} />
        </Group>
        <Loaded reading={vm.rows}>
          {(rows) => {
            // Only the table follows the filter. The download gets the company but no criteria, so
            // `DownloadsAll` receives both lists: the rows found and all of them.
            const found = rows.filter((row) => isFound(row, applied));
            return (
              <>
                <DownloadsAll found={found} all={rows} />
                <Table
                  label={nls.header}
                  rows={found}
                  columns={[
                    { label: nls.collateralID, key: "id" },
                    { label: nls.description, key: "description" },
                    { label: nls.collateralAmount, key: "value" },
                    { label: nls.availableAmount, key: "available", value: ({ collateral }) => collateral?.availableAmount },
                    {
                      label: structure.group,
                      key: "group",
                      // A collateral shows the number of its group, or that it isn't linked. For a
                      // group, the cell stays empty, because `group` is the row itself there.
                      value: ({ collateral, group }) =>
                        collateral ? (group ? withLabel(structure.linkedCollateral, group.poolId) : structure.notLinked) : "",
                    },
                  ]}
                  oneExpanded
                  details={({ collateral, group }) =>
                    collateral ? (
                      <Rows
                        rows={[
                          { label: nls.CollateralType, value: collateral.collateralType, options: labelsFrom(vm.types) },
                          { label: nls.startDate, value: collateral.startDate },
                          { label: nls.endDate, value: collateral.endDate },
                          { label: nls.revisionDate, value: collateral.revaluationDate },
                        ]}
                      />
                    ) : (
                      <GroupNow poolId={group!.poolId} />
                    )
                  }
                  actions={({ collateral }) => [
                    !!collateral && {
                      label: nls.collateralDetails,
                      onClick: toScreen(dashboard, "collateral-details", { collateralId: collateral.collateralCode }),
                    },
                  ]}
                />
              </>
            );
          }}
        </Loaded>
      </>
    );
  },
  { heading: nls.header },
);
