/*
 * Runs the designer, the templates and their mappings as a user would, against a sandbox that
 * plays the bank. The tests press and choose by visible names, then check the screen, the requests
 * that were sent or the sandbox's own data. `tell` and `bank.fail` change single answers of the
 * sandbox, and have to come before the step that reads them. Several tests go on with what earlier
 * steps stored, so the order of steps within a test matters.
 */
import { transactions } from "@sandbox/server/approval";
import { dashboardMappings, ownDashboards, templates } from "@sandbox/settings/data/templates";
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import { bank, tell } from "@/test/bank";
import { agree, beside, choose, enter, menu, open, openNewestRequest, press, sentBack } from "@/test/open";
import { offeredTo } from "./catalogue";
import { layoutOf, place } from "./design";

/**
 * Returns the names of the placed widgets in their order, read from their captions. `getAllByRole`
 * throws if it finds nothing, so this can't be used for an empty design.
 */
const placed = () =>
  within(screen.getByRole("list", { name: "Dashboard Design" }))
    .getAllByRole("listitem")
    .map((item) => item.querySelector("strong")!.textContent);
/**
 * Tells whether widgets currently get sample data. The request names both a real address and a
 * sample file, and only the sample has `accounts`.
 */
const isSample = async () => {
  const { accounts }: { accounts: unknown } = await baseService.fetchWidget({
    url: "me",
    mockedUrl: "design-dashboard/data/accounts/demand-deposit",
  });
  return !!accounts;
};

/** Starts a template for companies' makers with their current home page. */
async function beginTellers(): Promise<void> {
  // Stops in the designer without waiting for its list, so that tests can continue with their own
  // steps.
  await open("select-persona", { as: "adminmaker" });
  await enter("Template Name", "Tellers");
  await choose("User Type", "Corporate User");
  await choose("Dashboard Type", "Application Role Dashboard");
  await choose("Application Role", "Maker");
  await choose("Begin With", "Corporate Maker");
  await press("Design");
}

test("customers can design their own home page, see it at once, and return to the default", async () => {
  const dashboard = await open("dashboard-create");
  await screen.findByRole("list", { name: "Dashboard Design" });
  const [first, second, ...others] = placed();
  await press(`Move ${second} forward`);
  // The tile moves in the page, yet its button has to keep the focus, so that it can be pressed
  // repeatedly.
  expect(screen.getByRole("button", { name: `Move ${second} forward` })).toHaveFocus();
  await press(`Remove ${first}`);
  await menu(/^Custom Layout$/, "3 by 9 columns");
  await press("Add Savings Calculator");
  // From A, B, C the steps lead to B, A, C, then to B, C, and finally to B, C and the new widget.
  // The custom layout changes widths but not the order.
  expect(placed()).toEqual([second, ...others, "Savings Calculator"]);

  await press("Preview");
  await screen.findByText("Review dashboard before you confirm!");
  // Sample data is used during the preview only. The same check after saving has to return false,
  // or the real pages would show examples.
  expect(await isSample()).toBe(true);
  await press("Proceed");
  expect(await screen.findByText("Dashboard has been personalized successfully!")).toBeVisible();
  expect(await isSample()).toBe(false);
  const [body] = bank.sent("POST dashboards/user") as [{ layout: { layout: Record<string, object[]> } }];
  // The exact list of keys makes sure that no other field is sent along.
  expect(Object.keys(body)).toEqual(["dashboardName", "dashboardDescription", "layout"]);
  const { large, small } = body.layout.layout;
  // "3by9" becomes the widths 3 and 9, which the first two widgets get.
  expect(large!.slice(0, 2)).toMatchObject([{ style: "col-l-3" }, { style: "col-l-9" }]);
  // The new widget has no setting, hence the empty object, and it fills a row of its own.
  expect(large!.at(-1)).toEqual({ componentName: "savings-calculator", module: "calculators", data: "{}", style: "col-l-12" });
  // Nothing was designed for phones, so the request contains the desktop's widgets for them too.
  expect(small).toHaveLength(large!.length);

  act(() => dashboard.switchModule("home"));
  // The saved page is used without a new login.
  await waitFor(() => expect(dashboard.layout?.layout?.large?.at(-1)?.componentName).toBe("savings-calculator"));
  act(() => dashboard.switchModule("loans"));
  await screen.findByRole("heading", { level: 1, name: "Loans" });

  await act(() => dashboard.loadComponent("view-dashboard-design"));
  await press("Switch to default dashboard");
  expect(screen.getByRole("dialog", { name: "Dashboard Restore" })).toBeVisible();
  await agree("Switch to default dashboard");
  expect(await screen.findByText("You have successfully switched to your default dashboard")).toBeVisible();
  // Checks the sandbox's data as well, since the message alone wouldn't prove that the design was
  // deleted.
  expect(ownDashboards.size).toBe(0);
  act(() => dashboard.switchModule("home"));
  // A default page has `defaultLayout`, while the personalized one above had lists by screen size.
  await waitFor(() => expect(dashboard.layout?.layout?.defaultLayout).toBeDefined());
});

