import { MiniStatement } from "@/components/accounts/account-activity/mini-statement";
import { AccountPage } from "@/components/demand-deposits/demand-deposit-details/account-page";
import { balances, facilities, limits } from "@/components/demand-deposits/demand-deposit-details/sections";
import { accountPage } from "@/components/demand-deposits/demand-deposit-details/view-model";
import { screen } from "@/framework/screen";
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
