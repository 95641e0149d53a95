import { bundle } from "@/resources/bundle";

/** The texts, by the value that is chosen in the dashboard designer. */
export const nls = bundle("wealth-management-promotional-offers", {
  Promotion1: { title: "Buy funds within minutes", text: "Start small, with no paper forms" },
  Promotion2: { title: "A little every month", text: "Systematic investment plans, paid from your account" },
  Promotion3: { title: "Picture your future", text: "Then save towards it, goal by goal" },
});
