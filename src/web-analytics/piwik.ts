import type { AnalyticsAdapter } from "@/framework/base-models/web-analytics";

type Command = [name: string, ...values: (string | number)[]];

declare global {
  interface Window {
    /** What the service's tracker works off once it is loaded. */
    _paq?: Command[];
  }
}

const server = import.meta.env.VITE_ANALYTICS_URL;

function tell(...commands: Command[]): void {
  window._paq ??= [];
  for (const command of commands) window._paq.push(command);
}

const title = (): Command => ["setDocumentTitle", `${location.hostname}/${document.title}`];

/** The page's place in the app. The code of another bank's login is nobody else's business. */
function address(): string {
  const query = new URLSearchParams(location.search);
  query.delete("code");
  return `/${query}`;
}

tell(title(), ["trackPageView"], ["enableLinkTracking"], ["setTrackerUrl", `${server}piwik.php`], ["setSiteId", "1"]);
document.head.append(Object.assign(document.createElement("script"), { src: `${server}piwik.js`, async: true }));

export const adapter: AnalyticsAdapter = {
  trackPageView({ userId }) {
    tell(
      ["setCustomUrl", address()],
      title(),
      ["deleteCustomVariables", "page"],
      ["setUserId", userId],
      ["setGenerationTimeMs", 0],
      ["trackPageView"],
      ["enableHeartBeatTimer", 10],
    );
  },
};
