/*
 * Plays applications for facilities through the screens and against the sandbox bank: new ones,
 * drafts, amendments, facilities below others and those of linked companies. A user usually fills
 * in the steps for facilities, collaterals and documents, confirms, and the newest request is then
 * opened and approved. The results are read from the sandbox's own arrays, where the newest
 * application is the last entry, or from the requests that the bank has received. Some tests
 * change these arrays directly to imitate other users or to grant access, so the order of steps
 * within a test matters.
 */
import { applications } from "@sandbox/credit/data/applications";
import { facilityId, lines } from "@sandbox/credit/data/credit-lines";
import { grants } from "@sandbox/data/account-access";
import { inr } from "@sandbox/data/amounts";
import { parties } from "@sandbox/data/parties";
import { users } from "@sandbox/data/users";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { FacilityApplication } from "@/records/credit-applications";
import { bank, send } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, press, tick } from "@/test/open";

/**
 * Takes an application from its last step to the outcome. The terms have to be accepted on the
 * review page before Proceed is pressed, so the order of the three steps is fixed.
 */
const confirm = async () => {
  await press("Save and Review");
  await tick(/I accept/);
  await press("Proceed");
};

// Covers the whole way of an application, from the first step to the facility in the bank's list.
// The amount of 900,000 is followed through the form, the request, the stored application and the
// granted facility.
test("an application for a new facility is approved, and the bank grants the facility", async () => {
  const dashboard = await open("apply-new-facility-landing", { as: "maker" });
  await press("Next");
  expect(await screen.findByText("Please create at least one facility")).toBeVisible();
  await press("Add Facility");
  // A facility form that has just been added holds nothing worth keeping, so going back gives no
  // warning. Choosing a category is enough to change that, as the check after it shows.
  expect(dashboard.beforeBack?.()).toBeUndefined();
  await choose("In which category funds are required?", "Overdraft");
  expect(dashboard.beforeBack?.()).toMatch(/all changes made will be lost/);
  await enter("How much facility amount do you need?", "900000");
  await enter("Years", "2");
  await enter("What is the purpose of this fund?", "Cotton");
  await press("Add");
  await enter("Facility Requirement Details", "Winter season");
  await press("Next");

  await press("Add Collaterals");
  await choose("Please specify collateral Type", "Vehicle");
  await enter("What would you describe this collateral as?", "Vans");
  await enter("What is the estimated value of this collateral?", "400000");
  await enter("What is the purpose of this collateral?", "Security");
  await press("Add");
  await press("Next");

  await press("Upload Documents");
  await choose("Document", "Financial Statements");
  await userEvent.upload(await screen.findByLabelText("Choose File"), new File(["figures"], "figures.pdf"));
  await press("Done");
  await confirm();
  expect(await screen.findByRole("button", { name: "New Facility Application" })).toBeVisible();

  // Holds back the answer with the facility types until tellTypes is called. In between, the
  // request must show its amount but not the bare code ODF. Without the hold, the answer could
  // arrive before the check, which would then prove nothing.
  const tellTypes = bank.hold("GET ext/v1/credit-facility/facilityTypes");
  await openNewestRequest();
  expect(await screen.findByText("₹ 9,00,000.00")).toBeVisible();
  expect(screen.queryByText("ODF")).toBeNull();
  tellTypes();
  await screen.findByRole("heading", { name: "Overdraft" });
  expect(await screen.findByText("figures.pdf")).toBeVisible();
  await press("Approve");
  await waitFor(() => expect(applications.at(-1)).toMatchObject({ status: "SUBMITTED", amount: { amount: 900_000 } }));
  // The approval only submits the application. The bank has to move on before the facility is
  // looked up in its list.
  bank.moveOn(3);
  // Asks the bank directly as the maker, so the check doesn't depend on how a screen shows the new
  // facility.
  const { facilitydtos } = await (await bank.browser("maker")("/pern/v1/liability/LB000900/facility?currencyCode=INR")).json();
  expect(facilitydtos.at(-1)).toMatchObject({ lineCode: "ODF", effectiveAmount: inr(900_000) });
});

