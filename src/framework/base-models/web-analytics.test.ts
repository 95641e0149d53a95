/*
 * Checks what ends up in window._paq and when the callback runs, with and without a service
 * address in the environment. The module registry is emptied before each test, so each dynamic
 * import evaluates the module anew, after the variables have been stubbed.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";

beforeEach(() => vi.resetModules());
afterEach(() => {
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
  delete window._paq;
});

it("tells nobody without an analytics service, and still calls back", async () => {
  const { webAnalytics } = await import("./web-analytics");
  const callback = vi.fn();
  webAnalytics("trackPageView", { userId: "" }, callback);
  expect(callback).toHaveBeenCalledOnce();
  expect(window._paq).toBeUndefined();
});

it("reports page views to the bank's service, without the code of another bank's login", async () => {
  vi.stubEnv("VITE_ANALYTICS_URL", "https://numbers.bank/");
  history.replaceState(null, "", "?module=loans&code=secret");
  // The mock keeps the script element out of the page, so nothing is requested.
  const added = vi.spyOn(document.head, "append").mockImplementation(() => {});
  const { webAnalytics } = await import("./web-analytics");
  const callback = vi.fn();
  webAnalytics("trackPageView", { userId: "asha" }, callback);
  // An unknown event calls back too but queues nothing: the last four entries below are still
  // those of the page view.
  webAnalytics("unknown", { userId: "asha" }, callback);
  expect(callback).toHaveBeenCalledTimes(2);
  await vi.waitFor(() =>
    expect(window._paq?.slice(-4)).toEqual([
      ["setUserId", "asha"],
      ["setGenerationTimeMs", 0],
      ["trackPageView"],
      ["enableHeartBeatTimer", 10],
    ]),
  );
  expect(window._paq).toContainEqual(["setTrackerUrl", "https://numbers.bank/piwik.php"]);
  expect(window._paq).toContainEqual(["setCustomUrl", "/module=loans"]);
  expect(added).toHaveBeenCalledWith(expect.objectContaining({ src: "https://numbers.bank/piwik.js" }));
});
