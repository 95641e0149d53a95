/*
 * Tests the list of applications and the tracking of a single one, from the missing documents to
 * completion or cancellation. Some tests open a prepared application with `follow`, by its
 * product, its status and if needed the user. Others first submit a new one with the same kind of
 * requests as the app, then look for it in the list. They check what the page shows and, through
 * `bank.sent`, what has reached the bank. Several change the sandbox's records directly, which
 * must happen before the page reads them.
 */
import { inr } from "@sandbox/data/amounts";
import { parties } from "@sandbox/data/parties";
import { identify, submissions } from "@sandbox/origination/data/submissions";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { bank, loseAnswer, signIn } from "@/test/bank";
import { follow } from "@/test/follow";
import { back, beside, choose, enter, open, pick, press } from "@/test/open";

Object.assign(document.documentElement.dataset, { market: "alpha" });

test("a customer sees submitted applications and drafts, and can continue a draft", async () => {
  await open("application-tracking-base");
  // The first row contains the headings, so the first application is in the second.
  const [, first] = within(await screen.findByRole("table", { name: "Submitted Applications" })).getAllByRole("row");
  expect(first).toHaveTextContent(/Payday Loan.*Documents Missing.*20%/);
  const drafts = within(screen.getByRole("table", { name: "Applications in Draft" }));
  expect(drafts.getAllByRole("button", { name: /Savings|Cards|Loan/ })).toHaveLength(3);
  // Replaces the navigation, so that the test can read the address without leaving the page.
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  await userEvent.click(drafts.getByRole("button", { name: "Savings Plus" }));
  expect(left).toHaveBeenCalledWith(expect.stringContaining("homeModule=origination&homeComponent=product-base&context=index"));
  // The address doesn't name the product; the form finds it in the session storage.
  expect(JSON.parse(sessionStorage.getItem("sessionStorageData")!)).toMatchObject({ productCode: "PGSAV1" });
});

test("a newly submitted application is listed with its status, and its form contains what was entered", async () => {
  signIn("retail");
  // The type argument describes the expected response, but nothing checks it when the test runs.
  const send = <T extends object>(url: string, record: object): Promise<T> => baseService.add({ url, body: record });
  // The IDs in this answer are needed by the requests that follow: one for their address, the
  // other to assign the applicant to the product.
  const { submissionId, facilityId } = await send<{ submissionId: Identifier; facilityId: string }>("submissions", {
    productGroupCode: "PGAUTO2",
  });
  const address = `submissions/${submissionId.value}`;
  await send(`${address}/applicants`, { facilityId, productGroupSerialNumber: "1", applicantRelationshipType: "APPLICANT" });
  await send(`${address}/loanApplications`, { requestedAmount: inr(1_00_000) });
  // Updating the submission itself is what submits it, so the applicant and the loan must have
  // been added before.
  await baseService.update({ url: address });
  await open("application-tracking-base");
  const [, first] = within(await screen.findByRole("table", { name: "Submitted Applications" })).getAllByRole("row");
  expect(first).toHaveTextContent(/Used Car Loan.*Documents Missing.*20%/);

  // Reads from the bank as the signed-in customer, without the page. The path leads from the
  // submission to its application, then to the form, and from there to the content of the
  // document.
  const read = (path: string) => bank.browser("retail")(`/pern/v1/${path}`);
  const { applications } = await (await read(`${address}/applications`)).json();
  const form = await (await read(`${address}/applications/${applications[0].applicationId.value}/applicationform`)).json();
  const written = await (await read(`contents/${form.applicationDocumentDTO.id}?alt=media`)).text();
  // The amount of 1,00,000 is one lakh, which the form writes without separators as 100000.00.
  for (const said of ["100000.00 INR", "Asha Verma, born on 12 Apr 1986"]) expect(written).toContain(said);
});

test("a customer without applications reads that there are none", async () => {
  await open("application-tracking-base", { as: "newcomer" });
  expect(await screen.findByText("Could not find any application for this user")).toBeVisible();
  expect(screen.getByRole("button", { name: "Go to Homepage" })).toBeVisible();
});

