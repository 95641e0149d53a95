/*
 * Plays through an application for a bank product against a simulated bank, which records the
 * calls it receives and can be told to fail, alter or delay an answer. Many tests drive the
 * rendered page or single stages of it, while others build a journey directly and call its methods
 * without rendering. The state that outlives a page is in `sessionStorage`, mainly under
 * `sessionStorageData`, so a test imitates a reload by calling `cleanup()` and opening the page
 * again with what is stored there. Order matters throughout: a failure or delay is set up before
 * the action that runs into it, and a check that something is absent comes after a wait for the
 * outcome that would have brought it.
 */
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { device } from "@/base-models/device";
import { changeLocale } from "@/base-models/language";
import { handoff } from "@/base-models/page";
import { baseService, skipReadCache } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { publicModel } from "@/framework/view-model/public-model";
import { bank, send, signIn, tell } from "@/test/bank";
import { back, choose, enter, open, pick, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";
import { visit } from "@/test/visit";
import { readApplication } from "./application";
import { deleteEmployment } from "./employments";
import { createJourney } from "./journey-model";
import { type AskingJobs, type Job, newJob } from "./occupation-info/job";
import { keptPlace } from "./place";
import type { OpenStep } from "./step";

const savings = { productCode: "PGSAV1", productDescription: "Everyday Savings", productClassName: "CASA", productType: "SAVINGS" };
/**
 * Matches a section's button only while the section is expanded, and waits for it. Awaiting this
 * is therefore a check in itself: the test fails if the section doesn't open in time.
 */
const openSection = (name: RegExp) => screen.findByRole("button", { name, expanded: true });

test("a customer's application starts with the details that the bank knows, and continues where it stopped after a reload", async () => {
  await open("product-base", { params: { sessionStorageData: savings } });
  expect(await screen.findByText("You are applying for Everyday Savings")).toBeVisible();
  // Leaving and returning before the start is part of the check that follows: neither opening the
  // page nor this detour may create a submission.
  await press("Cancel");
  await press("Return to Application");
  expect(bank.sent("POST submissions")).toEqual([]); // nothing is stored before the user starts the application
  await press("Start your Application");

  expect(await screen.findByRole("group", { name: "First Name" })).toHaveTextContent("Asha");
  // `toEqual` on the whole list checks both the content and the number of requests: one
  // submission, with the product code from `savings` as its group code.
  expect(bank.sent("POST submissions")).toEqual([{ productGroupCode: "PGSAV1" }]);
  await choose("Salutation", "Ms");
  await choose("Marital Status", "Married");
  await enter("Number of Dependents", "1");
  await choose("Country of Citizenship", "India");
  await press("Continue");
  // After a section that the bank has filled in, the customer opens the next one.
  await screen.findByRole("button", { name: /Primary Information/, expanded: false });
  // Pins the position but leaves the total open. With all sections closed, the position is that of
  // the first section that hasn't been passed, so 6 means that this section has index 5 in the
  // list of milestones.
  expect(screen.getByText(/^Step 6 of /)).toBeVisible();
  expect(screen.getByRole("button", { name: /Features.*Fill In/ })).toHaveFocus();
  // Continues while Features is still closed and not filled in. The journey has to refuse with a
  // dialog and, once that is confirmed, open the section that is missing.
  await press("Continue");
  expect(await screen.findByRole("dialog")).toHaveTextContent("Please enter information in unfilled sections.");
  await press("Ok");
  await openSection(/Features/);

  // Unmounts the page but leaves `sessionStorage` alone, so the next opening gets what a reloaded
  // page would find there.
  cleanup();
  await open("product-base", { params: { sessionStorageData: JSON.parse(sessionStorage.getItem("sessionStorageData")!) } });
  await openSection(/Features/);
  // Still one request after the second opening: the stored data has to lead back to the existing
  // submission instead of creating another one.
  expect(bank.sent("POST submissions")).toHaveLength(1);
});

test("if an application can't be created, the user can start it again without being asked", async () => {
  await open("product-base", { params: { sessionStorageData: savings } });
  // Affects one request: nothing lifts the failure before the second press below, which has to
  // succeed.
  bank.fail("POST submissions");
  await press("Start your Application");
  await screen.findByText("The bank can't respond right now.");
  // This can be checked at once because the error message has already appeared. Before that, the
  // text would be missing in any case, and the check would prove nothing.
  expect(screen.queryByText(/may have gone through/)).toBeNull();
  await press("Start your Application");
  expect(await screen.findByRole("group", { name: "First Name" })).toHaveTextContent("Asha");
});

test("a draft asks again for details of which the bank has no record, but not in the browser where they were finished", async () => {
  await open("product-base", { params: { sessionStorageData: { productCode: "PGCC1", productClassName: "CREDIT_CARD" } } });
  await press("Start your Application");
  await choose("Salutation", "Ms");
  await choose("Gender", "Female");
  await choose("Marital Status", "Married");
  await enter("Number of Dependents", "1");
  await choose("Country of Citizenship", "India");
  await press("Continue");
  await screen.findByRole("button", { name: /Primary Information/, expanded: false });
  await press("Continue");
  await openSection(/Expenses/);
  await press("Continue");
  await openSection(/Assets/);

  // Separates the record of finished steps from the rest of the draft. With `finished`, the page
  // stands for the same browser; without it, for another one that knows just the submission.
  const { finished, ...draft } = JSON.parse(sessionStorage.getItem("sessionStorageData")!);
  cleanup();
  // With the record, Expenses counts as finished although nothing was entered there, so the
  // application continues at Assets.
  await open("product-base", { params: { sessionStorageData: { ...draft, finished } } });
  await openSection(/Assets/);
  cleanup();
  // The record has to be missing from the storage as well as from the parameters, or the page
  // could still find it in one of the two. Without it, the empty Expenses section is asked for
  // again.
  sessionStorage.setItem("sessionStorageData", JSON.stringify(draft));
  await open("product-base", { params: { sessionStorageData: draft } });
  await openSection(/Expenses/);
});

test("a saved loan keeps its type if the bank's records don't contain it", async () => {
  signIn("retail");
  type Draft = { submissionId: Identifier; productGroupCode: string; productGroupName: string };
  const { submissions }: { submissions: Draft[] } = await baseService.fetch({ url: "submissions" });
  const draft = submissions.find(({ productGroupName }) => productGroupName === "Personal Loan")!;
  // Changes the bank's answer for this draft. `JSON.stringify` leaves out a property for which the
  // replacer returns `undefined`, at any depth. The pattern has to match the whole name, so it
  // removes `productClass` and `productSubClass` but would keep `productClassName`.
  tell<Record<string, object>>(`GET submissions/${draft.submissionId.value}`, (told) =>
    JSON.parse(JSON.stringify(told, (name, value) => (/^product(Sub)?Class$/.test(name) ? undefined : value))),
  );
  // The hand-off holds the identifier as a JSON string, not as an object. It also has no class or
  // type of the product, so the values expected below can't come from here.
  const handOff = { submissionId: JSON.stringify(draft.submissionId), productCode: draft.productGroupCode };
  expect(await readApplication(handOff)).toMatchObject({ productClassName: "LOANS", productType: "PERSONAL_LOAN" });
});

test("steps that the applicant has finished in a draft count as done in another browser, too", async () => {
  // Covers both shapes of a page: the first one contains a section of its own, while
  // `account-holder` is itself the step to fill in. The review has nothing to fill in.
  const stages = [
    { id: "finances", name: "", stages: [{ id: "assets-info", name: "assets", type: "ASSETS" }] },
    { id: "account-holder", name: "featuresAndSpecifications" },
    { id: "review", name: "review" },
  ];
  const { application } = await openStages(stages, { as: "retail", product: "PGSAV1" });
  await press("Continue");
  await pick("Yes", /cheque book/);
  await choose("Number of Leaves", "50");
  await press("Continue");
  await screen.findByRole("button", { name: "Submit Application" });
  // Removes what this browser has stored about finished steps. The new journey has to work out
  // from the application and the bank's data which steps are done.
  sessionStorage.clear();
  const elsewhere = createJourney(application, stages, { coApp: [], stages: [] });
  await elsewhere.resume();
  expect(elsewhere.page.id).toBe("review");
  // The last value is `undefined` because the review has no step, so `stepAt` finds nothing for
  // it. Its milestone is still in the list, which is why there are three values for two steps.
  expect(elsewhere.milestones.map((milestone) => elsewhere.stepAt(milestone)?.done)).toEqual([true, true, undefined]);
});

/**
 * Makes a new job for the applicant of the given step. The type and start date come after the
 * spread, so they replace whatever `newJob` has set. It needs no more than `about`, so it works
 * for the main applicant as well as for a co-applicant.
 */
const anotherJob = ({ about }: Pick<OpenStep, "about">): Job => ({
  ...newJob(about as AskingJobs, true),
  type: "S",
  startDate: "2012-06-02",
});

// Both cases go to the review, reopen the occupation and change something that makes other
// sections necessary. `change` makes that change, and `asked` lists the sections that must then
// come up, in this order.
test.each([
  {
    what: "the financial details of another employment",
    change: async ({ about, entered }: OpenStep) => {
      const work = entered.value as { jobs: Job[] };
      // Deletes the job at the bank before replacing it in the form, so that the new entry is a
      // different employment and not a change to the old one. The financial sections were finished
      // for the old job, and are therefore due again.
      await deleteEmployment(about, work.jobs[0]!.id!);
      work.jobs = [anotherJob({ about })];
    },
    asked: ["assets-info", "liabilities-info"],
  },
  {
    what: "the sections of a co-applicant",
    // Changes the application object that the journey already holds. With one co-applicant, the
    // three sections passed as `coApp` become due for that person, which is why the occupation is
    // in this list but not in the one above. `void` discards the object that `Object.assign`
    // returns.
    change: async ({ about: { application } }: OpenStep) => void Object.assign(application, { requirements: { noOfCoApplicants: 1 } }),
    asked: ["occupation-info", "assets-info", "liabilities-info"],
  },
])("$what are asked for one by one if they only became necessary after the review", async ({ change, asked }) => {
  signIn("retail");
  // No page is opened in this test, so the sign-in and the public model have to be set up here
  // before the application is read.
  publicModel.init();
  const application = (await readApplication({ productCode: "PGCC1" }))!;
  const sections = [
    { id: "occupation-info", name: "employmentInformation" },
    { id: "assets-info", name: "assets", type: "ASSET" },
    { id: "liabilities-info", name: "liabilities", type: "LIABILITY" },
  ];
  const pages = [
    { id: "personal-details", name: "personalDetails", stages: sections },
    { id: "review", name: "review" },
  ];
  const journey = createJourney(application, pages, { coApp: sections, stages: [] });
  // Opens the first page, whose steps the loop below then takes from `journey.steps`.
  await journey.show(0);
  // Finishes the sections one after another, as an applicant would, and not in parallel: each call
  // has settled before the next one starts.
  for (const step of journey.steps) await journey.finish(step);
  await journey.next();
  expect(journey.page.id).toBe("review");

  // The first step of all is the occupation, as the first page starts with it. `allSteps` is
  // needed because the journey is at the review now, and `steps` belongs to the page that is
  // shown.
  const [work] = await journey.allSteps();
  await journey.edit(work!);
  await change(work!);
  // Discards the list of employments held for the applicant. It dates from before the change, and
  // the sections that depend on it must not be judged by it.
  work!.about.applicant.employments = undefined;
  await journey.finish(work!);
  const seen: string[] = [];
  // Follows the journey from one open section to the next until none is open. `finish` has to move
  // `current` on each time; if a section stayed open, the loop wouldn't end and the test would
  // time out.
  for (let step = journey.current; step; step = journey.current) {
    seen.push(step.stage.id);
    // A co-applicant has no job yet, so one is entered before the section is finished. In the
    // first case, this section doesn't come up again and the line has no effect.
    if (step.stage.id === "occupation-info") Object.assign(step.entered.value!, { jobs: [anotherJob(step)] });
    await journey.finish(step);
  }
  // Compares the complete sequence, so a section that is asked for twice, left out or out of order
  // fails the test.
  expect(seen).toEqual(asked);
  await journey.next();
  expect(journey.page.id).toBe("review");
});

test("sections that were skipped count as done, and the browser's Forward skips them again", async () => {
  signIn("retail");
  publicModel.init();
  const application = (await readApplication({ productCode: "PGCC1" }))!;
  const finances = [
    { id: "assets-info", name: "assets", type: "ASSET" },
    { id: "liabilities-info", name: "liabilities", type: "LIABILITY" },
  ];
  const pages = [
    { id: "form", name: "", stages: finances },
    { id: "review", name: "review" },
  ];
  const journey = createJourney(application, pages, { coApp: [], stages: [] });
  await journey.show(0);
  // Finishes the second section and leaves out the first. `next` must still reach the review, and
  // both sections must then count as done.
  await journey.finish(journey.steps[1]!);
  await journey.next();
  expect(journey.milestones.map((milestone) => journey.stepAt(milestone)?.done)).toEqual([true, true, undefined]);
  await journey.back();
  // Going forward has to lead straight to the review. If the skipped section were still open, the
  // journey would stop at the form again.
  await journey.goForward();
  expect(journey.page.id).toBe("review");
});

test("a co-applicant isn't removed from a draft whose requirements don't contain the number of applicants", async () => {
  const { submissions } = (await send("saver", "GET submissions")).body;
  // Takes the first draft of this user that hasn't been submitted. Its identifier is handed over
  // without any requirements, as when a saved application is opened from a list.
  const { submissionId } = submissions.find(({ submitted }: { submitted: boolean }) => !submitted);
  await open("product-base", { as: "saver", params: { sessionStorageData: { submissionId: JSON.stringify(submissionId) } } });
  const question = within(await screen.findByRole("radiogroup", { name: /co-applicant/ }));
  expect(question.getByRole("radio", { name: "Yes" })).toBeChecked();
  expect(screen.getByText("Primary Information - Asha Verma")).toBeInTheDocument();
  // The recorded addresses start with the HTTP method, so this finds a deletion of anything. It
  // comes after both checks of the page, when the application has been read and its applicants are
  // shown.
  expect(bank.calls.filter(({ address }) => address.startsWith("DELETE"))).toEqual([]);
});

test("a section with unsaved changes has to be finished before the application continues", async () => {
  await open("product-base", { params: { sessionStorageData: { productCode: "PGTD1", productClassName: "TERM_DEPOSITS" } } });
  await press("Start your Application");
  await enter("Amount", "50000");
  await enter("Years", "1");
  await press("Continue");
  await choose("Salutation", "Ms");
  await enter("Number of Dependents", "0");
  await choose("Marital Status", "Married");
  await choose("Country of Citizenship", "India");
  await press("Continue");
  await userEvent.click(await screen.findByRole("button", { name: /Fund Your Deposit/, expanded: false }));
  await pick("From my account with the bank");
  await choose("Account", /4121/);
  await press("Continue");
  await screen.findByText(/These sections are complete/);
  await press("Continue");
  await screen.findByRole("button", { name: "Save and Continue" });
  // Returns from the review to the form, where the finished sections are closed.
  await back();
  const section = await screen.findByRole("button", { name: /Primary Information/, expanded: false });
  await userEvent.click(section);
  await enter("Number of Dependents", "2");
  // The second click closes the section without saving it. The changed number is now in a section
  // that looks finished from outside, and Continue must notice it all the same.
  await userEvent.click(section);
  await press("Continue");
  expect(await screen.findByText("Please enter information in unfilled sections.")).toBeVisible();
  await press("Ok");
  // The section has been opened again and still has the 2 that was typed, so the refusal didn't
  // discard the entry.
  expect(await screen.findByRole("textbox", { name: "Number of Dependents" })).toHaveValue("2");
});

test("a section that is opened while another one is being saved stays open, and a phone's list of steps doesn't cover it", async () => {
  // `large` is a getter, so it's replaced with a spy on `get`. While it returns `false`, the
  // progress is shown as a button that opens the list of steps.
  const phone = vi.spyOn(device, "large", "get").mockReturnValue(false);
  const sections = ["primary-registration", "identity-info"].map((id) => ({ id, name: id }));
  const { application, journey } = await openStages([{ id: "form", name: "", stages: sections }], { as: "retail", product: "PGSAV1" });
  await choose("Salutation", "Ms");
  // Opens the list of steps by its button, whose name starts with the position. The list must be
  // open now for the last check to mean anything.
  await press(/^Step 1 of 2/);
  const address = `PUT submissions/${application.submissionId}/applicants/${application.applicants[0]!.applicantId}`;
  // Holds back the bank's answer to this request until `release` is called. That keeps the section
  // in the state of being saved for as long as the test needs.
  const release = bank.hold(address);
  // Not awaited here, because the promise can't settle before `release()`. The test waits for it
  // further down.
  const saved = journey.finish(journey.steps[0]!);
  // Makes sure that the request is on its way before the other section is opened; otherwise, the
  // click could come before the saving starts.
  await waitFor(() => expect(bank.calls.map((call) => call.address)).toContain(address));
  await userEvent.click(screen.getByRole("button", { name: /identity-info/, expanded: false }));
  release();
  await act(() => saved);
  await openSection(/identity-info/);
  // The position went from the first step to the second, and `JourneyProgress` closes its list
  // whenever the position changes.
  expect(screen.getByRole("button", { name: /^Step 2 of 2/ })).toHaveAttribute("aria-expanded", "false");
  // Restores the getter, so that later tests don't get the layout for phones.
  phone.mockRestore();
});

test("a section that is opened while a record of another one is being saved stays open", async () => {
  const sections = ["expense-info", "assets-info", "liabilities-info"].map((id) => ({ id, name: id, type: "any" }));
  const { application } = await openStages([{ id: "form", name: "", stages: sections }], { as: "retail", product: "PGSAV1" });
  await press("Add an Expense");
  await choose("Type of Expense", "Rent");
  await enter("Total Expense Value", "7250");
  const address = `submissions/${application.submissionId}/applicants/${application.applicants[0]!.applicantId}/financialProfile/expenses`;
  // Here the request on hold creates a single expense, which Continue sends before the section can
  // be finished. The section opened in the meantime must survive the end of this longer chain,
  // too.
  const release = bank.hold(`POST ${address}`);
  await press("Continue");
  await userEvent.click(screen.getByRole("button", { name: /liabilities-info/, expanded: false }));
  release();
  // The state may stand before or after the title in the button's name, so both orders are
  // accepted. Once it says Done, the saving is over, and the journey has had its reason to open
  // the next section.
  await screen.findByRole("button", { name: /Done expense-info|expense-info Done/, expanded: false });
  await new Promise((resolve) => setTimeout(resolve, 100)); // time in which the next section could open
  await openSection(/liabilities-info/);
});

test("a step can't be changed while it's being saved, and a user who has gone back in the meantime stays there", async () => {
  const form = { id: "form", name: "", stages: ["primary-registration", "identity-info"].map((id) => ({ id, name: id })) };
  const { application, journey } = await openStages(["orientation", form], { as: "retail", product: "PGSAV1" });
  await press("Start your Application");
  const dependents = await screen.findByRole("textbox", { name: "Number of Dependents" });
  const address = `PUT submissions/${application.submissionId}/applicants/${application.applicants[0]!.applicantId}`;
  const release = bank.hold(address);
  // Asks for the same step to be saved twice at the same time. Both calls must share one request,
  // which is counted after the release.
  const saved = Promise.all([journey.finish(journey.steps[0]!), journey.steps[0]!.save()]);
  // An element with `inert` takes neither focus nor input, so finding it around the field shows
  // that the entries are locked while they are on their way to the bank.
  await waitFor(() => expect(dependents.closest("[inert]")).toBeInTheDocument());
  // The user leaves the page while the answer is still on hold. When it arrives, finishing the
  // step must not pull them forward again.
  await press("Back");
  await screen.findByRole("button", { name: "Start your Application" });
  release();
  await act(() => saved);
  expect(bank.sent(address)).toHaveLength(1);
  expect(screen.getByRole("button", { name: "Start your Application" })).toBeVisible();
});

test("an unchanged step isn't sent again", async () => {
  const { application, step, done } = await openStep("account-holder", { product: "PGSAV1" });
  const address = `POST submissions/${application.submissionId}/applicants/${step.about.applicantId}/accountConfiguration`;
  await pick("Yes", /cheque book/);
  await press("Continue");
  // The number of leaves is still missing, so Continue must not send the incomplete step.
  expect(bank.sent(address)).toEqual([]);
  await choose("Number of Leaves", "50");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  await press("Continue");
  // The second Continue finishes the step again, as the second call of `done` shows, but the
  // number of requests stays at one because nothing has changed since the first.
  await waitFor(() => expect(done).toHaveBeenCalledTimes(2));
  expect(bank.sent(address)).toHaveLength(1);
  expect(within(screen.getByRole("region", { name: "Review" })).getByText("50")).toBeVisible();
});

test("changing the language reloads the page and keeps the entries, except for a card number", async () => {
  // Replaces the real reload, which the test environment can't carry out. The page makes itself
  // inert for the reload, and since the same document stays in use here, that has to be undone by
  // hand.
  const reload = vi.spyOn(location, "reload").mockImplementation(() => {
    document.body.inert = false; // as on a newly loaded page
  });
  await open("product-base", { params: { sessionStorageData: savings } });
  await press("Start your Application");
  await enter("Number of Dependents", "3");
  await changeLocale("en");
  expect(reload).toHaveBeenCalledOnce();

  const openAnew = () => {
    cleanup();
    return open("product-base", { params: { sessionStorageData: JSON.parse(sessionStorage.getItem("sessionStorageData")!) } });
  };
  // Deliberately not awaited: the language is changed again while the page is still loading its
  // application. The entries from before the first reload aren't back in the form yet and must
  // survive this second one.
  const opened = openAnew();
  // This reload is requested before the application is shown again, which may still happen on the old page.
  reload.mockImplementationOnce(() => {});
  await changeLocale("en");
  await opened;
  await screen.findByRole("textbox", { name: "Number of Dependents" });
  document.body.inert = false;
  await openAnew();
  expect(await screen.findByRole("textbox", { name: "Number of Dependents" })).toHaveValue("3");
  // The entries have been taken over into the form by now and must not remain in the storage,
  // where a later opening would apply them again.
  expect(JSON.stringify(sessionStorage)).not.toContain("noOfDependants");

  cleanup();
  await openStages(["expense-info"], { as: "retail", product: "PGSAV1" });
  await press("Add an Expense");
  await enter("Total Expense Value", "7250");
  await changeLocale("en");
  expect(JSON.stringify(sessionStorage)).toContain("7250"); // a record that is still open isn't at the bank yet
  // Three in all: one after the first entries, one while the page was opening and one with the
  // open expense. The part below builds on this number.
  expect(reload).toHaveBeenCalledTimes(3);

  cleanup();
  await openStages(["account-funding"], { product: "PGSAV1" });
  await pick("By credit card");
  await enter("Card Number", "4111");
  // Not awaited, because the change waits for the user's answer in the dialog. Awaiting it here
  // would block the test before it can press No.
  const changed = changeLocale("en");
  expect(await screen.findByRole("dialog")).toHaveTextContent("Any card details or files you haven't saved here");
  await press("No");
  await changed;
  // After No, the number of reloads is unchanged, and the card number hasn't been written to the
  // storage either.
  expect(reload).toHaveBeenCalledTimes(3);
  expect(JSON.stringify(sessionStorage)).not.toContain("aanNumber");
  reload.mockRestore();
});

test("entries from before a reload are restored, even if their section can only be read at the second try", async () => {
  const { application, journey } = await openStages(["account-holder"], { product: "PGSAV1" });
  skipReadCache(); // a reloaded page has no cached responses
  await pick("Yes", /cheque book/);
  // Stores the entries that aren't saved yet, as happens before a page is left. `keptPlace()`
  // reads them back for the new journey below.
  await journey.mayLeavePage();
  bank.fail(`GET submissions/${application.submissionId}/applicants/${application.applicants[0]!.applicantId}/accountConfiguration`);
  // Builds a second journey for the same application and page, as after a reload. The kept entries
  // come in through the last argument.
  const anew = createJourney(application, [journey.page], { coApp: [], stages: [] }, undefined, keptPlace());
  await anew.show(0);
  const { entered } = anew.steps[0]!;
  expect(entered.failed).toBe(true);
  entered.retry();
  // The kept entry must not be lost with the failed reading: it has to be applied when the second
  // one succeeds. The longer timeout leaves more time for this than the one second that `waitFor`
  // allows by default.
  await waitFor(() => expect(entered.value).toMatchObject({ chequeBookRequired: true }), { timeout: 3000 });
});

test("entries for a co-applicant who was removed aren't saved for a reload, where the next one would get them", async () => {
  const { application, journey } = await openStep("primary-registration", { second: true });
  await enter("First Name", "Vikas");
  await journey.mayLeavePage();
  // Shows that the entries are kept while the co-applicant exists. Without this, the last check
  // would also pass if nothing were ever stored.
  expect(JSON.stringify(keptPlace())).toContain("Vikas");
  application.requirements = { ...application.requirements, noOfCoApplicants: 0 };
  // Shows the page again, so that the journey takes the new number of applicants into account
  // before the entries are stored a second time.
  await act(() => journey.show(0));
  await journey.mayLeavePage();
  expect(JSON.stringify(keptPlace())).not.toContain("Vikas");
});

test("if the application is changed in another window, the page is reloaded, and its own entries are kept", async () => {
  const reload = vi.spyOn(location, "reload").mockImplementation(() => {});
  await open("product-base", { params: { sessionStorageData: savings } });
  await press("Start your Application");
  await enter("Number of Dependents", "3");
  // Parsed twice, because the identifier is a JSON string inside the stored JSON.
  const { value } = JSON.parse(JSON.parse(sessionStorage.getItem("sessionStorageData")!).submissionId);
  // Browsers send `storage` events to the other windows of a site, not to the one that writes, so
  // the event is dispatched by hand. Its new value says which application was saved elsewhere; a
  // different one must be ignored.
  const saveElsewhere = (newValue: string) =>
    act(async () => void dispatchEvent(new StorageEvent("storage", { key: "application-saved", newValue })));
  await saveElsewhere("another");
  expect(reload).not.toHaveBeenCalled();
  await saveElsewhere(value);
  expect(reload).not.toHaveBeenCalled(); // entries made during the reload would be lost
  // Adds a digit to the 3 that is already there, which makes 31. The reload has to wait until the
  // field is left, and must then keep the complete number.
  await userEvent.type(screen.getByRole("textbox", { name: "Number of Dependents" }), "1");
  await userEvent.tab();
  await waitFor(() => expect(reload).toHaveBeenCalledOnce());
  expect(Object.values(sessionStorage).join()).toContain('"noOfDependants":31');
  expect(document.body.inert).toBe(true);
  document.body.inert = false; // as on a newly loaded page
  reload.mockRestore();

  cleanup();
  const applicant = `submissions/${value}/applicants/000412`;
  const { personalInfo } = (await send("retail", `GET ${applicant}`)).body.applicant;
  // Changes two details at the bank, as the other window would. The number of dependents conflicts
  // with the user's own entry, while the salutation doesn't.
  await send("retail", `PUT ${applicant}`, { personalInfo: { ...personalInfo, salutation: "MS", noOfDependants: 2 } });
  skipReadCache(); // a reloaded page has no cached responses
  await open("product-base", { params: { sessionStorageData: handoff() } });
  // For the field the user has edited, their 31 wins over the bank's 2. The salutation, which they
  // haven't touched, shows the bank's new value.
  expect(await screen.findByRole("textbox", { name: "Number of Dependents" })).toHaveValue("31");
  expect(await screen.findByDisplayValue("Ms")).toBeVisible();
});

test("a second applicant fills in the same steps for themselves", async () => {
  const { application, step, done } = await openStep("primary-registration", { second: true });
  expect(await screen.findByRole("textbox", { name: "First Name" })).toHaveValue("");
  // Anchored at both ends, because /Mr/ alone would also match a title such as Mrs.
  await choose("Salutation", /^Mr$/);
  await enter("First Name", "Vikas");
  await enter("Last Name", "Rao");
  await enter("Date of Birth", "04/03/1990");
  await choose("Marital Status", "Single");
  await enter("Number of Dependents", "0");
  await choose("Country of Citizenship", "India");
  await enter("Email", "vikas@example.com");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalled());
  // `toMatchObject` also compares the length of an array, so there must be exactly two applicants.
  // The first one's name is still empty: the entries went to the second alone.
  expect(application.applicants).toMatchObject([{ firstName: "" }, { firstName: "Vikas", lastName: "Rao" }]);
  expect(bank.sent(`PUT submissions/${application.submissionId}/applicants/${step.about.applicantId}`)).toHaveLength(1);
});

