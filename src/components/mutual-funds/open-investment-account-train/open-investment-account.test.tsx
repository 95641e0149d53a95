/*
 * Walks through the opening of an investment account as a customer would, with the bank replaced
 * by a test double. The first test takes the longest way: it makes the typical mistakes on each
 * step, adds and removes additional details, returns from the review twice and finally compares
 * the request that the bank received. The shorter tests cover a train without nominees, a nominee
 * whom the bank knows, and lists that can't be read. Nearly every action depends on the screen
 * that the one before it left open, so the order of the lines matters.
 */
import { inr } from "@sandbox/data/amounts";
import { act, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { questions } from "@/base-models/questions";
import { nls as rows } from "@/framework/elements/api/fields/rows.texts";
import { bank } from "@/test/bank";
import { back, choose, enter, open, openTab, pick, press } from "@/test/open";

/**
 * Nominees, tax residencies and additional details are all confirmed with the same button, so one
 * helper serves every list.
 */
const keep = () => press("Done");

/**
 * Fills in the entry that is already open, so a caller must first press "Add Nominee" for a second
 * one. Without `share`, the proposed percentage stays as it is.
 */
async function nominate(name: string, share?: string) {
  await enter("Name", name);
  await choose("Relationship", "Son");
  await enter("Date of Birth", "05/03/2010");
  if (share) await enter("Share (%)", share);
  await keep();
}

/**
 * Completes the first step, including two refusals on the way. It ends by pressing "Next" without
 * waiting for the contact step, so callers look for the PIN code 411038 before they go on.
 */
async function fillInPersonal() {
  // The name comes from the bank's data, and the form isn't shown until that has been filled in.
  // Typing earlier would find no fields.
  expect(await screen.findByDisplayValue("Asha Verma")).toBeVisible();
  await choose("Gender", "Female");
  await choose("Personal Id", "Passport");
  await enter("Personal Id Number", "K1234567");
  // K1234567 belongs to the passport, so the change to PAN has to empty the number.
  await choose("Personal Id", "PAN");
  expect(screen.getByRole("textbox", { name: "Personal Id Number" })).toHaveValue("");
  // Too short for a PAN: "Next" must show the message and stay on this step, otherwise the fields
  // filled in below would be gone.
  await enter("Personal Id Number", "12");
  await press("Next");
  await screen.findByText("Enter the number as it appears on the document");
  await enter("Personal Id Number", "ABCPV1234A");
  await enter("Tax Id", "ABCPV1234A");
  await enter("Spouse/Father's Name", "Rohan Verma");
  await enter("Mother's Name", "Lata Rao");
  await press("Next");
}

test("a customer opens an account in four steps, with the data that the bank has about them filled in", async () => {
  await open("open-investment-account-landing");
  await press("Open an investment account");

  await fillInPersonal();
  expect(await screen.findByDisplayValue("411038")).toBeVisible();
  expect(screen.getByRole("textbox", { name: "State" })).toHaveValue("Maharashtra");
  await press("Add alternate email id");
  await enter("Alternate Email Id", "Asha.Verma@example.com");
  await press("Next");
  expect(await screen.findByText("Email already exist")).toBeVisible();
  // The refused address is removed rather than corrected, which is why the second contact is sent
  // with `email: null` at the end.
  await press("Delete Email");
  await press("Add alternate number");
  // This is the number that the bank already has, as the first entry of `contactDetails` in the
  // request shows. The one ending in 499 is new and passes.
  await enter("Alternate Contact Number", "9800000412");
  await press("Next");
  expect(await screen.findByText("Contact Number already exist")).toBeVisible();
  await enter("Alternate Contact Number", "9800000499");
  await press("Next");

  expect(await screen.findByRole("heading", { name: "Nominee 1" })).toBeVisible();
  await nominate("Arun Verma", "60");
  await press("Add Nominee");
  // Repeats the first nominee with another share. A different name is enough to make the entry
  // acceptable, as the next lines show.
  await nominate("Arun Verma", "40");
  expect(await screen.findByText("Nominee already exists, please choose a different nominee")).toBeVisible();
  await enter("Name", "Tarun Verma");
  await enter("Share (%)", "101");
  await keep();
  expect(await screen.findByText("% value entered can not be greater than 100%")).toBeVisible();
  // A share of 50 is fine for one entry, so "Done" accepts it. The sum is checked on "Next": 60 +
  // 50 makes 110, which is refused.
  await enter("Share (%)", "50");
  await keep();
  await press("Next");
  expect(await screen.findByText("Nominee share % should add up to 100%")).toBeVisible();
  // Index 1 is the second nominee, whose share becomes 40, so that 60 + 40 gives exactly 100.
  await userEvent.click(screen.getAllByRole("button", { name: "Edit" })[1]!);
  await enter("Share (%)", "40");
  await keep();
  await press("Next");

  // The focus is at the top of the step, not in the row that is open further below.
  await waitFor(() => expect(screen.getByRole("button", { name: /FATCA/ })).toHaveFocus());
  await choose("Address Type", "Permanent");
  await choose("Nationality", /^Indian$/);
  // Without the anchors the pattern would also match longer labels that merely contain the word.
  await choose("Country of Birth", /^India$/);
  await enter("Place within Country of Birth", "Pune");
  await enter("Gross Annual Income", "1800000");
  await enter("Occupation", "Engineer");
  await enter("Source of Wealth/Income", "Salary");
  await choose("Country of Tax Residence", /^India$/);
  await choose("Tax Identification Document", "Social Security Number");
  await enter("Tax Identification No.", "078051120");
  // As with the identity document on the first step, another type of document empties the number.
  await choose("Tax Identification Document", "PAN");
  expect(screen.getByRole("textbox", { name: "Tax Identification No." })).toHaveValue("");
  await enter("Tax Identification No.", "ABCPV1234A");
  await keep();
  await press("Add Another Country of Residence and Tax Details");
  // India is already the country of the first residency, so choosing it again raises a question
  // instead of being accepted.
  await choose("Country of Tax Residence", /^India$/);
  expect(questions[0]).toMatchObject({ title: "Tax Residency Details", text: expect.stringContaining("already exists") });
  // The question is answered directly and not by a click, so `act` is needed to have React apply
  // the change before the field is read.
  act(() => questions[0]!.answer(true));
  expect(screen.getByRole("combobox", { name: "Country of Tax Residence" })).toHaveValue("");
  // Gives up the second residency, which has no country any more, so that only the finished one
  // remains.
  await userEvent.click(screen.getAllByRole("button", { name: "Cancel" })[0]!);
  await press("Review");

  // "Review" on the last step doesn't lead to the review at first: the customer is asked once
  // whether to add details, and this button accepts.
  await press("Additional Details");
  await choose("Asset", "Property");
  await enter("Value", "500000");
  await keep();
  await press("Add Asset");
  await choose("Asset", "Deposits");
  await enter("Value", "1000");
  await keep();
  // Saving a list moves on to the next tab, here from the assets to the liabilities.
  await press("Save");
  expect(await screen.findByRole("tab", { name: "Primary Liabilities", selected: true })).toBeVisible();
  // An unfinished entry isn't lost when the customer leaves the list.
  await choose("Liabilities", "Home Loan");
  await press("Review");
  expect(await screen.findByText(rows.open)).toBeVisible();
  // Discards the home loan that held up the review. The request therefore has an empty `liability`
  // list.
  await userEvent.click(screen.getAllByRole("button", { name: "Cancel" })[0]!);
  await openTab("Relatives");
  await choose("Relation Type", "Mother");
  await enter("Name", "Lata Rao");
  await enter("Age", "71");
  await keep();
  await press("Save");

  expect(await screen.findByText("Please review details before you confirm!")).toBeVisible();
  await press("Edit: Primary Assets");
  // Index 1 is the deposit of 1000. The property worth 500000 stays and is the one asset that is
  // sent.
  await userEvent.click((await screen.findAllByRole("button", { name: "Delete" }))[1]!);
  await press("Review");
  await press("Edit: Personal Details");
  await enter("Mother's Name", "Lata Deshpande");
  // The last step still holds "Rohan Verma", copied from here earlier. As that equals the name
  // before the change, `renameRelative` replaces it too, which the next lines check.
  await enter("Spouse/Father's Name", "Arjun Verma");
  await press(/FATCA/);
  expect(await screen.findByDisplayValue("Arjun Verma")).toBeVisible();
  await press("Review");
  expect(await screen.findByText("Lata Deshpande")).toBeVisible();
  await press("Proceed");

  expect(await screen.findByText("Account Opened Successfully !!")).toBeVisible();
  const [sent] = bank.sent("POST accounts/investmentAccounts") as Record<string, unknown>[];
  // `toMatchObject` ignores additional members of objects, but arrays must have the same length.
  // The lists thus also prove that nothing cancelled or deleted was sent, and that the age typed
  // as "71" became a number.
  expect(sent).toMatchObject({
    personalDetails: { motherName: "Lata Deshpande", birthDate: "1986-04-12" },
    fatcaDetails: { spouseName: "Arjun Verma" },
    contactDetails: [{ phoneNumber: "9800000412" }, { phoneNumber: "9800000499", email: null }],
    nominees: [{ sharePercentage: 60, taxId: null, temp_nomrelationship: "Son" }, { sharePercentage: 40 }],
    additionalDetails: {
      assets: [{ value: inr(500_000), assetRequired: true }],
      liability: [],
      relatives: [{ name: "Lata Rao", age: 71, dependent: "Yes", relativeRequired: true, temp_invRelationship: "Mother" }],
    },
  });

  // This was the third account, and the bank allows no more.
  await press("Open Another account");
  expect(await screen.findByText("You already have maximum number of investment accounts allowed - 3")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Open an investment account" })).toBeNull();
});

test("the step for nominees stays completed without any when the customer goes back through it", async () => {
  await open("open-investment-account-landing");
  await press("Open an investment account");
  await fillInPersonal();
  await screen.findByDisplayValue("411038");
  await press("Next");
  await screen.findByRole("heading", { name: "Nominee 1" });
  // Nothing was entered for the nominee, and the step must still let the customer pass.
  await press("Next");
  await screen.findByRole("textbox", { name: "Occupation" });
  await back();
  await screen.findByRole("heading", { name: "Nominee 1" });
  await back();
  await screen.findByDisplayValue("411038");
  // Jumps from the contact step over the nominees. This works only as long as the step that was
  // left empty counts as completed.
  await press(/FATCA/);
  expect(await screen.findByRole("textbox", { name: "Occupation" })).toBeVisible();
});

test("a nominee that the bank already knows can be chosen, and needs only a share", async () => {
  // Opens the train itself and not the landing screen, so that the test can set the number of
  // nominees allowed.
  await open("open-investment-account-train", { params: { noOfNomineesAllowed: 2 } });
  await fillInPersonal();
  await screen.findByDisplayValue("411038");
  await press("Next");
  await pick("Existing");
  await press("Select");
  expect(await screen.findByDisplayValue("Dev Verma")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Select" })).toBeNull(); // another choice would replace this nominee
  // A single nominee is offered the whole share.
  expect(screen.getByLabelText("Share (%)")).toHaveValue("100");
  await enter("Share (%)", "83.35");
  await press("Done");
  expect(await screen.findByText("Spouse")).toBeVisible();
  await press("Add Nominee");
  await nominate("Arun Verma");
  // The second nominee is offered the rest, 100 - 83.35. In floating point that is slightly more
  // than 16.65, so the exact text also shows that the result is rounded.
  expect(await screen.findByText("16.65")).toBeVisible();
  // The bank allows no more than two.
  expect(screen.getByRole("button", { name: "Add Nominee" })).toBeDisabled();
});

test("if the lists of genders and documents can't be read, the customer can continue without either", async () => {
  // The failures have to be set up before the train opens and asks for the lists.
  for (const list of ["gender", "identificationType"]) bank.fail(`GET enumerations/${list}`);
  await open("open-investment-account-landing");
  await press("Open an investment account");
  await screen.findByDisplayValue("Asha Verma");
  // `fillInPersonal` can't be used here, since it chooses a gender and a document. Both fields are
  // absent now, and the number must be accepted without a type.
  await enter("Personal Id Number", "ABCPV1234A");
  await enter("Tax Id", "ABCPV1234A");
  await enter("Spouse/Father's Name", "Rohan Verma");
  await enter("Mother's Name", "Lata Rao");
  await press("Next");
  expect(await screen.findByDisplayValue("411038")).toBeVisible();
});
