/*
 * Tests the fund panel against the sandbox, and the price and rating on their own. The panel tests
 * open it through openFund and search only inside it. Where a test needs missing data or a
 * failure, it changes the sandbox's answer before opening the fund, since the panel starts reading
 * at once.
 */
import { MantineProvider } from "@mantine/core";
import { inr } from "@sandbox/data/amounts";
import { act, render, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { InvestmentScheme } from "@/records/mutual-funds";
import { bank, tell } from "@/test/bank";
import { beside, open } from "@/test/open";
import { Price, Rating } from "../price";

/**
 * The information is a side panel and not a page, so another screen has to be open first. The
 * result is limited to the dialog, which keeps texts of the screen behind it out of the searches.
 */
async function openFund(schemeCode: string) {
  const dashboard = await open("redeem-funds-global");
  // Opening the panel updates React state outside a user event, hence act.
  await act(async () => dashboard.openRightPanel("fund-information", { schemeCode }, "Fund"));
  return within(await screen.findByRole("dialog"));
}

test("a fund's panel shows its past year, how to invest in it, its returns and its holdings", async () => {
  const panel = await openFund("BNYLC");
  expect(await panel.findByText("Equity - Large Cap")).toBeVisible();
  expect(panel.getByText("0.79(0.32%)")).toBeVisible();
  expect(panel.getByRole("img", { name: "4 of 5" })).toBeVisible();

  await userEvent.click(panel.getByRole("tab", { name: "How To Invest" }));
  expect(await panel.findByText("Minimum Subsequent Investment")).toBeVisible();
  expect(await beside("Minimum Subsequent Investment")).toBe("₹ 500.00");

  await userEvent.click(panel.getByRole("tab", { name: "Performance" }));
  expect(await panel.findByText("Fund Return(%)")).toBeVisible();

  await userEvent.click(panel.getByRole("tab", { name: "Portfolio" }));
  const sectors = within(await panel.findByRole("table", { name: "Top 5 Sectors" }));
  // Waits until the table is filled, because getAllByRole below doesn't wait.
  await sectors.findByText("Energy");
  // Each sector once, the largest first.
  expect(
    sectors
      .getAllByRole("row")
      .slice(1)
      .map(({ textContent }) => textContent),
  ).toEqual(["Financial Services19.7", "Information Technology16.2", "Energy10.3", "Automobiles7.3", "Consumer Goods5.7"]);
  await userEvent.click(panel.getByText("Top 10 Holdings"));
  // Ten holdings and the header row make 11.
  expect(within(panel.getByRole("table", { name: "Top 10 Holdings" })).getAllByRole("row")).toHaveLength(11);
});

test.each([
  ["systematicInvestment", "Systematic Investment Plan", "Lump sum Investment"],
  ["lumpsumInvestment", "Lump sum Investment", "Systematic Investment Plan"],
  ["schemeOtherDetailsDTO", "Other Details", "Lump sum Investment"],
])("if a fund has no %s, the other ways to invest are shown", async (name, missing, there) => {
  // The computed key blanks just the one section under test and keeps the rest of the answer, so
  // the other sections must still appear.
  tell<{ schemeInvestmentDetailDTO: object }>("GET schemes/BNYLC/schemeInvestmentDetails", ({ schemeInvestmentDetailDTO }) => ({
    schemeInvestmentDetailDTO: { ...schemeInvestmentDetailDTO, [name]: null },
  }));
  const panel = await openFund("BNYLC");
  await userEvent.click(await panel.findByRole("tab", { name: "How To Invest" }));
  expect(await panel.findByText(there)).toBeVisible();
  // queryByText returns null if nothing is found, where getByText would throw.
  expect(panel.queryByText(missing)).toBeNull();
});

test("a fund that is too new for any returns is shown with its benchmark", async () => {
  // Only the first entry, the fund, loses its figures. The remaining entries stay as they are, so
  // the benchmark still has returns to show.
  tell<{ schemePerformanceDetailsDTO: object[] }>(
    "GET schemes/BNYLC/performance",
    ({ schemePerformanceDetailsDTO: [fund, ...others] }) => ({
      schemePerformanceDetailsDTO: [{ ...fund, schemePerformanceDTO: null }, ...others],
    }),
  );
  const panel = await openFund("BNYLC");
  await userEvent.click(await panel.findByRole("tab", { name: "Performance" }));
  // The first row is the header and is skipped; the fund comes before its benchmark.
  const [, fund, benchmark] = await within(await panel.findByRole("table", { name: "Performance" })).findAllByRole("row");
  // The anchors make sure that the row has its label and nothing else, such as a stray zero or
  // NaN.
  expect(fund).toHaveTextContent(/^Fund Return\(%\)$/);
  expect(benchmark).toHaveTextContent(/\d/);
});

test("a part that can't be read can be tried again", async () => {
  // The first read fails, and the one started by the button succeeds.
  bank.fail("GET schemes/BNYLC/snapshot");
  const panel = await openFund("BNYLC");
  await userEvent.click(await panel.findByRole("button", { name: /again/i }));
  expect(await panel.findByText("52 Week High")).toBeVisible();
});

// No change counts as up: an amount of 0 expects "true", and only the negative amount expects
// "false".
test.each([
  [1.25, 0.5, "1.25(0.5%)", "true"],
  [-0.8, -1.2, "-0.8(-1.2%)", "false"],
  [0, 0, "0(0%)", "true"],
])("a change of %d by %d percent reads %s", (amount, latestPriceDiffPercent, text, up) => {
  // Holds only the members that this test needs, hence the cast to InvestmentScheme below.
  const scheme = { nav: inr(10), latestPriceDiff: { amount, currency: "INR" }, latestPriceDiffPercent };
  render(
    <MantineProvider env="test">
      <Price {...(scheme as InvestmentScheme)} />
      <Rating value="4.6" />
    </MantineProvider>,
  );
  expect(screen.getByText(text).dataset.up).toBe(up);
  // A rating of 4.6 shows 4 of 5, so it is rounded down and not to the nearest star.
  expect(screen.getByRole("img", { name: "4 of 5" })).toBeVisible();
});
