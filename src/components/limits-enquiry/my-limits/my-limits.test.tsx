/*
 * Checks which tabs the product's page offers as the transaction changes on one open screen.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { choose, open } from "@/test/open";

test("the product's page shows limits for groups of channels only for transfers through clearing networks", async () => {
  document.documentElement.dataset.bankLayer = "off";
  await open("my-limits");
  // findByRole fails on several matches, so this also proves that there's a single tab.
  expect(await screen.findByRole("tab"), "the only tab is selected").toHaveAttribute("aria-selected", "true");
  await choose("Transactions", "Internal Transfer");
  expect(await screen.findByRole("tab", { name: "Transaction Group Limits" })).toHaveAttribute("aria-selected", "false");
  // The tabs have been rendered by now, so a missing one is really absent.
  expect(screen.queryByRole("tab", { name: "Channel Group Limits" })).toBeNull();
  await choose("Transactions", "Domestic Transfer by NEFT");
  expect(await screen.findByRole("tab", { name: "Channel Group Limits" })).toBeVisible();
});
