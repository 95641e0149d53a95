/*
 * Tests the listings, forms and reviews of credit applications through the page, against a sandbox
 * bank. `bank` holds back, fails or records requests, while `send` acts as a second user or checks
 * the bank's own answer. The tests read and change the sandbox's `applications` directly, known by
 * numbers such as 4100000001 for “Overdraft for the season” and 4200000001 for “Dye house”. One
 * test deletes a draft that later ones open again, so they rely on the data being restored in
 * between.
 */
import { applications } from "@sandbox/credit/data/applications";
import { grants } from "@sandbox/data/account-access";
import { inr } from "@sandbox/data/amounts";
import { parties } from "@sandbox/data/parties";
import { users } from "@sandbox/data/users";
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { messages } from "@/base-models/messages";
import type { FacilityApplication } from "@/records/credit-applications";
import { bank, send } from "@/test/bank";
import { back, choose, enter, menu, open, openTab, pick, press, rowOf, tick } from "@/test/open";

test("applications for facilities are listed by status, and drafts can be continued or deleted", async () => {
  const dashboard = await open("facility-application-listing", { as: "maker" });
  await press("Overdraft for the season");
  // The form opens after the draft has been read, so the test has to wait for the entry to change.
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "segment-container" }));
  expect(await screen.findByRole("textbox", { name: "Facility Requirement Details" })).toHaveValue("Overdraft for the season");
  await press("Save as Draft");
  expect(await screen.findByRole("textbox", { name: "Name of the draft" })).toHaveValue("Overdraft for the season");
  // Looks for the button in the dialog only, so that another “Cancel” on the page couldn't be hit
  // instead.
  await userEvent.click(within(screen.getByRole("dialog")).getByRole("button", { name: "Cancel" }));
  dashboard.hideDetails();

  await openTab("Submitted");
  // The amount has Indian grouping: 7,50,000.00 is 750 thousand.
  expect(await rowOf(/70000003 New Facility Bills of new customers.*7,50,000.00/)).toBeVisible();
  await press("70000003");
  expect(await screen.findByText(/^Facility applied for .*7,50,000.00$/)).toBeVisible();
  expect(screen.queryByText(/accepted/)).toBeNull(); // the bank is yet to decide
  await press(/Applicant Details/);
  await screen.findByRole("heading", { name: "Bill Discounting" });
  expect(screen.getByText("Discounting of bills")).toBeVisible();
  dashboard.hideDetails();
  await press(/Documents/);
  await screen.findByRole("table", { name: "Documents" });
  await back();
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "facility-application-listing" }));
  await press("Delete");
  const question = await screen.findByRole("dialog", { name: "Confirm Delete" });
  expect(question).toHaveTextContent("named Overdraft for the season.");
  await userEvent.click(within(question).getByRole("button", { name: "Yes" }));
  // That was the company's only draft, so the text for an empty list takes the table's place.
  expect(await screen.findByText("Currently no applications are available with this status")).toBeVisible();
});

test("the list is shown before the descriptions of submitted applications have loaded", async () => {
  // Keeps this one response back until `release` is called, so that the state in between can be
  // observed.
  const release = bank.hold("GET processManagement/4100000003");
  await open("facility-application-listing", { as: "maker" });
  await screen.findByRole("button", { name: "Overdraft for the season" });
  await openTab("Submitted");
  await screen.findByRole("button", { name: "70000003" });
  // The row is there, but its description isn't. `queryByText` returns null here, where
  // `getByText` would throw.
  expect(screen.queryByText("Bills of new customers")).toBeNull();
  release();
  expect(await screen.findByText("Bills of new customers")).toBeVisible();
});

