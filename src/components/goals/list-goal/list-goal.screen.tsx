/*
 * Builds the screen that lists a customer's goals, either the active or the closed ones. The first
 * function decides which kind is wanted and starts the reading; the second renders the cards once
 * the reading has loaded, or an empty state if no goals were found. Opening a card passes the
 * goal's ID and status on to "manage-goal", which needs both to fetch it.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchGoals } from "../model";
import { GoalDataCard } from "./goal-data-card";
import { nls } from "./texts";

const texts = nls.goals;

interface Params {
  /** "No" for the closed goals. */
  isActive?: string;
}

/** The customer's goals, with links for creating new ones. */
export const listGoal = (areClosed?: true) =>
  screen(
    ({ params }: ComponentParams<Params>) => {
      // `areClosed` outweighs the parameter: `listGoal(true)` shows closed goals whatever
      // `isActive` says. Otherwise exactly "No" selects them, so a missing parameter gives the
      // active goals.
      const isActive = !areClosed && params.isActive !== "No";
      // `isActive` is returned with the reading so that the heading, the help and the links follow
      // the same choice as the request.
      return { isActive, goals: reading(() => fetchGoals(isActive ? "ACTIVE" : "CLOSED")) };
    },
    ({ isActive, goals }, dashboard) => (
      <>
        <p>{isActive ? texts.help : texts.closedHelp}</p>
        {isActive && (
          <Group>
            <ScreenButton to="goal-category-select">{texts.create}</ScreenButton>
            <ScreenButton variant="default" to="goal-category-select" params={{ calculateGoal: true }}>
              {texts.calculator}
            </ScreenButton>
            <ScreenButton variant="subtle" to="closed-goal">
              {texts.viewClosed}
            </ScreenButton>
          </Group>
        )}
        <Loaded reading={goals}>
          {(found) =>
            found.length ? (
              found.map((goal) => (
                <GoalDataCard
                  key={goal.id}
                  goal={goal}
                  onOpen={() => dashboard.loadComponent("manage-goal", { id: goal.id, status: goal.status })}
                />
              ))
            ) : (
              <EmptyState title={texts.none} text={isActive ? texts.quatation : undefined} />
            )
          }
        </Loaded>
      </>
    ),
    { heading: ({ isActive }) => (isActive ? texts.myGoals : texts.closedGoals), reads: "goals" },
  );

/**
 * Created without `areClosed`, so the `isActive` parameter decides here.
 */
export default listGoal();
