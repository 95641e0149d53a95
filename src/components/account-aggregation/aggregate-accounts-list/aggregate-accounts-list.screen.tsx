/*
 * Lists the other banks and lets the customer register or unregister them, or go on to a bank's
 * accounts. Two reads are joined into rows that know whether they are registered, and that flag
 * decides the actions offered. Registering leaves for the other bank's page through `authorize`,
 * whereas unregistering happens here and reads the list again. A bank that isn't registered has no
 * action if authorization is disabled for it or the user may only view.
 */
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { Table } from "@/framework/elements/api/display/table";
import { toScreen } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { type ExternalBank, fetchAccessTokens } from "@/records/external-accounts";
import { nls } from "../aggregate-accounts-list.texts";
import { authorize } from "../authorization";
import { fetchExternalBanks, unregisterBank } from "../model";

const { labels } = nls;

interface ListedBank extends ExternalBank {
  registered: boolean;
}

/**
 * A bank counts as registered if there is an access token with its code. Both lists are needed for
 * that, so if either read fails, there are no rows at all.
 */
async function fetchBanks(): Promise<ListedBank[]> {
  const [banks, tokens] = await Promise.all([fetchExternalBanks(), fetchAccessTokens()]);
  // A set, so several tokens for the same bank make no difference and each row needs just one
  // lookup.
  const registered = new Set(tokens.map(({ bankCode }) => bankCode));
  return banks.map((bank) => ({ ...bank, registered: registered.has(bank.bankCode) }));
}

const accountsList = () => ({
  banks: reading(fetchBanks),
  // The success message and the new read follow only if the bank was removed; a failed request
  // leaves the list as it was.
  async unregister({ bankCode }: ListedBank) {
    await unregisterBank(bankCode);
    showMessages(null, [labels.deleteSuccessMessage], "SUCCESS");
    this.banks.read();
  },
});

/** The other banks from which accounts can be shown here, with actions to register them. */
export default screen(
  accountsList,
  (vm, dashboard) => (
    <Table
      label={nls.heading.sites}
      rows={vm.banks}
      empty={labels.noData}
      columns={[
        { key: "bankName", label: labels.bankName },
        { key: "oauthEnabled", label: labels.oauth_enabled, value: ({ oauthEnabled }) => yesOrNo(oauthEnabled) },
        {
          key: "registered",
          label: labels.status,
          value: ({ registered }) =>
            registered ? <StatusBadge kind="good">{labels.registered}</StatusBadge> : <StatusBadge>{labels.notRegistered}</StatusBadge>,
        },
      ]}
      actions={(bank) =>
        bank.registered
          ? [
              {
                label: labels.linkAccount,
                onClick: toScreen(dashboard, "aggregate-register-accounts", { bankCode: bank.bankCode }),
              },
              { label: labels.unregisteraccount, question: labels.unregisterMessage, onClick: () => vm.unregister(bank) },
            ]
          : [bank.oauthEnabled && !dashboard.viewsOnly && { label: labels.registeraccount, onClick: () => authorize(bank.bankCode) }]
      }
    />
  ),
  { heading: nls.heading.sites, reads: "banks" },
);
