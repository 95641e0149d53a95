/*
 * Tests both relationship pages through the user interface, from the edit to the confirmation. The
 * matrix tests send a change as `adminmaker` and approve it as `adminapprover`, so they cover the
 * stored request as well as the form. The mapping test checks the rule against duplicate codes and
 * what is sent to the bank.
 */
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { enter, open, openNewestRequest, openTab, press, rowOf, tick } from "@/test/open";

test("an approver sees which transaction guardians can no longer use, and the matrix by account type", async () => {
  await open("relationship-matrix-base", { as: "adminmaker" });
  await openTab("Deposits");
  await press("Edit");
  // The box is ticked at first, so this click takes the permission away.
  await tick("Close Term Deposit: Guardian");
  await press("Save");
  // The review must open with the tab that was in view in the form, not with the first one.
  await screen.findByRole("tab", { name: "Deposits", selected: true });
  await press("Confirm");
  await screen.findByText("Pending for Approval");

  await openNewestRequest("adminapprover");
  expect((await screen.findByText("Close Term Deposit: Guardian")).closest("del")).toBeVisible();
  await openTab("Deposits");
  // There are five words for four relationships, because the changed cell shows both its old value
  // and its new one: "Yes No" for Guardian.
  expect(await rowOf("Close Term Deposit Yes Yes Yes No Yes")).toBeVisible();
  expect(document.querySelectorAll("del"), "the change is shown above the tabs and in the open one").toHaveLength(2);
  await press("Approve");
  await screen.findByRole("heading", { name: /Confirmation/ });
});

test("a transaction can be forbidden for all relationships, and others can still be changed afterwards", async () => {
  const untick = async (name: RegExp) => {
    await press("Edit");
    await openTab("Deposits");
    // The boxes are clicked one after the other, so each click works on the list that the one
    // before it left.
    for (const box of await screen.findAllByRole("checkbox", { name })) await userEvent.click(box);
    await press("Save");
    await press("Confirm");
  };
  await open("relationship-matrix-base", { as: "adminmaker" });
  await untick(/^Close Term Deposit:/);
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  await openTab("Deposits");
  // Each cell must read "Yes No". This covers a request whose list of relationships is empty.
  expect(await rowOf(/^Close Term Deposit( Yes No)+$/)).toBeVisible();
  await press("Approve");
  await screen.findByRole("heading", { name: /Confirmation/ });
  // Removes the first page, so that the queries below find only the one opened next.
  cleanup();
  await open("relationship-matrix-base", { as: "adminapprover" });
  expect((await screen.findAllByRole("tab"))[0], "the first account type is shown when the page is opened again").toHaveAttribute(
    "aria-selected",
    "true",
  );
  await untick(/: Guardian$/);
  await screen.findByRole("heading", { name: /Confirmation/ });
});

test("two relationships can't have the same host code", async () => {
  await open("relationship-mapping-base", { as: "adminapprover" });
  await press("Edit");
  // "SOW" has a valid form, so the error can only come from the rule against duplicates.
  await enter("Guardian (GUA)", "SOW");
  await press("Save");
  expect((await screen.findAllByText("Enter a valid host relationship code"))[0]).toBeVisible();
  await enter("Guardian (GUA)", "GRD");
  await press("Save");
  await press("Confirm");
  await screen.findByRole("heading", { name: /Confirmation/ });
  // An empty object matches any relationship, but the length of the list counts: four are sent,
  // and Guardian is the third.
  expect(bank.sent("PUT relationships")).toMatchObject([{ relationships: [{}, {}, { code: "GUA", hostCode: "GRD" }, {}] }]);
});
