import { configuration } from "@/base-models/constants/constants";
import { enqueueTask } from "./background-tasks";
import { addEvent, dispatchCustomEvent } from "./events";

export interface UsageEvent {
  event: string;
  attributes?: Record<string, string>;
}

/** The receiver of the events. */
interface UsageAdapter {
  /** Receives the remaining events from time to time, and when the page is left. */
  flush(events: UsageEvent[]): void;
  /** Receives a full group. Events that it can't deliver are lost. */
  pushAggregatedData(events: UsageEvent[]): Promise<unknown>;
}

/** Collects usage events and passes each of them on once. It does nothing while usage analytics is switched off. */
export function usageAnalytics(adapter: UsageAdapter) {
  const { enabled, maxEventThreshold, inactivityTimeout } = configuration.qumaAnalytics;
  const events: UsageEvent[] = [];

  if (enabled) {
    setInterval(() => events.length && adapter.flush(events.splice(0)), inactivityTimeout);
    addEvent("usage-analytics", {
      element: window,
      eventName: "pagehide",
      eventHandler() {
        if (events.length) adapter.flush([...events.splice(0), { event: "UNLOAD" }]);
      },
    });
  }

  return {
    addEvent(event: UsageEvent): void {
      if (!enabled) return;
      events.push(event);
      if (events.length === maxEventThreshold) enqueueTask(() => adapter.pushAggregatedData(events.splice(0)).catch(() => {}));
    },
  };
}

/** Sends the events to the page's own scripts, so that a bank can collect them wherever it likes. */
const announce = async (events: UsageEvent[]) => dispatchCustomEvent(window, "usageEvents", events);

export const qumaAnalytics = usageAnalytics({ flush: announce, pushAggregatedData: announce });
