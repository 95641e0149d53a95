/*
 * Loads the parties related to the user's company and shows them in a table that can be searched
 * by name. The radio buttons set `relation` and start a new read, which passes that value to
 * `fetchAllCounterparties`; the entries that come back are flattened into rows by `rowsOf`. The
 * search box then hands the matching rows to the table, and opening a row passes its id to the
 * details component. The link for onboarding a new party appears only if `canOpen` allows that
 * form.
 */
import { Button, Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { canOpen } from "@/framework/elements/api/links/offered";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import type { Counterparty } from "@/records/supply-chain";
import { nls as generic } from "@/resources/nls/generic";
import { toldStatus } from "@/resources/nls/told-statuses";
import { counterpartiesOf, counterpartyAddress } from "../counterparties";
import { fetchAllCounterparties } from "../model";
import { PartyHeader } from "../party-header";
import { nls } from "./texts";

/** The relation of the user's own company to the listed parties: `C` finds its anchors, as it is their counterparty. */
const filters = [
  { value: "", label: nls.filters.all },
  { value: "C", label: nls.filters.anchor },
  { value: "A", label: nls.filters.counterparty },
] as const;

/**
 * Returns the rows for an entry: a counterparty or, if the entry is the user's own company, its anchors. The bank returns only ids and
 * names of anchors.
 */
const rowsOf = (entry: Counterparty) =>
  counterpartiesOf(entry).map(({ value: id, label: name }) => ({
    id,
    name,
    role: entry.viewer ? nls.filters.anchor : nls.filters.counterparty,
    status: entry.status,
    ...(!entry.viewer && {
      contactNumber: entry.phoneNumber ?? entry.mobileNumber,
      pan: entry.taxRefNo2,
      products: entry.products,
      address: counterpartyAddress(entry.ScfTmNcAddressMasterDTO?.[0]),
    }),
  }));
/**
 * Derived from what `rowsOf` returns, so a property added there can be used as a column here
 * without a second declaration. The contact number, PAN, products and address are optional in it,
 * because they are left out of the rows for anchors.
 */
type PartyRow = ReturnType<typeof rowsOf>[number];

const counterPartyList = () => {
  // The model is held in a constant because the reading looks up `vm.relation` when it runs, not
  // when it is created. It must therefore not run before `viewModel` has returned, as `vm` has no
  // value until then. An entry can give several rows or none: the own company's entry with three
  // anchors gives three, and without anchors it gives no row at all, which is why the entries are
  // flat-mapped.
  const vm = viewModel({
    relation: "" as (typeof filters)[number]["value"],
    parties: reading(async (): Promise<readonly PartyRow[]> => (await fetchAllCounterparties(vm.relation)).flatMap(rowsOf)),
  });
  return vm;
};

/** Lists the company's counterparties and anchors, including closed and unauthorised ones. */
export default screen(
  counterPartyList,
  (vm, dashboard) => (
    <>
      <PartyHeader text={nls.partyId} />
      <FormSection heading={nls.search}>
        <RadioField label={nls.partyRole} options={filters} {...field(vm, "relation", () => void vm.parties.read())} />
      </FormSection>
      <SearchBox<PartyRow> rows={vm.parties} searchFields={["name"]} searchBy={nls.name}>
        {(rows) => (
          <Table<PartyRow>
            label={nls.list}
            rows={rows}
            cards
            columns={[
              { key: "name", label: nls.counterpartyName },
              { key: "id", label: nls.identifier },
              { key: "role", label: nls.partyRole },
              { key: "contactNumber", label: nls.contactNumber },
              { key: "pan", label: nls.pan },
              { key: "products", label: nls.product },
              { key: "address", label: nls.address },
              { key: "status", label: nls.status, value: ({ status }) => status && toldStatus(status) },
            ]}
            onOpen={({ id }) => void dashboard.loadComponent("view-associated-party-details", { partyId: id })}
          />
        )}
      </SearchBox>
      <Group mt="md">
        {canOpen("onboard-counter-party-form") && (
          <>
            <span>{nls.notFound}</span>
            <ScreenButton variant="subtle" to="onboard-counter-party-form">
              {nls.onboardNew}
            </ScreenButton>
          </>
        )}
        <Button variant="default" onClick={() => dashboard.switchModule()}>
          {generic.common.cancel}
        </Button>
      </Group>
    </>
  ),
  { heading: nls.header, reads: "parties" },
);
