/*
 * Renders the docked menu with the entries from the public JSON file instead of a request, and
 * compares what is offered to users with different menus. The dashboard must begin before the
 * rendering.
 */
import { act, screen } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { baseService } from "@/base-models/service-base";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { mainModel } from "@/framework/view-model/main-model";
import { signIn } from "@/test/bank";
import { press } from "@/test/open";
import { show } from "@/test/show";
import items from "../../../../../public/json/docked-menu-items.json";
import DockedMenu from "./docked-menu";

afterEach(() => vi.restoreAllMocks());

test.each([
  ["retail", ["Home", "Accounts", "Term Deposit", "Loans", "Trends", "Payments"]],
  ["maker", ["Home", "Accounts", "Term Deposit", "Loans", "Payments"]],
  ["adminmaker", null],
])("the docked menu offers %s only what is also in their own menu", async (user, offered) => {
  vi.spyOn(baseService, "fetchJSON").mockResolvedValue(items);
  signIn(user);
  const dashboard = createDashboard(mainModel);
  await act(() => dashboard.begin());
  show(<DockedMenu dashboard={dashboard} />);
  if (offered) {
    await press("Click to View Options");
    expect((await screen.findAllByRole("menuitem")).map(({ textContent }) => textContent)).toEqual(offered);
  } else {
    // Lets the mocked entries arrive first. The list starts empty, so without this wait the button
    // would be missing in any case, and the check would prove nothing.
    await act(async () => {});
    expect(screen.queryByRole("button")).toBeNull();
  }
});
