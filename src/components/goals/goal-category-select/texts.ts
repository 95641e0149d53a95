/*
 * Holds the texts for choosing a category and setting the goal's amount. Words in braces are
 * placeholders that are filled in when a text is formatted. The captions are looked up by the
 * category's name in lower case, so a category named otherwise has no caption.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("goal-category-select", {
  category_title: "Goal Category",
  begin: "Let's begin! Choose your dream Goal",
  help: "We will help you achieve it",
  none: "No categories found!",
  sub: "Now choose what category of {categoryName} would you aspire for!",
  captions: {
    house: "There's no place like home",
    car: "Find best available rates",
    vacation: "Relax and unwind",
    celebration: "Make new memories",
  } as Record<string, string>,
  goal: {
    calculator: {
      amount_title: "Set Goal Amount",
      great: "Great Going!",
      chosen: "You have chosen: {categoryName}",
      toAchieve: "To achieve this Goal you need to set a Goal Amount!",
      amount: "Enter Goal Amount",
      min: "Min Amount: {minAmount}",
      max: "Max Amount: {maxAmount}",
      proceed: "Proceed",
    },
  },
});
