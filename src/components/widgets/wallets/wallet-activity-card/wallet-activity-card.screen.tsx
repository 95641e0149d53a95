import { IconCash, IconUserDollar } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { findWallet } from "@/components/wallet/wallet";
import { nls } from "@/components/wallet/wallet-activity/texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Card } from "@/framework/elements/api/display/card";
import { screen } from "@/framework/screen";

/** The ways to what is still open between the user and others. */
export default screen(
  () => ({ wallet: reading(findWallet) }),
  ({ wallet }, dashboard) => (
    <Loaded reading={wallet}>
      {(found) =>
        found && (
          <>
            <Card
              title={nls.requestFunds}
              icon={<IconUserDollar />}
              onClick={() => dashboard.loadComponent("wallet-activity", { identifier: "requestFunds" })}
            />
            <Card
              title={nls.unclaimedFunds}
              icon={<IconCash />}
              onClick={() => dashboard.loadComponent("wallet-activity", { identifier: "unclaimedFunds" })}
            />
          </>
        )
      }
    </Loaded>
  ),
  { reads: "wallet" },
);
