/*
 * Runs the foreign exchange screens as a user would, through labels, buttons and headings, and
 * then compares the outcome with the requests that the bank received. The tests for adding
 * beneficiaries follow a request from the maker's form to the page where the newest request is
 * opened for approval, so one set of values is typed, sent and shown again. Other tests cover
 * changes that are accepted at once, a user who may only view, and the link to the separate site.
 * The order of the steps matters, as each press depends on the screen that the one before it
 * opened.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank, send } from "@/test/bank";
import { beside, choose, enter, menu, open, openNewestRequest, pick, press, rowOf } from "@/test/open";

// Takes the form through two refusals before it succeeds: a search without a type, then a SWIFT
// code of the wrong length.
test("a beneficiary whose bank has no SWIFT code is reached through another bank, which the approver sees", async () => {
  await open("forex-beneficiaries", { as: "maker" });
  await press("Search");
  expect(await screen.findByText("Please Select Beneficiary Type")).toBeVisible();
  await choose("Beneficiary Type", "Import Bill Supplier");
  await press("Search");
  expect(await screen.findByText("No records found, to search again please amend your inputs")).toBeVisible();

  await press("Add Beneficiary");
  await screen.findByRole("heading", { name: "Forex Beneficiary Maintenance - Add Beneficiary" });
  await choose("Beneficiary Type", "Import Bill Supplier");
  await enter("Beneficiary (Supplier) Short Name*", "LOOMS");
  await enter("Beneficiary (Supplier) Name*", "Scheldt Machines");
  await enter("Address Line 1*", "11 Dam Road");
  await choose("Country Name*", "Belgium");
  await enter("Beneficiary Bank Name*", "Dam Savings");
  // Six characters, so neither 8 nor 11, and saving has to fail with the message below.
  await enter("Swift Code*", "ANTWBE");
  await press("Save");
  expect(await screen.findByText("Please enter valid swift code as 8 or 11 digits")).toBeVisible();
  // From here on the same label, Swift Code, belongs to the bank in between, so what is typed
  // there has to arrive in another member of the request.
  await pick("Bank Without Swift Code");
  await enter("Address 1*", "3 Quay");
  // Eight letters in lower case. The request is expected to contain them as ANTWBEBB, which proves
  // that the form converts them.
  await enter("Swift Code*", "antwbebb");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText(/pending/i)).toBeVisible();
  expect(screen.getByText("Add Beneficiary submitted successfully.")).toBeVisible();
  const [sent] = bank.sent("POST cz/v1/dms/beneficiary") as Record<string, string>[];
  expect(sent).toMatchObject({ beneficiaryType: "IDB", flgIntermediaryBank: "S", intermediaryBankSwiftCod: "ANTWBEBB" });
  // The code rejected earlier was typed for the beneficiary's own bank. It must not be sent along
  // once the user states that this bank has none.
  expect(sent).not.toHaveProperty("beneSwiftCod");

  await openNewestRequest();
  expect(await screen.findByText("Import Bill Supplier")).toBeVisible();
  expect(screen.getByText("ANTWBEBB")).toBeVisible();
});

/**
 * The keys of these three objects are the members of the request, and the values are what the user
 * types. Their order counts, as the test pairs them with the labels by position.
 */
const buyersBank = { collectionBankNam: "Hudson Bank", collectionBankSwift: "HDSNUS33", collectionBankAddr1: "1 Wall Square" };
const payeesBank = { beneAcct: "88120034", beneBankNam: "Thames Bank", beneSwiftCod: "THMSGB2LXXX" };
const advisingBank = { advisingBankSwiftCod: "THMSGB2LXXX", advisingBankaddr1: "4 Quay", beneEmail: "sales@example.com" };

