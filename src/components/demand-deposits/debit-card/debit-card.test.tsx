import { debitCards } from "@sandbox/data/cards";
import { cleanup, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { beside, open, press } from "@/test/open";

Object.assign(document.documentElement.dataset, { bankLayer: "off" });

const openCards = () => open("debit-card", { params: { id: { value: "100100004121", displayValue: "" } } });

test("a card that the bank's staff are to block or to unblock isn't said to be so yet, and they are asked once", async () => {
  await openCards();
  await press("Temporary Block");
  await press("Yes");
  await press("Review");
  await press("Confirm");
  expect(await beside("Status")).toBe("Under Progress");
  expect(screen.getByText(/^SRV\d{9}$/)).toBeVisible();

  cleanup();
  await openCards();
  await press("Temporary Block");
  await press("Yes");
  expect(await screen.findByText(/^You have asked for this already: SRV/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();

  cleanup();
  debitCards.find(({ accountId }) => accountId.value === "100100004121")!.cardStatus = "INACTIVE";
  await openCards();
  await press("Unblock Card");
  const { displayValue } = debitCards.find(({ accountId }) => accountId.value === "100100004121")!.cardNo;
  expect(await screen.findByRole("dialog", { name: `Unblock Card ${displayValue}` })).toBeVisible();
  await press("Yes");
  expect(await beside("Status")).toBe("Under Progress");
  expect(await beside("Card Number")).toBe(displayValue);
  cleanup();
  await openCards();
  expect(await screen.findByText(/You have asked for this already: SRV/)).toHaveTextContent(/^Unblock Card: /);
  expect(screen.queryByRole("button", { name: "Unblock Card" })).toBeNull();
});