test("a loan is approved once the missing documents are uploaded, and these can't be deleted any more", async () => {
  const dashboard = await follow("Personal Loan", "Documents Missing");
  await press("Additional Preferences Documents");
  await screen.findByRole("heading", { name: "Documents" });
  // Pressing the button before choosing a file must lead to a message instead of a request.
  await press("Upload Documents");
  expect(await screen.findByText("No file selected. Please select a file to upload")).toBeVisible();
  await userEvent.upload(screen.getByLabelText("Salary Slips"), new File(["x"], "june.png"));
  loseAnswer("POST contents"); // the bank gets it, only the response is lost
  await press("Upload Documents");
  expect(await screen.findByRole("button", { name: "june.png" })).toBeVisible();
  expect(screen.queryByText("0.1 KB")).toBeNull(); // no file is left to be sent
  // Takes the first upload that the bank received. The file's type, category and owner come from
  // the page, as the test has chosen nothing but the file.
  const [sent] = bank.sent("POST contents") as Record<string, string>[];
  expect(sent).toMatchObject({ documentTypeId: "SALARY_SLIP", documentCategoryId: "INCOME", documentNatureType: "MANDATORY" });
  expect(sent).toMatchObject({ transactionType: "OR", moduleIdentifier: "ORIGINATION", ownerId: "000412" });
  // The document was uploaded for a requirement of the bank, so the attempt to delete it is
  // answered with an explanation.
  await press("Delete Document june.png");
  expect(await screen.findByText("The bank needs this document for your application.")).toBeVisible();

  dashboard.hideDetails();
  // The upload has moved the application on from "Documents Missing", so the dashboard must show
  // the new progress and status without being opened again.
  expect(await screen.findByText("40%")).toBeVisible();
  expect(await beside("Status")).toBe("Approved");
  expect(screen.getByRole("button", { name: "Additional Preferences Offer Letter Acceptance" })).toBeVisible();
  await pick("Status History");
  const history = within(await screen.findByRole("table", { name: "Status History" }));
  // Row 0 contains the headings, so row 1 is the latest change.
  await waitFor(() => expect(history.getAllByRole("row")[1]).toHaveTextContent(/Approved.*Documents received.*Asha Verma/));
  const now = new Date();
  // Checks the year but accepts any hour and minute, e.g. "2026, 14 : 5 hrs", since the exact time
  // of the upload isn't known.
  expect(history.getAllByRole("row")[1]).toHaveTextContent(new RegExp(`${now.getFullYear()}, \\d+ : \\d+ hrs`));
});

test("each applicant first sees their own documents, marked as long as some are missing", async () => {
  signIn("retail");
  const send = <T extends object>(url: string, record: object): Promise<T> => baseService.add({ url, body: record });
  const { submissionId, facilityId } = await send<{ submissionId: Identifier; facilityId: string }>("submissions", {
    productGroupCode: "PGAUTO2",
  });
  const address = `submissions/${submissionId.value}`;
  // The order counts: the primary applicant is added first, so the co-applicant is at index 1 of
  // the submission's applicants, which the lines below rely on.
  for (const applicantRelationshipType of ["APPLICANT", "CO_APPLICANT"])
    await send(`${address}/applicants`, { facilityId, productGroupSerialNumber: "1", applicantRelationshipType });
  await send(`${address}/loanApplications`, { requestedAmount: inr(1_00_000), noOfCoApplicants: 1 });
  const held = submissions.find((one) => one.submissionId.value === submissionId.value)!;
  // Ties the second applicant to an existing customer before the submission is sent, so that he
  // can open the application as `careful`.
  identify(held, held.applicants[1]!, parties.ravi); // Ravi has joined through his link
  await baseService.update({ url: address });

  const numbers = held.applicants.map(({ applicantId }) => applicantId.value);
  // Looks the field up anew at each call, as its value changes after an upload.
  const applicant = () => screen.findByRole<HTMLInputElement>("combobox", { name: "Applicant" });
  // The co-applicant goes first. His documents alone don't complete the application, so it's still
  // listed as "Documents Missing" when the primary applicant opens it.
  for (const user of ["careful", "retail"]) {
    const dashboard = await follow("Used Car Loan", "Documents Missing", user);
    await press("Documents");
    expect((await applicant()).value).toMatch(/Documents Missing$/);
    for (const box of document.querySelectorAll<HTMLInputElement>("input[type=file]"))
      await userEvent.upload(box, new File(["x"], `${user}.png`));
    await press("Upload Documents");
    // The mark on the applicant's name goes away once the page has learned that the documents have
    // arrived.
    await waitFor(async () => expect((await applicant()).value).not.toMatch(/Documents Missing/));
    const sent = bank.sent("POST contents") as { ownerId: string }[];
    // The last upload must belong to the user who made it: index 1 for the co-applicant, 0 for the
    // primary applicant.
    expect(sent.at(-1)!.ownerId).toBe(numbers[user === "careful" ? 1 : 0]);
    dashboard.hideDetails();
  }
  // Removes the pages of the loop, so that the field found next belongs to the application opened
  // below.
  cleanup();
  await follow("New Car Loan", "Approved", "careful"); // an application without missing documents
  await press("Documents");
  expect((await applicant()).value).toBe("Ravi Menon");
});

