/*
 * Checks how periods are worked out, then drives the tracker and the screens behind it the way a
 * user would, by visible names and roles. The screen tests open a component as a given user and
 * follow `dashboard.entry` or the page to see where a click leads. Because lists are read again
 * after a choice or a deletion, the expectations on them wait instead of looking once. The last
 * test leaves the screens out and sends requests straight to the test bank.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank, send, tell } from "@/test/bank";
import { choose, open, openTab, press } from "@/test/open";
import { type Duration, periodStart } from "./periods";

// Three months before 31 May would be 31 February; as February 2026 has 28 days, the surplus three
// days lead to 3 March. In the same way, 29 February 2024 less a year becomes 1 March 2023.
test("a period starts on the same day of an earlier month, or early in the next one if the month has no such day", () => {
  const cases: [duration: Duration, last: string, first: string][] = [
    ["7D", "2026-03-03", "2026-02-24"],
    ["15D", "2026-01-10", "2025-12-26"],
    ["1M", "2026-05-31", "2026-05-01"],
    ["3M", "2026-05-31", "2026-03-03"],
    ["6M", "2026-08-15", "2026-02-15"],
    ["1Y", "2024-02-29", "2023-03-01"],
  ];
  // The added time makes JavaScript read the date as local midnight. A bare date would be read as
  // UTC and could fall on the previous day west of Greenwich.
  for (const [duration, last, first] of cases) expect(periodStart(duration, new Date(`${last}T00:00`))).toBe(first);
});

test("a draft can be opened in its form and deleted from the application tracker", async () => {
  const dashboard = await open("application-tracker-film-strip", { as: "maker" });
  await press(/^Trade Finance/);
  await press("Cotton for winter");
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "initiate-lc" }));
  dashboard.hideDetails();

  const list = await screen.findByRole("table", { name: "Trade Applications" });
  await waitFor(() => expect(list).toHaveAttribute("aria-busy", "false")); // it's being reloaded
  const row = within(list).getByRole("button", { name: "Cotton for winter" }).closest("tr")!;
  await userEvent.click(within(row).getByRole("button", { name: "Delete" }));
  // The answer has to be in place before "Yes" is pressed, as that sends the request.
  tell("DELETE letterofcredits", () => ({})); // the response doesn't say whether the draft is deleted, so the app checks it
  const question = await screen.findByRole("dialog", { name: "Confirm Delete" });
  expect(question).toHaveTextContent("Are you sure you want to delete Cotton for winter ?");
  await userEvent.click(within(question).getByRole("button", { name: "Yes" }));
  expect(await screen.findByText("Cotton for winter draft deleted successfully.")).toBeVisible();
  await waitFor(() => expect(screen.queryByRole("button", { name: "Cotton for winter" })).toBeNull());
});

test("the application tracker shows the bank's decisions, with the application and its documents", async () => {
  const dashboard = await open("trade-finance-application-tracker", { as: "viewer" });
  await openTab("Approved");
  expect(await screen.findAllByRole("button", { name: /^TFA/ })).toHaveLength(2);
  await choose("Duration", "Last 1 Month");
  await waitFor(() => expect(screen.getAllByRole("button", { name: /^TFA/ })).toHaveLength(1)); // the guarantee is older
  await choose("Duration", "Last 3 Months");
  // The guarantee comes back, so it's more than one month old but within three. Only then can the
  // choice of a type be seen to remove it.
  await waitFor(() => expect(screen.getAllByRole("button", { name: /^TFA/ })).toHaveLength(2));
  await choose("Type", "Letter Of Credit");
  await waitFor(() => expect(screen.getAllByRole("button", { name: /^TFA/ })).toHaveLength(1));

  await press("TFA5106");
  expect(await screen.findByText("Your Application No. TFA5106 has been accepted.")).toBeVisible();
  // The pattern stops after "On", so the test doesn't depend on the date.
  expect(screen.getByText(/^Amount of \$ 1,25,000.00 · On /)).toBeVisible();
  await press(/View\/Download Your Documents/);
  // Stubbing the link's click lets the test see that a file is saved without the browser following
  // the link.
  const saved = vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(() => {});
  await press("Proforma invoice.txt");
  await waitFor(() => expect(saved).toHaveBeenCalled());
  expect(bank.calls.at(-1)?.address).toMatch(/applicationId=TFA5106&transactionType=LC/);
  dashboard.hideDetails();
  // The first call leaves the documents and this one the application, which leads back to the
  // list.
  dashboard.hideDetails();
  // The type chosen above still applies after coming back, so it's widened before another status
  // is looked at.
  await choose("Type", "All");
  await openTab("Rejected");
  await press("TFA5114");
  await press(/View Your Application/);
  expect(await screen.findByText("INV-8790")).toBeVisible();
});

test("drafts of guarantees and collections open in their own forms", async () => {
  for (const [draft, form] of [
    ["Port works", "initiate-guarantee"],
    ["Second container", "initiate-collection"],
  ] as const) {
    // Each round renders the tracker anew; without this, the rows of the previous round would
    // still be found.
    cleanup();
    const dashboard = await open("trade-finance-application-tracker", { as: "maker" });
    const row = within((await screen.findByRole("button", { name: draft })).closest("tr")!);
    expect(row.queryAllByRole("button", { name: "Delete" }), "drafts of collections can't be deleted").toHaveLength(
      form === "initiate-collection" ? 0 : 1,
    );
    await press(draft);
    await waitFor(() => expect(dashboard.entry).toMatchObject({ name: form }));
  }
});

test("users can't see the applications of other companies, or the drafts of other users", async () => {
  // A foreign company is refused outright, whereas a colleague's draft is reported as not found.
  expect((await send("maker", "GET tradeApplications?status=DRAFT&partyId=000922&processCode=ALL")).status).toBe(403);
  expect((await send("clerk", "GET tradeApplications/5103")).status).toBe(404); // another user's draft
});
