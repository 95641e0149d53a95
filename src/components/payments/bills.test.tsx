/*
 * Tests paying bills, favourites and the management of billers through the user interface, against
 * a simulated bank. Each test opens a screen by its name, operates it by its visible labels, and
 * checks what is shown and, in places, what the bank was sent. The starting data comes from the
 * sandbox; some tests change it directly, and others alter the bank's answers with `tell`,
 * `bank.fail` or `bank.hold`. The steps of a test build on each other, so their order matters.
 */
import { billers } from "@sandbox/bills/data/billers";
import { registeredBillers } from "@sandbox/bills/data/registered-billers";
import { accounts } from "@sandbox/data/accounts";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import type { BillerRegistration } from "@/records/biller-registrations";
import { bank, tell } from "@/test/bank";
import { agree, beside, choose, enter, open, openNewestRequest, press, rowOf } from "@/test/open";
import type { Relation } from "./biller-relations";

test("several bills are sent in one request, and each has its own outcome", async () => {
  const gas = billers.find(({ id }) => id === "307")!;
  // The biller has to be active while its bill is entered and reviewed. It's switched off again
  // just before sending.
  gas.status = "ACTIVE";
  await open("multiple-bill-payments");
  await press("Review");
  expect(await screen.findByText("At least one transaction must be saved to proceed.")).toBeVisible();
  await choose("Select Biller", "Shop electricity");
  expect(await screen.findByText(/Late Payment not allowed/)).toBeVisible();
  await press("Done");
  // `Done` doesn't get past the refusal: the message is now found in two places instead of one.
  expect(await screen.findAllByText(/Late Payment not allowed/)).toHaveLength(2);
  await userEvent.click(screen.getAllByRole("button", { name: "Cancel" })[0]!);
  for (const biller of ["Home electricity", "Gas"]) {
    await press("Add Another Payment");
    // The cancelled entry doesn't count, so Home electricity becomes Bill 1 and Gas Bill 2.
    expect(screen.getByRole("heading", { name: biller === "Gas" ? "Bill 2" : "Bill 1" })).toBeVisible();
    await choose("Select Biller", biller);
    await choose("Pay From", "Household");
    await press("Done");
  }
  await press("Review");
  expect(await screen.findByText(/initiated 2 new bill payments/)).toBeVisible();
  // Switched off only after the review, so the form has accepted the bill but the bank refuses it.
  // That gives one paid and one failed bill in the same request.
  gas.status = "INACTIVE";
  // This makes the first attempt fail as a whole, before any single bill has an outcome. The
  // review stays open, and the second `Proceed` gets through.
  bank.fail("POST batch", 403, "Bills can't be paid now.");
  await press("Proceed");
  expect(await screen.findByText("Bills can't be paid now.")).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText(/Some payments seem to have failed/)).toBeVisible();
  expect(screen.getByText("This biller is not active.")).toBeVisible();
  // One receipt for two bills, as the refused one has none.
  expect(screen.getAllByRole("button", { name: "eReceipt" })).toHaveLength(1);
  // Two requests with bill payments were sent: the one that failed as a whole and its repetition.
  expect(bank.sent("POST batch").filter((body) => String(body).includes("/ebillPayments"))).toHaveLength(2);
});

test("a new bill that isn't saved is left out only if the customer agrees, and a changed one has to be completed first", async () => {
  await open("multiple-bill-payments");
  await press("Review");
  expect(await screen.findByText("At least one transaction must be saved to proceed.")).toBeVisible();
  await choose("Select Biller", "Home electricity");
  await choose("Pay From", "Household");
  await press("Done");
  await press("Edit");
  // This bill was saved before, so the entry is now an unfinished change and not a new bill.
  // Unlike a new one, it can't simply be left out.
  await enter("Bill Amount", "0");
  await press("Review");
  expect(await screen.findByText("Please complete this entry, or choose Cancel.")).toBeVisible();
  expect(screen.queryByRole("dialog")).toBeNull(); // it would be paid with its previous amount
  // Cancelling drops the change but keeps the saved bill, which is the one counted in the review
  // below.
  await userEvent.click(screen.getAllByRole("button", { name: "Cancel" })[0]!);
  await press("Add Another Payment");
  await press("Review");
  // The entry just added is still empty. Once the customer agrees to leave it out, one bill
  // remains of the two entries.
  expect(await screen.findByText(/You have 1 unsaved transaction/)).toBeVisible();
  await press("Yes");
  expect(await screen.findByText(/initiated 1 new bill payments/)).toBeVisible();
  // Holds back the bank's answer until the user has left the review, so that the outcome has to be
  // announced as a status message elsewhere.
  const release = bank.hold("POST batch");
  await press("Proceed");
  history.back();
  // The form must be back before the answer is released; otherwise the answer could arrive while
  // the review is still open.
  await screen.findByRole("button", { name: "Review" });
  release();
  expect(await screen.findByRole("status")).toHaveTextContent(/Payment.*success/i);
});