test("users without a home page of their own see the default one, and can change it", async () => {
  // Hides the default dashboard from the answer but lets a personalized one through. Without that
  // exception, the page saved at the end of this test could never show up.
  tell<{ dashboardResponse: { resolutionLevel: string } }>("GET me", ({ dashboardResponse, ...me }) =>
    dashboardResponse.resolutionLevel === "CUSTOM"
      ? { ...me, dashboardResponse }
      : { ...me, dashboardResponse: { resolutionLevel: "MODULE" } },
  );
  const dashboard = await open("dashboard-create");
  act(() => dashboard.switchModule());
  // Waits for the default page, so that the designer is opened only after it has been loaded.
  await waitFor(() => expect(dashboard.layout?.layout?.defaultLayout?.length).toBeGreaterThan(0));
  await act(() => dashboard.loadComponent("dashboard-create"));
  await screen.findByRole("list", { name: "Dashboard Design" });
  expect(placed()).toContain("My Accounts");
  await press("Add Savings Calculator");
  await press("Preview");
  await press("Proceed");
  await screen.findByText("Dashboard has been personalized successfully!");
  act(() => dashboard.switchModule());
  await waitFor(() => expect(dashboard.layout?.layout?.large?.at(-1)?.componentName).toBe("savings-calculator"));
});

// Covers two ways of having no design: an answer without a layout, and an error 404. Both should
// lead to the app's own page.
test.each([
  ["placed nothing", () => tell("GET dashboards/modules", () => ({ dashboardDTO: { dashboardId: "home" } }))],
  ["no design", () => bank.fail("GET dashboards/modules", 404)],
])("if the bank has %s, customers can change the app's default home page", async (_, lack) => {
  // Has to run before the screen opens, because the page is requested then.
  lack();
  await open("dashboard-create");
  await screen.findByRole("list", { name: "Dashboard Design" });
  expect(placed()).toContain("My Accounts");
});

test("a template can start from a page without any widgets", async () => {
  // The dashboard has an ID but no layout, so the design starts empty.
  tell("GET dashboards/default", () => ({ dashboardDTOs: [{ dashboardId: "10", dashboardClassValue: "maker" }] }));
  await beginTellers();
  await press("Add Savings Calculator");
  expect(placed()).toEqual(["Savings Calculator"]);
});

test("an added widget fills its row until a similar one is added next to it", async () => {
  await open("dashboard-create");
  await screen.findByRole("list", { name: "Dashboard Design" });
  // `placed()` is evaluated once, before the first removal, so the loop isn't disturbed by the
  // shrinking list.
  for (const name of placed()) await press(`Remove ${name}`);
  const widths = () => screen.getAllByRole<HTMLSelectElement>("combobox", { name: "Width" }).map(({ value }) => Number(value));
  await press("Add Offers");
  // The only widget takes all 12 columns, as nothing is next to it.
  expect(widths()).toEqual([12]);
  for (const name of ["My Accounts", "Statements", "Inactive Cards", "Advertisements", "Statements", "Offers"]) await press(`Add ${name}`);
  // Offers shrinks from 12 to 6 when My Accounts joins it, and so does Statements with Inactive
  // Cards. The last three each keep a row of their own.
  expect(widths()).toEqual([6, 6, 6, 6, 12, 12, 12]); // a card with two lines isn't placed next to a list, which would stretch it
});

