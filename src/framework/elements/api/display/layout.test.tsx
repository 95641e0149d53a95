import { fireEvent, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { expect, test, vi } from "vitest";
import { nls } from "@/resources/nls/help";
import { show } from "@/test/show";
import { field } from "../fields/field";
import { ActionWidget } from "../links/action-widget";
import { NavBar } from "../links/nav-bar";
import { Card } from "./card";
import { Help } from "./help";
import { InReview } from "./in-review";

// Vitest hoists this call above the imports, so `Help` already receives the mock. The mocked
// partial shows its own name, which reveals the one that was picked.
vi.mock("@/framework/plugins/partial", () => ({
  // The list covers each path: `add-biller` has a general and an Arabic page, `mailers` only a
  // general one, and `edit-biller` has none.
  hasPartial: (name: string) => ["help/add-biller", "help/ar/add-biller", "help/mailers"].includes(name),
  Partial: ({ name }: { name: string }) => <p>{name}</p>,
}));

test("a widget can be expanded to its full view, and minimised again", async () => {
  const widget = (
    <ActionWidget header="Accounts" expandComponent="accounts" controls={{ search() {} }}>
      …
    </ActionWidget>
  );
  const dashboard = { isDashboard: true, loadNamed: vi.fn(), hideDetails: vi.fn() };
  const { unmount } = show(widget, dashboard);
  // Comparing the whole list also proves that no button appears for `more`, which isn't among the
  // controls.
  expect(screen.getAllByRole("button").map((button) => button.getAttribute("aria-label"))).toEqual(["Search", "Expand"]);
  await userEvent.click(screen.getByRole("button", { name: "Expand" }));
  expect(dashboard.loadNamed).toHaveBeenCalledWith("accounts", {}, undefined);
  unmount();
  // The same widget outside the dashboard offers the way back instead of the way in.
  show(widget, { ...dashboard, isDashboard: false });
  await userEvent.click(screen.getByRole("button", { name: "Minimize" }));
  expect(dashboard.hideDetails).toHaveBeenCalled();
});

test("a card shows the text of its link only if it leads somewhere", () => {
  const card = { title: "Savings", value: "₹ 700.00", linkText: "My Accounts" };
  const { unmount } = show(<Card {...card} onClick={() => {}} />);
  expect(screen.getByRole("button")).toHaveTextContent("Savings₹ 700.00My Accounts");
  // Without this, the price would be in the document twice and `getByText` would throw.
  unmount();
  show(<Card {...card} />);
  expect(screen.getByText("₹ 700.00")).toBeVisible();
  expect(screen.queryByText("My Accounts")).toBeNull();
});

test("tabs are chosen by mouse and keyboard, and follow the view model", async () => {
  const vm = observable({ tab: "one" as "one" | "two" });
  const options = [
    { id: "one", label: "One" },
    { id: "two", label: "Two" },
  ] as const;
  show(<NavBar label="Views" options={options} {...field(vm, "tab")} />);
  const tab = (name: string) => screen.getByRole("tab", { name });
  await userEvent.click(tab("Two"));
  expect(vm.tab).toBe("two");
  // The arrow key acts on the focused tab, so this relies on the click before it.
  await userEvent.keyboard("{ArrowLeft}");
  expect(vm.tab).toBe("one");
  expect(tab("One")).toHaveAttribute("aria-selected", "true");
});

test("a printed review contains the content of all tabs", () => {
  const options = ["Loans", "Deposits"].map((label) => ({ id: label, label }));
  show(
    <InReview value>
      <NavBar label="Accounts" options={options} value="Loans" onChange={() => {}}>
        {(id) => `${id} may be read`}
      </NavBar>
    </InReview>,
  );
  expect(screen.queryByText("Deposits may be read")).toBeNull();
  // Nothing is printed in a test, so the browser's events are sent by hand. `fireEvent` lets React
  // finish its update before the next check.
  fireEvent(window, new Event("beforeprint"));
  for (const { label } of options) {
    expect(screen.getByRole("heading", { name: label })).toBeVisible();
    expect(screen.getByText(`${label} may be read`)).toBeVisible();
  }
  fireEvent(window, new Event("afterprint"));
  expect(screen.getByRole("tab", { name: "Loans" })).toHaveAttribute("aria-selected", "true");
});

test("help is shown in the user's language if that has its own page, otherwise from the general page, and not at all if there is neither", async () => {
  const cases = [
    ["en", "add-biller", "help/add-biller"],
    ["ar", "add-biller", "help/ar/add-biller"],
    ["ar", "mailers", "help/mailers"],
    ["ar", "edit-biller", null],
  ] as const;
  // For example, Arabic `mailers` first tries `help/ar/mailers`, which isn't in the mocked list,
  // and falls back to `help/mailers`.
  for (const [language, topic, shown] of cases) {
    sessionStorage.setItem("user-locale", language);
    // A new object for each case, so that `true` from an earlier one can't carry over.
    const dashboard = { isHelpAvailable: false };
    const { unmount } = show(<Help topic={topic}>Form</Help>, dashboard);
    expect(dashboard.isHelpAvailable).toBe(shown !== null);
    expect(screen.getByText("Form")).toBeVisible();
    const help = screen.queryByRole("button", { name: nls.help });
    expect(!!help).toBe(shown !== null);
    if (help) {
      await userEvent.click(help);
      expect(await screen.findByText(shown!)).toBeVisible();
    }
    unmount();
  }
});