test("if an approver sends back one of several bills, its maker can edit it in its own form", async () => {
  // Takes `autopayInstructions` out of each registration, so the form has to manage without them.
  // The optional chaining lets answers without a list through.
  tell("GET registeredBillers", ({ billerRegistrationDTOs, ...one }: { billerRegistrationDTOs?: BillerRegistration[] }) => ({
    ...one,
    billerRegistrationDTOs: billerRegistrationDTOs?.map(({ autopayInstructions, ...registration }) => registration),
  }));
  await open("multiple-bill-payments", { as: "maker" });
  await choose("Select Biller", "Singapore office");
  await choose("Pay From", "9001");
  await enter("Bill Amount", "12");
  await press("Done");
  // The pattern accepts the currency's code or its symbol, with or without a space, so the test
  // doesn't depend on how the amount is formatted.
  expect(await screen.findByText(/Bill 1: Singapore office, (SGD|S\$)\s?12\.00/)).toBeVisible();
  await press("Review");
  await press("Proceed");
  // The table of results shows that the bank has answered. Only then is there a request for the
  // approver to open.
  await screen.findByRole("table");
  await openNewestRequest();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  // Opened as the maker this time, as it's the maker who edits a request that was sent back.
  await openNewestRequest("maker");
  await press("Edit");
  expect(await screen.findByRole("textbox", { name: "Bill Amount" })).toHaveValue("12");
  expect(screen.getByText("Singapore office")).toBeVisible();
});

test("if the result of one of several bills can't be read, it's shown as unknown", async () => {
  await open("multiple-bill-payments");
  await choose("Select Biller", "Home electricity");
  await choose("Pay From", "Household");
  await press("Done");
  await press("Review");
  // Waits for the review before `fetch` is replaced, so that the form and the review are loaded
  // with the real one.
  await screen.findByRole("button", { name: "Proceed" });
  // Keeps the current function for the stub to call. Calling the global one from inside the stub
  // would call the stub itself, without end.
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", async (...call: Parameters<typeof fetch>) => {
    const answer = await fetch(...call);
    if (!String(call[0]).endsWith("/batch")) return answer;
    // The batch has really been sent; only its answer is replaced. Status 200 with a text that
    // isn't JSON says neither that the bill was paid nor that it was refused.
    return Response.json(
      { batchDetailResponseDTOList: [{ status: 200, header: {}, responseText: "<html>" }] },
      { headers: { BATCH_ID: "1" } },
    );
  });
  await press("Proceed");
  expect(await screen.findByRole("cell", { name: "Unknown" })).toBeVisible();
  expect(screen.getByText(/may have gone through/)).toBeVisible();
});

test("if the balance covers only one of two bills, the first one is paid and the other refused", async () => {
  // Taken from the sandbox when the test runs, so the amounts below fit whatever the balance is at
  // that time.
  const { amount } = accounts.find(({ id }) => id.value === "100100004121")!.availableBalance;
  await open("multiple-bill-payments");
  // The patterns are anchored because one name begins with the other: a plain `/Water/` would
  // match both.
  for (const [at, biller] of [/^Water at the farm$/, /^Water$/].entries()) {
    // The form opens with an empty first entry, so the button is needed only from the second bill
    // on, when `at` is 1.
    if (at) await press("Add Another Payment");
    await choose("Select Biller", biller);
    await choose("Pay From", "Household");
    // Each bill takes nine tenths of the balance. With 1,000 available, the first one takes 900
    // and leaves 100, too little for another 900.
    await enter("Bill Amount", String(Math.floor(amount * 0.9)));
    await press("Done");
  }
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("The account's balance is too low.")).toBeVisible();
  expect(screen.getAllByRole("button", { name: "eReceipt" })).toHaveLength(1);
});

test("the same presented bill can't be paid twice in one set", async () => {
  await open("multiple-bill-payments");
  for (const _ of [1, 2]) {
    await press("Add Another Payment");
    await choose("Select Biller", "Home electricity");
    await choose("Pay From", "Household");
    await press("Done");
  }
  await press("Review");
  // The duplicate is reported on `Review`, so the set doesn't get as far as being sent.
  expect(await screen.findByText(/The same bill is listed twice/)).toBeVisible();
});

