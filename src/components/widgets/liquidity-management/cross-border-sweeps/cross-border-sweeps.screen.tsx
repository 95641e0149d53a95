import { largestSweeps } from "@/components/liquidity-management/largest-sweeps";
import { intoOf, outOf } from "@/components/liquidity-management/sweeps";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** The largest sweeps from accounts of other currencies. */
export default screen(
  largestSweeps(true),
  (vm) => (
    <PageSection heading={nls.header}>
      <SelectField label={nls.currencyList} required options={vm.currencies} {...field(vm, "currency", vm.show)} />
      <Table
        label={nls.table}
        rows={vm.sweeps}
        columns={[
          { key: "structureDescription", label: nls.structure },
          { key: "out", label: nls.sweepOut, value: outOf },
          { key: "in", label: nls.sweepIn, value: intoOf },
          { key: "fxRate", label: nls.exchangeRate },
        ]}
        empty={<EmptyState title={nls.noData} text={nls.noDataText} />}
      />
    </PageSection>
  ),
  { reads: "currencies" },
);
