/*
 * Renders the confirm screen with made-up bank responses and checks the status, message, rows and
 * buttons that follow from them. The tests build a response with `answer`, often with the records
 * from `processed` or `approved`, and hand it to `open`, either directly or through
 * `confirmParams`. `open` sets the user segment in the shared configuration and returns a way to
 * read rows and to unmount. Tests that open several screens unmount one before the next, since the
 * queries search the whole page. The later tests press next steps and check what the dashboard or
 * the bank is asked for.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, expect, test, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { type Answer, FailedCall } from "@/base-models/request";
import bankConfirmScreen from "@/extensions/components/api/confirm-screen/confirm-screen.screen";
import { Component, provide, setAuthorised } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { UserSegment } from "@/records/users";
import { bank, signIn } from "@/test/bank";
import { show } from "@/test/show";
import { Compared } from "../display/compared";
import { RowSections } from "../display/row-sections";
import { confirmParams } from "./confirm-params";
import confirmScreen from "./confirm-screen.screen";
import { type ConfirmScreenParams, initiated } from "./confirmation";
import { filed } from "./filed";
import { greenDeposit, setBeneLimit } from "./follow-ups";
import type { TransactionRecord } from "./transaction-status";

/**
 * The record's members lie at the top of the response, beside the two functions. The default
 * `referenceNumber` is therefore not under `status`, and the screen shows no reference number for
 * it: `answer(201)` has just the Status row.
 */
const answer = (status: number, record: TransactionRecord & Record<string, unknown> = { referenceNumber: "1" }): Answer => ({
  ...record,
  getResponseStatus: () => status,
  getResponseHeader: () => null,
});
/**
 * What "F" means depends on the step: at "approval" it is the approver's refusal ("Rejected"), at
 * "exec" the host's ("Rejected by Host"). There is an error entry even without a message, so an
 * empty `errorMessage` mustn't count as a failure: `processed("S")` is still "Completed".
 */
const processed = (status: string, currentStep = "approval", errorMessage = "") => ({
  transactionAction: { transactionDTO: { processingDetails: { status, currentStep }, errors: [{ errorMessage }] } },
});

/**
 * The other form of an approval, with `approvalDetails` in place of `processingDetails`. Here the
 * list of errors is empty unless some are given, and an error outweighs the status: "APPROVED"
 * with "Insufficient balance" ends as "Rejected by Host".
 */
const approved = (status: string, ...errors: { errorMessage: string }[]) => ({
  transactionAction: { transactionDTO: { approvalDetails: { status }, errors } },
});

// Both screens have the same name and differ in their layer, which `open` selects with `family`.
provide("confirm-screen", "base", confirmScreen);
provide("confirm-screen", "bank", bankConfirmScreen);

function open(
  params: ConfirmScreenParams,
  segment: UserSegment = "RETAIL",
  dashboard: Partial<DashboardContext> = {},
  layer: "base" | "bank" = "base",
) {
  // Must be set before rendering, as the wording depends on the segment.
  configuration.userSegment = segment;
  const { unmount } = show(<Component name="confirm-screen" family={layer} params={params} />, dashboard);
  // Reads the element that follows the label, which holds the row's value. The result is undefined
  // if there is no such label, so tests can also expect a row to be absent.
  return { unmount, row: (label: string) => screen.queryByText(label)?.nextElementSibling?.textContent };
}

// The configuration outlives a test, so a segment left there would change the texts of the next
// one.
afterEach(() => {
  configuration.userSegment = "";
});

