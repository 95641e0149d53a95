import { letters } from "@sandbox/security/data/password-letters";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, open, press } from "@/test/open";

test("passwords are printed for the selected users", async () => {
  document.documentElement.dataset.bankLayer = "off";
  await open("print-user-search", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await press("Search");
  await screen.findByText("Nila Kapoor");
  await press("Print");
  await screen.findByText("Please select at least one user.");
  await userEvent.click(screen.getAllByRole("checkbox", { name: /select/i }).at(-1)!);
  expect(screen.getByText("Selected: 1")).toBeVisible();
  await press("Print");
  await screen.findByText("Completed");
  expect(bank.sent("POST userPrintInformation/print")).toEqual([{ userID: ["newcomer"], userPrintDocs: ["LOGIN", "TPIN"] }]);
  expect(letters.filter(({ printStatus }) => printStatus === "Printed")).toHaveLength(2);
});
