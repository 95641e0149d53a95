/*
 * Tests applications for letters of credit, from the entries in the form to what the bank receives
 * and stores, including drafts, templates and changes of the product, the beneficiary or the
 * currency. Most tests work on the screen as a maker. Those that need special data change the
 * sandbox's records first, because the form reads them when it's opened. The last test needs no
 * screen: it creates applications with letterApplication and checks the records that letterRecord
 * makes of them.
 */
import { inr } from "@sandbox/data/amounts";
import { applications } from "@sandbox/trade/data/applications";
import { letterOfCreditProducts } from "@sandbox/trade/data/products";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { LetterOfCredit, TradeGoods } from "@/records/trade-finance";
import { bank } from "@/test/bank";
import { messageTexts } from "@/test/calls";
import { agree, back, beside, choose, enter, open, openNewestRequest, openTab, pick, press, tick } from "@/test/open";
import { letterApplication, letterRecord } from "./application";

/**
 * Reads the requests at each call, so that waitFor can repeat a check until a request has arrived.
 * Drafts, templates and submitted applications are all sent to this address.
 */
const sent = () => bank.sent("POST letterofcredits") as Record<string, unknown>[];

test("an application for a letter of credit is reviewed, sent back, resubmitted and approved", async () => {
  await open("initiate-lc", { as: "maker" });
  await choose("Customer ID", "Sample Textiles");
  await choose("Branch", "Coimbatore");
  await choose("Product", "Usance");
  await pick("Existing", "Beneficiary Details");
  // Holds back the beneficiary's details, so that the user can type while they're loading. Once
  // released, they have to fill in the address without overwriting the name that was typed in the
  // meantime.
  const release = bank.hold("GET beneficiaries/{id}");
  await choose("Existing Beneficiary", "Thames Cotton");
  await enter("Beneficiary Name", "Thames Cotton Ltd"); // before the bank has responded
  release();
  await waitFor(() => expect(screen.getAllByRole("textbox", { name: "Address" })[0]).toHaveValue("4 Quay Street"));
  expect(screen.getByRole("textbox", { name: "Beneficiary Name" })).toHaveValue("Thames Cotton Ltd");
  await enter("LC Amount", "0.30");
  await enter("Tolerance Above(+)", "10");
  await enter("Date of Expiry", "31 Dec 2999");
  await enter("Place of Expiry", "London");
  await choose("Credit Available By", "Sight");
  await enter("Credit Available With", "HDSNUS33XXX");
  await pick("Confirm", "Confirmation Instruction");
  await choose("Requested Confirmation Party", "Confirming Bank");
  await enter("SWIFT Code", "PARBFRPPXXX");
  await press("Next");

  // The ampersand isn't among the characters that this field accepts. The same goes for the tilde
  // in the description of the goods below.
  await enter("Port of Loading", "Port & Co");
  await press("Next");
  expect(await screen.findByText(/^Invalid Port Of Loading\. This field can accommodate only these characters/)).toBeVisible();
  await enter("Port of Loading", "Port of London");
  await press("Add Goods");
  await choose("Goods", "yarn");
  await enter("Units", "3");
  // Three units at 0.11 make 0.33, which isn't the amount of 0.30, so the step can't be left.
  await enter("Price Per Unit", "0.11");
  await enter("Description of Goods", "~");
  await press("Done");
  expect(await screen.findByText(/^Invalid Description of Goods\. /)).toBeVisible();
  await enter("Description of Goods", "Cotton yarn on cones");
  await press("Done");
  await press("Next");
  expect(await screen.findByText("Total goods amount should be equal to LC Contract Amount")).toBeVisible();
  await press("Edit");
  // Now the total fits. In floating point, 3 * 0.1 is 0.30000000000000004, so this also shows that
  // such a tiny difference doesn't count as a mismatch.
  await enter("Price Per Unit", "0.1");
  await press("Done");
  await press("Next");

  await tick("Commercial Invoice");
  expect(screen.getByRole("textbox", { name: "Original" })).toHaveValue("0"); // until a number is entered
  await press("Next");
  expect(await screen.findByText("Invalid Input")).toBeVisible();
  // The two fields are sent as one text, 2/3.
  await enter("Original", "2");
  await enter("/", "3");
  await press("Select Clause");
  expect(await screen.findByRole("heading", { name: "Commercial Invoice Clauses" })).toBeVisible();
  await tick("Select SIGNED");
  await enter("Clause Description: SIGNED", "Signed by hand");
  await press("Next");

  await choose("Charges Account", "9001");
  await press("Next");
  await userEvent.upload(await screen.findByLabelText("Attach Document"), new File(["%PDF"], "order.pdf"));
  expect(await screen.findByRole("button", { name: "order.pdf" })).toBeVisible();
  // The terms aren't accepted yet, so this only brings up the message. The file that was uploaded
  // stays attached.
  await press("Review");
  expect(await screen.findByText("You must accept the terms and conditions to initiate letter of credit")).toBeVisible();
  await tick("I accept the Terms & Conditions");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // The beneficiary's bank was never typed in; it comes with the chosen beneficiary. The exposure
  // is the amount plus the tolerance: 0.30 and 10% of it make 0.33. The confirming bank was
  // entered by its code, so an application has no further details of it, unlike an amendment.
  expect(sent()).toEqual([
    expect.objectContaining({
      state: "INITIATED",
      visibility: "PRIVATE",
      swiftId: "THMSGB2LXXX",
      confirmingBankCode: "PARBFRPPXXX",
      advisingThroughBankCode: null,
      requestedConfirmationPartyDetails: null,
      exposure: inr(0.33),
      goods: [{ code: "YARN", description: "Cotton yarn on cones", noOfUnits: 3, pricePerUnit: 0.1 }],
      document: [
        {
          id: "INV",
          name: "Commercial Invoice",
          docType: "INVOICE",
          originals: "2/3",
          copies: 0,
          clause: [{ id: "INV2", name: "SIGNED", description: "Signed by hand" }],
        },
      ],
    }),
  ]);
  // This member has to be absent altogether, which a check for null wouldn't show.
  expect(sent()[0]).not.toHaveProperty("revolvingDetails");

  await openNewestRequest();
  expect(await beside("Beneficiary Name")).toContain("Thames Cotton Ltd");
  expect(screen.getByText("Signed by hand")).toBeVisible();
  const goods = within(screen.getByRole("table", { name: "Goods" }));
  await waitFor(() => expect(goods.getAllByText("Cotton yarn on cones")).toHaveLength(2)); // as the kind of goods and as their description
  expect(within(screen.getByRole("table", { name: "Attached Documents" })).getByRole("button", { name: "order.pdf" })).toBeVisible();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");

  await openNewestRequest("maker");
  await press("Edit");
  expect(await screen.findByRole("textbox", { name: "SWIFT Code" })).toHaveValue("PARBFRPPXXX");
  await enter("Place of Expiry", "Paris");
  // The terms have to be accepted again for the resubmission, so the first press doesn't reach the
  // review yet.
  await press("Review");
  await tick("I accept the Terms & Conditions");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  await screen.findByText("Signed by hand");
  await press("Approve");
  expect(await beside("Status"), "the bank still has to decide").toBe("Under Progress");
  // The place of expiry is the new one, while the document's originals, which nobody touched after
  // the request was sent back, are still 2/3.
  expect(applications.at(-1)).toMatchObject({ status: "SUBMITTED", form: { expiryPlace: "Paris", document: [{ originals: "2/3" }] } });
});

