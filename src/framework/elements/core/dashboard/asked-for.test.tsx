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

/** Follows a link as somebody who is signed in. */
async function follow(link: string) {
  history.replaceState(null, "", `/home.html?${link}`);
  signIn("retail");
  const dashboard = createDashboard(mainModel);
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

test.each([
  ["has a code sent to where the link says", "homeModule=base-components&homeComponent=otp-verification&baseUrl=evil"],
  ["has a form to fill in", "homeModule=change-password&homeComponent=change-password"],
  ["doesn't exist", "homeModule=accounts&homeComponent=nothing"],
])("a link can't open a screen that %s", async (_, link) => {
  const dashboard = await follow(link);
  await vi.waitFor(() => expect(dashboard.headerName).toBe("Dashboard"));
  expect(dashboard.entry).toBeNull();
});

test("a link opens a screen that allows it, with the parameters that it takes", async () => {
  const { screen: register } = await locateComponent("aggregate-register-accounts", "account-aggregation");
  const create = vi.spyOn(register, "create");
  await follow("homeModule=account-aggregation&homeComponent=aggregate-register-accounts&state=s1&code=c1&bankCode=B7");
  await screen.findByText("What would you like to do next?");
  expect(create.mock.calls[0]![0].params).toEqual({ state: "s1", code: "c1", sessionStorageData: undefined });
});

test("a parameter that fits only in part is left out", async () => {
  const { screen: menu } = await locateComponent("side-menu", "security");
  const create = vi.spyOn(menu, "create");
  await follow("homeModule=security&homeComponent=side-menu&sideMenuOption=pin%22%3E%3Cscript%3E");
  await vi.waitFor(() => expect(create).toHaveBeenCalled());
  expect(create.mock.calls[0]![0].params).toEqual({});
});

test("whoever loads a screen anew comes back to the one that a link had opened", async () => {
  const dashboard = await follow("homeModule=application-tracking&homeComponent=application-tracking-base");
  await vi.waitFor(() => expect(dashboard.headerName).toBe("My Applications"));
  await act(() => dashboard.loadComponent("bank-products"));
  cleanup();
  const anew = await follow(location.search.slice(1));
  await vi.waitFor(() => expect(anew.headerName).toBe("My Applications"));

  // What is opened from there returns to it.
  await act(() => anew.loadComponent("bank-products"));
  act(() => void anew.returnTo("application-tracking-base"));
  await vi.waitFor(() => expect(anew.headerName).toBe("My Applications"));
  expect(anew.breadcrumbs).toHaveLength(1);
});

test("whoever cancels what a link has opened gets home, not to the same screen again", async () => {
  await follow("homeModule=payments&homeComponent=claim-payment-dashboard");
  await screen.findByRole("button", { name: "Verify" });
  cleanup();
  const dashboard = await follow(location.search.slice(1)); // a phone may drop the page while its user reads the code that he was sent
  await press("Cancel");
  await press("Yes");
  await vi.waitFor(() => expect(dashboard.headerName).toBe("Dashboard"));
  cleanup();
  await visit("origination", "wallet-product");
  await press("Sign up");
  await press("Cancel");
  await press("Yes");
  await vi.waitFor(() => expect(location.search).toBe("?module=pre-login"));
  expect(await screen.findByRole("heading", { level: 1, name: "Welcome To Brimora Bank" })).toBeVisible();
});
