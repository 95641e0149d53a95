import { Anchor, Space } from "@mantine/core";
import { AccountSelect } from "@/framework/elements/api/accounts/account-select";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/recent-account-activity";
import { Latest, readAhead } from "./latest";
import { recentAccountTransactions } from "./view-model";

export default screen(
  recentAccountTransactions,
  (vm) => {
    const { accounts, account } = vm;
    return (
      <PageSection
        heading={nls.recentActivity}
        aside={
          account && (
            <Anchor component="button" type="button" size="sm" onClick={vm.viewStatement}>
              {nls.viewStatement}
            </Anchor>
          )
        }
      >
        <AccountSelect
          label={nls.selectAccount}
          required
          accounts={accounts}
          value={account}
          onChange={(chosen) => {
            vm.chosen = chosen;
          }}
        />
        <Space h="xs" />
        {(account || accounts.busy) && <Latest account={account} />}
      </PageSection>
    );
  },
  { reads: "accounts", ahead: readAhead },
);
