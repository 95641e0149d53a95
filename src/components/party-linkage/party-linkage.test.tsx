/*
 * Checks the linkage pages against the sandbox's data, with users of different roles. The first
 * test links a company and has the change approved, the second removes a link and starts again
 * from an empty list, and the third changes the stored list while a form is open. Their results
 * are read from the messages on the page and, after saving, from the stored relations.
 */
import { grants } from "@sandbox/data/account-access";
import { parties } from "@sandbox/data/parties";
import { linkedTo, partyRelations } from "@sandbox/users/data/party-relations";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { enter, open, openNewestRequest, press } from "@/test/open";

/**
 * Reads the stored links at each call, so it can be polled until an approval has taken effect.
 */
const names = (partyId: string) => linkedTo(partyId).map(({ personalDetails }) => personalDetails.fullName);

/**
 * Each ID fails for a different reason. 000900 is the parent party itself, and 000911 is already
 * in its list.
 */
const refusals = [
  ["000911", "Selected Party is already added as Linked Party."],
  ["000900", "Linked Party selected is same as the Parent Party."],
  ["000933", "Party Preference is not maintained for the selected party."],
  ["000944", "Channel Access is disabled in Party Preferences for the selected party."],
  ["000412", "The information you have provided is incorrect. Please check your details."], // has not agreed to be linked
] as const;

test("a company's administrator links another company, and another administrator approves it", async () => {
  await open("linkage-base", { as: "corpadminmaker" });
  await press("Edit");
  await press("Add");
  await screen.findByText("Please provide Party ID or Party Name.");
  // The underscore breaks the rule for IDs, so the message comes from the field.
  await enter("Customer ID", "000_922");
  await press("Add");
  await screen.findByText("Enter only alphanumeric values.");
  for (const [partyId, reason] of refusals) {
    await enter("Customer ID", partyId);
    await press("Add");
    await screen.findByText(reason);
  }
  await enter("Customer ID", "000922");
  await press("Add");
  await screen.findByText("Northern Retail Ltd");
  // The added party makes the list differ from the known one, so going back raises the question.
  // The answer No keeps the entry for the review.
  await press("Back");
  await screen.findByText(/all changes made will be lost/);
  await press("No");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");

  // The request holds only IDs, so the names shown to this approver were looked up for the review.
  await openNewestRequest("corpadmin");
  for (const text of ["Sample Textiles Ltd", "Kaveri Dye Works", "Northern Retail Ltd"]) await screen.findByText(text);
  await press("Approve");
  await waitFor(() => expect(names("000900")).toEqual(["Kaveri Dye Works", "Northern Retail Ltd"]));
});

test("a linked party can only be removed when users no longer have access to its accounts", async () => {
  // Gives the parent party access to accounts of the linked one, which is what hasAccess looks for
  // before a removal.
  grants.push({ partyId: "000900", ownerId: "000911", entries: [{ accountType: "CSA", accessStatus: true, accountExclusionDTOs: [] }] });
  // Opens the page from the start each time, so the second attempt begins with the stored list.
  const drop = async () => {
    cleanup();
    await open("linkage-base", { as: "adminapprover" });
    await enter("Customer ID", "000900");
    await press("Fetch");
    await press("Edit");
    await press("Delete selected party");
  };
  await drop();
  await screen.findByText("Linkage cannot be deleted with active Party Account and User Account Access for this linkage.");
  // Takes back the grant pushed above. Nothing else has changed, so the same removal now succeeds.
  grants.pop();
  await drop();
  await screen.findByText("There are no parties linked to selected parent party.");
  await enter("Customer ID", "000412");
  await press("Add");
  // The bank refuses to return a person's preferences.
  await screen.findByText("Party Preference is not maintained for the selected party.");
  // The list is empty here, which is accepted because this linkage isn't new.
  await press("Review");
  await press("Confirm");
  await screen.findByText("Transaction completed.");
  expect(names("000900")).toEqual([]);

  cleanup();
  await open("linkage-base", { as: "corpadmin" });
  // The bank no longer has a list, so the button says Create. For a new linkage an empty list is
  // refused at the review.
  await press("Create");
  await press("Review");
  await screen.findByText("No party selected for linkage, please link a party and save.");
});

test("if another user has removed a party in the meantime, the latest list is shown instead of the review", async () => {
  const { company, dyeWorks, retailer } = parties;
  partyRelations.set(company.id.value, [dyeWorks, retailer]);
  await open("linkage-base", { as: "corpadminmaker" });
  await press("Edit");
  await screen.findByText("Northern Retail Ltd");
  // Stands for another user's change: the open form still shows both parties, while the bank now
  // has one.
  partyRelations.set(company.id.value, [dyeWorks]);
  await userEvent.click(screen.getAllByRole("button", { name: "Delete selected party" })[0]!);
  await press("Review");
  await screen.findByText("This has changed. You're now seeing the latest version.");
  // This user had just deleted Kaveri Dye Works in the form. It is back because the bank's latest
  // list has replaced the entry, and the retailer is gone for the same reason.
  expect(await screen.findByText("Kaveri Dye Works")).toBeVisible();
  expect(screen.queryByText("Northern Retail Ltd")).toBeNull();
});
