/*
 * Shows one total per currency and, on request, the accounts behind it. A single reading of the
 * accounts feeds both the table and the list, so choosing a currency only changes the model and
 * reads nothing again. An account without a current balance still enters the totals, as an unknown
 * amount in the currency of its key.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { totalsOf, unknownAmount } from "@/base-models/money";
import { PositionAccounts } from "@/components/liquidity-management/position-accounts";
import { fetchLiquidityAccounts } from "@/components/liquidity-management/positions";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

const positionByCurrency = () =>
  viewModel({
    accounts: reading(fetchLiquidityAccounts),
    /** The currency whose accounts are shown. Empty if none are. */
    currency: "",
  });

/** The total balance of the accounts in each currency. */
export default screen(
  positionByCurrency,
  (vm) => (
    <PageSection heading={nls.header}>
      <Loaded reading={vm.accounts}>
        {(accounts) => (
          <>
            <Table
              label={nls.table}
              rows={totalsOf(
                accounts.map(({ accountDetails: { currentBalance, accountKey } }) => currentBalance ?? unknownAmount(accountKey.ccyId)),
              )}
              columns={[
                { key: "currency", label: nls.currency },
                { key: "balance", label: nls.balance, value: (total) => total },
              ]}
              actions={({ currency }) => [
                {
                  label: nls.viewAccounts,
                  title: nls.viewAccounts,
                  onClick: () => {
                    // The list compares this value with the currency in each account's key, so the
                    // totals have to use the same codes. It also fills the placeholder in the
                    // list's title.
                    vm.currency = currency;
                  },
                },
              ]}
            />
            {vm.currency && (
              <PositionAccounts
                title={format(nls.accountsOf, vm)}
                accounts={accounts.filter(({ accountDetails }) => accountDetails.accountKey.ccyId === vm.currency)}
                labels={nls.columns}
                onClose={() => {
                  // Closes the list of accounts. The table stays as it is, because its rows don't
                  // depend on the choice.
                  vm.currency = "";
                }}
              />
            )}
          </>
        )}
      </Loaded>
    </PageSection>
  ),
  { reads: "accounts" },
);
