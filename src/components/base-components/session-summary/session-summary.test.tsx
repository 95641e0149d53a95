import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { open } from "@/test/open";

test("a session tells where it was held and what was done in it", async () => {
  await open("session-summary", { as: "adminmaker" });
  await screen.findByText("Desktop Web Browser");
  await userEvent.click(screen.getByRole("button", { name: /^Details/ }));
  expect(await screen.findByText("Nothing was changed in this session.")).toBeVisible();
});
