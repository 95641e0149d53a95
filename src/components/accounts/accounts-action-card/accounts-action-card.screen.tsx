/*
 * Shows the given accounts as a carousel with one card for each, in the order in which they are
 * passed. A card may carry two traits, for a joint holding and for a dormant account; a condition
 * that isn't met leaves false in the list in place of a text.
 */
import { nls as accountDetails } from "@/components/demand-deposits/demand-deposit-details/texts";
import { AccountCard } from "@/framework/elements/api/accounts/account-card";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { childScreen } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { nls as overview } from "@/resources/nls/accounts-overview";
import { nls } from "@/resources/nls/demand-deposit-list";

/** Passed by the screen that shows the cards. */
interface AccountStrip {
  accounts: readonly Account[];
  /**
   * Gets the account of the card that is clicked. If it is left out, the cards get undefined as
   * their click handler.
   */
  showSummaryDetails?: (account: Account) => void;
}

/** The customer's accounts as a carousel of cards. */
export default childScreen<AccountStrip>(({ accounts, showSummaryDetails }) => (
  <CardCarousel label={overview.accountDetails.labels.accountsOverview}>
    {accounts.map((account) => (
      <AccountCard
        key={account.id.value}
        account={account}
        balance={nls.cardDetails.netBalance}
        traits={[
          account.holdingPattern === "JOINT" && nls.cardDetails.jointAccount,
          account.status === "DORMANT" && accountDetails.demandDepositDetails.status.DORMANT,
        ]}
        onClick={showSummaryDetails && (() => showSummaryDetails(account))}
      />
    ))}
  </CardCarousel>
));
