/*
 * Follows complaints through the form and the account's list against the test bank. The first test
 * checks what the customer sees as well as what is sent, because the form shows descriptions where
 * the bank gets codes: "Charges" is sent as CHG. The second starts from a complaint that is closed
 * already.
 */
import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, press } from "@/test/open";

test("a complaint is registered, found in the account's list, and closed", async () => {
  const dashboard = await open("create-register-request");
  await choose("Select Account", "4121");
  await choose("Nature of Complaint", "Charges");
  await choose("Subject", "Charged twice");
  await choose("State", "Karnataka");
  await enter("Complaint Against Branch / Office", "Main Branch");
  await enter("Description", "Charged in May and June");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/^CMP\d{7}$/)).toBeVisible();
  expect(screen.getByText("Your complaint has been registered.")).toBeVisible();
  expect(await beside("Status"), "the bank still has to look into it").toBe("Under Progress");
  expect(bank.sent("POST cz/v1/registercomplaint")).toMatchObject([{ accountNo: "100100004121", broadcodeId: "CHG", subjectId: "CHG2" }]);

  // Goes from the form to the list on the same dashboard, so the complaint registered above has to
  // come back from the bank.
  await act(() => dashboard.loadComponent("register-request"));
  await press("Close Complaint");
  await press("Yes");
  // The complaint just closed now offers reopening, like the closed one that the list held before.
  expect(await screen.findAllByRole("button", { name: "Reopen Complains" })).toHaveLength(2);
});

test("a closed complaint can be registered again with its previous details, even if its subject is no longer offered", async () => {
  // The slash at the end selects the subjects of one nature, not the list of natures. With no
  // subjects in the answer, the name expected below can only come from the complaint itself.
  tell("GET cz/v1/registercomplaint/natureofcomplaint/", () => ({}));
  await open("register-request");
  await press("Reopen Complains");
  expect(await screen.findByRole("textbox", { name: "Description" })).toHaveValue("The machine kept 500 rupees");
  await press("Review");
  expect(await screen.findByText("Cash not dispensed")).toBeVisible();
});
