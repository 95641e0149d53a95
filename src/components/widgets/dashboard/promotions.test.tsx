/*
 * Draws dashboard widgets by name, as a dashboard does, and checks which pictures and links
 * appear. The first query in each test waits, since the widgets aren't there at once.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { Component } from "@/framework/component";
import { press } from "@/test/open";
import { show } from "@/test/show";

// `Promotion1` has a banner and `Promotion9` has none, so the two banner widgets together must
// give exactly one picture.
test("banners show the picture that was chosen in the designer, or nothing if there is no such picture", async () => {
  show(
    <>
      <Component name="supply-chain-finance-banner" params={{ type: "Promotion1" }} />
      <Component name="supply-chain-finance-banner" params={{ type: "Promotion9" }} />
      <Component name="wealth-management-promotional-offers" params={{ type: "Promotion2" }} />
    </>,
  );
  expect(await screen.findByText("A little every month")).toBeVisible();
  expect(await screen.findAllByRole("img", { name: /^Invoices paid the same day/ })).toHaveLength(1);
});

test("the bank's offers open in a new window, and all partner offers are shown on request", async () => {
  show(
    <>
      <Component name="bank-promotional-offers" />
      <Component name="offers" family="widgets/dashboard" />
    </>,
  );
  // The pattern matches the deposit offer's title, "7.40% a year for 444 days".
  expect(await screen.findByRole("link", { name: /444 days/ })).toHaveAttribute("target", "_blank");
  // The cinema offer is the fifth of five and only three are shown at first, so it proves that the
  // list starts short and that the button completes it.
  expect(screen.queryByRole("img", { name: "Offer on Cinema" })).toBeNull();
  await press("View All");
  expect(screen.getByRole("img", { name: "Offer on Cinema" })).toBeVisible();
});
