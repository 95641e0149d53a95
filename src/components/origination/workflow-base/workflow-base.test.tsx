/*
 * Takes one product's flow from a change of order to the application form that follows it. A maker
 * builds a custom flow by moving steps, an approver accepts it, a second request activates it and
 * is approved in turn, and then an application is opened to compare its sections. The stages
 * depend on one another, because the later ones read what the earlier ones left in the sandbox's
 * data.
 */
import { workflowsOf } from "@sandbox/origination/data/workflows";
import { cleanup, fireEvent, screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, menu, open, openNewestRequest, press } from "@/test/open";

const rows = async () => within(await screen.findByRole("list", { name: "Custom Flow" })).getAllByRole("listitem");
/**
 * A row's text can begin with its number, so leading digits are cut off: "2Employment Information"
 * becomes "Employment Information".
 */
const order = async () => (await rows()).map((row) => row.textContent!.replace(/^\d+/, ""));
const find = async (name: string) => (await rows()).find((row) => row.textContent!.endsWith(name))!;

/**
 * The rows are looked up again for each event, so that an event doesn't go to an element that a
 * render has replaced.
 */
async function drag(name: string, onto: string) {
  fireEvent.dragStart(await find(name));
  fireEvent.dragOver(await find(onto));
  fireEvent.drop(await find(onto));
}

async function openProduct(as: string) {
  cleanup();
  await open("workflow-base", { as });
  await choose("Product Class", "Savings");
  await choose("Product", "Savings Account");
}

test("applications follow the order that staff have set and an approver has approved", async () => {
  await openProduct("adminmaker");
  await press("Create Custom Flow");
  await drag("Features", "Contact Information");
  expect(await screen.findByText("Workflow step movement to desired point is not permitted.")).toBeVisible();
  await press("Ok");
  await drag("Employment Information", "Proof of Identity");
  await press("Move Fund Your Account up");
  expect(await order()).toEqual([
    "Primary Information",
    "Employment Information",
    "Proof of Identity",
    "Contact Information",
    "Fund Your Account",
    "Features",
    "Upload Documents",
    "Review",
  ]);
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  const [sent] = bank.sent("POST workflows") as { body: { steps: { steps: { id: string; sequenceId: number }[] }[] } }[];
  // Only the five movable steps are in the body, numbered from 1. Employment Information is
  // therefore 1 here, although it is the second row on the screen, after the fixed Primary
  // Information.
  expect(sent!.body.steps[0]!.steps.map(({ id, sequenceId }) => `${sequenceId} ${id}`)).toEqual([
    "1 EMPINF",
    "2 IDINF",
    "3 CONINF",
    "4 account-funding",
    "5 account-holder",
  ]);

  await openNewestRequest("adminapprover");
  // Row 0 is the fixed first step, so index 1 is the first step that could be moved.
  expect((await order())[1]).toBe("Employment Information");
  expect(within(await screen.findByRole("list", { name: "Default Flow" })).getAllByRole("listitem")[1]).toHaveTextContent(
    "Proof of Identity",
  );
  await press("Approve");
  // Reads the stored flows at each call, so that waitFor can see the change. The default flow
  // comes first: approving the new flow leaves it inactive, and only the activation below swaps
  // the two values.
  const active = () => workflowsOf("CASA", "SAVINGS").map(({ activeStatus }) => activeStatus);
  await waitFor(() => expect(active()).toEqual([true, false]));

  await openProduct("adminmaker");
  await menu("Custom", "Activate Flow");
  await press("Yes");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  expect((await order())[1]).toBe("Employment Information");
  await press("Approve");
  await waitFor(() => expect(active()).toEqual([false, true]));

  cleanup();
  await open("product-base", {
    params: { sessionStorageData: { productCode: "PGSAV1", productClassName: "CASA", productType: "SAVINGS" } },
  });
  await press("Start your Application");
  await screen.findByRole("group", { name: "First Name" });
  const sections = screen.getAllByRole("button", { expanded: false }).map((button) => button.textContent);
  expect(sections.indexOf("Employment Information")).toBeLessThan(sections.indexOf("Proof of Identity"));
});
