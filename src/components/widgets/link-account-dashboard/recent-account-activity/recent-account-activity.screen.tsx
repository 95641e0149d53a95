import { Space } from "@mantine/core";
import { Latest } from "@/components/widgets/accounts/recent-account-transactions/latest";
import { baseService } from "@/framework/base-models/service-base";
import { AccountSelect } from "@/framework/elements/api/accounts/account-select";
import { reading, readLists } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen, viewModel } from "@/framework/screen";
import { type AccountTransaction, fetchAccounts, type OwnAccount } from "@/records/accounts";
import { type ExternalAccount, linkedLists } from "@/records/external-accounts";
import { nls } from "@/resources/nls/recent-account-activity";

type Listed = OwnAccount & Partial<Pick<ExternalAccount, "bankCode">>;

const fetchExternalTransactionDetails = (accNo: string, accountType: string, bankId: string): Promise<{ items?: AccountTransaction[] }> =>
  baseService.fetchWidget(
    {
      url: "externalBankAccounts/{accNo}/transactions",
      query: { externalBankCode: bankId, locale: "en", accountType },
      showMessage: false,
      selfLoader: true,
      mockedUrl: "design-dashboard/data/accounts/recent-account-activity",
    },
    { accNo },
  );

const fetchLocalTransactionDetails = (accNo: string, type: string, count: number): Promise<{ items?: AccountTransaction[] }> =>
  baseService.fetchWidget(
    {
      url: "accounts/{type}/{accNo}/transactions",
      query: { noOfTransactions: count, searchBy: "LNT", locale: "en" },
      showMessage: false,
      selfLoader: true,
      mockedUrl: "design-dashboard/data/accounts/recent-account-transactions",
    },
    { accNo, type },
  );

const fetchTransactions = async ({ id, type, bankCode }: Listed, count: number) => {
  if (!bankCode) return fetchLocalTransactionDetails(id.value, type, count);
  const { items } = await fetchExternalTransactionDetails(id.value, type, bankCode);
  return { items: items?.slice(0, count) };
};

const recentActivity = () =>
  viewModel({
    accounts: reading(async () => {
      const others = (await linkedLists(true)) as Promise<readonly Listed[]>[];
      return readLists<Listed>([fetchAccounts({ sample: "accounts/demand-deposit" }).then(({ accounts = [] }) => accounts), ...others]);
    }),
    chosen: null as Listed | null,

    get account(): Listed | null {
      return this.chosen ?? this.accounts.value?.find(({ bankCode }) => bankCode) ?? this.accounts.value?.[0] ?? null;
    },
  });

/** What happened last on any account, here or at another bank. */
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
