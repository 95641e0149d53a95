/*
 * Runs the guarantee screens against a sandbox bank, mostly by pressing and typing as a user
 * would. The longer tests follow a request from the maker's form through approval to the stored
 * contract, and check both what is on the screen and what was sent. The applications, contracts
 * and contents are imported from the sandbox's data, so a test can prepare a record there or look
 * up the result.
 */
import { inr } from "@sandbox/data/amounts";
import { contents } from "@sandbox/data/contents";
import { applications } from "@sandbox/trade/data/applications";
import { guarantees } from "@sandbox/trade/data/contracts";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { device } from "@/base-models/device";
import { bank } from "@/test/bank";
import { agree, beside, choose, enter, menu, open, openNewestRequest, openTab, pick, press, rowOf, tick } from "@/test/open";
import { guaranteeApplication, guaranteeRecord } from "./application";

// Walks through the five steps in order and makes a mistake in several of them, so that it also
// proves that a step can't be left until the mistake is dealt with.
test("a guarantee is applied for, approved, issued and found among the others", async () => {
  await open("guarantee-list", { as: "maker" });
  await press("Initiate Outward Guarantee");
  await choose("Customer ID", "Sample Textiles");
  await choose("Branch", "Coimbatore");
  await choose("Product", "Performance");
  await choose("Type of Guarantee", "Performance");
  await pick("Existing", "Beneficiary Details");
  await choose("Existing Beneficiary", "Hudson Stores");
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Beneficiary Name" })).toHaveValue("Hudson Home Stores"));
  // The first Next is refused because no bank has this code, and the field is emptied. The second
  // Next succeeds with the field still empty, which is why the request below has null as its
  // advisingBankCode.
  await enter("Swift Code", "NOBANK00XXX");
  await press("Next");
  expect(await screen.findByText("Invalid Swift ID: NOBANK00XXX")).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Swift Code" }), "a guarantee needs no advising bank").toHaveValue("");
  await press("Next");

  await enter("Guarantee Amount", "75000.50");
  await enter("Effective Date", "1 Jan 2998");
  await enter("Guarantee Expiry Date", "31 Dec 2998");
  // The closure date is one day before the expiry date of 31 Dec 2998, so the step must refuse it.
  await enter("Closure Date", "30 Dec 2998");
  await press("Next");
  expect(await screen.findByText(/Enter a date on or after 31 Dec 2998/)).toBeVisible();
  // Unlimited takes both date fields off the form, and the refused closure date no longer blocks
  // the step. The dates typed earlier must not be sent either: the request is expected to have
  // null for both.
  await pick("Unlimited", "Validity Type");
  await enter("Expiry Condition", "Ends with the delivery");
  await press("Next");

  await choose("Charges Account", "9001");
  // Leaves the instructions. The Next after it tries to leave the conditions with none selected.
  await press("Next");
  await press("Next");
  expect(await screen.findByText("Select at least one guarantee advice to proceed")).toBeVisible();
  // LAW is ticked before CLAIM, yet the request lists CLAIM first: the order doesn't follow the
  // clicks.
  await tick(/Select .*LAW/);
  await tick(/Select .*CLAIM/);
  // The text area is labelled with the ID of its condition. LAW is left as it is, to show that an
  // unedited condition is sent with the product's description.
  await enter("CLAIM", "Claims come in writing");
  await press("Next");
  await userEvent.upload(await screen.findByLabelText("Attach Document"), new File(["%PDF"], "wrong.pdf"));
  await tick("I accept the Terms & Conditions");
  await press("Review");
  expect(await screen.findByText("wrong.pdf")).toBeVisible();
  // Goes back from the review to remove the file, which proves that the form is still filled in
  // and can be reviewed again.
  await press("Back");
  await menu("wrong.pdf", "Remove");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // Removing the file must also delete its uploaded content, not just the row in the list.
  expect(contents.map(({ title }) => title)).not.toContain("wrong.pdf");
  // Compares the whole list of requests, so a second submission would fail the test as well.
  expect(bank.sent("POST bankguarantees")).toEqual([
    expect.objectContaining({
      state: "INITIATED",
      visibility: "PRIVATE",
      advisingBankCode: null,
      validityType: "UNLIMITED",
      expiryDate: null,
      closureDate: null,
      contractAmount: inr(75000.5),
      bankGuaranteeContract: [
        { contractId: "CLAIM", description: "Claims come in writing" },
        { contractId: "LAW", description: "The guarantee is subject to the law of the beneficiary's country" },
      ],
    }),
  ]);

  // Opens the request that was just made in order to approve it, and checks that the details show
  // names and conditions from the form.
  await openNewestRequest();
  expect(await beside("Beneficiary Name")).toContain("Hudson Home Stores");
  expect(screen.getByRole("table", { name: "Contracts Required" })).toHaveTextContent("CLAIM");
  await press("Approve");
  expect(await beside("Status"), "the bank still has to decide").toBe("Under Progress");

  // Lets the sandbox bank process the application so that the guarantee is issued. The first
  // screen is then unmounted, because otherwise the viewer's screen would be rendered beside it
  // and queries could match both.
  bank.moveOn(2);
  cleanup();
  await open("outward-guarantees", { as: "viewer" });
  // The number of the guarantee is assigned by the bank and unknown here, so the row is found by
  // its amount and the button by its own text.
  await press((await rowOf("₹ 75,000.50")).querySelector("button")!.textContent!);
  expect(await screen.findByText("Ends with the delivery")).toBeVisible();
});