test("a newly entered beneficiary doesn't keep the address and the bank of the one that was chosen before", async () => {
  await open("initiate-lc", { as: "maker" });
  await pick("Existing", "Beneficiary Details");
  await choose("Existing Beneficiary", "Thames Cotton");
  // Keeps the first of several address fields, which is the beneficiary's. The same element is
  // checked again after the switch to a new beneficiary.
  const [address] = await screen.findAllByRole("textbox", { name: "Address" });
  await waitFor(() => expect(address).toHaveValue("4 Quay Street"));
  await enter("Beneficiary Name", "Thames Wool");
  await pick("New", "Beneficiary Details");
  // The typed name survives the switch, but the address doesn't. The bank has no visible check
  // here, so it's verified in the saved draft, where swiftId has to be null.
  expect(address).toHaveValue("");
  await press("Save As Draft");
  await enter("Draft Name", "Wool");
  await press("Save");
  await waitFor(() => expect(sent()).toMatchObject([{ counterPartyName: "Thames Wool", swiftId: null }]));
});

test("if the user types over a beneficiary's name and address, its bank is removed, even after the review was opened", async () => {
  await open("lc-nav-bar", { as: "maker" });
  await press("Cotton from London");
  await enter("Beneficiary Name", "Indus Fibres");
  // Adds to the stored address instead of replacing it. Together with the new name, this is enough
  // to count as another beneficiary.
  await userEvent.type(screen.getAllByRole("textbox", { name: "Address" })[0]!, ", Karachi");
  expect(
    await screen.findByText("You've entered another beneficiary, so we removed Thames Cotton Traders's bank (THMSGB2LXXX)."),
  ).toBeVisible();
  await pick("Existing", "Beneficiary Details");
  await choose("Existing Beneficiary", "Scheldt");
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Beneficiary Name" })).toHaveValue("Scheldt Machines"));
  await press(/Attachments/);
  await tick("I accept the Terms & Conditions");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" });
  // Returns from the review to the entries made before. The form still has to know which
  // beneficiary was chosen, or it couldn't notice the change below.
  await back();
  await press(/Letter of Credit Details/);
  // A small change of the name alone keeps the bank. It's only removed further down, once both the
  // name and the address have been changed.
  await enter("Beneficiary Name", "Scheldt Machines Ltd");
  expect(screen.getByRole("textbox", { name: "Advising Bank SWIFT ID", hidden: true })).toHaveValue("ANTWBEBBXXX");
  await enter("Beneficiary Name", "Nile Fibres");
  await userEvent.type(screen.getAllByRole("textbox", { name: "Address" })[0]!, ", Singapore");
  expect(await screen.findByText("You've entered another beneficiary, so we removed Scheldt Machines's bank (ANTWBEBBXXX).")).toBeVisible();
  expect(screen.getByRole("combobox", { name: "Existing Beneficiary" })).toHaveValue("");
  await press("Review");
  await press("Proceed");
  await waitFor(() => expect(sent()).toMatchObject([{ counterPartyName: "Nile Fibres", swiftId: null }]));
});

