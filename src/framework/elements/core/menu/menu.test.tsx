/*
 * Drives the menu and its search through the whole shell, as users with different rights, against
 * the bank of the test helpers. Each test signs a user in, starts a dashboard model and renders
 * it, so a choice runs through the dispatcher to a screen and its heading. Only the first test
 * skips this and checks the menu's data alone. Many steps wait, since the search and its phrases
 * are loaded on demand.
 */
import { MantineProvider } from "@mantine/core";
import { act, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { device } from "@/base-models/device";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { Shell } from "@/framework/elements/core/shell/shell";
import { mainModel } from "@/framework/view-model/main-model";
import { nls } from "@/resources/nls/menu";
import { bank, signIn } from "@/test/bank";
import { press } from "@/test/open";
import { menuEntriesOf, menuOf } from "./menu-item";
import { trees } from "./trees";

/**
 * The order matters: the user is signed in before the model is created, and `begin` has finished
 * before the shell is rendered.
 */
async function shellFor(user: string) {
  signIn(user);
  const dashboard = createDashboard(mainModel);
  await act(() => dashboard.begin());
  // With `env="test"`, Mantine leaves out its transitions, so the tests needn't wait for
  // animations.
  render(
    <MantineProvider env="test">
      <Shell dashboard={dashboard} />
    </MantineProvider>,
  );
  return dashboard;
}

/**
 * Returns the model, too, for steps that a test takes without a click. The language test uses
 * `shellFor` instead, as it opens the menu itself before it looks for it.
 */
async function signedIn(user: string) {
  const dashboard = await shellFor(user);
  return { dashboard, menu: await screen.findByRole("navigation", { name: "Menu" }) };
}

/**
 * One spy serves the whole file. `mockClear` forgets the calls but keeps the replacement, so a
 * check that nothing was opened doesn't depend on the tests before it.
 */
const opened = vi.spyOn(window, "open").mockReturnValue(null);
afterEach(() => opened.mockClear());

test("every menu entry has a label, and appears only once", () => {
  for (const segment of ["RETAIL", "CORP", "CORPADMIN", "ADMIN"] as const) {
    const names = menuEntriesOf(menuOf(segment)).map(({ item }) => item.name);
    // Keeps each repeated name: in a, b, a the last one is at 2, but its first index is 0. Names
    // must be unique, because the search uses them as keys and the menu looks up the current entry
    // by them.
    expect(names.filter((name, at) => names.indexOf(name) !== at)).toEqual([]);
    expect(names.filter((name) => !(name in nls.menu.groups))).toEqual([]);
    // `menuEntriesOf` returns only entries without a submenu, so the outermost groups need a check
    // of their own.
    expect(Object.keys(trees[segment]).filter((name) => !(name in nls.menu.groups))).toEqual([]);
  }
});

test("the menu opens a screen by keyboard, and marks the entry of the present one", async () => {
  const { menu, dashboard } = await signedIn("retail");
  expect(menu).toHaveTextContent("Welcome Asha Verma");
  const home = within(menu).getByRole("button", { name: "Dashboard" });
  expect(home).toHaveAttribute("aria-current", "page");
  home.focus();
  // The first group is the next button after the dashboard's, so one step down reaches it, and
  // Enter opens it.
  await userEvent.keyboard("{ArrowDown}{Enter}");
  expect(within(menu).getByRole("button", { name: "Accounts & Services" })).toHaveAttribute("aria-expanded", "true");
  within(menu).getByRole("button", { name: "Cheque Maintenance" }).focus();
  // Enter opens the group, whose entries then follow its button in the document. Four steps down
  // therefore reach the fourth of them.
  await userEvent.keyboard("{Enter}{ArrowDown}{ArrowDown}{ArrowDown}{ArrowDown}{Enter}");
  expect(await screen.findByRole("heading", { name: "Stop Cheque" })).toBeVisible();
  expect(within(menu).getByRole("button", { name: "Stop Cheque" })).toHaveAttribute("aria-current", "page");
  // This screen has no entry in the menu. It's loaded with the present entry as the last argument,
  // so the menu can fall back to the one that led there.
  act(() => void dashboard.loadNamed("otp-verification", {}, undefined, dashboard.entry!));
  await waitFor(() => expect(dashboard.entry?.name).toBe("otp-verification"));
  expect(within(menu).getByRole("button", { name: "Stop Cheque" })).toHaveAttribute("aria-current", "page"); // the screen before it
});

test("the search finds entries by parts of their own or their group's label, and the menu then opens at the chosen one", async () => {
  const { menu } = await signedIn("retail");
  await userEvent.keyboard("/state");
  const box = await screen.findByPlaceholderText("Search");
  await waitFor(() => expect(box, "typed before the search had loaded").toHaveValue("state"));
  await userEvent.clear(box);
  // Reads the dialog anew at each call, since the results may change when more phrases arrive.
  const found = () =>
    within(screen.getByRole("dialog", { name: "Search" }))
      .getAllByRole("option")
      .map((entry) => entry.textContent);
  await userEvent.type(box, "cheque st");
  await waitFor(() => expect(found()[0]).toContain("Cheque Status"));
  // The first result is marked as soon as there are any, so one step down marks the second, which
  // is `found()[1]`.
  await userEvent.keyboard("{ArrowDown}");
  const marked = () => within(screen.getByRole("dialog")).getByRole("option", { selected: true });
  await waitFor(() => expect(marked()).toHaveTextContent(found()[1]!));
  expect(box, "the marked entry, for screen readers").toHaveAttribute("aria-activedescendant", marked().id);
  await userEvent.clear(box);
  await userEvent.type(box, "zzz");
  expect(await within(within(screen.getByRole("dialog")).getByRole("status")).findByText(/^Nothing found/)).toBeVisible();
  await userEvent.clear(box);
  await userEvent.type(box, "maintenance stop");
  // The text joins the label and the description without a space. One word of the query is from
  // the group's label, the other from the entry's own.
  await waitFor(() => expect(found()).toEqual(["Stop ChequeAccounts & Services › Cheque Maintenance"]));
  await userEvent.keyboard("{Enter}");
  // Nobody has opened these groups by hand: the menu opens them itself when the current entry
  // changes.
  expect(await within(menu).findByRole("button", { name: "Stop Cheque" })).toHaveAttribute("aria-current", "page");
});

// The second query shares only "cheque" with the heading that it must reach, so the labels' words
// alone can't decide it.
test.each([
  ["cheque st", "Cheque Status Inquiry"],
  ["cheque rokna hai", "Stop Cheque"],
])("typing '%s' and Enter before the search has loaded opens the page that the user means", async (words, heading) => {
  await signedIn("retail");
  await userEvent.keyboard(`/${words}`);
  await waitFor(async () => expect(await screen.findByPlaceholderText("Search")).toHaveValue(words));
  // If there are no results yet, the search remembers the Enter and opens the first result once it
  // arrives.
  await userEvent.keyboard("{Enter}");
  expect(await screen.findByRole("heading", { name: heading })).toBeVisible();
});

test("the search is empty each time it's opened, and a notice waits until it's closed", async () => {
  const { dashboard } = await signedIn("retail");
  const field = () => screen.findByPlaceholderText("Search");
  await userEvent.keyboard("/");
  await userEvent.type(await field(), "ord");
  // Ctrl+K in the open search starts it again, so "ord" is gone and the field holds only what is
  // typed afterwards.
  await userEvent.keyboard("{Control>}k{/Control}chq");
  await waitFor(async () => expect(await field()).toHaveValue("chq"));
  // The open search counts as a window, so the notice's dialog has to wait, and the field keeps
  // the focus.
  act(() => void dashboard.notices.push({ kind: "reKYCDueDetail" }));
  expect(await field()).toHaveFocus();
  expect(screen.queryByRole("dialog", { name: "Update KYC" })).toBeNull();
  await userEvent.keyboard("{Escape}");
  expect(await screen.findByRole("dialog", { name: "Update KYC" })).toBeVisible();
  expect(screen.queryByPlaceholderText("Search")).toBeNull();
});

test('an approver who searches for "approve" finds the dashboard, with the requests that await approval', async () => {
  await signedIn("approver");
  await userEvent.keyboard("/");
  await userEvent.type(await screen.findByPlaceholderText("Search"), "approve");
  // The search adds the dashboard for every segment but RETAIL. The pattern is tied only to the
  // start, as a description may follow the label.
  await waitFor(() => expect(within(screen.getByRole("dialog")).getAllByRole("option")[0]).toHaveTextContent(/^Dashboard/));
});

test("a viewer's menu has no forms for transactions, but the lists of those that others have sent", async () => {
  const { menu } = await signedIn("viewer");
  // Opening a group closes the others on its level, so each group's entries are checked before the
  // next group is clicked.
  const group = (name: string) => userEvent.click(within(menu).getByRole("button", { name }));
  await group("Transfer Money");
  expect(within(menu).getByRole("button", { name: "Manage Favourites" })).toBeVisible();
  expect(within(menu).getAllByRole("button", { name: "Transfer Money" }), "only the group").toHaveLength(1);
  await group("Inquiries");
  expect(within(menu).getByRole("button", { name: "Fund Transfer History" })).toBeVisible();
  await group("Trade Finance");
  await group("Letter Of Credit");
  expect(within(menu).getByRole("button", { name: "View Import LC" })).toBeVisible();
  expect(within(menu).queryByRole("button", { name: "Initiate LC" })).toBeNull();
  await group("Deposits");
  // This group lies inside the one before, on the next level, so the outer one stays open.
  await group("Term Deposits");
  expect(within(menu).getByRole("button", { name: "View TD Statement" })).toBeVisible();
  expect(within(menu).queryByRole("button", { name: "View/Redeem Deposits" }), "on a partner's page").toBeNull();
});

test("a screen whose name is unclear by itself has its menu group in the heading, in the title of the window and in the page's name", async () => {
  const { dashboard } = await signedIn("retail");
  const page = screen.getByRole("main");
  // Collects the page's name at each focus event. Only the last one counts, so further focus
  // events in between do no harm.
  const heard: (string | null)[] = [];
  page.addEventListener("focus", () => heard.push(page.getAttribute("aria-label")));
  screen.getByRole("button", { name: "Options Menu" }).focus();
  await userEvent.keyboard("/");
  await userEvent.type(await screen.findByPlaceholderText("Search"), "top up");
  await userEvent.click(await screen.findByText("Deposits › Term Deposits"));
  // The entry carries its group, which the dispatcher passes on as `place`; this is where the part
  // before the colon comes from.
  expect(await screen.findByRole("heading", { name: "Term Deposits: Top Up" })).toBeVisible();
  expect(document.title).toMatch(/^Term Deposits: Top Up - /);
  await waitFor(() => expect(heard.at(-1), "what a screen reader says when the page gets the focus").toBe("Term Deposits: Top Up"));
  await press("Dashboard");
  await waitFor(() => expect(heard.at(-1)).toBe("Dashboard"));
  act(() => dashboard.switchModule("wallet"));
  await waitFor(() => expect(heard.at(-1), "from one page of widgets to another").toBe("Wallet"));
  await press("Options Menu");
  const item = await screen.findByRole("menuitem", { name: "Profile" });
  act(() => item.focus());
  act(() => dashboard.switchModule("loans"));
  await screen.findByRole("heading", { name: "Loans", level: 1 });
  // Without this wait, the next check could pass merely because the page was still loading and
  // hadn't tried to take the focus.
  await waitFor(() => expect(page.querySelector("[data-waiting]")).toBeNull());
  expect(item, "the page waits until the menu has closed").toHaveFocus();
  await userEvent.keyboard("{Escape}");
  await waitFor(() => expect(heard.at(-1)).toBe("Loans"));
  // Goes back from Loans over Wallet and the dashboard to the Top Up screen. The listener hears
  // only focus events, so the page must get the focus anew.
  act(() => history.go(-3));
  await waitFor(() => expect(heard.at(-1), "although the page already had the focus").toBe("Term Deposits: Top Up"));
});

test("a screen that isn't available yet says so, and offers the search", async () => {
  const { dashboard } = await signedIn("retail");
  act(() => void dashboard.loadNamed("lgt-txn"));
  expect(await screen.findByText(/isn't available here yet/)).toBeVisible();
  await press("Search for something else");
  expect(await screen.findByPlaceholderText("Search")).toBeVisible();
});

test("an external page opens only if the user agrees, and only if the bank has configured it", async () => {
  const { dashboard } = await signedIn("retail");
  await press("Services");
  await press("Doorstep Banking with Integra");
  const question = /^This page will redirect you to Doorstep Banking with Integra/;
  await screen.findByText(question);
  await act(() => dashboard.loadComponent("profile")); // by the search, which also works while a question is open
  await waitFor(() => expect(screen.queryByText(question)).toBeNull());
  // The profile screen has changed the current entry and with it the open groups, so this group
  // must be opened again.
  await press("Services");
  await press("Doorstep Banking with Integra");
  expect(await screen.findByText(question)).toBeVisible();
  expect(opened).not.toHaveBeenCalled();
  await press("Proceed");
  // The address belongs to the key in the entry's `params`, and `noopener` gives the new page no
  // access to this one.
  expect(opened).toHaveBeenCalledWith("/sandbox/portal/DOORSTEP_INTEGRA_URL?from=bank", "_blank", "noopener");
  // The lookup of the second address now fails. `redirect` then stops before it pushes its notice,
  // so the user sees the error but no question.
  bank.fail("GET configurations/base/dayoneconfig/properties/DOORSTEP_ATYATI_URL");
  await press("Doorstep Banking with Atyati");
  expect(await screen.findByText("The bank can't respond right now.")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Proceed" })).toBeNull();
});

test.each([false, true])(
  "changing the language, which reloads the page, asks first if something was entered, and only then (phone: %s)",
  async (phone) => {
    vi.spyOn(device, "large", "get").mockReturnValue(!phone);
    // A real reload would bring a fresh document. Here the old one lives on, so the callback
    // restores by hand what later steps need.
    const reload = vi.spyOn(location, "reload").mockImplementation(() => {
      document.body.inert = false; // as on the new page
    });
    const dashboard = await shellFor("retail");
    // Opens the menu each time before it chooses, so the same steps work for both screen sizes.
    const speak = async () => {
      act(() => dashboard.changeMenuState("open"));
      const menu = await screen.findByRole("navigation", { name: "Menu" });
      await userEvent.selectOptions(await within(menu).findByRole("combobox"), "العربية");
    };
    act(() => void dashboard.loadNamed("cheque-stop-unblock"));
    const number = await screen.findByRole("textbox", { name: "Cheque Number" });
    await speak();
    // Nothing has been entered yet, so the reload comes without a question.
    expect(reload).toHaveBeenCalledOnce();
    await userEvent.type(number, "4411");
    await speak();
    expect(await screen.findByText(/Anything you haven't saved will be lost/)).toBeVisible();
    await press("No");
    expect(number).toHaveValue("4411");
    // Still the one call from before: "No" has kept the page and the number in it.
    expect(reload).toHaveBeenCalledOnce();
    // Otherwise the calls of this run could count in the next, which expects exactly one.
    reload.mockRestore();
  },
);
