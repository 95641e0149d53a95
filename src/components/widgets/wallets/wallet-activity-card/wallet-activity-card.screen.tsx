import { IconCash, IconUserDollar } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { findWallet } from "@/components/wallet/wallet";
import { nls } from "@/components/wallet/wallet-activity/texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ScreenCard } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";

/** Links to requests for money and to unclaimed money, for users with a wallet. */
export default screen(
  () => ({ wallet: reading(findWallet) }),
  ({ wallet }) => (
    <Loaded reading={wallet}>
      {(found) =>
        found && (
          <>
            <ScreenCard title={nls.requestFunds} icon={<IconUserDollar />} to="wallet-activity" params={{ identifier: "requestFunds" }} />
            <ScreenCard title={nls.unclaimedFunds} icon={<IconCash />} to="wallet-activity" params={{ identifier: "unclaimedFunds" }} />
          </>
        )
      }
    </Loaded>
  ),
  { reads: "wallet" },
);
