import type { Identifier } from "@/framework/dashboard-context";

/** A payment between two accounts of a structure, as the bank logs it. */
export interface Sweep {
  paymentInititatedTimestamp: string;
  /** In the currency of the account that it leaves. */
  sweepAmount: number;
  /** The account that the money leaves, whichever of the two stands above the other. */
  childAccountNo: Identifier;
  childAccountCcy: string;
  parentAccountNo: Identifier;
  parentAccountCcy: string;
  /** What one of the first currency is in the second. */
  fxRate: number;
  structureId: string;
  structureDescription: string;
  instructionDescription: string;
  /** From the lower account to the upper one, or back. */
  sweepType: "S" | "R";
  exceptionMessage?: string;
}