test("viewers with a home page of their own can still open the requests that await their approval", async () => {
  const dashboard = await open("dashboard-create", { as: "auditor" });
  await press("Preview");
  await press("Proceed");
  await screen.findByText("Dashboard has been personalized successfully!");
  act(() => dashboard.changeView("checker"));
  // The checker's view still has a default layout, although this user has just saved a home page.
  await waitFor(() => expect(dashboard.layout?.layout?.defaultLayout?.[0]?.componentName).toBe("latest-pending-approvals"));
  act(() => dashboard.switchModule("viewer"));
  // The user's own page is still there: its widgets are in the list for the large size.
  await waitFor(() => expect(dashboard.layout?.layout?.large?.[0]?.componentName).toBe("pending-for-action-viewer"));
});

test("a dashboard without widgets for the desktop can't be previewed", async () => {
  await open("dashboard-create", {
    params: { template: { dashboardName: "Empty", enterpriseRole: "retailuser", layout: { layout: {} } } },
  });
  // Waits for the widget list, because the design has no items to wait for.
  await screen.findByRole("button", { name: "Add Offers" });
  await press("Preview");
  expect(await screen.findByText("Add at least one widget to the desktop dashboard.")).toBeVisible();
});

test("creating and applying a template await approval, and the approver sees what it was designed for", async () => {
  await beginTellers();
  // This removal marks the design, so that the test can tell later whether it survived going back.
  await press("Remove Activity Log");
  await enter("Template Description", "For those who pay");
  // Returns to the first step. The name is changed there, while the description and the widgets
  // have to be kept.
  act(() => history.back());
  await enter("Template Name", "Payers' Corner");
  await press("Design");
  expect(await screen.findByDisplayValue("For those who pay")).toBeVisible();
  expect(placed()).not.toContain("Activity Log");
  await press("Preview");
  await press("Confirm");
  await screen.findByText("Maintenance submitted for approval.");
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Payers' Corner")).toBeVisible();
  expect(await beside("Application Role Dashboard")).toContain("Maker");
  await press("Approve");
  // The template reaches the sandbox's list only through the approval, and with the new name.
  await waitFor(() => expect(templates.at(-1)).toMatchObject({ dashboardName: "Payers' Corner", dashboardClassValue: "Maker" }));

  const apply = async () => {
    await choose("User Type", "Corporate User");
    await menu("Payers' Corner", "Apply");
    await screen.findByRole("dialog", { name: "Set Default: Payers' Corner" });
    await press("Yes");
    await screen.findByText("Maintenance submitted for approval.");
  };
  // Removes the approver's screen, so that the queries below find only the elements of the new
  // one.
  cleanup();
  await open("template-list", { as: "adminmaker" });
  await apply();
  // The newest request comes first, so this one has to be remembered before the second `apply`
  // puts another in front of it.
  const [earlier] = transactions;
  await sentBack("adminmaker", "adminapprover");
  await apply();
  // Applying again after the request was sent back links the old request to the new one.
  expect(earlier!.replacedBy).toBe(transactions[0]!.transactionId);
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Payers' Corner")).toBeVisible();
  expect(await beside("Application Role Dashboard")).toContain("Maker");
});

test("the page that a design starts with is cleared when another module is chosen", async () => {
  await open("select-persona", { as: "adminmaker" });
  await enter("Template Name", "Savers");
  await choose("User Type", "Retail User");
  await choose("Dashboard Type", "Module Dashboard");
  await choose("Select Module", "Loans");
  await choose("Begin With", "Copy of Loans");
  await choose("Select Module", "Trends");
  // A copy of Loans doesn't suit Trends, so the choice has to be empty again.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Begin With" })).toHaveValue(""));
  await press("Design");
  // Without waiting for the designer, the next check would succeed simply because nothing is shown
  // yet.
  await screen.findByRole("button", { name: "Preview" });
  expect(screen.queryByRole("button", { name: "Remove Loan List" })).toBeNull();
});

