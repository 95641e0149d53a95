import address from "./offline-cache?worker&url";

declare const __BUILD__: string;

/** Safari empties the cache of a page that isn't opened for a week. The worker would only slow it down. */
const agent = navigator.userAgent.toLowerCase();
const safari = agent.includes("safari") && !/chrome|android/.test(agent);

async function register(): Promise<void> {
  try {
    // Each build brings a new worker, which starts with an empty cache.
    const { scope } = await navigator.serviceWorker.register(`${address}?${__BUILD__}`, { scope: "/" });
    console.info("ServiceWorker registration successful with scope:", scope);
  } catch (error) {
    console.warn("ServiceWorker registration failed:", error);
  }
}

// During development, a cache would prevent live updates.
if (import.meta.env.PROD && "serviceWorker" in navigator && !safari) {
  if (document.readyState === "complete") register();
  else window.addEventListener("load", register);
}
