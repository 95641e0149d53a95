/*
 * Runs the payee screens against a simulated bank: forms, review, confirmation, approval, deletion
 * and limits. Tests act through visible labels, then look at the page, at the requests that were
 * sent, or at the stored `payees` and `payeeGroups`. Some change the stored data first, which has
 * to happen before the screen reads it. Where an approval is involved, the test goes on with the
 * newest request as another user.
 */
import { inr } from "@sandbox/data/amounts";
import { parties } from "@sandbox/data/parties";
import { payeeGroups, payees } from "@sandbox/payments/data/payees";
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank, send } from "@/test/bank";
import { agree, back, beside, choose, enter, giveCode, menu, open, openNewestRequest, pick, press, rowOf, type } from "@/test/open";

/** Fills in the form for a beneficiary with an account at another bank. */
async function domestic(account = "330011990011") {
  // Leaves the form filled in but neither validated nor saved, so that each test can choose its
  // next step. Both account fields get the same number.
  await pick("Other Bank");
  await enter("Beneficiary Name", "Ring Spinners");
  await enter("Beneficiary Short Name", "Spinners");
  await type("Account Number", account);
  await type("Confirm Account Number", account);
  await choose("Beneficiary Account Type", "Savings");
  await choose("Pay Via", "NEFT");
  await enter("IFSC Code", "HARB0000303");
}

test("a beneficiary at another bank has to be validated before it's saved, and can be paid once it's confirmed", async () => {
  await open("bank-account-payee");
  await domestic();
  await press("Save");
  expect(await screen.findByText("Please validate the beneficiary before saving.")).toBeVisible();
  // The empty list shows that the form itself stopped the save, before the bank heard of it.
  expect(bank.sent("POST payments/payeeGroup")).toEqual([]);
  await press("Okay");
  await type("Beneficiary Name", "{Enter}"); // starts the next step, which is “Validate”
  expect(await screen.findByText("Beneficiary Validated Successfully")).toBeVisible();
  await press("Okay");
  // Set up after the validation, so that the next save meets it. It holds for one request: the
  // same save succeeds further down.
  bank.fail("POST payments/payeeGroup", 400, "Not now.");
  await press("Save");
  expect(await screen.findByText("Not now.")).toBeVisible();
  expect(screen.getByLabelText("Account Number"), "what was entered stays").toHaveValue("330011990011");
  await press("Save");
  await screen.findByRole("button", { name: "Proceed" });
  // Only the IFSC code was entered, so the bank's name, city and country must have been looked up
  // by it.
  expect(screen.getByText(/^Harbour Bank\s+Kochi\s+India$/)).toBeVisible();
  // The name of the account type may arrive after the row itself, so the check is repeated until
  // it's there.
  await waitFor(async () => expect(await beside("Beneficiary Account Type")).toContain("Savings Account"));
  await press("Proceed");
  expect(await screen.findByText("Beneficiary added successfully.")).toBeVisible();
  expect(screen.getByRole("button", { name: "Pay Now" })).toBeVisible();
  // The refused save may have left a request of its own, hence the last one. The group is named
  // after the short name, not the full one.
  expect(bank.sent("POST payments/payeeGroup").at(-1)).toEqual({ name: "Spinners", contentId: "" });
});

test("the review of an international demand draft's beneficiary shows the country and city where drafts are payable", async () => {
  await open("demand-draft-payee");
  await pick("International");
  await enter("Draft Favouring", "Jonas Berg");
  await enter("Beneficiary Short Name", "Jonas");
  await choose("Draft Payable at Country", "Belgium");
  await enter("Draft Payable at City", "Ghent");
  await pick("My Address");
  await press("Review");
  await screen.findByRole("button", { name: "Proceed" }); // the form has the same labels
  // `draftRows` hands over the country together with the list of countries, and this checks that
  // the reader gets to see the name.
  expect(await beside("Draft Payable at Country")).toContain("Belgium");
  expect(await beside("Draft Payable at City")).toContain("Ghent");
});

