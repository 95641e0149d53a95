import { Group, Text } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { findWallet } from "@/components/wallet/wallet";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { ScreenButton, ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** The wallet's balance, with links to what the user can do with it. */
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
                <ScreenLink to="wallet-profile">{nls.profile}</ScreenLink>
                <ScreenLink to="limits">{nls.limits}</ScreenLink>
              </Group>
            }
          >
            <Text size="xl" fw={600} my="sm">
              <FormattedValue value={wallet.balance?.availableBalance} />
            </Text>
            <Group>
              <ScreenButton to="add-money-to-wallet">{nls.add}</ScreenButton>
              <ScreenButton variant="default" to="wallet-pay">
                {nls.pay}
              </ScreenButton>
              <ScreenButton variant="default" to="wallet-request">
                {nls.request}
              </ScreenButton>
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
  { reads: "wallet", prefetch: findWallet },
);
