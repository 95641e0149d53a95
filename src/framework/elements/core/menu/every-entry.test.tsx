/*
 * Opens the menu's pages and modules one by one for several kinds of user, through the same
 * dispatch function as the menu, and looks for screens that are empty, missing or refused. Each
 * user is a test of its own with ten minutes to finish.
 */
import { act, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { pendingCalls } from "@/base-models/service-base";
import { open } from "@/test/open";
import { filterMenu } from "./filter-menu";
import { menuOptionSelect } from "./menu-dispatch";
import { menuEntriesOf, menuOf } from "./menu-item";

// Keeps entries that call `window.open` from opening a window during the test.
vi.spyOn(window, "open").mockReturnValue(null);

/** Matches messages that say that a screen, or a part of it, is missing. */
const broken = /isn't available (here )?yet|we couldn't (show|load)|not authorized/i;

test.each(["retail", "maker", "viewer", "corpadmin", "adminmaker"])(
  "every menu entry opens a complete screen for %s",
  async (user) => {
    const dashboard = await open("", { as: user });
    const entries = menuEntriesOf(filterMenu(menuOf(dashboard.appData.segment as "RETAIL"), dashboard)).map(({ item }) => item);
    // Without this, a menu that came out empty would pass, as the loop would have nothing to
    // check.
    expect(entries.length).toBeGreaterThan(20);
    const main = screen.getByRole("main");
    // Collected rather than thrown, so that one run names all the faulty entries.
    const faults: string[] = [];
    // An entry without a type counts as a page. Those of other types are skipped.
    for (const item of entries.filter(({ type = "PAGE" }) => type === "PAGE" || type === "MODULE")) {
      const before = dashboard.entry;
      await act(async () => void (await menuOptionSelect(item, dashboard)));
      await waitFor(() => expect(dashboard.opening).toBe(false));
      // While calls are pending, the expression is `false` and `waitFor` tries again. Once there
      // are none, the main area has to contain some text.
      const hasContent = () => expect(pendingCalls.get() === 0 && main.textContent).toBeTruthy();
      await waitFor(hasContent).catch(() => faults.push(`${item.name}: empty`));
      // A module needn't create a new entry, so only pages are held to this.
      if (item.type !== "MODULE" && dashboard.entry === before) faults.push(`${item.name}: opens nothing`);
      const [fault] = broken.exec(main.textContent ?? "") ?? [];
      if (fault) faults.push(`${item.name}: ${fault}`);
    }
    expect(faults).toEqual([]);
  },
  600_000,
);