// Both stored modes have to select "My Address", and saving writes `MAI` in either case. An
// address stored as `ACC` therefore changes its mode even though only the short name was edited.
test.each(["MAI", "ACC"])("a change keeps the customer's own address for a beneficiary's drafts, which was stored as %s", async (mode) => {
  const payee = payees.find(({ id }) => id === "7032")!;
  // `payee` is the bank's own object, not a copy, so this prepares what the form will read, and
  // the last line can look at the same object for the result.
  payee.delivery = { mode, address: parties.asha.addresses![0]!.postalAddress };
  await open("demand-draft-payee", { params: { payee: { groupId: "703", payeeId: "7032", payeeType: "DEMANDDRAFT" } } });
  expect(await screen.findByRole("radio", { name: "My Address" })).toBeChecked();
  await enter("Beneficiary Short Name", "Jewellers");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Beneficiary Updated Successfully");
  expect(payee).toMatchObject({ nickName: "Jewellers", delivery: { mode: "MAI" } });
});

test("the form keeps its entries after the short name was refused, but is emptied after another refusal", async () => {
  await open("bank-account-payee");
  await domestic();
  await enter("Beneficiary Short Name", "Nila Kapoor"); // already in use
  await press("Validate");
  await press("Okay");
  await press("Save");
  expect(await screen.findByText("You already have a beneficiary with this name.")).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Beneficiary Name" })).toHaveValue("Ring Spinners");
  await enter("Beneficiary Short Name", "Spinners");
  // Kept for two purposes: other requests still go to the simulated bank through it, and it's put
  // back afterwards.
  const answering = globalThis.fetch;
  // Only an address that ends in `payees/domestic` is refused, with a code other than the one for
  // a name in use. The request that creates the group goes through as usual.
  globalThis.fetch = async (...call) =>
    /payees\/domestic$/.test(String(call[0])) ? new Response('{"message":{"code":"PERN_PY_0099"}}', { status: 400 }) : answering(...call);
  await press("Save");
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Beneficiary Name" })).toHaveValue(""));
  globalThis.fetch = answering;
  expect(screen.getByLabelText("Confirm Account Number")).toHaveValue("");
  // The group's own request wasn't intercepted, so this makes sure that no empty group stays
  // behind when its payee is refused.
  expect(payeeGroups.some(({ name }) => name === "Spinners")).toBe(false);
});

test("going back from the review removes the new beneficiary, and changed details have to be validated again", async () => {
  const dashboard = await open("bank-account-payee");
  await domestic();
  await press("Validate");
  await press("Okay");
  await press("Save");
  await screen.findByRole("button", { name: "Proceed" });
  await back();
  expect(await screen.findByRole("textbox", { name: "Beneficiary Name" })).toHaveValue("Ring Spinners");
  // The payee is withdrawn in the background while the form is already back, so its removal has to
  // be waited for.
  await waitFor(() => expect(payeeGroups.some(({ name }) => name === "Spinners")).toBe(false));
  // A step forward mustn't bring back the review of a payee that is gone: the "Save" pressed next
  // belongs to the form. No new validation is needed, since the details are still those that were
  // validated.
  history.forward();
  await press("Save");
  await screen.findByRole("button", { name: "Proceed" });
  // This time the review is left for a further screen. Going back from there has to skip the
  // review and end at the form.
  await act(() => dashboard.loadComponent("session-summary")); // another screen in between
  history.back();
  expect(await screen.findByRole("textbox", { name: "Beneficiary Name" })).toHaveValue("Ring Spinners");
  // The name is one of the validated details, so changing it makes the earlier validation void,
  // and the save is refused as it was without one.
  await enter("Beneficiary Name", "Ring Weavers");
  await press("Save");
  expect(await screen.findByText("Please validate the beneficiary before saving.")).toBeVisible();
});