test("the status depends on the response, and the message on the status and the user", async () => {
  // The HTTP status alone doesn't decide. A 200 can be completed, approved, rejected or unknown,
  // depending on the record: with the code "504" in its body it is "Unknown", just like a call
  // that failed with 500, since the transfer may have gone through. A call that failed with 400 is
  // a plain refusal. An undefined status means that the row is missing, as for "Q", which has no
  // status text but still gets a message.
  const cases: [answer: ConfirmScreenParams["transactionResponse"], UserSegment, status: string | undefined, message: string][] = [
    [answer(201), "RETAIL", "Completed", "Transaction Completed Successfully."],
    [answer(200), "CORP", "Completed", "Transfer submitted successfully."],
    [answer(202), "RETAIL", "Pending for Approval", "Transfer submitted successfully."],
    [answer(202), "ADMIN", "Pending for Approval", "Maintenance submitted for approval."],
    [answer(204), "CORPADMIN", "Rejected by Host", "Maintenance rejected."],
    [answer(200, { paramForRU: "HOST_ERROR_1", ...processed("S") }), "RETAIL", "Rejected by Host", "Transfer rejected."],
    [answer(200, { refLinks: [{ rel: "FAILURE" }] }), "RETAIL", "Rejected by Host", "Transfer rejected."],
    [answer(200, processed("S")), "RETAIL", "Completed", "Transaction Completed Successfully."],
    [answer(200, processed("S")), "CORP", "Completed", "You have successfully approved the request."],
    [answer(200, processed("P")), "CORP", "Approved", "You have successfully approved the request. It is pending for further approval."],
    [answer(200, processed("F")), "CORP", "Rejected", "You have rejected the request."],
    [answer(200, processed("F", "exec")), "CORP", "Rejected by Host", "Transfer rejected."],
    [answer(200, approved("APPROVED")), "CORP", "Completed", "You have successfully approved the request."],
    [answer(200, approved("APPROVED", { errorMessage: "Insufficient balance" })), "CORP", "Rejected by Host", "Transfer rejected."],
    [answer(200, approved("REJECTED")), "CORP", "Rejected", "You have rejected the request."],
    [answer(200, processed("Q")), "CORP", undefined, "Transfer submitted successfully."],
    [answer(200, { status: { result: "FAILURE", referenceNumber: "1" } }), "RETAIL", "Rejected by Host", "Transfer rejected."],
    [new FailedCall(400), "RETAIL", "Rejected by Host", "Transfer rejected."],
    [new FailedCall(500), "RETAIL", "Unknown", "Transfer may have gone through. Please check before you try again."],
    [
      answer(200, { code: "504", message: "Timeout" } as unknown as TransactionRecord & Record<string, unknown>),
      "CORP",
      "Unknown",
      "Transfer may have gone through. Please check before you try again.",
    ],
  ];
  for (const [transactionResponse, segment, status, message] of cases) {
    const { unmount, row } = open({ transactionResponse, transactionName: "Transfer" }, segment);
    // `getByText` throws if the message isn't in the status region, so that lookup is the real
    // check of the message. The comparison itself matters for the Status row.
    expect([row("Status"), within(screen.getByRole("status")).getByText(message).textContent]).toEqual([status, message]);
    unmount();
  }
});

test("the confirm screen shows the reference numbers, the host's reason as plain text, and the flow's rows", async () => {
  // The reference number is read from `status`, the host's number from `externalReferenceId` and
  // the reason from the first error. The reason contains markup, which must be gone from the text
  // shown.
  const record = { status: { referenceNumber: "R-1" }, externalReferenceId: "H-2", ...processed("F", "exec", "Limit <b>exceeded</b>") };
  const { row } = open({
    transactionResponse: answer(200, record),
    serviceNo: "S-3",
    confirmScreenDetails: [{ label: "Payee", value: "Ravi" }, { label: "Remarks", value: "" }, { heading: "Not reached" }],
  });
  const labels = ["Reference Number", "Host Reference Number", "Service Request Number", "Reason", "Payee"];
  expect(labels.map(row)).toEqual(["R-1", "H-2", "S-3", "Limit exceeded", "Ravi"]);
  // A row with an empty value is left out, and so is a heading without rows below it.
  expect(screen.queryByText("Remarks")).toBeNull();
  expect(screen.queryByText("Not reached")).toBeNull();
});

