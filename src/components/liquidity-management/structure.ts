import type { TreeNode } from "@/framework/elements/api/display/tree";
import type { Amount, Identifier } from "@/records/values";

export type StructureType = "Sweep" | "Pool" | "Hybrid";
export type StructureStatus = "Resumed" | "Paused" | "Expired";
/** How a link moves money: by payments, or only in the books. */
export type CashMethod = "Sweep" | "Pool";

export interface AccountKey {
  accountNo: Identifier;
  branchCode: string;
  ccyId: string;
}

/** How often a sweep runs. The one with the flag is that of the way back. */
export interface FrequencyEntry {
  cronExpression: string | null;
  description: string | null;
  frequencyKeyDTO: { frequencyId: string | null };
  statusFlag: boolean;
}

export interface InstructionParameter {
  instructionParamKey: { paramName: string };
  paramvalue: string | null;
}

export interface Instruction {
  callFromSweep: boolean;
  frequencyList: { frequencyList: FrequencyEntry[] };
  instructionDetailKey: { instructionDetailId: string | null };
  instructionInstructPriority: string;
  instructionParamLst: InstructionParameter[];
  instructionType: string | null;
}

/** An account that can take part in structures, as the bank lists it. */
export interface LiquidityAccount {
  accountDetails: {
    accountKey: AccountKey;
    accountDesc: string;
    customerDesc: string;
    currentBalance?: Amount;
    availableBalance?: Amount;
    bankName?: string;
    /** Where the account is kept. */
    country?: string;
  };
  /** It's kept at another bank. */
  extAccChk?: boolean;
  balCompParticpationChk?: boolean;
}

/** An account in a structure, with what holds between it and the one above it. */
export interface LinkedAccount extends LiquidityAccount {
  /** None at the top, nor below a notional header. */
  parentAccountKey?: AccountKey;
  cashCCMethod?: CashMethod;
  instructionPriority?: string;
  instructionList?: { instructiondetailList: Instruction[] } | "";
  sweepDirection?: "OW" | "TW" | "";
  allowRevSweep?: boolean;
  /** Of the pool links to the accounts below it. */
  reallocationMethod?: string;
  level?: number;
}

export type AccountTree = TreeNode<LinkedAccount>;

export interface StructureKey {
  structureId: string | null;
  versionNo: number | null;
}

export interface Structure {
  structureKey: StructureKey;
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
  reallocationMethod: string | null;
  structureType: StructureType | null;
  structureStatus: StructureStatus;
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
  headerAccount?: unknown;
}

/** As it is sent: all accounts in one list, each naming the one above it. */
export interface FlatStructure extends Structure {
  accountlst: LinkedAccount[];
}

/** As the bank tells it. */
export interface StoredStructure extends Structure {
  accountlst: AccountTree;
}

export const getNewModel = (): { structureList: [FlatStructure] } => ({
  structureList: [
    {
      structureKey: { structureId: null, versionNo: null },
      customerId: null,
      desc: null,
      priority: null,
      effDate: null,
      endDate: null,
      multibankChk: true,
      crossBorderChk: true,
      crossCcyChk: true,
      allowSweepOnCcyHol: false,
      interestMethod: null,
      holidayTreatment: "H",
      reallocationMethod: null,
      structureType: null,
      structureStatus: "Resumed",
      balType: "VD",
      fxRatePickUp: "Offline",
      source1: "QUMA",
      considerPostSweepBal: true,
      accountlst: [],
    },
  ],
});

export const numberOf = ({ accountDetails: { accountKey } }: LiquidityAccount): string => accountKey.accountNo.value;