// Each row gives the end of the title, the user, and whether the payee is confirmed in the end.
// The user `careful` confirms with a second factor, while `retail` is asked for a verification
// code.
test.each([
  ["is added with the verification code", "retail", true],
  ["is added with the second factor", "careful", true],
  ["is removed if the user cancels", "retail", false],
])("if the user leaves the review too soon, the next screen asks for the code, and the beneficiary %s", async (_, as, isAdded) => {
  const dashboard = await open("bank-account-payee", { as });
  await pick("IMPS MMID");
  await enter("Beneficiary Name", "Nila Kapoor");
  await enter("Beneficiary Short Name", "Nila mobile");
  for (const [label, value] of Object.entries({ "Mobile Number": "9800000613", MMID: "9100613" })) {
    await type(label, value);
    // The second field of each pair is labelled "Confirm" or "Retype", so the pattern accepts
    // both.
    await userEvent.type(screen.getByLabelText(new RegExp(`(Confirm|Retype) ${label}`)), value);
  }
  await press("Save");
  await screen.findByRole("button", { name: "Proceed" });
  // A function, because the entry has to be looked up anew each time: its status changes, and
  // after a cancellation it's gone.
  const stored = () => payees.find(({ nickName }) => nickName === "Nila mobile");
  // Holds back the bank's answer to the confirmation, so that the user can leave the review in the
  // meantime. This has to be set up before "Proceed" is pressed, and it's possible only now,
  // because the save has just given the payee its ids.
  const release = bank.hold(`PATCH payments/payeeGroup/${stored()!.groupId}/payees/domestic/${stored()!.id}`);
  await press("Proceed");
  await act(() => dashboard.loadNamed("favorites"));
  release();
  if (as === "careful") await giveCode();
  else {
    await screen.findByLabelText("Verification Code");
    // Leaving the review hasn't removed the payee: the withdrawal waits until the confirmation has
    // ended, and that still needs the code.
    expect(stored()).toMatchObject({ status: "INI" });
    if (isAdded) await type("Verification Code", `${bank.codes[0]!.code}{Enter}`);
    else await agree("Cancel");
  }
  if (isAdded) {
    expect(await screen.findByText(/Beneficiary added successfully/)).toBeVisible();
    expect(stored()).toMatchObject({ status: "ACT" });
  } else {
    expect(await screen.findByText("You didn't confirm, so nothing has changed.")).toBeVisible();
    // The removal starts once the cancelled confirmation has ended and doesn't hold up the page,
    // so the message can be there first.
    await waitFor(() => expect(stored()).toBeUndefined());
  }
  // The code was asked for on top of the favourites, and answering it must not lead the user away
  // from them.
  expect(screen.getByRole("heading", { name: "Favourites" })).toBeVisible();
});

/** Has the bank ask for a verification code before it confirms a beneficiary. */
function askForCode(): void {
  // Takes the `fetch` in place at this moment, so that the stub can pass requests on without
  // calling itself.
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", (address: string, init: RequestInit = {}) => {
    // The confirmation takes two requests. The first is a PATCH to the payee, which is answered
    // with `tokenAvailable` and doesn't reach the bank. The second goes to the same address plus
    // "/authentication"; it's sent on without that ending, as the PATCH that the bank expects.
    // This check comes first, as the other condition could otherwise answer the second request
    // with a demand for a code again.
    if (address.endsWith("/authentication")) return fetch(address.replace("/authentication", ""), { ...init, method: "PATCH" });
    return init.method === "PATCH" && address.includes("/payees/") ? Response.json({ tokenAvailable: true }) : fetch(address, init);
  });
}

// The approver has to find the same details whether the maker's confirmation went through at once
// or took a code in between.
test.each([
  ["", false],
  [", and was confirmed by a code", true],
])("an approver sees the details of a maker's beneficiary who is paid by mobile number%s", async (_, byCode) => {
  await open("bank-account-payee", { as: "maker" });
  if (byCode) askForCode();
  await pick("IMPS MMID");
  await enter("Beneficiary Name", "Nila Kapoor");
  await enter("Beneficiary Short Name", "Nila mobile");
  for (const [label, value] of Object.entries({ "Mobile Number": "9800000613", MMID: "9100613" })) {
    await type(label, value);
    await userEvent.type(screen.getByLabelText(new RegExp(`(Confirm|Retype) ${label}`)), value);
  }
  expect(screen.queryByRole("button", { name: "Validate" }), "only accounts can be validated").toBeNull();
  await press("Save");
  await press("Proceed");
  // The code is made up, unlike the one from `bank.codes` in the test before, because the stub
  // asks for it and not the bank.
  if (byCode) await type("Verification Code", "123456{Enter}");
  expect(await screen.findByText("Your request has been initiated successfully.")).toBeVisible();
  expect(screen.getByText("Pending Approval")).toBeVisible();
  // The review offers links such as "Pay Now" once an answer is completed, and this request still
  // waits for approval.
  expect(screen.queryByRole("button", { name: "Pay Now" })).toBeNull();
  // Takes the maker's page out of the document, so that the following queries find the approver's
  // page alone.
  cleanup();
  await open("beneficiary", { as: "approver" });
  // The list already shows the payee to the approver, although the request hasn't been approved
  // yet.
  expect(await rowOf("Nila mobile")).toHaveTextContent(/Nila Kapoor.*9800000613/);
  await openNewestRequest();
  expect(await screen.findByText("9800000613")).toBeVisible();
  expect(screen.getByText("9100613")).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("You have successfully approved the transaction")).toBeVisible();
});

