/*
 * Checks that the entries for the phone's login appear for its owner and stay hidden from another
 * user.
 */
import { cleanup, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { open } from "@/test/open";

vi.mock("@/base-models/device", async (original) => ({ ...(await original<object>()), shellDevice: "ANDROID" }));
// The phone stub reports ownership for "retail" alone; for other users it never calls back.
vi.mock("@/base-models/platform", () => ({
  getInstance: async () => ({
    callBehaviour: (operation: string, owner: string, tell: (owns: true) => void) =>
      operation === "showSecuritySettings" ? owner === "retail" && tell(true) : "",
  }),
}));

test("only the user whose login method is set up on the phone can manage it", async () => {
  await open("security-menu");
  expect(await screen.findByText("Manage Pin")).toBeVisible();

  // Removes the first menu, whose "Manage Pin" would otherwise still be found below.
  cleanup();
  await open("security-menu", { as: "saver" });
  expect(await screen.findByText("Change Password")).toBeVisible();
  expect(screen.queryByText("Manage Pin")).toBeNull();
});
