import { configuration } from "@/base-models/constants/constants";

/** The functions that report to an analytics service, by name of the operation. */
export type AnalyticsAdapter = Record<string, (details: { userId: string }) => void>;

const files = import.meta.glob<{ adapter: AnalyticsAdapter }>("/src/web-analytics/*.ts");

/** Loads the adapter once per page. It's empty unless the build names the address of the bank's analytics service. */
async function load(): Promise<AnalyticsAdapter> {
  if (!import.meta.env.VITE_ANALYTICS_URL) return {};
  const file = files[`/src/web-analytics/${configuration.webAnalytics}.ts`];
  return file ? (await file()).adapter : {};
}

const loaded = load().catch((): AnalyticsAdapter => ({}));

/** Reports something to the bank's analytics service, if there is one. The callback doesn't wait for it and always runs. */
export function webAnalytics(operation: string, details: { userId: string }, callback?: () => void): void {
  loaded.then((adapter) => adapter[operation]?.(details));
  callback?.();
}