test("files that were chosen for several applicants are sent together", async () => {
  await follow("New Car Loan", "Approved");
  await press("Documents");
  // Within this test, `choose` picks a file and hides the imported function of the same name,
  // which is for options.
  const choose = async (label: string, name: string) => userEvent.upload(await screen.findByLabelText(label), new File(["x"], name));
  await choose("Utility Bill", "asha.png");
  await userEvent.click(screen.getByRole("combobox", { name: "Applicant" }));
  await userEvent.click(await screen.findByRole("option", { name: "Ravi Menon" }));
  // The first applicant's file isn't shown for the second, but it must be kept until both are
  // sent.
  expect(screen.queryByText("asha.png")).toBeNull();
  await choose("Utility Bill", "ravi.png");
  await press("Upload Documents");
  expect(await screen.findByRole("button", { name: "ravi.png" })).toBeVisible();
  const owners = (bank.sent("POST contents") as Record<string, string>[]).map(({ ownerId }) => ownerId);
  // Two different owners prove that one press has sent the files of both applicants, each under
  // its own applicant.
  expect(new Set(owners).size).toBe(2);
});

test("the documents of a completed application can be read, but not changed", async () => {
  await follow("Personal Loan", "Submission Completed");
  await press("Documents");
  expect(await screen.findByRole("button", { name: "salary slips.png" })).toBeVisible();
  // The document was found first, so the missing buttons can't be explained by a page that is
  // still loading.
  expect(screen.queryByRole("button", { name: /Upload Documents|Delete Document/ })).toBeNull();
});