test("if the user chooses another product, the goods are kept, and nothing is removed without a question", async () => {
  // Matches goods of this kind for which neither units nor a price has been entered.
  const goods = (code: string) => expect.objectContaining({ code, noOfUnits: null, pricePerUnit: null });
  // The first save asks for a name and then goes on with the form. Later, something has been sent
  // and the draft has its name, so the only question left is whether to continue, and the answer
  // is no.
  const save = async () => {
    await press("Save As Draft");
    if (sent().length) return press("No");
    await enter("Draft Name", "Bales");
    await press("Save");
    return press("Yes");
  };
  await open("initiate-lc", { as: "maker" });
  await choose("Product", "Sight");
  await press(/Shipment Details/);
  await choose("Goods", "bales");
  await press(/Documents/);
  await tick("Commercial Invoice");
  await tick("Packing List");
  await press(/Letter of Credit Details/);
  // Usance doesn't offer the packing list, so the user is asked before it's removed. After a no,
  // the product has to be the previous one again, and after a yes, only the invoice remains.
  await choose("Product", "Usance");
  expect(await screen.findByText(/These will be removed: Packing List\./)).toBeVisible();
  await press("No");
  expect(screen.getByRole("combobox", { name: "Product" })).toHaveValue("Import LC Sight");
  await choose("Product", "Usance");
  await press("Yes");
  await save();
  expect(sent()).toMatchObject([{ productId: "ILUN", goods: [goods("COTTON")], document: [{ name: "Commercial Invoice" }] }]);
  // This product supports several kinds of goods, so they're only in the list and the shipment has
  // no code. With Sight, which supports a single kind, the code is in both places, as the last
  // check of this test shows.
  expect(sent()).toMatchObject([{ shipmentDetails: { goodsCode: null } }]);

  await choose("Product", "Sight"); // supports all of them
  await save();
  expect(applications.at(-1)).toMatchObject({ form: { goods: [{ code: "COTTON" }], shipmentDetails: { goodsCode: "COTTON" } } });
});

