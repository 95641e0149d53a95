/*
 * Shows the brands with their actions on one tab and the assignments of brands on the other, which
 * MappingList handles with its own data. The view model keeps the chosen tab and module and two
 * readings, of the brands and of the assignments to whole types of users. isCurrent combines these
 * to mark the brand in use for the chosen module.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Help } from "@/framework/elements/api/display/help";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { Partial } from "@/framework/plugins/partial";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type Brand, fetchAllBrands } from "@/records/brands";
import { fetchBrandMappings } from "../mappings";
import { applyTheme } from "../model";
import { nls as brand } from "../theme-labels.texts";
import { MappingList } from "./mapping-list";
import { nls } from "./texts";

/** The types of customers for which the list can mark the current brand. */
const modules = [
  { id: "retailuser", label: brand.labels.retail },
  { id: "corporateuser", label: brand.labels.corporate },
];

/**
 * The ids are the values of tab in the view model. The view tests for "mapping" and shows the
 * brands otherwise.
 */
const tabs = [
  { id: "brand", label: nls.brand },
  { id: "mapping", label: nls.mapping },
];

/**
 * The methods view and create use only dashboard from the closure, so the view can pass them on as
 * bare functions. The methods isCurrent and apply need this and are called on vm.
 */
const themeList = ({ dashboard }: ComponentParams) =>
  viewModel({
    tab: "brand",
    module: "retailuser",
    brands: reading(fetchAllBrands),
    /** The brands that are assigned to whole types of users. */
    ofTypes: reading(() => fetchBrandMappings("ROLE")),

    isCurrent({ brandId, active }: Brand) {
      // An assignment to the chosen type of user takes precedence over the active flag. If brand A
      // is active but brand B is assigned to "retailuser", then B alone is current for that
      // module. Without such an assignment, or before the assignments have been read, the active
      // brand counts.
      const mapped = this.ofTypes.value?.find(({ mappedValue }) => mappedValue === this.module);
      return mapped ? mapped.brandId === brandId : active;
    },
    view(brand: Brand) {
      return dashboard.loadComponent("review-theme", { brand });
    },
    create() {
      return dashboard.loadComponent("create-theme");
    },
    async apply({ brandId }: Brand) {
      await applyTheme(brandId);
      // Applying a brand can change the active flag of other rows too, so the whole list is read
      // again. This has to wait for applyTheme and doesn't happen if that fails.
      await this.brands.read();
    },
  });

/** The bank's brands, and the users and groups to whom they are assigned. */
export default screen(
  themeList,
  (vm) => (
    <NavBar label={nls.header} options={tabs} {...field(vm, "tab")}>
      {vm.tab === "mapping" ? (
        <Help topic="brand-mapping">
          <MappingList />
        </Help>
      ) : (
        <>
          <Partial name="help/brand-list" />
          <Button onClick={vm.create} mb="md">
            {brand.heading.saveTheme}
          </Button>
          <NavBar label={nls.modules} options={modules} {...field(vm, "module")}>
            <Table
              label={nls.alts.brandTable}
              rows={vm.brands}
              columns={[
                { key: "brandId", label: nls.tableHeaders.brandId },
                { key: "brandName", label: nls.tableHeaders.brandName },
                { key: "brandDescription", label: nls.tableHeaders.brandDesc },
                { key: "creationDate", label: nls.tableHeaders.dateCreated },
                {
                  key: "active",
                  label: nls.current,
                  // Depends on the chosen module, so the badge can move when the module changes,
                  // without another request. The action to apply a brand goes by row.active
                  // instead, so a brand with the badge may still offer it.
                  value: (row) => vm.isCurrent(row) && <StatusBadge kind="good">{nls.current}</StatusBadge>,
                },
              ]}
              onOpen={vm.view}
              actions={(row) => [
                { label: nls.view, title: nls.viewTitle, onClick: () => vm.view(row) },
                !row.active && { label: nls.apply, title: brand.labels.applyTheme, onClick: () => vm.apply(row) },
              ]}
            />
          </NavBar>
        </>
      )}
    </NavBar>
  ),
  { heading: nls.header, reads: ["brands", "ofTypes"] },
);
