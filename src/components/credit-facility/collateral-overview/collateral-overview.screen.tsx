import { Button, Group } from "@mantine/core";
import { observable } from "mobx";
import { localCurrency } from "@/framework/base-models/money";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { optionsOf, wordsIn } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchTradeCustomers } from "@/records/trade-parties";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../collateral-overview.texts";
import { downloadCollaterals, fetchCollateralTypes } from "../collaterals";
import { CompanyField } from "../company-field";
import { RangeFields } from "../range-fields";
import { SharedCollaterals } from "../shared-collaterals";
import { blank, fetchRows, isFound, type SearchType } from "./search";

const { structure } = nls;
const searches: Record<SearchType, string> = {
  ByCollateralGroup: nls.ByCollateralGroup,
  ByCollateral: nls.ByCollateral,
  ByNonCollateralGroup: nls.ByNonCollateralGroup,
};

/** What secures a company's credit: single collaterals and groups of them. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      /** The own company unless another one is chosen. */
      partyId: dashboard.userData.userProfile!.partyId.value,
      customers: reading(fetchTradeCustomers),
      types: reading(fetchCollateralTypes),
      rows: reading(fetchRows),
      criteria: observable(blank()),
      opened() {
        if (!this.customers.value) this.customers.read();
        if (!this.types.value) this.types.read();
        return this.read();
      },
      read() {
        return this.rows.read(this.partyId);
      },
      choose() {
        this.rows.clear(); // else another company's would stand under this one's name until the bank has answered
        return this.read();
      },
      reset() {
        Object.assign(this.criteria, blank());
      },
    }),
  (vm, dashboard) => {
    const { criteria } = vm;
    const byGroup = criteria.searchType === "ByCollateralGroup";
    return (
      <>
        <FormSection>
          <CompanyField label={nls.customerId} customers={vm.customers} {...field(vm, "partyId", vm.choose)} />
          <SelectField label={generic.common.search} options={optionsOf(searches)} {...field(criteria, "searchType")} />
          {criteria.searchType && (
            <>
              {byGroup ? (
                <TextField label={nls.groupID} {...field(criteria, "groupID")} />
              ) : (
                <>
                  <TextField label={nls.collateralID} {...field(criteria, "collateralID")} />
                  <SelectField
                    label={nls.CollateralType}
                    options={vm.types.value}
                    source={vm.types}
                    {...field(criteria, "CollateralType")}
                  />
                </>
              )}
              <RangeFields
                label={byGroup ? nls.Group_Amount_Range : nls.Collateral_Amount}
                currency={localCurrency()}
                from={field(criteria, "from")}
                to={field(criteria, "to")}
              />
              <RangeFields
                label={nls.Available_Amount_Range}
                currency={localCurrency()}
                from={field(criteria, "availableFrom")}
                to={field(criteria, "availableTo")}
              />
            </>
          )}
        </FormSection>
        <Group my="md">
          {criteria.searchType && (
            <Button variant="default" onClick={vm.reset}>
              {generic.common.reset}
            </Button>
          )}
          {!!vm.rows.value?.length && (
            <CallButton variant="default" onClick={() => downloadCollaterals(vm.partyId)}>
              {nls.titleDownload}
            </CallButton>
          )}
        </Group>
        <Loaded reading={vm.rows}>
          {(rows) => (
            <Table
              label={nls.header}
              rows={rows.filter((row) => isFound(row, criteria))}
              columns={[
                { label: nls.collateralID, key: "id" },
                { label: nls.description, key: "description" },
                { label: nls.collateralAmount, key: "value" },
                { label: nls.availableAmount, key: "available", value: ({ collateral }) => collateral?.availableAmount },
                {
                  label: structure.group,
                  key: "group",
                  value: ({ collateral, group }) =>
                    collateral ? (group ? `${structure.linkedCollateral}: ${group.poolId}` : structure.notLinked) : "",
                },
              ]}
              details={({ collateral, group }) =>
                collateral ? (
                  <Rows
                    rows={[
                      { label: nls.CollateralType, value: collateral.collateralType, options: wordsIn(vm.types) },
                      { label: nls.startDate, value: collateral.startDate },
                      { label: nls.endDate, value: collateral.endDate },
                      { label: nls.revisionDate, value: collateral.revaluationDate },
                    ]}
                  />
                ) : (
                  <SharedCollaterals group={group!} />
                )
              }
              actions={({ collateral }) => [
                !!collateral && {
                  label: nls.collateralDetails,
                  onClick: () => dashboard.loadComponent("collateral-details", { collateralId: collateral.collateralCode }),
                },
              ]}
            />
          )}
        </Loaded>
      </>
    );
  },
  { heading: nls.header },
);
