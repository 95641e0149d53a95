/*
 * Shows how many active goals the customer has and which is due next, with buttons to create and
 * manage goals. `fetchGoals` reads the list, lets `nextDue` pick one goal and completes it if
 * necessary, so the screen gets the count and the goal together. The buttons stand outside
 * `Loaded` and don't depend on the goals.
 */
import { Group, Text } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import { pictureOf } from "@/components/goals/goal";
import { fetchGoal, listGoals } from "@/components/goals/model";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { valueAsText } from "@/framework/elements/api/display/value";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { screen } from "@/framework/screen";
import type { ListedGoal } from "@/records/goals";
import { nls } from "./texts";

/** Returns the goal with the earliest date, or the first of several with the same date. Undefined if there are no goals. */
export const nextDue = <G extends Pick<ListedGoal, "tenure">>(goals: readonly G[]): G | undefined =>
  goals.reduce<G | undefined>((next, goal) => (next && next.tenure.date <= goal.tenure.date ? next : goal), undefined);

/**
 * Returns the number of active goals and the one with the earliest date. Without goals, `count` is
 * 0 and `next` is undefined, which makes the screen say that there are none.
 */
async function fetchGoals(): Promise<{ count: number; next?: ListedGoal }> {
  const goals = await listGoals("ACTIVE");
  const next = nextDue(goals);
  // The details are fetched only if the list has no name for the goal, which saves a call
  // otherwise. They are laid over the listed goal, so their fields win. If `unlessLate` gives
  // undefined, spreading it adds nothing, and the goal is shown with its date but without a name.
  return { count: goals.length, next: next && !next.goalName ? { ...next, ...(await unlessLate(() => fetchGoal(next.id))) } : next };
}

/** The number of active goals, and the one that is due next. */
export default screen(
  () => ({ goals: reading(fetchGoals) }),
  ({ goals }) => (
    <PageSection heading={nls.header}>
      <Loaded reading={goals}>
        {({ count, next }) =>
          next ? (
            <>
              <p>{format(nls.active, { totalGoals: count })}</p>
              <Group wrap="nowrap">
                <Portrait name={next.goalName ?? ""} picture={pictureOf(next)} size="lg" />
                <div style={{ overflowWrap: "anywhere" }}>
                  <Text c="dimmed" size="sm">
                    {nls.nextDue}
                  </Text>
                  <strong>{next.goalName}</strong>
                  <div>{valueAsText(next.tenure.date)}</div>
                </div>
              </Group>
            </>
          ) : (
            <p>{nls.none}</p>
          )
        }
      </Loaded>
      <Group mt="md">
        <ScreenButton variant="default" to="goal-category-select">
          {nls.createGoal}
        </ScreenButton>
        <ScreenButton variant="default" to="list-goal">
          {nls.manageGoals}
        </ScreenButton>
      </Group>
    </PageSection>
  ),
  { reads: "goals" },
);
