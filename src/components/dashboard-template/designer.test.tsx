import { ownDashboards, templates } from "@sandbox/data/templates";
import { act, screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { baseService } from "@/framework/base-models/service-base";
import { bank } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";
import { offeredTo } from "./catalogue";
import { layoutOf, place } from "./design";

const placed = () => within(screen.getByRole("list", { name: "Dashboard Design" })).getAllByRole("listitem");
const isSample = async () => {
  const { accounts }: { accounts: unknown } = await baseService.fetchWidget({
    url: "me",
    mockedUrl: "design-dashboard/data/accounts/demand-deposit",
  });
  return !!accounts;
};

test("a customer composes the own home, finds it at once, and goes back to the default", async () => {
  const dashboard = await open("dashboard-create");
  await press("Move Balance Summary forward");
  expect(screen.getByRole("button", { name: "Move Balance Summary forward" })).toHaveFocus();
  await press("Remove My Bills");
  await press("Add Offers");
  const names = placed().map((item) => item.querySelector("strong")!.textContent);
  expect([names[0], names.at(-1), names.includes("My Bills")]).toEqual(["Balance Summary", "Offers", false]);

  await press("Preview");
  await screen.findByText("Review dashboard before you confirm!");
  expect(await isSample()).toBe(true);
  await press("Proceed");
  expect(await screen.findByText("Dashboard has been personalized successfully!")).toBeVisible();
  expect(await isSample()).toBe(false);
  const [body] = bank.sent("POST dashboards/user") as [{ layout: { layout: { large: object[]; small: object[] } } }];
  expect(Object.keys(body)).toEqual(["dashboardName", "dashboardDescription", "layout"]);
  expect(body.layout.layout.large[0]).toEqual({
    componentName: "accounts-overview",
    module: "demand-deposits",
    data: "{}",
    style: "col-l-4",
  });
  expect(body.layout.layout.small).toHaveLength(names.length);

  act(() => dashboard.switchModule("home"));
  await waitFor(() => expect(dashboard.layout?.layout.large?.[0]?.componentName).toBe("accounts-overview"));
  act(() => dashboard.switchModule("loans"));
  await screen.findByRole("heading", { level: 1, name: "Loans" });

  await act(() => dashboard.loadComponent("view-dashboard-design"));
  await press("Switch to default dashboard");
  expect(screen.getByRole("dialog", { name: "Dashboard Restore" })).toBeVisible();
  await press("Yes");
  expect(await screen.findByText("You have successfully switched to your default dashboard")).toBeVisible();
  expect(ownDashboards.size).toBe(0);
  act(() => dashboard.switchModule("home"));
  await waitFor(() => expect(dashboard.layout?.layout.defaultLayout).toBeDefined());
});

test("a dashboard without a widget for the desktop isn't shown for confirmation", async () => {
  await open("dashboard-create", {
    params: { template: { dashboardName: "Empty", enterpriseRole: "retailuser", layout: { layout: {} } } },
  });
  await screen.findByRole("button", { name: "Add Offers" });
  await press("Preview");
  expect(await screen.findByText("Put at least one widget on the desktop's dashboard.")).toBeVisible();
});

test("a maker's template waits for an approver, who sees how it looks", async () => {
  await open("select-persona", { as: "adminmaker" });
  await enter("Template Name", "Tellers' Corner");
  await choose("User Type", "Corporate User");
  await choose("Dashboard Type", "Application Role Dashboard");
  await choose("Application Role", "Maker");
  await choose("Begin With", "Corporate Maker");
  await press("Design");
  await press("Remove Activity Log");
  await press("Preview");
  await press("Proceed");
  await screen.findByText("Maintenance submitted for approval.");
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Tellers' Corner")).toBeVisible();
  expect(screen.getByText("Application Role Dashboard").nextElementSibling).toHaveTextContent("Maker");
  await press("Approve");
  await waitFor(() => expect(templates.at(-1)).toMatchObject({ dashboardName: "Tellers' Corner", dashboardClassValue: "Maker" }));
});

test.each(["retailuser", "corporateuser", "administrator"] as const)("staff see each widget of a %s with sample data", async (userType) => {
  const dashboard = await open("template-list", { as: "adminapprover" });
  await screen.findByText("Savings First");
  const large = offeredTo(userType).map((widget) => place(widget, "large"));
  const own = { dashboardName: "All", layout: { layout: layoutOf({ large, medium: [], small: [] }) } };
  const before = bank.calls.length;
  await act(() => dashboard.loadComponent("preview-dashboard-design", { own }));
  await waitFor(() => expect(document.querySelectorAll("[inert] .mantine-Skeleton-root")).toHaveLength(0), { timeout: 20_000 });
  expect(bank.calls.slice(before).map(({ address }) => address)).toEqual([]);
  expect(screen.queryByText("Try again")).toBeNull();
});