test("a template can be mapped to users of its type, and the mapping can be deleted", async () => {
  const dashboard = await open("dashboard-mapping", { as: "adminapprover" });
  await press("Review");
  // Nothing has been chosen yet, so the form must refuse to continue.
  expect(await screen.findAllByText("Please select valid parameters to continue")).not.toHaveLength(0);
  const labels = () =>
    screen.getAllByRole("combobox").map((box) => box.closest(".mantine-InputWrapper-root")!.querySelector("label")!.textContent);
  // Before a type is chosen, there is no field for a segment or a role. The labels are matched in
  // part, as they can contain more than the name.
  expect(labels()).toEqual(["Mapping Type", "Dashboard Type", "User Type", "Template"].map((label) => expect.stringContaining(label)));
  await choose("Dashboard Type", "Application Role Dashboard");
  await choose("User Type", "Retail User");
  expect(await screen.findByText(/No dashboard templates available currently/)).toBeVisible();
  // Without a template there is nothing to map, so the form can't be continued.
  expect(screen.getByRole("button", { name: "Review" })).toBeDisabled();
  await choose("User Type", "Corporate User");
  await choose("Template", "1002 Payments Desk");
  await choose("Mapping Type", "Segment");
  await choose("User Type", "Retail User"); // the type of user for both the segment and the template
  expect(await screen.findByText(/No dashboard templates available currently/)).toBeVisible();
  await choose("User Type", "Corporate User");
  await choose("Template", "1002 Payments Desk");
  await userEvent.click(await screen.findByRole("combobox", { name: "Segment" }));
  await screen.findByRole("option", { name: "Large Corporates" });
  // The segments are limited to the chosen type of user. The positive check comes first, so that
  // the options have certainly been loaded.
  expect(screen.queryByRole("option", { name: "Mass" })).toBeNull();
  await press("Review");
  // The template alone isn't enough: the mapping also needs the segment for which it applies.
  expect(await screen.findByText("Enter Mapping Value")).toBeVisible();
  await choose("Segment", "Large Corporates");
  await press("Review");
  await screen.findByRole("heading", { name: "Review Dashboard Mapping" });
  await press("Confirm");
  await screen.findByText("Maintenance completed successfully.");
  // The request has the segment's code, not its label. The types of dashboard and user only narrow
  // the choices and aren't sent.
  expect(bank.sent("POST dashboards/mappings")).toEqual([{ dashboardId: "1002", mappedType: "SEGMENT", mappedValue: "LARGE" }]);

  await act(() => dashboard.loadComponent("dashboard-mapping-list"));
  await choose("Mapping Type", "Segment");
  expect(await screen.findByText("Large Corporates")).toBeVisible();
  await press("Delete Mapping");
  await screen.findByRole("dialog", { name: "Delete Mapping: Large Corporates" });
  await agree("Delete Mapping");
  await screen.findByRole("heading", { name: "Delete Mapping Confirmation" });
  // The list is empty again, so the mapping created above was deleted at the sandbox too.
  expect(dashboardMappings).toHaveLength(0);
});

test.each(["retailuser", "corporateuser", "administrator"] as const)("staff see each widget of a %s with sample data", async (userType) => {
  const dashboard = await open("template-list", { as: "adminapprover" });
  await screen.findByText("Savings First");
  // Puts all offered widgets on one page, so a widget added to the catalogue is covered without
  // changing this test.
  const large = offeredTo(userType).map((widget) => place(widget, "large"));
  const own = { dashboardName: "All", layout: { layout: layoutOf({ large, medium: [], small: [] }) } };
  // Remembers how many requests there were, so that those for logging in and for the list of
  // templates aren't counted below.
  const before = bank.calls.length;
  await act(() => dashboard.loadComponent("preview-dashboard-design", { own }));
  // The preview is inert, and a skeleton stands for a widget that is still loading. The long
  // timeout allows for all of them loading at once.
  await waitFor(() => expect(document.querySelectorAll("[inert] .mantine-Skeleton-root")).toHaveLength(0), { timeout: 55_000 });
  // Only some widgets have sample data for accounts at other banks.
  const addresses = new Set(bank.calls.slice(before).map(({ address }) => address));
  // Apart from access tokens, nothing may be requested from the bank, since a preview must not
  // show real data.
  expect([...addresses].filter((address) => address !== "GET accesstokens")).toEqual([]);
  // Vanished skeletons don't prove that the widgets loaded, so this also looks for the text
  // offered after a failure.
  expect(screen.queryByText("Try again")).toBeNull();
});
