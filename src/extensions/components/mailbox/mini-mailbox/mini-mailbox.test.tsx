import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { open } from "@/test/open";

test("what is new leads to its place in the mailbox, from where the way back leads to the folder", async () => {
  await open("mini-mailbox");
  expect(await screen.findByRole("tab", { name: "Alerts (3)" })).toBeVisible();
  await userEvent.click(screen.getByText("Re :Card not accepted abroad"));
  expect(await screen.findByText(/We have allowed your card abroad/)).toBeVisible();
  await userEvent.click(screen.getAllByRole("button", { name: "Back" }).at(-1)!);
  expect(await screen.findByRole("radio", { name: "Inbox" })).toBeChecked();
});
