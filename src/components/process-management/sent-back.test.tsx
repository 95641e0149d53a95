/*
 * Takes an application of each kind through a full round: the maker sends it, the approver sends
 * it back, and the maker changes one entry and sends it again. Each row gives the call, the first
 * body, the change on screen and the entries expected afterwards.
 */
import { inr } from "@sandbox/data/amounts";
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { enter, openNewestRequest, press, tick } from "@/test/open";

/**
 * Stands unchanged in both the first body and the expected one, which shows that entries the maker
 * doesn't touch survive the round.
 */
const request = {
  facilityType: "ODF",
  facilityAmount: inr(900_000),
  tenure: { years: 2, months: null },
  purpose: "Cotton",
  instructions: "",
  facilityDetailsList: [],
};
const amendment = {
  facilityId: "GUARANTEE_1",
  facilityAmount: inr(3_000_000),
  tenure: { years: null, months: null },
  purpose: "A larger tender",
  instructions: "",
};
const loanRequirements = {
  loanAmount: inr(750_000),
  tenure: { years: 3, months: null },
  instructions: "",
  linkedFacilities: [{ facilityId: "WCAP_1", priority: 1, percentage: 100 }],
};
const businessDetails = {
  businessNature: "TRADING",
  turnoverCurrency: "INR",
  operatingProfit: 500_000,
  netProfit: 300_000,
  balanceSheetSize: 9_000_000,
  licenseNumber: "",
};

test.each([
  {
    call: "credit-facility/applications",
    body: { facilityDetailsModel: { facilityDescription: "Winter season", facilityDetailsList: [request] } },
    change: () => enter("Facility Requirement Details", "Spring season"),
    becomes: { facilityDetailsModel: { facilityDescription: "Spring season", facilityDetailsList: [request] } },
  },
  {
    call: "credit-facility/amendments",
    body: { facilityDetailsModel: { facilityDescription: "Guarantees", facilityDetailsList: [], amendment } },
    // The amount goes from 3,000,000 to 3,500,000. Only the amendment is listed as expected, so
    // the description isn't compared in this row.
    change: () => enter("How much facility amount do you need?", "3500000"),
    becomes: { facilityDetailsModel: { amendment: { ...amendment, facilityAmount: inr(3_500_000) } } },
  },
  {
    call: "qzclpm/applications",
    body: { requestType: "WorkingCapitalLoan", businessDetails, loanRequirements },
    // The net profit isn't on the first step, so the test has to move on before it can change
    // 300,000 to 310,000.
    change: async () => {
      expect(await screen.findByText("Working Capital")).toBeVisible();
      await press("Next");
      await enter("What is your net profit for the year?", "310000");
    },
    becomes: { requestType: "WorkingCapitalLoan", businessDetails: { ...businessDetails, netProfit: 310_000 }, loanRequirements },
  },
])("an application to $call that was sent back can be changed, and is sent again completely", async ({ call, body, change, becomes }) => {
  // The status 202 means accepted but not yet completed, so there is a request for the approver to
  // open.
  expect((await send("maker", `POST ext/v1/${call}`, body)).status).toBe(202);
  await openNewestRequest("approver");
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  await press("Edit");
  await change();
  // The kinds differ in their number of steps, so this goes on until the last one offers the
  // review.
  while (!screen.queryByRole("button", { name: "Save and Review" })) await press("Next");
  const mayBeTwice = !call.endsWith("amendments");
  // The clerk sends exactly what the maker is about to send, so the maker's request counts as a
  // repetition and has to be confirmed with "Yes" below.
  if (mayBeTwice) await send("clerk", `POST ext/v1/${call}`, becomes);
  await press("Save and Review");
  await tick(/I accept/);
  await press("Proceed");
  if (mayBeTwice) {
    await screen.findByText(/made the same request/);
    await press("Yes");
  }
  await screen.findByText("Pending for Approval");
  // The same call was made before in this test, so only the last one is the maker's second
  // attempt.
  const again = bank.sent(`POST ext/v1/${call}`).at(-1);
  expect(again).toMatchObject(becomes);
  // toMatchObject tolerates further properties, so an amount that slipped in needs a check of its
  // own.
  expect(again, "only approvers see it").not.toHaveProperty("amount");
});
