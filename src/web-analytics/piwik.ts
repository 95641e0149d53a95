import { pageTitle } from "@/base-models/page";
import type { AnalyticsAdapter } from "@/base-models/web-analytics";

type Command = [name: string, ...values: (string | number)[]];

declare global {
  interface Window {
    /** The commands that the service's tracker carries out once it has loaded. */
    _paq?: Command[];
  }
}

const server = import.meta.env.VITE_ANALYTICS_URL;

function tell(...commands: Command[]): void {
  window._paq ??= [];
  for (const command of commands) window._paq.push(command);
}

/** The same title for all screens: a screen's own is known only once it is shown, and may contain a person's name. */
const title: Command = ["setDocumentTitle", `${location.hostname}/${pageTitle}`];

/**
 * The address parameters that say where in the app the user is. The others may give access to something: a login's code, a signed session,
 * a page to return to.
 */
const places = ["module", "page", "context", "homeModule", "homeComponent", "sideMenuOption"];

const address = (): Command => {
  const place = [...new URLSearchParams(location.search)].filter(([name]) => places.includes(name));
  return ["setCustomUrl", `/${new URLSearchParams(place)}`];
};

tell(
  address(),
  ["setReferrerUrl", document.referrer.replace(/[?#].*/, "")],
  title,
  ["trackPageView"],
  ["enableLinkTracking"],
  ["setTrackerUrl", `${server}piwik.php`],
  ["setSiteId", "1"],
);
document.head.append(Object.assign(document.createElement("script"), { src: `${server}piwik.js`, async: true }));

export const adapter: AnalyticsAdapter = {
  trackPageView({ userId }) {
    tell(
      address(),
      title,
      ["deleteCustomVariables", "page"],
      ["setUserId", userId],
      ["setGenerationTimeMs", 0],
      ["trackPageView"],
      ["enableHeartBeatTimer", 10],
    );
  },
};