test("a flow's own texts replace the usual ones, with their placeholders filled in", async () => {
  const sent = {
    transactionName: "Payee",
    successMessage: { INITIATED: "{txnName} sent. See {referenceNo}." },
    // Receives the status by its key, not by its text: a 202 arrives here as "INITIATED".
    statusMessages: ({ status }: { status?: string }) => `On its way (${status})`,
  };
  const { row, unmount } = open({ transactionResponse: answer(202, { status: { referenceNumber: "R-1" } }), ...sent });
  expect(screen.getByText("Payee sent. See R-1.")).toBeVisible();
  expect(row("Status")).toBe("On its way (INITIATED)");
  unmount();
  // Without a reference number, the sentence with the placeholder disappears as a whole: "Payee
  // sent. See R-1." becomes "Payee sent." and not "Payee sent. See .".
  const numberless = open({ transactionResponse: answer(202), ...sent });
  expect(screen.getByText("Payee sent.")).toBeVisible();
  numberless.unmount();
  // The flow has a text for AUTO_AUTH only, but a 202 is INITIATED, so the usual message is shown.
  open({ transactionResponse: answer(202), transactionName: "Payee", successMessage: { AUTO_AUTH: "Added" } });
  expect(screen.getByText("Payee submitted successfully.")).toBeVisible();
});

test("the amount is above the next steps and the other rows are below; a pending request offers follow-ups, but no receipt", () => {
  const rows = [
    { label: "From", value: "4121" },
    { label: "Amount", value: inr(2000) },
  ];
  const payment: Parameters<typeof confirmParams>[1] = {
    transactionName: "Payment",
    messages: initiated("On its way"),
    // As this is a function and `atEachStatus` isn't set, `confirmParams` calls it only for a
    // completed transaction. At 202 there is thus no Receipt, whereas `followUps` are added at
    // either status, after the flow's own actions.
    confirmation: () => ({ actions: [{ label: "Receipt", onClick() {} }] }),
    followUps: [{ label: "Pay Again", onClick() {} }],
  };
  for (const [status, ways] of [
    [201, ["Receipt", "Pay Again"]],
    [202, ["Pay Again"]],
  ] as const) {
    const { unmount } = open(confirmParams(answer(status), payment, rows));
    expect(screen.getByText("On its way")).toBeVisible();
    // The first button leads home and marks where the next steps begin. The positions of the rows
    // are measured against it.
    const [home, ...others] = screen.getAllByRole("button");
    expect(others.slice(0, -1).map((button) => button.textContent)).toEqual(ways); // the last one prints
    // The position is a bit mask, so this gives DOCUMENT_POSITION_FOLLOWING if the button comes
    // after the label, and 0 if it comes before.
    const isBefore = (label: string) => screen.getByText(label).compareDocumentPosition(home!) & Node.DOCUMENT_POSITION_FOLLOWING;
    expect([isBefore("Amount"), isBefore("From")]).toEqual([Node.DOCUMENT_POSITION_FOLLOWING, 0]);
    unmount();
  }
});

test("numbers from the bank are above the next steps, but a status alone is below, with the other rows", () => {
  const [sent, number] = [
    { label: "Card", value: "4121" },
    { label: "RRN", value: "77", result: true },
  ];
  // A row marked `result` takes the Status row up with it, while the row that was entered stays
  // below. With the card alone, nothing is above. Without any rows, the Status is above, as there
  // is nothing below that it could join.
  const cases: [rows: ConfirmScreenParams["confirmScreenDetails"], above: string[]][] = [
    [
      [sent, number],
      ["Status", "RRN"],
    ],
    [[sent], []],
    [[], ["Status"]],
  ];
  for (const [confirmScreenDetails, above] of cases) {
    const { unmount } = open({ transactionResponse: answer(201), confirmScreenDetails });
    const next = screen.getByRole("heading", { name: "What would you like to do next?" });
    const labels = screen.getAllByRole("term");
    // The extra one is the Status row, which is there in each of these cases.
    expect(labels).toHaveLength(1 + confirmScreenDetails!.length);
    const isAbove = (label: Element) => label.compareDocumentPosition(next) & Node.DOCUMENT_POSITION_FOLLOWING;
    expect(labels.filter(isAbove).map((label) => label.textContent)).toEqual(above);
    unmount();
  }
});

