/*
 * Groups converted positions by region and lets the user open the accounts of one region. Opening
 * the screen or changing the currency calls show(), which has fetchRegions combine the positions
 * with the country lists. Each resulting row carries its own positions, so the balance, the count
 * and the account list are all derived from it without another read.
 */
import { reading } from "@/base-models/calls/reading";
import { localCurrency, totalIn } from "@/base-models/money";
import { baseService } from "@/base-models/service-base";
import { PositionAccounts } from "@/components/liquidity-management/position-accounts";
import { fetchCurrencyList, fetchPositions, type Position } from "@/components/liquidity-management/positions";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

/**
 * Derived from the texts, so a region can't be used in the code without having a label.
 */
type Region = keyof typeof nls.regions;

/** The countries of each region. */
const fetchWorldJSON = (): Promise<Record<Region, string[]>> => baseService.fetchJSON({ url: "lm/world" });

interface RegionPosition {
  region: Region;
  /**
   * Not empty in rows from fetchRegions, which the balance column relies on when it takes the
   * first position.
   */
  positions: Position[];
}

async function fetchRegions(currency: string): Promise<RegionPosition[]> {
  // Neither request needs the other's answer, so they run side by side. If one fails, the whole
  // reading fails.
  const [positions, world] = await Promise.all([fetchPositions(currency), fetchWorldJSON()]);
  // The rows follow the order of the texts, and the answer needs a country list under each of
  // those keys. A position whose country is in none of the lists appears in no row.
  return (Object.keys(nls.regions) as Region[])
    .map((region) => ({
      region,
      positions: positions.filter(({ account }) => world[region].includes(account.accountDetails.country ?? "")),
    }))
    .filter((one) => one.positions.length);
}

const positionByRegion = () =>
  viewModel({
    currency: localCurrency(),
    currencies: reading(fetchCurrencyList),
    regions: reading(fetchRegions),
    chosen: null as RegionPosition | null,
    opened() {
      this.show();
    },
    // Also runs when the field changes, and then reads the currency from the model, so the new
    // value has to be stored there first.
    show() {
      if (this.currency) this.regions.read(this.currency);
    },
  });

/** The balances in each region of the world, converted into one currency. */
export default screen(
  positionByRegion,
  (vm) => (
    <PageSection heading={nls.header}>
      <SelectField
        label={nls.equivalent}
        required
        placeholder={nls.pleaseSelect}
        options={vm.currencies}
        {...field(vm, "currency", vm.show)}
      />
      <Loaded reading={vm.regions}>
        {(regions) => (
          <Table
            label={nls.list}
            rows={regions}
            columns={[
              { key: "region", label: nls.region, value: ({ region }) => nls.regions[region] },
              {
                key: "balance",
                label: nls.balance,
                // A region gets a total only if all its positions could be converted. Worths of
                // 100, 50 and none give the message about the missing rate, not 150. Other regions
                // keep their totals.
                value: ({ positions }) =>
                  positions.every(({ worth }) => worth)
                    ? totalIn(
                        positions[0]!.worth!.currency,
                        positions.map(({ worth }) => worth),
                      )
                    : nls.noRate,
              },
              { key: "accounts", label: nls.accounts, value: ({ positions }) => positions.length },
            ]}
            empty={nls.noData}
            onOpen={(region) => {
              // Keeps the row itself, not just its region, since the list below takes its accounts
              // from the row's positions.
              vm.chosen = region;
            }}
          />
        )}
      </Loaded>
      {vm.chosen && (
        <PositionAccounts
          title={nls.accountsOf}
          accounts={vm.chosen.positions.map(({ account }) => account)}
          labels={nls.columns}
          onClose={() => {
            vm.chosen = null;
          }}
        />
      )}
    </PageSection>
  ),
  { reads: "currencies" },
);
