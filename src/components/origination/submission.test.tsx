import { inr } from "@sandbox/data/amounts";
import { users } from "@sandbox/data/users";
import { submissions } from "@sandbox/origination/data/submissions";
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { saveHandoff } from "@/base-models/page";
import { baseService, skipReadCache } from "@/base-models/service-base";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { signedOut, signOut } from "@/framework/session/sign-out";
import { publicModel } from "@/framework/view-model/public-model";
import { bank, loseAnswer, send, signIn, tell } from "@/test/bank";
import { choose, enter, open, pick, press, tick, type } from "@/test/open";
import { openReview, openStages, openStep } from "@/test/open-step";
import { visit } from "@/test/visit";
import { fetchApplications } from "../application-tracking/application-list/model";
import { addRequirements, readApplication } from "./application";
import { type AskingFinances, keepFinance, newFinance } from "./finance";
import { saveIdentity } from "./identity-info/model";
import { income } from "./income-info/kind";
import { createJourney } from "./journey-model";
import { type AskingJobs, type Job, newJob } from "./occupation-info/job";
import { deleteJob } from "./occupation-info/model";
import { fetchPrimaryInfo, savePrimaryInfo } from "./primary-registration/model";
import type { OpenStep } from "./step";
import { createCredentials } from "./user-creation/credentials";
import { registerCoApp } from "./user-creation/model";

const left = vi.spyOn(location, "assign").mockImplementation(() => {});

/** The writes that a pattern fits, in their order. */
const writes = (pattern: RegExp) =>
  bank.calls.map(({ address }) => address).filter((address) => /^(POST|PUT|DELETE)/.test(address) && pattern.test(address));

/** Fills in what a new user signs in with, up to the code that goes to the e-mail address. */
async function register() {
  await fillIn();
  await enterCode();
}

async function fillIn() {
  await type("Enter Password", "Monsoon#27");
  await repeatAddress();
  await type("Confirm Password", "Monsoon#27");
  await press("Terms and Conditions");
  await userEvent.keyboard("{Escape}");
  await tick(/I have read/);
  await press("Register");
}

const repeatAddress = () => enter("Confirm Email", screen.getByRole<HTMLInputElement>("textbox", { name: "Username/Email" }).value);

async function enterCode() {
  const dialog = await screen.findByRole("dialog", { name: /Verification/ });
  await userEvent.type(within(dialog).getByLabelText(/Verification Code/), bank.codes[0]!.code);
  await userEvent.click(within(dialog).getByRole("button", { name: "Submit" }));
}

test("a customer changes something in the review, and submits again after a refusal", async () => {
  const { address, application, journey } = await openReview({ as: "retail", product: "PGSAV1" });
  await press("Click here to edit Features and Specifications");
  await pick("Yes", /debit card/);
  await enter("Name on the Card", "VIKAS RAO");
  await choose("Card Type", "Gold");
  await press("Continue");
  expect(within(await screen.findByRole("region", { name: "Features" })).getByText("VIKAS RAO")).toBeVisible();

  bank.fail(`PUT ${address}`, 400, "Come back in a minute.");
  await press("Submit Application");
  await screen.findByText("Come back in a minute.");
  const answer = bank.hold(`PUT ${address}`);
  await press("Submit Application");
  await act(() => journey.back()); // by the browser
  answer();
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
  expect(screen.getByText(/^\d{10}$/)).toBeVisible();
  expect(screen.getByText(/Your new debit card/)).toBeVisible();
  await press("Track your Application");
  expect(left).toHaveBeenLastCalledWith(expect.stringMatching(/home\.html\?.*application-tracking-base/));
  expect(writes(/session/)).not.toContain("DELETE session");

  cleanup();
  const draft = { submissionId: JSON.stringify(application.submissionKey) }; // the page went before it was answered
  await open("product-base", { as: "retail", params: { sessionStorageData: draft } });
  expect(await screen.findByText(/^Congratulations, your new Everyday Savings Account has been opened/)).toBeVisible();
});

test("an account whose offer asks for no deposit doesn't wait for one", async () => {
  const { address, application } = await openReview({ as: "retail", product: "PGSAV1", given: { offer: { offerId: "OF101" } } });
  const url = `${address}/applicants/${application.applicants[0]!.applicantId}/accountFunding`;
  await baseService.add({ url, body: { fundingType: "LATER" } });
  await press("Submit Application");
  expect(await screen.findByText(/^Congratulations, your new Basic Savings Account/)).toBeVisible();
  expect(screen.getByText("Account Opening Done")).toBeVisible();
  expect(screen.queryByText(/opening deposit/)).toBeNull();
});

