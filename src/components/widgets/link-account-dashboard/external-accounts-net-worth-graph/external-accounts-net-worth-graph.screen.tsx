import { SimpleGrid } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { type AnyHolding, fetchAggregatedHoldings } from "@/components/account-aggregation/holdings";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { screen } from "@/framework/screen";
import { type HoldingType, worthOf } from "@/records/accounts";
import { nls } from "./texts";

const netWorth = () => {
  const currency = localCurrency();
  return {
    currency,
    holdings: reading(() => fetchAggregatedHoldings(currency)),
  };
};

/** A side of the balance by type of account, the amounts without their sign. */
function partsOf(holdings: AnyHolding[], currency: string) {
  const types = [...new Set(holdings.map(({ type }) => type))];
  const total = (type: HoldingType) =>
    worthOf(
      holdings.filter((holding) => holding.type === type),
      currency,
    );
  return types.map((type) => ({ name: nls.labels[type], value: { amount: Math.abs(total(type).amount), currency } }));
}

/** What the customer has and what he owes, at all his banks. An overdrawn account counts among the debts. */
export default screen(
  netWorth,
  ({ holdings, currency }) => (
    <PageSection heading={nls.myNetworth}>
      <Loaded reading={holdings}>
        {(all) => {
          const assets = partsOf(
            all.filter(({ local }) => !!local && local.amount > 0),
            currency,
          );
          const liabilities = partsOf(
            all.filter(({ local }) => !!local && local.amount < 0),
            currency,
          );
          return (
            <>
              <SimpleGrid type="container" cols={{ base: 1, "40rem": 2 }} style={{ alignItems: "start" }}>
                {assets.length > 0 && <Donut centred label={nls.iHave} parts={assets} />}
                {liabilities.length > 0 && <Donut centred label={nls.iOwe} parts={liabilities} />}
              </SimpleGrid>
              <Rows rows={[{ label: nls.netAssetValue, value: worthOf(all, currency) }]} />
            </>
          );
        }}
      </Loaded>
    </PageSection>
  ),
  { reads: "holdings" },
);
