/*
 * Follows beneficiaries through search, creation, change and deletion, both on the screens and
 * with direct requests to the simulated bank. The user's role matters: what the maker submits
 * waits for an approver, while the founder's changes apply at once. The tests compare the screens
 * with the bank's own list, which shows whether something was really saved or only requested.
 */
import { beneficiaries } from "@sandbox/trade/data/beneficiaries";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { agree, choose, enter, open, openNewestRequest, press } from "@/test/open";

test("a new beneficiary is saved once an approver has seen it with its bank and approved it", async () => {
  await open("search-beneficiary-maintenance", { as: "maker" });
  expect(await screen.findByRole("button", { name: "Thames Cotton Traders" })).toBeVisible();
  expect(screen.queryByText("Seine Linen")).toBeNull(); // another user's private beneficiary
  // The words are matched separately: "hudson s" isn't a continuous part of "Hudson Home Stores",
  // but "Stores" begins with the s.
  await userEvent.type(screen.getByRole("searchbox"), "hudson s");
  expect(screen.queryByText("Thames Cotton Traders")).toBeNull();
  expect(screen.getByRole("button", { name: "Hudson Home Stores" })).toBeVisible();

  await press("Create");
  await enter("Beneficiary / Drawee Name", "Antwerp Dyes");
  await enter("Address", "1 Dock Street");
  await choose("Country", "Belgium");
  await enter("Beneficiary / Drawee Bank Swift Code", "ANTWBEBBXXX");
  await press("Save");
  expect(
    await screen.findByText("You initiated a request for Create Beneficiary. Please review details before you confirm."),
  ).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Create beneficiary submitted successfully.")).toBeVisible();
  // The country is sent as a code, although its name was chosen. Visibility and transaction types
  // weren't entered, so these are the form's defaults.
  expect(bank.sent("POST beneficiaries")).toMatchObject([
    { name: "Antwerp Dyes", address: { line1: "1 Dock Street", country: "BE" }, visibility: "PRIVATE", transactionTypeMap: [] },
  ]);
  // The list still has its original four entries, because the request hasn't been approved.
  expect(beneficiaries).toHaveLength(4);

  await openNewestRequest();
  expect(await screen.findByText("Antwerp Dyes")).toBeVisible();
  // Nobody typed this name: it's found by the SWIFT code.
  expect(screen.getByText("Scheldt Bank")).toBeVisible();
  await press("Approve");
  // The new entry belongs to the maker who requested it, not to the approver.
  await waitFor(() => expect(beneficiaries.at(-1)).toMatchObject({ name: "Antwerp Dyes", swiftId: "ANTWBEBBXXX", userName: "maker" }));
});

test("a change keeps values that the form doesn't show", async () => {
  // Set directly in the bank's data, because the form has no field for it.
  beneficiaries[0]!.address.zipCode = "E1 6AN";
  await open("create-beneficiary-maintenance", { as: "founder", params: { id: "8101" } });
  await press("Edit");
  await enter("Nickname", "Thames");
  await press("Save");
  await press("Proceed");
  expect(await screen.findByText("Beneficiary details updated successfully.")).toBeVisible();
  expect(beneficiaries[0]).toMatchObject({ nickName: "Thames", address: { zipCode: "E1 6AN" }, swiftId: "THMSGB2LXXX" });
  // Address parts without a value are sent as null, not left out.
  expect(bank.sent("PUT beneficiaries/8101")).toMatchObject([{ address: { zipCode: "E1 6AN", line3: null, city: null, state: null } }]);
});

test("the form says if another change of the beneficiary already awaits approval", async () => {
  // Status 202 means that the deletion was accepted but not carried out, so the beneficiary can
  // still be opened.
  expect((await send("maker", "DELETE beneficiaries/8103")).status).toBe(202);
  await open("create-beneficiary-maintenance", { as: "clerk", params: { id: "8103" } });
  await press("Edit");
  // The message appears on pressing Edit, before anything is entered, and names the user who made
  // the other request.
  expect(await screen.findByText(/already awaits approval.* made by Meera Iyer/)).toBeVisible();
});

test("an approver of a deletion sees the beneficiary, even if it's private to its maker", async () => {
  // Sent directly, since only the approver's view is tested here.
  expect((await send("maker", "DELETE beneficiaries/8102")).status).toBe(202);
  await openNewestRequest();
  expect(await screen.findByText("Scheldt Machines")).toBeVisible();
  expect(await screen.findByText("ANTWBEBBXXX")).toBeVisible();
});

test("a beneficiary is deleted after a question, and the confirmation says so", async () => {
  await open("create-beneficiary-maintenance", { as: "founder", params: { id: "8103" } });
  await press("Delete");
  expect(await screen.findByText("Are you sure you want to delete this Beneficiary ?")).toBeVisible();
  await agree("Delete");
  expect(await screen.findByText("Beneficiary has been deleted.")).toBeVisible();
  // Only 8103 is gone. The beneficiary created in the first test isn't in the list either, so each
  // test relies on starting with the original four.
  expect(beneficiaries.map(({ id }) => id)).toEqual(["8101", "8102", "8104"]);
});

test("users can't read or delete the private beneficiaries of others, or make a shared one private", async () => {
  // Separates the members that identify the beneficiary and its owner, so that the body below
  // contains only the remaining values.
  const { id, userName, companyId, ...shared } = beneficiaries[0]!;
  // The answer is 404, as for an unknown ID, so it doesn't reveal that the beneficiary exists.
  expect((await send("maker", "GET beneficiaries/8104")).status).toBe(404);
  expect((await send("maker", "DELETE beneficiaries/8104")).status).toBe(404);
  // Apart from the visibility, the body repeats the current values, so the refusal can only
  // concern that change.
  expect((await send("clerk", `PUT beneficiaries/${id}`, { ...shared, visibility: "PRIVATE" })).status).toBe(400);
});
