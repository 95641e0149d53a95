import { rounded } from "@/base-models/money";
import { type StructuredAccount, sweepInstructionOf } from "@/records/liquidity";

/** What an instruction type makes of a balance: what is to leave the account or, below zero, to come back. */
interface InstructionType {
  description: string;
  /** Without these it says nothing. */
  needs: string[];
  /** These limit what moves. */
  takes: string[];
  reckon: (balance: number, of: (name: string) => number) => number;
}

const forth = ["Minimum", "Maximum", "Multiple"];
const back = ["MinimumDeficit", "MaximumDeficit"];

export const instructionTypes: Record<string, InstructionType> = {
  ZERO: { description: "Zero Balance", needs: [], takes: [...forth, ...back], reckon: (balance) => balance },
  FIXED: {
    description: "Fixed Amount",
    needs: ["FixedAmount"],
    takes: [],
    reckon: (balance, of) => (balance >= of("FixedAmount") ? of("FixedAmount") : 0),
  },
  TARGET: {
    description: "Target Balance",
    needs: ["TargetAmount"],
    takes: [...forth, ...back],
    reckon: (balance, of) => balance - of("TargetAmount"),
  },
  THRESHOLD: {
    description: "Threshold",
    needs: ["ThresholdAmount"],
    takes: ["Multiple"],
    reckon: (balance, of) => (balance > of("ThresholdAmount") ? balance : 0),
  },
  COLLAR: {
    description: "Collar",
    needs: ["MinimumAmount", "CollarAmount", "MaximumAmount"],
    takes: [],
    reckon: (balance, of) => (balance > of("MaximumAmount") || balance < of("MinimumAmount") ? balance - of("CollarAmount") : 0),
  },
  PERCENT: {
    description: "Percentage",
    needs: ["Percentage"],
    takes: forth,
    reckon: (balance, of) => (Math.max(0, balance) * of("Percentage")) / 100,
  },
};

/** A cron expression with the days on which it runs. Every sweep runs at six in the evening. */
export const frequencies: Record<string, { description: string; cronExpression: string; isOn: (day: Date) => boolean }> = {
  "1": { description: "Daily", cronExpression: "0 0 18 * * ?", isOn: () => true },
  "2": { description: "Weekly, on Friday", cronExpression: "0 0 18 ? * FRI", isOn: (day) => day.getUTCDay() === 5 },
  "3": {
    description: "Monthly, on the last day",
    cronExpression: "0 0 18 L * ?",
    isOn: (day) => new Date(day.getTime() + 86_400_000).getUTCDate() === 1,
  },
};

/** How much leaves an account, or comes back below zero, by the instruction that it has. */
export function dueOf(account: StructuredAccount, balance: number, currency: string): number {
  const instruction = sweepInstructionOf(account);
  const type = instructionTypes[instruction?.instructionType ?? ""];
  if (!instruction || !type) return 0;
  const parameters = Object.fromEntries(
    (instruction.instructionParamLst ?? []).map((one) => [one.instructionParamKey.paramName, one.paramvalue]),
  );
  const of = (name: string) => Number(parameters[name] || 0);
  const wanted = type.reckon(balance, of);
  if (wanted < 0) {
    const lack = of("MaximumDeficit") ? Math.min(-wanted, of("MaximumDeficit")) : -wanted;
    return account.sweepDirection === "TW" && lack >= of("MinimumDeficit") ? -rounded(lack, currency) : 0;
  }
  const most = of("Maximum") ? Math.min(wanted, of("Maximum")) : wanted;
  const whole = of("Multiple") ? Math.floor(most / of("Multiple")) * of("Multiple") : most;
  return whole >= of("Minimum") ? rounded(whole, currency) : 0;
}
