/*
 * Holds back the module with the search's phrases until the user has typed, then checks that the
 * first result is marked and that Enter opens it.
 */
import { act, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { mainModel } from "@/framework/view-model/main-model";
import { signIn } from "@/test/bank";
import { show } from "@/test/show";
import Search from "./menu-search-results";

/**
 * Vitest moves `vi.mock` above the imports, so the promise that its factory awaits has to be
 * hoisted as well.
 */
const phrases = vi.hoisted(() => {
  let arrive = () => {};
  return { awaited: new Promise<void>((resolve) => (arrive = resolve)), arrive: () => arrive() };
});
vi.mock("./find-entries", async (original) => {
  // Keeps each import of the module pending until `arrive` is called.
  await phrases.awaited;
  return original();
});

// Another try would find the phrases loaded.
test("if the search's phrases arrive after the user has typed, the first result is marked", { retry: 0 }, async () => {
  signIn("retail");
  const dashboard = createDashboard(mainModel);
  await act(() => dashboard.begin());
  show(<Search dashboard={dashboard} opened={1} />);
  const box = await screen.findByRole("combobox", { name: "Search" });
  await userEvent.type(box, "cheque st");
  // Has to follow the typing, or the results would be found in the usual order.
  phrases.arrive();
  const marked = await screen.findByRole("option", { selected: true });
  expect(marked).toBe(screen.getAllByRole("option")[0]);
  // The focus stays in the box, so this attribute tells screen readers which option is marked.
  expect(box).toHaveAttribute("aria-activedescendant", marked.id);
  await userEvent.keyboard("{Enter}");
  await waitFor(() => expect(dashboard.entry?.name).toBe("cheque-status-inquiry"));
});
