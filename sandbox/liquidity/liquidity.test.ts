/*
 * Checks how much an instruction sweeps and why a structure is refused, then lets the bank run for
 * some days to see money move. The first tests call dueOf and faultOf directly, while the later
 * ones send requests as a user. The sample structures are shared by all tests here: the refusal
 * tests spoil clones, but the last one changes the stored structure itself, because that is the
 * one the bank works from.
 */
import { expect, test } from "vitest";
import { type SentLiquidityStructure, type StructuredAccount, type SweepInstruction, sweepInstructionOf } from "@/records/liquidity";
import { bank, send } from "@/test/bank";
import { inr } from "../data/amounts";
import { day } from "../data/dates";
import { dueOf } from "./data/instructions";
import { faultOf, structures } from "./data/structures";

/**
 * Holds no more than a sweep direction and one instruction, hence the cast through unknown. An
 * entry such as Minimum: "2000" becomes a parameter with a nested key, and its value stays text.
 */
const account = (type: string, set: Record<string, string>, sweepDirection: "OW" | "TW" = "OW") =>
  ({
    sweepDirection,
    instructionList: {
      instructiondetailList: [
        {
          instructionType: type,
          instructionParamLst: Object.entries(set).map(([paramName, paramvalue]) => ({ instructionParamKey: { paramName }, paramvalue })),
        },
      ],
    },
  }) as unknown as StructuredAccount;

// The maximum applies before the rounding: 1250.5 is cut to 1050, then to whole hundreds, which
// gives 1000. The other way round, 1050 would be left. A collar does nothing at 899, below its
// maximum of 900, but at 901 it sweeps 901 - 500 = 401. A negative result, 400 - 1000 = -600, is
// money that flows back.
test.each([
  ["all of it", account("ZERO", {}), 1250.5, 1250.5],
  ["whole hundreds, and no more than a thousand", account("ZERO", { Multiple: "100", Maximum: "1050" }), 1250.5, 1000],
  ["nothing below the minimum", account("ZERO", { Minimum: "2000" }), 1250.5, 0],
  ["what is above the target", account("TARGET", { TargetAmount: "1000" }), 1250.5, 250.5],
  ["a missing amount doesn't come back in a one-way sweep", account("TARGET", { TargetAmount: "1000" }), 400, 0],
  ["a missing amount comes back in a two-way sweep", account("TARGET", { TargetAmount: "1000" }, "TW"), 400, -600],
  ["nothing within a collar", account("COLLAR", { MinimumAmount: "100", CollarAmount: "500", MaximumAmount: "900" }, "TW"), 899, 0],
  ["down to the collar", account("COLLAR", { MinimumAmount: "100", CollarAmount: "500", MaximumAmount: "900" }), 901, 401],
  ["a percentage", account("PERCENT", { Percentage: "12.5" }), 1000, 125],
])("an instruction determines how much is swept: %s", (_, linked, balance, due) => {
  expect(dueOf(linked, balance, "INR")).toBe(due);
});

test.each<[string, (structure: SentLiquidityStructure) => void]>([
  ["Account 9001 is in the structure twice.", ({ accountlst }) => accountlst.push(accountlst[1]!)],
  ["Link at least one account to the header account.", ({ accountlst }) => accountlst.pop()],
  ["Account 9001 must be linked by a sweep.", ({ accountlst }) => Object.assign(accountlst[1]!, { cashCCMethod: "Pool" })],
  [
    "Account 9001 is linked to an account outside the structure.",
    ({ accountlst }) => {
      accountlst[1]!.parentAccountKey = { accountNo: { value: "1", displayValue: "1" }, branchCode: "1003", ccyId: "INR" };
    },
  ],
])("a structure is refused: %s", (fault, spoil) => {
  // Each case spoils a copy of its own, so the next one starts from an intact structure.
  const structure = structuredClone(structures[0]!);
  // The intact structure has to pass first. Otherwise the fault found after spoiling could have
  // been there before.
  expect(faultOf(structure, ["100300009001", "100300009002"])).toBeUndefined();
  expect(faultOf(structure, ["100300009001"])).toBe("Account 9002 can't be added to a structure.");
  spoil(structure);
  expect(faultOf(structure, ["100300009001", "100300009002"])).toBe(fault);
});

test("a structure that lacks required members is refused, and the reason names them", async () => {
  const structure = structuredClone(structures[0]!);
  const [, account] = structure.accountlst as [StructuredAccount, StructuredAccount];
  delete account.paymentInstructionList;
  // This only works because sweepInstructionOf returns the instruction inside the clone, not a
  // copy. The cast makes the member optional, which delete requires.
  delete (sweepInstructionOf(account) as Partial<SweepInstruction>).instructionParamLst;
  structure.structureKey.versionNo = 2;
  // The handler looks for missing members before it compares versions, so the answer is about the
  // members.
  const { status, body } = await send("founder", "PUT liquidityManagement/structure/LMS000101", { structureList: [structure] });
  expect(status).toBe(400);
  expect(body.message.detail).toBe(
    "The structure is not whole: accountlst[1].paymentInstructionList is left out; accountlst[1].instructionList.instructiondetailList[0].instructionParamLst is left out.",
  );
});

test("a structure moves money at the end of each day on which it's due, until it expires", async () => {
  const [payroll] = structures as [SentLiquidityStructure];
  const linked = payroll.accountlst[1]!.instructionList as Exclude<StructuredAccount["instructionList"], "" | undefined>;
  const [instruction] = linked.instructiondetailList!;
  instruction!.frequencyList.frequencyList![0]!.frequencyKeyDTO.frequencyId = "1";
  instruction!.instructionParamLst![0]!.paramvalue = "1500";
  const endDate = day(1).slice(0, 10);
  Object.assign(payroll, { structureStatus: "Resumed", endDate });
  // All changes must be in place by now, since the days are worked through during this call. Four
  // days go well past the end date, so two sweeps instead of four show that an expired structure
  // stops.
  bank.moveOn(4);
  const newest = async (account: string) => {
    const { body } = await send("maker", `GET accounts/demandDeposit/${account}/transactions?searchBy=LNT&noOfTransactions=50`);
    const sweeps = body.items.filter(({ description }: { description: string }) => description === "Sweep, Payroll funding");
    return sweeps.map((entry: { transactionType: string; amount: object }) => [entry.transactionType, entry.amount]);
  };
  const amount = inr(1500);
  expect(await newest("100300009001")).toEqual([
    ["D", amount],
    ["D", amount],
  ]);
  expect(await newest("100300009002")).toEqual([
    ["C", amount],
    ["C", amount],
  ]);
  const { body } = await send("maker", "GET ext/v1/liquidityManagement/structure/alerts");
  expect(body.jsonNode.dashboardlist).toContainEqual(expect.objectContaining({ alertMessage: "Structure Payroll funding has expired." }));
});
