import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { openNewestRequest } from "@/test/open";

const operations = "100300009001";
const id = (value: string) => ({ value, displayValue: value.replace(/.(?=.{4})/g, "x") });

async function send(userName: string, call: string, body?: object) {
  const browser = bank.browser(userName);
  const tokens = await browser("/pern/v1/session/nonce", { method: "POST" });
  const [nonce] = JSON.parse(tokens.headers.get("x-nonce")!).nonce;
  const [method, address = ""] = call.split(" ");
  const answer = await browser(`/pern/${address}`, { method, headers: { "x-nonce": nonce }, body: body && JSON.stringify(body) });
  return { status: answer.status, body: await answer.json() };
}

test.each<[string, string, object | undefined, Record<string, string>]>([
  [
    "an account's new branch by name",
    "POST cz/v1/transferSA",
    { accountId: id(operations), branchCode: "1001" },
    { Branch: "Pune Main Branch" },
  ],
  ["the account that gets an MMID", "POST cz/v1/mmid", { accountId: id(operations), createFlag: "Y" }, { "": "xxxxxxxx9001" }],
  [
    "the account of a statement, though only the address names it",
    `POST v1/accounts/${operations}/statementRequests`,
    { fromDate: "2026-01-01", toDate: "2026-06-30", medium: "PHYSICAL" },
    { "": "xxxxxxxx9001" },
  ],
  [
    "both accounts of a link that is taken away",
    `DELETE v1/accounts/demandDeposit/${operations}/sweepInInstructions/{link}`,
    undefined,
    { "Source Account Number": "xxxxxxxx9001", "Provider Account Number": "xxxxxxxx9002" },
  ],
  [
    "a loan's repayment",
    "POST v1/accounts/loan/100350009001/repayments",
    { loanAccountId: id("100350009001"), casaAcctNo: id(operations), amt: 180_000 },
    { "": "₹ 1,80,000.00" },
  ],
])("an approver reads %s", async (_, call, body, told) => {
  const links = `v1/accounts/demandDeposit/${operations}/sweepInInstructions`;
  await send("director", `POST ${links}`, { providerAccountId: id("100300009002") });
  const { sweepInInstructions } = (await send("maker", `GET ${links}`)).body;
  const sent = await send("maker", call.replace("{link}", sweepInInstructions[0].instructionNumber), body);
  expect(sent.status).toBe(202);
  await openNewestRequest();
  for (const [label, text] of Object.entries(told)) {
    const [found] = await screen.findAllByText(new RegExp(text));
    if (label) expect(found!.closest("div")).toHaveTextContent(new RegExp(label));
  }
});

test("staff's approver reads which customer's request was decided, and how", async () => {
  const { list } = (await send("adminmaker", "GET v1/servicerequest?scope=ALL&status=PE")).body;
  await send("adminmaker", `PATCH v1/servicerequest/${list[0].serviceId}`, { status: "RE", note: "Not our customer" });
  await openNewestRequest("adminapprover");
  expect(await screen.findByText(list[0].serviceId)).toBeVisible();
  expect(screen.getByText(list[0].createdBy)).toBeVisible();
  expect(screen.getByText("Not our customer")).toBeVisible();
});
