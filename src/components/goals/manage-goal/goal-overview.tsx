/*
 * Presents the fixed details of a goal as rows and, while its status is "ACTIVE", a bar of what
 * has been saved towards the target. The maturity date and the closing date exclude each other: as
 * soon as a closing date exists, the maturity row's value becomes `false`. The labels are drawn
 * from three bundles.
 */
import { format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { UtilisationBar } from "@/framework/elements/api/display/utilisation-bar";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { nls as creation } from "../create-goal/texts";
import { pictureOf } from "../goal";
import { nls as list } from "../list-goal/texts";
import type { WholeGoal } from "../model";
import { achievedOf } from "../progress";
import { nls } from "./texts";

/**
 * These labels belong to the texts for creating a goal, so rewording them there changes this
 * overview too.
 */
const { summary, category } = creation.goal.account;

/** The details of a goal, and how much has been saved. */
export const GoalOverview = ({ goal }: { goal: WholeGoal }) => (
  <PageSection heading={goal.goalName} aside={<Portrait name={goal.goalName} picture={pictureOf(goal)} size="lg" />}>
    <Rows
      rows={[
        { label: category, value: [goal.categoryName, goal.subCategoryName] },
        { label: nls.manageGoal.opened, value: goal.openingDate },
        { label: summary.maturityDate, value: !goal.closingDate && goal.tenure.date },
        { label: list.goals.closedOn, value: goal.closingDate },
        { label: list.goals.finalValue, value: goal.finalAmount },
      ]}
    />
    {goal.status === "ACTIVE" && (
      <UtilisationBar
        label={format(list.goals.achieved, { percent: achievedOf(goal) })}
        used={goal.currentAmount}
        total={goal.targetAmount}
        warns={false}
      />
    )}
  </PageSection>
);
