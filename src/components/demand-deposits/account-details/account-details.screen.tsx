/*
 * Shows an account's balances, limits and facilities as three sections, with a mini statement
 * below. `accountPage` supplies the view model. The statement needs the account's id, so it is
 * left out as long as `vm.account` isn't set.
 */
import { MiniStatement } from "@/components/accounts/account-activity/mini-statement";
import { screen } from "@/framework/screen";
import { AccountPage } from "../demand-deposit-details/account-page";
import { balances, facilities, limits } from "../demand-deposit-details/sections";
import { accountPage } from "../demand-deposit-details/view-model";
import { nls } from "./texts";

const { labels } = nls.accountDetails;

export default screen(accountPage, (vm) => (
  <>
    <AccountPage
      vm={vm}
      sections={(account) => [
        { heading: labels.balances, rows: balances(account) },
        { heading: labels.limits, rows: limits(account) },
        { heading: labels.facilities, rows: facilities(account) },
      ]}
    />
    {vm.account && <MiniStatement id={vm.account.id} />}
  </>
));
