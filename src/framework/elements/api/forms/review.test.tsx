/*
 * Tests the review as makers and approvers see it. `show` renders it with a dashboard that has
 * just the methods a test needs, and the tests press buttons and check which of these methods were
 * called, and with what. The later tests look at the page itself: whether a table's details are
 * open, and how a changed list is displayed.
 */
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { type Answer, FailedCall } from "@/base-models/request";
import { show } from "@/test/show";
import { differenceRows } from "../display/differences";
import { Table } from "../display/table";
import { Review } from "./review";
import { Approver } from "./stored-review";

const answer = { id: "7", getResponseStatus: () => 201, getResponseHeader: () => null } satisfies Answer<{ id: string }>;
const rows = [{ label: "Name", value: "Ravi" }];
const confirm = () => screen.getByRole("button", { name: "Proceed" });

test("what was reviewed is sent once and leads to the confirm screen", async () => {
  const user = userEvent.setup();
  // This promise never settles, so the form is still busy sending when the second click of the
  // double click arrives.
  const dashboard = { loadComponent: vi.fn(() => new Promise<void>(() => {})), headerName: null };
  const call = vi.fn<() => Promise<typeof answer>>();
  // The first click fails and the double click succeeds, so two calls are expected. A third would
  // mean that the double click had sent the request twice.
  call.mockRejectedValueOnce(new FailedCall(500)).mockResolvedValueOnce(answer);
  show(
    <Review rows={rows} transactionName="Add Payee" onConfirm={call} confirmation={({ id }) => ({ hostReferenceNumber: id })} />,
    dashboard,
  );
  expect(dashboard.headerName).toBe("Add Payee");
  await user.click(confirm());
  expect(dashboard.loadComponent).not.toHaveBeenCalled(); // the user can try again
  await user.dblClick(confirm());
  expect(call).toHaveBeenCalledTimes(2);
  const params = { transactionResponse: answer, transactionName: "Add Payee", confirmScreenDetails: rows, hostReferenceNumber: "7" };
  expect(dashboard.loadComponent).toHaveBeenCalledExactlyOnceWith("confirm-screen", params, undefined);
});

// The second request returns nothing, is refused with 400, or gets no clear answer (status 0). The
// first gives no warning, and the others must be told apart, since after status 0 the request may
// have been carried out.
test.each([
  [async () => undefined, undefined],
  [() => Promise.reject(new FailedCall(400)), "It has failed."],
  [() => Promise.reject(new FailedCall(0)), "It may have been done."],
])("the first request remains valid, with a warning if the second one may have failed: %#", async (second, warning) => {
  // `resumeRequest` has to exist, because the review calls it between the first request and the
  // second.
  const dashboard = { loadComponent: vi.fn(), resumeRequest: vi.fn() };
  const then = { name: "Card", send: second, failed: "It has failed.", unknown: "It may have been done." };
  show(<Review rows={rows} transactionName="Transfer" onConfirm={async () => answer} then={then} />, dashboard);
  await userEvent.click(confirm());
  const [, params] = dashboard.loadComponent.mock.calls[0]!;
  expect([params.transactionResponse, params.warning]).toEqual([answer, warning]);
});

test("the user can go back to the form, or give up", async () => {
  // Neither mock leaves the page, so "Cancel" can still be pressed after "Back".
  const dashboard = { hideDetails: vi.fn(), switchModule: vi.fn() };
  show(<Review rows={rows} transactionName="Add Payee" onConfirm={async () => answer} />, dashboard);
  await userEvent.click(screen.getByRole("button", { name: "Back" }));
  expect(dashboard.hideDetails).toHaveBeenCalled();
  await userEvent.click(screen.getByRole("button", { name: "Cancel" }));
  expect(dashboard.switchModule).toHaveBeenCalledWith(true);
});

test("makers and approvers see all details of a table's rows without a click", async () => {
  const limits = (
    <Table
      label="Limits"
      rows={[{ name: "Transfer" }]}
      columns={[{ key: "name", label: "Name" }]}
      details={({ name }) => `What a ${name} may come to`}
    />
  );
  const reviewed = (
    <Review rows={rows} transactionName="New Limits" onConfirm={async () => answer}>
      {limits}
      <Table label="Days" rows={[{ name: "Monday" }]} columns={[{ key: "name", label: "Name" }]} />
    </Review>
  );
  show(limits);
  const isOpen = () => !!screen.queryByText("What a Transfer may come to");
  expect(isOpen(), "details outside a review").toBe(false);
  // Without this, the next rendering would be added to the page, and the queries would find
  // elements of both.
  cleanup();
  show(reviewed);
  expect(isOpen()).toBe(true);
  expect(screen.getAllByRole("row")).toHaveLength(5); // 2 heads, 2 rows, and the details of one
  await userEvent.click(screen.getByRole("button", { name: "Details of Transfer" }));
  expect(isOpen()).toBe(false);
  cleanup();
  // A value in this context makes `Review` take the approver's branch, where `onConfirm` isn't
  // used.
  show(<Approver value={() => {}}>{reviewed}</Approver>);
  expect(isOpen()).toBe(true);
});

test("if a list has changed, the review shows what was removed and what is new", () => {
  // 9001 is in both lists, 9002 only in the old one and 9003 only in the new one. `before` below
  // lacks the accounts, so 9002 can reach the page only through these rows.
  const changes = differenceRows([{ label: "Accounts", before: ["9001", "9002"], now: ["9001", "9003"] }]);
  show(<Review rows={[...rows, ...changes]} before={rows} transactionName="Access" onConfirm={async () => answer} />);
  expect(screen.getByText("9002").closest("del")).toBeVisible();
  expect(screen.getByText("9003")).toBeVisible();
});
