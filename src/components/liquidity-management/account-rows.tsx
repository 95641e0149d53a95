/*
 * Flattens an account into the values that a table row shows, and lists the columns that show
 * them. Screens map their accounts through rowOf and give the rows to a table, with either the
 * full list of columns or the shorter one. The key of each column names a member of AccountRow, so
 * the two have to change together.
 */
import type { Amount, Identifier } from "@/base-models/values";
import type { Column } from "@/framework/elements/api/display/columns";
import { yesOrNo } from "@/framework/elements/api/display/options";
import type { LiquidityAccount } from "@/records/liquidity";
import { nls } from "./create-structure/structure-account-mapping.texts";
import { originOf } from "./structure-view";

/** The values of an account for a row of a table. */
export interface AccountRow {
  /**
   * Kept in the row so that a button or a tick can hand back the account itself, without a lookup
   * by number.
   */
  account: LiquidityAccount;
  number: Identifier;
  party: string;
  origin: string;
  branch: string;
  current?: Amount;
  available?: Amount;
  compensation: string | null;
}

/**
 * The double negation makes a missing participation flag count as false, so yesOrNo gets a plain
 * boolean.
 */
export const rowOf = (account: LiquidityAccount): AccountRow => {
  const { accountKey, customerDesc, currentBalance, availableBalance } = account.accountDetails;
  return {
    account,
    number: accountKey.accountNo,
    party: customerDesc,
    origin: originOf(account),
    branch: accountKey.branchCode,
    current: currentBalance,
    available: availableBalance,
    compensation: yesOrNo(!!account.balCompParticpationChk),
  };
};

const { labels } = nls;

/**
 * The order here is the order on the screen, and the shorter list inherits it. SelectSeveral
 * inserts its priority column after the first two of the shorter list, so moving party or number
 * also moves that column.
 */
export const columns: readonly Column<AccountRow>[] = [
  { key: "party", label: labels.partyName },
  { key: "number", label: labels.accountNumber, rowHeader: true },
  { key: "origin", label: labels.accountType },
  { key: "branch", label: labels.branch },
  { key: "current", label: labels.currentBalance },
  { key: "available", label: labels.availableBalance },
  { key: "compensation", label: labels.balanceCompensation },
];

/** For tables with less room: the columns that are needed to tell accounts apart. */
export const fewColumns = columns.filter(({ key }) => key !== "current" && key !== "compensation");
