import { rounded } from "@/base-models/money";
import { type StructuredAccount, sweepInstructionOf } from "@/records/liquidity";

/**
 * A type of sweep instruction. From the balance, it determines the amount to be moved out of the account or, if it's negative, back into
 * it.
 */
interface InstructionType {
  description: string;
  /** Parameters that are required. */
  needs: string[];
  /** Optional parameters, which limit the amount. */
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

/** How often a sweep runs: its cron expression, and the days that this stands for. All sweeps run at 18:00. */
export const frequencies: Record<string, { description: string; cronExpression: string; isOn: (day: Date) => boolean }> = {
  "1": { description: "Daily", cronExpression: "0 0 18 * * ?", isOn: () => true },
  "2": { description: "Weekly, on Friday", cronExpression: "0 0 18 ? * FRI", isOn: (day) => day.getUTCDay() === 5 },
  "3": {
    description: "Monthly, on the last day",
    cronExpression: "0 0 18 L * ?",
    isOn: (day) => new Date(day.getTime() + 86_400_000).getUTCDate() === 1,
  },
};

/** The amount that an account's instruction moves out of it or, if it's negative, back into it. */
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
