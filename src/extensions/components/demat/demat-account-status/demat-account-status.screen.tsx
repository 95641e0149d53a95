import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Table } from "@/framework/elements/api/display/table";
import { screen } from "@/framework/screen";
import { fetchDematAccounts } from "../model";
import { nls } from "./texts";

export default screen(
  () => ({ accounts: reading(fetchDematAccounts) }),
  ({ accounts }, dashboard) => (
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
      <Button mt="lg" variant="default" onClick={() => dashboard.loadComponent("trade-account-status")}>
        {nls.cardTradeHeading}
      </Button>
    </>
  ),
  { heading: nls.cardHeading, reads: "accounts" },
);