test.each(["viewer", "approver"])("%s, who can't make requests, isn't offered to add a beneficiary", async (as) => {
  await open("payments-payee-list", { as });
  // Waits for a payee first, because a missing button would prove nothing while the page is still
  // loading.
  expect(await screen.findByText("Cotton Mills")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Add New" })).toBeNull();
});

test("the list groups all ways to pay a person, can be searched for each of them, and a deletion shows which one is gone", async () => {
  await open("payments-action-card");
  const counted = await screen.findByRole("button", { name: /^Manage Beneficiaries ?View All/ });
  // The button's text contains the number of beneficiaries, which is compared with the rows of the
  // full list below.
  const count = Number(counted.textContent!.match(/\d+/)![0]);
  cleanup();
  await open("manage-payees-billers");
  await screen.findByText("Ravi Menon");
  // The heading is a row too: a count of 8 means nine rows.
  expect(screen.getAllByRole("row")).toHaveLength(1 + count);
  // The text belongs to one of Ravi's payees and not to the group's name, so the search has to
  // look inside the groups.
  await userEvent.type(screen.getByRole("searchbox"), "by mobile");
  const ravi = await rowOf("Ravi Menon");
  await userEvent.click(within(ravi).getByRole("button", { name: /Details of/i }));
  await menu("Ravi by mobile", "Delete");
  await agree("Delete");
  expect(await screen.findByText("Ravi by mobile Account was deleted.")).toBeVisible();
  expect(screen.getByText("9800000527")).toBeVisible();
});

test("a beneficiary's email address is read with the details, not with the list", async () => {
  await open("payments-payee-list");
  const leela = await rowOf("Leela Thomas");
  // A function, so that the calls are counted when it's used: none after the list has loaded, and
  // two once the details are open.
  const asked = () => bank.calls.filter(({ address }) => address.includes("/payees/peerToPeer/"));
  expect(asked()).toEqual([]);
  await userEvent.click(within(leela).getByRole("button", { name: /Details of/i }));
  expect(await screen.findByText("leela.thomas@example.com")).toBeVisible();
  expect(asked()).toHaveLength(2);
});

test("a beneficiary with an email address has a review and a confirmation with texts of their own", async () => {
  await open("peer-to-peer-payee");
  await enter("Beneficiary Name", "Kavya Rao");
  await enter("Email / Mobile", "kavya@example.com");
  await enter("Nickname", "Kavya");
  await press("Review");
  await screen.findByText(/^You initiated a request to add Peer to Peer Beneficiary/);
  expect(await beside("Nickname")).toContain("Kavya");
  await press("Confirm");
  // The text for this type is a pattern that the review fills with the payee's full name and the
  // name of the type.
  expect(await screen.findByText("Kavya Rao Peer To Peer a/c added to your Beneficiary list!")).toBeVisible();
});

test("the list without groups shows the beneficiaries' full names, and can be searched for them", async () => {
  await open("payee-list");
  // "Leela Th" isn't part of the nickname "Leela mobile", so the row can be found only by the full
  // name.
  await userEvent.type(await screen.findByRole("searchbox"), "Leela Th");
  expect(await rowOf("Leela mobile")).toHaveTextContent(/Leela Thomas.*Peer to peer.*9800000802/i);
  expect(screen.queryByText("Tom Hill")).toBeNull();
});

test("the list from which a beneficiary is chosen still has its heading after Back", async () => {
  // Opened without parameters, the screen has no payee to show and offers the list to choose from.
  const dashboard = await open("payee-view-edit");
  await screen.findByRole("heading", { name: "Beneficiaries" });
  await act(() => dashboard.loadNamed("favorites"));
  await screen.findByRole("heading", { name: "Favourites" });
  // Takes the place of the Back button. The heading was replaced by that of the favourites, so the
  // list has to set its own again.
  act(() => dashboard.hideDetails());
  await screen.findByRole("heading", { name: "Beneficiaries" });
});

test("a deletion that was sent back leads its maker to the beneficiary again", async () => {
  await open("payee-view-edit", { as: "maker", params: { payeeData: { id: "7161", groupId: "716", payeeType: "INTERNAL" } } });
  await press("Delete");
  await agree("Delete");
  await screen.findByText("Pending Approval");
  // Without a name given, the request opens for a user who can decide on it. The maker comes back
  // further down by name.
  await openNewestRequest();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  await press("Edit");
  // A deletion has no form to return to, so "Edit" leads to the payee's details, where it can be
  // requested again.
  expect(await screen.findByRole("button", { name: "Delete" })).toBeVisible();
  expect(screen.getAllByText("Northern Retail Ltd")[0]).toBeVisible();
});

test("the limits for a new beneficiary are kept after going back from their review", async () => {
  const payeeData = { id: "7011", groupId: "701", payeeType: "DOMESTIC" } as const;
  // `fromConfirmScreen` opens the limits at once, without the button that the next test has to
  // press.
  await open("payee-view-edit", { params: { payeeData, fromConfirmScreen: true } });
  await enter("Daily Limit", "5000");
  await press("Review");
  expect(await screen.findByText("₹ 5,000.00")).toBeVisible();
  await back();
  // The entry returns in its formatted form: 5000 was entered, and "5,000" is shown.
  expect(await screen.findByLabelText("Daily Limit")).toHaveValue("5,000");
  expect(screen.getByRole("heading", { level: 1 })).toHaveTextContent("Set up Beneficiary Limits");
});

test("a beneficiary's limits can be cancelled or set, but the monthly limit can't be lower than the daily one", async () => {
  await open("payee-view-edit", { params: { payeeData: { id: "7011", groupId: "701", payeeType: "DOMESTIC" } } });
  await press("Set up Beneficiary Limits");
  await press("Cancel");
  await press("Yes");
  // After the cancellation the payee's details are on display again, so the limits have to be
  // opened a second time.
  await press("Set up Beneficiary Limits");
  await enter("Daily Limit", "5000");
  await enter("Monthly Limit", "500");
  await press("Review");
  // 500 per month is less than 5000 per day, so the review doesn't open until the monthly amount
  // is raised.
  expect(await screen.findByText("The monthly limit is lower than the daily one.")).toBeVisible();
  await enter("Monthly Limit", "50000");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Limit set successfully")).toBeVisible();
  // Exactly one request was sent, so neither the cancelled attempt nor the refused one reached the
  // bank.
  expect(bank.sent("PUT payments/payeeGroup/701/payees/domestic/7011/limits")).toEqual([{ daily: inr(5000), monthly: inr(50_000) }]);
});

test("a second change of a beneficiary's limits on the same day starts from those that apply from tomorrow", async () => {
  const payeeData = { id: "7101", groupId: "710", payeeType: "DOMESTIC" } as const;
  const limits = "v1/payments/payeeGroup/710/payees/domestic/7101/limits";
  // The order matters: 900,000 comes first and applies today, and 800,000 is then a second change
  // on the same day, which is kept for tomorrow. Sending both at once could swap them.
  for (const amount of [900_000, 800_000]) await send("founder", `PUT ${limits}`, { daily: { amount, currency: "INR" } });
  await open("payee-view-edit", { as: "maker", params: { payeeData } });
  await press("Set up Beneficiary Limits");
  await enter("Monthly Limit", "5000000");
  expect(screen.getByText("Cotton Mills"), "the beneficiary's name").toBeVisible();
  await press("Review");
  // Only the monthly limit was entered. The daily one comes from tomorrow's 800,000, not from
  // today's 900,000, and is shown with Indian digit grouping.
  expect(await screen.findByText("₹ 8,00,000.00")).toBeVisible();
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  expect(await screen.findByText("₹ 50,00,000.00")).toBeVisible();
  expect(screen.getByText("₹ 8,00,000.00")).toBeVisible();
  expect(screen.getByText("Cotton Mills")).toBeVisible();
  await press("Approve");
  await screen.findByText("Approved Successfully.");
  const { body } = await send("maker", `GET ${limits}`);
  // Today's limit is untouched by the approval. The new monthly limit joins the daily one that was
  // already waiting in `next`, instead of replacing it.
  expect(body).toMatchObject({ daily: { amount: 900_000 }, next: { daily: { amount: 800_000 }, monthly: { amount: 5_000_000 } } });
});

test("the confirmation of limits that apply from tomorrow shows the new amounts, not today's", async () => {
  // Sets a first limit, which makes the change to 4,000 in the form one that applies from
  // tomorrow.
  await send("retail", "PUT payments/payeeGroup/701/payees/domestic/7011/limits", { daily: inr(5000) });
  await open("payee-view-edit", { params: { payeeData: { id: "7011", groupId: "701", payeeType: "DOMESTIC" } } });
  await press("Set up Beneficiary Limits");
  await enter("Daily Limit", "4000");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/effective from tomorrow/)).toBeVisible();
  expect(screen.getByText("₹ 4,000.00")).toBeVisible();
});

