/*
 * Runs two ways of leaving a screen as if inside the Android app: an offer has to lead to a screen
 * of the app, an outside page to `window.open`.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { open, press } from "@/test/open";

// Replaces only `shellDevice`; the module's other exports stay real.
vi.mock("@/base-models/device", async (original) => ({ ...(await original<object>()), shellDevice: "ANDROID" }));
vi.mock("@/base-models/platform", async (original) => ({
  ...(await original<object>()),
  getInstance: async () => ({ callBehaviour: () => "" }),
}));

test("in the phone's app, an offer opens in the page, and a partner's page in the phone's browser, without a form", async () => {
  await open("bank-promotional-offers");
  await userEvent.click(await screen.findByRole("button", { name: /444 days/ }));
  expect(await screen.findByRole("heading", { level: 1, name: "Products" })).toBeVisible();

  const opened = vi.spyOn(window, "open").mockReturnValue(null);
  await open("cheggout-integration");
  await press("Redirect");
  await press("Proceed");
  // The ID has to end the address itself, as in "?virtualId=ab12", since no form carries it.
  await waitFor(() => expect(opened).toHaveBeenCalledWith(expect.stringMatching(/CHEGGOUT\?virtualId=\w+$/), "_blank", "noopener"));
});