test("a biller's payment methods that the app doesn't support aren't offered", async () => {
  const water = billers.find(({ id }) => id === "303")!;
  // Puts a type that the app doesn't know ahead of the biller's real ones, which stay available.
  const paymentMethodsList = [{ paymentType: "GIFTCARD" }, ...water.paymentMethodsList];
  tell("GET billers/303", ({ biller }: { biller: object }) => ({ biller: { ...biller, paymentMethodsList } }));
  await open("bill-payments");
  await choose("Pay to", /^Water at the farm$/);
  await choose("Pay From", "Household");
  // An absence can't be waited for. The choices made above ensure that the form is already there
  // when this looks for the option.
  expect(screen.queryByRole("radio", { name: /gift/i })).toBeNull();
});

test("a paid bill can be saved as a favourite, which starts with the amount that is due now", async () => {
  await open("bill-payments");
  await choose("Pay to", "Home electricity");
  await choose("Pay From", "Household");
  await enter("Bill Amount", "70");
  await press("Review");
  await press("Proceed");
  await press("Add Favourite");
  await press("Yes");
  expect(await screen.findByText("Transaction marked as favorite successfully.")).toBeVisible();

  await open("bill-payments-favorites");
  // The list shows the biller's own name, whereas the payment form above offered the customer's
  // nickname for it, Home electricity.
  await press("Hilltop Electricity");
  // The presented bill was 2,480.50, and 70 of it has been paid, which leaves 2,410.50. The
  // favourite's own amount of 70 isn't used, as `repeated` returns nothing for a presented bill.
  expect(await screen.findByRole("textbox", { name: "Bill Amount" })).toHaveValue("2,410.50");
  await choose("Pay From", "Household");
  await enter("Bill Amount", "71");
  await press("Review");
  expect(await screen.findByText("₹ 71.00")).toBeVisible();
});

test("a favourite finds its biller by name and number, and its recharge plan by the price", async () => {
  const kite = registeredBillers.find(({ billerNickName }) => billerNickName === "My mobile")!;
  // Kept for the last check, where the number has to be sent under this label.
  const { labelId } = kite.relationshipDetails[0]!;
  const favourite = (accountName: string, amount: number) =>
    open("bill-payments", { params: { nickName: "50700412", accountName, amount: { amount, currency: "INR" } } });
  // The number is in the list, but it belongs to Kite Mobile. As the name differs, `payingAgain`
  // returns null and no biller is chosen.
  await favourite("Sparrow Mobile", 200);
  expect(await screen.findByText("Sparrow Mobile is no longer in your list. Please choose who to pay.")).toBeVisible();
  expect(screen.getByRole("combobox", { name: "Pay to" })).toHaveValue("");
  // Removes the rendered screen, as the next one would otherwise be added to the same page and
  // queries would find elements of both.
  cleanup();
  // Gives a second biller the same number, so only the name can tell the two apart. Its type has
  // no recharge plans, so the amount of 200 is taken over as it is.
  registeredBillers.push({ ...kite, id: "599", billerId: "304", billerNickName: "Insurance", billerType: "PAYMENT" });
  await favourite("Banyan Life Insurance", 200);
  expect(await screen.findByRole("textbox", { name: "Bill Amount" })).toHaveValue("200");
  expect(screen.getByRole("combobox", { name: "Pay to" })).toHaveValue("Insurance");
  cleanup();
  // There is no single plan for 250, so `planId` stays empty and the customer has to choose one.
  await favourite("Kite Mobile", 250);
  expect(await screen.findByRole("textbox", { name: "Recharge Amount" })).toHaveValue("");
  cleanup();
  // Exactly one plan costs 299. It's selected by its price, and its ID is what the request at the
  // end contains.
  await favourite("Kite Mobile", 299);
  await choose("Pay From", "Household");
  expect(screen.getByRole("textbox", { name: "Recharge Amount" })).toHaveValue("299");
  await press("Review");
  expect(await beside("Plan")).toBe("1.5 GB a day for 28 days");
  await press("Proceed");
  await screen.findByText(/Payment done successfully/);
  expect(screen.queryByRole("button", { name: "Add Favourite" }), "it already is one").toBeNull();
  expect(bank.sent("POST ebillPayments")).toMatchObject([{ planId: "401", billPaymentRelDetails: [{ labelId, value: "50700412" }] }]);
});

