import { bundle } from "@/framework/nls";

export const nls = bundle("alert-action-card", { subscription: { title: "Alerts Subscription" } });
