import { bidi, format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/maker-work-box";

export type KindGroup = "financialTxn" | "nonFinancialTxn";

/** The component that lists each kind of transaction, by the group in which widgets show it. Kinds that move money are financial. */
const lists = {
  financialTxn: {
    ACCOUNT_FINANCIAL: "accounts-financial",
    AMOUNT_FINANCIAL: "amount-financial",
    PAYMENTS: "payment-transactions",
    ELECTRONIC_BILL_PAYMENTS: "electronic-bill-payments",
    BULK_FILE: "bulk",
    BULK_RECORD: "bulk-record",
    AMT_FINANCIAL_BULK_RECORD: "non-account-bulk-record",
    TRADE_FINANCE: "trade-finance-approval",
    FOREX_DEAL: "forex-deal-transactions",
    LIQUIDITY_MANAGEMENT: "liquidity-management-approval",
    CREDIT_FACILITY: "accounts-financial",
  },
  nonFinancialTxn: {
    ACCOUNT_NON_FINANCIAL: "accounts-non-financial",
    NON_FINANCIAL_BULK_FILE: "bulk-file-non-financial",
    NON_FINANCIAL_BULK_RECORD: "bulk-record-non-financial",
    BULK_RECORD_ADMIN: "bulk-record-admin",
    PAYEE_BILLER: "beneficiary",
    BILLER_MAINTENANCE: "biller-registration-approval",
    TRADE_FINANCE_MAINTENANCE: "trade-finance-approval",
    OTHER_TRANSACTION: "other-transactions-approval",
    PARTY_MAINTENANCE: "corporate-activity-log",
    ADMIN_MAINTENANCE: "admin-activity-log",
  },
} as const satisfies Record<KindGroup, Record<string, string>>;

/** Returns the component that lists a kind. Unknown kinds use the list of account transactions, whose columns fit them. */
export const listOf = (kind: string): string =>
  ({ ...lists.financialTxn, ...lists.nonFinancialTxn })[kind as "PAYMENTS"] ?? "accounts-financial";

const order: readonly string[] = [...Object.keys(lists.financialTxn), ...Object.keys(lists.nonFinancialTxn)];

/** Sorts kinds into their fixed order, with unknown kinds at the end. */
export const inOrder = <Of extends { kind: string }>(counts: readonly Of[]): Of[] => {
  const placeOf = ({ kind }: Of) => (order.includes(kind) ? order.indexOf(kind) : order.length);
  return counts.toSorted((a, b) => placeOf(a) - placeOf(b));
};

export const groupOf = (kind: string): KindGroup => (kind in lists.nonFinancialTxn ? "nonFinancialTxn" : "financialTxn");

/** Returns the group to show first: the financial one, unless there are only non-financial transactions. */
export const filledGroup = (kinds: readonly string[]): KindGroup =>
  kinds.length && kinds.every((kind) => groupOf(kind) === "nonFinancialTxn") ? "nonFinancialTxn" : "financialTxn";

export const groups = (["financialTxn", "nonFinancialTxn"] as const).map((id) => ({ id, label: nls[id] }));

const texts: Record<string, string> = nls;

/** Kinds that have the same label as another kind. */
const namesakes: Record<string, string> = { BULK_RECORD_ADMIN: "BULK_RECORD", TRADE_FINANCE_MAINTENANCE: "TRADE_FINANCE" };

export const kindLabel = (kind: string): string => texts[namesakes[kind] ?? kind] ?? "";

export const countText = (kind: string, count: number): string =>
  format(texts[`${kind}_COUNT`] ?? bidi`${kindLabel(kind)} ({count})`, { count: String(count) });
