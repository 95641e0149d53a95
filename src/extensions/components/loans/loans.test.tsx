/*
 * Runs three loan journeys through the screens against the simulated bank: the status of KCC
 * applications, the request for a Shishu Mudra loan and the request for a call by a branch. Each
 * test opens a component by its name, acts through the visible labels, and checks the page or the
 * requests that the bank received.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, choose, enter, open, pick, press } from "@/test/open";

test("the status page shows the latest KCC application among all loan applications", async () => {
  await open("view-kcc-application-status");
  expect(await screen.findByText("KCC-4121")).toBeVisible();
  expect(bank.sent("POST cz/v1/ApplyForGoldLoan/CustomerApplicationStatus")).toEqual([{ custId: "retail", uRN: "", mobile: "" }]);
});

test("a small business can request a loan of up to fifty thousand rupees from the screen with the services for small businesses", async () => {
  await open("msme-services");
  await press("Apply for Shishu Mudra Loan");
  // One rupee above the limit of 50,000, so the review must mark the field as invalid.
  await enter("Loan Amount", "50001");
  await enter("Business to be financed", "Tailoring");
  await choose("City", "Pune");
  await press("Review");
  expect(await screen.findByRole("textbox", { name: "Loan Amount" })).toBeInvalid();
  // The limit itself is still allowed.
  await enter("Loan Amount", "50000");
  bank.fail("GET locations/branches"); // the name of the branch isn't essential
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText(/^PMMY-\d{6}$/)).toBeVisible();
  expect(await beside("Status"), "the branch still has to decide").toBe("Under Progress");
});

test("a customer can request a call by the branch with a certain postal code", async () => {
  await open("apply-loans");
  await choose("I want to apply for:", "Insurance");
  await choose("I want an insurance for:", "Life");
  // The date is far ahead so that it stays in the future whenever the test runs.
  await enter("Choose Date*:", "31 Dec 2099");
  await choose("Choose Time*:", "10:00");
  await pick("Pincode");
  await enter("Enter Pin Code", "682001");
  await press("Proceed");
  await screen.findByText("Kochi Main Branch");
  expect(await beside("Status")).toBe("Under Progress");
  // The branch code shows that the branch found by the postal code is the one that gets the
  // request.
  expect(bank.sent("POST cz/v1/callback")).toMatchObject([{ subject: "INSURANCE", product: "LIFE", branchCode: "1002" }]);
});
