/*
 * Supplies a blank structure to fill in, and the account number that serves as the id of a card.
 */
import type { LiquidityAccount, SentLiquidityStructure } from "@/records/liquidity";

/**
 * Each call builds a new object with its own `accountlst`, so two structures don't share one list.
 */
export const newStructure = (): SentLiquidityStructure => ({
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
});

export const numberOf = ({ accountDetails: { accountKey } }: LiquidityAccount): string => accountKey.accountNo.value;
