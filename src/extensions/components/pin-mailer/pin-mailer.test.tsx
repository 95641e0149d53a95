/*
 * Generates and prints a branch's PIN letters through the screens, and checks what the
 * confirmation shows if the bank's answer is sparse. In the first test the parts depend on each
 * other: the batch must be generated before it can be printed, and printed before the last search
 * can come back empty.
 */
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { tell } from "@/test/bank";
import { choose, open, press } from "@/test/open";

test("a branch's PIN letters are generated as a batch and can only be printed once", async () => {
  await open("generate-pin", { as: "adminmaker" });
  // No branch has been chosen yet, so this only brings up the message.
  await press("Generate");
  await screen.findByText("Please select a branch from the dropdown");
  await choose("Branch", "Mumbai Main Branch");
  await press("Generate");
  await screen.findByText("Pin Generation Successful.");
  expect(await screen.findByText("Batch Id")).toBeVisible();

  cleanup();
  await open("print-pin", { as: "adminmaker" });
  await choose("Branch", "Mumbai Main Branch");
  await press("Search");
  await userEvent.click((await screen.findAllByRole("checkbox"))[1]!);
  await press("Print");
  await screen.findByText("Print Pin Request Successful");
  expect(await screen.findByRole("cell", { name: "adminmaker" })).toBeVisible();
  expect(screen.getByRole("button", { name: "Ok" })).toBeVisible();

  // The same search finds nothing after printing, and without batches the screen has no Print
  // button.
  cleanup();
  await open("print-pin", { as: "adminmaker" });
  await choose("Branch", "Mumbai Main Branch");
  await press("Search");
  await screen.findByText(/no /i);
  expect(screen.queryByRole("button", { name: "Print" })).toBeNull();
});

test("if a batch has no number yet, the confirmation shows its branch", async () => {
  // Reduces the answer to its status, so the branch's name can only come from the choice on the
  // form.
  tell("POST pinMailer/generate", ({ status }) => ({ status }));
  await open("generate-pin", { as: "adminmaker" });
  await choose("Branch", "Mumbai Main Branch");
  await press("Generate");
  await screen.findByText("Pin Generation Successful.");
  expect(screen.getByText("Mumbai Main Branch")).toBeVisible();
});
