import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { open, press } from "@/test/open";

Object.assign(document.documentElement.dataset, { bankLayer: "off" });

test("a card that the bank's staff are to block or to unblock isn't said to be so yet", async () => {
  await open("debit-card", { params: { id: { value: "100100004121", displayValue: "" } } });
  await press("Temporary Block");
  await press("Yes");
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Under Progress")).toBeVisible();
  expect(screen.getByText(/^SRV\d{9}$/)).toBeVisible();
});
