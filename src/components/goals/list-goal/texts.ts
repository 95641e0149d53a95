/*
 * Provides the wording for the list of goals and its cards; the overview of a single goal borrows
 * some of it.
 */
import { bundle } from "@/resources/bundle";

/**
 * The placeholders are matched by name, so `goalAmountt` and `finalAmountRedeemed` must stay
 * spelled as in the card's `format` calls. `years`, `months` and `days` have a form for one and a
 * form for other counts, e.g. "1 Day" and "3 Days".
 */
export const nls = bundle("list-goal", {
  goals: {
    myGoals: "My Goals",
    closedGoals: "Closed Goals",
    none: "There are no goals available",
    amount: "Goal Amount: {goalAmountt}",
    targetDate: "Target Date: {date}",
    years: { one: "{count} Year", other: "{count} Years" },
    months: { one: "{count} Month", other: "{count} Months" },
    days: { one: "{count} Day", other: "{count} Days" },
    achieved: "{percent}% Achieved",
    viewDetails: "View Details",
    viewDetailsTitle: "Click to View Details",
    picture: "Goal Category",
    finalAmount: "Final Amount: {finalAmountRedeemed}",
    closingDate: "Closing Date: {date}",
    finalValue: "Final Amount",
    closedOn: "Closing Date",
    create: "Create Goal",
    calculator: "Goal Calculator",
    viewClosed: "View Closed Goals",
    closedHelp: "Viewing the list of all your goals which are in closed status.",
    help: "Set your Goals & we will help you achieve them -",
    quatation: "Courage is the first step towards every dream. – A saver",
  },
});
