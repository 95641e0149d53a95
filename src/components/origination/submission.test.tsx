/*
 * Plays applications against a simulated bank, from the review or a single step to the
 * confirmation, for visitors, customers and co-applicants. Tests open a page or build a journey
 * directly, let the bank refuse, delay, lose or alter an answer, and then check both what the user
 * sees and which writes the bank received. The bank's calls, codes, users and submissions are
 * shared objects, and some tests change them in place to act as another person. Where one test
 * plays several visits, `cleanup` removes the old page before the next one is opened.
 */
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

/**
 * Leaving the page is only recorded, so a test can go on after it. The checks mostly look at the
 * last call, as earlier ones may be recorded too.
 */
const left = vi.spyOn(location, "assign").mockImplementation(() => {});

/** Returns the writes whose address matches the pattern, in their order. */
const writes = (pattern: RegExp) =>
  bank.calls.map(({ address }) => address).filter((address) => /^(POST|PUT|DELETE)/.test(address) && pattern.test(address));

/** Registers a new user, including the code that is sent to the e-mail address. */
async function register() {
  // The order matters: Register, which `fillIn` presses at its end, opens the dialog that
  // `enterCode` waits for.
  await fillIn();
  await enterCode();
}

/**
 * Fills in the registration and presses Register, but doesn't wait for the dialog. Tests in which
 * the bank refuses the address at this point therefore call it without `enterCode`.
 */
async function fillIn() {
  await type("Enter Password", "Monsoon#27");
  await repeatAddress();
  await type("Confirm Password", "Monsoon#27");
  // Opens the terms and closes them again before the box is ticked. Otherwise ticking it would
  // open them, and they would have to be closed before Register is pressed.
  await press("Terms and Conditions");
  await userEvent.keyboard("{Escape}");
  await tick(/I have read/);
  await press("Register");
}

/**
 * Copies whatever the username field holds, so the same helper works for each applicant's address
 * without being told which one it is.
 */
const repeatAddress = () => enter("Confirm Email", screen.getByRole<HTMLInputElement>("textbox", { name: "Username/Email" }).value);

async function enterCode() {
  const dialog = await screen.findByRole("dialog", { name: /Verification/ });
  // Takes the first code because the newest entry comes first, an order on which `lastLink` relies
  // as well.
  await userEvent.type(within(dialog).getByLabelText(/Verification Code/), bank.codes[0]!.code);
  await userEvent.click(within(dialog).getByRole("button", { name: "Submit" }));
}

test("a customer can change something in the review, and submit the application again after a refusal", async () => {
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
  // Holds back the second answer, so that the customer can go back while the submission is still
  // under way. The confirmation has to appear all the same once the answer is released.
  const answer = bank.hold(`PUT ${address}`);
  await press("Submit Application");
  await act(() => journey.back()); // by the browser's Back
  answer();
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
  expect(screen.getByText(/^\d{10}$/)).toBeVisible();
  // This step is listed only if an account was opened and a debit card was asked for, so it also
  // shows that the choice made while editing the review has reached the last page.
  expect(screen.getByText(/Your new debit card/)).toBeVisible();
  await press("Track your Application");
  expect(left).toHaveBeenLastCalledWith(expect.stringMatching(/home\.html\?.*application-tracking-base/));
  // A customer who was already signed in stays signed in when they go on to track the application.
  // A visitor who has just registered is signed out when they leave for the homepage, as another
  // test checks.
  expect(writes(/session/)).not.toContain("DELETE session");

  cleanup();
  const draft = { submissionId: JSON.stringify(application.submissionKey) }; // as if the page had been closed before the response
  await open("product-base", { as: "retail", params: { sessionStorageData: draft } });
  expect(await screen.findByText(/^Congratulations, your new Everyday Savings Account has been opened/)).toBeVisible();
});

test("if the offer requires no deposit, the new account doesn't ask for one", async () => {
  const { address, application } = await openReview({ as: "retail", product: "PGSAV1", given: { offer: { offerId: "OF101" } } });
  const url = `${address}/applicants/${application.applicants[0]!.applicantId}/accountFunding`;
  // Choosing to pay later leaves the account unfunded. As this offer's minimum deposit is 0, the
  // page must still report the opening as done and list no step about a deposit.
  await baseService.add({ url, body: { fundingType: "LATER" } });
  await press("Submit Application");
  expect(await screen.findByText(/^Congratulations, your new Basic Savings Account/)).toBeVisible();
  expect(screen.getByText("Account Opening Done")).toBeVisible();
  expect(screen.queryByText(/opening deposit/)).toBeNull();
});