test("if a favourite's biller can't be read, the user can try again and isn't told that the biller was removed", async () => {
  // Makes the read of the favourite's biller fail. This must count as a failure that can be
  // retried, not as a biller that is missing from the list.
  bank.fail("GET billers/302", 500, "The billers can't be read now.");
  const params = { nickName: "50100412", accountName: "Hilltop Electricity", amount: 70 };
  await open("bill-payments", { params });
  await press("Try again");
  // The second attempt succeeds and shows the amount of the presented bill, not the 70 passed with
  // the favourite.
  expect(await screen.findByRole("textbox", { name: "Bill Amount" })).toHaveValue("2,480.50");
  expect(screen.queryByText(/is no longer in your list/)).toBeNull();
});

test("a biller can be paid from its details, unless its bill is overdue and it takes no late payments", async () => {
  const pay = async (nickname: RegExp) => {
    cleanup();
    await open("biller-list");
    // The row also has a button whose name starts with "Actions for". The pattern excludes names
    // that start with A, so this clicks the one that opens the details.
    await userEvent.click(await within(await rowOf(nickname)).findByRole("button", { name: /^[^A]/ }));
    await press("Pay");
  };
  await pay(/Shop electricity/);
  expect(await screen.findByText(/Late Payment not allowed/)).toBeVisible();
  // From here on the list comes without registration IDs and names, so `fetchRelations` has to
  // find the registration by biller and relationship number. A single biller's details aren't an
  // array and stay unchanged.
  tell("GET payments/registeredBillers", ({ billerDetails }: { billerDetails: object | Relation[] }) => ({
    billerDetails: Array.isArray(billerDetails)
      ? billerDetails.map(({ registrationId, billerDescription, ...relation }) => relation)
      : billerDetails,
  }));
  // With no name here either, `fetchBillerNames` has to take it from the biller's own record.
  tell("GET payments/billers/", () => ({ billerCategoryRel: {} }));
  await pay(/^River Valley Water Board Water at the farm/);
  // Reaching the form shows that the registration was found without its ID.
  expect(await screen.findByRole("textbox", { name: "Bill Amount" })).toBeVisible();
});

test("a company's maker can change a biller's relationship number, which the approver sees, and request the biller's deletion", async () => {
  await open("biller-list", { as: "maker" });
  await press("River Valley Water Board");
  expect(await screen.findByText("Water")).toBeVisible();
  await press("Edit");
  await enter("Relationship No 1", "MILL7");
  await press("Save");
  await press("Proceed");
  expect(await screen.findByText("You have successfully initiated the transaction.")).toBeVisible();
  expect(await beside("Status")).toBe("Pending Approval");
  // The newest transaction comes first. Its name is expected to end with a number after the
  // biller's name.
  expect(transactions[0]).toMatchObject({ creditAccountName: expect.stringMatching(/^River Valley Water Board \d+$/) });
  await openNewestRequest();
  expect(await screen.findByText("MILL7")).toBeVisible();
  // The category isn't among the numbers sent for the change, so the approver's view has to get it
  // from the biller.
  expect(screen.getByText("Water")).toBeVisible();
  await press("Approve");
  await screen.findByText("Completed");
  cleanup();
  await open("biller-list", { as: "maker" });
  await press("River Valley Water Board");
  await press("Delete");
  await agree("Delete");
  expect(await screen.findByText("Pending Approval")).toBeVisible();
  // After the approval the biller is known by its new number, so the deletion has to refer to
  // MILL7.
  expect(await beside("Relationship No 1")).toBe("MILL7");
});

test("a biller is added by the customer's numbers, and one that isn't approved yet can't be paid", async () => {
  await open("biller-list");
  // Limits the search to this row, as other rows have action menus too.
  const pending = within(await rowOf(/New flat/));
  await userEvent.click(pending.getByRole("button", { name: /^Actions for/ }));
  expect(screen.queryByRole("menuitem", { name: "Pay" }), "isn't approved yet").toBeNull();
  // Closes the menu before the test goes on with the rest of the page.
  await userEvent.keyboard("{Escape}");
  await press("Add New Biller");
  await choose("Category", "Insurance");
  await choose("Biller Name", "Banyan");
  await enter("Relationship No 1", "P77");
  await press("Review");
  // This biller asks for a second number, so the first one alone isn't enough for the review.
  expect(await screen.findByText("Please fill in this field.")).toBeVisible();
  await enter("Relationship No 2", "1990-02-03");
  await press("Review");
  expect(await screen.findByText("Insurance")).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Biller added successfully.")).toBeVisible();
  // The numbers are sent under their own names, in the order of the fields. The third, which
  // wasn't filled in, is sent as an empty text.
  expect(bank.sent("POST payments/registeredBillers/304/relations")).toEqual([
    { relationshipNumber: "P77", consumerNumber: "1990-02-03", accountRelationshipNumber: "" },
  ]);
});
