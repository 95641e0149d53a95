/*
 * Builds a card with the number of inactive accounts, which opens their list.
 */
import { fetchInactiveAccounts } from "@/components/demand-deposits/inactive-accounts-list/model";
import { countCard } from "@/framework/elements/api/display/count-card";
import { nls } from "./texts";

const { inactiveAccounts: labels } = nls;

export default countCard({
  title: labels.title,
  description: labels.description,
  linkText: labels.linkText,
  // Counts the entries of the fetched list, so the number is that list's length.
  count: async () => (await fetchInactiveAccounts()).length,
  opens: "inactive-accounts-list",
});