test("a consent is kept until the agreement changes, e.g. because of another amount", async () => {
  const { address, application, journey } = await openReview({ as: "retail" });
  // Looks up the checkbox anew on each call, because going back and forth renders the review again
  // and an element found earlier could be stale.
  const box = () => screen.findByRole("checkbox", { name: /^I have read the loan agreement/ });
  await userEvent.click(await box());
  const lookAgain = async () => {
    await act(() => journey.back());
    await press("Continue");
  };
  await lookAgain();
  expect(await box()).toBeChecked();
  // The first return to the review left everything as it was, so the tick stayed. Now the amount
  // differs, and the earlier consent must not count for the new agreement.
  await act(() => addRequirements(application, { requestedAmount: inr(800_000) }));
  await lookAgain();
  expect(await box()).not.toBeChecked();
  // Without the consent the review marks the box as invalid and sends nothing, which the empty
  // list of `PUT` requests confirms.
  await press("Submit Application");
  await waitFor(async () => expect(await box()).toBeInvalid());
  expect(bank.sent(`PUT ${address}`)).toEqual([]);
});

test("if the response to a submission or a registration is lost, the user can still continue", async () => {
  const { address } = await openReview({ as: "retail", product: "PGSAV1" });
  // The bank carries out the request, but the page never gets the answer. It has to find out by
  // itself that the application has arrived, instead of showing a failure.
  loseAnswer(`PUT ${address}`);
  await press("Submit Application");
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
  cleanup();

  const alone = await openReview({ product: "PGSAV1" });
  loseAnswer(`PUT ${alone.address}`);
  await press("Submit Application");
  const password = await screen.findByLabelText("Enter Password");
  await userEvent.type(password, "Vikas#2719");
  // The password tried here contains the applicant's first name, so the rule about personal
  // details has to show as not met. It's cleared afterwards, because `register` types another one
  // into the same field.
  await waitFor(() => expect(screen.getByText(/^Not contain your personal details/)).toHaveTextContent("Not met"));
  await userEvent.clear(password);
  // The same loss, now for the registration: the user exists at the bank although the page wasn't
  // told, and the visitor must still reach the confirmation.
  loseAnswer("POST registration/prospect");
  await register();
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
  // The only applicant is the reader, whom the confirmation leaves out when it looks for people
  // still awaited, so no such banner may appear.
  expect(screen.queryByText(/everyone applying with you/)).toBeNull();
});

test("after a response without an application, the user only continues if the bank has one", async () => {
  const { address } = await openReview({ as: "retail", product: "PGSAV1" });
  // The bank accepts the submission, but its answer says nothing about an application. The page
  // then has to read the application, and the next replacement makes that reading say that it
  // isn't submitted.
  tell(`PUT ${address}`, ({ status }) => ({ submissionOutputDTO: {}, status }));
  tell(`GET ${address}`, (told) => ("submission" in told ? { submission: { ...(told.submission as object), submitted: false } } : told));
  await press("Submit Application");
  expect(await screen.findByText(/^We may already have your application/)).toBeVisible();
  expect(screen.queryByText(/^Thank you/)).toBeNull();
  // Passes the bank's own answer through again. It reports the application as submitted, so the
  // second attempt leads to the confirmation.
  tell(`GET ${address}`, (told) => told);
  await press("Submit Application");
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
});

test("a visitor's loan is submitted before they register, and they can register again after a refusal", async () => {
  const { address, application } = await openReview();
  // Reads the draft, which is then changed by the choice of an offer.
  await readApplication({ submissionId: JSON.stringify(application.submissionKey) });
  await baseService.add({ url: `${address}/products/1/selectedOffer`, body: { offerId: "OF501" } });
  await press("Submit Application");
  // The first attempt only asks for the consent. The application is sent on the second one, after
  // the box is ticked, and the registration form follows.
  expect(await screen.findByText("Please tick this box to continue.")).toBeVisible();
  expect(screen.getByRole("button", { name: "Read the agreement" })).toBeVisible();
  await tick(/loan agreement/);
  await press("Submit Application");
  await choose("Security Question 1", /first pet/);
  await enter("Answer 1", "Rex");
  await choose("Security Question 2", /first pet/);
  await enter("Answer 2", "Rex");
  // Refuses the registration after the loan has already been sent. The visitor must be able to
  // repeat the registration alone.
  bank.fail("POST registration/prospect", 400, "Come back in a minute.");
  await type("Enter Password", "Monsoon#27");
  await repeatAddress();
  await type("Confirm Password", "Monsoon#27");
  await tick(/I have read/);
  await userEvent.keyboard("{Escape}"); // closes the terms, which open if they are accepted unread
  await press("Register");
  // The same question was chosen twice, so the message appears at both fields. Changing the second
  // question is enough to continue.
  expect(await screen.findAllByText("Duplicate Questions selected. Please select different questions")).toHaveLength(2);
  await choose("Security Question 2", /were you born/);
  await press("Register");
  await enterCode();
  await screen.findByText("Come back in a minute.");
  // Registers again without another code, as the address was already confirmed before the refusal.
  await press("Register");
  expect(await screen.findByText("Your application has been successfully submitted and is being reviewed.")).toBeVisible();
  // The pattern picks the submission itself, not the resources below it. The loan is sent once and
  // before the registration, the refused registration is repeated, and the security questions are
  // saved only after the registration has succeeded.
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
  // Leaving for the homepage signs the new user out. The request is sent some time after the
  // click, hence the wait.
  await waitFor(() => expect(writes(/session$/)).toContain("DELETE session"));
});

