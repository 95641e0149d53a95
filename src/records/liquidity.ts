import type { TreeNode } from "@/base-models/tree";
import type { Amount, Identifier } from "@/base-models/values";

type LiquidityStructureType = "Sweep" | "Pool" | "Hybrid";

export type LiquidityStructureStatus = "Resumed" | "Paused" | "Expired";

/** How a link moves money: by payments, or only in the books. */
export type CashMethod = "Sweep" | "Pool";

interface LiquidityAccountKey {
  accountNo: Identifier;
  branchCode: string;
  ccyId: string;
}

/** How often a sweep runs. The one with the flag is that of the way back. */
export interface SweepFrequency {
  cronExpression: string | null;
  description: string | null;
  frequencyKeyDTO: { frequencyId: string | null };
  statusFlag: boolean;
}

interface SweepParameter {
  instructionParamKey: { paramName: "Percentage" | (string & {}) };
  paramvalue: string | null;
}

export interface SweepInstruction {
  callFromSweep: boolean;
  frequencyList: { frequencyList?: SweepFrequency[] };
  instructionDetailKey: { instructionDetailId: string | null };
  instructionInstructPriority: string;
  instructionParamLst?: SweepParameter[];
  instructionType: string | null;
}

/** An account that can take part in structures, as the bank lists it. */
export interface LiquidityAccount {
  accountDetails: {
    accountKey: LiquidityAccountKey;
    accountDesc: string;
    customerDesc: string;
    currentBalance?: Amount;
    availableBalance?: Amount;
    bankName?: string;
    /** Where the account is kept. */
    country?: string;
  };
  /** The account is kept at another bank. */
  extAccChk?: boolean;
  balCompParticpationChk?: boolean;
}

/** How a pool's interest is divided. With "CENTRAL" one account gets all of it. */
export type ReallocationMethod = "CENTRAL" | (string & {});

/** An account in a structure, with what holds between it and the one above it. */
export interface StructuredAccount extends LiquidityAccount {
  /** None at the top, nor below a notional header. */
  parentAccountKey?: LiquidityAccountKey;
  cashCCMethod?: CashMethod;
  instructionPriority?: string;
  instructionList?: { instructiondetailList?: SweepInstruction[] } | "";
  sweepDirection?: "OW" | "TW" | "";
  allowRevSweep?: boolean;
  /** Of the pool links to the accounts below it. */
  reallocationMethod?: ReallocationMethod;
  level?: number;
  /** What no form asks for: a new link says the same of it each time. */
  percentageShare?: number;
  hold?: boolean;
  rateType?: "STANDARD";
  eodexecution?: boolean;
  baseAmt?: number;
  thirdPartAccountChk?: boolean;
  paymentInstructionList?: "";
}

export type LiquidityTree = TreeNode<StructuredAccount>;

interface LiquidityStructureKey {
  structureId: string | null;
  versionNo: number | null;
}

export interface LiquidityStructure {
  structureKey: LiquidityStructureKey;
  customerId: string | null;
  desc: string | null;
  priority: string | null;
  effDate: string | null;
  endDate: string | null;
  multibankChk: boolean;
  crossBorderChk: boolean;
  crossCcyChk: boolean;
  allowSweepOnCcyHol: boolean;
  interestMethod: string | null;
  holidayTreatment: string;
  reallocationMethod: ReallocationMethod | null;
  structureType: LiquidityStructureType | null;
  structureStatus: LiquidityStructureStatus;
  balType: string;
  fxRatePickUp: string;
  source1: string;
  considerPostSweepBal: boolean;
  /** Where a pool's notional header stands. */
  systemAccBranch?: string;
  systemAccCcy?: string;
  /** The account that a pool's interest goes to, where it isn't divided. */
  centralAccountNumber?: Identifier | null;
  /** What the bank adds for those who read it. */
  customerDesc?: string;
  onlineBalFetch?: boolean;
}

/** A structure as it is sent: all accounts in one list, each naming the one above it. */
export interface SentLiquidityStructure extends LiquidityStructure {
  accountlst: StructuredAccount[];
}

/** As the bank tells it. */
export interface StoredLiquidityStructure extends LiquidityStructure {
  accountlst: LiquidityTree;
}

/** A payment between two accounts of a structure, as the bank logs it. */
export interface Sweep {
  paymentInititatedTimestamp: string;
  /** In the currency of the account that it leaves. One to come has none yet. */
  sweepAmount?: number;
  /** The account that the money leaves, whichever of the two stands above the other. */
  childAccountNo: Identifier;
  childAccountCcy: string;
  parentAccountNo: Identifier;
  parentAccountCcy: string;
  /** What one of the first currency is in the second. */
  fxRate?: number;
  structureDescription: string;
  instructionDescription: string;
  /** From the lower account to the upper one, or back. */
  sweepType: "S" | "R";
  exceptionMessage?: string;
}

/** Sweeps that will run, have run, or failed to. */
export type SweepStatus = "upcoming" | "S" | "E";

/** What holds between an account and the one above it. */
export const sweepInstructionOf = ({ instructionList }: StructuredAccount): SweepInstruction | undefined =>
  instructionList ? instructionList.instructiondetailList?.[0] : undefined;
