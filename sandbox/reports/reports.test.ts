/*
 * Checks the reports through a bank created for the test, and one report's rows directly. The
 * first test requests every report code as a suitable user and then fetches the document, so a new
 * report code is covered as soon as it has a name. The second one compares a loan's balance in a
 * report with the account's own.
 */
import { expect, test } from "vitest";
import { reportNames } from "@/records/reports";
import { createBank } from "../bank";
import { accountsOf } from "../data/accounts";
import { day } from "../data/dates";
import { users } from "../data/users";
import { findOrRefuse } from "../server/records";
import { contents } from "./data/report-contents";

/**
 * The keys are the first letters of the report codes that each user requests.
 */
const people = { A: "adminapprover", C: "corpadmin", U: "approver" };
/** Parameters for all kinds of reports. Each report ignores those that it doesn't need. */
const reportParams = { partyId: "000900", childRole: "Maker", account: "100300009001~1003" };

test("every report can be created, and companies' users get none about another party", async () => {
  const bank = createBank();
  for (const [kind, userName] of Object.entries(people)) {
    const call = bank.caller(userName);
    const ask = (reportCode: string, partyId: string) =>
      call("POST reports/requests", { reportCode, reportParams: { ...reportParams, partyId }, format: "CSV", frequency: "ONCE" });
    for (const code of Object.keys(reportNames).filter((one) => one.startsWith(kind))) {
      const answer = await ask(code, "000900");
      expect(answer.status, code).toBeLessThan(300);
      const made = await call(`GET reports/reportProcessHistory/${answer.body.reportRequestId}`);
      expect(made.text.length, code).toBeGreaterThan(10);
    }
    // Staff are left out here, because the refusal for another party's data is expected for
    // companies' users only.
    if (kind !== "A") expect((await ask(`${kind}2`, "000911")).status).toBe(403);
  }
});

test("an account's balance of a day is the one after its last entry", () => {
  const user = findOrRefuse(users, "maker", "userName");
  const yesterday = day(-1).slice(0, 10);
  const loan = accountsOf(user, "LON")[0]!;
  const rows = contents.U3!({ startDate: yesterday, endDate: yesterday }, user) as { account: object; balance: object }[];
  // The row is found by object identity, so the report has to return the account's own id object
  // and not a copy.
  expect(rows.find(({ account }) => account === loan.id)?.balance).toEqual(loan.currentBalance);
});
