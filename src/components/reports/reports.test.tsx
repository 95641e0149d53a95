/*
 * Operates the report screens by their visible labels, and checks both what the user sees and what
 * reached the test bank. Each test opens a component as a named user of that bank, so the
 * accounts, parties and schedules it mentions must exist in the bank's data. `bank.sent` returns
 * the bodies sent to an address, `tell` alters an answer, and `bank.moveOn` lets days pass.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { bank, send, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, openTab, press, tick } from "@/test/open";

test("a report is requested with its parameters, and can then be downloaded from the user's reports", async () => {
  await open("report-generation", { as: "approver" });
  await choose("Report Name", "Transaction Summary Report");
  await press("Review");
  // The first review must be refused, since the required account is still missing. Only after it's
  // chosen does the second one go through.
  expect(await screen.findByRole("combobox", { name: "Account Number" })).toBeInvalid();
  await choose("Account Number", "9001");
  await press("Review");
  await press("Confirm");
  await press("My Reports");
  const [made] = bank.sent("POST reports/requests") as { reportParams: object }[];
  // The account is chosen by a part of its label, but the option's value is sent, which joins
  // number and branch with `~`.
  expect(made).toMatchObject({ reportCode: "U4", frequency: "ONCE", reportParams: { account: "100300009001~1003" } });
  // The user may have earlier reports of the same name, so several rows can match. The first is
  // taken as the newest.
  const [newest] = await screen.findAllByRole("row", { name: /Transaction Summary Report.*Processed/ });
  expect(within(newest!).getByRole("button", { name: /Download/ })).toBeVisible();
});

test("the review shows the name of a choice, and parameters that no longer apply aren't sent", async () => {
  await open("report-generation", { as: "adminapprover" });
  await choose("Report Name", "FATCA Compliance Declaration Status Report");
  // A party is entered and then hidden by the switch to Duration. Its value must disappear from
  // the request too, and not just from the screen.
  await choose("Generate By", "Party ID");
  await enter("Party ID", "000944");
  await choose("Generate By", "Duration");
  expect(screen.queryByRole("textbox", { name: "Party ID" })).toBeNull();
  await choose("Status", "Pending");
  await press("Review");
  // The request has the code PENDING, while the review must show the option's label.
  expect(await screen.findByText("Pending")).toBeVisible();
  await press("Confirm");
  await screen.findByText("Completed");
  const [asked] = bank.sent("POST reports/requests") as { reportParams: object }[];
  expect(asked!.reportParams).toMatchObject({ generateBy: "DURATION", status: "PENDING" });
  expect(asked!.reportParams).not.toHaveProperty("partyId");
});

// Neither run enters a party, so the `partyId` in the request must come from what the bank knows
// about the user.
test.each(["Beneficiary", "pending Approvals"])("a company's administrator can only request reports on that company: %s", async (what) => {
  await open("report-generation", { as: "corpadmin" });
  await choose("Report Name", `Party wise ${what}`);
  expect(await screen.findByText("Sample Textiles Ltd")).toBeVisible();
  // The party's name was awaited above, so the parameters are already on the screen and the
  // missing group isn't just late.
  expect(screen.queryByRole("group", { name: "Validate Party" }), "a field for another party").toBeNull();
  await press("Review");
  await press("Confirm");
  await screen.findByText("Completed");
  // Comparing the whole array also proves that exactly one request was sent.
  expect(bank.sent("POST reports/requests")).toEqual([
    expect.objectContaining({ reportParams: expect.objectContaining({ partyId: "000900" }) }),
  ]);
});

// Staff have no party of their own here, so they enter an ID and fetch its name before they can
// review the request.
test("staff choose the customer that a report is about", async () => {
  await open("report-generation", { as: "adminmaker" });
  await choose("Report Name", "Party wise Beneficiary");
  await enter("Customer ID", "000900");
  await press("Fetch");
  expect(await screen.findByText("Sample Textiles Ltd")).toBeVisible();
  await press("Review");
  await press("Confirm");
  await screen.findByText("Completed");
  expect(bank.sent("POST reports/requests")).toMatchObject([{ reportParams: { partyId: "000900" } }]);
});

test("a daily report is generated on its first day, and only once that day", async () => {
  await open("report-generation", { as: "approver" });
  await choose("Report Name", "Transaction Summary Report");
  await choose("Account Number", "9001");
  await choose("Report Frequency", "Daily");
  // The schedule starts today, so its first report is due at once and can be looked for right
  // after the confirmation.
  await enter("Start Generating", new Date().toISOString().slice(0, 10));
  await enter("Stop Generating", dayFromToday(3));
  await press("Review");
  await press("Confirm");
  const arrived = () => screen.findAllByRole("row", { name: /Transaction Summary Report.*Processed/ });
  await press("My Reports");
  // The search asks for the list a second time. An equal number of rows shows that this didn't
  // generate another report for the same day.
  const first = await arrived();
  await press("Search");
  expect(await arrived()).toHaveLength(first.length);
});

test("a search for reports refuses a start date in the future", async () => {
  await open("report-list", { as: "approver" });
  // The date is far ahead, so the result doesn't depend on the day on which the test runs.
  await enter("From Date", "1 Jan 2100");
  await press("Search");
  expect(await screen.findByText("Start date cannot be after current date")).toBeVisible();
});

test("a changed schedule generates no reports for the past", async () => {
  // Asks the bank directly instead of counting rows on the screen, so the same count can be taken
  // before and after the change.
  const made = async () => (await send("retail", "GET reports/reportProcessHistory?reportType=U")).body.listResponseDTO.length;
  const before = await made();
  await open("report-list", { as: "retail" });
  await openTab("Scheduled");
  await press(/^8800/);
  await press("Edit");
  await choose("Report Frequency", "Weekly");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  // Proves that the new frequency was really sent. Otherwise the equal counts below could simply
  // mean that nothing was saved.
  expect(
    bank.calls.some(
      ({ address, body }) => /^PUT reports\/schedules/.test(address) && (body as { frequency: string }).frequency === "WEEKLY",
    ),
  ).toBe(true);
  expect(await made(), "reports, with none for the past weeks").toBe(before);
});

test("a schedule without format and end date can be changed, and continues", async () => {
  const id = "8800854";
  // Keeps the rest of the bank's answer and blanks just the two fields, so the form opens with a
  // schedule that lacks them.
  tell(`GET reports/schedules/${id}`, ({ schedule }: { schedule: object }) => ({
    schedule: { ...schedule, format: undefined, endDate: undefined },
  }));
  await open("scheduled-reports", { as: "retail", params: { id } });
  await press("Edit");
  await choose("Report Frequency", "Daily");
  // An end date is typed and then cleared again, so the request must carry `null` and not the
  // typed day.
  await enter("Stop Generating", dayFromToday(3));
  await userEvent.clear(await screen.findByLabelText("Stop Generating"));
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  expect(bank.sent(`PUT reports/schedules/${id}`)).toMatchObject([{ frequency: "DAILY", endDate: null }]);
  // This counts the entries of a single page, so the page must be large enough to hold the two
  // reports that are added below.
  const made = async () => (await send("retail", "GET reports/reportProcessHistory?reportType=U&pageSize=50")).body.listResponseDTO.length;
  const before = await made();
  // A daily schedule adds one report a day, so two days give `before + 2`. This also shows that it
  // runs on without an end date.
  bank.moveOn(2);
  expect(await made()).toBe(before + 2);
});

test("the approver of a user's reports sees the changes, and the schedule of a removed report fails", async () => {
  await open("reports-type", { as: "corpadminmaker" });
  await press("maker");
  await press("Edit");
  await tick("Select all"); // unticks all, as all were ticked
  await press("Save");
  await screen.findByText("Please select the report to be mapped to the user.");
  expect(await beside("User Name")).toBe("Meera Iyer");
  // Everything was unticked above, so U2 and U4 are all that remains, and the user loses U1 and
  // U3.
  for (const name of [/U2/, /U4/]) await tick(name);
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("corpadmin");
  expect(await screen.findByText(/U4 Transaction Summary Report/)).toBeVisible();
  const changed = within(screen.getByText("Changes").parentElement!); // the list may be long
  // A removed report is recognized by the `del` element around its name.
  expect(changed.getByText(/U3 Daily/).closest("del")).toBeVisible();
  expect(screen.getAllByText("Once, Daily, Weekly, Monthly").length, "short lists in one line").toBeGreaterThan(1);
  await press("Approve");
  // Read as the user whose reports were changed, since the schedule is theirs. It's asked for
  // repeatedly below, because the approval may not have taken effect right after the button is
  // pressed.
  const status = async () => (await send("maker", "GET reports/schedules")).body.schedules[0].status;
  await waitFor(async () => expect(await status(), "the schedule of U1, which the user may no longer request").toBe("ERROR"));
});
