/*
 * Shows the latest transactions of one account, at this bank or a linked one. The view model joins
 * both sources into a single list, `account` picks the current entry, and `Latest` gets its
 * transactions through `fetchTransactions`.
 */
import { Space } from "@mantine/core";
import { reading, readLists } from "@/base-models/calls/reading";
import { AccountSelect } from "@/framework/elements/api/accounts/account-select";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen, viewModel } from "@/framework/screen";
import { fetchExternalStatement, fetchHoldings, fetchLatestEntries, type OwnAccount } from "@/records/accounts";
import { type ExternalAccount, linkedLists } from "@/records/external-accounts";
import { nls } from "@/resources/nls/recent-account-activity";
import { Latest } from "../../accounts/recent-account-transactions/latest";

/**
 * `bankCode` is what tells an external account from one at this bank.
 */
type Listed = OwnAccount & Partial<Pick<ExternalAccount, "bankCode">>;

/**
 * The call for external statements takes no count, so its result is cut here. The other call gets
 * the count itself.
 */
const fetchTransactions = async ({ id, type, bankCode }: Listed, count: number) =>
  bankCode ? (await fetchExternalStatement(id.value, type, bankCode)).slice(0, count) : fetchLatestEntries(type, id.value, count, "en");

const recentActivity = () =>
  viewModel({
    accounts: reading(async () => {
      // Not awaited, because the promise itself goes both to `linkedLists` and into the joined
      // list. The holdings are thus requested once.
      const own = fetchHoldings({ sample: "accounts/demand-deposit" });
      const others = (await linkedLists({ showMessage: false }, [own])) as Promise<readonly Listed[]>[];
      return readLists<Listed>([own, ...others]);
    }),
    chosen: null as Listed | null,

    get account(): Listed | null {
      // Without a choice by the user, the first external account comes before the bank's own ones.
      // Null means that no account is known yet, or that there is none.
      return this.chosen ?? this.accounts.value?.find(({ bankCode }) => bankCode) ?? this.accounts.value?.[0] ?? null;
    },
  });

/** The latest transactions of an account at this bank or another one. */
export default screen(
  recentActivity,
  (vm) => (
    <PageSection heading={nls.recentActivity}>
      <AccountSelect
        label={nls.selectAccount}
        required
        accounts={vm.accounts}
        value={vm.account}
        onChange={(chosen) => {
          vm.chosen = chosen;
        }}
      />
      <Space h="xs" />
      {(vm.account || vm.accounts.busy) && <Latest account={vm.account} fetch={fetchTransactions} />}
    </PageSection>
  ),
  { reads: "accounts" },
);
