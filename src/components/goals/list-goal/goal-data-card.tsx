/*
 * Shows one goal as a card in a list, with a button that hands control back through `onOpen`. The
 * goal's status decides the middle part: a closed goal shows what it paid out and when, while
 * another goal shows its target date, the time left and a progress bar. The card keeps no state,
 * and all its figures come from the goal it is given.
 */
import { Button } from "@mantine/core";
import { getDate } from "@/base-models/dates";
import { format, joinedUnits, joinTexts, plural, withLabel } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { UtilisationBar } from "@/framework/elements/api/display/utilisation-bar";
import { valueAsText } from "@/framework/elements/api/display/value";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { pictureOf } from "../goal";
import type { WholeGoal } from "../model";
import { achievedOf, timeLeft } from "../progress";
import { nls } from "./texts";

const texts = nls.goals;

/** Returns the time until a date, e.g. "1 Year 2 Months 3 Days". Parts that are zero are left out. */
function timeText(date: string): string {
  const { year, month, day } = timeLeft(getDate(), date);
  // `year && …` yields the number 0 for an empty part, so 0 years, 2 months and 3 days give [0, "2
  // Months", "3 Days"], and `joinedUnits` receives the zero.
  return joinedUnits([year && plural(texts.years, year), month && plural(texts.months, month), day && plural(texts.days, day)]);
}

/** A goal with its progress or, if it's closed, its final amount. */
export function GoalDataCard({ goal, onOpen }: { goal: WholeGoal; onOpen: () => void }) {
  const { goalName, status, targetAmount, currentAmount, tenure, closingDate, finalAmount } = goal;
  // Only "CLOSED" selects the final figures; a goal with another status is shown with its
  // progress. The final amount and the closing date are checked separately below, since either may
  // be missing.
  const isClosed = status === "CLOSED";
  return (
    <PageSection
      heading={goalName}
      caption={joinTexts([goal.categoryName, goal.subCategoryName], " > ")}
      aside={<Portrait name={goalName} picture={pictureOf(goal)} alt={texts.picture} size="lg" />}
    >
      <p>{format(texts.amount, { goalAmountt: valueAsText(targetAmount) })}</p>
      {isClosed ? (
        <>
          {finalAmount && <p>{format(texts.finalAmount, { finalAmountRedeemed: valueAsText(finalAmount) })}</p>}
          {closingDate && <p>{format(texts.closingDate, { date: valueAsText(closingDate) })}</p>}
        </>
      ) : (
        <>
          <p>{joinTexts([format(texts.targetDate, { date: valueAsText(tenure.date) }), timeText(tenure.date)], " – ")}</p>
          <UtilisationBar
            label={format(texts.achieved, { percent: achievedOf({ currentAmount, targetAmount }) })}
            used={currentAmount}
            total={targetAmount}
            warns={false}
          />
        </>
      )}
      <Button variant="default" mt="md" title={texts.viewDetailsTitle} onClick={onOpen} aria-label={withLabel(texts.viewDetails, goalName)}>
        {texts.viewDetails}
      </Button>
    </PageSection>
  );
}