test("if a product only supports one kind of goods, the first of several is kept", async () => {
  await open("lc-nav-bar", { as: "maker" });
  await press("Machines");
  await choose("Product", "Sight");
  // The looms come first in the template, so the dyes are the ones to go.
  expect(await screen.findByText(/These will be removed: Reactive dyes in drums\./)).toBeVisible();
  await press("Yes");
  await press("Save As Draft");
  await enter("Draft Name", "One loom");
  await press("Save");
  // The units are gone as well, since they're sent as null for a product with a single kind of
  // goods.
  await waitFor(() =>
    expect(sent()).toMatchObject([{ goods: [{ code: "LOOMS", noOfUnits: null }], shipmentDetails: { goodsCode: "LOOMS" } }]),
  );
  await press("No");
  expect(await screen.findByRole("button", { name: "One loom" })).toBeVisible(); // in the list of drafts
});

test("a document that the product no longer offers stays in a draft, and can be removed", async () => {
  // Takes the document out of the product's offer before the form loads it, while the stored draft
  // still contains it.
  const [sight] = letterOfCreditProducts;
  sight!.documents = sight!.documents!.filter(({ name }) => name !== "Bill of Lading");
  await open("lc-nav-bar", { as: "maker" });
  await press("Cotton from London");
  await press(/Documents/);
  // The document stays ticked and its clauses can still be opened, so nothing is lost unnoticed.
  // Once unticked, it disappears from the list, because the product gives no reason to show it.
  expect(await screen.findByRole("checkbox", { name: "Bill of Lading (no longer offered)" })).toBeChecked();
  await press("Clauses (1)");
  expect(await screen.findByText("FREIGHT")).toBeVisible();
  await tick("Bill of Lading (no longer offered)");
  expect(screen.queryByText(/Bill of Lading/)).toBeNull();
});

test("if a draft's applicant is no longer linked to the company, another one has to be chosen, without an error message", async () => {
  const { form } = applications.find(({ form }) => form.name === "Cotton from London")!;
  // Replaces the draft's applicant by one that isn't linked to the company.
  form.partyId = { value: "000922", displayValue: "000922" };
  await open("lc-nav-bar", { as: "maker" });
  await press("Cotton from London");
  // Waits until the form has asked for this applicant. Before that, an empty field would prove
  // nothing, and an error message might still be on its way.
  await waitFor(() =>
    expect(bank.calls.map(({ address }) => address)).toContainEqual(expect.stringContaining("me/party/relations/000922")),
  );
  expect(await screen.findByRole("combobox", { name: "Customer ID" })).toHaveValue("");
  expect(messageTexts()).toEqual([]);
});

test("bills of exchange follow a change of the bank with which the credit is available, unless they name another one", async () => {
  // Creates a bill of exchange that is drawn on the given bank. The tenor is a number of days.
  const drawnOn = (draweeBankId: string, tenor = 0) => ({
    id: 1,
    amount: inr(5),
    draftName: "",
    draweeBankId,
    otherInformation: null,
    tenor,
  });
  // The first bill names the bank with which the credit is available, and the second one a
  // different bank. Only the first may follow to PARBFRPPXXX when that bank changes.
  Object.assign(applications.find(({ form }) => form.name === "Cotton from London")!.form, {
    draftsRequired: true,
    billingDrafts: [drawnOn("THMSGB2LXXX"), drawnOn("HDSNUS33XXX", 60)],
  });
  await open("lc-nav-bar", { as: "maker" });
  await press("Cotton from London");
  await enter("Credit Available With", "PARBFRPPXXX");
  await press("Save As Draft");
  await enter("Draft Name", "Seine");
  await press("Save");
  await waitFor(() =>
    expect(sent()).toMatchObject([{ billingDrafts: [{ draweeBankId: "PARBFRPPXXX" }, { draweeBankId: "HDSNUS33XXX" }] }]),
  );
  await press("Yes");
  await enter("Date of Expiry", "1 May 2027"); // before the second one is due
  // Leaves the step and comes back to it, after which the message about the second bill with its
  // 60 days is shown.
  await press(/Attachments/);
  await press(/Letter of Credit Details/);
  expect(await screen.findByText("Please enter number of days lesser than when LC maturity is due")).toBeVisible();
});

