/*
 * Checks what the public page does as it starts: it learns the bank's currency, and it keeps or
 * drops what a visitor has entered in an application. Each test sets the address first and then
 * runs `publicModel`, as `perform` decides by the address, the handoff and how the browser got
 * here.
 */
import { waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { localCurrency } from "@/base-models/money";
import { handoff, saveHandoff } from "@/base-models/page";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { signIn, tell } from "@/test/bank";
import { signedOut } from "../session/sign-out";
import { publicModel } from "./public-model";

// The two addresses take different paths: without `homeComponent` the configuration is fetched by
// a queued task, with it `perform` waits for the answer.
test.each(["?module=login", "?homeModule=registration&homeComponent=user-creation"])(
  "a visitor at %s learns the bank's currency",
  async (address) => {
    // Cleared so that a configuration from before can't supply the currency.
    configuration.bankConfig = null;
    tell("GET bankConfiguration", () => ({ bankConfigurationDTO: { localCurrency: "KWD" } }));
    history.replaceState(null, "", `/index.html${address}`);
    signIn();
    publicModel.init();
    await createDashboard(publicModel).begin();
    await waitFor(() => expect(localCurrency()).toBe("KWD"));
  },
);

test.each([
  ["?homeModule=origination&homeComponent=product-base", true],
  ["?module=login", false],
  ["?homeModule=home&homeComponent=bank-products", false],
  ["?homeModule=origination&homeComponent=product-base", false, "Back from another site"],
  ["?homeModule=origination&homeComponent=product-base", false, "Back from another site, to the page that the browser has kept"],
  ["?homeModule=origination&homeComponent=product-base", true, "a phone that had closed the page to free memory"],
])("a visitor's application survives at %s: %s %s", async (address, isKept, opener = "") => {
  const opened = vi.spyOn(location, "assign").mockImplementation(() => {});
  opened.mockClear();
  signedOut.set(false);
  signIn();
  saveHandoff({ passport: "P1234567" });
  history.replaceState(null, "", `/index.html${address}`);
  publicModel.init();
  if (opener) {
    // This first start keeps the handoff and adds the listeners for `pageshow` and `pagehide`. The
    // start below plays the return.
    await publicModel.perform();
    vi.stubGlobal("navigation", { activation: { from: null } });
    if (opener.endsWith("kept")) {
      dispatchEvent(Object.assign(new Event("pageshow"), { persisted: true }));
      // The page now follows itself, so `from` is no longer null. The return is recognised only
      // because `pageshow` saw null before, which makes `pagehide` note "back".
      vi.stubGlobal("navigation", { activation: { from: {} } }); // the kept page is reloading
    }
    // The phone's case skips this event, so nothing is noted, and a null `from` alone doesn't
    // count as coming back.
    if (opener.startsWith("Back")) dispatchEvent(new Event("pagehide"));
  }
  await publicModel.perform();
  // Reloads the page without the application.
  if (!isKept) await waitFor(() => expect(opened).toHaveBeenCalledWith(`/index.html${address}`));
  // Checked in the kept cases too, where no reload is awaited.
  expect(!!handoff()).toBe(isKept);
});
