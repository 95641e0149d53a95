/*
 * Builds a card with the number of closed term deposits and a link to their list.
 */
import { countCard } from "@/framework/elements/api/display/count-card";
import { fetchTermDeposits } from "@/records/deposits";
import { nls } from "./texts";

const { title, description, viewAll } = nls.dashboard.closeTermDeposit;

export default countCard({
  title,
  description,
  linkText: viewAll,
  // No deposits give 0.
  count: async () => (await fetchTermDeposits("CLOSED")).length,
  opens: "td-closed-list",
});
