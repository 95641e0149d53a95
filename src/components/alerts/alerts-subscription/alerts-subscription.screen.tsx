import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls as alerts } from "../alerts-list.texts";
import type { ModuleId } from "../modules";
import { fetchOffer } from "../subscriptions";
import { nls } from "./texts";

interface Params {
  moduleId: ModuleId;
  /** The customer's user, where the staff choose. */
  userId?: string;
}

const alertsSubscription = ({ params }: ComponentParams<Params>) =>
  viewModel({
    params: { ...params, currency: localCurrency() },
    offer: reading(() => fetchOffer(params.moduleId, params.userId)),
    /** Keeps what is entered while it is reviewed. */
    choice: {},
    opened() {
      if (!this.offer.value) this.offer.read();
    },
  });

/** What the bank tells of one module's events, and by which ways. */
export default screen(
  alertsSubscription,
  ({ params, offer, choice }) => (
    <Loaded reading={offer}>
      {(offer) =>
        offer.alerts.some(({ alertType }) => alertType === "S") ? (
          <Component name="alerts-choice" params={{ ...params, offer }} holder={choice} />
        ) : (
          <EmptyState title={nls.subscription.alertslist.alertNotAvailable} />
        )
      }
    </Loaded>
  ),
  { heading: alerts.header },
);
