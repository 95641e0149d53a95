import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";

const tick = async (name: string | RegExp) => userEvent.click(await screen.findByRole("checkbox", { name }));
const pick = async (group: string, name: string) =>
  userEvent.click(await within(await screen.findByRole("radiogroup", { name: group })).findByRole("radio", { name }));
const sent = () => bank.sent("POST letterofcredits") as Record<string, unknown>[];

test("a letter of credit is applied for in stages, and decided on as its maker reviewed it", async () => {
  await open("initiate-lc", { as: "maker" });
  await choose("Customer ID", "Sample Textiles");
  await choose("Branch", "Coimbatore");
  await choose("Product", "Usance");
  await pick("Beneficiary Details", "Existing");
  await choose("Existing", "Thames Cotton");
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Beneficiary Name" })).toHaveValue("Thames Cotton Traders"));
  await enter("LC Amount", "0.30");
  await enter("Tolerance Above(+)", "10");
  await enter("Date of Expiry", "31 Dec 2999");
  await enter("Place of Expiry", "London");
  await choose("Credit Available By", "Sight");
  await enter("Credit Available With", "HDSNUS33XXX");
  await pick("Confirmation Instruction", "Confirm");
  await choose("Requested Confirmation Party", "Confirming Bank");
  await enter("SWIFT Code", "PARBFRPPXXX");
  await press("Next");

  await press("Add Goods");
  await choose("Goods", "yarn");
  await enter("Units", "3");
  await enter("Price Per Unit", "0.11");
  await press("Done");
  await press("Next");
  expect(await screen.findByText("Total goods amount should be equal to LC Contract Amount")).toBeVisible();
  await press("Edit");
  await enter("Price Per Unit", "0.1");
  await press("Done");
  await press("Next");

  await tick("Commercial Invoice");
  await enter("Original", "10");
  await enter("/", "12");
  await press("Select Clause");
  await tick("SIGNED");
  await enter("Clause Description", "Signed by hand");
  await press("Ok");
  await press("Next");

  await choose("Charges Account", "9001");
  await press("Review");
  expect(await screen.findByText("You must accept the terms and conditions to initiate letter of credit")).toBeVisible();
  await tick("I accept the Terms & Conditions");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  expect(sent()).toEqual([
    expect.objectContaining({
      state: "INITIATED",
      visibility: "PRIVATE",
      swiftId: "THMSGB2LXXX",
      confirmingBankCode: "PARBFRPPXXX",
      advisingThroughBankCode: null,
      requestedConfirmationPartyDetails: null,
      exposure: { amount: 0.33, currency: "INR" },
      goods: [{ code: "YARN", description: "Cotton yarn on cones", noOfUnits: 3, pricePerUnit: 0.1 }],
      document: [
        {
          id: "INV",
          name: "Commercial Invoice",
          docType: "INVOICE",
          originals: "10/12",
          copies: 0,
          clause: [{ id: "INV1", name: "SIGNED", description: "Signed by hand" }],
        },
      ],
    }),
  ]);
  expect(sent()[0]).not.toHaveProperty("revolvingDetails");

  await openNewestRequest();
  expect((await screen.findByText("Beneficiary Name")).nextSibling).toHaveTextContent("Thames Cotton Traders");
  expect(screen.getByText("Signed by hand")).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
});
