/*
 * Follows requests to block and unblock a card while bankLayer is "off", where the bank's staff
 * handle them. The first test sends a request, then reopens the card's pages to check that it is
 * shown as in progress and can't be sent again. The second checks what a retail customer and a
 * maker read before a lost card is blocked.
 */
import { debitCards } from "@sandbox/data/cards";
import { cleanup, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { beside, open, pick, press } from "@/test/open";

Object.assign(document.documentElement.dataset, { bankLayer: "off" });

const openCards = () => open("debit-card", { params: { id: { value: "100100004121", displayValue: "" } } });

/**
 * Matched on several pages, since the customer has to read both before and after sending that the
 * request doesn't stop the card yet.
 */
const works = /The card will work until your request is processed\./;

test("requests to block or unblock a card are shown as in progress, and can't be sent twice", async () => {
  await openCards();
  await press("Temporary Block");
  await press("Yes");
  expect(await screen.findByText(works)).toBeVisible();
  await press("Review");
  expect(await screen.findByText(works)).toBeVisible();
  await press("Confirm");
  expect(await beside("Status")).toBe("Under Progress");
  expect(screen.getByText(works)).toBeVisible();
  expect(screen.getByText(/^SRV\d{9}$/)).toBeVisible();

  const card = debitCards.find(({ accountId }) => accountId.value === "100100004121")!;
  // Unmounts the previous page, so that the queries below can't find its leftovers.
  cleanup();
  await openCards();
  expect(await screen.findByText(/You have already requested this: SRV/)).toHaveTextContent(/^Temporary Block: /);
  expect(screen.queryByRole("button", { name: "Temporary Block" })).toBeNull();
  cleanup();
  await open("debit-card-details", { params: { ...card } });
  expect(await screen.findByText(/You have already requested this: SRV/)).toHaveTextContent(/^Temporary Block: /);
  await press("Temporary Block");
  // On the request's own page the message stands without the service's name in front, unlike in
  // the table and the details.
  expect(await screen.findByText(/^You have already requested this: SRV/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();

  cleanup();
  // Changes the sandbox's own record, and has to come before the spread, which copies the status
  // as it is at that moment.
  card.cardStatus = "INACTIVE";
  await open("debit-card-details", { params: { ...card } });
  await press("Unblock Card");
  const { displayValue } = card.cardNo;
  expect(await screen.findByRole("dialog", { name: `Unblock Card ${displayValue}` })).toBeVisible();
  await press("Yes");
  expect(await beside("Status")).toBe("Under Progress");
  expect(await beside("Card Number")).toBe(displayValue);
  cleanup();
  await openCards();
  expect(await screen.findByText(/You have already requested this: SRV/)).toHaveTextContent(/^Unblock Card: /);
  expect(screen.queryByRole("button", { name: "Unblock Card" })).toBeNull();
});

test.each([
  ["retail", "100100004121", /^Your card isn't blocked yet. Confirm on the next page to block it/],
  ["maker", "100300009001", /^Your card isn't blocked yet.*If approval is needed, the card will work until it's given/],
])("%s reads that a lost card isn't blocked yet, and until when it will work", async (as, accountId, text) => {
  const card = debitCards.find((one) => one.accountId.value === accountId)!;
  // Sets a status that can be blocked, because the first test changes the retail card's record to
  // INACTIVE.
  card.cardStatus = "ISSUED";
  await open("debit-card-details", { as, params: { ...card } });
  await press("Block Card");
  expect(await screen.findByText(text)).toBeVisible();
  await pick("Temporary Block");
  // Once the temporary block is picked, the text also says when to use the permanent one.
  expect(screen.getByText(works)).toHaveTextContent(/“Permanent Block \(Hotlist\)” can't be undone.*Use it if the card is lost/);
});
