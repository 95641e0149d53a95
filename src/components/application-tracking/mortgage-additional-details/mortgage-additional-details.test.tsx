/*
 * Takes a submitted home loan through the choice of an offer, the terms of repayment and the
 * confirmation, and compares what the page shows with what is sent to the bank. Both tests begin
 * with `submitted()`, which creates the application by direct requests and returns its ID and the
 * address of its loan account. The ID opens the page, and the address finds the page's PUT request
 * among the calls that the bank received. The first test goes on to the confirmation, while the
 * second replaces the bank's configuration with an empty record.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { bank, signIn, tell } from "@/test/bank";
import { choose, open, pick, press } from "@/test/open";

// Imports are evaluated before this statement, so the attribute is there for code that runs from
// the tests, but not for code that runs while a module loads.
Object.assign(document.documentElement.dataset, { market: "alpha" });

/** Submits an application for a home loan of 30 lakh over 30 years. */
async function submitted(): Promise<{ submissionId: Identifier; place: string }> {
  signIn("retail");
  const send = <T extends object>(url: string, record: object): Promise<T> => baseService.add({ url, body: record });
  // This has to come first: the later addresses contain the submission's ID, and the applicant's
  // record contains the facility's ID.
  const { submissionId, facilityId } = await send<{ submissionId: Identifier; facilityId: string }>("submissions", {
    productGroupCode: "PGHL1",
  });
  const submission = `submissions/${submissionId.value}`;
  const applicant = { facilityId, productGroupSerialNumber: "1", applicantRelationshipType: "APPLICANT", partyType: "IND" };
  const { applicantId } = await send<{ applicantId: Identifier }>(`${submission}/applicants`, applicant);
  await send(`${submission}/loanApplications`, {
    requestedAmount: inr(30_00_000),
    requestedTenure: { years: 30, months: 0 },
  });
  await baseService.update({ url: submission });
  return { submissionId, place: `${submission}/applicants/${applicantId.value}/accountConfiguration/loans` };
}

test("the applicant for a home loan chooses an offer and the repayment, sees the instalments, and can confirm them only once", async () => {
  const { submissionId, place } = await submitted();
  await open("mortgage-additional-details", { as: "retail", params: { submissionId: submissionId.value } });
  await press(/Home Saver/);
  // Waits until the offer is marked as chosen, so that "Continue" isn't pressed before the choice
  // has taken effect.
  await screen.findByRole("button", { name: /Home Saver/, pressed: true });
  await press("Continue");

  await pick("Yes", /Fixed rate/);
  await choose("Years", /^3$/);
  // The variable term is what the fixed one leaves of the whole: 30 − 3 = 27 years.
  expect(await screen.findByText("27 years")).toBeVisible();
  await pick("Yes", /only interest/);
  // Two fields are called "Years" by now. The first belongs to the fixed term, the second to the
  // time in which only interest is paid.
  const [, interestYears] = screen.getAllByRole("combobox", { name: "Years" });
  await userEvent.click(interestYears!);
  expect(screen.queryByRole("option", { name: "30" })).toBeNull(); // no time would be left to repay the loan
  await userEvent.click(screen.getByRole("option", { name: "5" }));
  await choose("Principal and Interest Repayment Frequency", "Annually");
  await choose("Statement Frequency", "Quarterly");
  await press("Continue");

  // In the first 3 years at a fixed rate and 2 at a variable one, only interest is paid: 8.4 % of 30 lakh a year, in monthly instalments.
  expect(await screen.findByRole("table", { name: "Interest Only Repayments" })).toBeVisible();
  // 30,00,000 × 0.084 ÷ 12 = 21,000. The amount appears twice because the end of the fixed term
  // splits the 5 years into 3 and 2.
  expect(screen.getAllByText(/21,000\.00/)).toHaveLength(2);
  // After 5 of the 30 years, the whole loan is still owed. Repaying it in 25 annual instalments at
  // 8.4 % takes 2,52,000 ÷ (1 − 1.084⁻²⁵), about 2,90,700.
  expect(screen.getByRole("row", { name: /^Variable 25 year\(s\) 0 month\(s\) Annual ₹ 2,90,700\.21/ })).toBeVisible();
  // The term is divided in two independent ways: 5 + 25 years by what is repaid, and 3 + 27 years
  // by the kind of rate. Both have to add up to 30.
  expect(bank.sent(`PUT ${place}`)).toEqual([
    {
      loanAccountConfiguration: {
        loanAccountConfigStageDetails: [
          { stageCode: "IOI", stageName: "INTEREST", tenure: { years: 5, months: 0 }, frequencies: "MONTHLY" },
          { stageCode: "EPI", stageName: "PRINCIPAL", tenure: { years: 25, months: 0 }, frequencies: "ANNUALLY" },
        ],
        fixedTermPresent: true,
        fixedTermDuration: { years: 3, months: 0 },
        variableTermDuration: { years: 27, months: 0 },
        interestOnlyPresent: true,
        redraw: true,
        statementRequired: true,
        statementFrequncy: "QUARTERLY",
      },
    },
  ]);
  await press("Continue");

  await press("Confirm Account Configuration");
  expect(await screen.findByText("Your account configuration is confirmed.")).toBeVisible();
  // This request bypasses the page, so it shows that the bank itself refuses changes after the
  // confirmation.
  await expect(baseService.update({ url: `${place}/preferences`, data: '{"statementFrequncy":"MONTHLY","redraw":false}' })).rejects.toThrow(
    "This account configuration has been confirmed.",
  );
  await waitFor(() => expect(screen.getByText(/2,90,700\.21/)).toBeVisible());
});

test("if the bank has no configuration of the account yet, the stages that are sent cover the whole term", async () => {
  const { submissionId, place } = await submitted();
  // With an empty record, there are no stages whose lengths the page could take over, so it has to
  // derive them from the loan's term.
  tell(`GET ${place}`, () => ({}));
  await open("mortgage-additional-details", { as: "retail", params: { submissionId: submissionId.value } });
  await press(/Home Saver/);
  await screen.findByRole("button", { name: /Home Saver/, pressed: true });
  await press("Continue");
  await pick("Yes", /Fixed rate/);
  await choose("Years", /^3$/);
  await pick("No", /only interest/);
  await choose("Statement Frequency", "Quarterly");
  await press("Continue");
  // The array must match in length too, so a second PUT request or a second stage would fail here.
  // The fixed term of 3 years doesn't shorten the single stage of 30.
  await waitFor(() =>
    expect(bank.sent(`PUT ${place}`)).toMatchObject([
      {
        loanAccountConfiguration: {
          loanAccountConfigStageDetails: [{ stageCode: "EPI", tenure: { years: 30, months: 0 }, frequencies: "MONTHLY" }],
          variableTermDuration: { years: 27, months: 0 },
        },
      },
    ]),
  );
});
