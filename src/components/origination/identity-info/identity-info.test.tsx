/*
 * Runs the identity step against a test bank, once for a visitor and once for a retail customer.
 * The visitor's run goes through refused entries first, then one accepted submission, and ends
 * with the request that the bank got. Its steps build on each other, as every entry stays in the
 * form for the next check.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, press } from "@/test/open";
import { openStep } from "@/test/open-step";

const submit = "Submit Identity Information";

test("a visitor enters an identity document, whose labels, places of issue and dates depend on its type", async () => {
  const { application, step, done } = await openStep("identity-info");
  await press(submit);
  expect(screen.getByText("Please enter a valid social security number")).toBeVisible();
  // The separator isn't part of the value: "123-45" becomes "12345". An incomplete number is still
  // readable after the field loses focus.
  await enter("Social Security Number", "123-45");
  await userEvent.tab();
  expect(screen.getByRole("textbox", { name: "Social Security Number" })).toHaveValue("12345");
  await enter("Social Security Number", "123456789");
  await choose("Type of Identification", /^Driver's License/);
  await enter("ID Number", "D-4711");
  await choose("State of Issue", "Kerala");
  await choose("Type of Identification", /^Canadian/);
  // Another type discards the number: D-4711 belonged to the licence.
  expect(screen.getByRole("textbox", { name: "ID Number" })).toHaveValue("");
  await choose("State of Issue", "Ontario");
  await choose("Type of Identification", "Consular");
  await waitFor(() => expect(screen.queryByRole("combobox", { name: "State of Issue" })).toBeNull());
  await choose("Type of Identification", "PAN Card");
  expect(screen.queryByText(/^(Date of Issue|Expiration Date)/)).toBeNull(); // a PAN card has no dates
  await choose("Type of Identification", "Passport");
  await choose("Country of Issue", "Singapore");
  await enter("Passport Number", "P4711");
  // Dates are relative to the current year, so the limits are still crossed or met in later years.
  const year = new Date().getFullYear();
  await enter("Date of Issue", `01/02/${year + 1}`);
  await enter("Expiration Date", `01/01/${year - 1}`);
  await press(submit);
  expect(screen.getByText(/^Issue date cannot be greater than /)).toBeVisible();
  await enter("Date of Issue", "01/02/2020");
  // The expiry date from last year is still in the form, so its own error remains once the date of
  // issue is right.
  expect(screen.getByText(/^Enter date between /)).toBeVisible();
  await enter("Expiration Date", `31/12/${year + 21}`);
  await press(submit);
  expect(screen.getByText(/^Expiration date cannot be greater than /)).toBeVisible();
  expect(done).not.toHaveBeenCalled();
  await enter("Expiration Date", `31/12/${year + 5}`);
  await press(submit);
  await waitFor(() => expect(done).toHaveBeenCalled());

  // After saving, the field hides all digits, while the review shows the last four.
  expect(screen.getByRole("textbox", { name: "Social Security Number" })).toHaveValue("xxx-xx-xxxx");
  const review = within(screen.getByRole("region", { name: "Review" }));
  for (const text of ["xxx-xx-6789", "Passport", "Singapore"]) expect(review.getByText(text)).toBeVisible();
  // Dates are typed day first: 01/02/2020 is sent as 2020-02-01. `toEqual` ignores undefined
  // members, so an entry's `identificationId` may be undefined but not set.
  expect(bank.sent(`POST submissions/${application.submissionId}/applicants/${step.about.applicantId}/identifications`)).toEqual([
    {
      identificationDTOs: [
        { type: "SSN", id: "123456789" },
        { type: "PAS", id: "P4711", placeOfIssue: "SG", issueDate: "2020-02-01", expiryDate: `${year + 5}-12-31` },
      ],
    },
  ]);
});

test("a customer can only read the identity details that the bank has", async () => {
  const { application, step, done } = await openStep("identity-info", { as: "retail" });
  expect((await screen.findAllByText("xxx-xx-0412"))[0]).toBeVisible();
  expect(screen.queryByRole("textbox")).toBeNull();
  await press(submit);
  await waitFor(() => expect(done).toHaveBeenCalled());
  // Checked only after `done` was called, as an empty list would prove nothing before that.
  expect(bank.sent(`POST submissions/${application.submissionId}/applicants/${step.about.applicantId}/identifications`)).toEqual([]);
});
