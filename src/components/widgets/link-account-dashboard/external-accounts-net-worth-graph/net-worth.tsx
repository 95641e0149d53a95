/*
 * Builds a screen that sets the customer's assets against their debts. The caller supplies the
 * function that reads the holdings, so the same layout serves different sources. The holdings are
 * split by the sign of their balance, `partsOf` sums up each side by type for its donut, and the
 * row below gives the net worth of them all.
 */
import { Anchor, SimpleGrid } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { localCurrency, unknownAmount } from "@/base-models/money";
import { isModuleAuthorised } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { screen } from "@/framework/screen";
import { type Holding, type HoldingType, type holdingsIn, netWorthOf } from "@/records/accounts";
import { nls } from "./texts";

/** Returns the total of each type of account, without a sign. */
function partsOf(holdings: readonly Holding[], currency: string) {
  // A set keeps the order of first occurrence, so the donut's parts follow the order of the
  // holdings.
  const types = [...new Set(holdings.map(({ type }) => type))];
  const total = (type: HoldingType) =>
    netWorthOf(
      holdings.filter((holding) => holding.type === type),
      currency,
    );
  // Totals of debts are negative, and the chart takes sizes: a total of -500 becomes a part of
  // 500.
  return types.map((type) => ({ name: nls.labels[type], value: { amount: Math.abs(total(type).amount), currency } }));
}

/**
 * The customer's assets and debts in the accounts that `read` returns. Overdrawn accounts count as debts. `module` is the module with the
 * details.
 */
export const netWorth = (read: (currency: string) => ReturnType<typeof holdingsIn>, module?: string) =>
  screen(
    () => {
      // The holdings are read for the same currency in which the totals are given.
      const currency = localCurrency();
      return { currency, holdings: reading(() => read(currency)) };
    },
    ({ holdings, currency }, dashboard) => (
      <PageSection
        heading={nls.myNetworth}
        aside={
          module &&
          dashboard.application !== module &&
          isModuleAuthorised(module) && (
            <Anchor component="button" type="button" size="sm" onClick={() => dashboard.switchModule(module)}>
              {nls.accountSummary}
            </Anchor>
          )
        }
      >
        <Loaded reading={holdings}>
          {(all) => {
            // A type can be on both sides. With one current account at 800 and another at -50,
            // "CSA" is a part of 800 among the assets and of 50 among the liabilities. A balance
            // of zero is on neither side.
            const assets = partsOf(
              all.filter(({ balance }) => balance.amount > 0),
              currency,
            );
            const liabilities = partsOf(
              all.filter(({ balance }) => balance.amount < 0),
              currency,
            );
            // There are two columns only if both donuts exist and the container is at least 40rem
            // wide. If the reading is partial, the net worth is shown as unknown, since a sum
            // without the missing holdings would be misleading.
            return (
              <>
                <SimpleGrid
                  type="container"
                  cols={{ base: 1, "40rem": assets.length && liabilities.length ? 2 : 1 }}
                  style={{ alignItems: "start" }}
                >
                  {assets.length > 0 && <Donut centred label={nls.iHave} parts={assets} partial={holdings.partial} />}
                  {liabilities.length > 0 && <Donut centred label={nls.iOwe} parts={liabilities} partial={holdings.partial} />}
                </SimpleGrid>
                <Rows
                  rows={[{ label: nls.netAssetValue, value: holdings.partial ? unknownAmount(currency) : netWorthOf(all, currency) }]}
                />
              </>
            );
          }}
        </Loaded>
      </PageSection>
    ),
    { reads: "holdings" },
  );
