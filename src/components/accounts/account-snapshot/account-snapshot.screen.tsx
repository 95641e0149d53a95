/*
 * Shows a snapshot of each demand deposit account, and lets the user go to the dashboard or
 * disable the feature. The accounts are read as a whole, then each is passed to its own
 * `account-snapshot-details` component, which reads its transactions itself. Disabling removes the
 * status that the registration screen checks.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Component } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { type ComponentParams, fromAddress, screen } from "@/framework/screen";
import { type Account, bankingOf, fetchDemandDeposits, productName } from "@/records/accounts";
import { nls } from "./texts";

/** Disables the snapshot on this phone. */
async function disable(): Promise<void> {
  const { Preferences } = await import("@/base-models/plugins/shell");
  // The key is removed rather than set to another value, since the registration screen takes any
  // text that isn't empty as enabled.
  await Preferences.remove({ key: "account_snapshot_status" });
}

function kindOf(account: Account): string | undefined {
  const product = productName(account);
  // The product "Savings Plus" of an account with the banking type "ISL" gives "Savings Plus |
  // Islamic". Without a product name there is no caption, rather than one that starts with the
  // separator.
  return product && format(nls.ddSubText, { product, accountType: nls.accountType[bankingOf(account)] });
}

const snapshot = ({ dashboard }: ComponentParams) => ({
  accounts: reading(() => fetchDemandDeposits()),

  // Doesn't use `this`, so the screen can take it out of the view model and pass it on as a plain
  // function.
  async switchOff() {
    // Awaited before leaving: if the status can't be removed, the error ends the method and the
    // user stays on this screen.
    await disable();
    dashboard.switchModule("home");
  },
});

const opened = screen(
  snapshot,
  ({ accounts, switchOff }, dashboard) => (
    <>
      <Loaded reading={accounts}>
        {(all) =>
          all.map((account) => (
            <Component
              key={account.id.value}
              name="account-snapshot-details"
              params={{ accountDetails: account, caption: kindOf(account) }}
            />
          ))
        }
      </Loaded>
      <Group>
        <CallButton onClick={() => dashboard.switchModule("home")}>{nls.goToDashoard}</CallButton>
        <ConfirmAction
          own
          label={nls.disableQuickSnapShot}
          heading={nls.snapshotDisabled}
          question={nls.successfullyDisabled}
          onClick={switchOff}
        />
      </Group>
    </>
  ),
  { heading: nls.CasaAccounts, reads: "accounts" },
);

export default fromAddress({}, opened);
