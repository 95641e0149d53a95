import { rounded } from "@/base-models/money";
import { day } from "../../data/dates";
import { today } from "../../server/clock";
import { stored } from "../../server/state";
import { priceOn, schemeOf } from "./schemes";

/** A change of a holding. All figures of an investment account are calculated from its movements. */
export interface Movement {
  accountId: string;
  folioNumber: string;
  schemeCode: string;
  date: string;
  /** `DIVIDEND` is paid out, `REINVESTMENT` is a dividend that becomes units. */
  type: "PURCHASE" | "REDEEM" | "DIVIDEND" | "REINVESTMENT";
  /** 0 for a dividend that is paid out. */
  units: number;
  /** In the scheme's currency. */
  amount: number;
  /** The order that was carried out with it. */
  instructionRefId?: string;
}

export const roundedUnits = (units: number): number => Math.round(units * 1000) / 1000;

type Given = Omit<Movement, "units" | "amount" | "date"> & { date?: string };

/** A movement worth this amount, with the number of units at the day's price. A dividend that is paid out has no units. */
export function worthOf(amount: number, given: Given): Movement {
  const date = given.date ?? day(0);
  const units = given.type === "DIVIDEND" ? 0 : roundedUnits(amount / priceOn(given.schemeCode, date));
  return { ...given, date, units, amount };
}

/** A movement of this many units of a scheme, at the day's price. */
export function unitsOf(units: number, given: Given): Movement {
  const date = given.date ?? day(0);
  return { ...given, date, units, amount: rounded(units * priceOn(given.schemeCode, date), schemeOf(given.schemeCode).currency) };
}

type Line = [daysAgo: number, schemeCode: string, folioNumber: string, amount: number, type?: Movement["type"]];

const samples: Record<string, Line[]> = {
  "100160004131": [
    [800, "BNYLC", "5101001", 40_000],
    [400, "BNYLC", "5101001", 25_000],
    [200, "BNYLC", "5101002", 12_000],
    [500, "SGRMC", "5102001", 30_000],
    [300, "BNYLQ", "5101001", 50_000],
    [120, "BNYLQ", "5101001", 900, "DIVIDEND"],
    [30, "BNYLQ", "5101001", 600, "REINVESTMENT"],
    // The instalments of a weekly plan.
    ...[68, 61, 54, 47, 40, 33, 26, 19, 12, 5].map((ago): Line => [ago, "SGRCB", "5102002", 1000]),
  ],
  "100160004132": [[100, "MNSHY", "5203001", 16_000]],
  "100160008161": [
    [900, "SGRCB", "5302001", 200_000],
    [250, "BNYLQ", "5301001", 80_000],
  ],
  "100160008162": [
    [600, "MNSGL", "5403001", 1500],
    [450, "BNYLC", "5401001", 60_000],
  ],
};

/** The oldest comes first. */
export const movements = stored((): Movement[] => {
  const bought = Object.entries(samples).flatMap(([accountId, lines]) =>
    lines.map(([ago, schemeCode, folioNumber, amount, type = "PURCHASE"]) =>
      worthOf(amount, { accountId, schemeCode, folioNumber, date: day(-ago), type }),
    ),
  );
  // Sold in two parts, with nothing left.
  const sold = { accountId: "100160004131", schemeCode: "MNSHY", folioNumber: "5103001" };
  return [
    ...bought,
    unitsOf(800, { ...sold, type: "PURCHASE", date: day(-700) }),
    unitsOf(500, { ...sold, type: "REDEEM", date: day(-270) }),
    unitsOf(300, { ...sold, type: "REDEEM", date: day(-60) }),
  ].toSorted((one, other) => one.date.localeCompare(other.date));
});

/** The movements of accounts up to the end of a day. */
export const movementsUntil = (accountIds: readonly string[], date = today()): Movement[] =>
  movements.filter((one) => accountIds.includes(one.accountId) && one.date.slice(0, 10) <= date.slice(0, 10));
