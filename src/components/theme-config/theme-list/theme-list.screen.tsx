import { Button } from "@mantine/core";
import { reading } from "@/framework/elements/api/calls/reading";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { applyTheme, type Brand, getModuleThemes } from "../model";
import { nls as brand } from "../theme-labels.texts";
import { nls } from "./texts";

const themeList = ({ dashboard }: ComponentParams) =>
  viewModel({
    brands: reading(getModuleThemes),

    opened() {
      dashboard.headerName = nls.header;
      this.brands.read();
    },
    view(brand: Brand) {
      return dashboard.loadComponent("review-theme", { brand });
    },
    create() {
      return dashboard.loadComponent("create-theme");
    },
    async apply({ brandId }: Brand) {
      await applyTheme(brandId);
      await this.brands.read();
    },
  });

/** The looks that the bank has for its customers. */
export default screen(themeList, (vm) => (
  <>
    <Button onClick={vm.create} mb="md">
      {brand.heading.saveTheme}
    </Button>
    <Table
      label={nls.alts.brandTable}
      rows={vm.brands}
      columns={[
        { key: "brandId", label: nls.tableHeaders.brandId },
        { key: "brandName", label: nls.tableHeaders.brandName },
        { key: "brandDescription", label: nls.tableHeaders.brandDesc },
        { key: "creationDate", label: nls.tableHeaders.dateCreated },
        { key: "active", label: nls.current, value: ({ active }) => active && <StatusBadge kind="good">{nls.current}</StatusBadge> },
      ]}
      onOpen={vm.view}
      actions={(brand) => [!brand.active && { label: nls.apply, onClick: () => vm.apply(brand) }]}
    />
  </>
));
