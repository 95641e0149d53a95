/*
 * Lets the user choose an account and shows its latest transactions, with a link to its statement.
 * The view model supplies the accounts and the current one; a choice is written back to it, and
 * Latest then reads the transactions of the new account.
 */
import { Space } from "@mantine/core";
import { statementOf } from "@/components/accounts/account-pages";
import { AccountSelect } from "@/framework/elements/api/accounts/account-select";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { holdingType } from "@/records/accounts";
import { nls } from "@/resources/nls/recent-account-activity";
import { Latest, readAhead } from "./latest";
import { recentAccountTransactions } from "./view-model";

export default screen(
  recentAccountTransactions,
  (vm) => {
    const { accounts, account } = vm;
    // While the accounts are loading, Latest gets null and shows its placeholder. If loading ends
    // without an account, it is left out.
    return (
      <PageSection
        heading={nls.recentActivity}
        aside={
          account && (
            <ScreenLink size="sm" to={statementOf[holdingType(account)]} params={{ id: account.id }}>
              {nls.viewStatement}
            </ScreenLink>
          )
        }
      >
        <AccountSelect
          label={nls.selectAccount}
          required
          accounts={accounts}
          value={account}
          onChange={(chosen) => {
            // Nothing else has to be set, since the account getter prefers chosen to the first
            // account.
            vm.chosen = chosen;
          }}
        />
        <Space h="xs" />
        {(account || accounts.busy) && <Latest account={account} />}
      </PageSection>
    );
  },
  { reads: "accounts", prefetch: readAhead },
);