test("a request that the bank still has to carry out isn't shown as completed, and shows old and new values", () => {
  // `Card` is marked as a result, so `toBeDone` removes it as long as the request is pending.
  const rows = (lock: string) => [
    { label: "Lock", value: lock },
    { label: "Card", value: lock, result: true },
  ];
  const more = (gate: string) => <RowSections rows={[{ label: "Gate", value: gate }]} />;
  const details = <Compared before={more("Shut")}>{more("Open")}</Compared>;
  // The second case is the subtle one: the bank answered 201, but the service number makes the
  // request pending, so it is treated like a 202. The lock then reads "Shut Open", the old value
  // followed by the new one, and there is no card. In the first case the rows stay as they are:
  // "Open" for both.
  const cases: [httpStatus: number, serviceNo: string | undefined, outcome: string, status: string, lock: string, card?: string][] = [
    [201, undefined, "done", "Completed", "Open", "Open"],
    [201, "S-1", "pending", "Under Progress", "Shut Open"],
    [202, undefined, "pending", "Pending for Approval", "Shut Open"],
  ];
  for (const [httpStatus, serviceNo, outcome, status, lock, card] of cases) {
    const { unmount, row } = open(
      confirmParams(answer(httpStatus), { transactionName: "Unlock", confirmation: filed(serviceNo) }, rows("Open"), rows("Shut"), details),
    );
    expect(screen.getByRole("status")).toHaveAttribute("data-outcome", outcome);
    // The gate comes from `details`, not from the rows, but must follow the same rule, so it is
    // compared with the lock's text.
    expect(["Status", "Lock", "Card", "Gate"].map(row)).toEqual([status, lock, card, lock]);
    unmount();
  }
});

test("a next step opens an account in the accounts area, if the user has that", async () => {
  // The arguments expected if a component opens as a tab of the accounts area. Without the area,
  // the component's own address is expected, such as "family/create-rd".
  const area = (defaultTab: string, more = {}) => [
    "manage-accounts",
    { defaultTab, applicationType: "family", moduleURL: "address", ...more },
  ];
  // Which components open in the area depends on the segment and the layer: for a retail user,
  // "create-rd" opens by itself in the base layer but in the area in the bank's. The last case
  // passes data, so the fourth argument of `openTransaction` is false. The component then opens by
  // itself with that data, although it has a place in the area.
  const cases: [UserSegment, component: string, opened: unknown[], layer?: "bank", data?: object][] = [
    ["RETAIL", "td-details", area("td-details", { isSuccess: true })],
    ["RETAIL", "create-rd", ["family/create-rd"]],
    ["CORP", "rd-details", area("rd-details")],
    ["CORP", "td-details", ["family/td-details"]],
    ["ADMIN", "rd-details", ["family/rd-details"]],
    ["RETAIL", "create-rd", area("create-rd", { isSuccess: true }), "bank"],
    ["CORP", "rd-details", area("rd-details"), "bank"],
    ["RETAIL", "td-details", ["family/td-details", { data: { id: 1 } }], "bank", { id: 1 }],
  ];
  for (const [segment, component, opened, layer, data] of cases) {
    const opens = vi.fn();
    // One spy serves both ways of opening, so the test doesn't depend on which of them is used.
    const dashboard = { loadComponent: opens, loadNamed: opens, isConfirmScreenVisited: false };
    const actions = [
      { label: "Go on", onClick: (vm) => vm.openTransaction(component, "family", "address", !data, data) },
    ] satisfies ConfirmScreenParams["actions"];
    const { unmount } = open({ transactionResponse: answer(200), actions }, segment, dashboard, layer);
    expect(dashboard.isConfirmScreenVisited).toBe(true);
    await userEvent.click(screen.getByRole("button", { name: "Go on" }));
    expect(opens).toHaveBeenCalledWith(...opened);
    // The flag is true while the confirm screen is shown. Going on must reset it, before the
    // screen is unmounted.
    expect(dashboard.isConfirmScreenVisited).toBe(false);
    unmount();
  }
});

