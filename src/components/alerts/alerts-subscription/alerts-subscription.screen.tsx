/*
 * Loads what one module offers to a user and decides whether there is anything to choose. If at
 * least one alert has type S, the offer is passed to alerts-choice, and otherwise a notice says
 * that the alerts are sent by default. When staff choose for somebody, rows about that user come
 * first.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { localCurrency } from "@/base-models/money";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchUser } from "@/records/users";
import { nls as alerts } from "../alerts-list.texts";
import type { ModuleId } from "../modules";
import { fetchOffer } from "../subscriptions";
import { nls } from "./texts";
import { whose } from "./whose";

/**
 * The parameters are passed on to alerts-choice, together with the currency and the offer.
 */
interface Params {
  moduleId: ModuleId;
  /** The customer's user for whom the bank's staff choose alerts. Undefined if users choose for themselves. */
  userId?: string;
}

/**
 * The view model holds the choice object, so it lasts as long as the screen and not just as long
 * as the form.
 */
const alertsSubscription = ({ params }: ComponentParams<Params>) =>
  viewModel({
    params: { ...params, currency: localCurrency() },
    found: reading(async () => {
      const { moduleId, userId } = params;
      // Both requests run at the same time. The offer is essential, so its failure fails the whole
      // reading, whereas the user supplies just the full name and is fetched only for staff.
      const [offer, user] = await Promise.all([fetchOffer(moduleId, userId), userId ? unlessFailed(() => fetchUser(userId)) : undefined]);
      return { offer, user };
    }),
    /** Keeps the entries while they're reviewed. */
    choice: {},
  });

/** The alerts that a user receives from one module, and by which channels. */
export default screen(
  alertsSubscription,
  ({ params, found, choice }) => (
    <Loaded reading={found}>
      {({ offer, user }) => (
        <>
          {params.userId && (
            <PageSection>
              <Rows rows={whose(params.userId, user)} />
            </PageSection>
          )}
          {offer.alerts.some(({ alertType }) => alertType === "S") ? (
            <Component name="alerts-choice" params={{ ...params, offer }} holder={choice} />
          ) : (
            <EmptyState title={nls.subscription.alertslist.alertNotAvailable} />
          )}
        </>
      )}
    </Loaded>
  ),
  { heading: alerts.header, readsOnce: "found" },
);