test("if the user chooses another product, conditions that it doesn't support are only removed if the user agrees", async () => {
  const condition = (contractId: string) => ({ contractId, description: "As agreed" });
  const form = { bankGuaranteeContract: [condition("CLAIM"), condition("LAW")] };
  // Gives the saved draft two conditions before it is opened. The Financial product supports CLAIM
  // but not LAW, so the question must name LAW alone.
  Object.assign(applications.find((known) => known.form.name === "Port works")!.form, form);
  await open("guarantee-list", { as: "maker" });
  await openTab("Drafts");
  await press("Port works");
  await choose("Product", "Financial");
  expect(await screen.findByText(/These will be removed: LAW\./)).toBeVisible();
  await press("Yes");
  await press("Save As Draft");
  // Waits because saving takes a moment. CLAIM must keep the description "As agreed", which shows
  // that changing the product doesn't reset the texts of the conditions that remain.
  await waitFor(() =>
    expect(applications.find((known) => known.form.name === "Port works")).toMatchObject({
      form: { productId: "OGFN", bankGuaranteeContract: [condition("CLAIM")] },
    }),
  );
});

// Covers both forms in which a date can arrive: 2027-06-22 gets T00:00:00 added, while
// 2027-07-07T00:00:00 already has a time and must not get a second one.
test("the expiry and closure dates of a guarantee are sent with a time", () => {
  const { guarantee } = guaranteeApplication("INR", { expiryDate: "2027-06-22", closureDate: "2027-07-07T00:00:00" });
  expect(guaranteeRecord({ guarantee, account: null })).toMatchObject({
    expiryDate: "2027-06-22T00:00:00",
    closureDate: "2027-07-07T00:00:00",
  });
});

test("a draft can be saved without conditions, but a template can't", async () => {
  await open("guarantee-list", { as: "maker" });
  await openTab("Drafts");
  await press("Port works");
  await press("Save As Draft");
  expect(await screen.findByText(/Port works draft updated successfully\. Do you want to continue/)).toBeVisible();
  // Agrees to continue, so the same form stays open and can be saved again, this time as a
  // template.
  await press("Yes");
  await press("Save As Template");
  expect(await screen.findByText("Select at least one guarantee advice to proceed")).toBeVisible();
  await press("Delete");
  await agree("Delete");
  expect(await screen.findByText("Port works draft deleted successfully.")).toBeVisible();
});

// The first save asks for a name and creates the draft. The second must recognise the draft and
// update it without asking again.
test("saving a draft again updates it, even if the bank hasn't returned its ID", async () => {
  await open("guarantee-list", { as: "maker" });
  await press(/^Initiate/);
  await press("Save As Draft");
  await enter("Draft Name", "Bridge works");
  await press("Save");
  expect(await screen.findByText(/Bridge works draft saved successfully/)).toBeVisible();
  await press("Yes");
  await press("Save As Draft");
  expect(await screen.findByText(/Bridge works draft updated successfully/)).toBeVisible();
  // Filters instead of finding one, because a second draft with the same name is exactly what must
  // not happen.
  const saved = applications.filter(({ form }) => form.name === "Bridge works");
  expect(saved).toHaveLength(1);
  // The ID has to be in the address and in the body. Fields that were left empty are expected as
  // null.
  expect(bank.sent(`PUT bankguarantees/${saved[0]!.id}`)).toMatchObject([
    { bgId: saved[0]!.id, effectiveDate: null, advisingBankCode: null },
  ]);
  // Declining to continue leads back to the start screen.
  await press("No");
  expect(await screen.findByRole("button", { name: "Bridge works" })).toBeVisible(); // in the list of drafts
});

test("a guarantee shows its charges, and documents are added to it after approval", async () => {
  await open("view-bank-guarantee", { as: "maker", params: { id: "1003OGB00072" } });
  // Searches inside the navigation of the details, so that a button with the same name elsewhere
  // on the page isn't pressed.
  const section = async (name: string) =>
    userEvent.click(await within(await screen.findByRole("navigation", { name: "View Guarantee Details" })).findByRole("button", { name }));
  await section("Amendments");
  expect(await screen.findByText("Currently, there are no amendments linked to this guarantee.")).toBeVisible();
  await section("Charges");
  expect(await screen.findByText("₹ 1,250.00")).toBeVisible();
  await section("Attached Documents");
  await userEvent.upload(await screen.findByLabelText("Attach Document"), new File(["%PDF"], "contract.pdf"));
  // Waits until the uploaded file is listed, since submitting earlier could leave it out.
  await screen.findByRole("button", { name: "contract.pdf" });
  await press("Submit");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  expect(await screen.findByRole("button", { name: "contract.pdf" })).toBeVisible();
  await press("Approve");
  // Checks the stored contract itself: after the approval the document must be part of the
  // guarantee, not just of the request.
  await waitFor(() => expect(guarantees[1]!.attachedDocuments).toMatchObject([{ fileName: "contract.pdf" }]));
});

test("a small screen shows either commissions or charges, with the section's name as the heading", async () => {
  // Both getters are replaced before the screen is opened, so that the first rendering already
  // uses the small layout and the two answers don't contradict each other.
  vi.spyOn(device, "small", "get").mockReturnValue(true);
  vi.spyOn(device, "large", "get").mockReturnValue(false);
  const dashboard = await open("view-bank-guarantee", { as: "maker", params: { id: "1003OGB00071" } });
  await press("View Guarantee Details");
  await press("Charges");
  // Commissions come first. Picking Charges must swap the two tables, so each check for one total
  // is paired with a check that the other is gone.
  expect(await screen.findByText("Total Commission")).toBeVisible();
  expect(screen.queryByText("Total Charges")).toBeNull();
  await pick("Charges");
  expect(await screen.findByText("Total Charges")).toBeVisible();
  expect(screen.queryByText("Total Commission")).toBeNull();
  expect(dashboard.headerName).toBe("Charges");
});
