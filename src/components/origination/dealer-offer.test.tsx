/*
 * Opens the requirements step for two dealers and checks how a dealer's offer, if there is one,
 * fills the loan before the applicant types anything.
 */
import { inr } from "@sandbox/data/amounts";
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { openStep } from "@/test/open-step";

test("an application for a dealer's car starts with the dealer's offer, and asks for everything else", async () => {
  const { application, step } = await openStep("requirements", { product: "PGAUTO1", given: { dealerId: "DL01" } });
  expect(application.requirements).toMatchObject({
    requestedAmount: inr(600_000), // whole amounts: 748,999.50 less 148,999
    requestedTenure: { years: 4, months: 6 },
    vehicleDetails: { vehicleModel: "Comet", vehicleMakeType: "ASTRA" },
  });
  // The field groups digits the Indian way, so 600,000 appears as 6,00,000.
  expect(await screen.findByRole("textbox", { name: "Loan Amount" })).toHaveValue("6,00,000");
  expect(step.lacking).toBe(true);
});

test("without a dealer's offer, the applicant enters the loan by hand", async () => {
  const { application } = await openStep("requirements", { product: "PGAUTO1", given: { dealerId: "DL02" } });
  expect(await screen.findByRole("textbox", { name: "Loan Amount" })).toHaveValue("");
  // Without an offer, `postDealerDetails` returns before it adds requirements, so no loan
  // application is sent to the bank.
  expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`)).toEqual([]);
});
