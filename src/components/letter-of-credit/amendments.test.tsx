/*
 * Plays through amendments of import and export letters of credit, on the screens and by direct
 * requests to the sandbox bank. A maker enters a request, openNewestRequest shows it for a
 * decision, and send acts for further users without a screen. The results are checked in the
 * display, in the requests that were sent and in the sandbox's letters. The tests need fresh data
 * each time: the first one leaves 1003ILC00042 at version 3, while a later one relies on version 2
 * being the current one.
 */
import { inr } from "@sandbox/data/amounts";
import { transactions } from "@sandbox/server/approval";
import { letters } from "@sandbox/trade/data/contracts";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { choose, enter, open, openNewestRequest, openTab, pick, press, tick } from "@/test/open";

/**
 * Returns the element around a label, so that a check covers the label, its value and any previous
 * value together. The search fails if the label is missing or appears more than once.
 */
const rowOf = async (label: string) => (await screen.findByText(label)).parentElement!;
/**
 * Searches anew at each call, so a check sees what the bank holds at that moment.
 */
const letter = (id: string) => letters.find((one) => one.id === id)!;

test("an amendment shows its approver old and new values, and applies once it's approved", async () => {
  await open("view-letter-of-credit", { as: "maker", params: { id: "1003ILC00042", section: "amendments" } });
  await press("Initiate Amendment");
  // The last step can be opened at once, because all stages of an amendment start as done.
  await press(/Instructions/);
  await tick("I accept the Terms & Conditions");
  await press("Review");
  expect(await screen.findByText("No changes have been made.")).toBeVisible();
  await press(/Letter of Credit Details/);
  // Three decimals are one too many for rupees.
  await enter("Amount(New)", "2500000.505");
  await press("Review");
  expect(await screen.findByText("Please enter valid amount of INR")).toBeVisible();
  await enter("Amount(New)", "-5");
  await press("Review");
  expect(await screen.findByText("Amount should be greater than 0")).toBeVisible();
  await enter("Amount(New)", "2500000");
  await press("Review");
  // The goods add up to 24 lakh.
  expect(await screen.findByText("Total goods amount should be equal to LC Contract Amount")).toBeVisible();
  // The second button belongs to the dyes. Their units rise from 400 to 500, and the goods have to
  // grow from 24 to 25 lakh to match the new amount, which works out at 1,000 per unit.
  await userEvent.click((await screen.findAllByRole("button", { name: "Edit" }))[1]!);
  await enter("Units", "500");
  await press("Done");
  await press(/Instructions/);
  await enter("Narrative", "More dyes");
  await press("Review");
  await screen.findByText("You initiated a LC Amendment Initiation request. Please review details before you confirm.");
  expect(await rowOf("Amount(New)")).toHaveTextContent("₹ 25,00,000.00Previous value: ₹ 24,00,000.00");
  expect(screen.getByRole("table", { name: "Goods" })).toHaveTextContent("500Previous value: 400");
  await press("Proceed");
  expect(await screen.findByText(/pending/i)).toBeVisible();
  // Checks the view in which the old and the new amount have rows of their own. The anchored
  // pattern rules out a previous value in the new amount's row. It's used again after the
  // approval, when the letter itself already has the new amount and the old one must still be
  // shown.
  const tellsBoth = async () => {
    expect(await rowOf("Amount(New)")).toHaveTextContent(/^Amount\(New\)₹ 25,00,000.00$/);
    expect(await rowOf("Amount")).toHaveTextContent("Previous value: ₹ 24,00,000.00");
  };
  await tellsBoth();
  // Arrays have to match in length here, so this also shows that there was just one request, and
  // that the unchanged looms are sent along with the dyes.
  expect(bank.sent("POST letterofcredits/1003ILC00042/amendments")).toMatchObject([
    { versionNo: 2, newAmount: inr(2_500_000), goods: [{ code: "LOOMS" }, { code: "DYES", noOfUnits: 500 }] },
  ]);

  await openNewestRequest();
  expect(await rowOf("Amount(New)")).toHaveTextContent("₹ 24,00,000.00");
  await press("Approve");
  await waitFor(() => expect(letter("1003ILC00042")).toMatchObject({ versionNo: 3, amount: { amount: 2_500_000 } }));
  await tellsBoth();
  expect(letter("1003ILC00042").advisingThroughBankCode).toBe("PARBFRPPXXX"); // the bank's own choice, which the form doesn't show
  // The documents step was never opened, so the numbers of originals and the clauses have to come
  // through the amendment unchanged.
  expect(letter("1003ILC00042").document).toMatchObject([{ name: "Commercial Invoice", originals: "2/3" }, { clause: [{ id: "BOL2" }] }]);
});