test("an application with a co-applicant is submitted only after they are sent a link", async () => {
  const { address, application } = await openReview({ product: "PGSAV1", applicants: ["Vikas", "Leena"] });
  await press("Submit Application");
  await register();
  // The form for the link appears before anything is submitted, already filled with the address
  // that was entered for Leena.
  expect(await screen.findByRole("textbox", { name: "Email" })).toHaveValue("leena@example.com");
  expect(screen.getByText(/isn't submitted yet/)).toBeVisible();
  expect(bank.sent(`PUT ${address}`)).toEqual([]);
  await enter("Email", "Vikas@example.com"); // with this address, she could only log in as Vikas
  await press("Send Link");
  expect(await screen.findByText(/^This email ID belongs to Vikas\b/)).toBeVisible();
  await enter("Email", "leena@example.com");
  await press("Send Link");
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Send Link" })).toBeNull();
  // Only one link was requested, since the address that belongs to Vikas was refused before it
  // reached the bank. `partyId` carries the applicant's ID here, as she has no party of her own
  // yet.
  expect(bank.sent("POST registration/prospect/notification")).toEqual([
    { username: "leena@example.com", partyId: application.applicants[1]!.applicantId, submissionId: application.submissionKey },
  ]);

  // The link is found by its purpose, as the list also holds verification codes. Its part after
  // the question mark has the `regRefNo` that opens the invitation.
  const link = new URLSearchParams(bank.codes.find(({ purpose }) => purpose === "Registration link")!.code.split("?")[1]);
  await visit("origination", "product-base", { context: "index", regRefNo: link.get("regRefNo")! });
  await register();
  expect(await screen.findByText("You have been successfully registered!")).toBeVisible();

  // Opens the same link a second time. It was used up by the registration, so it only offers to
  // log in.
  cleanup();
  await visit("origination", "product-base", { context: "index", regRefNo: link.get("regRefNo")! });
  expect(await screen.findByText("This link has already been used. Please log in.")).toBeVisible();
  await press("Track your Application");
  await waitFor(() => expect(left).toHaveBeenLastCalledWith(expect.stringMatching(/application-tracking-base/)));
});

test("an e-mail address has to be confirmed again after another one was tried", async () => {
  const { application } = await openReview();
  const credentials = createCredentials("", { submissionId: application.submissionId });
  // Doesn't await `confirmEmail` at first, because it settles only after the question in `asked`
  // is answered. Awaiting it right away would wait forever.
  const confirm = async (username: string, right: boolean) => {
    credentials.entered.username = username;
    const outcome = credentials.confirmEmail();
    await waitFor(() => expect(credentials.asked).toBeTruthy());
    credentials.asked!.answer(right);
    expect(await outcome).toBe(right);
  };
  await confirm("vikas@example.com", true);
  await confirm("vikas@example.org", false);
  // The first address was confirmed before, but another one was refused since. That earlier
  // confirmation must not be reused, so the user is asked once more.
  await confirm("vikas@example.com", true);
});

/** Returns the ID of the last link that was sent. */
const lastLink = () =>
  new URLSearchParams(bank.codes.find(({ purpose }) => purpose === "Registration link")!.code.split("?")[1]).get("regRefNo")!;

/** Joins the application through the last link, as an existing user. */
async function join(userName: string) {
  // Goes straight to the bank instead of through the page, so other tests can let someone join
  // while their own page stays open. The status is checked here, so a failed join doesn't surface
  // later as a puzzling error.
  const notificationId = lastLink();
  expect((await send(userName, `PUT registration/prospect/notification/${notificationId}`, { notificationId })).status).toBe(200);
}

test("a co-applicant who is already a user logs in through the link, and takes part only after confirming", async () => {
  const { application } = await openReview({ as: "retail", applicants: ["Asha", "Ravi"] });
  await press("Save for Later");
  // The second applicant was entered as Ravi, but the link goes to the address of an existing
  // customer. That difference shows at the end whose details the application holds.
  const { email } = users.find(({ userName }) => userName === "saver")!.party.personalDetails;
  await enter("Email", email);
  await press("Send Link");
  await screen.findByText(/Registration link has been sent/);
  const regRefNo = lastLink();
  cleanup();
  await visit("origination", "product-base", { context: "index", regRefNo });
  await press("Login");
  // The address of the login page carries `regRefNo` in encoded form, `%3D` being the equals sign,
  // so the invitation can be opened again after the login.
  await waitFor(() => expect(left).toHaveBeenLastCalledWith(expect.stringMatching(new RegExp(`module=login.*regRefNo%3D${regRefNo}`))));
  cleanup();
  await open("product-base", { as: "saver", params: { regRefNo } });
  expect(await screen.findByText("Asha Verma")).toBeVisible();
  expect(screen.getByText("₹ 50,000.00")).toBeVisible();
  expect(screen.getByText(/you will all be liable for the loan/)).toBeVisible();
  cleanup();
  // Changes only the product class in the bank's answer, which is enough to check that the
  // invitation speaks of shared information instead of a shared debt.
  tell("GET registration/prospect/notification", (told) => ({ ...told, productClass: "CASA" }));
  await open("product-base", { as: "saver", params: { regRefNo } });
  expect(await screen.findByText(/the others can see what we know about you/)).toBeVisible();
  expect(screen.queryByText(/owe/)).toBeNull(); // nothing is borrowed with an account
  // Reads the list afresh on each call, as the same check is made before and after joining.
  const drafts = async () => (await fetchApplications()).drafts.map(({ submissionId }) => submissionId.value);
  expect(await drafts()).not.toContain(application.submissionId); // opening the invitation doesn't accept it
  const requirements = { ...application.requirements, requestedAmount: inr(60_000) };
  // The first applicant raises the amount from 50,000 to 60,000 while the invitation is open.
  // Joining must then fail once and show the new amount, so that nobody agrees to a loan they
  // haven't seen.
  await send("retail", `POST submissions/${application.submissionId}/loanApplications`, requirements);
  await press("Yes, Join");
  expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
  expect(screen.getByText("₹ 60,000.00")).toBeVisible();
  expect(await drafts()).not.toContain(application.submissionId);
  // The second attempt is based on the amount now shown, so it's accepted, and the application
  // appears among this user's drafts.
  await press("Yes, Join");
  expect(await screen.findByText("You have joined this application.")).toBeVisible();
  expect(await drafts()).toContain(application.submissionId);
  const who = { submissionId: application.submissionId, applicantId: application.applicants[1]!.applicantId };
  // After joining, the record has the customer's own name, Tara, and birth date instead of what
  // was entered for Ravi.
  expect(await fetchPrimaryInfo(who)).toMatchObject({ firstName: "Tara", birthDate: expect.stringMatching(/^19/), email });
});

test("the link to an application that was cancelled in the meantime can't be used to register", async () => {
  const { application, address } = await openReview({ as: "retail", applicants: ["Asha", "Leena"] });
  await registerCoApp("leena@example.com", application.applicants[1]!, application);
  // Cancels the application after the link was sent, so the link itself exists but leads to
  // nothing that can be joined.
  expect((await send("retail", `POST ${address}/cancellation`, { reasons: [] })).status).toBe(200);
  cleanup();
  await visit("origination", "product-base", { context: "index", regRefNo: lastLink() });
  expect(await screen.findByText("This link is no longer valid.")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Register" })).toBeNull();
});

test("if a customer has joined in the meantime, their own details replace what was entered for them", async () => {
  const { application, journey, step } = await openStep("identity-info", { as: "retail", second: true });
  const [, second] = application.applicants;
  const { email } = users.find(({ userName }) => userName === "saver")!.party.personalDetails;
  await registerCoApp(email, second!, application);
  // The link was sent by calling the model directly, so the flag is set by hand here.
  second!.invited = true;
  await join("saver");
  // These are the details that the first applicant types in without knowing that the customer has
  // joined. Finishing the step has to discard them: nothing is written, the customer's own
  // document appears, and the step becomes read-only.
  Object.assign(step.entered.value!, { ssn: "123456789", type: "PAS", id: "P7654321", placeOfIssue: "IN" });
  await act(() => journey.finish(step));
  expect(await screen.findByText(/^Tara has joined/)).toBeVisible();
  expect(writes(/identifications/)).toEqual([]);
  expect(step.entered.value).toMatchObject({ id: expect.stringMatching(/^P1/) });
  expect(step.readOnly).toBe(true);
});

/** Opens an application for two people, with sections that each of them fills in. `held` is the bank's record of the second applicant. */
async function applyWithAnother(...ids: string[]) {
  signIn("retail");
  publicModel.init();
  await createDashboard(publicModel).begin(); // reads what the user may open
  // Starts a new application from a product code. The requirement of one co-applicant is then set
  // on this object, before the journey is created from it.
  const application = (await readApplication({ productCode: "PGPL1" }))!;
  application.requirements = { noOfCoApplicants: 1 };
  const stages = ids.map((id) => ({ id, name: id }));
  const pages = [
    { id: "personal-details", name: "", stages },
    { id: "review", name: "review" },
  ];
  // The same stages are passed for the co-applicant, so each of them occurs twice in
  // `journey.steps`: first for the first applicant, then for the second.
  const journey = createJourney(application, pages, { coApp: stages, stages: [] });
  await journey.show(0);
  const { submissionId } = application;
  // This is the record in the simulated bank itself, not a copy. Setting its `partyId` is how
  // tests let the second applicant register behind the journey's back.
  const held = submissions.find((submission) => submission.submissionId.value === submissionId)!.applicants[1]!;
  return { journey, submissionId, held };
}

test("details that the second applicant has entered themselves aren't asked for again or overwritten", async () => {
  const { journey, submissionId, held } = await applyWithAnother("identity-info");
  const [first, second] = journey.steps;
  const { applicantId } = second!.about;
  held.partyId = { value: "000999", displayValue: "000999" }; // the second applicant has registered through the link
  const identity = { ssn: "123456789", type: "PAS", id: "P7654321", placeOfIssue: "IN", issueDate: "", expiryDate: "" };
  await saveIdentity({ submissionId, applicantId }, { ...identity, known: {} });

  // The first applicant enters another number for a person who has already given their own.
  // Finishing the step must bring back the bank's version.
  Object.assign(second!.entered.value!, { ...identity, id: "X1" });
  await journey.finish(second!);
  expect(second!.entered.value).toMatchObject(identity);
  // The single write is the one made above for the second applicant, so finishing the step has
  // sent nothing.
  expect(writes(new RegExp(`${applicantId}/identifications`))).toHaveLength(1);

  // Repeats this with a correction made after the step was finished once. The step has to show the
  // newer number, and the second write is again the one made here.
  const corrected = { ...identity, id: "P7654322" };
  await saveIdentity({ submissionId, applicantId }, { ...corrected, known: {} });
  Object.assign(second!.entered.value!, { id: "X2" });
  await journey.finish(second!);
  expect(second!.entered.value).toMatchObject(corrected);
  expect(writes(new RegExp(`${applicantId}/identifications`))).toHaveLength(2);
  second!.done = false; // as if this page had been opened before
  await journey.finish(first!);
  expect(journey.current).toBeNull(); // nothing is left to be filled in
});

test("the application is submitted only after the first applicant has seen what the second one has changed", async () => {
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
  // The first applicant enters the identity for both, and the review shows the number ending in 1.
  // After that the second applicant registers and changes it to one ending in 2.
  Object.assign(second!.entered.value!, identity);
  await act(() => journey.finish(second!));
  await act(() => journey.show(1));
  expect(await screen.findByText("P7654321")).toBeVisible();
  const held = submissions.find((submission) => submission.submissionId.value === submissionId)!.applicants[1]!;
  held.partyId = { value: "000999", displayValue: "000999" }; // the second applicant has registered through the link
  await saveIdentity({ submissionId, applicantId: applicants[1]!.applicantId }, { ...identity, id: "P7654322", known: {} });
  // What the review shows is out of date by now, so the first attempt only reloads it. The second
  // attempt is sent, because the reader has had the chance to see the new number.
  await press("Submit Application");
  expect(await screen.findByText(/: This has changed\./)).toBeVisible();
  expect(screen.getByText("P7654322")).toBeVisible();
  // A function, so that the bank's calls are counted anew at each check, also while waiting.
  const isSent = () => bank.sent(`PUT submissions/${submissionId}`).length > 0;
  expect(isSent()).toBe(false);
  await press("Submit Application");
  await waitFor(() => expect(isSent()).toBe(true));
});

test("the second applicant can't overwrite what the first one has entered for them in the meantime", async () => {
  const { journey, held } = await applyWithAnother("occupation-info");
  held.partyId = { value: "000999", displayValue: "000999" };
  // Makes the next reading go to the bank, so that the second journey starts from a record that
  // already has the `partyId`.
  skipReadCache();
  const draft = (await readApplication({ submissionId: JSON.stringify(journey.application.submissionKey) }))!;
  const stages = [{ id: "occupation-info", name: "" }];
  const pages = [
    { id: "work", name: "", stages },
    { id: "review", name: "review" },
  ];
  // Two journeys now work on one application: `journey` belongs to the first applicant, and
  // `theirs` to the second one, whose `userId` equals the `partyId` set above. Each keeps its own
  // idea of what was last saved, which is what this test plays against each other.
  const theirs = createJourney(Object.assign(draft, { userId: "000999" }), pages, { coApp: stages, stages: ["review"] });
  await theirs.show(0);
  // Makes one job for each date. `!at` is true only at index 0, so just the first job of the list
  // gets that argument as true.
  const jobsSince = ({ about }: OpenStep, ...days: string[]) => ({
    jobs: days.map((startDate, at) => ({ ...newJob(about as AskingJobs, !at), type: "S", startDate })),
  });
  const [, ofSecond] = journey.steps;
  Object.assign(ofSecond!.entered.value!, jobsSince(ofSecond!, "2014-06-02", "2010-06-02"));
  await journey.finish(ofSecond!);

  const [own] = theirs.steps;
  // `theirs` was shown before the first applicant saved two jobs, so this entry is based on an
  // empty list. It's discarded, and the saved jobs from 2014 and 2010 take its place.
  Object.assign(own!.entered.value!, jobsSince(own!, "2020-06-02"));
  await theirs.finish(own!);
  expect(own!.entered.value).toMatchObject({ jobs: [{ startDate: "2014-06-02" }, { startDate: "2010-06-02" }] });
  expect(messages).toMatchObject([{ detail: "This has changed. You're now seeing the latest version." }]);
  // The first applicant's two jobs went to the bank in one request, and the second applicant's
  // outdated entry caused none.
  expect(writes(/employments/)).toHaveLength(1);
  expect(own!.readOnly).toBe(false); // these are the second applicant's own details

  // Saves a single job and then shows the first page again, so that this journey is up to date
  // after its own change. Within this test the name hides the imported `tell`.
  const tell = async (of: typeof theirs, step: OpenStep, day: string) => {
    Object.assign(step.entered.value!, jobsSince(step, day));
    await of.finish(step);
    await of.show(0);
  };
  await tell(theirs, own!, "2012-06-02");
  // Shows the page again before the change, so that the first applicant builds on the 2012 date
  // and may save 2013.
  await journey.show(0);
  await tell(journey, ofSecond!, "2013-06-02");
  // Clears the earlier message, so that the check below sees only what the next attempt causes.
  // That attempt is outdated, as the first applicant has saved 2013 since, and 2013 stays.
  messages.clear();
  await tell(theirs, own!, "2011-06-02"); // based on what the second applicant has sent
  expect(own!.entered.value).toMatchObject({ jobs: [{ startDate: "2013-06-02" }] });
  expect(messages).toMatchObject([{ detail: "This has changed. You're now seeing the latest version." }]);
});

test("rows that the first applicant saves for the second one don't count as the second one's changes", async () => {
  const { journey, held } = await applyWithAnother("occupation-info", "income-info");
  held.partyId = { value: "000999", displayValue: "000999" };
  // The steps run in this order: work of the first applicant, work of the second, income of the
  // first, income of the second. Index 1 is therefore the second one's work, and index 3 further
  // down their income.
  const [, work] = journey.steps;
  const about = work!.about as AskingJobs;
  const jobs = ["2014-06-02", "2010-06-02"].map((startDate, at) => ({ ...newJob(about, !at), type: "S", startDate }));
  Object.assign(work!.entered.value!, { jobs });
  await journey.finish(work!);
  const entered = work!.entered.value as { jobs: Job[] };
  // `pop` takes the job from 2010 out of the page's list while `deleteJob` removes it at the bank,
  // so both stay in step. Finishing again must save the new date of the remaining job and not
  // mistake the deletion for someone else's change.
  await deleteJob(entered.jobs.pop()!, about);
  entered.jobs[0]!.startDate = "2012-06-02";
  await journey.finish(work!);
  expect(work!.entered.value).toMatchObject({ jobs: [{ startDate: "2012-06-02" }] });

  const earned = journey.steps[3];
  const asking = earned!.about as AskingFinances;
  const salary = { ...newFinance(income, asking), type: "BUS", grossAmount: inr(50_000), frequency: "MONTHLY" };
  // Copies `salary` on each call, so that every call saves a separate record instead of the same
  // object twice.
  const keep = () => keepFinance(income, asking, { ...salary }, "Business Income", { type: "S", startDate: "2012-06-02" }, []);
  const { records } = earned!.entered.value as { records: object[] };
  // This record is both at the bank and in the step's own list, so finishing finds no difference
  // and gives no message.
  records.push(await keep());
  await journey.finish(earned!);
  expect(messages).toEqual([]);
  // Saves a second record without adding it to the step's list. The bank now has one more than the
  // page knows of, which must be reported, and both records appear afterwards.
  await keep(); // as if the second applicant had added the same income
  await journey.finish(earned!);
  expect(messages).toMatchObject([{ detail: "This has changed. You're now seeing the latest version." }]);
  expect(earned!.entered.value).toMatchObject({ records: [{}, {}] });

  // After the application is opened again, both applicants can change only their own part. This includes steps that the other one has left
  // empty.
  const mayChange = async (userId: string) => {
    const stages = [
      { id: "income-info", name: "", type: "INCOME" },
      { id: "assets-info", name: "", type: "ASSET" },
    ];
    const draft = { submissionId: JSON.stringify(journey.application.submissionKey) };
    // The given `userId` decides who is looking, so the same saved application can be opened once
    // as the second and once as the first applicant.
    const again = createJourney(Object.assign((await readApplication(draft))!, { userId }), [{ id: "money", name: "", stages }], {
      coApp: stages,
      stages: [],
    });
    const theirs = (await again.allSteps()).filter(({ about }) => about.applicantId === earned!.about.applicantId);
    // The income was filled in and the assets were not. Both steps are kept in the comparison, so
    // that an empty one can't slip through as open to everyone.
    expect(theirs.map(({ done }) => done)).toEqual([true, false]);
    return theirs.map(({ readOnly }) => !readOnly);
  };
  expect(await mayChange("000999")).toEqual([true, true]);
  expect(await mayChange(journey.application.userId)).toEqual([false, false]);
});

test("if the bank knows the second applicant, only the missing details are added", async () => {
  const { journey, held } = await applyWithAnother("primary-registration");
  // Makes the bank treat the second applicant as an existing customer with a name and an address,
  // but without a salutation, citizenship, marital status or number of dependants.
  Object.assign(held, { partyId: { value: "000999", displayValue: "000999" }, newApplicant: false });
  held.personalInfo = { firstName: "Ravi", lastName: "Menon", email: "ravi@example.com" };
  const second = journey.steps[1]!;
  await journey.finish(journey.steps[0]!); // from now on, the second applicant is known as a customer
  const particulars = { salutation: "MR", citizenship: "IN", maritalStatus: "MARRIED", noOfDependants: 0 };
  Object.assign(second.entered.value!, particulars);
  await journey.finish(second);
  // One request is sent, with the four new details next to the first name that the bank already
  // had.
  expect(bank.sent(`PUT submissions/${second.about.submissionId}/applicants/${second.about.applicantId}`)).toMatchObject([
    { personalInfo: { ...particulars, firstName: "Ravi" } },
  ]);
});

test.each(["when they ask for the code", "once the application is submitted"])(
  "a visitor who is already a user, as the bank says %s, can log in and take over the application",
  async (refused) => {
    // Registers the visitor through a first application, so that the same address already belongs
    // to a user when a second application is made.
    await openReview();
    await press("Save for Later");
    await register();
    await screen.findByText("Your application has been saved!");
    cleanup();
    const { application } = await openReview({ product: "PGSAV1" });
    saveHandoff({ submissionId: JSON.stringify(application.submissionKey) });
    await press("Submit Application");
    expect(await screen.findByLabelText("Enter Password")).toBeVisible();
    // Nothing is known about the address at this point, so a login may be offered only after the
    // bank has refused the registration.
    expect(screen.queryByRole("button", { name: "Login" })).toBeNull();
    const isSubmitted = refused.includes("submitted");
    const user = users.find(({ userName }) => userName === "vikas@example.com")!;
    // Renames the user for a while, so that the bank doesn't recognise the address when the code
    // is requested. The name is restored before the code is entered, which moves the refusal to
    // after the submission.
    if (isSubmitted) user.userName = "somebody@example.com";
    await fillIn();
    if (isSubmitted) {
      await screen.findByRole("dialog", { name: /Verification/ });
      user.userName = "vikas@example.com";
      await enterCode();
    }
    await screen.findByText(/is already registered/);
    expect(!!application.submitted).toBe(isSubmitted);
    // Before a submission, the visitor goes back and submits again to reach the login. After one,
    // there is nothing left to send, and the login is offered right away.
    if (!isSubmitted) {
      await press("Return to Application"); // has the same effect as a reload
      await press("Submit Application");
    }
    await press("Login");
    expect(await screen.findByText("We have sent a link to vikas@example.com")).toBeVisible();
    await join("vikas@example.com");
    signIn("vikas@example.com");
    // The application must end up with the existing user, among the submitted ones or the drafts,
    // depending on when the refusal came.
    const { drafts, submitted } = await fetchApplications();
    expect((isSubmitted ? submitted : drafts).map(({ submissionId }) => submissionId.value)).toContain(application.submissionId);
  },
);

test("a second applicant can read the whole application, but not submit it, and can send the primary applicant a link", async () => {
  const given = { settings: { wholeKeys: true } };
  const { address, application, journey } = await openReview({ product: "PGSAV1", applicants: ["Vikas", "Leena"], given });
  // The user's ID and the `partyId` of the second applicant are made equal, so the page is now
  // used by Leena. The review has to be shown again to take this into account.
  Object.assign(application, { userId: "000999" });
  application.applicants[1]!.partyId = "000999";
  await act(() => journey.show(0));
  expect(screen.queryByRole("button", { name: "Cancel" })).toBeNull();
  await press("Done");
  expect(await screen.findByText("The application goes to the bank once the primary applicant submits it.")).toBeVisible();
  // Done only leads to the last page and sends nothing, as submitting is left to the primary
  // applicant.
  expect(bank.sent(`PUT ${address}`)).toEqual([]);
  expect(screen.getByText("Register the primary applicant")).toBeVisible();
  // The link is sent to the address that the primary applicant has entered.
  expect(screen.queryByRole("textbox", { name: "Email" })).toBeNull();
  await press("Send Link");
  await screen.findByText(/Registration link has been sent/);
  // Unlike in the test with a new co-applicant, the applicant's key is compared here, together
  // with the setting `wholeKeys`.
  const { applicantKey: partyId } = application.applicants[0]!;
  expect(bank.sent("POST registration/prospect/notification")).toMatchObject([{ username: "vikas@example.com", partyId }]);

  await baseService.update({ url: address }); // as the primary applicant does
  await act(() => journey.show(0));
  await press("Done");
  // The greeting names Leena, because the confirmation addresses the co-applicant who reads it and
  // not the first applicant.
  expect(await screen.findByText("Thank you for submitting your application, Leena.")).toBeVisible();
});

test("when an application is saved for later, the second applicant can be sent a link to their part", async () => {
  const { address } = await openReview({ as: "retail", product: "PGTD1", applicants: ["Asha", "Leena"] });
  // Saving for later offers the link without submitting anything, which the empty list of `PUT`
  // requests confirms.
  await press("Save for Later");
  const { email } = users.find(({ userName }) => userName === "saver")!.party.personalDetails;
  await enter("Email", email);
  await press("Send Link");
  expect(await screen.findByText(/Registration link has been sent/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Send Link" })).toBeNull();
  expect(bank.sent("POST registration/prospect/notification")).toMatchObject([{ username: email }]);
  expect(bank.sent(`PUT ${address}`)).toEqual([]);

  // The second applicant joins while the first one's page stays open. The page has to notice the
  // new `partyId`, as otherwise the confirmation would still say that it waits for them.
  await join("saver");
  await press("Return to Application");
  await press("Submit Application");
  await screen.findByText(/^Thank you for submitting your application/);
  expect(screen.queryByText(/once everyone applying with you has registered/)).toBeNull();
});

test("saving a credit card application for later registers the visitor, and submits nothing", async () => {
  const { address, application } = await openReview({ product: "PGCC1" });
  const who = { submissionId: application.submissionId, applicantId: application.applicants[0]!.applicantId };
  const particulars = await fetchPrimaryInfo(who);
  await press("Save for Later");
  await register();
  expect(await screen.findByText("Your application has been saved!")).toBeVisible();
  await press("Return to Application");
  // Saves the same details again, which gives the bank's record a new state. The next save must
  // not take this for a change by another person, nor register the visitor a second time.
  await savePrimaryInfo(who, particulars!); // the record has changed, but not through another user
  await press("Save for Later");
  expect(await screen.findByText("Your application has been saved!")).toBeVisible();
  expect(bank.sent(`PUT ${address}`)).toEqual([]);
  expect(bank.sent("POST registration/prospect")).toHaveLength(1);

  // In the next application, the same user can enter the details that the bank doesn't know yet, and correct them.
  cleanup();
  // Continues as the user who was registered above, whose identity the bank doesn't have yet.
  const { done } = await openStep("identity-info", { as: "vikas@example.com" });
  await enter("Social Security Number", "123456789");
  await choose("Type of Identification", "Consular");
  await enter("ID Number", "C4711");
  await enter("Date of Issue", "01/02/2020");
  // Five years from now, so that the document doesn't expire as time goes by.
  await enter("Expiration Date", `31/12/${new Date().getFullYear() + 5}`);
  await press("Submit Identity Information");
  await waitFor(() => expect(done).toHaveBeenCalled());
  // The number is still an input field after it was saved, so the customer can correct it.
  expect(screen.getByRole("textbox", { name: "ID Number" })).toBeVisible();
});

test("a signed-in user can't register through a link that was sent to another person", async () => {
  const { application } = await openReview({ as: "retail", applicants: ["Asha", "Leena"] });
  await registerCoApp("leena@example.com", application.applicants[1]!, application);
  cleanup();
  // The link was sent to Leena, but another customer is signed in in this window. The page offers
  // no registration, as it can't tell them apart from the invited person.
  await open("product-base", { as: "saver", params: { regRefNo: lastLink() } });
  expect(await screen.findByText("Please log out first or open the link in another window")).toBeVisible();
  await signOut();
  // After signing out, the same address is opened again, so the link isn't lost.
  await waitFor(() => expect(left).toHaveBeenCalledWith(location.href)); // where the invited person can continue
  // Signing out leaves this shared state set, so it's put back for whatever runs next.
  signedOut.set(false);
});