test("the filter finds the company's pending applications, or those with several statuses at once", async () => {
  await open("facility-application-listing", { as: "maker" });
  await screen.findByRole("button", { name: "Overdraft for the season" });
  // Reduces each row below the header to the start of its first cell. “Overdraft for the season”
  // becomes “Overdraf”, and 70000003 stays whole. The cut to eight characters matters because
  // `textContent` joins the cells without a gap, so digits of the next cell could follow the
  // number.
  const rows = () =>
    screen
      .getAllByRole("row")
      .slice(1)
      .map((row) => row.textContent?.match(/^(Overdraft|\d+)/)?.[0].slice(0, 8));
  await press("Apply Filter");
  await choose("Module", "Credit Facilities");
  // Choosing an option must not close the filter, as the user has yet to apply it.
  expect(screen.getByRole("button", { name: "Apply Filter" })).toHaveAttribute("aria-expanded", "true");
  await press("Apply");
  await waitFor(() => expect(rows()).toEqual(["70000003", "70000002"]));
  // Shows that the filter asked the bank for this company's applications instead of sifting
  // through the loaded list.
  expect(bank.calls.map(({ address }) => address)).toContain("GET ext/v1/credit-facility/000900/applications");
  // The bank itself has to refuse another company's applications, whatever the page offers.
  expect((await send("maker", "GET ext/v1/credit-facility/000911/applications")).status).toBe(403);

  await press("Apply Filter");
  await press("Reset");
  await press("Apply Filter");
  for (const name of ["Draft", "Submitted"]) await tick(name);
  await press("Apply");
  // 70000002, which the first filter found, has neither of the two statuses and is gone, while the
  // draft now appears.
  await waitFor(() => expect(rows()).toEqual(["70000003", "Overdraf"]));
});

test("saving a draft again updates it, but one that another user has changed is kept, and a new one is saved", async () => {
  // Reads the sandbox's data, not the page. A draft saved as a new one keeps its name, so it shows
  // up here as a second description.
  const drafts = () =>
    applications
      .filter(({ draftName }) => draftName === "Overdraft for the season")
      .map(({ payload }) => (payload.json as FacilityApplication).facilityDetailsModel?.facilityDescription);
  // Saves the form under the suggested name and waits for the success message. `note` is a further
  // text that has to appear in the same window.
  const save = async (description: string, note?: RegExp) => {
    await enter("Facility Requirement Details", description);
    await press("Save as Draft");
    await press("Save");
    await screen.findByText(/has been saved successfully!/);
    if (note) expect(within(screen.getByRole("dialog")).getByText(note)).toBeVisible(); // on a phone, the window covers the page
    // Closes the window, so that the next call can get at the form again.
    await userEvent.keyboard("{Escape}");
  };
  await open("facility-application-listing", { as: "maker" });
  await press("Overdraft for the season");
  await save("For the winter");
  await save("For the summer");
  // Two saves have left one draft with the later description, so the second updated it.
  expect(drafts()).toEqual(["For the summer"]);

  const { draftName, moduleId, payload } = applications.find(({ refId }) => refId === "4100000001")!;
  // Changes the description but leaves the draft's name alone, so that `drafts` still finds it.
  const json = { ...payload.json, facilityDetailsModel: { facilityDescription: "For the monsoon", facilityDetailsList: [] } };
  // Another user saves the draft while the maker's form is still open, so the form is now based on
  // an outdated state.
  await send("founder", "POST processManagement", { refId: "4100000001", draftName, moduleId, payload: { json } });
  await save("For the year", /Yours was saved as a new one/);
  // The form now belongs to the new draft, so this save updates that one and adds no third.
  await save("For two years");
  // The other user's text has survived, next to the maker's latest one.
  expect(drafts()).toEqual(["For the monsoon", "For two years"]);
});

test("if another user has submitted the same draft, the user is told before anything is sent, and their own draft is kept", async () => {
  await open("facility-application-listing", { as: "maker" });
  await press("Overdraft for the season");
  await press("Next");
  await press("Next");
  expect((await send("founder", "DELETE processManagement/4100000001")).status).toBe(200); // submitting a draft also deletes it
  await press("Save and Review");
  expect(await screen.findByText(/changed or submitted this draft. Yours was saved as a new one/)).toBeVisible();
  await tick("I accept the terms and conditions");
  // A draft that is saved anew is added at the end, so the last application is the maker's copy.
  const kept = applications.at(-1)!;
  expect(kept).toMatchObject({ status: "DRAFT", draftName: "Overdraft for the season" });

  expect((await send("founder", `DELETE processManagement/${kept.refId}`)).status).toBe(200); // while the user is reading the review
  // Removes the earlier messages, so that the one counted below must come from “Proceed”.
  messages.clear();
  await press("Proceed");
  await waitFor(() => expect(messages).toHaveLength(1));
  // The first attempt told the user about the lost draft and sent no application.
  expect(bank.sent("POST ext/v1/credit-facility/applications")).toEqual([]);
  // Now that the user has been told, a second attempt goes through.
  await press("Proceed");
  expect(await screen.findByText("Credit Facility application submitted successfully.")).toBeVisible();
});

