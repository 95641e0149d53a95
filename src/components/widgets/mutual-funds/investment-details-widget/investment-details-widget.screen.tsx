import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Bars } from "@/framework/elements/api/display/bars";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { fetchAccountSummary, fetchInvestmentAccounts } from "@/records/mutual-funds";
import { nls } from "./texts";

/** Reads the figures of all investment accounts. If one can't be read, none are shown: the missing account would seem to be empty. */
async function fetchBars() {
  const accounts = await fetchInvestmentAccounts();
  const nothing = { amount: 0, currency: localCurrency() };
  return Promise.all(
    accounts.map(async ({ accountId }) => {
      const { marketValue = nothing, amountInvested = nothing } = await fetchAccountSummary(accountId.value!);
      return {
        name: accountId.displayValue!.slice(-7),
        figures: { marketValue: { value: marketValue }, amountInvested: { value: amountInvested } },
      };
    }),
  );
}

/** The cost and the market value of each investment account. Shows nothing if there are none. */
export default screen(
  () => ({ accounts: reading(fetchBars) }),
  ({ accounts }) =>
    accounts.value?.length === 0 ? null : (
      <PageSection heading={nls.heading}>
        <Loaded reading={accounts}>
          {(bars) => (
            <Bars
              label={nls.heading}
              series={[
                { key: "marketValue", label: nls.marketValue },
                { key: "amountInvested", label: nls.amountInvested },
              ]}
              bars={bars}
            />
          )}
        </Loaded>
      </PageSection>
    ),
  { reads: "accounts" },
);
