/*
 * Lets administrators read and set how many payees each role and segment may add, in total and by
 * payee type. A change never alters the numbers in force: it is stored as `next` with tomorrow's
 * date, and reading goes through `inForce`. Saving again before then replaces the waiting change.
 */
import { day } from "../data/dates";
import { refuse } from "../server/refusal";
import { by, get, put, task } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { inForce, restrictions } from "./data/payee-restrictions";

const payeeType = oneOf(
  "INTERNAL",
  "INTERNATIONAL",
  "DOMESTIC",
  "INDIADOMESTICNEFT",
  "INDIADOMESTICRTGS",
  "INDIADOMESTICIMPS",
  "DOMESTICDEMANDDRAFT",
  "INTERNATIONALDEMANDDRAFT",
  "UKDOMESTICFASTER",
  "UKDOMESTICNONFASTER",
  "SEPADOMESTICCARDTRANSFER",
  "SEPADOMESTICCREDITTRANSFER",
);

const find = (role: string, segment: string) =>
  restrictions.find((restriction) => restriction.enterpriseRole === role && restriction.segment === segment);

/** How many payees the users of each segment can add in a day. */
export default by(
  ["ADMIN"],
  [
    get("payeeRestrictions/{enterpriseRole}/{segment}", ({ enterpriseRole, segment }) => {
      // A pair without a restriction is answered with null, not refused.
      const found = find(enterpriseRole, segment);
      return { payeeRestriction: found ? inForce(found) : null };
    }),
    task(
      "PC_M_PR",
      "Beneficiary Restriction Setup",
      put(
        "payeeRestrictions/{enterpriseRole}/{segment}",
        { total: "number", byType: listOf({ payeeType, count: "number" }) },
        ({ enterpriseRole, segment, body }) => {
          // Wraps each count as a total so that one test covers them all: 0 passes, while -1 and
          // 2.5 are refused.
          if ([body, ...body.byType.map(({ count }) => ({ total: count }))].some(({ total }) => total < 0 || !Number.isInteger(total)))
            refuse("PERN_PY_0040", "A count must be a whole number.");
          const found = find(enterpriseRole, segment);
          // Compares with the change that is waiting, if there is one, since that is what was
          // saved last.
          const held = (found?.next ?? found)?.byType ?? [];
          // An unchanged number may exceed a lowered total, which then counts instead.
          const isHeld = (one: (typeof body.byType)[0]) =>
            held.some((before) => before.payeeType === one.payeeType && before.count === one.count);
          // If INTERNAL is held at 10 and the total drops to 5, sending 10 again is accepted but 8
          // is refused.
          if (body.byType.some((one) => one.count > body.total && !isHeld(one))) refuse("PERN_PY_0041", "No type can exceed the total.");
          const effectiveDate = day(1).slice(0, 10);
          // A first restriction has no earlier numbers, so its record is created with a total of
          // 999 and no types, and the entered ones wait in `next`.
          if (found) found.next = { ...body, effectiveDate };
          else restrictions.push({ enterpriseRole, segment, total: 999, byType: [], effectiveDate, next: { ...body, effectiveDate } });
        },
      ),
    ),
  ],
);