test("a one-time beneficiary can be saved without entering the details again", async () => {
  const fromAdhoc = {
    currentAccountType: "DOMESTIC",
    payeeName: "Dye Works",
    accountNumber: "330011990011",
    bankDetailsCode: "HARB0000303",
    network: "IMPS",
  };
  await open("bank-account-payee", { params: { fromAdhoc } });
  // The number came with the parameters, so it also fills the field that normally asks for it to
  // be typed again.
  expect(await screen.findByLabelText("Confirm Account Number")).toHaveValue("330011990011");
  expect(screen.getByRole("textbox", { name: "Beneficiary Name" })).toHaveValue("Dye Works");
  // The parameters contain only the bank's code, so its name must have been looked up.
  expect(await screen.findByText(/Harbour Bank/)).toBeVisible();
  expect(await screen.findByText("Up to 4 hour(s)")).toBeVisible();
});

test("an approver sees a changed beneficiary with the new values, and so does the maker if the request is sent back", async () => {
  await open("payee-view-edit", { as: "maker", params: { payeeData: { id: "7101", groupId: "710", payeeType: "DOMESTIC" } } });
  await press("Edit");
  // Waits until the stored bank is shown, so that the short name is edited in a form that has its
  // details.
  expect(await screen.findByText(/Northern Bank/)).toBeVisible();
  await enter("Beneficiary Short Name", "Mills in Pune");
  await press("Save");
  await press("Proceed");
  await screen.findByText("Your request has been initiated successfully.");
  await openNewestRequest();
  expect(await screen.findByText("Mills in Pune")).toBeVisible();
  expect(screen.getAllByText("Cotton Mills").length).toBeGreaterThan(1); // the name, and the previous short name
  // The account number wasn't changed, but the approver sees it as well, since the review adds the
  // changes to the stored payee.
  expect(screen.getByText("330055667788")).toBeVisible();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  await press("Edit");
  // The bank hasn't accepted the change, so the new short name has to come from the request and
  // not from the stored payee.
  await waitFor(async () => expect(await screen.findByRole("textbox", { name: "Beneficiary Short Name" })).toHaveValue("Mills in Pune"));
});

