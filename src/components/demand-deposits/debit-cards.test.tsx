/*
 * Walks through the debit card screens as a user would: finding a card, blocking, replacing and
 * unblocking it, changing its limits, setting its PIN, deleting its mandates. The tests open a
 * screen, press what is visible on it, and then check the page and often the requests recorded by
 * bank.sent. With tell and bank.fail they change the bank's responses, which has to happen before
 * the step that sends the request. Card records, service requests and transactions come from the
 * sandbox and are shared with its server, so a block made through the page shows up in them.
 */
import { raise, serviceRequests } from "@sandbox/cards/data/service-requests";
import { debitCards } from "@sandbox/data/cards";
import { users } from "@sandbox/data/users";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { agree, beside, choose, enter, flip, giveCode, open, openNewestRequest, pick, press, type } from "@/test/open";

/**
 * Returns the sandbox's record itself, and only the first match. The non-null assertion checks
 * nothing at run time: an unknown account gives undefined here and fails later, at the first
 * access.
 */
const cardOf = (accountId: string) => debitCards.find((card) => card.accountId.value === accountId)!;
const place = "accounts/demandDeposit/100100004121/debitCards";

test("a card in the list leads to its details, where international use can be switched on", async () => {
  await open("debit-card-list");
  const { cardNo } = cardOf("100100004121"); // the first account with cards
  const tile = await screen.findByRole("button", { name: /Click to see details/ });
  await waitFor(() => expect(tile).toHaveAttribute("data-type", "gold")); // the type sets its colour apart from a silver card's
  expect(tile).toHaveAccessibleName(expect.stringContaining(`Click to see details for Debit card ${cardNo.displayValue}`));
  expect(tile, "the name contains the visible text, for users of voice control").toHaveAccessibleName(/Manage Card$/);
  await userEvent.click(tile);
  await flip("International Usage: Disabled");
  await press("No");
  // The answer “No” leaves the switch as it was, so it is found again under the same name.
  await flip("International Usage: Disabled");
  await press("Yes, Active");
  expect(await screen.findByRole("switch", { name: "International Usage: Enabled" })).toBeChecked();
  // The array has to match in length too, so the refused attempt must not have sent anything.
  expect(bank.sent(`PUT ${place}/${cardNo.value}/internationalusage`)).toMatchObject([{ isInternationalUsage: true }]);
});

test.each(["debit-card-list", "debit-card"])(
  "%s starts with the first account that has cards or, if none has any, with the first account",
  async (name) => {
    const account = () => screen.getByRole("combobox", { name: "Select Account" });
    // Covers the empty texts of both screens: “No cards to display” and “No Active/Blocked Cards.”
    const none = /^No (cards to display|Active\/Blocked Cards\.)$/;
    // Gives the first account no cards, so the screen has to move on by itself to A4122.
    tell(`GET ${place}`, () => ({}));
    await open(name);
    await screen.findByText(cardOf("A4122").cardNo.displayValue);
    expect(account()).toHaveDisplayValue(/4122/);
    await choose("Select Account", "4121"); // the customer's own choice stays
    expect(await screen.findByText(none)).toBeVisible();
    expect(account()).toHaveDisplayValue(/4121/);

    cleanup();
    // Now A4122 has no cards either, and the response set for the first account still applies. The
    // choice then falls back to 4121.
    tell("GET accounts/demandDeposit/A4122/debitCards", () => ({}));
    await open(name);
    expect(await screen.findByText(none)).toBeVisible();
    expect(account()).toHaveDisplayValue(/4121/);
  },
);

/** Blocks a card and orders a replacement to a branch. */
async function blockAndReplace(accountId: string, as: string) {
  const dashboard = await open("debit-card-hotlisting", { as, params: { id: { value: accountId, displayValue: "" } } });
  await choose("Reason", "Lost");
  await pick("Yes");
  await pick("Branch Near Me");
  await choose("City", "Pune");
  await choose("Branch", "Pune");
  await press("Review");
  await press("Confirm");
  return dashboard;
}

