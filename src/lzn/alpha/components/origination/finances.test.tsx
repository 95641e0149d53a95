/*
 * Checks the pages for occupation and finances against a simulated bank, partly through the
 * rendered form and partly on a journey model alone. Employments decide which finances are asked
 * for: what the bank requires for an employment becomes the steps of the financial page, and a
 * missing entry holds the journey there. Several tests write employments straight to the bank,
 * clear the application's own list and show the page again, in that order, so that the steps are
 * built from the new data. Positions in `journey.at` count pages from 0.
 */
import { inr } from "@sandbox/data/amounts";
import { act, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { messages } from "@/base-models/messages";
import { baseService } from "@/base-models/service-base";
import { readApplication } from "@/components/origination/application";
import { createJourney } from "@/components/origination/journey-model";
import { publicModel } from "@/framework/view-model/public-model";
import { bank, signIn, tell } from "@/test/bank";
import { choose, enter, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

// Runs when the module is loaded, before the first test opens anything. None of the tests here
// sets the market again.
Object.assign(document.documentElement.dataset, { market: "alpha" });

test("the net income is initially the same as the gross one, and can't exceed it, apart from decimals", async () => {
  const { application, step, done } = await openStep("income-info", { as: "careful", type: "INCOME" });
  await enter("Gross Income", "70000");
  const net = screen.getByRole("textbox", { name: "Net Income" });
  // The click itself fills in the gross amount, hence the wait before typing. Without it, the
  // typed digits could be overwritten by, or mixed with, the value that arrives.
  await userEvent.click(net);
  await waitFor(() => expect(net).toHaveValue("70,000"));
  await userEvent.keyboard("65000"); // replaces the value that was filled in on the click
  // While the field is being edited, the typed digits stand without a thousands separator, unlike
  // the "70,000" that was filled in.
  expect(net).toHaveValue("65000");
  await enter("Net Income", "70001");
  await press("Done");
  expect(await screen.findByRole("dialog", { name: "Error" })).toHaveTextContent("Net income entered cannot be greater than gross income");
  await press("Ok");
  await enter("Net Income", "70000.90");
  await press("Done");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  const address = `submissions/${application.submissionId}/applicants/${step.about.applicantId}/financialProfile/incomes/1`;
  // An array has to match in length too, so this also proves that the refused attempt with 70,001
  // sent nothing: there is exactly one request, and it carries the decimals.
  expect(bank.sent(`PUT ${address}`)).toMatchObject([
    { incomeDetailsDTO: { netAmount: inr(70000.9), finacialParameterDescription: "Salary" } },
  ]);
  await press("Edit");
  // An emptied net income falls back to the gross one. The second request therefore carries
  // 70,000, and the empty object merely stands for the first request, which was checked above.
  await userEvent.clear(await screen.findByRole("textbox", { name: "Net Income" }));
  await press("Done");
  await waitFor(() => expect(bank.sent(`PUT ${address}`)).toMatchObject([{}, { incomeDetailsDTO: { netAmount: { amount: 70000 } } }]));
});

test("the income step also asks for the incomes that the bank requires for an employment", async () => {
  const { step, done } = await openStep("income-info", { as: "retail", type: "INCOME" });
  const demanded = { INCOME: [{ code: "BUSINESS", description: "Business Income" }] };
  // The requirement is put on the step after it has been opened, so it has to be taken into
  // account on "Continue" and not just when the step is first shown.
  Object.assign(step.about, { employment: { id: "1", type: "S", demanded } });
  await press("Continue");
  expect(await screen.findByText("Please also enter: Business Income")).toBeVisible();
  expect(done).not.toHaveBeenCalled();
});

test("each type of employment has its own statuses, and each employment gets an ID from the bank", async () => {
  const { application, step, done } = await openStep("occupation-info");
  // This kind of employment is completed with a status and a start date alone, whereas those in
  // the loop below also get an employer and an address.
  await choose("Employment Type", "Others");
  await choose("Employment Status", "Student");
  await enter("Start Date", "01/08/2012");
  await press("Done");
  for (const [type, status] of [
    ["Self Employed", "Freelancer"],
    ["Part Time", "Casual"],
  ] as const) {
    // The form of the previous employment was closed by "Done", so a new one has to be opened
    // before its fields can be found.
    await press("Add another Employment");
    await choose("Employment Type", type);
    await choose("Employment Status", status);
    await enter("Employer Name", "Deccan Tools");
    await choose("Country", "Singapore");
    await enter("City", "Singapore");
    await enter("Zip Code", "018956");
    await enter("Address Line 1", "4 Mill Road");
    await enter("Start Date", "01/07/2020");
    await press("Done");
  }
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  const { jobs } = step.entered.value as { jobs: { id: string; type: string }[] };
  const { applicantId } = step.about;
  const url = "submissions/{submissionId}/applicants/{applicantId}/employments";
  // The employments are read back from the bank instead of trusting the form's copy. Number,
  // order, ID and type all have to agree, so an entry that kept a provisional ID would fail here.
  const { employmentProfiles }: { employmentProfiles: object[] } = await baseService.fetch(
    { url, throttle: false },
    { submissionId: application.submissionId, applicantId },
  );
  expect(employmentProfiles).toMatchObject(jobs.map(({ id, type }) => ({ id, type })));
});

// No screen is rendered here; the journey model is driven directly. Signing in and initialising
// the public model come before the application is read.
test("finances are entered for each employment, as far as the bank requires them there", async () => {
  signIn("retail");
  publicModel.init();
  const application = (await readApplication({ productCode: "PGCC1" }))!;
  const stages = [
    { id: "income-info", name: "income", type: "INCOME" },
    { id: "expense-info", name: "expenses", type: "EXPENSE" },
    { id: "assets-info", name: "assets", type: "ASSET" },
  ];
  const form = { id: "financial-template-base", name: "financialTemplate", stages };
  const journey = createJourney(application, [form, { id: "review", name: "review" }], { coApp: stages, stages: [] });
  await journey.show(0);
  // With the single employment that the application starts with, the headings carry no profile
  // number.
  expect(journey.steps.map(journey.headingOf)).toEqual(["Income", "Expenses", "Assets"]);

  const [{ applicantId, employments }] = application.applicants as [(typeof application.applicants)[0]];
  const place = { submissionId: application.submissionId, applicantId };
  // The first entry has no ID and is added as a new employment. The second one repeats the ID of
  // the existing employment and so changes that one, which makes two in the end, not three.
  const employmentDTOs = [
    { type: "OTHERS", startDate: "2020-01-01" },
    { id: employments![0]!.id, type: "S", startDate: "2014-06-02", primary: true },
  ];
  const url = "submissions/{submissionId}/applicants/{applicantId}/employments";
  await baseService.add({ url, body: { employmentDTOs } }, place);
  // The request above went past the journey. Clearing the list makes the next `show` fetch the
  // employments, while a list that is still set would leave the headings as they were.
  application.applicants[0]!.employments = undefined;
  await journey.show(0);
  // Three stages for two employments would make six steps, but the expenses are left out for
  // "Others", so five remain.
  expect(journey.steps.map(journey.headingOf)).toEqual([
    "Financial Profile 1 (Others): Income",
    "Financial Profile 1 (Others): Assets",
    "Financial Profile 2 (Self Employed): Income",
    "Financial Profile 2 (Self Employed): Expenses",
    "Financial Profile 2 (Self Employed): Assets",
  ]);
  expect(journey.steps[0]).toMatchObject({ done: false, passed: true }); // no income is required, e.g. of a student
  // By "Continue", by the list of steps, and when the draft is resumed.
  for (const goOn of [() => journey.next(), () => journey.show(1), () => journey.resume()]) {
    // Clearing the messages first means that the one expected below was caused by this attempt,
    // and not left over from the previous one.
    messages.clear();
    await goOn();
    expect(messages.map(({ detail }) => detail)).toEqual(["Please also enter: Business Income."]);
    expect(journey.at).toBe(0);
  }

  // Some banks only confirm that the employments are valid.
  tell(`GET submissions/${place.submissionId}/applicants/${applicantId}/employments/validateEmployments`, () => ({}));
  // The employments are loaded once more, now with an answer that contains no details. The page
  // must still come out with the same five steps, not with none or all six.
  application.applicants[0]!.employments = undefined;
  await journey.show(0);
  expect(journey.steps).toHaveLength(5);
});

test("buttons switch between the finances of the employments", async () => {
  const stages = [{ id: "income-info", name: "income", type: "INCOME" }];
  const form = { id: "financial-template-base", name: "financialDetails", stages };
  const { application, journey } = await openStages([form, "review"], { as: "retail", product: "PGCC1" });
  // A single employment has a button without a number. The numbers appear once there are two.
  expect(await screen.findByRole("button", { name: "Financial Profile", pressed: true })).toBeVisible();

  const [{ applicantId, employments }] = application.applicants as [(typeof application.applicants)[0]];
  const employmentDTOs = [
    { type: "OTHERS", startDate: "2020-01-01" },
    { id: employments![0]!.id, type: "S", startDate: "2014-06-02", primary: true },
  ];
  const url = "submissions/{submissionId}/applicants/{applicantId}/employments";
  const { submissionId } = application;
  await baseService.add({ url, body: { employmentDTOs } }, { submissionId, applicantId });
  application.applicants[0]!.employments = undefined;
  // The journey is changed from outside an event of the page, so `act` lets React finish rendering
  // before the buttons are looked up.
  await act(() => journey.show(0));
  // Searching by name and pressed state together lets the same helper wait for a button before the
  // click and for its new state afterwards.
  const profile = (name: string, pressed: boolean) => screen.findByRole("button", { name, pressed });
  await userEvent.click(await profile("Financial Profile 2", false));
  await profile("Financial Profile 2", true);
  expect(journey.current).toBe(journey.steps[1]);
  // The journey has an income step for both employments, but the page lists just the one that
  // belongs to the selected profile.
  expect(screen.getAllByRole("button", { name: /^Income/ })).toHaveLength(1);
});

test("if the bank requires no finances for an employment, their page is skipped in both directions", async () => {
  const work = { id: "personal-details", name: "", stages: [{ id: "occupation-info", name: "employmentInformation" }] };
  const form = { id: "financial-template-base", name: "", stages: [{ id: "income-info", name: "income", type: "INCOME" }] };
  // The parts of the batch answer keep their other fields, but their text becomes an empty object,
  // so no requirement for finances reaches the journey. This has to be set up before the stages
  // are opened.
  tell("POST batch", (told: { batchDetailResponseDTOList: object[] }) => ({
    batchDetailResponseDTOList: told.batchDetailResponseDTOList.map((part) => ({ ...part, responseText: "{}" })),
  }));
  const { journey } = await openStages([work, form, "card-fees-charges", "review"], { as: "retail", product: "PGCC1" });
  await press("Continue");
  // The pages are 0 for the employment, 1 for the finances, 2 for the card fees and 3 for the
  // review. Page 1 has nothing to ask, so the journey goes from 0 to 2, and below from 2 back to
  // 0.
  await waitFor(() => expect(journey.at).toBe(2));
  await act(() => journey.back());
  expect(journey.at).toBe(0);
  await act(() => journey.proceed());
  expect(journey.at).toBe(2);
});

test("after the employment is changed in the review, the finances that the bank requires for it are requested", async () => {
  signIn("retail");
  publicModel.init();
  const application = (await readApplication({ productCode: "PGCC1" }))!;
  const work = { id: "occupation-info", name: "employmentInformation" };
  const finances = [
    { id: "income-info", name: "income", type: "INCOME" },
    { id: "expense-info", name: "expenses", type: "EXPENSE" },
  ];
  const pages = [
    { id: "personal-details", name: "personalDetails", stages: [work] },
    { id: "financial-template-base", name: "financialTemplate", stages: finances },
    { id: "review", name: "review" },
  ];
  const journey = createJourney(application, pages, { coApp: [work, ...finances], stages: [] });
  await journey.show(2);
  const [step] = await journey.allSteps();
  await journey.edit(step!);
  const [job] = (step!.entered.value as { jobs: { type: string }[] }).jobs;
  // `job` is the object inside the step's entered value, so changing it in place has the effect of
  // editing the form. The change counts once `finish` is called for the step.
  Object.assign(job!, { type: "S", status: "FRE" });
  await journey.finish(step!);
  // Finishing an edit would lead back to the review on page 2, but a self-employed applicant owes
  // a business income, so the finances on page 1 come first.
  expect(journey.at).toBe(1);
  messages.clear();
  await journey.next();
  expect(messages.map(({ detail }) => detail)).toEqual(["Please also enter: Business Income."]);
  expect(journey.at).toBe(1);
  // With this type nothing is outstanding any more, and the same call of `next` that was refused
  // above now succeeds.
  Object.assign(job!, { type: "F", status: "" });
  await journey.finish(step!);
  await journey.next();
  expect(journey.at).toBe(2); // straight back to the review, where the change began
});

test("the first applicant's review contains what the second one has sent in the meantime", async () => {
  signIn("retail");
  publicModel.init();
  const application = (await readApplication({ productCode: "PGPL1" }))!;
  // Asking for one co-applicant is what gives the application its second applicant, who is used as
  // `applicants[1]` below.
  application.requirements = { noOfCoApplicants: 1 };
  const work = { id: "occupation-info", name: "employmentInformation" };
  const pages = [
    { id: "personal-details", name: "personalDetails", stages: [work] },
    { id: "review", name: "review" },
  ];
  const journey = createJourney(application, pages, { coApp: [work], stages: [] });
  await journey.show(0);
  // Both applicants have the occupation step on this page. Index 1 is the second applicant's,
  // which is still open.
  expect(journey.steps[1]!.done).toBe(false);
  const second = application.applicants[1]!;
  second.partyId = "000527";
  const body = { employmentDTOs: [{ type: "OTHERS", startDate: "2010-01-01", primary: true }] };
  const place = { submissionId: application.submissionId, applicantId: second.applicantId };
  // The employment goes directly to the bank, as if sent from another session, so the journey
  // doesn't know about it yet.
  await baseService.add({ url: "submissions/{submissionId}/applicants/{applicantId}/employments", body }, place);
  // Called for its effect, not its result: it brings the steps up to date with the bank, after
  // which the second applicant's step is done and filled.
  await journey.allSteps();
  expect(journey.steps[1]).toMatchObject({ done: true, entered: { value: { jobs: [{ type: "OTHERS" }] } } });
});