test("a consent holds for the agreement that it was given to, and not for that of another amount", async () => {
  const { address, application, journey } = await openReview({ as: "retail" });
  const box = () => screen.findByRole("checkbox", { name: /^I have read the loan agreement/ });
  await userEvent.click(await box());
  const lookAgain = async () => {
    await act(() => journey.back());
    await press("Continue");
  };
  await lookAgain();
  expect(await box()).toBeChecked();
  await act(() => addRequirements(application, { requestedAmount: inr(800_000) }));
  await lookAgain();
  expect(await box()).not.toBeChecked();
  await press("Submit Application");
  await waitFor(async () => expect(await box()).toBeInvalid());
  expect(bank.sent(`PUT ${address}`)).toEqual([]);
});

test("an application that was submitted, or a user who was made, goes on though the answer was lost", async () => {
  const { address } = await openReview({ as: "retail", product: "PGSAV1" });
  loseAnswer(`PUT ${address}`);
  await press("Submit Application");
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
  cleanup();

  const alone = await openReview({ product: "PGSAV1" });
  loseAnswer(`PUT ${alone.address}`);
  await press("Submit Application");
  const password = await screen.findByLabelText("Enter Password");
  await userEvent.type(password, "Vikas#2719");
  await waitFor(() => expect(screen.getByText(/^Not contain your personal details/)).toHaveTextContent("Not met"));
  await userEvent.clear(password);
  loseAnswer("POST registration/prospect");
  await register();
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
  expect(screen.queryByText(/everyone applying with you/)).toBeNull();
});

test("an answer that tells of no application leads on only where the bank has one", async () => {
  const { address } = await openReview({ as: "retail", product: "PGSAV1" });
  tell(`PUT ${address}`, ({ status }) => ({ submissionOutputDTO: {}, status }));
  tell(`GET ${address}`, (told) => ("submission" in told ? { submission: { ...(told.submission as object), submitted: false } } : told));
  await press("Submit Application");
  expect(await screen.findByText(/^We may already have your application/)).toBeVisible();
  expect(screen.queryByText(/^Thank you/)).toBeNull();
  tell(`GET ${address}`, (told) => told);
  await press("Submit Application");
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
});

test("a visitor's loan is submitted, then he becomes a user, also after something was refused", async () => {
  const { address, application } = await openReview();
  await readApplication({ submissionId: JSON.stringify(application.submissionKey) }); // a draft, which the choice of an offer then changes
  await baseService.add({ url: `${address}/products/1/selectedOffer`, body: { offerId: "OF501" } });
  await press("Submit Application");
  expect(await screen.findByText("Please tick this box to continue.")).toBeVisible();
  expect(screen.getByRole("button", { name: "Read the agreement" })).toBeVisible();
  await tick(/loan agreement/);
  await press("Submit Application");
  await choose("Security Question 1", /first pet/);
  await enter("Answer 1", "Rex");
  await choose("Security Question 2", /first pet/);
  await enter("Answer 2", "Rex");
  bank.fail("POST registration/prospect", 400, "Come back in a minute.");
  await type("Enter Password", "Monsoon#27");
  await repeatAddress();
  await type("Confirm Password", "Monsoon#27");
  await tick(/I have read/);
  await userEvent.keyboard("{Escape}"); // the terms, which he hadn't opened
  await press("Register");
  expect(await screen.findAllByText("Duplicate Questions selected. Please select different questions")).toHaveLength(2);
  await choose("Security Question 2", /were you born/);
  await press("Register");
  await enterCode();
  await screen.findByText("Come back in a minute.");
  await press("Register");
  expect(await screen.findByText("Your application has been successfully submitted and is being reviewed.")).toBeVisible();
  expect(writes(/registration|Question|submissions\/\d+$/)).toEqual([
    `PUT ${address}`,
    "POST registration/prospect",
    "POST registration/prospect",
    "POST me/securityQuestion",
  ]);
  expect(bank.sent("POST me/securityQuestion")).toEqual([
    {
      userSecurityQuestionList: [
        { questionId: "1", answer: "Rex" },
        { questionId: "2", answer: "Rex" },
      ],
    },
  ]);
  await press("Go to Homepage");
  await waitFor(() => expect(writes(/session$/)).toContain("DELETE session"));
});

