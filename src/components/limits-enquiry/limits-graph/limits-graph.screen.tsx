/*
 * Draws today's limits at one level and lists what will differ on the next day. Figures pass
 * through the helpers of `levels` first, so what is drawn or compared is the limit that really
 * applies, with the user's own taken into account. The changes are collected before anything is
 * rendered, those per transaction ahead of the daily and monthly ones, and their section is left
 * out if there are none.
 */
import { Progress } from "@mantine/core";
import { addDays } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { UtilisationBar } from "@/framework/elements/api/display/utilisation-bar";
import { valueAsText } from "@/framework/elements/api/display/value";
import { type ComponentParams, screen } from "@/framework/screen";
import type { LimitPeriodicity } from "@/records/limits";
import { effectiveLimit, type Level, type LimitValue, leastInForce, remainingLimit } from "../levels";
import { nls } from "../user-limit.texts";
import styles from "./limits-graph.module.css";

const { messages } = nls.limitsInquiry;

interface Params {
  /** Today's limits at the level that is shown. */
  level: Level;
  today: string;
  /** The limits on the next day, if they are known. */
  next?: Level;
  /** The touch point's name. */
  accessPoint: string;
}

const headings: Record<LimitPeriodicity, string> = { DAILY: messages.dailyLimits, MONTHLY: messages.monthlyLimits };
const missing: Record<LimitPeriodicity, string> = { DAILY: messages.noDailyLimitsAssigned, MONTHLY: messages.noMonthlyLimitsAssigned };

/** The percentage of use from which a limit is shown in red. */
const nearlyAll = 90;

/** Shows the limits per transaction, and how much of the daily and monthly limits was used. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ level, next, today, accessPoint }) => {
    const money = (amount: number) => ({ amount, currency: level.currency });
    // Serves amounts and counts alike: `shown` either adds the currency or leaves a plain number.
    const chart = (title: string, figure: LimitValue, shown: (figure: number) => number | ReturnType<typeof money>) => {
      const total = effectiveLimit(figure);
      const { used } = figure;
      // Without the use there is no share or remainder to calculate, so only the total is shown.
      // Returning here also guarantees that `remainingLimit` below gives a number.
      if (used === undefined) return <UtilisationBar label={title} total={shown(total)} />;
      // 4475 used of 5000 is 89.5%, which rounds to 90 and is already red. Use above a limit that
      // was lowered later stays at 100. A total of 0 counts as fully used, which also avoids
      // dividing by it.
      const share = total ? Math.min(100, Math.round((100 * used) / total)) : 100;
      const texts = {
        total: valueAsText(shown(total)),
        utilized: valueAsText(shown(used)),
        available: valueAsText(shown(remainingLimit(figure, level.currency)!)),
      };
      return (
        <figure aria-label={title}>
          <strong>{title}</strong>
          <Progress value={share} color={share >= nearlyAll ? "red" : undefined} aria-label={title} my="xs" />
          <figcaption>
            <div>{format(messages.percent, { share })}</div>
            <div>{format(messages.utilizedPieChart, texts)}</div>
            <div>{format(messages.availablePieChart, texts)}</div>
          </figcaption>
        </figure>
      );
    };
    // The stricter figure applies at both ends: the higher minimum and the lower maximum. The
    // order of the rows matters, because the two days are compared by position.
    const perTransaction = ({ each }: Level) =>
      each && [
        { label: messages.minimum_amount_label, value: money(leastInForce(each.least)) },
        { label: messages.maximum_amount_label, value: money(effectiveLimit(each.most)) },
      ];
    const ofEach = perTransaction(level);
    // Keeps only the rows whose amount changes. If the maximum goes from 4000 to 6000 and the
    // minimum stays at 150, only the maximum is listed. Without such limits on both days there is
    // nothing to compare.
    const ofEachNext = ofEach && next && perTransaction(next)?.filter(({ value }, at) => value.amount !== ofEach[at]!.value.amount);
    const ofPeriods = (["DAILY", "MONTHLY"] as const).flatMap((periodicity) => {
      const [now, then] = [level[periodicity], next?.[periodicity]];
      // A period is compared only if it has limits on both days.
      if (!now || !then) return [];
      const [amount, count] = [effectiveLimit(then.amount), effectiveLimit(then.count)];
      // Compares the limits that apply, not the user's entries: an own limit above the bank's
      // changes nothing and isn't announced. If the count goes from 20 to 3 and the amount stays,
      // only the text about the count remains.
      const texts = [
        amount !== effectiveLimit(now.amount) && format(messages.tomorrowAmount, { amount: valueAsText(money(amount)) }),
        count !== effectiveLimit(now.count) && format(messages.tomorrowCount, { count }),
      ].filter((text) => text !== false);
      return texts.length ? [{ label: headings[periodicity], value: texts }] : [];
    });
    const changes = [...(ofEachNext ?? []), ...ofPeriods];
    return (
      <>
        {ofEach && (
          <PageSection heading={messages.perTxnLimit}>
            <Rows rows={ofEach} />
          </PageSection>
        )}
        {(["DAILY", "MONTHLY"] as const).map((periodicity) => {
          // Undefined if the level has no limits for this period. The section is still shown then,
          // with a sentence that says so.
          const period = level[periodicity];
          return (
            <PageSection key={periodicity} heading={headings[periodicity]}>
              {period ? (
                <div className={styles.charts}>
                  {chart(messages.amountUtilizationStatus, period.amount, money)}
                  {chart(messages.countUtilizationStatus, period.count, Number)}
                </div>
              ) : (
                <p>{format(missing[periodicity], { accessPoint })}</p>
              )}
            </PageSection>
          );
        })}
        {changes.length > 0 && (
          <PageSection
            heading={messages.viewFutureLinkage}
            caption={format(messages.willBeEffective, { date: formatDate(addDays(today)) })}
          >
            <Rows rows={changes} />
          </PageSection>
        )}
      </>
    );
  },
);