test("if the user leaves the page while an application is sent, a message tells its outcome", async () => {
  const dashboard = await open("facility-application-listing", { as: "maker" });
  await press("Overdraft for the season");
  await press("Next");
  await press("Next");
  await press("Save and Review");
  await tick("I accept the terms and conditions");
  // Holds the response back, so that the application is still on its way when the user leaves.
  const release = bank.hold("POST ext/v1/credit-facility/applications");
  await press("Proceed");
  // Leaving before the request has gone out would test a different case.
  await waitFor(() => expect(bank.sent("POST ext/v1/credit-facility/applications")).toHaveLength(1));
  // This call changes the page without going through the user's events, so `act` makes sure that
  // React has finished updating.
  act(() => dashboard.switchModule());
  release();
  // The form is gone by now, so the outcome has to appear as a message that names the application.
  expect(await screen.findByText(/^Credit Facility application Confirmation: .* submitted successfully/)).toBeVisible();
});

test("a draft that was submitted in the meantime is only shown, and can't be deleted", async () => {
  bank.fail("GET me/party"); // the page also works without the companies' names
  const dashboard = await open("loan-application-listing", { as: "maker" });
  await screen.findByRole("button", { name: "Dye house" });
  // Changes the status after the list has loaded, so the page still takes the application for a
  // draft.
  applications.find(({ refId }) => refId === "4200000001")!.status = "IN_PROGRESS";
  await press("Dye house");
  // The status that is read on opening decides, not the one in the list, so the details open
  // instead of the form.
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "loan-application-listing-details" }));
  // The bank refuses to delete it because it's no longer a draft, although this user may delete
  // drafts.
  expect((await send("maker", "DELETE processManagement/4200000001")).status).toBe(400);
});

test("users who may only view can't open or delete drafts, but can open submitted applications, also from the filter", async () => {
  await open("facility-application-listing", { as: "viewer" });
  // The name is looked up as text, because for this user it's no button.
  expect(await screen.findAllByText("Overdraft for the season")).not.toEqual([]);
  expect(screen.queryByRole("button", { name: "Delete" })).toBeNull();
  // Hiding the button isn't enough: the bank has to refuse the request as well.
  expect((await send("viewer", "DELETE processManagement/4100000001")).status).toBe(403);
  await press("Apply Filter");
  for (const status of ["Draft", "Submitted"]) await tick(status);
  await press("Apply");
  await screen.findByRole("button", { name: "70000003" });
  // The filter's results mix drafts and submitted applications, so whether a row opens has to be
  // decided by its own status.
  expect(screen.queryByRole("button", { name: "Overdraft for the season" })).toBeNull();
  await press("70000003");
  await screen.findByText(/^Facility applied for/);
});

test("a linked company's draft is continued for that company, and a new application can be started for it, too", async () => {
  const entries = [{ accountType: "LON" as const, accessStatus: true, accountExclusionDTOs: [] }];
  const linked = { partyId: parties.company.id.value, ownerId: parties.dyeWorks.id.value, entries };
  // The first grant names just the two companies, and the second also names the user, so access is
  // given at both levels.
  grants.push(linked, { ...linked, user: users.find(({ userName }) => userName === "founder")! });
  // Turns the sample draft into one of the linked company, for a loan whose segments the steps
  // below fill in.
  Object.assign(applications.find(({ refId }) => refId === "4200000001")!, { type: "WorkingCapitalLoan", partyId: parties.dyeWorks.id });
  await open("loan-application-listing", { as: "founder" });
  await choose("Customer Name", "Kaveri Dye Works");
  await press("Dye house");
  // The linked company's number shows that the form isn't for the user's own company.
  expect(await screen.findByText("000911")).toBeVisible();
  await press("Next");
  await choose("What is the nature of your business?", "Manufacturing");
  await enter("What is your operating profit for the year?", "500000");
  await enter("What is your net profit for the year?", "300000");
  await enter("Specify your balance sheet size", "9000000");
  await press("Next");
  await press("Save and Review");
  await tick(/I accept/);
  await press("Proceed");
  await screen.findByRole("button", { name: "Go To Application Tracker" });
  // The company has to last from the draft through to the submission, and not fall back to the
  // user's own.
  expect(applications.at(-1)).toMatchObject({ status: "SUBMITTED", partyId: parties.dyeWorks.id });

  // Takes the first page down before another is opened, as otherwise the queries could find
  // elements of both.
  cleanup();
  await open("loan-application-listing", { as: "founder" });
  await choose("Customer Name", "Kaveri Dye Works");
  await menu(/^New Loan Application$/, "Term Loan");
  expect(await screen.findByText("000911")).toBeVisible();
  await press("Save as Draft");
  await enter("Name of the draft", "Looms");
  await press("Save");
  await screen.findByText(/Draft “Looms” saved/);
  // A new application has no draft to take the company from, so this checks that `begin` puts it
  // into the payload.
  expect(applications.at(-1)).toMatchObject({ draftName: "Looms", partyId: parties.dyeWorks.id });
});

