import { detailsPage } from "@/components/term-deposits/follow-ups";
import type { Account, HoldingType } from "@/records/accounts";

/** Where an account of each kind is shown. */
export const detailsOf = (type: HoldingType) =>
  (({ CSA: "demand-deposit-details", TRD: detailsPage(), RD: "rd-details", LON: "loan-details", CCA: "card-details" }) as const)[type];

export const statementOf = {
  CSA: "demand-deposit-transactions",
  TRD: "term-deposit-transactions",
  RD: "recurring-deposit-transactions",
  LON: "loan-transactions",
  CCA: "card-statement",
} as const satisfies Record<HoldingType, string>;

/** What can't be done any more once a deposit has come to its end. */
const ofRunning = ["td-topup", "td-amend", "td-partial-redeem", "rd-topup", "rd-amend", "rd-arrears"];

/** Whether a screen can still do something for an account. A deposit that couldn't be paid out at its end can only be looked at and closed. */
export const canUseScreen = ({ status = "ACTIVE" }: Pick<Account, "status">, name: string): boolean =>
  status === "ACTIVE" || !ofRunning.includes(name);