// Add is never pressed for the facility here. The draft must contain it all the same, taken from
// the form that is still open.
test("messages explain which step is incomplete, and a draft includes the facility that is still being entered", async () => {
  await open("apply-new-facility-landing", { as: "maker" });
  await press(/Documents/);
  await press("Next");
  expect(await screen.findByText("Please complete all the mandatory components")).toBeVisible();
  expect(screen.getByText("Please create at least one facility")).toBeVisible();
  await press("Add Facility");
  await choose("In which category funds are required?", "Overdraft");
  await enter("How much facility amount do you need?", "900000");
  await enter("Years", "2");
  // Saves from the documents step, not from the facility step where the form is open. Waiting for
  // the upload button makes sure that the step has changed before the draft is saved.
  const save = async () => {
    await press(/Documents/);
    await screen.findByRole("button", { name: "Upload Documents" });
    await press("Save as Draft");
  };
  await save();
  await enter("What is the purpose of this fund?", "Cotton"); // the first attempt shows that this is missing
  await save();
  await enter("Name of the draft", "Winter");
  await press("Save");
  // The arrays in the expectation must match in length too, so exactly one request with exactly
  // one facility may have been sent. Other properties of the facility may be present without being
  // listed.
  const facility = { facilityType: "ODF", facilityAmount: inr(900_000), purpose: "Cotton" };
  await waitFor(() =>
    expect(bank.sent("POST processManagement")).toMatchObject([
      { payload: { json: { facilityDetailsModel: { facilityDetailsList: [facility] } } } },
    ]),
  );
});

// Starts from a draft that the sandbox already holds. The empty strings in the expectation matter:
// a property that is left out would be undefined, and the comparison with "" would fail.
test("the collaterals of a draft are sent completely, even if the bank omits empty values", async () => {
  await open("facility-application-listing", { as: "maker" });
  await press("Overdraft for the season");
  await press("Next");
  await screen.findByText("Air-jet looms");
  await press("Next");
  await confirm();
  await waitFor(() =>
    expect(bank.sent("POST ext/v1/credit-facility/applications")[0]).toMatchObject({
      collaterals: [{ collateralDescription: "Air-jet looms", collateralId: "", facilityId: "", bankValue: "", parentId: "" }],
    }),
  );
});

// The facility starts at 25,00,000, which is 2,500,000 in Indian grouping. 2,000,000 is refused
// with a minimum, and 3,000,000 is accepted.
test("an amendment starts with the current values, has to change something, and can't go below the utilised amount", async () => {
  await open("choose-facility-option", { as: "maker" });
  await choose("Choose Facility", "GUARANTEE_1");
  const tellTypes = bank.hold("GET ext/v1/credit-facility/facilityTypes");
  await press("Proceed");
  await screen.findByText("Funding Type");
  expect(screen.queryByText("BGT")).toBeNull();
  tellTypes();
  expect(await beside("Facility Type")).toContain("Guarantee");
  const amount = await screen.findByRole("textbox", { name: "How much facility amount do you need?" });
  expect(amount).toHaveValue("25,00,000");
  await press("Next");
  expect(await screen.findByText("Please amend at least one facility")).toBeVisible();
  expect(screen.queryByText("Please fill in this field.")).toBeNull(); // a purpose is only required for a change
  await enter("What is the purpose of this fund?", "A larger tender");
  await enter("How much facility amount do you need?", "2000000");
  await press("Next");
  expect(await screen.findByText(/^Please enter at least/)).toBeVisible();
  await enter("How much facility amount do you need?", "3000000");
  await press("Next");
  // Waits for the next step to appear. Otherwise, the second Next could still be pressed on the
  // facility step.
  await screen.findByRole("table", { name: "Collaterals" });
  await press("Next");
  await confirm();
  await screen.findByRole("button", { name: "New Facility Application" });
  expect(await beside("Facility Id")).toBe("GUARANTEE_1");

  await openNewestRequest();
  // Looks the element up anew on each attempt of waitFor, as the request may still be rendering.
  // The pattern accepts the old and the new amount in either order, but both must be there.
  const changed = () => screen.getByText("Facility Amount").closest("div");
  await waitFor(() => expect(changed()).toHaveTextContent(/25,00,000.00.*30,00,000.00|30,00,000.00.*25,00,000.00/));
  await press("Approve");
  await waitFor(() => expect(applications.at(-1)).toMatchObject({ status: "SUBMITTED", type: "AMEND_FACILITY" }));
  // Sends the same details again while the first amendment is submitted but the bank hasn't moved
  // on. The bank must refuse the second change to this facility.
  const again = { facilityDetailsModel: { ...(applications.at(-1)!.payload.json as FacilityApplication).facilityDetailsModel } };
  const second = await send("founder", "POST ext/v1/credit-facility/amendments", again);
  expect(JSON.stringify(second.body)).toContain("still processing another change");
});

