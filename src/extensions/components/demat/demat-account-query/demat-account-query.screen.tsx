import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Table } from "@/framework/elements/api/display/table";
import { toScreen } from "@/framework/elements/api/links/offered";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { accountColumns } from "../account-columns";
import { fetchDematAccounts } from "../model";
import { nls } from "./texts";

const ofAccount = {
  "demat-account-details": nls.accountDetails,
  "demat-balance-inquiry": nls.balanceHoldingQuery,
  "demat-billing-details": nls.billingAccountDetail,
} as const;

const services = {
  "demat-transaction-query": nls.transactionQuery,
  "demat-instructions-status-details": nls.instructionStatusDetail,
  "demat-status-details": nls.dematStatusDetail,
  "demat-isin-search": nls.isinSearch,
  "demat-account-opening": nls.openDematAccount,
} as const;

const namesOf = <Names extends object>(texts: Names) => Object.keys(texts) as (keyof Names)[];

/** Lists the customer's demat accounts, with links to all inquiries about them and to the other demat services. */
export default screen(
  () => ({ accounts: reading(fetchDematAccounts) }),
  ({ accounts }, dashboard) => (
    <>
      <Table
        label={nls.heading}
        rows={accounts}
        columns={accountColumns}
        onOpen={({ accountNumber }) => dashboard.loadComponent("demat-account-details", { id: accountNumber })}
        actions={({ accountNumber }) =>
          namesOf(ofAccount).map((name) => ({
            label: ofAccount[name],
            onClick: toScreen(dashboard, name, { id: accountNumber }),
          }))
        }
      />
      <Group mt="lg">
        {namesOf(services).map((name) => (
          <ScreenButton key={name} variant="default" to={name}>
            {services[name]}
          </ScreenButton>
        ))}
      </Group>
    </>
  ),
  { heading: nls.heading, reads: "accounts" },
);
