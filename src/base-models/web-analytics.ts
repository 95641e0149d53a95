import { configuration } from "@/base-models/constants/constants";

/** What an analytics service can be told, by operation name. */
export type AnalyticsAdapter = Record<string, (details: { userId: string }) => void>;

const files = import.meta.glob<{ adapter: AnalyticsAdapter }>("/src/web-analytics/*.ts");

/** Read once a page, and only where the build names the address of the bank's analytics service. */
async function load(): Promise<AnalyticsAdapter> {
  if (!import.meta.env.VITE_ANALYTICS_URL) return {};
  const file = files[`/src/web-analytics/${configuration.webAnalytics}.ts`];
  return file ? (await file()).adapter : {};
}

const loaded = load().catch((): AnalyticsAdapter => ({}));

/** Tells the bank's analytics service, where there is one. Nobody waits for it: the callback runs in every case. */
export function webAnalytics(operation: string, details: { userId: string }, callback?: () => void): void {
  loaded.then((adapter) => adapter[operation]?.(details));
  callback?.();
}
