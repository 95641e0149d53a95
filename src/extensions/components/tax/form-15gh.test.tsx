/*
 * Tests the tax declaration from the filled form to its effect, and the claim of a gas subsidy,
 * against a test bank. The bank keeps what it receives, so the order of steps matters: a
 * declaration sent in one step changes the tax, the search results and the pending requests that
 * later steps see. Most steps go through the screens by their labels, while the age check calls
 * the service functions directly.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import { financialYears } from "@/components/interest-certificates/financial-years";
import { fetchCurrentDate } from "@/records/business-day";
import { bank, signIn } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, pick, press, tick } from "@/test/open";
import { fetchTaxForm, holdForm } from "./form-15gh";

/**
 * The last year in the list, as a number, so that tests can count from it. It is derived from the
 * date that `fetchCurrentDate` returns, so no year has to be written into the tests.
 */
const thisYear = async () => Number(financialYears(await fetchCurrentDate()).at(-1)!.value);

/** Returns the tax that the bank has deducted from this year's interest. */
const taxes = async () => {
  const value = String(await thisYear());
  const answer: { sums: { taxPaid: { amount: number } } } = await baseService.fetch({
    url: "certificate/tds",
    query: { fromYear: value },
    version: "cz/v1",
    throttle: false,
  });
  return answer.sums.taxPaid.amount;
};

test("after a customer has declared to owe no tax, none is deducted for the year, and the declaration can be downloaded", async () => {
  const dashboard = await open("initiate-form-15gh");
  // Some tax must have been deducted at first, or the 0 after the declaration would prove nothing.
  expect(await taxes()).toBeGreaterThan(0);
  await choose("5. Exemption Type", /15G/);
  // Matches the option by its beginning, whatever text follows the year.
  await choose("Last Assessment Year for which Income Tax returns submitted", new RegExp(`^${(await thisYear()) - 1}`));
  await enter("8. Estimated Income for which this Declaration is made", "20000");
  await enter("9. Estimated Total Income of current Financial Year", "900000");
  await enter("Place", "Pune");
  await pick("No");
  // No deposit is chosen yet, so this review has to stop at the field's own error.
  await press("Review");
  expect(await screen.findByText("Kindly select atleast one account to proceed.")).toBeVisible();
  await tick("Select all");
  await press("Review");
  // 900,000 passes the form's rule, as it isn't less than the 20,000 above, so the refusal comes
  // when the form is held for review. With 90,000 the same entries go through.
  expect(await screen.findByText(/above the exemption limit/)).toBeVisible();
  await enter("9. Estimated Total Income of current Financial Year", "90000");
  await press("Review");
  expect(await screen.findByText(/^I, Asha Verma, .* will be nil\.$/)).toBeVisible();
  expect(await beside(/^8\. Estimated Income/)).toContain("₹ 20,000.00");
  expect(await beside(/^9\. Estimated Total Income/)).toContain("₹ 90,000.00");
  await press("Proceed");
  expect(
    await screen.findByText(/^Your request for Form 15G\/H has been submitted successfully. Kindly note the reference number '\d+'/),
  ).toBeVisible();
  expect(await beside("5. Total Projected Income")).toContain("₹ 90,000.00");
  expect(await taxes()).toBe(0);

  // The declaration just filed must now turn up in the search for its year.
  await dashboard.loadNamed("view-form-15gh");
  await choose("Financial Year", new RegExp(`^${await thisYear()}`));
  await press("Search");
  expect(await screen.findByRole("button", { name: "Download" })).toBeVisible();
  await dashboard.loadNamed("update-re-kyc");
  await pick("Yes, nothing has changed");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Your KYC details have been renewed.")).toBeVisible();
  // The request may go out with either method, so both lists are joined. Matching against an array
  // with one element also checks the length, which proves that the renewal was sent exactly once.
  await waitFor(() =>
    expect(bank.sent("PUT cz/v1/KYC/reKYCUpdate").concat(bank.sent("POST cz/v1/KYC/reKYCUpdate"))).toMatchObject([
      { datObtFrIdProof: "", datObtFrAddProof: "", datObtNewPhotoGraph: "" },
    ]),
  );
});

test("the form for people of 60 or more isn't accepted from younger ones", async () => {
  signIn("retail");
  const finYear = `${await thisYear()}`;
  // Goes past the screen, so that the refusal is shown to come from holding the form and not from
  // the types on offer.
  const { reqId, deposits } = await fetchTaxForm(finYear, "15H");
  const declared = { estimatedIncome: 20_000, estimatedTotalIncome: 280_000, otherForms: 0, otherFormsIncome: 0, place: "Pune" };
  // One deposit is enough. If the customer had none, reading its ID would throw and fail the test
  // here.
  const form = { ...declared, finYear, exemptionType: "15H", lastAssessmentYear: finYear, deposits: [deposits![0]!.accountId] };
  await expect(holdForm(reqId, form)).rejects.toThrow("Form 15H is for people of 60 or more");
});

test("a company can't submit form 15G twice for the same year, and continues with the form that its approver has sent back", async () => {
  // Leaves the question about other forms alone, as it starts with No.
  const fill = async () => {
    const year = await thisYear();
    await choose("5. Exemption Type", /15G/);
    await choose("Last Assessment Year for which Income Tax returns submitted", new RegExp(`^${year}`));
    await enter("8. Estimated Income for which this Declaration is made", "20000");
    await enter("9. Estimated Total Income of current Financial Year", "90000");
    await enter("Place", "Coimbatore");
    await tick("Select all");
  };
  const send = async () => {
    await press("Review");
    await press("Proceed");
  };
  await open("initiate-form-15gh", { as: "maker" });
  await fill();
  await send();
  // Waits until the first request is stored; otherwise the second could be sent before there is
  // anything to clash with.
  await screen.findByText("Pending for Approval");

  await open("initiate-form-15gh", { as: "maker" });
  await fill();
  // The pending request is already announced while the form is being filled in, yet the form can
  // still be sent. The refusal follows after that.
  expect(await screen.findByText(/Meera Iyer/)).toBeVisible();
  await send();
  await screen.findAllByText("Another request for this already awaits approval.");

  await openNewestRequest("approver");
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("maker");
  await press("Edit");
  // The place stands for all earlier entries, which must be back in the form, because `send` below
  // fills in nothing. Waiting for it also makes sure that the form has loaded.
  expect(await screen.findByRole("textbox", { name: "Place" })).toHaveValue("Coimbatore");
  await send();
  await screen.findByText("Pending for Approval");

  await openNewestRequest("approver");
  // The approver sees the full declaration in the company's name, though it was entered in another
  // user's session.
  expect(await screen.findByText(/^I, Sample Textiles Ltd, /)).toBeVisible();
  await press("Approve");
  await screen.findByText(/Approved Successfully/i);
  await open("view-form-15gh", { as: "maker" });
  await choose("Financial Year", new RegExp(`^${await thisYear()}`));
  await press("Search");
  expect(await screen.findByRole("button", { name: "Download" })).toBeVisible();
});

test("a subsidy for gas can't be claimed with another customer's ID", async () => {
  await open("lpg-id-updation", { as: "saver" });
  await enter("Lpg Id", "70000000412000001");
  await press("Review");
  await press("Confirm");
  // The refusal follows the confirmation; the review itself still lets the ID through.
  expect(await screen.findByText(/Another customer receives the subsidy/)).toBeVisible();
});
