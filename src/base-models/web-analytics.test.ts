/*
 * Checks what reaches `window._paq`, the queue of the analytics service, with and without the
 * address of such a service in the build. The module under test starts loading its adapter as soon
 * as it's imported, so a test first prepares the environment, the title and the address, and only
 * then imports it.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";

// Without this, the second test would get the module of the first, whose adapter was loaded
// without an address and is empty.
beforeEach(() => vi.resetModules());
afterEach(() => {
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
  delete window._paq;
});

it("sends nothing without an analytics service, but still calls back", async () => {
  const { webAnalytics } = await import("./web-analytics");
  const callback = vi.fn();
  webAnalytics("trackPageView", { userId: "" }, callback);
  expect(callback).toHaveBeenCalledOnce();
  expect(window._paq).toBeUndefined();
});

it("reports page views to the bank's service, without codes or session IDs from addresses", async () => {
  vi.stubEnv("VITE_ANALYTICS_URL", "https://numbers.bank/");
  document.title = "My Bank";
  history.replaceState(null, "", "?module=loans&code=secret&sessionId=secret&redirect_url=%3Fcode%3Dsecret");
  vi.spyOn(document, "referrer", "get").mockReturnValue("https://my.bank/oauthredirect.html?code=secret");
  // Keeps the service's script off the page but records the attempt, which is checked at the end.
  const added = vi.spyOn(document.head, "append").mockImplementation(() => {});
  const { webAnalytics } = await import("./web-analytics");
  const callback = vi.fn();
  webAnalytics("trackPageView", { userId: "asha" }, callback);
  webAnalytics("unknown", { userId: "asha" }, callback);
  expect(callback).toHaveBeenCalledTimes(2);
  // The callbacks have run by now, but the adapter loads asynchronously, so the queue fills later.
  await vi.waitFor(() =>
    expect(window._paq?.slice(-4)).toEqual([
      ["setUserId", "asha"],
      ["setGenerationTimeMs", 0],
      ["trackPageView"],
      ["enableHeartBeatTimer", 10],
    ]),
  );
  expect(window._paq).toContainEqual(["setTrackerUrl", "https://numbers.bank/piwik.php"]);
  expect(window._paq?.[0]).toEqual(["setCustomUrl", "/module=loans"]); // set before the first page view is reported
  expect(JSON.stringify(window._paq)).not.toContain("secret");
  document.title = "Payments to Asha";
  webAnalytics("trackPageView", { userId: "asha" });
  await vi.waitFor(() => expect(window._paq?.filter(([name]) => name === "trackPageView")).toHaveLength(3));
  // A title set after loading, which may name a payee, must not be reported.
  expect(new Set(window._paq?.filter(([name]) => name === "setDocumentTitle").map(([, title]) => title))).toEqual(
    new Set([`${location.hostname}/My Bank`]),
  );
  expect(added).toHaveBeenCalledWith(expect.objectContaining({ src: "https://numbers.bank/piwik.js" }));
});
