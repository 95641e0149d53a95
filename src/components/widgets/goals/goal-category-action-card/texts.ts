import { bundle } from "@/resources/bundle";

/**
 * The card looks titles up as `${name}_title`, so keys need this ending.
 */
export const nls = bundle("goal-category-action-card", {
  "goal-category_title": "Goal Category",
});
