import { expect, test, vi } from "vitest";

test("every area loads on a server, where there is no page", async () => {
  vi.resetModules();
  vi.stubGlobal("document", undefined);
  const failure = vi.spyOn(console, "error").mockImplementation(() => {});
  const { loadAreas } = await import("./bank");
  await loadAreas();
  expect(failure.mock.calls).toEqual([]);
});