test("a customer without linked accounts isn't offered to repay from one, and completed details can't be changed", async () => {
  await follow("New Car Loan", "Approved");
  await press("Additional Preferences Offer Letter Acceptance");
  // Accept works only after the confirmations are ticked, and with a co-applicant there is more
  // than one.
  for (const box of await screen.findAllByRole("checkbox")) await userEvent.click(box);
  await press("Accept");
  await screen.findByText("You have accepted the offer");
  await back();
  await press("Account Configuration Additional Information");
  await userEvent.click(await screen.findByRole("combobox", { name: "Bank Account" }));
  const offered = (await screen.findAllByRole("option")).map(({ textContent }) => textContent);
  // `fetchModes` has removed the linked type because the list of linked accounts is empty. The
  // other two stay in the order of the enumeration.
  expect(offered).toEqual(["My account with the bank", "Another account"]);

  // The last step completes the application, so nothing can be changed any more.
  await userEvent.click(screen.getByRole("option", { name: "My account with the bank" }));
  // The loan is repaid from one account and the fees are paid from another, so the two choices are
  // independent.
  await choose("Account Number", "4122");
  await press("Continue");
  await choose("Pay from this Account", "4121");
  await press("Continue");
  await screen.findByText("Do you require a statement?");
  await press("Continue");
  expect(await screen.findByText(/Your application is complete and your loan is open/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Continue" })).toBeNull();
  // The completed step still shows its choice, with the account's number masked except for its
  // end.
  expect(await screen.findByText(/xxxxxxxx4122/)).toBeVisible();
});

test("leaving the additional information asks a question only if the user has entered something, not for values that the form has chosen", async () => {
  await follow("Personal Loan", "Conditioned");
  await press("Account Configuration Additional Information");
  // New customers can only repay from another bank's account, so its fields are there at once.
  const another = await screen.findByRole("textbox", { name: "Account Name" });
  // A single letter is enough to count as an entry, so leaving must ask first.
  await userEvent.type(another, "A");
  await press("Return to Tracker");
  // Declining keeps the user in the form, so the same field can be used again below.
  await press("No");
  // With the letter removed, the form is back at the values it chose itself, and leaving needs no
  // question.
  await userEvent.clear(another);
  await press("Return to Tracker");
  await screen.findByRole("heading", { name: "My Applications" });
});

test("the primary applicant can cancel an application in progress, which removes it from the list", async () => {
  await follow("New Car Loan", "Approved");
  await press("Cancel Application");
  expect(await screen.findByText(/you will not be able to retrieve it/)).toBeVisible();
  await press("Yes");
  expect(await screen.findByText("Your New Car Loan application has been cancelled")).toBeVisible();
  await press("Return to Tracker");
  await screen.findByRole("heading", { name: "My Applications" });
  // The list may first show what was read earlier, so the test waits for the application to
  // disappear.
  await waitFor(() => expect(screen.queryByRole("button", { name: "New Car Loan" })).toBeNull());
});

test("a co-applicant can follow the application, but not complete or cancel it", async () => {
  await follow("Personal Loan", "Conditioned", "careful");
  // Waits for a detail of the loan, so that the page is loaded before the checks for what must be
  // missing.
  expect(await screen.findByText("Education")).toBeVisible();
  expect(screen.queryByRole("button", { name: /Account Configuration|Cancel Application/ })).toBeNull();
  expect(screen.queryByText("Action Required")).toBeNull();
});

// Gives the second applicant of the sandbox's submissions an ID that belongs to no login used
// here. The page must then recognise the co-applicant by something other than comparing the two
// IDs.
test("a co-applicant is recognised even if their ID in the application differs from their customer ID", async () => {
  // This ID differs from the customer ID.
  for (const { applicants } of submissions) if (applicants[1]) applicants[1].applicantId = { value: "40000001", displayValue: "40000001" };
  await follow("Personal Loan", "Conditioned", "careful");
  expect(screen.queryByRole("button", { name: /^Account Configuration/ })).toBeNull();
});

test("if the bank lists no pending actions, the applicant reads whom to contact, and can send a co-applicant the link to register", async () => {
  await follow("Used Car Loan", "Joint Applicant Pending");
  await enter("Email", "ravi@example.com");
  // This text is read before the link is sent, and the button is expected to change to "Send
  // Again" afterwards.
  expect(screen.getByText(/No link has been sent yet/)).toBeVisible();
  await press("Send Link");
  await waitFor(() => expect(bank.sent("POST registration/prospect/notification")).toMatchObject([{ username: "ravi@example.com" }]));
  expect(screen.getByText("Please contact any Brimora Bank center regarding the processing of your application.")).toBeVisible();
  expect(await screen.findByText("Used Vehicle")).toBeVisible();
  // An empty list of actions is a normal answer, so it mustn't be reported as an error.
  expect(screen.queryByRole("alert")).toBeNull();
  expect(await screen.findByRole("button", { name: "Send Again" })).toBeVisible();
});

test("a loan shows its insurance and fees, a credit card its delivery addresses and fee", async () => {
  await follow("New Car Loan", "Approved");
  expect(await screen.findByText("₹ 4,550.00")).toBeVisible();
  await press("Application Fees");
  await screen.findByText("Total Fees");
  // The two fees of this loan are 9,000 and 750, which makes 9,750.
  expect(await beside("Total Fees")).toContain("9,750.00");

  await follow("Home Loan", "Conditioned");
  // The total below is 4,500 + 22,500 + 15,000 = 42,000.
  await press("Application Fees");
  await screen.findByText("Stamp Duty");
  // 0.1 % and 0.5 % of 45 lakh, and a fixed fee of 15,000
  expect(await beside("Total Fees")).toContain("42,000.00");

  await follow("Credit Cards", "Submission Completed");
  const home = "14 Lake View Road, Kothrud, Pune Maharashtra 411038";
  // The kind of delivery and the address are separate lines of one value, hence the line break in
  // the expected text.
  await waitFor(async () => expect(await beside("Card Delivery")).toBe(`Home\n${home}`));
  expect(await beside("Pin Delivery")).toBe("Branch\nPune Main Branch, 12 Station Road, Pune Maharashtra 411001");
  expect(await beside("Statement Delivery")).toBe(`Post & Online\n${home}\nasha.verma@example.com`);
  expect(await beside("Application Fees")).toBe("No fee in the first year, ₹500 in each further one");
});