test("a lost card is blocked permanently and replaced, and can't be blocked again", async () => {
  const { cardNo } = cardOf("100100004121");
  const dashboard = await blockAndReplace("100100004121", "retail");
  expect(await screen.findByText("Your card has been successfully blocked!")).toBeVisible();
  expect(await beside("Current Status:")).toBe("Permanently Blocked");
  expect(await beside("Block Card Service Request Number")).toMatch(/SRV\d+/);
  expect(await beside("Replacement Card Service Request Number")).toMatch(/SRV\d+/);
  // The reason “Lost” travels as the code L. With toEqual, the test also makes sure that one
  // request was sent and that it has no further fields.
  expect(bank.sent("POST cz/v1/brimoradebitCards/hotlist")).toEqual([{ cardNo: cardNo.value, reason: "L", reasonDesc: null }]);
  expect(bank.sent(`POST ${place}/${cardNo.value}/replace`)).toMatchObject([{ deliveryOption: "BRN", address: { city: "Pune" } }]);

  for (const name of ["debit-card-block-unblock", "debit-card-hotlisting"]) {
    await dashboard.loadNamed(name, {});
    // The list has to be opened first: closed, it might contain no options at all, and the check
    // below would pass for any card.
    await userEvent.click(await screen.findByRole("combobox", { name: "Card Number" }));
    expect(screen.queryByRole("option", { name: new RegExp(cardNo.displayValue) })).toBeNull();
  }
});