test("a change of currency clears the amounts of drafts and the prices of goods", async () => {
  await open("lc-nav-bar", { as: "maker" });
  await press("Machines");
  await pick("Yes", "Drafts");
  await enter("Draft Amount", "70000"); // this draft isn't in the list yet
  // The amounts aren't converted. They're cleared, even in the draft that is still being entered,
  // as a figure in the old currency would be wrong in the new one.
  await userEvent.selectOptions(await screen.findByRole("combobox", { name: "Currency" }), "USD");
  expect(screen.getByRole("textbox", { name: "Draft Amount" })).toHaveValue("");
  await pick("No", "Drafts");
  expect(await screen.findByText("The currency has changed. Please re-enter the other amounts in USD.")).toBeVisible();
  await press("Save As Draft");
  await enter("Draft Name", "Dollars");
  await press("Save");
  const unpriced = { pricePerUnit: null };
  // Both kinds of goods are still there, but without their prices.
  await waitFor(() => expect(sent()).toMatchObject([{ amount: { currency: "USD" }, goods: [unpriced, unpriced] }]));
});

test("an incomplete draft can be updated and deleted, but unknown bank codes aren't saved", async () => {
  await open("lc-nav-bar", { as: "maker" });
  await openTab("Drafts");
  await press("Cotton for winter");
  await enter("Credit Available With", "NOBANK00XXX");
  await press("Save As Draft");
  expect(await screen.findByText("Invalid Swift ID: NOBANK00XXX")).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Credit Available With" })).toHaveValue("");
  // The code is looked up twice, and each call to fail covers one request, so two are needed. The
  // loop's texts only tell which is which.
  for (const _ of ["where it is entered", "where it is saved"]) bank.fail("GET financialInstitution/bicCodeDetails/NOBANK11XXX", 400);
  await enter("Credit Available With", "NOBANK11XXX");
  await press("Save As Draft");
  expect(await screen.findByText("Invalid Swift ID: NOBANK11XXX")).toBeVisible();
  await enter("Credit Available With", "parbfrppxxx");
  await press(/Instructions/);
  await choose("Charges Account", "9002");
  await press(/Documents/);
  // Unticking and ticking again would move the invoice behind the bill of lading if the documents
  // were kept in the order of selection. The check below expects the product's order, and likewise
  // for the clauses, where ONBOARD is added last but comes first.
  for (const _ of ["off", "on"]) await tick("Commercial Invoice");
  await press("Clauses (1)");
  await tick("Select ONBOARD");
  await press("Save As Draft");
  expect(await screen.findByText(/Cotton for winter draft updated successfully\. Do you want to continue/)).toBeVisible();
  const draft = applications.find(({ form }) => form.name === "Cotton for winter");
  const lading = { name: "Bill of Lading", clause: [{ name: "ONBOARD" }, { name: "FREIGHT" }] };
  expect(draft).toMatchObject({ form: { document: [{ name: "Commercial Invoice" }, lading] } }); // in the product's order
  await press("No");

  await press("Cotton for winter");
  expect(await screen.findByRole("textbox", { name: "Credit Available With" })).toHaveValue("PARBFRPPXXX");
  await press(/Instructions/);
  // The accounts are loaded separately, so the field may show its stored value only after a while.
  await waitFor(() => expect(screen.getByRole<HTMLInputElement>("combobox", { name: "Charges Account" }).value).toContain("9002"));
  await choose("Charges Account", "9001");
  // The account has just been changed, so going back has to ask first. The answer no leaves the
  // form open for the next steps.
  await userEvent.click(screen.getAllByRole("button", { name: "Back" })[0]!);
  expect(await screen.findByText("Are you sure you want to cancel the operation?")).toBeVisible();
  await press("No");
  // Lets the first attempt to delete fail. The form has to stay open with the draft, so that the
  // second attempt can succeed.
  bank.fail(`DELETE letterofcredits/${draft!.form.id}`);
  await press("Delete");
  expect(await screen.findByText("Are you sure you want to delete this Draft?")).toBeVisible();
  await agree("Delete");
  await waitFor(() => expect(messageTexts()).toContain("The bank can't respond right now."));
  expect(screen.queryByText("Cotton for winter draft deleted successfully.")).toBeNull(); // the draft still exists
  await press("Delete");
  await agree("Delete");
  expect(await screen.findByText("Cotton for winter draft deleted successfully.")).toBeVisible();
  expect(await screen.findByText("You have no saved drafts.")).toBeVisible();
});

