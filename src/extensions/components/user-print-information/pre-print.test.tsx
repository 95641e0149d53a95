/*
 * Follows one pre-printed password through its whole life, across the screens that generate,
 * print, map and inquire it and the one where its owner changes it. The steps depend on each
 * other: the batch ID finds the password to print, its reference number is used for the mapping,
 * and the printed code is compared with the user's transaction password. The sandbox's own data is
 * read directly where the screens don't show a result.
 */
import { users } from "@sandbox/data/users";
import { moveOn } from "@sandbox/server/clock";
import { codes } from "@sandbox/server/factor";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { choose, enter, open, openNewestRequest, press, type } from "@/test/open";

test("a password is generated in advance, printed, assigned to a user, and expires", async () => {
  await open("generate-pre-print", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await choose("Password Type", "Transaction Password");
  await enter("Number of Passwords", "2");
  await press("Generate");
  await press("Confirm");
  // The batch ID appears only in the success message, so it's taken from there to find these two
  // passwords on the next screen.
  const [, batch] = /Batch ID (\w+)/.exec((await screen.findByText(/^Batch Generated Successfully/)).textContent)!;

  // Removes the previous screen from the page, so that the queries below can't match its fields
  // and buttons.
  cleanup();
  await open("print-pre-print", { as: "adminmaker" });
  // Only the passwords of one user type are listed at a time.
  expect(screen.getByRole("combobox", { name: "User Type" })).toHaveValue("Retail User");
  await enter("Batch ID", batch!);
  await press("Search");
  // The first row holds the column headings, so the passwords start at the second one.
  const [row] = (await screen.findAllByRole("row")).slice(1);
  const number = /\d{8}/.exec(row!.textContent)![0];
  // Nothing is selected yet, so this must lead to the message and not to a request.
  await press("Print");
  await screen.findByText("Please select the passwords to print.");
  // The checkbox at index 1 belongs to the first password, whose number was read above. The one at
  // index 0 is in the heading.
  await userEvent.click(screen.getAllByRole("checkbox")[1]!);
  expect(screen.getByText("Selected: 1")).toBeVisible();
  await press("Print");
  await screen.findByText(/completed successfully with reference numbers/);
  // The secret itself is never read from the screen. It's looked up among the codes that the
  // sandbox has sent, by the reference number of the printed password.
  const printed = codes.find(({ to }) => to === `kit ${number}`)!;

  cleanup();
  await open("map-pre-print", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await enter("User Id", "reta");
  await press("Search");
  await press("retail");
  await choose("Password Type", "Transaction Password");
  // No password has this number, so the check reports it as invalid. The field has to be filled
  // again afterwards, as the check empties it.
  await enter("Password Reference Number", "1");
  await press("Check Availability");
  await screen.findByText("Given Reference No is Invalid");
  await enter("Password Reference Number", number);
  await press("Check Availability");
  await screen.findByRole("button", { name: "Available" });
  await press("Map");
  await press("Confirm");
  await screen.findByText(/Initiated|Pending/i);
  // The mapping only takes effect once another member of staff has approved it.
  await openNewestRequest("adminapprover");
  await screen.findByText(number);
  await press("Approve");
  // Waits because the approval is processed after the press. The user's transaction password must
  // then be exactly the one that was printed.
  await waitFor(() => expect(users.find(({ userName }) => userName === "retail")!.tpin).toBe(printed.code));

  cleanup();
  await open("map-pre-print", { as: "adminmaker" });
  await choose("User Type", "Retail User");
  await enter("User Id", "reta");
  await press("Search");
  await press("retail");
  await choose("Password Type", "Transaction Password");
  // Enters the assigned number without checking its availability, so that the refusal has to come
  // from the server when the mapping is confirmed.
  await enter("Password Reference Number", number);
  await press("Map");
  await press("Confirm");
  await screen.findByText("User is already allocated for this particular reference number");

  cleanup();
  await open("inquire-pre-print", { as: "adminmaker" });
  await choose("Status", "Assigned");
  await press("Search");
  expect(await screen.findByRole("row", { name: new RegExp(number) })).toHaveTextContent("retail");

  cleanup();
  // Moves the sandbox's clock instead of waiting, which makes the correct code fail for its age
  // alone.
  moveOn(3); // the password is valid for 48 hours
  await open("change-tpin", { as: "retail" });
  await type("Current Transaction Password", printed.code);
  for (const label of ["New Transaction Password", "Re-enter New Transaction Password"]) await type(label, "Harb0ur#view");
  await press("Submit");
  expect(await screen.findByText(/^The transaction password from the bank has expired/)).toBeVisible();
});