test("a field that the bank needs for a product is mandatory there", async () => {
  const { done } = await openStep("primary-registration", { as: "retail", product: "PGCC1" });
  await choose("Salutation", "Ms");
  await choose("Marital Status", "Married");
  await enter("Number of Dependents", "1");
  await choose("Country of Citizenship", "India");
  await press("Continue");
  // The same entries are enough to continue in the savings application at the top, where no gender
  // is chosen. For this product, the step stays open and marks the field.
  expect(await screen.findByRole("combobox", { name: "Gender" })).toBeInvalid();
  await choose("Gender", "Female");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
});

test("a visitor who returns after the visit has ended is told so, and can choose a product again", async () => {
  const { application } = await openStep("account-holder", { product: "PGSAV1" });
  cleanup();
  // Leaves nothing but the draft's identifier, encoded as in a hand-off, so the page has to ask
  // the bank for everything else.
  sessionStorage.setItem("sessionStorageData", JSON.stringify({ submissionId: JSON.stringify(application.submissionKey) }));
  await visit("origination", "product-base", { context: "index" });
  expect(await screen.findByText("Your session has ended.")).toBeVisible();
  await press("Choose a product");
  expect(await screen.findByText("Choose from our range of products")).toBeVisible();
});

test("saving for later tells the user which entries aren't saved", async () => {
  await openStages(["primary-registration", "review"], { as: "retail", product: "PGSAV1" });
  // One valid entry isn't enough here: the mandatory choices that are made further down are still
  // missing, so the step can't be saved and the user has to be told.
  await enter("Number of Dependents", "2");
  await press("Save for Later");
  expect(await screen.findByText("Your application has been saved!")).toBeVisible();
  expect(screen.getByText(/your entries aren't saved/)).toBeVisible();
  await press("Return to Application");
  await choose("Salutation", "Ms");
  await choose("Marital Status", "Married");
  await choose("Country of Citizenship", "India");
  await press("Save for Later");
  expect(await screen.findByText("Your application has been saved!")).toBeVisible();
  expect(screen.queryByText(/aren't saved/)).toBeNull();
});

test("saving for later also saves the valid entries of an earlier page, and tells the user which ones aren't saved", async () => {
  const { application, journey } = await openStages(["primary-registration", "account-holder", "review"], {
    as: "retail",
    product: "PGSAV1",
  });
  const address = `PUT submissions/${application.submissionId}/applicants/${application.applicants[0]!.applicantId}`;
  await choose("Salutation", "Ms");
  await choose("Marital Status", "Married");
  await choose("Country of Citizenship", "India");
  // Each row has the number to type and the number that the last request must contain. The 2 is
  // saved by Continue, and the 3 by Save for Later from the next page. The empty entry is invalid,
  // so no new request is made, the last one still has the 3, and the message appears.
  for (const [dependents, sent] of [
    ["2", 2],
    ["3", 3],
    ["", 3],
  ] as const) {
    await userEvent.clear(await screen.findByRole("textbox", { name: "Number of Dependents" }));
    if (dependents) await enter("Number of Dependents", dependents);
    // In the first round, the step is finished with Continue. In the others, the page is changed
    // without finishing it, which leaves unsaved entries behind on the earlier page.
    if (sent === 2) await press("Continue");
    else await act(() => journey.show(1));
    await screen.findByRole("radiogroup", { name: /cheque book/ });
    await press("Save for Later");
    await screen.findByText("Your application has been saved!");
    expect(bank.sent(address).at(-1)).toMatchObject({ personalInfo: { noOfDependants: sent } });
    expect(screen.queryAllByText(/aren't saved/)).toHaveLength(dependents ? 0 : 1);
    await act(() => journey.show(0));
  }
});

test("the review opens only after an earlier step that was changed is saved, even if the application was saved for later in between", async () => {
  const { journey } = await openStages(["primary-registration", "account-holder", "review"], { as: "retail", product: "PGSAV1" });
  await choose("Salutation", "Ms");
  await choose("Marital Status", "Married");
  await choose("Country of Citizenship", "India");
  await enter("Number of Dependents", "2");
  await press("Continue");
  await pick("Yes", /cheque book/);
  await choose("Number of Leaves", "50");
  await press("Continue");
  // Goes through the same sequence without and with saving for later in between. The attempt to
  // save must not make the journey forget that the earlier step is still incomplete.
  for (const later of [false, true]) {
    await screen.findByRole("button", { name: "Submit Application" });
    await act(() => journey.show(0));
    // Empties a mandatory field of a step that was finished before, then moves on without
    // Continue. The journey now has an invalid change on a page that isn't shown.
    await userEvent.clear(await screen.findByRole("textbox", { name: "Number of Dependents" }));
    await act(() => journey.show(1));
    if (later) {
      await press("Save for Later");
      await press("Return to Application");
    }
    await press("Continue");
    expect(await screen.findByText("Please enter information in unfilled sections.")).toBeVisible();
    // The field can be filled in without any navigation by the test, so the refusal must have
    // brought back the page with the incomplete step.
    await enter("Number of Dependents", "3");
    await press("Continue");
    await screen.findByRole("radiogroup", { name: /cheque book/ });
    await press("Continue");
  }
  await screen.findByRole("button", { name: "Submit Application" });
});

test("the browser's Back opens the previous stage, and after the visit has ended, the page offers to log in", async () => {
  sessionStorage.setItem("sessionStorageData", JSON.stringify(savings));
  await visit("origination", "product-base", { context: "index" });
  await baseService.add({ url: "session" });
  await press("Start your Application");
  await enter("First Name", "Tanya");
  // Tries two ways forward after going back: the button on the page and the browser's own Forward.
  // Either one has to show the step again with the name that was typed but not yet saved.
  for (const goOn of [() => press("Start your Application"), () => history.forward()]) {
    history.back();
    await screen.findByRole("button", { name: "Start your Application" });
    await goOn();
    expect(await screen.findByRole("textbox", { name: "First Name" })).toHaveValue("Tanya");
  }
  await choose("Salutation", "Ms");
  await enter("Last Name", "Rao");
  await enter("Date of Birth", "04/03/1990");
  await choose("Marital Status", "Single");
  await enter("Number of Dependents", "0");
  await choose("Country of Citizenship", "India");
  await enter("Email", "tanya@example.com");
  // The identifiers are assigned during the test, so the applicant's address is taken from a
  // request that the page has already made. Saving uses the same address with PUT, which then
  // fails with status 401 as if the visit had ended.
  const person = bank.calls.find(({ address }) => /^GET submissions.\d+.applicants.\d+$/.test(address))!.address;
  bank.fail(person.replace("GET", "PUT"), 401, "Please log in first.");
  await press("Continue");
  expect(await screen.findByText("Your session has ended.")).toBeVisible();
  expect(screen.getByRole("button", { name: "Login" })).toBeVisible();
});

test("a company's user is told that only individuals can apply", async () => {
  await open("product-base", { as: "maker", params: { sessionStorageData: { productCode: "PGSAV1" } } });
  expect(await screen.findByText("Only individuals can apply for this.")).toBeVisible();
  // Sends the request directly, without the page, to show that the bank itself refuses it. The
  // message above thus agrees with the bank's own rule.
  expect(await send("maker", "POST submissions", { productGroupCode: "PGSAV1" })).toMatchObject({ status: 400 });
});