test("a draft that was changed in another window isn't overwritten, and the entries can be saved as a new one", async () => {
  await open("lc-nav-bar", { as: "maker" });
  await openTab("Drafts");
  await press("Cotton for winter");
  await enter("Place of Expiry", "Paris");
  await press("Save As Draft");
  await press("Yes"); // continues with the form
  const draft = applications.find(({ form }) => form.name === "Cotton for winter")!;
  // Changes the stored draft behind the form's back, as another window would. The form still has
  // the state of its own last save.
  Object.assign(draft.form, { expiryPlace: "Lyon" });
  await enter("Place of Expiry", "Nice");
  // The first attempt is refused and only explains what happened. The second asks for a name and
  // creates a separate draft, so neither version is lost.
  await press("Save As Draft");
  expect(await screen.findByText(/^This has changed .* To save your entries separately, select “Save As Draft” again\.$/)).toBeVisible();
  await press("Save As Draft");
  await enter("Draft Name", "Cotton for spring");
  await press("Save");
  expect(await screen.findByText(/Cotton for spring draft saved successfully/)).toBeVisible();
  // Collects the places of both drafts whose names begin alike, and skips all other applications
  // with an empty list. Lyon shows that the changed draft wasn't overwritten.
  const places = applications.flatMap(({ form }) => (/^Cotton for/.test(form.name ?? "") ? [(form as LetterOfCredit).expiryPlace] : []));
  expect(places).toEqual(["Lyon", "Nice"]);
});

test("another user's template can be used, but not deleted, and is saved under a new name once all entries are valid", async () => {
  await open("lc-nav-bar", { as: "maker" });
  await press("Machines");
  expect(await screen.findByRole("textbox", { name: "Beneficiary Name" })).toHaveValue("Scheldt Machines");
  expect(screen.queryByRole("button", { name: "Delete" })).toBeNull();
  // One rupee more than the goods add up to. A draft may be saved in such a state, but a template
  // may not.
  await enter("LC Amount", "2400001");
  await press("Save As Template");
  expect(await screen.findByText("Total goods amount should be equal to LC Contract Amount")).toBeVisible();
  await press(/Letter of Credit Details/);
  await enter("LC Amount", "2400000");
  await press("Save As Template");
  // The name is still empty, so this only brings up the message.
  await press("Save");
  expect(await screen.findByText("Enter valid template name")).toBeVisible();
  await enter("Template Name", "Looms");
  await press("Save");
  expect(await screen.findByText(/Looms template saved successfully/)).toBeVisible();
  await press("Yes");
  // The user didn't own the template that was opened, so a new one is created, private and under
  // its own name. The inner matchers only ask for one document with these values and allow others
  // beside it.
  expect(sent()).toEqual([
    expect.objectContaining({
      state: "TEMPLATE",
      name: "Looms",
      visibility: "PRIVATE",
      // The stored values are kept, although the user hasn't opened that stage.
      document: expect.arrayContaining([
        expect.objectContaining({
          originals: "3/3",
          clause: [expect.objectContaining({ description: "Marked freight prepaid at London" })],
        }),
      ]),
    }),
  ]);

  // The form now belongs to the user's own template, so saving updates it instead of asking for a
  // name again.
  await press("Save As Template");
  expect(await screen.findByText("This will update the Template already saved.")).toBeVisible();
});

test("if the latest shipment date of a template has passed, the user has to correct it", async () => {
  // Moves the time on before the template is opened, so that its latest shipment date lies in the
  // past.
  bank.moveOn(20);
  await open("lc-nav-bar", { as: "maker" });
  await press("Machines");
  // One press is enough to get to the shipment, the only stage that still needs a correction.
  await press("Next"); // all other stages are done
  expect(await screen.findByRole("textbox", { name: "Latest Shipment Date" })).toBeVisible();
  await press("Review");
  expect(await screen.findByText(/^Enter a date/)).toBeVisible();
});

