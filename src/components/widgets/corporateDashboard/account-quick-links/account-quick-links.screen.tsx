/*
 * Lets the user pick one of the company's accounts and shows the links that suit its type. Opening
 * waits for the accounts and then chooses the first one. Choosing an account reads the set of
 * links for its type, and the links appear once that reading has a value.
 */
import { Space } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { AccountLinks } from "@/components/accounts/account-links";
import { AccountSelect } from "@/framework/elements/api/accounts/account-select";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen, viewModel } from "@/framework/screen";
import { fetchHoldings, holdingType, type OwnAccount } from "@/records/accounts";
import { fetchLinks } from "../../accounts/consolidated-accounts-list/links";
import { nls } from "./texts";

/** The set of links for each type of account. */
const sets = { CSA: "demand-deposits", TRD: "term-deposits", RD: "recurring-deposit", LON: "loans", CCA: "creditcard" };

const accountQuickLinks = () =>
  viewModel({
    accounts: reading(() => fetchHoldings({ sample: "accounts/demand-deposit" })),
    links: reading(fetchLinks),
    account: null as OwnAccount | null,

    async opened() {
      await this.accounts.readValue();
      // An account chosen while the list was loading is kept. An empty list gives null, and then
      // no links are read.
      this.choose(this.account ?? this.accounts.value?.[0] ?? null);
    },
    choose(account: OwnAccount | null) {
      this.account = account;
      // The type is mapped to the name of a set, which `fetchLinks` receives: `RD`, for example,
      // asks for `recurring-deposit`.
      if (account) this.links.read(sets[holdingType(account)]);
    },
  });

/** Quick links for one of the company's accounts. */
export default screen(accountQuickLinks, (vm) => (
  <PageSection heading={nls.heading}>
    <AccountSelect required accounts={vm.accounts} value={vm.account} onChange={vm.choose} empty={nls.noAccounts} />
    <Space h="xs" />
    {vm.links.value && <AccountLinks label={nls.heading} links={vm.links.value} account={vm.account} />}
  </PageSection>
));