test("an international beneficiary without a stored address can be given another short name", async () => {
  // Removed from the bank's data before the screen opens, so that the form has to work with an
  // undefined address.
  delete payees.find(({ id }) => id === "7021")!.address;
  await open("payee-view-edit", { params: { payeeData: { id: "7021", groupId: "702", payeeType: "INTERNATIONAL" } } });
  await press("Edit");
  await screen.findByRole("textbox", { name: "Beneficiary City" });
  await enter("Beneficiary Short Name", "Tom");
  // A single space has to count as no entry: the save marks the field as invalid instead of
  // sending it.
  await enter("Account Name", " ");
  await press("Save");
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Account Name" })).toBeInvalid());
  await enter("Account Name", "Tom Hill");
  await press("Save");
  await press("Proceed");
  // The address was never filled in, so its absence doesn't prevent a change to other details.
  expect(await screen.findByText("Beneficiary Updated Successfully")).toBeVisible();
});

test("a new short name causes no warning about scheduled payments if the bank's code is missing, and missing values are sent as null", async () => {
  const payee = payees.find(({ id }) => id === "7011")!;
  // Put back at the end, because the data is shared and the next test uses the same payee.
  const { network, bankDetails } = payee;
  Object.assign(payee, { network: undefined, bankDetails: { ...bankDetails, code: undefined } });
  await open("payee-view-edit", { params: { payeeData: { id: "7011", groupId: "701", payeeType: "DOMESTIC" } } });
  await press("Edit");
  await screen.findByRole("textbox", { name: "IFSC Code" });
  await enter("Beneficiary Short Name", "Nila");
  await press("Save");
  await screen.findByRole("button", { name: "Proceed" });
  // The review warns if the account number or the bank's code differs. The code is undefined in
  // the stored payee and null in the changes, and both count as empty text in the comparison, so a
  // new short name alone isn't a move.
  expect(screen.queryByText(/^Payments to this beneficiary are scheduled/)).toBeNull();
  await press("Proceed");
  await screen.findByText("Beneficiary Updated Successfully");
  // The values have to be null, because JSON leaves out undefined fields, and the bank couldn't
  // tell then that they were empty.
  expect(bank.sent("PUT payments/payeeGroup/701/payees/domestic/7011")).toMatchObject([
    { indiaDomesticPayee: { nickName: "Nila", network: null, bankDetails: { code: null } } },
  ]);
  Object.assign(payee, { network, bankDetails });
});

