/*
 * Presses the tabs of a signed-in retail user one after another and checks which is marked. It
 * uses a real dashboard, which has to begin before the bar is rendered.
 */
import { act, screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { mainModel } from "@/framework/view-model/main-model";
import { signIn } from "@/test/bank";
import { press } from "@/test/open";
import { show } from "@/test/show";
import Footer from "./footer";

test("the tab bar marks one tab at a time as the present page", async () => {
  signIn("retail");
  const dashboard = createDashboard(mainModel);
  await act(() => dashboard.begin());
  show(<Footer dashboard={dashboard} />);
  // Collects every marked button, so a second mark left on an earlier tab fails the comparison,
  // too.
  const current = () => screen.getAllByRole("button", { current: "page" }).map(({ textContent }) => textContent);
  expect(current()).toEqual(["Home"]);
  for (const tab of ["Accounts", "Profile", "Home"]) {
    await press(tab);
    await waitFor(() => expect(current()).toEqual([tab]));
  }
});
