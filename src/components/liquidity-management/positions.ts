import { rounded, unknownAmount } from "@/base-models/money";
import { batchCalls } from "@/base-models/service/batch-calls";
import { fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { fetchTransferRate } from "@/records/currencies";
import type { LiquidityAccount } from "@/records/liquidity";

const samples = "design-dashboard/data/liquidity-management";

export const fetchLiquidityAccounts = (): Promise<LiquidityAccount[]> =>
  fetchList("accountList", {
    url: "liquidityManagement/accounts?notionalAccFlag=N",
    version: "ext/v1",
    mockedUrl: `${samples}/lm-accounts`,
  });

export interface LiquidityCurrency {
  ccyCode: string;
}

export const fetchLiquidityCurrencies = (): Promise<LiquidityCurrency[]> =>
  fetchList("ccyListLov", {
    url: "liquidityManagement/enumerations/currency",
    version: "ext/v1",
    mockedUrl: `${samples}/currency-list`,
  });

/** Returns the currencies in which positions can be shown, as options. */
export async function fetchCurrencyList(): Promise<{ value: string; label: string }[]> {
  const currencies = await fetchLiquidityCurrencies();
  return currencies.map(({ ccyCode }) => ({ value: ccyCode, label: ccyCode }));
}

/**
 * Returns the exchange rates into a currency, by the code of the other currency. All rates are requested together. If one isn't available,
 * it's missing.
 */
async function ratesInto(currency: string, accounts: readonly LiquidityAccount[]): Promise<Map<string, number>> {
  const rates = new Map([[currency, 1]]);
  const foreign = [...new Set(accounts.map(({ accountDetails }) => accountDetails.accountKey.ccyId))].filter((code) => code !== currency);
  if (!foreign.length) return rates;
  const { branchCode } = accounts[0]!.accountDetails.accountKey;
  const { parts } = await batchCalls(() => foreign.map((code) => fetchTransferRate(branchCode, code, currency)), { showMessage: false });
  parts.forEach(({ answer: rate }, at) => {
    if (rate) rates.set(foreign[at]!, rate);
  });
  return rates;
}

export interface Position {
  account: LiquidityAccount;
  /** The account's balance in the requested currency. Undefined if the exchange rate isn't known. */
  worth?: Amount;
}

/** Reads the accounts, with their balances in one currency. */
export async function fetchPositions(currency: string): Promise<Position[]> {
  const accounts = await fetchLiquidityAccounts();
  const rates = await ratesInto(currency, accounts);
  return accounts.map((account) => {
    const { currentBalance, accountKey } = account.accountDetails;
    const rate = rates.get(accountKey.ccyId);
    return {
      account,
      worth: rate && { amount: rounded((currentBalance ?? unknownAmount(currency)).amount * rate, currency), currency },
    } as Position;
  });
}
