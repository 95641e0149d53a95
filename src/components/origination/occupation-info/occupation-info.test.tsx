/*
 * Runs the occupation step against a simulated bank, from typing into the fields to the requests
 * that are sent. The first test starts without employments and checks the three-year rule and the
 * IDs; the second starts with a customer's stored employment and checks deletion. Both are long
 * sequences in which later expectations count the rows and requests of earlier steps, so an added
 * row or save shifts the indexes below.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { bank, tell } from "@/test/bank";
import { agree, choose, enter, press } from "@/test/open";
import { openStep } from "@/test/open-step";

/**
 * Rows have buttons with the same names, so the search is limited to one list item. `at` counts
 * from 0 in the order shown.
 */
const inRow = async (at: number, button: string) =>
  userEvent.click(within(screen.getAllByRole("listitem")[at]!).getByRole("button", { name: button }));

test("the employments have to cover the last three years, and keep the IDs that the bank gives them", async () => {
  const { application, step, done } = await openStep("occupation-info");
  const address = `submissions/${application.submissionId}/applicants/${step.about.applicantId}/employments`;
  tell(`POST ${address}`, ({ status }) => ({ status })); // the IDs are then read from the list
  await choose("Employment Type", "Others");
  // The type "Others" asks for neither an address nor a status. `queryByRole` returns null for a
  // missing field, where `getByRole` would throw.
  expect(screen.queryByRole("textbox", { name: "Address Line 1" })).toBeNull();
  expect(screen.queryByRole("combobox", { name: "Employment Status" })).toBeNull();
  await choose("Employment Type", "Full Time");
  await choose("Employment Status", "Permanent");
  // "Others" opens a text field for the name. The typed text itself is then sent as
  // `employerName`, as the first request below shows.
  await choose("Employer Name", "Others");
  await enter("Company or Employer Name", "Deccan Tools");
  // A start date in the future is refused on "Done", and the row stays open, so the next entry
  // corrects the same field.
  await enter("Start Date", "01/01/2199");
  await press("Done");
  expect(await screen.findByText(/^Employment start date cannot be greater than/)).toBeVisible();
  const recent = dayFromToday(-40);
  // The field takes day/month/year, while `recent` is year-month-day: "2024-03-05" would be typed
  // as "05/03/2024". The request has to contain `recent` unchanged again.
  await enter("Start Date", recent.split("-").reverse().join("/"));
  await choose("Country", "India");
  await choose("State", "Karnataka");
  await enter("City", "Bengaluru");
  await enter("Zip Code", "560001");
  await enter("Address Line 1", "4 Mill Road");
  await press("Done");
  await press("Continue");
  // A job that began 40 days ago is too short. The list has nevertheless been sent, which is why
  // there are two requests in the end, but the step doesn't finish.
  expect(await screen.findByText("Please specify details of your employment for the last 3 years.")).toBeVisible();
  expect(done).not.toHaveBeenCalled();

  await press("Add another Employment");
  await choose("Employment Type", "Others"); // the employer is optional for this type
  await enter("Designation", "Reader");
  await enter("Start Date", "01/07/2012");
  await enter("End Date", "30/06/2016");
  await press("Done");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // The first body is from the attempt that was held back, the second from the one that finished
  // the step.
  const [first, second] = bank.sent(`POST ${address}`) as { employmentDTOs: { id?: string }[] }[];
  expect(first!.employmentDTOs).toMatchObject([
    {
      type: "F",
      status: "PER",
      employerName: "Deccan Tools",
      employerAddress: { country: "IN", state: "KA", city: "Bengaluru", postalCode: "560001", line1: "4 Mill Road" },
      startDate: recent,
      primary: true,
      profileStatus: "CURRENT",
    },
  ]);
  // The job that is already stored has to carry its ID in the second request, and the added one is
  // sent without an employer name.
  expect(second!.employmentDTOs).toMatchObject([
    { id: expect.any(String), profileStatus: "CURRENT" },
    {
      type: "OTHERS",
      employerName: "",
      designation: "Reader",
      startDate: "2012-07-01",
      endDate: "2016-06-30",
      primary: false,
      profileStatus: "PREVIOUS",
    },
  ]);
  expect(within(screen.getByRole("region", { name: "Review" })).getByText("Deccan Tools")).toBeVisible();
});

// Row 0 is the stored employment throughout the first part. The two added ones, one ended and one
// ongoing, are there to show which of them moves up.
test("a customer's employment is already filled in, and after it's deleted, the next one becomes the primary one", async () => {
  const { application, step, done } = await openStep("occupation-info", { as: "retail" });
  const address = `submissions/${application.submissionId}/applicants/${step.about.applicantId}/employments`;
  expect(await screen.findByText(/Full Time, Sample Textiles Ltd/)).toBeVisible();
  await press("Edit");
  expect(await screen.findByRole("textbox", { name: "Designation" })).toHaveValue("Manager");
  await choose("Employer Name", "Others");
  expect(screen.getByRole("textbox", { name: "Designation" }), "the designation belonged to the other employer").toHaveValue("");
  expect(screen.getByRole("textbox", { name: "Address Line 1" })).toHaveValue("");
  // Gives up the edit, so that the changed employer isn't part of what follows.
  await inRow(0, "Cancel");
  await press("Add another Employment");
  await choose("Employment Type", "Others");
  await enter("Start Date", "01/07/2010");
  await enter("End Date", "01/05/2014");
  await press("Done");
  await press("Add another Employment");
  await choose("Employment Type", "Others");
  await enter("Start Date", "01/09/2020");
  await press("Done");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());

  // Makes the deletion of the stored employment fail once, which the loop below relies on.
  bank.fail(`DELETE ${address}/0004121`);
  await inRow(0, "Delete");
  expect(await screen.findByText(/^Deleting this employment also deletes its income, expenses, assets and debts/)).toBeVisible();
  // Declining the question must not send anything to the bank.
  await press("No");
  expect(bank.calls.filter((call) => call.address.startsWith("DELETE"))).toEqual([]);
  // There are three rows. The first confirmed deletion meets the failure, so three are left; the
  // second succeeds and leaves two.
  for (const left of [3, 2]) {
    await inRow(0, "Delete");
    await agree("Delete");
    await waitFor(() => expect(screen.getAllByRole("listitem")).toHaveLength(left));
  }
  // The ongoing job now comes first and is the primary one, although it was added after the ended
  // one.
  const [lasting, past] = screen.getAllByRole("listitem");
  expect(lasting).toHaveTextContent("Primary EmploymentOthers, 01 Sep 2020");
  expect(past).toHaveTextContent("Previous EmploymentOthers, 01 Jul 2010 – 01 May 2014");
  await inRow(0, "Delete");
  // `getByRole` throws while there are two rows, so this waits until one is left. No question is
  // answered this time, and even a past job becomes primary when it's the last.
  await waitFor(() => expect(screen.getByRole("listitem")).toHaveTextContent("Primary EmploymentOthers, 01 Jul 2010"));
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledTimes(2));
  // Index 1 is the second save. Index 0 was sent before the deletions.
  expect(bank.sent(`POST ${address}`)[1]).toMatchObject({
    employmentDTOs: [{ type: "OTHERS", startDate: "2010-07-01", primary: true, profileStatus: "CURRENT" }],
  });
});