test("changing the account of a beneficiary with scheduled payments shows a warning, and leads to these payments", async () => {
  await open("payee-view-edit", { params: { payeeData: { id: "7011", groupId: "701", payeeType: "DOMESTIC" } } });
  await press("Edit");
  for (const label of ["Account Number", "Confirm Account Number"]) {
    // The fields already hold the stored number, and typing without clearing them would add to it.
    await userEvent.clear(await screen.findByLabelText(label));
    await type(label, "330011229911");
  }
  await press("Validate");
  await press("Okay");
  await press("Save");
  // The new number differs from the stored one, and an active payment instruction refers to this
  // payee. The warning needs both.
  expect(await screen.findByText(/^Payments to this beneficiary are scheduled/)).toBeVisible();
  await press("Proceed");
  // This link comes with the warning, as a follow-up of the confirmation.
  await press("Upcoming Standing Instructions");
  await userEvent.click((await screen.findAllByRole("button", { name: /Nila Kapoor/ }))[0]!);
  // The scheduled payment shows the new number, so it follows the payee and doesn't keep the old
  // account.
  expect(await screen.findByText("330011229911")).toBeVisible();
});

test("cancelling a new beneficiary returns to the previous screen", async () => {
  await open("manage-payees-billers");
  // The form is opened from the list and not directly, so that there is a previous screen to
  // return to.
  await press("Add New");
  await press("Ok");
  await press("Cancel");
  await press("Yes");
  expect(await screen.findByText("Ravi Menon")).toBeVisible();
});

test("an international beneficiary whose bank has no code can be validated, and the review shows the names of the countries", async () => {
  await open("bank-account-payee");
  await pick("International");
  // With this choice the bank is described by its name and address, so there is no code to look it
  // up by.
  await pick("Specific Bank");
  const entries = {
    "Beneficiary Name": "Ann Hill",
    "Beneficiary Short Name": "Ann",
    "Account Name": "Ann Hill",
    "Bank Name": "Small Bank",
    "Bank Address": "1 Lane",
    City: "Leeds",
    "Beneficiary Address": "2 Lane",
    "Beneficiary City": "York",
  };
  for (const [label, value] of Object.entries(entries)) await enter(label, value);
  for (const label of ["Account Number", "Confirm Account Number"]) await type(label, "GB00SMAL1234");
  // The countries are picked from lists by name, so they can't be part of the entries typed above.
  await choose("Country", "United Kingdom");
  await choose("Beneficiary Country", "United Kingdom");
  await press("Validate");
  expect(await screen.findByText("Beneficiary Validated Successfully")).toBeVisible();
  await press("Okay");
  await press("Save");
  // The parts follow the order in `bank`: name, address, city and country. The last one has to be
  // the country's name, not its code.
  expect(await screen.findByText(/Small Bank\s+1 Lane\s+Leeds\s+United Kingdom/)).toBeVisible();
  // For private customers `access` gives the row no value, and such a row must not appear.
  expect(screen.queryByText("Access Type")).toBeNull();
});

test.each([
  { payee: { id: "7032", groupId: "703", payeeType: "DEMANDDRAFT" }, name: /^Venkata/ },
  { payee: { id: "7071", groupId: "707", payeeType: "VPA" }, name: /^Corner Bakery/ },
])("$payee.payeeType beneficiaries have a payment form of their own", async ({ payee, name }) => {
  await open("payee-view-edit", { params: { payeeData: payee } });
  await press("Pay");
  // The name stands in a field of the payment form, so it's searched for as a value and not as
  // text. This also shows that the form was filled from the payee.
  expect(await screen.findByDisplayValue(name)).toBeVisible();
});
