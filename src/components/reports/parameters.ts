/*
 * Finds the screen that asks for a report's parameters. Many reports share a screen, e.g. `A7` and
 * `C1`, so a change to one screen can affect several reports. The codes `A22` to `A24` are also
 * listed in `parameter-screen.tsx`, where they change the label of the party, so both places must
 * agree.
 */
import type { ScreenName } from "@/framework/screen";

/** The screen with the parameters of each report, by the report's code. Other reports have no parameters. */
const screens: Record<string, ScreenName> = {
  A1: "user-creation-report",
  A2: "resource-role-mapping-report",
  A3: "wallets-kyc-report",
  A4: "wallets-opened-report",
  A6: "wallets-txn-activity-report",
  A7: "party-param-report",
  A8: "pending-approvals-report",
  A9: "party-param-report",
  A10: "party-param-report",
  A11: "party-param-report",
  A12: "party-param-report",
  A13: "party-param-report",
  A14: "party-param-report",
  A16: "epi-reconciliation-report",
  A17: "bill-payment-report",
  A18: "biller-reconciliation-report",
  A19: "biller-registration-report",
  A20: "wallets-user-activity-report",
  A21: "user-segment-report",
  A22: "api-consumption-report",
  A23: "fatca-compliance-declaration-report",
  A24: "fatca-compliance-declaration-status-report",
  C1: "party-param-report",
  C2: "pending-approvals-report",
  C3: "party-param-report",
  C4: "party-param-report",
  C6: "party-param-report",
  C7: "party-param-report",
  U1: "pending-approvals-report",
  U2: "party-param-report",
  U3: "daily-balance-position-report",
  U4: "transaction-summary-report",
};

/**
 * Gives undefined for a code without an entry, such as `A5`. The type of `screens` doesn't show
 * this, so the return type does.
 */
export const parameterScreenOf = (code: string): ScreenName | undefined => screens[code];
