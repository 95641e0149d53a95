import { nls as details } from "@/components/demand-deposits/demand-deposit-details/texts";
import { AccountCard } from "@/framework/elements/api/accounts/account-card";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { childScreen } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { nls as labels } from "@/resources/nls/accounts-overview";
import { nls } from "@/resources/nls/demand-deposit-list";

/** What the opener gives. */
interface AccountStrip {
  accounts: readonly Account[];
  showSummaryDetails?: (account: Account) => void;
}

/** The customer's accounts as a film strip of cards. */
export default childScreen<AccountStrip>(({ accounts, showSummaryDetails }) => (
  <CardCarousel label={labels.accountDetails.labels.accountsOverview}>
    {accounts.map((account) => (
      <AccountCard
        key={account.id.value}
        account={account}
        balance={nls.cardDetails.netBalance}
        traits={[
          account.holdingPattern === "JOINT" && nls.cardDetails.jointAccount,
          account.status === "DORMANT" && details.demandDepositDetails.status.DORMANT,
        ]}
        onClick={showSummaryDetails && (() => showSummaryDetails(account))}
      />
    ))}
  </CardCarousel>
));
