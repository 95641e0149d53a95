/*
 * Runs two application steps in the alpha market against a test bank: a co-applicant who confirms
 * with a code, and a vehicle with one or several owners. The tests act through visible labels and
 * then compare the bank's requests or the application object with what was entered. The market is
 * set on the document element before a test opens a step.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, pick, press, tick } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

Object.assign(document.documentElement.dataset, { market: "alpha" });

test("a co-applicant who is a customer confirms with a code, after which the application contains their details", async () => {
  const { application } = await openStages(["requirements", "review"], { as: "retail" });
  await enter("Loan Amount", "200000");
  await choose("Years", /^1$/);
  await choose("Loan Purpose", "Personal-Travel");
  await choose("Repayment Frequency", "Monthly");
  await pick("Yes", /add a co-applicant/);
  await pick("Yes", /existing user/);
  await enter("Co-applicant Customer ID", "000815");
  await press("Verify");
  expect(screen.getByText("Please select the preferred mode to send OTP")).toBeVisible();
  await tick(/email/);
  await press("Continue");
  expect(screen.getByText(/needs to be verified using Verification Code/)).toBeVisible();

  // Used twice, since a customer who was replaced has to be verified again. It expects the
  // delivery mode to be ticked already and types the first of the bank's codes both times.
  const verify = async () => {
    await press("Verify");
    const code = await screen.findByLabelText("Verification Code");
    expect(screen.getByText(/sent to the co-applicant's registered email address\. /)).toBeVisible();
    await userEvent.type(code, bank.codes[0]!.code);
    await press("Submit");
    expect(await screen.findByText("000815 (Verified)")).toBeVisible();
  };
  await verify();
  const place = `submissions/${application.submissionId}/coApplicants/000815/verificationCode`;
  // Only email was ticked, yet mobileOpted has to be sent as an explicit false, not left out.
  expect(bank.sent(`POST ${place}`)).toEqual([{ emailOpted: true, mobileOpted: false }]);
  await pick("No", /existing user/);
  await press("Continue");
  await press("Click here to edit requirements");
  // Answering No after the verification has to drop the customer. Index 1 is the co-applicant.
  expect(application.applicants[1], "a new applicant has replaced the verified one").toMatchObject({ newApplicant: true });

  await pick("Yes", /existing user/);
  await enter("Co-applicant Customer ID", "000815");
  await tick(/email/);
  await verify();
  await press("Continue");
  await press("Click here to edit requirements");
  expect(application.applicants[1]).toMatchObject({ partyId: "000815", firstName: "Tara", newApplicant: false });

  await pick("No", /existing user/);
  await press("Continue");
  // The empty first name shows that nothing of "Tara" stays behind. The check is retried because
  // no later screen is awaited first.
  await waitFor(() => expect(application.applicants[1]).toMatchObject({ firstName: "", newApplicant: true }));
});

test("a vehicle belongs to one applicant or to all of them, and has the value that they enter", async () => {
  const { application, done } = await openStep("vehicle-info", { product: "PGAUTO1", second: true });
  const [first, second] = application.applicants;
  // The names have to be set before the owner is chosen, as the Owner list identifies this
  // applicant as "Asha Verma".
  Object.assign(first!, { firstName: "Asha", lastName: "Verma" });
  await choose("Vehicle Type", "Car");
  await choose("Make", "Bharat Cars");
  await choose("Model", "Pioneer");
  expect(screen.getByRole("textbox", { name: "Estimated Value" })).toHaveValue("9,10,000");
  await choose("Model", "Others");
  // "Others" doesn't clear the value: the 9,10,000 that came with Pioneer stays until another one
  // is entered.
  expect(screen.getByRole("textbox", { name: "Estimated Value" })).toHaveValue("9,10,000");
  await choose("Model", "Pioneer");
  await enter("Estimated Value", "885000.50");
  await choose("Year", `${new Date().getFullYear()}`);
  await choose("Registration State", "Maharashtra");
  await pick("Joint");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  const vehicle = {
    vehicleSubType: "CAR",
    vehicleModel: "Pioneer",
    purchasePrice: inr(885000.5),
    address: { state: "MH" },
  };
  // Joint ownership lists both applicants, with their applicantId sent as partyId. The entered
  // 885000.50 wins over the model's 910000.
  expect(application.requirements!.vehicleDetails).toMatchObject({
    ...vehicle,
    ownership: [{ partyId: first!.applicantId }, { partyId: second!.applicantId }],
  });

  await pick("Single");
  await press("Continue");
  // Changing from Joint to Single preselects nobody, so Continue is refused until an owner is
  // chosen.
  expect(await screen.findByText("Please choose an option.")).toBeVisible();
  await choose("Owner", "Asha Verma");
  await press("Continue");
  // The bank only accepts one security, so the change has to name the existing one.
  await waitFor(() => expect(done).toHaveBeenCalledTimes(2));
  expect(application.requirements!.vehicleDetails!.ownership).toHaveLength(1);
});
