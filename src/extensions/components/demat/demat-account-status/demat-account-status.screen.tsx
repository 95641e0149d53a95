/*
 * Shows the customer's demat accounts with their numbers and statuses, and a button that leads to
 * the `trade-account-status` screen. The first function creates the reading, the view receives it
 * as `accounts`, and `reads` names the same key, so renaming one means renaming all three.
 */
import { reading } from "@/base-models/calls/reading";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { fetchDematAccounts } from "../model";
import { nls } from "./texts";

export default screen(
  () => ({ accounts: reading(fetchDematAccounts) }),
  ({ accounts }) => (
    <>
      <Table
        label={nls.cardHeading}
        rows={accounts}
        empty={nls.none}
        columns={[
          { key: "accountNumber", label: nls.accountNo },
          { key: "accountStatus", label: nls.status },
        ]}
      />
      <ScreenButton mt="lg" variant="default" to="trade-account-status">
        {nls.cardTradeHeading}
      </ScreenButton>
    </>
  ),
  { heading: nls.cardHeading, reads: "accounts" },
);