test.each(["party", "user"])("the certificate for a paperless deposit contains the name of its %s", async (named) => {
  signIn("retail");
  // If the party can't be read, the name has to come from the user instead. It is the same name in
  // both runs.
  if (named === "user") bank.fail("GET me/party");
  const saved: string[] = [];
  // Replaces the click that starts the download and notes the file's name. It needs a `function`,
  // as `this` is the link that was clicked.
  vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(function (this: HTMLAnchorElement) {
    saved.push(this.download);
  });
  const written = vi.spyOn(URL, "createObjectURL");
  open({ transactionResponse: answer(200), actions: [greenDeposit("100130004131")] });
  await userEvent.click(screen.getByRole("button", { name: "Green Certificate Download" }));
  // The file is made after the bank has answered. Until then, there is no blob to read below.
  await waitFor(() => expect(saved).toEqual(["GreenDepositCertificate.pdf"]));
  const certificate = await (written.mock.calls[0]![0] as Blob).text();
  // The deposit's number is sent with "-1" appended: 100130004131 becomes 100130004131-1.
  expect(bank.sent("GET cz/v1/tddetails/greenCertificate?tdAccountNo=100130004131-1")).toHaveLength(1);
  // In a PDF, `(text) Tj` draws a text. It can be found like this because the page's content isn't
  // compressed.
  for (const line of ["Certificate of Appreciation", "Asha Verma"]) expect(certificate).toContain(`(${line}) Tj`);
});

test("the limits of a new payee can be set at once, if the bank offers that", async () => {
  const dashboard = { loadNamed: vi.fn() };
  // The action is created before the permission is given and used for both screens. The permission
  // must therefore be looked up when the screen is shown, not when the action is made.
  const added = { transactionResponse: answer(200), actions: [setBeneLimit({ payeeData: { name: "Ravi" } })] };
  setAuthorised([], []);
  const { unmount } = open(added, "RETAIL", dashboard);
  expect(screen.queryByRole("button", { name: "Set up Beneficiary Limits" })).toBeNull();
  unmount();
  setAuthorised(["payee-view-edit"], []);
  open(added, "RETAIL", dashboard);
  await userEvent.click(screen.getByRole("button", { name: "Set up Beneficiary Limits" }));
  // The action passes on the payee's data as given and adds `fromConfirmScreen`.
  expect(dashboard.loadNamed).toHaveBeenCalledWith("payee-view-edit", { payeeData: { name: "Ravi" }, fromConfirmScreen: true });
});

test("a payment's receipt can be downloaded once it has gone through", async () => {
  signIn("retail");
  const fetching = vi.spyOn(globalThis, "fetch");
  const receipt = () => screen.queryByRole("button", { name: "e-Receipt" });
  const payment = { status: { referenceNumber: "R-1" } };
  // The payment has a reference number here too, so it is the pending status that withholds the
  // receipt.
  const { unmount } = open({ transactionResponse: answer(202, payment), eReceiptRequired: "internal" });
  expect(receipt()).toBeNull();
  unmount();
  open({ transactionResponse: answer(201, payment), eReceiptRequired: "internal" });
  await userEvent.click(receipt()!);
  // The value of `eReceiptRequired` and the reference number are both part of the path: "internal"
  // and "R-1" give `internal/R-1`.
  const address = "/pern/v1/payments/transfers/internal/R-1?media=application/pdf";
  await waitFor(() => expect(fetching.mock.calls.map(([url]) => url)).toContain(address));
});
