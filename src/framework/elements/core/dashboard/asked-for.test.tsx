/*
 * Follows links as a signed-in retail user and checks which screens they open, which parameters
 * get through, and where reloading, returning and cancelling lead. A reload is imitated by
 * `cleanup` and another `follow` with the present `location.search`, so whatever survives it must
 * be in the address or in the browser's storage.
 */
import { MantineProvider } from "@mantine/core";
import { act, cleanup, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { Dashboard, locateComponent } from "@/framework/component";
import { mainModel } from "@/framework/view-model/main-model";
import { signIn } from "@/test/bank";
import { press } from "@/test/open";
import { visit } from "@/test/visit";
import { Content } from "./content";
import { createDashboard } from "./dashboard";

/** Opens a link as a signed-in user. */
async function follow(link: string) {
  // Sets the address without loading a page. This has to come before the dashboard is created and
  // begun, as the link is passed in no other way.
  history.replaceState(null, "", `/home.html?${link}`);
  signIn("retail");
  const dashboard = createDashboard(mainModel);
  // Awaited, so that the dashboard has begun before `Content` is first drawn.
  await act(() => dashboard.begin());
  render(
    <MantineProvider env="test">
      <Dashboard value={dashboard}>
        <Content dashboard={dashboard} />
      </Dashboard>
    </MantineProvider>,
  );
  return dashboard;
}

// The first text of each pair completes the test's name, the second is the link. All three must
// end on the user's own dashboard.
test.each([
  ["sends a code to an address in the link", "homeModule=base-components&homeComponent=otp-verification&baseUrl=evil"],
  ["has a form to fill in", "homeModule=change-password&homeComponent=change-password"],
  ["doesn't exist", "homeModule=accounts&homeComponent=nothing"],
])("a link can't open a screen that %s", async (_, link) => {
  const dashboard = await follow(link);
  await vi.waitFor(() => expect(dashboard.headerName).toBe("Dashboard"));
  // A refused link mustn't remain as the entry either.
  expect(dashboard.entry).toBeNull();
});

test("a link opens a screen that allows it, and passes only the parameters that the screen accepts", async () => {
  const { screen: register } = await locateComponent("aggregate-register-accounts", "account-aggregation");
  // The spy must be in place before the link is followed, as the screen is created during that
  // call.
  const create = vi.spyOn(register, "create");
  await follow("homeModule=account-aggregation&homeComponent=aggregate-register-accounts&state=s1&code=c1&bankCode=B7");
  await screen.findByText("What would you like to do next?");
  // The link's `bankCode` must be missing here, since `toEqual` fails on an additional value. It
  // ignores undefined properties, though, so `sessionStorageData` may be absent as well.
  expect(create.mock.calls[0]![0].params).toEqual({ state: "s1", code: "c1", sessionStorageData: undefined });
});

test("a link's parameter is ignored if only a part of it matches the screen's pattern", async () => {
  const { screen: menu } = await locateComponent("side-menu", "security");
  const create = vi.spyOn(menu, "create");
  // The value begins with `pin` and goes on with encoded markup, so a pattern that is tested
  // against only the beginning would accept it.
  await follow("homeModule=security&homeComponent=side-menu&sideMenuOption=pin%22%3E%3Cscript%3E");
  await vi.waitFor(() => expect(create).toHaveBeenCalled());
  // The screen still opens, but without the parameter: the value is dropped as a whole, not cut
  // down to the part that matches.
  expect(create.mock.calls[0]![0].params).toEqual({});
});

test("reloading a later screen returns to the one that a link had opened", async () => {
  const dashboard = await follow("homeModule=application-tracking&homeComponent=application-tracking-base");
  await vi.waitFor(() => expect(dashboard.headerName).toBe("My Applications"));
  await act(() => dashboard.loadComponent("bank-products"));
  cleanup();
  // `follow` puts its own question mark before the link, so the one in `location.search` is cut
  // off.
  const anew = await follow(location.search.slice(1));
  await vi.waitFor(() => expect(anew.headerName).toBe("My Applications"));

  // Screens that are opened from there can return to it.
  await act(() => anew.loadComponent("bank-products"));
  // `void` discards the result, so `act` sees a synchronous callback, and the next line does the
  // waiting.
  act(() => void anew.returnTo("application-tracking-base"));
  await vi.waitFor(() => expect(anew.headerName).toBe("My Applications"));
  // Returning must not add the screen to the trail a second time, nor leave `bank-products` in it.
  expect(anew.breadcrumbs).toHaveLength(1);
});

test("cancelling a screen that a link has opened leads home, not to the same screen again", async () => {
  await follow("homeModule=payments&homeComponent=claim-payment-dashboard");
  await screen.findByRole("button", { name: "Verify" });
  cleanup();
  const dashboard = await follow(location.search.slice(1)); // a phone may unload the page while its user reads the code that they were sent
  // Cancel only asks; the screen is left after Yes.
  await press("Cancel");
  await press("Yes");
  await vi.waitFor(() => expect(dashboard.headerName).toBe("Dashboard"));
  cleanup();
  // The same rule for a screen whose home is the `pre-login` module: cancelling the sign-up must
  // lead there.
  await visit("origination", "wallet-product");
  await press("Sign up");
  await press("Cancel");
  await press("Yes");
  await vi.waitFor(() => expect(location.search).toBe("?module=pre-login"));
  expect(await screen.findByRole("heading", { level: 1, name: "Welcome To Brimora Bank" })).toBeVisible();
});