test("an application for a loan has the segments that the bank defines for this kind of loan", async () => {
  await open("loan-application-listing", { as: "founder" });
  await menu(/^New Loan Application$/, "Working Capital");
  expect(await screen.findByText("Sample Textiles Ltd")).toBeVisible();
  expect(screen.getByText("16 Aug 1994")).toBeVisible();
  await press("Next");
  await choose("What is the nature of your business?", "Trading");
  await enter("What is your operating profit for the year?", "500000");
  await enter("What is your net profit for the year?", "300000");
  await enter("Specify your balance sheet size", "9000000");
  await press("Next");
  await enter("Enter the amount of loan that you require", "750000");
  await enter("Years", "3");
  await tick("Select WCAP_1");
  await pick("Selected");
  // The two rows are the header and the one selected facility.
  expect(within(screen.getByRole("table", { name: "Link Facilities" })).getAllByRole("row")).toHaveLength(2);
  // With a single linked facility, 60 can't add up to 100, so the review is refused until the
  // percentage is corrected below.
  await enter("Percentage", "60");
  await press("Save and Review");
  expect(await screen.findByText("The linked facilities' percentages must add up to 100")).toBeVisible();
  await enter("Percentage", "100");
  await press("Save and Review");
  await tick(/I accept/);
  await press("Proceed");
  expect(await screen.findByRole("button", { name: "Go To Application Tracker" })).toBeVisible();
  // The form has the amount as typed, and the request must carry it as a number with its currency.
  expect(bank.sent("POST ext/v1/qzclpm/applications")).toMatchObject([
    { requestType: "WorkingCapitalLoan", loanRequirements: { loanAmount: inr(750_000) } },
  ]);
});

test("the outstanding amount of a debt is in the debt's currency, and a newly linked facility comes after the others", async () => {
  // Opens the form with just the two segments that matter here, instead of those the bank defines
  // for the loan.
  const dataSegments = ["tervask-ds-loan-requirements", "tervask-ds-current-liabilities"];
  const payload = { partyDemographics: { partyId: parties.company.id.value }, requestType: "TermLoan" };
  await open("segment-container", { as: "founder", params: { productId: "loan", dataSegments, payload, data: {} } });
  await enter("Enter the amount of loan that you require", "750000");
  await enter("Years", "3");
  // The second tick of `WCAP_1` deselects it, which leaves `PACK_1` with priority 2. `BILLS_1`
  // must then get 3: counting the remaining facilities would give 2 again, a duplicate.
  for (const facility of ["WCAP_1", "PACK_1", "WCAP_1", "BILLS_1"]) await tick(`Select ${facility}`);
  // Two facilities are left, and 50 for each makes the required 100.
  for (const percentage of screen.getAllByLabelText("Percentage")) await userEvent.type(percentage, "50");
  await press("Next");
  await press("Add a Liability");
  await choose("Type of Liability", "Loan");
  await enter("Original Value (Currency)", "1000");
  await enter("Outstanding Value (Currency)", "500");
  // The currency is chosen after both amounts have been entered, so the outstanding amount has to
  // follow the change.
  await userEvent.selectOptions(screen.getByRole("combobox", { name: "Currency" }), "USD");
  await choose("Frequency", "Monthly");
  await press("Done");
  await press("Save as Draft");
  await enter("Name of the draft", "Looms");
  await press("Save");
  await screen.findByText(/Draft “Looms” saved/);
  // Checks what was sent, since the draft has to carry the priorities and both currencies, not
  // just show them.
  expect(bank.sent("POST processManagement")).toMatchObject([
    {
      payload: {
        json: {
          loanRequirements: {
            linkedFacilities: [
              { facilityId: "PACK_1", priority: 2 },
              { facilityId: "BILLS_1", priority: 3 },
            ],
          },
          liabilities: [{ value: { amount: 1000, currency: "USD" }, outstanding: { amount: 500, currency: "USD" } }],
        },
      },
    },
  ]);
});