test("only values that apply to the current choices are sent", () => {
  // Fills in more than a case may send: an earlier advising bank, a bill of exchange, and both a
  // code and a name for the bank. Each case then shows which of these letterRecord lets through
  // for the given choices. The draft is declared further down, which works because this function
  // isn't called before the loop.
  const chosen = (changes: object) => {
    const application = letterApplication("USD", { advisingThroughBankCode: "OLDBANK0XXX", billingDrafts: [{ ...draft }] });
    Object.assign(application.lc, changes);
    application.party.code = "PARBFRPPXXX";
    application.party.named.name = "Seine Bank";
    return letterRecord(application);
  };
  const draft = { id: 1, amount: inr(5), draftName: "", draweeBankId: "", otherInformation: null, tenor: 0 };
  // The three places where a bank could appear. Cases start from this and override the one that
  // they expect to be filled.
  const none = { advisingThroughBankCode: null, confirmingBankCode: null, requestedConfirmationPartyDetails: null };
  // The same code ends up in confirmingBankCode for COB, in advisingThroughBankCode for ATB and in
  // neither for ABK. Without an instruction to confirm, even the party is dropped. The bill was
  // created in rupees but is sent in the application's currency. The exposure is rounded to the
  // currency's decimals: 100 dollars and 12.5% make 112.5, while 101 yen make 113.625, which is
  // sent as 114.
  const cases: [changes: object, sent: object][] = [
    [{ requestedConfirmationParty: "COB" }, { ...none, requestedConfirmationParty: null }],
    [{ confirmationInstruction: "CONFIRM", requestedConfirmationParty: "ABK" }, none],
    [
      { confirmationInstruction: "CONFIRM", requestedConfirmationParty: "ATB" },
      { ...none, advisingThroughBankCode: "PARBFRPPXXX" },
    ],
    [
      { confirmationInstruction: "MAYADD", requestedConfirmationParty: "COB" },
      { ...none, confirmingBankCode: "PARBFRPPXXX" },
    ],
    // Missing bank codes are sent as null, not as empty texts.
    [{}, { swiftId: null, availableWith: null }],
    [{ draftsRequired: true }, { billingDrafts: [{ ...draft, amount: { amount: 5, currency: "USD" } }] }],
    [
      { draftsRequired: false, revolving: "false" },
      { billingDrafts: [], revolvingDetails: undefined },
    ],
    [{ chargesBorneBy: "BYCOUNTERPARTY", chargingAccountId: { value: "1" } }, { chargingAccountId: null }],
    [{ amount: { amount: 100, currency: "USD" }, toleranceAbove: 12.5 }, { exposure: { amount: 112.5, currency: "USD" } }],
    [{ amount: { amount: 101, currency: "JPY" }, toleranceAbove: 12.5 }, { exposure: { amount: 114, currency: "JPY" } }],
  ];
  for (const [changes, sent] of cases) expect(chosen(changes)).toMatchObject(sent);

  // The bank may return a single kind of goods only in the list, not with the shipment.
  const goods = [{ code: "YARN", description: "On cones", noOfUnits: null, pricePerUnit: null }];
  // This product supports a single kind of goods. The list has to be the same as before although
  // the application was created without a code in the shipment.
  const single = letterApplication("USD", { goods });
  single.product.value = { id: "ILSN", name: "", multiGoodsSupported: false, documents: [] };
  expect(letterRecord(single).goods).toEqual(goods);
  // The bank omits empty values of the goods.
  const saved = letterApplication("USD", { goods: [{ code: "YARN", description: "On cones" } as TradeGoods] });
  expect(letterRecord(saved).goods).toEqual(goods);
  // If the market asks for licenses, goods that the user hasn't opened are sent as not licensed.
  const licensed = letterApplication("USD", { goods });
  // Without this call, the goods are sent without the two members for licenses, as the checks
  // above show.
  licensed.askForLicenses(true);
  expect(letterRecord(licensed).goods).toEqual([{ ...goods[0], underLicense: false, licenseDetailsDTOs: null }]);

  const byName = letterApplication("USD", { confirmationInstruction: "CONFIRM", requestedConfirmationParty: "COB" });
  // The bank is now described by its name and address, so the code that is left over isn't sent.
  // The details are sent even though the name is still empty.
  Object.assign(byName.party, { by: "BANKADDRESS", code: "PARBFRPPXXX" });
  expect(letterRecord(byName)).toMatchObject({ confirmingBankCode: null, requestedConfirmationPartyDetails: { name: "" } });
});