test.each([404, 500])(
  "a lost card can be blocked without a reason if the bank responds with %i to the request for the reasons",
  async (status) => {
    // Sets the failure four times, for reads 0 to 3, so that repeated attempts to get the reasons
    // fail as well.
    for (let reads = 0; reads < 4; reads++) bank.fail("GET enumerations/cardHotlistReasons", status);
    await open("debit-card-hotlisting", { params: { id: { value: "100100004121", displayValue: "" } } });
    // Without a replacement, no address or branch is needed, and the reason is left open too.
    await pick("No");
    expect(
      screen.queryByText(/isn't blocked yet/),
      "this text is only for customers who have pressed a card's own block button",
    ).toBeNull();
    await press("Review");
    await press("Confirm");
    expect(await screen.findByText("Your card has been successfully blocked!")).toBeVisible();
    expect(bank.sent("POST cz/v1/brimoradebitCards/hotlist")).toMatchObject([{ reason: null }]);
  },
);

test("a card can be blocked temporarily and unblocked again, and the customer reads first which block is final", async () => {
  const dashboard = await open("debit-card", { params: { id: { value: "100100004121", displayValue: "" } } });
  expect(await screen.findByText(/^“Block Card” can't be undone/)).toBeVisible();
  await press("Temporary Block");
  await press("Yes");
  // The choice comes from the button that led here, so the user doesn't have to make it again.
  expect(await screen.findByRole("radio", { name: "Temporary Block" })).toBeChecked();
  expect(screen.getByText(/^Your card isn't blocked yet/)).toBeVisible();
  await choose("Reason", "Lost");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Your card has been successfully blocked!");
  const { cardNo } = cardOf("100100004121");
  expect(bank.sent("POST cz/v1/brimoradebitCards/tempblockunblock")).toMatchObject([{ cardNo: cardNo.value, actionType: "TEM" }]);

  // Spreads the record only now, after the block, so that the details open with the new status and
  // offer to unblock the card.
  await dashboard.loadComponent("debit-card-details", { ...cardOf("100100004121") });
  await press("Unblock Card");
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Your card can be used again.")).toBeVisible();
});

test("a card's limits for international use can be set up to their maximum", async () => {
  await open("debit-card-atmposlimit");
  await choose("Card Number", "4121");
  await flip("International");
  await press("Review");
  expect(await screen.findByText("Switch on at least one way to use the card here.")).toBeVisible();
  // The domestic part uses the same labels, so the searches below are limited to the international
  // section.
  const abroad = (await screen.findByRole("heading", { name: "International Limits" })).closest("section")!;
  await userEvent.click(within(abroad).getByRole("switch", { name: "Purchase Limit" }));
  const limit = await within(abroad).findByRole("textbox", { name: "New Limit: Purchase Limit" });
  await userEvent.clear(limit);
  // One above the maximum of 100,000, which makes it the smallest whole amount that is too high.
  await userEvent.type(limit, "100001");
  await press("Review");
  await waitFor(() => expect(limit).toBeInvalid());
  expect(limit).toHaveAccessibleDescription(/^Min: Rs\.[\d,]+ Max: Rs\.100,?000$/);
  await userEvent.clear(limit);
  await userEvent.type(limit, "500.5");
  await press("Review");
  expect(await within(abroad).findByText("Please enter a valid amount. Decimals are not allowed.")).toBeVisible();
  await userEvent.clear(limit);
  // Exactly the maximum, which has to be accepted and arrives at the bank as the number 100_000.
  await userEvent.type(limit, "100000");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your request for Debit Card Limits Change has completed successfully")).toBeVisible();
  // int_atm_enabled is false, because only the switch for purchases was turned on in the
  // international section.
  expect(bank.sent("POST cz/v1/brimoradebitCards/changelimit")).toMatchObject([
    { dom_enabled: true, int_enabled: true, int_pos_enabled: true, int_posLimit: 100_000, int_atm_enabled: false },
  ]);
});

test("a card's PIN can only be set with the card's correct expiry date", async () => {
  await open("debit-card-instant-pin");
  const { expiryDate } = cardOf("100100004121");
  await choose("Card Number", "4121");
  // Expiry dates start with the year and the month, so 2028-05-31 would give 2028 here and 05
  // below.
  await choose("Card Expiry (YYYY)", expiryDate.slice(0, 4));
  // The wrong month differs from the right one in either case: for 05 it is 01, and for 01 it is
  // 02.
  const [right, wrong] = [expiryDate.slice(5, 7), expiryDate.slice(5, 7) === "01" ? "02" : "01"];
  await choose("Card Expiry (MM)", wrong);
  await press("Submit");
  expect(await screen.findByText("Invalid Expiry")).toBeVisible();
  await choose("Card Expiry (MM)", right);
  await press("Submit");
  await type("Enter New ATM PIN", "4711");
  // Differs from 4711 in the last digit, so the first attempt is refused before a code is asked
  // for.
  await type("Confirm New ATM PIN", "4712");
  await press("Submit");
  expect(await screen.findByText("Re-entered Pin does not match.")).toBeVisible();
  await type("Confirm New ATM PIN", "4711");
  await press("Submit");
  await giveCode();
  expect(await screen.findByText("Your request for Instant PIN Generation has completed successfully")).toBeVisible();
});

test("a card's e-mandates are listed, and can be deleted together after a question", async () => {
  await open("debit-card-mandate");
  const { expiryDate, cardNo } = cardOf("100100004121");
  await choose("Card Number", "4122 Active");
  await choose("Card Expiry (MM)", expiryDate.slice(5, 7));
  await choose("Card Expiry (YYYY)", expiryDate.slice(0, 4));
  await press("Show E-Mandates");
  expect(await screen.findByText("There are no e-mandates on this card.")).toBeVisible();
  await choose("Card Number", "4121");
  await choose("Card Expiry (MM)", expiryDate.slice(5, 7));
  await choose("Card Expiry (YYYY)", expiryDate.slice(0, 4));
  await press("Show E-Mandates");
  expect(await screen.findByText("Film Club")).toBeVisible();
  await press("Delete all e-mandates on this card");
  await agree("Delete");
  expect(await screen.findByText("Current Status:")).toBeVisible();
  // Here the whole identifier is sent as the card number, while the request for a block contains
  // only cardNo.value.
  expect(bank.sent("POST cz/v1/brimoradebitCards/eMandateDel")).toEqual([{ cardNumber: cardNo }]);
});

// The third value names the field that a pending request is tied to. An application is tied to the
// account, as there is no card yet, the others to the card.
test.each([
  ["upgrade-card", "CHANGE_DEBIT_CARD", "cardNo"],
  ["reissue-card", "REPLACE_DEBIT_CARD", "cardNo"],
  ["debit-card-pin-request", "DEBIT_CARD_PIN", "cardNo"],
  ["debit-card-apply", "APPLY_DEBIT_CARD", "accountId"],
] as const)("%s can't be requested again while the bank is working on it", async (name, requestType, subject) => {
  const card = cardOf("100100004121");
  // Puts the request straight into the sandbox, before the page opens, and returns its number for
  // the message below.
  const number = raise(users[0]!, requestType, "DE", card[subject]);
  // The id is added for the application page, which is opened with an account rather than a card.
  await open(name, { params: { ...card, id: card.accountId } });
  expect(await screen.findByText(`You have already requested this: ${number}. The bank is working on it.`)).toBeVisible();
  expect(screen.queryByRole("button", { name: /^(Review|Submit)$/ })).toBeNull();
});

test("the page for requesting a PIN also offers the card's other services", async () => {
  const dashboard = await open("debit-card-pin-request", { params: { ...cardOf("100100004121") } });
  const services = within(await screen.findByRole("list", { name: "Card Details" }));
  // The page's own service is left out of the list, since it would only lead back here.
  expect(services.queryByRole("button", { name: "Request Pin" })).toBeNull();
  await userEvent.click(services.getByRole("button", { name: "Reissue Card" }));
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "reissue-card" }));
});

test("if the response to a replacement contains no request number, the customer reads that the outcome isn't known", async () => {
  await open("reissue-card", { as: "founder", params: { ...cardOf("100300009002") } });
  await pick("My Address");
  await choose("Address Type", "Residence");
  await press("Review");
  // Set after the review, so that the empty response is the one to the final POST.
  tell("POST accounts/demandDeposit/100300009002/debitCards", () => ({}));
  await press("Proceed");
  expect(await screen.findByText("We can't tell whether your request went through.")).toBeVisible();
  expect(screen.getByRole("button", { name: "Proceed" })).toBeVisible();
});

test("a virtual card that was requested is shown as in progress", async () => {
  await open("virtual-card-request");
  await choose("Select Account Number", "4121");
  await press("Review");
  await press("Proceed");
  expect(await beside("Status")).toBe("Under Progress");
});

test("a company's lost card is blocked by one approval, and replaced by another", async () => {
  await blockAndReplace("100300009001", "maker");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  const numbers = [await beside("Reference Number"), await beside("Replacement Card: Reference Number")];
  // New transactions are put at the front, so the replacement, filed last, is at 0 and the block
  // at 1.
  expect(numbers).toEqual([transactions[1]!.transactionId, transactions[0]!.transactionId]);
  // Index 1 is the second newest request, the block; without an index, as further down, the newest
  // one is opened.
  await openNewestRequest("approver", 1);
  expect(await screen.findByText("Lost")).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
  expect(cardOf("100300009001").cardStatus).toBe("HOTLISTED");
  await openNewestRequest();
  expect(await beside("Delivery Location")).toContain("Pune");
  await press("Approve");
  // Approval completes the block, but a replacement is then still a request that the bank has to
  // work on.
  expect(await beside("Status")).toBe("Under Progress");
  // Service requests are added at the end, in contrast to the transactions, so the last two are
  // the block and then the replacement.
  expect(serviceRequests.slice(-2).map(({ requestType }) => requestType)).toEqual(["HOTLIST_DEBIT_CARD", "REPLACE_DEBIT_CARD"]);
  expect(await beside("Service Request Number")).toContain(serviceRequests.at(-1)!.serviceId);
});

test("a card is blocked even if the bank refuses to replace it, and the customer reads why there is no replacement", async () => {
  const card = cardOf("100100004121");
  // A replacement for this card is already pending, which makes the sandbox refuse the second one
  // while the block goes through.
  raise(users.find(({ userName }) => userName === "retail")!, "REPLACE_DEBIT_CARD", "DE", card.cardNo, { cardNo: card.cardNo });
  await blockAndReplace("100100004121", "retail");
  expect(await screen.findByText("Your card has been successfully blocked!")).toBeVisible();
  expect(screen.getByText(/^The replacement card was not ordered\. You have already requested this/)).toBeVisible();
  expect(card.cardStatus).toBe("HOTLISTED");
  await press("Replacement Card");
  expect(await screen.findByText(/^You have already requested this: SRV/)).toBeVisible();
});

test("new limits are confirmed channel by channel, and the customer reads if the cards' host declines them", async () => {
  const params = { ...cardOf("100100004121") };
  await open("debit-card-limits", { params });
  expect(await screen.findAllByText("Maximum Limit")).toHaveLength(8); // including those of channels that are switched off
  await enter("New Limit: Domestic Cash Withdrawal Limit", "1500");
  await press("Review");
  await press("Proceed");
  const channel = await screen.findByRole("switch", { name: "Domestic Cash Withdrawal Limit" });
  // The confirmation only shows the channels: a click must not change the switch.
  await userEvent.click(channel);
  expect(channel).toBeChecked();
  expect(screen.getAllByText("Maximum Limit")).toHaveLength(8);
  expect(screen.getAllByText("New Limit")[0]!.nextSibling).toHaveTextContent("1,500");

  cleanup();
  await open("debit-card-limits", { params });
  await enter("New Limit: Domestic Cash Withdrawal Limit", "1600");
  await press("Review");
  // The refusal comes as an ordinary response with a responseCode in it, not through bank.fail, so
  // the page has to look into the body.
  tell("PUT debitCards", () => ({ responseCode: "051", statusMsg: "Declined" }));
  await press("Proceed");
  expect(await screen.findByText("We couldn't change the limits. Please try again later.")).toBeVisible();
});

test("a limit that was entered for a channel isn't sent if the channel is then switched off", async () => {
  const card = cardOf("100100004121");
  await open("debit-card-limits", { params: { ...card } });
  // Entered before the channel is switched off, since the test is about an amount left behind in
  // the form.
  await enter("New Limit: Domestic Cash Withdrawal Limit", "9999999");
  await flip("Domestic Cash Withdrawal Limit");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Confirmation");
  await open("debit-card-atmposlimit");
  await choose("Card Number", "4121");
  // The first of the boxes with this name belongs to domestic use, which is switched off as a
  // whole below.
  const shops = (await screen.findAllByRole("textbox", { name: "New Limit: Purchase Limit" }))[0]!;
  await userEvent.clear(shops);
  await userEvent.type(shops, "9999999");
  await flip("Domestic");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Your request for Debit Card Limits Change has completed successfully");
  // 25,000 is sent instead of the 9,999,999 that was entered, and in the request after it 50,000
  // for purchases.
  expect(bank.sent(`PUT cz/v1/debitCards/100100004121/${card.cardNo.value}/fetchlimitsrest`)).toMatchObject([
    { limitDetails: [{ domAtmLimit: 25_000 }] },
  ]);
  expect(bank.sent("POST cz/v1/brimoradebitCards/changelimit")).toMatchObject([{ dom_enabled: false, dom_posLimit: 50_000 }]);
});

test("a maker's new limits await approval, and are completed once they are approved", async () => {
  await open("debit-card-limits", { as: "maker", params: { ...cardOf("100300009001") } });
  await userEvent.clear(await screen.findByRole("textbox", { name: "New Limit: Domestic Cash Withdrawal Limit" }));
  await enter("New Limit: Domestic Cash Withdrawal Limit", "70000");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();

  await openNewestRequest();
  // The 70000 that the maker entered is shown formatted, so the approver can check the amount
  // before approving it.
  expect(await beside("Domestic Cash Withdrawal Limit")).toContain("70,000");
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
});
