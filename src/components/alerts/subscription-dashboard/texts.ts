/*
 * Holds the title and the card names of the subscription dashboard.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("alert-action-card", {
  subscription: { title: "Alerts Subscription" },
  modules: { PI: "Profile", CH: "Savings & Current", TD: "Term Deposits", LN: "Loans", PC: "Payments" },
});
