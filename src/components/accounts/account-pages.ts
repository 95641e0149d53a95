import { detailsPage } from "@/components/term-deposits/follow-ups";
import type { HoldingType } from "@/records/accounts";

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