test("changing a choice in a letter of credit clears the fields that depend on it", async () => {
  // Sets values that depend on a choice before the form reads the letter.
  Object.assign(letter("1003ILC00042"), {
    confirmationInstruction: "CONFIRM",
    requestedConfirmationParty: "COB",
    confirmingBankCode: "PARBFRPPXXX",
    chargesBorneBy: "BYCOUNTERPARTY",
    chargesFromBeneficiary: "All of them",
  });
  await open("view-letter-of-credit", { as: "maker", params: { id: "1003ILC00042", section: "amendments" } });
  await press("Initiate Amendment");
  const code = () => screen.findByRole("textbox", { name: "SWIFT Code" });
  expect(await code()).toHaveValue("PARBFRPPXXX");
  await choose("Requested Confirmation Party", "Advising Through Bank");
  expect(await code()).toHaveValue("");
  // Without a firm confirmation, even the choice of the party is reset, not just its code.
  await pick("May Add");
  expect(screen.getByRole("combobox", { name: "Requested Confirmation Party" })).toHaveValue("");

  await press(/Instructions/);
  // The letter starts with the beneficiary bearing the charges, so the test has to switch away and
  // back. The empty field then shows that the old text was dropped and not merely hidden.
  await pick("Applicant");
  await pick("Beneficiary");
  expect(await screen.findByRole("textbox", { name: "Charges Borne By Beneficiary" })).toHaveValue("");

  await pick("Applicant");
  await choose("Charges Account", "9002");
  await tick("I accept the Terms & Conditions");
  await press(/Letter of Credit Details/);
  await choose("Requested Confirmation Party", "Confirming Bank");
  await enter("SWIFT Code", "parbfrppxxx");
  await press("Review");
  await press("Proceed");
  await screen.findByText(/pending/i);
  // The code was typed in small letters and is sent in capitals. The name and the address come
  // from looking it up, as an amendment contains the bank's details even if only its code was
  // entered.
  expect(bank.sent("POST letterofcredits/1003ILC00042/amendments")).toMatchObject([
    {
      confirmationInstruction: "MAYADD",
      requestedConfirmationParty: "COB",
      confirmingBankCode: "PARBFRPPXXX",
      requestedConfirmationPartyDetails: { code: "PARBFRPPXXX", name: "Seine Bank", branchAddress: { city: "Paris", country: "FR" } },
      chargesBorneBy: "BYAPPLICANT",
      chargingAccountId: { value: "100300009002" },
      chargesFromBeneficiary: null,
    },
  ]);
});

test("the bank refuses amendments of outdated versions, of letters of credit that can't be amended, and to invalid terms", async () => {
  const amendment = { versionNo: 1, newAmount: { amount: 130_000, currency: "USD" }, newExpiryDate: "2999-01-31" };
  // Each case replaces parts of the same amendment, which is for version 1 and in dollars. Those
  // for 1003ILC00042 give the amount in rupees, so that the currency isn't another reason to
  // refuse them.
  const cases: [id: string, changes: object, reason: string][] = [
    ["1003ILC00042", { newAmount: inr(2_400_000) }, "This letter of credit has been amended. Please start again with the latest version."],
    ["1003ILC00043", {}, "Contract cannot be amended, Please contact the bank for details."],
    ["1003ELC00017", {}, "Contract cannot be amended, Please contact the bank for details."],
    ["1003ILC00041", { newAmount: inr(130_000) }, "A letter of credit's currency can't be changed."],
    ["1003ILC00041", { newExpiryDate: "2020-01-31" }, "The letter of credit must expire after today."],
    ["1003ILC00042", { versionNo: 2, newAmount: inr(900_000) }, "More than this has already been drawn."],
  ];
  for (const [id, changes, reason] of cases)
    expect((await send("maker", `POST letterofcredits/${id}/amendments`, { ...amendment, ...changes })).body).toMatchObject({
      message: { detail: reason },
    });
  // If no confirmation is required any more, the bank that was asked for it is removed.
  Object.assign(letter("1003ILC00041"), { confirmationInstruction: "CONFIRM", confirmingBankCode: "HDSNUS33XXX" });
  // The founder's amendment takes effect without an approval by someone else, so the letter can be
  // checked right away.
  await send("founder", "POST letterofcredits/1003ILC00041/amendments", { ...amendment, confirmationInstruction: "WITHOUT" });
  expect(letter("1003ILC00041")).toMatchObject({ versionNo: 2, confirmationInstruction: "WITHOUT", confirmingBankCode: null });
});

