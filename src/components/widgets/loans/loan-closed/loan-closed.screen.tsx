/*
 * Builds a card that counts the closed loans and links to their list.
 */
import { countCard } from "@/framework/elements/api/display/count-card";
import { fetchLoans } from "@/records/loans";
import { nls } from "@/resources/nls/loan-closed";

const { closedLoans: labels } = nls;

export default countCard({
  title: labels.closed_title,
  description: labels.closed_description,
  linkText: labels.closed_viewall,
  // Reads the whole list just for its length.
  count: async () => (await fetchLoans("CLOSED")).length,
  opens: "loan-closed-listing",
});
