import { bundle } from "@/resources/bundle";

/** By the value that the dashboard's designer chooses. */
export const nls = bundle("wealth-management-promotional-offers", {
  Promotion1: { title: "Buy funds within minutes", text: "Start small, with no paper forms" },
  Promotion2: { title: "A little every month", text: "Systematic investment plans, paid from your account" },
  Promotion3: { title: "Picture your future", text: "Then save towards it, goal by goal" },
});