// Each row has the type, the words that its labels begin with, the labels of the bank's fields and
// the values for them. The labels must be in the order of the keys in the object beside them.
test.each([
  [
    "Export Bill Drawee",
    "Buyer (Drawee)",
    ["Collection Bank Name*", "Collection Bank Swift Code*:", "Collection Bank Address 1*"],
    buyersBank,
  ],
  ["Letter of Credit Beneficiary", "Beneficiary", ["Swift Code*", "Address 1*", "Email"], advisingBank],
  ["Outward Remittance Beneficiary", "Beneficiary", ["Beneficiary Account*", "Beneficiary Bank Name*", "Swift Code*"], payeesBank],
])("a beneficiary of the type %s has the bank details of that type", async (type, who, labels, bankDetails) => {
  await open("add-forex-bene", { as: "maker" });
  await choose("Beneficiary Type", type);
  await enter(`${who} Short Name*`, "HUDSON");
  await enter(`${who} Name*`, "Hudson Home Stores");
  await enter("Address Line 1*", "200 Mill Avenue");
  await choose("Country Name*", "United States");
  // Pairs the values with the labels by index. For an outward remittance, index 0 enters 88120034
  // as the account, index 1 Thames Bank as the bank's name and index 2 THMSGB2LXXX as the SWIFT
  // code.
  for (const [at, text] of Object.values(bankDetails).entries()) await enter(labels[at]!, text);
  await press("Save");
  await press("Confirm");
  await screen.findByText(/pending/i);
  // The country is chosen by name but sent as the code US. The expected array has one entry, so a
  // request sent twice would fail here too.
  expect(bank.sent("POST cz/v1/dms/beneficiary")).toMatchObject([{ beneNam: "Hudson Home Stores", countryNam: "US", ...bankDetails }]);
  await openNewestRequest();
  for (const text of Object.values(bankDetails)) expect(await screen.findByText(text)).toBeVisible();
});

// The number differs from run to run, so the test reads it from the page and expects the same one
// within the message.
test("after a beneficiary is changed or deleted, the message contains the reference number", async () => {
  const dashboard = await open("forex-beneficiaries", { as: "founder" });
  await choose("Beneficiary Type", "Outward Remittance Beneficiary");
  await press("Search");
  await menu("HIGHLAND", "Edit");
  await enter("Beneficiary Name*", "Highland Wool and Felt");
  await press("Save");
  await screen.findByRole("heading", { name: "Forex Beneficiary Maintenance - Confirm Beneficiary Details" });
  await press("Confirm");
  const number = await beside("Reference Number");
  expect(
    screen.getByText(`Beneficiary modified successfully. Transaction with refrence number ${number} is in Accepted state`),
  ).toBeVisible();
  expect(dashboard.headerName).toBe("Forex Beneficiary Maintenance - Confirm Beneficiary Details");

  // Removes the first screen from the document. Otherwise its buttons and headings would still be
  // there, and a search for Confirm could find two.
  cleanup();
  await open("add-forex-bene", { as: "founder", params: { type: "EDB", id: "7001" } });
  await press("Delete");
  await screen.findByRole("heading", { name: "Forex Beneficiary Maintenance - Delete Beneficiary Details" });
  await press("Confirm");
  expect(await screen.findByText(/^Beneficiary deleted successfully. Transaction with refrence number \d{10} is in/)).toBeVisible();
  await press("Ok");
  await screen.findByRole("heading", { name: "Forex Beneficiary Maintenance" });
  // Asks the bank directly, as the return to the list doesn't prove that the record is gone.
  expect((await send("maker", "GET cz/v1/dms/beneficiary/EDB/7001")).status).toBe(404);
  expect((await send("maker", "DELETE cz/v1/dms/beneficiary/7003")).status).toBe(404); // another company's
});

test("a user who may only view can open a beneficiary, but isn't offered any changes", async () => {
  await open("forex-beneficiaries", { as: "viewer" });
  await choose("Beneficiary Type", "Outward Remittance Beneficiary");
  await press("Search");
  // The comparison is with the complete list of buttons in the row. The short name, which opens
  // the beneficiary, is the only one allowed, so an added Edit or Delete would fail.
  const buttons = within(await rowOf(/Highland Wool/)).getAllByRole("button");
  expect(buttons.map(({ textContent }) => textContent)).toEqual(["HIGHLAND"]);
});

test("the site for foreign exchange only opens once the terms are accepted, and not twice in a row", async () => {
  // Keeps the test from opening a real window. Browsers also return null from a call with
  // noopener.
  const opened = vi.spyOn(window, "open").mockReturnValue(null);
  await open("forex-txn", { as: "maker" });
  // The terms aren't accepted yet, so the check fails and the message appears instead of the
  // question.
  await press("Proceed to Forex Transaction");
  expect(await screen.findByText("Please accept this to continue.")).toBeVisible();
  await userEvent.click(screen.getByRole("checkbox"));
  await press("Proceed to Forex Transaction");
  await press("Proceed");
  expect(opened).toHaveBeenCalledWith("/sandbox/portal/FOREX_TRANSACTIONS?from=bank", "_blank", "noopener");
  // The button is disabled for 20 seconds, far longer than waitFor keeps trying, so it can't be
  // enabled again before this is checked.
  await waitFor(() => expect(screen.getByRole("button", { name: "Proceed to Forex Transaction" })).toBeDisabled());
});
