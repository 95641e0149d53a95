import { detailsPage } from "@/components/term-deposits/follow-ups";
import type { Account, HoldingType } from "@/records/accounts";

/** Returns the name of the page for an account of this type. */
export const detailsOf = (type: HoldingType) =>
  (({ CSA: "demand-deposit-details", TRD: detailsPage(), RD: "rd-details", LON: "loan-details", CCA: "card-details" }) as const)[type];

export const statementOf = {
  CSA: "demand-deposit-transactions",
  TRD: "term-deposit-transactions",
  RD: "recurring-deposit-transactions",
  LON: "loan-transactions",
  CCA: "card-statement",
} as const satisfies Record<HoldingType, string>;

/** Screens that can only be used for active deposits. */
const ofRunning = ["td-topup", "td-amend", "td-partial-redeem", "rd-topup", "rd-amend", "rd-arrears"];

/** True if a screen can be used for an account. A matured deposit that couldn't be paid out can only be viewed and closed. */
export const canUseScreen = ({ status = "ACTIVE" }: Pick<Account, "status">, name: string): boolean =>
  status === "ACTIVE" || !ofRunning.includes(name);
