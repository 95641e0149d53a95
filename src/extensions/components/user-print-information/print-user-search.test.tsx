import { keptOf } from "@sandbox/data/user-records";
import { letters } from "@sandbox/security/data/password-letters";
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, open, press } from "@/test/open";

test("nothing is e-mailed to who has no address, and a letter needs none", async () => {
  Object.assign(keptOf(letters[0]!.user), { emailId: "" });
  await open("print-user-search", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await press("Search");
  await screen.findByText("Nila Kapoor");
  await userEvent.click(screen.getByRole("checkbox", { name: "Email: newcomer" }));
  await press("Print");
  await screen.findByText("Customer does not have a registered Email Id.");
  await userEvent.click(screen.getByRole("checkbox", { name: "Email: newcomer" }));
  await userEvent.click(screen.getByRole("checkbox", { name: "Print: newcomer" }));
  await press("Print");
  await screen.findByText("Completed");
  expect(bank.sent("POST userPrintInformation/print")).toEqual([{ userID: ["newcomerNewprint"], userPrintDocs: ["LOGIN"] }]);
});
