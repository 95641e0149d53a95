import type { PayeeRestriction } from "@/records/payee-restrictions";
import type { Payee } from "@/records/payees";
import { segmentOf } from "../../data/authentication-maintenances";
import { day } from "../../data/dates";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { stored } from "../../server/state";

export const restrictions = stored((): PayeeRestriction[] => [
  {
    enterpriseRole: "retailuser",
    segment: "MASS",
    total: 10,
    byType: [
      { payeeType: "INTERNAL", count: 10 },
      { payeeType: "DOMESTIC", count: 10 },
      { payeeType: "INTERNATIONAL", count: 2 },
      { payeeType: "INDIADOMESTICNEFT", count: 8 },
      { payeeType: "DOMESTICDEMANDDRAFT", count: 5 },
      { payeeType: "INTERNATIONALDEMANDDRAFT", count: 1 },
    ],
    effectiveDate: day(-200).slice(0, 10),
  },
]);

/** Returns a restriction as it applies today. Changes take effect on their day. */
export function inForce(restriction: PayeeRestriction): PayeeRestriction {
  const { next } = restriction;
  if (next && next.effectiveDate <= today()) Object.assign(restriction, next, { next: undefined });
  return restriction;
}

/** The type of a payee as restrictions name it, e.g. `DOMESTICDEMANDDRAFT`. */
const kindOf = ({ payeeType, demandDraftPayeeType }: Pick<Payee, "payeeType" | "demandDraftPayeeType">) =>
  payeeType === "DEMANDDRAFT" ? `${demandDraftPayeeType === "INT" ? "INTERNATIONAL" : "DOMESTIC"}DEMANDDRAFT` : payeeType;

/** True if the user can add this payee today, in addition to those already added. */
export function mayAdd(user: User, payee: Pick<Payee, "payeeType" | "demandDraftPayeeType">, today: Payee[]): boolean {
  const restriction = restrictions.find(({ segment }) => segment === segmentOf(user));
  if (!restriction) return true;
  const { total, byType } = inForce(restriction);
  const kind = kindOf(payee);
  const most = byType?.find(({ payeeType }) => payeeType === kind)?.count ?? total;
  return today.length < total && today.filter((one) => kindOf(one) === kind).length < most;
}
