import { Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useContext } from "react";
import { isRecurring, isRedeemable } from "@/components/term-deposits/deposit-choice";
import { DepositTable } from "@/components/term-deposits/deposit-table";
import { nls as table } from "@/components/term-deposits/deposit-table.texts";
import { downloadAccounts } from "@/components/term-deposits/td-details/model";
import { useDashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { AccountsArea } from "@/framework/elements/api/accounts/account-input";
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { fetchAccountList } from "@/framework/elements/api/accounts/account-list";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Screen } from "@/framework/screen";
import type { Deposit } from "@/records/deposits";

interface Kind {
  /** The screen that shows a single deposit, and its family. */
  component: string;
  family: string;
  moduleURL: string;
  /** If set, only the deposits for which the user has the right to this task are listed. */
  taskCode?: string;
  recurring?: boolean;
  /** The labels of the buttons that download a list, by module. */
  downloads: Record<string, string>;
}

const AllDeposits = observer(({ component, family, moduleURL, taskCode, recurring, downloads }: Kind) => {
  const dashboard = useDashboard();
  // Term deposits that were paid out have a list of their own.
  const parser = ({ accounts = [] }: { accounts?: Deposit[] }) => accounts.filter(recurring ? isRecurring : isRedeemable);
  const deposits = useReading(() => fetchAccountList<Deposit>(moduleURL, taskCode, parser));
  const open = ({ id }: Deposit) =>
    dashboard.loadComponent("manage-accounts", { applicationType: family, defaultTab: component, moduleURL, id });
  const has = (module: string) => deposits.value?.some((deposit) => deposit.module === module);
  return (
    <>
      <DepositTable deposits={deposits} recurring={recurring} note={recurring ? undefined : table.recieptNote} onOpen={open} />
      <Group>
        {Object.entries(downloads).map(
          ([module, label]) =>
            has(module) && (
              <CallButton key={module} variant="default" onClick={() => downloadAccounts(module)}>
                {label}
              </CallButton>
            ),
        )}
      </Group>
    </>
  );
});

/**
 * Changes the screen of a single deposit, so that it lists all deposits if it's opened without one and outside the accounts area. Each row
 * opens its deposit in the accounts area.
 */
export const fromAll = (one: Screen<AccountParams>, kind: Kind): Screen<AccountParams> => ({
  ...one,
  create: ({ params, ...given }) => Object.assign(one.create({ params, ...given }), { opensOne: !!params.id }),
  Template({ vm, dashboard }: { vm: { opensOne: boolean }; dashboard: DashboardContext }) {
    const area = useContext(AccountsArea);
    return area || vm.opensOne ? <one.Template vm={vm as never} dashboard={dashboard} /> : <AllDeposits {...kind} />;
  },
});
