/*
 * Holds the English texts for listing, creating, changing and deleting budgets. Words in braces,
 * such as {category} or {percent}, are slots for values, so a rewording has to keep their names
 * unchanged.
 */
import { bundle } from "@/resources/bundle";

/**
 * The texts nest by action, so create, update and delete each have their own label and success
 * message.
 */
export const nls = bundle("list-budget", {
  budget: {
    title: "Budget",
    list: "My Budgets",
    none: "No Budget exists.",
    help: "Set a budget for a category, and see how much of it is spent.",
    create: { label: "Create Budget", successMsg: "Your budget has been created successfully." },
    update: { label: "Update", heading: "Update Budget", successMsg: "Your budget has been updated successfully." },
    delete: { label: "Delete", question: "Do you want to delete the budget for {category}?", successMsg: "Your budget has been deleted." },
    ended: "Ended",
    goOn: "Go on This Month",
    between: "{from} – {to}",
    amountHelp: "For all these months together.",
    msg: "Every category has a budget already.",
    consumedtitletooltip: "{percent}% Consumed",
    category: "Category",
    taken: "There is a budget for {categories} already. You can change it in the list.",
    amount: "Budget Amount",
    period: "Period",
    use: "Consumed",
    periodicity: "For how long does the budget hold?",
    periodicities: { Once: "This month", Custom: "Months of my choice" },
    from: "From",
    to: "To",
    wrongEnd: "A budget can't end before it starts.",
  },
});
