import { configuration } from "@/base-models/constants/constants";
import { enqueueTask } from "./background-tasks";
import { addEvent, dispatchCustomEvent } from "./events";

export interface UsageEvent {
  event: string;
  attributes?: Record<string, string>;
}

/** Where the events go. */
interface UsageAdapter {
  /** Takes what has gathered when the page ends or nothing has been pushed for long. */
  flush(events: UsageEvent[]): void;
  /** Takes a full group. Events that it can't deliver are lost. */
  pushAggregatedData(events: UsageEvent[]): Promise<unknown>;
}

/** Gathers usage events and hands each of them on once. It does nothing while usage analytics is off. */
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

/** Tells the page's own scripts, so that a bank can send the events wherever it gathers them. */
const announce = async (events: UsageEvent[]) => dispatchCustomEvent(window, "usageEvents", events);

export const qumaAnalytics = usageAnalytics({ flush: announce, pushAggregatedData: announce });
