/*
 * Checks the conversion of contact details by itself, then the whole profile page against a
 * simulated bank. The page tests go through the steps a user takes: open the profile, press an
 * edit button, enter a value, save and, where the bank asks for it, give a one-time code. Some
 * replace the bank's configuration before they open the page, since it's read on opening.
 */
import { parties } from "@sandbox/data/parties";
import { act, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { bank, tell } from "@/test/bank";
import { enter, giveCode, open, press } from "@/test/open";
import { editedOf, updateOf } from "./edited";

/**
 * Leaves out line2, line3 and state: the two lines must be sent as empty strings, and the state
 * not at all.
 */
const postal = { line1: "7 Marine Drive", city: "Kochi", country: "IN", zipCode: "682031" };

// The phone number occurs as text and as an object, because each has to be sent in the shape in
// which it was stored. The fax case has only an area code, and its missing number becomes an empty
// string.
test.each([
  ["EMAIL", "a@example.com", "a@example.com"],
  ["PHONENO", "9800000412", "9800000412"],
  ["PHONENO", { areaCode: "91", number: "9800000412" }, { areaCode: "91", number: "9800000412" }],
  ["FAXNO", { areaCode: "91" }, { areaCode: "91", number: "" }],
  ["ADDRESS", postal, { line1: "7 Marine Drive", line2: "", line3: "", city: "Kochi", country: "IN", postalCode: "682031" }],
] as const)("%s %j is sent in the bank's format", (attribute, value, sent) => {
  expect(updateOf(editedOf(attribute, value))).toEqual({ attr_name: attribute, attr_value: sent });
});

test("users can change a detail with a one-time code and then see it, but a new email address has to be verified first", async () => {
  const dashboard = await open("profile");
  // Eight digits are masked and the last four remain.
  expect(await screen.findByText("xxxxxxxx0412")).toBeVisible(); // the Aadhaar number
  await press("Edit Phone Number");
  await enter("Phone Number", "9800000555");
  await press("Save");
  await giveCode();
  await screen.findByText("Your details have been updated successfully!!");
  // Anchored only at the end, since an area code may precede the number.
  await screen.findByText(/9800000555$/);
  await press("Edit Communication Address");
  await enter("City", "Kochi");
  await press("Save");
  await giveCode();
  await screen.findByText(/Kochi 411038/);
  await press("Edit Email");
  // Email doesn't use the profile's own editor: this field belongs to the component that is loaded
  // instead.
  await screen.findByRole("textbox", { name: "New Email:" });
  act(() => dashboard.hideDetails());
  expect(screen.queryByRole("button", { name: "Edit Date of Birth" })).toBeNull();
});

test("a customer sees only the identity documents that the bank's staff have chosen to show", async () => {
  // PASSPORT has no fixed row, so its label has to come from the bank's list of identification
  // types. PAN and AADHAAR aren't configured and must disappear.
  tell("GET profileConfig", () => ({
    userProfileConfigDTO: { personalDetails: [{ fieldName: "PASSPORT", displayValue: "Y", editable: "N" }], contactDetails: [] },
  }));
  await open("profile");
  expect(await screen.findByText("P1000412")).toBeVisible();
  expect(screen.getByText("Passport Number")).toBeVisible();
  expect(screen.queryByText(/ABCPV1234A|Aadhar/)).toBeNull();
});

test("a fax number can be that of a landline", async () => {
  tell("GET profileConfig", () => ({
    userProfileConfigDTO: { personalDetails: [], contactDetails: [{ fieldName: "FAXNO", displayValue: "Y", editable: "Y" }] },
  }));
  await open("profile");
  // The failure doesn't matter here, because the test looks only at what was sent.
  bank.fail("PUT me/party"); // the sandbox stores no fax numbers
  await press("Edit Fax");
  await enter("Fax", "020 24123456");
  await press("Save");
  // No fax number is stored, so there's no area code either, and the entry is sent as plain text
  // with its space.
  await waitFor(() => expect(bank.sent("PUT me/party")).toEqual([{ attr_name: "FAXNO", attr_value: "020 24123456" }]));
});

test("a company's user sees and changes their own details, not the company's", async () => {
  await open("profile", { as: "maker" });
  await screen.findByText("Meera Iyer");
  expect(screen.queryByText(/Sample Textiles|Aadha/)).toBeNull();
  await press("Edit Phone Number");
  await enter("Phone Number", "9800000555");
  await press("Save");
  await giveCode();
  await screen.findByText("9800000555");
  // The new number must not end up in the record of the company for which the user acts.
  expect(parties.company.personalDetails.mobileNumber).not.toBe("9800000555");
});

test("a user ID that is taken or too simple is refused, and a new one requires a new login", async () => {
  // Records the navigation that follows a new user ID, without carrying it out.
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  await open("profile");
  await press("Edit User ID");
  await enter("New User ID", "user12345");
  await press("Save");
  await screen.findByText(/successive characters/);
  await enter("New User ID", "maker");
  await press("Save");
  await screen.findByText("This user ID is taken. You could have asha.verma or asha.verma1.");
  await enter("New User ID", "asha.verma");
  await press("Save");
  await screen.findByText(/Your user ID is now asha.verma/);
  await press("Ok");
  await waitFor(() => expect(left).toHaveBeenCalled());
});
