/*
 * Shows the number of virtual accounts and their balance for each currency, with an optional
 * entity and product as filters. Either select field calls show, which reads the positions again
 * with both current values. The entity options are a separate reading and don't depend on the
 * chosen product.
 */
import { SimpleGrid } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { nls as accounts } from "@/components/virtual-account/virtual-account-search.texts";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen, viewModel } from "@/framework/screen";
import { fetchCurrencySummary, fetchEntityListSummary } from "../model";
import { nls } from "./texts";

/**
 * Empty strings stand for no choice and are valid filters here. That's why show has no check for a
 * complete choice, unlike widgets that need both an entity and a currency.
 */
const positionByCurrency = () =>
  viewModel({
    entity: "",
    product: "",
    entities: reading(fetchEntityListSummary),
    positions: reading(fetchCurrencySummary),
    // Fills the table before the user has chosen a filter.
    opened() {
      this.show();
    },
    // Passes both filters each time, so changing one keeps the other in force.
    show() {
      this.positions.read(this.entity, this.product);
    },
  });

/** The total balance of the virtual accounts in each currency. The user can choose an entity or a purpose. */
export default screen(
  positionByCurrency,
  (vm) => (
    <PageSection heading={nls.title} caption={nls.linkedOnly}>
      <SimpleGrid type="container" cols={{ base: 1, "34rem": 2 }} mb="md">
        <SelectField label={nls.virtualEntity} placeholder={nls.selectEntity} options={vm.entities} {...field(vm, "entity", vm.show)} />
        <SelectField
          label={nls.product}
          placeholder={nls.selectProduct}
          options={optionsOf(accounts, ["REMIT", "EXPENSE", "POOL"])}
          {...field(vm, "product", vm.show)}
        />
      </SimpleGrid>
      <Table
        label={nls.title}
        rows={vm.positions}
        columns={[
          { key: "currency", label: nls.currency },
          { key: "numberOfVirtualAccounts", label: nls.numberOfVirtualAccounts },
          { key: "availableBal", label: nls.balance, amount: "currency" },
        ]}
      />
    </PageSection>
  ),
  { reads: "entities" },
);
