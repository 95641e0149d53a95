import type { TreeNode } from "@/base-models/tree";
import type { Amount, Identifier } from "@/base-models/values";

type LiquidityStructureType = "Sweep" | "Pool" | "Hybrid";

export type LiquidityStructureStatus = "Resumed" | "Paused" | "Expired";

/** How money moves between two accounts. `Sweep`: by payments, `Pool`: only in the books. */
export type CashMethod = "Sweep" | "Pool";

interface LiquidityAccountKey {
  accountNo: Identifier;
  branchCode: string;
  ccyId: string;
}

/** How often a sweep runs. `statusFlag` is true for the frequency of the reverse sweep. */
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
    /** The country where the account is kept. */
    country?: string;
  };
  /** True if the account is kept at another bank. */
  extAccChk?: boolean;
  balCompParticpationChk?: boolean;
}

/** How the interest of a pool is divided. `CENTRAL`: one account gets all of it. */
export type ReallocationMethod = "CENTRAL" | (string & {});

/** An account in a structure, with the rules between it and the account above it. */
export interface StructuredAccount extends LiquidityAccount {
  /** Missing for the account at the top, and for accounts below a notional header. */
  parentAccountKey?: LiquidityAccountKey;
  cashCCMethod?: CashMethod;
  instructionPriority?: string;
  instructionList?: { instructiondetailList?: SweepInstruction[] } | "";
  sweepDirection?: "OW" | "TW" | "";
  allowRevSweep?: boolean;
  /** For pools: how the interest is divided among the accounts below this one. */
  reallocationMethod?: ReallocationMethod;
  level?: number;
  /**
   * The app has no field for this, nor for `hold`, `rateType`, `eodexecution`, `baseAmt`, `thirdPartAccountChk` and
   * `paymentInstructionList`. New links always have the same values.
   */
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
  /** The branch of a pool's notional header. */
  systemAccBranch?: string;
  systemAccCcy?: string;
  /** The account that gets a pool's interest, if the interest isn't divided. */
  centralAccountNumber?: Identifier | null;
  /** Only in responses, like `onlineBalFetch`. */
  customerDesc?: string;
  onlineBalFetch?: boolean;
}

/** A structure as it's sent: all accounts in one list, each with the key of the account above it. */
export interface SentLiquidityStructure extends LiquidityStructure {
  accountlst: StructuredAccount[];
}

/** A structure as returned by the bank, with its accounts as a tree. */
export interface StoredLiquidityStructure extends LiquidityStructure {
  accountlst: LiquidityTree;
}

/** A payment between two accounts of a structure, as the bank logs it. */
export interface Sweep {
  paymentInititatedTimestamp: string;
  /** In the currency of the account that is debited. Missing for upcoming sweeps. */
  sweepAmount?: number;
  /** The account that is debited, even if it's above the other one in the structure. */
  childAccountNo: Identifier;
  childAccountCcy: string;
  parentAccountNo: Identifier;
  parentAccountCcy: string;
  /** The value of one unit of `childAccountCcy` in `parentAccountCcy`. */
  fxRate?: number;
  structureDescription: string;
  instructionDescription: string;
  /** `S`: from the lower account to the upper one, `R`: in the reverse direction. */
  sweepType: "S" | "R";
  exceptionMessage?: string;
}

/** `upcoming`: will run, `S`: successful, `E`: failed. */
export type SweepStatus = "upcoming" | "S" | "E";

/** Returns the instruction for sweeps between an account and the one above it. Undefined if there is none. */
export const sweepInstructionOf = ({ instructionList }: StructuredAccount): SweepInstruction | undefined =>
  instructionList ? instructionList.instructiondetailList?.[0] : undefined;
