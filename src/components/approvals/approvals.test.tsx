import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { open, press } from "@/test/open";

const rowOf = async (text: string | RegExp) => (await screen.findByText(text)).closest("tr")!;

test("an approver finds what waits by its kind, reads it as its maker did, and tells why he rejects it", async () => {
  const dashboard = await open("latest-pending-approvals", { as: "approver" });
  await userEvent.click(await screen.findByRole("radio", { name: "Non Financial" }));
  await userEvent.click(await screen.findByRole("tab", { name: /^Accounts \(/ }));
  const row = await rowOf("Stop/Unblock Cheque");
  expect(dashboard.headerName).toBe("Pending Approvals");
  await userEvent.click(within(row).getByRole("button"));
  expect((await screen.findByText("Cheque Number")).nextSibling).toHaveTextContent("900114");

  await userEvent.type(screen.getByRole("textbox", { name: "Remarks (Optional)" }), "It was found");
  await press("Reject");
  expect(await screen.findByText("Rejected Successfully.")).toBeVisible();
  expect(screen.queryByText("Host Reference Number")).toBeNull();
  await press("Pending Approvals");
  expect(await screen.findByRole("radio", { name: "Non Financial" })).toBeChecked();

  await open("accounts-non-financial", { as: "clerk", params: { view: "created" } });
  await userEvent.click(within(await rowOf("Stop/Unblock Cheque")).getByRole("button"));
  expect(await screen.findByText("It was found")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Approve" })).toBeNull();
});

test("several are decided at once, and who was too late with one is told which", async () => {
  await open("latest-pending-approvals", { as: "approver" });
  await userEvent.click(await screen.findByRole("tab", { name: /^Payments/ }));
  await screen.findByText("Cotton Mills");
  await userEvent.click(screen.getByRole("checkbox", { name: "Select all" }));
  const boxes = (await screen.findAllByRole("checkbox")).length - 1;
  const other = bank.browser("director");
  const { transactionDTOs } = await (await other("/pern/v1/transactions?view=approval&discriminator=PAYMENTS")).json();
  const tokens = await other("/pern/v1/session/nonce", { method: "POST" });
  const [nonce] = JSON.parse(tokens.headers.get("x-nonce")!).nonce;
  const [first] = transactionDTOs;
  await other(`/pern/v1/transactions/${first.transactionId}`, {
    method: "PATCH",
    headers: { "x-nonce": nonce },
    body: JSON.stringify({ action: "REJECT" }),
  });

  await press("Approve");
  expect(await screen.findByRole("dialog", { name: "Payments Transactions Approval" })).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText(`${boxes - 1} Transaction(s) successfully approved, 1 transaction(s) failed`)).toBeVisible();
  expect(screen.getByText(new RegExp(`${first.transactionId}: Divya Shah has decided on this already`))).toBeVisible();
  // The large one waits for a second director now.
  await waitFor(() => expect(screen.queryByRole("tab", { name: /^Payments/ })).toBeNull());
});

test.each([
  ["viewer", "all"],
  ["maker", "created"],
])("the work box of a %s counts %s requests of the last fifteen days", async (as, view) => {
  await open("work-box-maker", { as });
  await userEvent.click(await screen.findByRole("button", { name: /^Payments/ }));
  const asked = new RegExp(`transactions/count\\?countFor=${view}&fromDate=\\d{4}-\\d\\d-\\d\\dT00:00:00&toDate=`);
  expect(bank.calls.filter(({ address }) => asked.test(address))).not.toHaveLength(0);
  expect(await screen.findAllByText("Domestic Transfer")).not.toHaveLength(0);
});
