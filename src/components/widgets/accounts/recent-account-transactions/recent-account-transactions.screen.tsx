import { Anchor, Space } from "@mantine/core";
import { AccountSelect } from "@/framework/elements/api/account-select";
import { field } from "@/framework/elements/api/field";
import { Loaded } from "@/framework/elements/api/loaded";
import { PageSection } from "@/framework/elements/api/page-section";
import { type Transaction, Transactions } from "@/framework/elements/api/transactions";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/recent-account-activity";
import { recentAccountTransactions } from "./view-model";

const Listed = ({ transactions }: { transactions?: readonly Transaction[] }) => (
  <Transactions brief label={nls.recentActivity} transactions={transactions} empty={nls.nodata} />
);

export default screen(recentAccountTransactions, (vm) => (
  <PageSection
    heading={nls.recentActivity}
    aside={
      vm.account && (
        <Anchor component="button" type="button" size="sm" onClick={vm.viewStatement}>
          {nls.viewStatement}
        </Anchor>
      )
    }
  >
    <AccountSelect label={nls.selectAccount} required accounts={vm.accounts} {...field(vm, "account", vm.read)} />
    <Space h="xs" />
    {vm.accounts.value?.length !== 0 && (
      <Loaded reading={vm.transactions} placeholder={<Listed />}>
        {(transactions) => <Listed transactions={transactions} />}
      </Loaded>
    )}
  </PageSection>
));