test("an application for more time keeps the amount that another user has changed in the meantime", async () => {
  // The sandbox's own record of the facility. Assigning to lineAmount below has the same effect as
  // a change by another user.
  const facility = lines.find((line) => facilityId(line) === "WCAP_1")!;
  await open("choose-facility-option", { as: "maker" });
  await choose("Choose Facility", "WCAP_1");
  await press("Proceed");
  await enter("Years", "1");
  await enter("What is the purpose of this fund?", "Another season");
  await press("Save as Draft");
  await enter("Name of the draft", "More time");
  await press("Save");
  await screen.findByText("Thank you!");
  facility.lineAmount = inr(8_000_000);
  // Removes the first dashboard from the page, so that the queries after it find only the elements
  // of the one opened next.
  cleanup();
  await open("facility-application-listing", { as: "maker" });
  await press("More time");
  // The draft was saved before the amount became 8,000,000. The form must therefore show the
  // facility's present amount, not the one from the time of saving.
  expect(await screen.findByRole("textbox", { name: "How much facility amount do you need?" })).toHaveValue("80,00,000");
  await press("Next");
  await screen.findByRole("table", { name: "Collaterals" });
  await press("Next");
  await confirm();
  await screen.findByRole("button", { name: "New Facility Application" });
  // Changes the amount once more, now between the submission and the approval. The approver must
  // see 9,000,000, and granting more time must not set it back to 8,000,000.
  facility.lineAmount = inr(9_000_000);
  await openNewestRequest();
  expect(await screen.findByText("₹ 90,00,000.00")).toBeVisible();
  await press("Approve");
  await waitFor(() => expect(applications.at(-1)).toMatchObject({ status: "SUBMITTED", type: "AMEND_FACILITY" }));
  bank.moveOn(3);
  expect(facility).toMatchObject({ lineAmount: inr(9_000_000), expiryDate: expect.stringMatching(/^20/) });
});

