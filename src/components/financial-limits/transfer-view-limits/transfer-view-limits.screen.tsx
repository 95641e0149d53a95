/*
 * Reads the limits a user holds at one access point, picks the `TL` level of one task, and shows
 * its minimum and maximum per transaction and its daily and monthly use. The view model yields
 * either that level or null, and the view leaves out the sections for which the level has no data.
 * The arithmetic lives in `levels`; the functions here only choose the figures and give them a
 * currency.
 */
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { getDate } from "@/base-models/dates";
import { bidi } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import {
  effectiveLimit,
  type LimitPeriod,
  type LimitValue,
  leastInForce,
  levelsOn,
  remainingLimit,
} from "@/components/limits-enquiry/levels";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { UtilisationBar } from "@/framework/elements/api/display/utilisation-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchUserLimits } from "@/records/limits";
import { nls } from "./texts";

const { limit } = nls;

/**
 * Both values are needed: `accessPointValue` selects which limits are read, and `taskCode` selects
 * the entry among them.
 */
interface Params {
  taskCode: string;
  accessPointValue: string;
}

const transferViewLimits = ({ params: { taskCode, accessPointValue } }: ComponentParams<Params>) => {
  const isRetailUser = configuration.userSegment === "RETAIL";
  return viewModel({
    level: reading(async () => {
      // Retail users' limits are read for `PARTY`, other users' for `USER`.
      const held = await fetchUserLimits("user", accessPointValue, ["SINGLE"], isRetailUser ? "PARTY" : "USER");
      // For users who aren't retail, `own` is emptied before the levels are worked out. The spread
      // makes a copy, so the answer itself isn't altered.
      const levels = levelsOn(getDate("ISO_DATE"), isRetailUser ? held : { ...held, own: [] });
      return levels.get(taskCode)?.find(({ id }) => id === "TL") ?? null;
    }),
  });
};

/** A transaction's limits at one touch point, and how much of them has been used. */
export default screen(
  transferViewLimits,
  (vm) => (
    <Loaded reading={vm.level}>
      {(level) => {
        // Null covers two cases: the task has no levels at all, or it has some but none with the
        // id `TL`.
        if (!level) return <p>{limit.noviewlimits}</p>;
        // Level figures are plain numbers, so the currency is added here. This has to come after
        // the null check, as it reads `level.currency`.
        const money = (amount: number) => ({ amount, currency: level.currency });
        // Builds one period's section with two bars, one for the amount and one for the count. The
        // daily and monthly sections differ only in the texts and the period passed in.
        const use = (heading: string, names: { amount: string; count: string }, { amount, count }: LimitPeriod) => {
          // `shown` turns a figure into what is displayed: `money` makes 50 into an amount with
          // the level's currency, while `Number` leaves a count of 50 as it is. An unknown `used`
          // is passed on as undefined, so that it isn't taken for a use of zero.
          const bar = (label: string, figure: LimitValue, shown: (figure: number) => number | Amount) => {
            // The row below is left out only if this is undefined. A remainder of 0 still gets its
            // row, which tells the user that the limit is used up.
            const remaining = remainingLimit(figure, level.currency);
            return (
              <>
                <UtilisationBar
                  label={bidi`${label}, ${limit.utilized}`}
                  used={figure.used === undefined ? undefined : shown(figure.used)}
                  total={shown(effectiveLimit(figure))}
                />
                <Rows rows={[remaining !== undefined && { label: limit.remaining, value: shown(remaining) }]} />
              </>
            );
          };
          return (
            <PageSection heading={heading}>
              {bar(names.amount, amount, money)}
              {bar(names.count, count, Number)}
            </PageSection>
          );
        };
        return (
          <>
            {level.each && (
              <PageSection heading={limit.initiationlimitpertransaction}>
                <Rows
                  rows={[
                    { label: limit.minimum, value: money(leastInForce(level.each.least)) },
                    { label: limit.maximum, value: money(effectiveLimit(level.each.most)) },
                  ]}
                />
              </PageSection>
            )}
            {level.DAILY && use(limit.dailytransferlimit, { amount: limit.dailyLimits, count: limit.dailyCounts }, level.DAILY)}
            {level.MONTHLY && use(limit.monthlytransferlimit, { amount: limit.monthlyLimits, count: limit.monthlyCounts }, level.MONTHLY)}
            <p>{limit.knowMoreInfo}</p>
          </>
        );
      }}
    </Loaded>
  ),
  { reads: "level" },
);
