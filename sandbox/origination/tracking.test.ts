/*
 * Plays loan applications through the bank's request interface and compares what the primary
 * applicant, the co-applicant and a stranger get back. Both tests build and reset their own bank,
 * then take addresses from the submissions list instead of fixing IDs. The first test covers who
 * sees an application and who can cancel it. The second accepts an offer, settles the remaining
 * steps and then compares account balances. The steps in each test depend on the ones before,
 * because they change the same application.
 */
import { expect, test } from "vitest";
import { createBank } from "../bank";
import { accounts } from "../data/accounts";
import { inr } from "../data/amounts";
import type { Submission } from "./data/submissions";

/** A user's requests, and the addresses of their applications for a product. */
function follower(bank: ReturnType<typeof createBank>, userName: string) {
  const call = bank.caller(userName);
  const places = async (product: string, status?: string): Promise<string[]> => {
    const { submissions } = (await call("GET submissions")).body as { submissions: Submission[] };
    // Only the first application of a submission counts. A submission without applications falls
    // back to an empty list, so `application` is undefined and the submission is skipped.
    return submissions.flatMap(({ submissionId, productGroupName, applications: [application] = [] }) =>
      productGroupName === product && application && (!status || application.submissionStatus === status)
        ? [`submissions/${submissionId.value}/applications/${application.applicationId.value}`]
        : [],
    );
  };
  return { call, places };
}

test("all applicants can follow an application, but only the primary one can cancel it, and only until it's complete", async () => {
  const bank = createBank();
  bank.reset();
  const [asha, ravi, nila] = ["retail", "careful", "newcomer"].map((name) => follower(bank, name));
  const [place] = await asha!.places("New Car Loan");
  expect(await ravi!.places("New Car Loan")).toEqual([place]);
  // An empty list is left out of the response, so a user without submissions gets no `submissions`
  // member at all. For such a user `places` would fail, which is why the raw body is read here.
  expect((await nila!.call("GET submissions")).body.submissions).toBeUndefined();
  expect((await nila!.call(`GET ${place}/progress`)).status).toBe(404);
  expect((await ravi!.call(`DELETE ${place}`)).body.message.code).toBe("PERN_ORG_0003");
  expect((await asha!.call(`DELETE ${place}`)).status).toBe(200);
  // Both applicants look at the same submission, so the primary applicant's cancellation also
  // empties the other one's list.
  expect(await ravi!.places("New Car Loan")).toEqual([]);
  expect((await asha!.call(`GET ${place}/summary`)).status).toBe(404);
  const [home] = await asha!.places("Home Loan");
  // An address "submissions/S/applications/A" splits into "submissions/S" and "A". The preferences
  // are then sent to the cancelled application to show that it takes no more changes.
  const [submission, id] = home!.split("/applications/");
  await asha!.call(`DELETE ${home}`);
  const preferences = { statementFrequncy: "MONTHLY", redraw: false };
  const late = await asha!.call(`PUT ${submission}/applicants/${id}/accountConfiguration/loans/preferences`, preferences);
  expect(late.body.message.code).toBe("PERN_ORG_0002");

  // The status is needed to choose the right one, since there is also a personal loan that still
  // waits for documents.
  const [complete] = await asha!.places("Personal Loan", "SUBMISSION_COMPLETED");
  expect((await asha!.call(`DELETE ${complete}`)).body.message.code).toBe("PERN_TRK_0001");
});

test("only the primary applicant can accept an offer, and the loan is paid out once fees, repayment and statements are settled", async () => {
  const bank = createBank();
  bank.reset();
  const [asha, ravi] = ["retail", "careful"].map((name) => follower(bank, name));
  const [place] = await asha!.places("New Car Loan");
  const [early] = await asha!.places("Personal Loan", "DOCUMENTS_MISSING");
  // Gives the refusal code, or undefined if the offer was accepted.
  const accept = async (who: typeof asha, at = place) => (await who!.call(`PUT ${at}/offers/ACCEPTED`)).body.message?.code;
  const without = { statementRequired: false };
  // The refusals come before the successful call, because accepting moves the application on. A
  // second acceptance then gets a different code.
  expect(await accept(ravi)).toBe("PERN_ORG_0003");
  expect(await accept(asha, early)).toBe("PERN_TRK_0002");
  expect((await asha!.call(`PUT ${place}/configuration`, without)).body.message.code).toBe("PERN_TRK_0002");
  expect(await accept(asha)).toBeUndefined();
  expect(await accept(asha)).toBe("PERN_OFF_0002");

  // The amount sent here is 1, yet the balances below follow from fees of 9,000 and 750, so the
  // bank doesn't take the amount from the request.
  const fee = (id: string, collectionType: string) => ({ id, collectionType, amount: inr(1) });
  const account = (value: string) => ({ id: { value }, type: "L" });
  // None of these may change the application, since the same steps must still succeed afterwards.
  // The step is part of the compared value so that a failure shows which row it was.
  const refused: [step: string, body: object, code: string][] = [
    ["fees", { fees: [fee("1", "DEFER")] }, "PERN_FEE_0001"],
    ["fees", { fees: [fee("1", "COLLECT"), fee("2", "DEFER")] }, "PERN_FEE_0002"],
    ["fees", { fees: [fee("1", "COLLECT"), fee("2", "DEFER")], account: account("100200005271") }, "PERN_ACC_0001"],
    ["repayment", { settlementAccountMode: "OWN", account: { id: { value: "100100004123" } } }, "PERN_ACC_0001"],
    ["repayment", { settlementAccountMode: "EXTERNAL", account: { accountNumber: "1" } }, "PERN_REP_0001"],
    ["configuration", { statementRequired: true, frequency: "MONTHLY" }, "PERN_STM_0001"],
  ];
  for (const [step, body, code] of refused)
    expect([step, (await asha!.call(`PUT ${place}/${step}`, body)).body.message?.code]).toEqual([step, code]);

  // The account receives 9 lakh and pays 1 % of them as a fee. The other fee of 750 is added to the loan.
  const balance = (id: string) => accounts.find((one) => one.id.value === id)!.currentBalance.amount;
  // Taken just before the payout, because the account already has a balance and only the
  // difference matters.
  const before = balance("100100004121");
  const fees = { fees: [fee("1", "COLLECT"), fee("2", "CAPITALIZE")], account: account("100100004121") };
  const repayment = { settlementAccountMode: "OWN", account: { id: { value: "100100004121" } } };
  for (const [step, body] of Object.entries({ fees, repayment, configuration: without }))
    expect([step, (await asha!.call(`PUT ${place}/${step}`, body)).status]).toEqual([step, 200]);
  const { loanSummaryResponse } = (await asha!.call(`GET ${place}/summary`)).body;
  // 1 % of 9,00,000 is 9,000, so 8,91,000 arrives. The loan's balance is negative because it is
  // owed: 9,00,000 plus the added 750.
  expect(balance("100100004121") - before).toBeCloseTo(8_91_000, 2);
  expect(balance(loanSummaryResponse.id.value)).toBe(-9_00_750);
  // After the payout the application is complete and refuses changes with the same code as
  // cancelling a completed one.
  expect((await asha!.call(`PUT ${place}/configuration`, without)).body.message.code).toBe("PERN_TRK_0001");
});
