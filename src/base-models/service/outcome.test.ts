/*
 * Pins down how `outcomeOfReply` sorts responses into made, refused and unknown. Writes come
 * first, with a table for each outcome, then the statuses that decide by themselves, then reads.
 * The `reports` are shared: they must come out as unknown for writes and reads alike.
 */
import { describe, expect, it } from "vitest";
import { answersToChanges } from "@/test/contract";
import { outcomeOfReply } from "./outcome";

const done = { result: "SUCCESSFUL", referenceNumber: "1" };
const error = { code: "PERN_X_900", detail: "Insufficient funds.", type: "ERROR" };
/**
 * Without a type, a reason still refuses a write, provided that the response has no `result` and
 * no sign of success. A read doesn't take it for an error.
 */
const untyped = { code: "PERN_X_900", detail: "Insufficient funds." };

/** Errors that gateways, hosts and others return in the bank's place, with status 200. */
const reports: object[] = [
  { code: "GW-504", message: "Upstream request timeout" },
  { error: "Gateway Timeout" },
  { errors: [{ code: 5, message: "No route to host" }] },
  { fault: { faultstring: "Timed out", detail: { errorcode: "gateway.Timeout" } } },
  { timestamp: "2026-01-02", status: 500, error: "Internal Server Error", path: "/pern/v1/accounts" },
  { type: "about:blank", title: "Unavailable", status: 503, detail: "Try later", instance: "/accounts" },
  { httpCode: "504", httpMessage: "Gateway Timeout", moreInformation: "" },
  { responseCode: "91", responseDesc: "Issuer inoperative" },
  { success: false },
  { status: "FAILED" },
  { status: { code: 504, message: "Gateway Timeout" } },
];

describe("a write", () => {
  // The last cases contain no success code. A lone reference or title in `status` marks the
  // response as the bank's own, and an empty record has no member that could report a failure.
  it.each([
    ["a successful result", { status: done }],
    ["a successful result and a message", { status: { ...done, message: { code: "I-1", detail: "Saved.", type: "INFO" } }, payment: {} }],
    ["a host's success code", { status: { message: { code: "0" } }, ldAccount: "1" }],
    ["the card host's success message", { responseCode: "000", statusMsg: "Success", status: "Success" }],
    ["the success code of the host for identities", { reKYCUpdateResponse: { status: { errorCode: "0" } } }],
    ["the number of an invoice", { jsonNode: { invoiceList: [{ invoiceRefNo: "7" }] } }],
    ["a decision's transaction", { transactionAction: { transactionDTO: { processingDetails: { status: "S" } } } }],
    ["the record that was asked for", { mail: { interactionId: "M1" }, serviceId: "4711" }],
    ["only a reference", { status: { referenceNumber: "1" } }],
    ["only a title", { status: { message: { title: "Maintenance" } } }],
    ["an empty record", {}],
  ])("counts as carried out if the bank responds with %s", (_, record) => expect(outcomeOfReply(200, record)).toBe("made"));

  it("isn't refused if the response is one that banks are supposed to send", () => {
    const answers = answersToChanges();
    // An empty list would pass the next check, so this makes sure that there is something to
    // check.
    expect(answers.length).toBeGreaterThan(200);
    // Filtering instead of counting makes a failure print the responses concerned. An unknown
    // outcome would pass here.
    expect(answers.filter(([, answer]) => outcomeOfReply(200, answer) === "refused")).toEqual([]);
  });

  // Some of these contain a success as well, and the refusal must win. With `responseCode` "051",
  // the pair reads "051 Success", which differs from the only accepted "000 Success", so `status`
  // no longer matters.
  it.each([
    { message: error },
    { message: untyped },
    { status: { message: untyped } },
    { status: { result: "FAILURE" } },
    { status: done, paramForRU: "HOST_ERROR_1" },
    { status: done, refLinks: [{ rel: "FAILURE" }] },
    { message: error, payment: { paymentId: "1" } },
    { responseCode: "051", statusMsg: "Success", status: "Success", limits: [] },
    { reKYCUpdateResponse: { status: { errorCode: "9" } } },
    { jsonNode: { message: "No such program." } },
  ])("is refused if the response says so: %j", (record) => expect(outcomeOfReply(200, record)).toBe("refused"));

  // Here the signs contradict each other or are incomplete. `done` with an error is neither made
  // nor refused, "TIMED_OUT" is a result but neither a success nor a known failure, and "000"
  // lacks the `statusMsg` that would confirm it.
  it.each([
    ...reports,
    { payment: { paymentId: "1", status: "FAILED" } },
    { responseCode: "000" },
    { reKYCUpdateResponse: {} },
    { jsonNode: { invoiceList: [{}] } },
    { referenceNumber: "1", reason: "Insufficient funds" },
    { status: { result: "TIMED_OUT" }, referenceNumber: "1" },
    { status: done, message: error },
    { status: done, error: "Insufficient funds" },
  ])("has an unknown outcome if the response is unclear: %j", (record) => expect(outcomeOfReply(200, record)).toBe("unknown"));

  // The status is examined before the record, so a reason must not change the outcome. 408 is the
  // exception among the 4xx statuses, and 204 counts as a refusal although it is in the 2xx range.
  it.each([
    [204, "refused"],
    [400, "refused"],
    [408, "unknown"],
    [500, "unknown"],
    [504, "unknown"],
  ])("with status %i is %s, with or without a reason", (status, outcome) =>
    expect([outcomeOfReply(status), outcomeOfReply(status, { message: error })]).toEqual([outcome, outcome]),
  );
});

it("a read succeeds unless its response is only an error", () => {
  // The record is compared along with its outcome so that a failure shows which one it was.
  for (const record of reports) expect([record, outcomeOfReply(200, record, true)]).toEqual([record, "unknown"]);
  for (const record of [
    {},
    { accounts: [] },
    { salt: "x" },
    { title: "News", text: "…" },
    { status: done },
    { message: error, payees: [{ name: "Ravi" }] },
  ])
    expect([record, outcomeOfReply(200, record, true)]).toEqual([record, "made"]);
  // The same error beside `payees` counts as made above, because the read did return something.
  // Here nothing is left once the message is taken away.
  expect(outcomeOfReply(200, { message: error }, true)).toBe("refused");
});