test("a facility below another one can't be larger or run longer, and its request shows its own amount", async () => {
  await open("choose-sub-facility-option", { as: "maker" });
  await choose("Choose Facility", "LCREDIT_1");
  await press("Proceed");
  await press("Add Sub Facility");
  await choose("In which category funds are required?", "Bank Guarantee");
  // The facility above and the one below it have fields with the same names. The first match
  // belongs to the one above and is skipped. For the same reason, the other fields are typed into
  // by position, with the last match.
  const [, amount] = await screen.findAllByRole("textbox", { name: "How much facility amount do you need?" });
  await userEvent.type(amount!, "9000000");
  await userEvent.type(screen.getAllByRole("textbox", { name: "Months" }).at(-1)!, "6");
  await userEvent.type(screen.getAllByRole("textbox", { name: "What is the purpose of this fund?" }).at(-1)!, "Tenders");
  await press("Next");
  expect(await screen.findByText(/can't be larger or run longer than the facility above it/)).toBeVisible();

  // Builds a facility to be placed below another one. below(90, 0) asks for 90 × 100,000 =
  // 9,000,000 over 6 months, and below(10, 1) for 1,000,000 over 18 months.
  const below = (lakhs: number, years: number) => ({
    facilityType: "BGT",
    facilityAmount: { amount: lakhs * 100_000, currency: "INR" },
    tenure: { years, months: 6 },
    purpose: "Tenders",
    facilityDetailsList: [],
  });
  // The facility above asks for 4,000,000, so 9,000,000 below it is too much while 1,000,000 fits.
  // These requests skip the form and show that the bank checks the limits itself.
  const amendment = { facilityId: "LCREDIT_1", facilityAmount: inr(4_000_000), tenure: {}, purpose: "" };
  const amend = (wanted: object) =>
    send("maker", "POST ext/v1/credit-facility/amendments", {
      facilityDetailsModel: { facilityDescription: "Imports", amendment, facilityDetailsList: [wanted] },
    });
  expect((await amend(below(90, 0))).body.message.detail).toBe("A facility can't be larger than the one above it.");
  expect((await amend(below(10, 1))).body.message.detail).toBe("A facility can't run longer than the one above it.");
  // The limit holds at deeper levels of a new application as well: 5,000,000 is asked for below a
  // facility of 900,000.
  const anew = { facilityDescription: "Season", facilityDetailsList: [{ ...below(9, 1), facilityDetailsList: [below(50, 1)] }] };
  expect((await send("maker", "POST ext/v1/credit-facility/applications", { facilityDetailsModel: anew })).status).toBe(400);
  expect((await amend(below(10, 0))).status).toBe(202);
  // The request must carry the 1,000,000 of the facility below, not the 4,000,000 of the one
  // above.
  expect(transactions[0]).toMatchObject({ amount: { amount: 1_000_000 } });
});

test("the form refuses a facility that outlasts the one above it, and a new one below it starts in the same currency", async () => {
  await open("choose-facility-option", { as: "founder" });
  await choose("Choose Facility", "PACKFX_1");
  await press("Proceed");
  await enter("How much facility amount do you need?", "8000");
  await enter("Months", "6");
  await enter("What is the purpose of this fund?", "Exports");
  await press("Next");
  expect(await screen.findByText(/can't be larger or run longer than the facility above it/)).toBeVisible();
  await press("Add Sub Facility");
  // The last currency field belongs to the facility that has just been added.
  expect(screen.getAllByRole("combobox", { name: "Currency" }).at(-1)).toHaveDisplayValue(/USD/);
});

test("a linked company's facility is amended for that company", async () => {
  // Gives the company access to loan accounts that belong to the dye works. It is granted once
  // without a user and once for the founder.
  const linked = {
    partyId: parties.company.id.value,
    ownerId: parties.dyeWorks.id.value,
    entries: [{ accountType: "LON" as const, accessStatus: true, accountExclusionDTOs: [] }],
  };
  grants.push(linked, { ...linked, user: users.find(({ userName }) => userName === "founder")! });
  const amendment = {
    facilityId: "MACHINES_1",
    facilityAmount: inr(3_500_000),
    tenure: { years: null, months: null },
    purpose: "Looms",
    instructions: "",
  };
  const facilityDetailsModel = { facilityDescription: "Machinery", facilityDetailsList: [], amendment };
  expect((await send("founder", "POST ext/v1/credit-facility/amendments", { facilityDetailsModel })).status).toBe(201);
  // The application must be filed under the dye works, which own the facility, and not under the
  // company of the user who sent it.
  expect(applications.at(-1)).toMatchObject({ type: "AMEND_FACILITY", partyId: parties.dyeWorks.id });
  // Takes the founder's application out again, so that it doesn't stand in the way when the maker
  // sends the same amendment.
  applications.pop();

  // The approver can read the request, although they have no access to this company's accounts.
  grants.push({ ...linked, user: users.find(({ userName }) => userName === "maker")! });
  expect((await send("maker", "POST ext/v1/credit-facility/amendments", { facilityDetailsModel })).status).toBe(202);
  await openNewestRequest();
  expect(await screen.findByText("Kaveri Dye Works")).toBeVisible();
  // The amendment asks for 35,00,000. The 30,00,000 expected here therefore doesn't come from the
  // amount in the request.
  expect(screen.getByText("₹ 30,00,000.00")).toBeVisible();
});
