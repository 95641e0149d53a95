import { Group, Text } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { findWallet } from "@/components/wallet/wallet";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Shown } from "@/framework/elements/api/display/value";
import { Way, WayLink } from "@/framework/elements/api/links/way";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** What the wallet holds, and what can be done with it. */
export default screen(
  () => ({ wallet: reading(findWallet) }),
  ({ wallet: found }) => (
    <Loaded reading={found}>
      {(wallet) =>
        wallet ? (
          <PageSection
            heading={nls.balance}
            aside={
              <Group>
                <WayLink to="wallet-profile">{nls.profile}</WayLink>
                <WayLink to="limits">{nls.limits}</WayLink>
              </Group>
            }
          >
            <Text size="xl" fw={600} my="sm">
              <Shown value={wallet.balance?.availableBalance} />
            </Text>
            <Group>
              <Way to="add-money-to-wallet">{nls.add}</Way>
              <Way variant="default" to="wallet-pay">
                {nls.pay}
              </Way>
              <Way variant="default" to="wallet-request">
                {nls.request}
              </Way>
            </Group>
          </PageSection>
        ) : (
          <PageSection>
            <EmptyState title={nls.none}>{nls.noneHelp}</EmptyState>
          </PageSection>
        )
      }
    </Loaded>
  ),
  { reads: "wallet", ahead: findWallet },
);
