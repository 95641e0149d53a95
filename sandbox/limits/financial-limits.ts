/*
 * Lets administrators list, read, create and delete limits, which live in the shared `limits`
 * array. A new limit passes two stages before it is added: `takes` fixes the shape of the body,
 * then `check` applies the rules that tie its fields together. A deletion first settles who keeps
 * the limit and whether a package still uses it. Reads are narrowed to the limits that the user
 * may know of.
 */
import { currencies } from "../data/forex";
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, remove, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";
import { limitPackages } from "./data/limit-packages";
import { isKeptBy, isKnownTo, limits } from "./data/limits";

const duration = { days: "number", hours: "number", minutes: "number", seconds: "number" } as const;

/**
 * The fields of the three types are optional here, since this shape doesn't tie them to
 * `limitType`. `check` does that with `fieldsOf`.
 */
const takes = {
  limitName: "text",
  limitDescription: "text",
  limitType: oneOf("TXN", "PER", "DUR"),
  currency: "text",
  "amountRange?": { minTransaction: "amount", maxTransaction: "amount" },
  "maxAmount?": "amount",
  "maxCount?": "number",
  "periodicity?": oneOf("DAILY", "MONTHLY"),
  "durationLimitSlots?": listOf({ startDuration: duration, endDuration: duration, amount: "amount" }),
} as const;

/**
 * 1 day, 2 hours and 30 minutes give (1 * 24 + 2) * 60 + 30 = 1590, so that durations can be
 * compared as plain numbers.
 */
const minutesOf = ({ days, hours, minutes }: Shaped<typeof duration>) => (days * 24 + hours) * 60 + minutes;

/** The fields that each type of limit must have, and that no other type can have. */
const fieldsOf = {
  TXN: ["amountRange"],
  PER: ["maxAmount", "maxCount", "periodicity"],
  DUR: ["durationLimitSlots"],
} as const;

function check(limit: Shaped<typeof takes>): void {
  const { limitType, currency, amountRange, maxAmount, maxCount, durationLimitSlots: slots = [] } = limit;
  // The two sides differ in both wrong cases. A PER limit without `maxCount` gives false against
  // true, so a field is missing. One with an `amountRange` gives true against false, so it has a
  // foreign field.
  for (const [kind, fields] of Object.entries(fieldsOf))
    for (const field of fields)
      if ((limit[field] !== undefined) !== (kind === limitType))
        refuse("PERN_LIM_0020", say`${field} ${kind === limitType ? "is missing" : "belongs to another kind of limit"}.`);
  const amounts = [amountRange?.minTransaction, amountRange?.maxTransaction, maxAmount, ...slots.map(({ amount }) => amount)];
  if (amounts.some((amount) => amount && amount.currency !== currency))
    refuse("PERN_LIM_0021", "All amounts of a limit must be in its currency.");
  if (amounts.some((amount) => amount && amount.amount < 0)) refuse("PERN_LIM_0022", "A limit can't be negative.");
  if (amountRange && amountRange.minTransaction.amount >= amountRange.maxTransaction.amount)
    refuse("PERN_LIM_0023", "Minimum amount should be lesser than the maximum amount.");
  if (maxCount !== undefined && !(Number.isInteger(maxCount) && maxCount > 0)) refuse("PERN_LIM_0024", "Enter a valid number");
  // The first period must start at minute 0, and each later one exactly where the one before it
  // ended: 0–60 and 60–1440 pass, but 0–60 and 90–1440 leave a gap. Types without slots pass, as
  // `every` holds for an empty list.
  const isChain = slots.every(
    ({ startDuration, endDuration }, index) =>
      minutesOf(startDuration) === (index ? minutesOf(slots[index - 1]!.endDuration) : 0) &&
      minutesOf(endDuration) > minutesOf(startDuration),
  );
  if (!isChain) refuse("PERN_LIM_0025", "The time periods must follow each other.");
}

/** The bank's staff and the companies' administrators each maintain their own limits. */
export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("financialLimits", ({ user, query }) => ({
      limitDTOs: where(limits.filter(isKnownTo(user)), query, "limitType", "limitName~", "limitDescription~", "currency", {
        // Dates are compared as text, after the time is cut off the bound. A limit whose
        // `updatedOn` equals a bound is kept.
        fromDate: ({ updatedOn }, from) => updatedOn >= from.slice(0, 10),
        toDate: ({ updatedOn }, to) => updatedOn <= to.slice(0, 10),
      }).map(({ partyId: _, ...limit }) => limit),
    })),
    get("financialLimits/{limitId}", ({ user, limitId }) => ({
      limitDTO: findOrRefuse(limits.filter(isKnownTo(user)), limitId, "limitId"),
    })),
    by(
      ["ADMIN", "CORPADMIN", "CORP", "RETAIL"],
      get("currency", () => ({
        currencyList: currencies,
      })),
    ),
    task(
      "FL_M_CLD",
      "Limit Definition",
      post("financialLimits", takes, ({ user, body }) => {
        check(body);
        if (limits.some(({ limitName }) => limitName === body.limitName)) refuse("PERN_LIM_0026", "A limit with this name already exists.");
        // The owner and the company come from the signed-in user. They stand after the spread, so
        // that they win over anything in the body.
        limits.push({
          ...body,
          limitId: String(9000 + Number(digits(4))),
          owner: user.segment === "CORPADMIN" ? "CORPADMIN" : "ADMIN",
          partyId: user.segment === "CORPADMIN" ? user.party.id.value : undefined,
          updatedOn: today(),
        });
      }),
    ),
    task(
      "FL_M_DLD",
      "Delete Limit",
      remove("financialLimits/{limitId}", ({ user, limitId }) => {
        const limit = findOrRefuse(limits, limitId, "limitId");
        if (!isKeptBy(user, limit))
          refuse(
            "PERN_LIM_0027",
            limit.partyId
              ? "No deletion is allowed in this limit definition, as this limit is created by a corporate administrator."
              : "This limit is the bank's.",
          );
        // Linkages that have ended count too, because the package still holds them. This has to
        // come before `discard`, or a package would be left with a limit that no longer exists.
        const holder = limitPackages.find(({ targetLimitLinkages }) =>
          targetLimitLinkages.some((linkage) => linkage.limits.some((used) => used.limitId === limitId)),
        );
        if (holder) refuse("PERN_LIM_0028", say`The limit package "${holder.key.id}" uses this limit.`);
        discard(limits, limitId, "limitId");
      }),
      { single: true },
    ),
  ],
);
