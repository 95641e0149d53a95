/*
 * Checks both side menus: which item is chosen at first, how the address chooses another, and
 * whether a form survives a change of layout. The chosen item is read from the page by its
 * `current` state, and the form shown next to it is checked separately.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { expect, test, vi } from "vitest";
import { device } from "@/base-models/device";
import { open, press } from "@/test/open";

/**
 * There can be several navigations on the page, and the menu is the last one. The result is
 * undefined if no item is current.
 */
const chosen = () => within(screen.getAllByRole("navigation").at(-1)!).queryByRole("button", { current: "page" })?.textContent;

test("the chosen setting is shown next to the list, initially the first one", async () => {
  const dashboard = await open("settings-menu");
  expect(chosen()).toBe("Set Primary A/C Number");
  expect(await screen.findByRole("table", { name: "Accounts Table" })).toBeVisible();
  const lock = screen.getByRole("button", { name: "Lock/Unlock Transaction Password" });
  await userEvent.click(lock);
  expect(await screen.findByRole("button", { name: "Lock" })).toBeVisible();
  await waitFor(() => expect(dashboard.headerName).toBe("Lock/Unlock Transaction Password"));
  // Choosing the current item again must leave the screen's title in place.
  await userEvent.click(lock);
  expect(dashboard.headerName, "chosen a second time").toBe("Lock/Unlock Transaction Password");
});

// `primaryAccount` is the ID of an item. An unknown ID leaves the menu without a choice, instead
// of falling back to the first item.
test.each([
  ["primaryAccount", "Primary Account Number"],
  ["nothing", undefined],
])("the screen's address selects a setting if it exists: %s", async (sideMenuOption, label) => {
  await open("side-menu", { params: { sideMenuOption }, as: "maker" });
  expect(chosen()).toBe(label);
  expect(screen.queryByText("Back To Dashboard")).toBeNull();
});

test("if a phone is rotated, the chosen form keeps its entries", async () => {
  // The mocked getter reads an observable, so components that observe it render again when it
  // changes. A plain variable wouldn't notify them.
  const small = observable.box(false);
  vi.spyOn(device, "small", "get").mockImplementation(() => small.get());
  await open("settings-menu");
  await press("Change Login Password");
  const typed = await screen.findByLabelText("Current Password");
  await userEvent.type(typed, "Sandbox@1");
  small.set(true);
  await waitFor(() => expect(screen.queryByRole("button", { name: "Change Login Password" })).toBeNull());
  // This is the element that was found before the rotation. If the form had been created again, it
  // would no longer be in the page and the check would fail.
  expect(typed).toBeVisible();
  expect(typed).toHaveValue("Sandbox@1");
  small.set(false);
  expect(await screen.findByRole("button", { name: "Change Login Password" })).toBeVisible();
  expect(typed).toHaveValue("Sandbox@1");
});
