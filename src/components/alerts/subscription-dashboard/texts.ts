import { bundle } from "@/resources/bundle";

export const nls = bundle("alert-action-card", { subscription: { title: "Alerts Subscription" } });
