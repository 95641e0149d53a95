/*
 * Sends requests from many forms, lets an approver send them back, and checks what the maker finds
 * when editing them again. The table covers forms that must return with the maker's entries; the
 * tests after it change the bank's data between sending and editing, so that an account, a payee
 * or an amount is out of date. The order matters: the review has to close and the pending text has
 * to appear before the newest request is opened, or an older request could be taken for it. Some
 * tests change the sandbox's own records in place, which the bank then answers with.
 */
import { registeredBillers } from "@sandbox/bills/data/registered-billers";
import { inr } from "@sandbox/data/amounts";
import { creditCards } from "@sandbox/data/cards";
import { payees } from "@sandbox/payments/data/payees";
import { act, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { Account } from "@/records/accounts";
import { tell } from "@/test/bank";
import { choose, enter, flip, open, openNewestRequest, pick, press, sentBack, tick, type } from "@/test/open";

/**
 * Waits for the field to appear, so it can be used straight after a step that loads or reopens a
 * form.
 */
const box = (name: string | RegExp) => screen.findByRole<HTMLInputElement>("textbox", { name });
/**
 * Waits for the combobox but reads its value at once. Where the options or the choice may arrive
 * later, the call has to be repeated within waitFor.
 */
const choice = async (name: string | RegExp) => (await screen.findByRole<HTMLInputElement>("combobox", { name })).value;

/** Confirms the review and waits until it has closed. The text "initiated" wouldn't prove that, as some reviews contain it. */
async function confirm() {
  // Forms name this button differently. The anchors keep out buttons whose longer names merely
  // contain one of the two words.
  await press(/^(Proceed|Confirm)$/);
  // queryByRole returns null for a missing button, where getByRole would throw.
  await waitFor(() => expect(screen.queryByRole("button", { name: /^(Proceed|Confirm)$/ })).toBeNull());
}

/** Forms of different kinds. Each has to show the maker's entries again, with everything that depends on them. */
test.each<[name: string, maker: string, approver: string, fill: () => Promise<unknown>, isThere: () => Promise<unknown>]>([
  [
    "cheque-book-request",
    "maker",
    "approver",
    async () => {
      await choose("Select Account", "9002");
      await choose("Type of Cheque Book", "^Personalised");
      await choose("Number of Leaves per Book", "50");
      await choose("Address Type", "Postal");
      await userEvent.click(screen.getByRole("checkbox"));
      await press("Review");
    },
    async () => {
      expect(await choice("Select Account")).toMatch(/9002/);
      // The number of leaves may be filled in after the account, so the check is repeated until it
      // holds.
      await waitFor(async () => expect(await choice("Number of Leaves per Book")).toBe("50"));
    },
  ],
  [
    "payments-money-transfer",
    "maker",
    "approver",
    async () => {
      await choose("Transfer To", "Northern Retail");
      await enter("Amount", "7777");
      await pick("Later");
      await enter("Scheduled On", "2031-02-03");
      await press("Review");
    },
    async () => {
      expect(await choice("Transfer To")).toMatch(/Northern Retail/);
      // The date was entered as 2031-02-03, but the field shows it in the display format, so that
      // is what has to be compared.
      expect(await box("Scheduled On")).toHaveValue("03 Feb 2031");
    },
  ],
  [
    "standing-instructions-landing",
    "maker",
    "approver",
    async () => {
      await pick("Set Standing Instruction");
      await choose("Transfer To", "Northern Retail");
      await enter("Amount", "77");
      await enter("Start Transferring", "2031-02-03");
      await press("Review");
    },
    async () => {
      expect(await choice("Transfer To")).toMatch(/Northern Retail/);
      expect(await box("Amount")).toHaveValue("77");
      expect(await box("Start Transferring")).toHaveValue("03 Feb 2031");
      // The maker picked “Set Standing Instruction”, not this radio button. The form has to select
      // it from the kind of request that came back.
      expect(screen.getByRole("radio", { name: "Repeat Transfer" })).toBeChecked();
    },
  ],
  [
    "debit-card-atmposlimit",
    "maker",
    "approver",
    async () => {
      await choose("Card Number", "9001");
      // Waits for the card's limits to load, because the getByRole on the next line doesn't wait.
      await screen.findByRole("switch", { name: "Domestic" });
      const limit = screen.getByRole("textbox", { name: /Cash Withdrawal/ });
      // The field already holds the current limit. Without clearing it, the new digits would be
      // added to the old ones.
      await userEvent.clear(limit);
      await userEvent.type(limit, "15000");
      await press("Review");
      await screen.findByRole("button", { name: "Proceed" });
      // Leaves the review for the form and later returns to it through the browser's history. act
      // lets React finish its updates before the next step looks at the page.
      act(() => history.back());
      await userEvent.type(await box(/Cash Withdrawal/), "{Backspace}"); // must not change what is sent: the review has already shown it
      // The backspace takes a digit off 15000, which would leave 1500. After this step the review
      // is open again and confirm() sends from there, so 15000 in the returned form proves that
      // the late change was left out.
      act(() => history.forward());
    },
    async () => expect(await box(/Cash Withdrawal/)).toHaveValue("15000"),
  ],
  [
    "bank-account-payee",
    "maker",
    "approver",
    async () => {
      await pick("IMPS MMID");
      await enter("Beneficiary Name", "Nila Kapoor");
      await enter("Beneficiary Short Name", "Nila mobile");
      // Both numbers have to be entered twice. The second field's label starts with “Confirm” or
      // “Retype”, depending on the field, so the pattern accepts either.
      for (const [label, value] of Object.entries({ "Mobile Number": "9800000613", MMID: "9100613" })) {
        await type(label, value);
        await userEvent.type(screen.getByLabelText(new RegExp(`(Confirm|Retype) ${label}`)), value);
      }
      await press("Save");
    },
    async () => {
      expect(await box("Beneficiary Name")).toHaveValue("Nila Kapoor");
      // A string has to match the whole label, so this finds the MMID field and not the one in
      // which it is repeated.
      expect(screen.getByLabelText("MMID")).toHaveValue("9100613");
    },
  ],
  [
    "task-aspects",
    "adminmaker",
    "adminapprover",
    async () => {
      await userEvent.type(await screen.findByRole("combobox", { name: "Transaction" }), "Internal Transfer");
      // The option's name may continue after these words, so the pattern fixes just its start.
      await userEvent.click(await screen.findByRole("option", { name: /^Internal Transfer/ }));
      await press("Edit");
      await flip("Limits");
      // The maker switched the limits off. The returned form has to show that change and not the
      // setting still in force, and waitFor gives it time to apply the request.
      await press("Review");
    },
    () => waitFor(async () => expect(await screen.findByRole("switch", { name: "Limits" })).not.toBeChecked()),
  ],
  [
    "user-access-management-base",
    "corpadminmaker",
    "corpadmin",
    async () => {
      for (const name of ["maker", "Map", "Edit"]) await press(name);
      // The click takes away an account that was ticked before, which is why the returned form
      // must show the box unticked.
      await tick(/9002/);
      await press("Next");
      await press("Save");
    },
    async () => expect(await screen.findByRole("checkbox", { name: /9002/ })).not.toBeChecked(),
  ],
  [
    "user-base",
    "corpadminmaker",
    "corpadmin",
    async () => {
      await press("maker");
      await choose("Module Name", "Credit Facility");
      await press("Map");
      await press("Edit");
      // As with the accounts above, this click removes a tick, here for a single facility of the
      // chosen module.
      await tick(/GUARANTEE_1/);
      await press("Next");
      await press("Save");
    },
    async () => expect(await screen.findByRole("checkbox", { name: /GUARANTEE_1/ })).not.toBeChecked(),
  ],
  [
    "application-role-base",
    "adminmaker",
    "adminapprover",
    async () => {
      await press("Create");
      await choose("Scope Name", "Read and write");
      await choose("User Type", "Retail User");
      await enter("Application Role Name", "Saver Role");
      await enter("Description", "Stops cheques");
      await press("Next");
      await tick("Accounts");
      await tick("Internet Banking");
      // The transactions are in nested sections that have to be opened from the outside in before
      // the checkbox can be found.
      for (const name of ["Map Transaction", "Details of Accounts", "Details of Non Financial"]) await press(name);
      await tick("Stop/Unblock Cheque, Perform");
      await press("Save");
    },
    async () => {
      expect(await box("Application Role Name")).toHaveValue("Saver Role");
      // The returned request opens at the first step with its sections closed, so the test has to
      // go to the second step and open them again.
      for (const name of ["Next", "Details of Accounts", "Details of Non Financial"]) await press(name);
      expect(await screen.findByRole("checkbox", { name: "Stop/Unblock Cheque, Perform" })).toBeChecked();
    },
  ],
  [
    "system-rules-map",
    "adminmaker",
    "adminapprover",
    async () => {
      await choose("Enterprise Role", "Retail User");
      await press("Click arrow to move up, Terms and Conditions");
      await userEvent.click(screen.getByRole("combobox", { name: "Brimora Bank" }));
      // Takes whichever option comes first, so the test doesn't depend on the names of the
      // available choices.
      await userEvent.click((await screen.findAllByRole("option"))[0]!);
      await press("Save");
    },
    async () => {
      // The name of the chosen option wasn't noted, so the check is that there is a choice at all.
      // It may be filled in after the options have loaded.
      await waitFor(async () => expect(await choice("Brimora Bank")).not.toBe(""));
      // The order of the rows is part of the request. The moved row has to be at index 2, the
      // third row on the page, as rows are counted from 0.
      expect(screen.getAllByRole("row")[2]).toHaveTextContent("Terms and Conditions");
    },
  ],
  [
    "users",
    "adminmaker",
    "adminapprover",
    async () => {
      await press("Create");
      // Waits until the form for a new user is shown before filling anything in.
      await screen.findByRole("heading", { name: "Create New User" });
      await choose("User Type", "Corporate User");
      await enter("Customer ID", "000900");
      await press("Fetch");
      await enter("User ID", "leela.n");
      await enter("Title", "Ms");
      await enter("First Name", "Leela");
      await enter("Date of Birth", "3 Feb 1988");
      await enter("Email ID", "leela@example.com");
      await enter("Contact Number (Mobile)", "9800000911");
      await tick("Maker");
      await tick("Internet Banking");
      await press("Save");
    },
    async () => {
      // These boxes are built from lists of roles and channels, so their ticks show that the
      // request's values were matched with those lists again.
      expect(await screen.findByRole("checkbox", { name: "Maker" })).toBeChecked();
      expect(await screen.findByRole("checkbox", { name: "Internet Banking" })).toBeChecked();
    },
  ],
  [
    "clari5-efrms",
    "adminmaker",
    "adminapprover",
    async () => {
      await tick("DECIDE, Claim Money");
      await press("Submit");
    },
    () => waitFor(async () => expect(await screen.findByRole("checkbox", { name: "DECIDE, Claim Money" })).toBeChecked()),
  ],
  [
    "list-user",
    "adminmaker",
    "adminapprover",
    async () => {
      await enter("Customer ID", "000412");
      await press("Fetch");
      await press("retail");
      await choose("Transactions", "Internal Transfer");
      // Several fields share this name, one for each set of limits. The first is filled in here,
      // and the check below reads the first again.
      await userEvent.type((await screen.findAllByRole("textbox", { name: "Revised Limit, Daily Count" }))[0]!, "3");
      await enter("Effective Date", "2031-02-03");
      await press("Save");
    },
    async () => {
      expect((await screen.findAllByRole("textbox", { name: "Revised Limit, Daily Count" }))[0]).toHaveValue("3");
      expect(await choice("Transactions")).toBe("Internal Transfer");
      expect(await box("Effective Date")).toHaveValue("03 Feb 2031");
    },
  ],
])("%s is filled in again after its request was sent back", async (name, maker, approver, fill, isThere) => {
  await open(name, { as: maker });
  await fill();
  await confirm();
  // The wording differs between forms and may appear more than once on a page, hence a pattern
  // with both texts and findAll.
  await screen.findAllByText(/Pending for Approval|initiated/i);
  await openNewestRequest(approver);
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  // The maker opens the same request that the approver has just sent back. This works because no
  // other request is made in between.
  await openNewestRequest(maker);
  await press("Edit");
  await isThere();
});

// Each row names the account field and another field with the text it must hold afterwards. That
// text is the displayed one: 1000 is entered as the repayment, but 1,000 is expected.
test.each<[name: string, account: string, fill: () => Promise<unknown>, holds: [string, string]]>([
  ["loan-repayment", "Transfer From", () => enter("Repayment Amount", "1000"), ["Repayment Amount", "1,000"]],
  [
    "cheque-book-request",
    "Select Account",
    async () => {
      await choose("Type of Cheque Book", "^Personalised");
      await choose("Number of Leaves per Book", "50");
      await choose("Address Type", "Postal");
      await userEvent.click(screen.getByRole("checkbox"));
    },
    ["Number of Leaves per Book", "50"],
  ],
])(
  "%s asks for another account if the one in a request that was sent back is no longer available",
  async (name, account, fill, [label, held]) => {
    await open(name, { as: "maker" });
    await choose(account, "9002");
    await fill();
    await press("Review");
    await confirm();
    await screen.findAllByText(/Pending for Approval|initiated/i);
    // The account is withdrawn after the request was sent, so the maker could still choose it at
    // first but no longer finds it when editing.
    tell<{ accounts: Account[] }>("GET accounts/demandDeposit", ({ accounts }) => ({
      accounts: accounts.filter(({ id }) => !id.displayValue.endsWith("9002")),
    }));
    await sentBack("maker", "approver");
    // Waiting for another entry first proves that the form has been filled in. Otherwise the
    // missing account in the next check could simply mean that the form is still loading.
    await waitFor(() => expect(screen.getAllByLabelText(label)[0]).toHaveValue(held));
    expect(await choice(account)).toBe("");
    await press("Review");
    // The review must not open without an account. Instead, the field is marked as invalid.
    await waitFor(() => expect(screen.getByRole("combobox", { name: account })).toBeInvalid());
  },
);

test("the payment of a credit card that was sent back isn't made twice if another user has paid in the meantime", async () => {
  // This is the sandbox's own record, not a copy, so changing its limits below changes what the
  // bank answers.
  const { limits } = creditCards.find(({ creditCard }) => creditCard.displayValue.endsWith("9018"))!;
  await open("card-pay", { as: "maker" });
  // The first dot stands for the currency sign. The digit from 1 to 9 makes the test wait for an
  // amount that isn't zero, as there would be nothing to pay otherwise.
  await pick(/^Outstanding: . [1-9]/);
  await choose("Source Account", "9001");
  await press("Pay");
  await confirm();
  await screen.findAllByText(/Pending for Approval|initiated/i);
  // The outstanding amount is the total limit less the available one, so this leaves exactly 1,500
  // to pay. The maker's choice is kept, but with the new amount.
  limits[0]!.available.amount = limits[0]!.total.amount - 1_500;
  await sentBack("maker", "approver");
  expect(await screen.findByRole("radio", { name: /^Outstanding: . 1,500.00$/ })).toBeChecked();
  // With the whole limit available again, the outstanding amount is 0.00, as if another user had
  // paid. The same returned request is then opened a second time.
  limits[0]!.available.amount = limits[0]!.total.amount;
  await openNewestRequest("maker");
  await press("Edit");
  await screen.findByRole("radio", { name: /^Outstanding: . 0.00$/ });
  await press("Pay");
  // The earlier choice no longer counts once nothing is outstanding, so the form asks for an
  // option instead of paying again.
  expect(await screen.findByText("Please choose an option.")).toBeVisible();
});

test("the payment of a card's total amount due that was sent back gets the current amount", async () => {
  await open("credit-card-payment", { as: "maker" });
  // The form fills in the total amount due by itself. 197,200 is shown with Indian grouping, as
  // 1,97,200.
  await waitFor(async () => expect(await box("Amount")).toHaveValue("1,97,200"));
  await choose("Account Number", "9001");
  await press("Pay");
  await confirm();
  await screen.findAllByText(/Pending for Approval|initiated/i);
  // Changes just the amount due and keeps the rest of the answer. The optional call lets an answer
  // without a list of cards pass instead of throwing.
  tell<{ creditcards: object[] }>("GET accounts/cards/credit", ({ creditcards, ...told }) => ({
    ...told,
    creditcards: creditcards?.map((card) => ({ ...card, totalAmountDue: inr(500) })),
  }));
  await sentBack("maker", "approver");
  await waitFor(async () => expect(await box("Amount")).toHaveValue("500"));
});

test("a bill payment that was sent back gets the current amount, and keeps the bill and the account", async () => {
  const mill = registeredBillers.find(({ billerNickName }) => billerNickName === "Mill water")!;
  const [number] = mill.relationshipDetails;
  // Shares the biller with “Mill water” but has its own id, nickname, number and bill, so the
  // returned form has to tell two bills of one biller apart. ebill is a new object, so the later
  // change of its amount leaves the other bill as it is.
  const office = {
    ...mill,
    id: "598",
    billerNickName: "Office water",
    relationshipDetails: [{ ...number!, value: "77" }],
    ebill: { ...mill.ebill!, billId: "B77" },
  };
  // Has to happen before the form is opened, so that the new entry is in the list that it loads.
  registeredBillers.push(office);
  await open("bill-payments", { as: "maker" });
  await choose("Pay to", "Office water");
  await choose("Pay From", "9001");
  await waitFor(async () => expect(await box("Bill Amount")).toHaveValue("84,200.75"));
  await press("Review");
  await confirm();
  await screen.findAllByText(/Pending for Approval|initiated/i);
  // The bill changes from 84,200.75 to 900 while the request is under way. The bank's current
  // amount has to win over the one in the request.
  office.ebill.totalAmount = inr(900);
  await sentBack("maker", "approver");
  await waitFor(async () => expect(await box("Bill Amount")).toHaveValue("900"));
  expect(await choice("Pay to")).toBe("Office water");
  expect(await choice("Pay From")).toMatch(/9001/);
});

test("a standing instruction that was sent back can't pay a beneficiary who was deleted in the meantime", async () => {
  await open("standing-instructions-landing", { as: "maker" });
  await pick("Set Standing Instruction");
  await choose("Transfer To", "Northern Retail");
  await enter("Amount", "77");
  await enter("Start Transferring", "2031-02-03");
  await press("Review");
  await confirm();
  await screen.findAllByText(/Pending for Approval|initiated/i);
  // Removes the payee from the sandbox's own list. The nickname has to exist there: with -1 from
  // findIndex, splice would remove the last payee instead.
  payees.splice(
    payees.findIndex(({ nickName }) => nickName === "Northern Retail Ltd"),
    1,
  );
  await sentBack("maker", "approver");
  // The amount shows that the form has been filled in, so the missing payee below isn't just a
  // form that is still loading.
  await waitFor(async () => expect(await box("Amount")).toHaveValue("77"));
  expect(await screen.findByText("Northern Retail Ltd is no longer in your list. Please choose who to pay.")).toBeVisible();
  expect(await choice("Transfer To")).toBe("");
  await press("Review");
  // The review is held back until the maker has chosen another payee.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Transfer To" })).toBeInvalid());
});
