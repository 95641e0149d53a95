/*
 * Loads the wallet and then its notifications as one reading, and shows each request as a card in
 * a carousel. The cards get the view model as their `rootModel`, through which a card can reach
 * `declined` and shorten the list without another fetch. A user without a wallet sees the same
 * text as one without requests.
 */
import { reading } from "@/base-models/calls/reading";
import { fetchNotifications, findWallet } from "@/components/wallet/wallet";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen, viewModel } from "@/framework/screen";
import type { FundsRequest } from "@/records/wallets";
import { nls } from "./texts";

/**
 * The wallet comes first: without one, its empty value is the result and no notifications are
 * fetched.
 */
async function fetchAlerts() {
  const wallet = await findWallet();
  return wallet && { balance: wallet.balance?.availableBalance, requests: await fetchNotifications() };
}

const walletAlert = () =>
  viewModel({
    alerts: reading(fetchAlerts),
    /** Removes a declined request from the list at once. */
    declined({ notificationId }: FundsRequest) {
      const found = this.alerts.value;
      // Declining 7 from requests 7 and 9 puts a new object with only 9 in place, and `balance` is
      // kept for the remaining cards.
      if (found) this.alerts.value = { ...found, requests: found.requests.filter((one) => one.notificationId !== notificationId) };
    },
  });

/** Requests for money from other wallet users. */
export default screen(
  walletAlert,
  (vm) => (
    <Loaded reading={vm.alerts}>
      {(found) =>
        found?.requests.length ? (
          <CardCarousel label={nls.requests}>
            {found.requests.map((request) => (
              <Component
                key={request.notificationId}
                name="wallet-notification-card"
                params={{ request, balance: found.balance }}
                rootModel={vm}
              />
            ))}
          </CardCarousel>
        ) : (
          <PageSection heading={nls.requests}>
            <p>{nls.none}</p>
          </PageSection>
        )
      }
    </Loaded>
  ),
  { reads: "alerts" },
);