test("where a second applicant has to be told, the application waits for the link", async () => {
  const { address, application } = await openReview({ product: "PGSAV1", applicants: ["Vikas", "Leena"] });
  await press("Submit Application");
  await register();
  expect(await screen.findByRole("textbox", { name: "Email" })).toHaveValue("leena@example.com");
  expect(screen.getByText(/isn't submitted yet/)).toBeVisible();
  expect(bank.sent(`PUT ${address}`)).toEqual([]);
  await enter("Email", "Vikas@example.com"); // by which she could only sign in as him
  await press("Send Link");
  expect(await screen.findByText(/^This email ID belongs to Vikas\b/)).toBeVisible();
  await enter("Email", "leena@example.com");
  await press("Send Link");
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Send Link" })).toBeNull();
  expect(bank.sent("POST registration/prospect/notification")).toEqual([
    { username: "leena@example.com", partyId: application.applicants[1]!.applicantId, submissionId: application.submissionKey },
  ]);

  const link = new URLSearchParams(bank.codes.find(({ purpose }) => purpose === "Registration link")!.code.split("?")[1]);
  await visit("origination", "product-base", { context: "index", regRefNo: link.get("regRefNo")! });
  await register();
  expect(await screen.findByText("You have been successfully registered!")).toBeVisible();

  cleanup();
  await visit("origination", "product-base", { context: "index", regRefNo: link.get("regRefNo")! });
  expect(await screen.findByText("This link was used already. Please sign in.")).toBeVisible();
  await press("Track your Application");
  await waitFor(() => expect(left).toHaveBeenLastCalledWith(expect.stringMatching(/application-tracking-base/)));
});

test("an e-mail address is asked for its code again once another was tried", async () => {
  const { application } = await openReview();
  const credentials = createCredentials("", { submissionId: application.submissionId });
  const confirm = async (username: string, right: boolean) => {
    credentials.entered.username = username;
    const outcome = credentials.confirmEmail();
    await waitFor(() => expect(credentials.asked).toBeTruthy());
    credentials.asked!.answer(right);
    expect(await outcome).toBe(right);
  };
  await confirm("vikas@example.com", true);
  await confirm("vikas@example.org", false);
  await confirm("vikas@example.com", true);
});

/** The number of the link that went out last. */
const lastLink = () =>
  new URLSearchParams(bank.codes.find(({ purpose }) => purpose === "Registration link")!.code.split("?")[1]).get("regRefNo")!;

/** Whoever was sent the last link follows it as the user that he is. */
async function join(userName: string) {
  const notificationId = lastLink();
  expect((await send(userName, `PUT registration/prospect/notification/${notificationId}`, { notificationId })).status).toBe(200);
}

test("a second applicant who is a user already signs in by the link, and takes part once he has said so", async () => {
  const { application } = await openReview({ as: "retail", applicants: ["Asha", "Ravi"] });
  await press("Save for Later");
  const { email } = users.find(({ userName }) => userName === "saver")!.party.personalDetails;
  await enter("Email", email);
  await press("Send Link");
  await screen.findByText(/Registration link has been sent/);
  const regRefNo = lastLink();
  cleanup();
  await visit("origination", "product-base", { context: "index", regRefNo });
  await press("Login");
  await waitFor(() => expect(left).toHaveBeenLastCalledWith(expect.stringMatching(new RegExp(`module=login.*regRefNo%3D${regRefNo}`))));
  cleanup();
  await open("product-base", { as: "saver", params: { regRefNo } });
  expect(await screen.findByText("Asha Verma")).toBeVisible();
  expect(screen.getByText("₹ 50,000.00")).toBeVisible();
  expect(screen.getByText(/you will all be liable for the loan/)).toBeVisible();
  cleanup();
  tell("GET registration/prospect/notification", (told) => ({ ...told, productClass: "CASA" }));
  await open("product-base", { as: "saver", params: { regRefNo } });
  expect(await screen.findByText(/the others can see what we know about you/)).toBeVisible();
  expect(screen.queryByText(/owe/)).toBeNull(); // an account is opened, and nothing borrowed
  const drafts = async () => (await fetchApplications()).drafts.map(({ submissionId }) => submissionId.value);
  expect(await drafts()).not.toContain(application.submissionId); // to have looked at it is no word yet
  const requirements = { ...application.requirements, requestedAmount: inr(60_000) };
  await send("retail", `POST submissions/${application.submissionId}/loanApplications`, requirements);
  await press("Yes, Join");
  expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
  expect(screen.getByText("₹ 60,000.00")).toBeVisible();
  expect(await drafts()).not.toContain(application.submissionId);
  await press("Yes, Join");
  expect(await screen.findByText("You have joined this application.")).toBeVisible();
  expect(await drafts()).toContain(application.submissionId);
  const who = { submissionId: application.submissionId, applicantId: application.applicants[1]!.applicantId };
  expect(await fetchPrimaryInfo(who)).toMatchObject({ firstName: "Tara", birthDate: expect.stringMatching(/^19/), email });
});

test("the link of an application that was cancelled meanwhile registers nobody", async () => {
  const { application, address } = await openReview({ as: "retail", applicants: ["Asha", "Leena"] });
  await registerCoApp("leena@example.com", application.applicants[1]!, application);
  expect((await send("retail", `POST ${address}/cancellation`, { reasons: [] })).status).toBe(200);
  cleanup();
  await visit("origination", "product-base", { context: "index", regRefNo: lastLink() });
  expect(await screen.findByText("This link is no longer valid.")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Register" })).toBeNull();
});

test("a customer who has joined meanwhile stays who he is, whatever is entered of him", async () => {
  const { application, journey, step } = await openStep("identity-info", { as: "retail", second: true });
  const [, second] = application.applicants;
  const { email } = users.find(({ userName }) => userName === "saver")!.party.personalDetails;
  await registerCoApp(email, second!, application);
  second!.invited = true;
  await join("saver");
  Object.assign(step.entered.value!, { ssn: "123456789", type: "PAS", id: "P7654321", placeOfIssue: "IN" });
  await act(() => journey.finish(step));
  expect(await screen.findByText(/^Tara has joined/)).toBeVisible();
  expect(writes(/identifications/)).toEqual([]);
  expect(step.entered.value).toMatchObject({ id: expect.stringMatching(/^P1/) });
  expect(step.readOnly).toBe(true);
});

/** An application of two, in sections that both fill in, and the second one as the bank has him. */
async function applyWithAnother(...ids: string[]) {
  signIn("retail");
  publicModel.init();
  await createDashboard(publicModel).begin(); // reads what the user may open
  const application = (await readApplication({ productCode: "PGPL1" }))!;
  application.requirements = { noOfCoApplicants: 1 };
  const stages = ids.map((id) => ({ id, name: id }));
  const pages = [
    { id: "personal-details", name: "", stages },
    { id: "review", name: "review" },
  ];
  const journey = createJourney(application, pages, { coApp: stages, stages: [] });
  await journey.show(0);
  const { submissionId } = application;
  const held = submissions.find((submission) => submission.submissionId.value === submissionId)!.applicants[1]!;
  return { journey, submissionId, held };
}

test("what the second applicant has told the bank himself isn't asked for again, nor sent over it", async () => {
  const { journey, submissionId, held } = await applyWithAnother("identity-info");
  const [first, second] = journey.steps;
  const { applicantId } = second!.about;
  held.partyId = { value: "000999", displayValue: "000999" }; // he has registered by his link
  const identity = { ssn: "123456789", type: "PAS", id: "P7654321", placeOfIssue: "IN", issueDate: "", expiryDate: "" };
  await saveIdentity({ submissionId, applicantId }, { ...identity, known: {} });

  Object.assign(second!.entered.value!, { ...identity, id: "X1" });
  await journey.finish(second!);
  expect(second!.entered.value).toMatchObject(identity);
  expect(writes(new RegExp(`${applicantId}/identifications`))).toHaveLength(1);

  const corrected = { ...identity, id: "P7654322" };
  await saveIdentity({ submissionId, applicantId }, { ...corrected, known: {} });
  Object.assign(second!.entered.value!, { id: "X2" });
  await journey.finish(second!);
  expect(second!.entered.value).toMatchObject(corrected);
  expect(writes(new RegExp(`${applicantId}/identifications`))).toHaveLength(2);
  second!.done = false; // as on a page that was opened before
  await journey.finish(first!);
  expect(journey.current).toBeNull(); // nothing is left to be filled in
});

test("what the second applicant has told the bank since isn't submitted before the first has read it", async () => {
  const each = [{ id: "identity-info", name: "identity" }];
  const given = { requirements: { noOfCoApplicants: 1 } };
  const { application, journey } = await openStages([{ id: "persons", name: "", stages: each }, "review"], {
    as: "retail",
    product: "PGSAV1",
    given,
    each,
  });
  const { submissionId, applicants } = application;
  const [, second] = journey.steps;
  const identity = { ssn: "123456789", type: "PAS", id: "P7654321", placeOfIssue: "IN", issueDate: "", expiryDate: "" };
  Object.assign(second!.entered.value!, identity);
  await act(() => journey.finish(second!));
  await act(() => journey.show(1));
  expect(await screen.findByText("P7654321")).toBeVisible();
  const held = submissions.find((submission) => submission.submissionId.value === submissionId)!.applicants[1]!;
  held.partyId = { value: "000999", displayValue: "000999" }; // he has registered by his link
  await saveIdentity({ submissionId, applicantId: applicants[1]!.applicantId }, { ...identity, id: "P7654322", known: {} });
  await press("Submit Application");
  expect(await screen.findByText(/: This has been changed meanwhile\./)).toBeVisible();
  expect(screen.getByText("P7654322")).toBeVisible();
  const isSent = () => bank.sent(`PUT submissions/${submissionId}`).length > 0;
  expect(isSent()).toBe(false);
  await press("Submit Application");
  await waitFor(() => expect(isSent()).toBe(true));
});

test("the second applicant doesn't undo what the first has told the bank of him meanwhile", async () => {
  const { journey, held } = await applyWithAnother("occupation-info");
  held.partyId = { value: "000999", displayValue: "000999" };
  skipReadCache();
  const draft = (await readApplication({ submissionId: JSON.stringify(journey.application.submissionKey) }))!;
  const stages = [{ id: "occupation-info", name: "" }];
  const pages = [
    { id: "work", name: "", stages },
    { id: "review", name: "review" },
  ];
  const theirs = createJourney(Object.assign(draft, { userId: "000999" }), pages, { coApp: stages, stages: ["review"] });
  await theirs.show(0);
  const jobsSince = ({ about }: OpenStep, ...days: string[]) => ({
    jobs: days.map((startDate, at) => ({ ...newJob(about as AskingJobs, !at), type: "S", startDate })),
  });
  const [, ofSecond] = journey.steps;
  Object.assign(ofSecond!.entered.value!, jobsSince(ofSecond!, "2014-06-02", "2010-06-02"));
  await journey.finish(ofSecond!);

  const [own] = theirs.steps;
  Object.assign(own!.entered.value!, jobsSince(own!, "2020-06-02"));
  await theirs.finish(own!);
  expect(own!.entered.value).toMatchObject({ jobs: [{ startDate: "2014-06-02" }, { startDate: "2010-06-02" }] });
  expect(messages).toMatchObject([{ detail: "This has changed. You're now seeing the latest version." }]);
  expect(writes(/employments/)).toHaveLength(1);
  expect(own!.readOnly).toBe(false); // it is his own

  const tell = async (of: typeof theirs, step: OpenStep, day: string) => {
    Object.assign(step.entered.value!, jobsSince(step, day));
    await of.finish(step);
    await of.show(0);
  };
  await tell(theirs, own!, "2012-06-02");
  await journey.show(0);
  await tell(journey, ofSecond!, "2013-06-02");
  messages.clear();
  await tell(theirs, own!, "2011-06-02"); // beginning with what he has sent himself
  expect(own!.entered.value).toMatchObject({ jobs: [{ startDate: "2013-06-02" }] });
  expect(messages).toMatchObject([{ detail: "This has changed. You're now seeing the latest version." }]);
});

test("what is kept of the second applicant row by row isn't taken for his own words", async () => {
  const { journey, held } = await applyWithAnother("occupation-info", "income-info");
  held.partyId = { value: "000999", displayValue: "000999" };
  const [, work] = journey.steps;
  const about = work!.about as AskingJobs;
  const jobs = ["2014-06-02", "2010-06-02"].map((startDate, at) => ({ ...newJob(about, !at), type: "S", startDate }));
  Object.assign(work!.entered.value!, { jobs });
  await journey.finish(work!);
  const entered = work!.entered.value as { jobs: Job[] };
  await deleteJob(entered.jobs.pop()!, about);
  entered.jobs[0]!.startDate = "2012-06-02";
  await journey.finish(work!);
  expect(work!.entered.value).toMatchObject({ jobs: [{ startDate: "2012-06-02" }] });

  const earned = journey.steps[3];
  const asking = earned!.about as AskingFinances;
  const salary = { ...newFinance(income, asking), type: "BUS", grossAmount: inr(50_000), frequency: "MONTHLY" };
  const keep = () => keepFinance(income, asking, { ...salary }, "Business Income", { type: "S", startDate: "2012-06-02" }, []);
  const { records } = earned!.entered.value as { records: object[] };
  records.push(await keep());
  await journey.finish(earned!);
  expect(messages).toEqual([]);
  await keep(); // by himself, who may mean the same
  await journey.finish(earned!);
  expect(messages).toMatchObject([{ detail: "This has changed. You're now seeing the latest version." }]);
  expect(earned!.entered.value).toMatchObject({ records: [{}, {}] });

  // Whoever opens the application anew changes only his own part: the other one answers for what he has told the bank, and for what he hasn't.
  const mayChange = async (userId: string) => {
    const stages = [
      { id: "income-info", name: "", type: "INCOME" },
      { id: "assets-info", name: "", type: "ASSET" },
    ];
    const draft = { submissionId: JSON.stringify(journey.application.submissionKey) };
    const again = createJourney(Object.assign((await readApplication(draft))!, { userId }), [{ id: "money", name: "", stages }], {
      coApp: stages,
      stages: [],
    });
    const theirs = (await again.allSteps()).filter(({ about }) => about.applicantId === earned!.about.applicantId);
    expect(theirs.map(({ done }) => done)).toEqual([true, false]);
    return theirs.map(({ readOnly }) => !readOnly);
  };
  expect(await mayChange("000999")).toEqual([true, true]);
  expect(await mayChange(journey.application.userId)).toEqual([false, false]);
});

test("of a second applicant whom the bank knows it is told what it doesn't know", async () => {
  const { journey, held } = await applyWithAnother("primary-registration");
  Object.assign(held, { partyId: { value: "000999", displayValue: "000999" }, newApplicant: false });
  held.personalInfo = { firstName: "Ravi", lastName: "Menon", email: "ravi@example.com" };
  const second = journey.steps[1]!;
  await journey.finish(journey.steps[0]!); // he is known from now on
  const particulars = { salutation: "MR", citizenship: "IN", maritalStatus: "MARRIED", noOfDependants: 0 };
  Object.assign(second.entered.value!, particulars);
  await journey.finish(second);
  expect(bank.sent(`PUT submissions/${second.about.submissionId}/applicants/${second.about.applicantId}`)).toMatchObject([
    { personalInfo: { ...particulars, firstName: "Ravi" } },
  ]);
});

test.each(["when he asks for the code", "once the application is submitted"])(
  "who is a user already, as the bank says %s, signs in at the end of an application, and takes it along",
  async (refused) => {
    await openReview();
    await press("Save for Later");
    await register();
    await screen.findByText("Your application has been saved!");
    cleanup();
    const { application } = await openReview({ product: "PGSAV1" });
    saveHandoff({ submissionId: JSON.stringify(application.submissionKey) });
    await press("Submit Application");
    expect(await screen.findByLabelText("Enter Password")).toBeVisible();
    expect(screen.queryByRole("button", { name: "Login" })).toBeNull();
    const isSubmitted = refused.includes("submitted");
    const user = users.find(({ userName }) => userName === "vikas@example.com")!;
    if (isSubmitted) user.userName = "somebody@example.com";
    await fillIn();
    if (isSubmitted) {
      await screen.findByRole("dialog", { name: /Verification/ });
      user.userName = "vikas@example.com";
      await enterCode();
    }
    await screen.findByText(/belongs to a user already/);
    expect(!!application.submitted).toBe(isSubmitted);
    if (!isSubmitted) {
      await press("Return to Application"); // as a reload does
      await press("Submit Application");
    }
    await press("Login");
    expect(await screen.findByText("We have sent a link to vikas@example.com")).toBeVisible();
    await join("vikas@example.com");
    signIn("vikas@example.com");
    const { drafts, submitted } = await fetchApplications();
    expect((isSubmitted ? submitted : drafts).map(({ submissionId }) => submissionId.value)).toContain(application.submissionId);
  },
);

test("a second applicant reads the application as a whole, but doesn't submit it: he brings back who began it", async () => {
  const given = { wholeKeys: true };
  const { address, application, journey } = await openReview({ product: "PGSAV1", applicants: ["Vikas", "Leena"], given });
  Object.assign(application, { userId: "000999" });
  application.applicants[1]!.partyId = "000999";
  await act(() => journey.show(0));
  expect(screen.queryByRole("button", { name: "Cancel" })).toBeNull();
  await press("Done");
  expect(await screen.findByText("The application goes to the bank once the primary applicant submits it.")).toBeVisible();
  expect(bank.sent(`PUT ${address}`)).toEqual([]);
  expect(screen.getByText("Register the primary applicant")).toBeVisible();
  expect(screen.queryByRole("textbox", { name: "Email" })).toBeNull(); // the link goes to the address that he has given
  await press("Send Link");
  await screen.findByText(/Registration link has been sent/);
  const { applicantKey: partyId } = application.applicants[0]!;
  expect(bank.sent("POST registration/prospect/notification")).toMatchObject([{ username: "vikas@example.com", partyId }]);

  await baseService.update({ url: address }); // as the primary applicant does
  await act(() => journey.show(0));
  await press("Done");
  expect(await screen.findByText("Thank you for submitting your application, Leena.")).toBeVisible();
});

test("whoever saves an application for later sends the second applicant a link to his part of it", async () => {
  const { address } = await openReview({ as: "retail", product: "PGTD1", applicants: ["Asha", "Leena"] });
  await press("Save for Later");
  const { email } = users.find(({ userName }) => userName === "saver")!.party.personalDetails;
  await enter("Email", email);
  await press("Send Link");
  expect(await screen.findByText(/Registration link has been sent/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Send Link" })).toBeNull();
  expect(bank.sent("POST registration/prospect/notification")).toMatchObject([{ username: email }]);
  expect(bank.sent(`PUT ${address}`)).toEqual([]);

  await join("saver");
  await press("Return to Application");
  await press("Submit Application");
  await screen.findByText(/^Thank you for submitting your application/);
  expect(screen.queryByText(/once everyone applying with you has registered/)).toBeNull();
});

test("whoever saves a card's application for later becomes a user, and nothing is submitted", async () => {
  const { address, application } = await openReview({ product: "PGCC1" });
  const who = { submissionId: application.submissionId, applicantId: application.applicants[0]!.applicantId };
  const particulars = await fetchPrimaryInfo(who);
  await press("Save for Later");
  await register();
  expect(await screen.findByText("Your application has been saved!")).toBeVisible();
  await press("Return to Application");
  await savePrimaryInfo(who, particulars!); // his record has changed, but by himself
  await press("Save for Later");
  expect(await screen.findByText("Your application has been saved!")).toBeVisible();
  expect(bank.sent(`PUT ${address}`)).toEqual([]);
  expect(bank.sent("POST registration/prospect")).toHaveLength(1);

  // In his next application he states what the bank doesn't know yet, and can correct it.
  cleanup();
  const { done } = await openStep("identity-info", { as: "vikas@example.com" });
  await enter("Social Security Number", "123456789");
  await choose("Type of Identification", "Consular");
  await enter("ID Number", "C4711");
  await enter("Date of Issue", "01/02/2020");
  await enter("Expiration Date", `31/12/${new Date().getFullYear() + 5}`);
  await press("Submit Identity Information");
  await waitFor(() => expect(done).toHaveBeenCalled());
  expect(screen.getByRole("textbox", { name: "ID Number" })).toBeVisible();
});

test("a signed-in user can't register by another's link", async () => {
  const { application } = await openReview({ as: "retail", applicants: ["Asha", "Leena"] });
  await registerCoApp("leena@example.com", application.applicants[1]!, application);
  cleanup();
  await open("product-base", { as: "saver", params: { regRefNo: lastLink() } });
  expect(await screen.findByText("Please log out first or open the link in another window")).toBeVisible();
  await signOut();
  await waitFor(() => expect(left).toHaveBeenCalledWith(location.href)); // where the invited one goes on
  signedOut.set(false);
});
