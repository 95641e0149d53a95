/*
 * Runs the access screens against a simulated bank, from the choice of a party or user to review,
 * approval and deletion, and checks both what is displayed and what the bank has stored or
 * received. Two of the tests skip the screens and call fetchSetUp and accessRecord directly, to
 * check which values would be sent. The tests rely on the sample data for party 000900 and its
 * user maker.
 */
import { attributeAccess, reached } from "@sandbox/access/data/resource-access";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, send, signIn, tell } from "@/test/bank";
import { choose, enter, open, openNewestRequest, pick, press, rowOf, tick } from "@/test/open";
import { accessRecord, fetchSetUp } from "./set-up";

/**
 * Throws if no access record belongs to that user, so a changed sample is noticed at once.
 */
const user = (userName: string) => attributeAccess.find((one) => one.user?.userName === userName)!.user!;

test("a user can lose a facility and a transaction of another one, and then no longer sees the lost facility's credit line", async () => {
  await open("user-base", { as: "corpadminmaker" });
  await press("maker");
  // The users are searched with an empty name but limited to the party.
  expect(bank.calls.some(({ address }) => address === "GET users?username=&partyId=000900")).toBe(true);
  await choose("Module Name", "Credit Facility");
  await press("Map");
  await press("Edit");
  await tick("Apply Party Level Changes Automatically");
  await tick(/GUARANTEE_1/);
  await press("Next");
  // The user already has access, so the steps are closed and can't be picked by their buttons.
  expect(
    screen.getByRole("button", { name: /Credit Facility Mapping/ }),
    "the previous step, which can't be chosen directly",
  ).toBeDisabled();
  await press("Details of WCAP_1");
  await tick("Amend Facility");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");

  // The change is opened by another user, as it's still pending and has to be approved.
  await openNewestRequest("corpadmin");
  expect(await screen.findByText("Meera Iyer")).toBeVisible();
  expect(await rowOf(/WCAP_1.*2 of 3/)).toBeVisible();
  // The facility that was removed stays listed, with its name and its 3 of 3 transactions struck
  // out.
  const lost = within(screen.getByText("GUARANTEE_1").closest("tr")!);
  for (const text of ["GUARANTEE_1", "3 of 3"]) expect(lost.getByText(text).closest("del")).toBeVisible();
  await press("Approve");
  // Approval takes effect asynchronously, hence the wait. The array must have exactly these two
  // entries: WCAP_1 is without CF_N_AMD, and GUARANTEE_1 is gone.
  await waitFor(() =>
    expect(reached("CF", "000900", user("maker"))).toMatchObject([
      { attributeId: "WCAP_1", taskIds: ["CF_N_NEW", "CF_N_SUB"] },
      { attributeId: "LCREDIT_1", taskIds: ["CF_N_NEW", "CF_N_AMD", "CF_N_SUB"] },
    ]),
  );
  // Asks the bank as the changed user, which shows that the new access also limits other services.
  const lines = await (await bank.browser("maker")("/pern/v1/parties/lineLimit")).json();
  expect(lines.lineLimits.map(({ lineId }: { lineId: string }) => lineId)).toEqual(["WCAP", "LCREDIT"]);
});

test("a user is offered only the transactions that the party has, and those that it has lost aren't sent", async () => {
  signIn("corpadmin");
  // Changes the bank's answer: the first attribute has no list of transactions any more, and the
  // second loses its first one.
  tell("GET users/maker/attributeAccess", ({ attributes: [none, some], ...answer }: { attributes: { taskIds?: string[] }[] }) => ({
    ...answer,
    attributes: [
      { ...none, taskIds: undefined },
      { ...some, taskIds: some!.taskIds!.slice(1) },
    ],
  }));
  const setUp = await fetchSetUp({ partyId: "000900", userId: "maker", module: "CF" });
  expect(setUp.attributes.map(({ tasks }) => tasks.length)).toEqual([0, 2]);
  // The first attribute is still sent, with an empty list, because it remains chosen even though
  // it has no transactions left.
  expect(accessRecord(setUp).attributeInclusionList!.map(({ taskIds }) => taskIds!.length)).toEqual([0, 2]);
});

test("an approver sees which access is to be deleted, though the request contains only its ID", async () => {
  const { id } = attributeAccess.find((one) => one.user?.userName === "maker" && one.module === "CF")!;
  // Status 202 means that the deletion is accepted but not yet carried out, so the access can
  // still be looked up by its ID.
  expect((await send("corpadminmaker", `DELETE users/maker/attributeAccess/${id}`)).status).toBe(202);
  await openNewestRequest("corpadmin");
  expect(await screen.findByText("Credit Facility")).toBeVisible();
  expect(await rowOf(/WCAP_1/)).toBeVisible();
  expect(screen.getByText("Meera Iyer")).toBeVisible();
});

test("a company's access can be set up and deleted, and without it, its users can't have any", async () => {
  await open("party-base", { as: "adminapprover" });
  await enter("Customer ID", "000922");
  await press("Fetch");
  expect(await screen.findByText("No Programs mapped.")).toBeVisible();
  await press("Map");
  await press("Next");
  expect(await screen.findByRole("radiogroup", { name: /New Program Mapping/ })).toHaveAccessibleDescription(/future Programs/);
  await pick("Manual");
  await tick("Map All Programs");
  await press("Next");
  await tick("Map All Transactions to All Programs");
  await press("Save");
  await press("Confirm");
  await screen.findByRole("heading", { name: "Party Resource Access Confirmation" });
  // Mapping all programs includes a single one here, as the compared list must have the same
  // length.
  expect(bank.sent("POST parties/000922/preferences/attributeAccess")).toMatchObject([
    { module: "SCF", futureAttributeAccess: "MANUAL", attributeInclusionList: [{ attributeId: "PRG2001" }] },
  ]);

  // Removes the previous screen from the document, or the queries would also find its elements.
  cleanup();
  await open("party-base", { as: "corpadmin" });
  await press("Map");
  await press("Delete");
  expect(await screen.findByText(/delete Program mapping setup for party 000900 - Sample Textiles Ltd\?/)).toBeVisible();
  await press("Yes");
  await screen.findByRole("heading", { name: /Confirmation/ });

  cleanup();
  await open("user-base", { as: "corpadmin" });
  await press("maker");
  // The message names one module, so the party must still have access to another. Without any, the
  // general message would appear.
  expect(await screen.findByText("Supply Chain Finance not maintained for the Party")).toBeVisible();
});

test("a change contains the bank's IDs of the attributes that were already included", async () => {
  signIn("corpadmin");
  const wanted = await fetchSetUp({ partyId: "000900", module: "SCF" });
  const { attributeId } = wanted.attributes[0]!;
  // The stored inclusion has an ID but no transactions. The record to send must keep the ID 77,
  // while its transactions come from the ticks and not from this empty list.
  wanted.kept = { ...wanted.kept!, attributeInclusionList: [{ attributeId, attributeInclusionId: "77", taskIds: [] }] };
  expect(accessRecord(wanted).attributeInclusionList).toContainEqual({
    attributeId,
    attributeInclusionId: "77",
    taskIds: expect.arrayContaining(["SCFP_M_CPM"]),
  });
});