test("a company can answer the amendment of an export only once", async () => {
  await open("customer-acceptance-nav-bar", { as: "maker" });
  await openTab("Export LC Amendment");
  const table = await screen.findByRole("table", { name: "Amendment Table" });
  expect(await within(table).findByText("Not resolved yet")).toBeVisible();
  await press("1003ELC00017");
  // Both amounts are in the same row: 90,000 is the current one and 75,000 the one proposed.
  expect(await rowOf("Amount(New)")).toHaveTextContent("$ 90,000.00");
  expect(await rowOf("Amount(New)")).toHaveTextContent("$ 75,000.00");
  await press("Accept");
  expect(screen.getByRole("dialog", { name: "Accept" })).toHaveTextContent("LC Number 1003ELC00017 [Amendment Number:1]");
  await press("Yes");
  expect(await rowOf("Remarks")).toHaveTextContent("Fewer sets are ordered.");
  expect(await rowOf("Resolution")).toHaveTextContent("Accept");

  // The answer needs an approval too. Until then, the letter keeps its amount of 90,000 and its
  // version.
  await openNewestRequest();
  expect(await rowOf("Resolution")).toHaveTextContent("Accept");
  expect(letter("1003ELC00017").amount.amount).toBe(90_000);
  await press("Approve");
  await waitFor(() => expect(letter("1003ELC00017")).toMatchObject({ versionNo: 2, amount: { amount: 75_000 } }));
  // The screen offers no second answer, so this one goes directly to the bank, which has to refuse
  // it by itself.
  const again = await send("founder", "POST letterofcredits/1003ELC00017/amendments/1/acceptance", {
    customerAcceptanceStatus: "REJECT",
  });
  expect(again.body).toMatchObject({ message: { detail: "This amendment has already been answered." } });

  // Removes the first screen, so that the following searches only find elements of the new one.
  cleanup();
  await open("export-lc-amendments", { as: "maker" });
  await press("1003ELC00017");
  expect(await rowOf("Resolution")).toHaveTextContent("Accept");
  // Checked after the resolution has appeared, as the button would also be missing while the page
  // is loading.
  expect(screen.queryByRole("button", { name: "Reject" })).toBeNull();
});

test("an amendment that was sent back can be continued, and keeps what another user has amended in the meantime", async () => {
  const { newAmount, newExpiryDate } = {
    newAmount: { amount: 130_000, currency: "USD" },
    newExpiryDate: letter("1003ILC00041").expiryDate,
  };
  // Changes the amount and removes all documents, but repeats the expiry date and the shipment as
  // they are. Only the first two may later count as changes by the maker.
  await send("maker", "POST letterofcredits/1003ILC00041/amendments", {
    versionNo: 1,
    newAmount,
    newExpiryDate,
    narrative: "One bale more",
    shipmentDetails: letter("1003ILC00041").shipmentDetails,
    document: [],
  });
  await openNewestRequest();
  const documents = await screen.findByRole("table", { name: "Document Table" });
  expect(within(documents).getByText("Commercial Invoice").closest("del")).toBeVisible(); // although the bank omits the empty list
  cleanup();
  const { transactionId } = transactions[0]!;
  await send("approver", `PATCH transactions/${transactionId}`, { action: "MODIFY", remarks: "Less, please" });
  const { shipmentDetails } = letter("1003ILC00041");
  // Meanwhile, another user amends version 1, which makes version 2 the current one. The amount is
  // repeated, while the expiry date and the port of discharge are new.
  await send("founder", "POST letterofcredits/1003ILC00041/amendments", {
    versionNo: 1,
    newAmount: letter("1003ILC00041").amount,
    newExpiryDate: "2027-12-01",
    shipmentDetails: { ...shipmentDetails, dischargePort: "Port of Tuticorin" },
  });
  await open("transaction-detail", { as: "maker", params: { transactionId } });
  await press("Edit");
  // The form combines both amendments: 1,30,000 is the maker's change, while 01 Dec 2027 comes
  // from the founder, as the maker had left the expiry date alone.
  expect(await screen.findByRole("textbox", { name: "Amount(New)" })).toHaveValue("1,30,000");
  expect(screen.getByRole("textbox", { name: /Expiry/ })).toHaveValue("01 Dec 2027");
  expect(screen.getByDisplayValue("One bale more")).toBeInTheDocument();
  await press(/Documents/);
  expect(await screen.findByRole("checkbox", { name: "Commercial Invoice" })).not.toBeChecked();
  await press(/Instructions/);
  await tick("I accept the Terms & Conditions");
  await press("Review");
  await press("Proceed");
  await screen.findByText(/pending/i);
  // Looks at the last request, which has to name version 2. With the maker's original version 1,
  // the bank would refuse it as outdated.
  expect(bank.sent("POST letterofcredits/1003ILC00041/amendments").at(-1)).toMatchObject({
    versionNo: 2,
    newAmount,
    newExpiryDate: "2027-12-01",
    shipmentDetails: { dischargePort: "Port of Tuticorin" },
  });
});
