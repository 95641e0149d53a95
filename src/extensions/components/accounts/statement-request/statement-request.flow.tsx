/*
 * Configures the shared flow for electronic statements. `years: 1` and the limit named in
 * `dateNote` must change together, here and in the form.
 */
import { statementFlow } from "@/components/accounts/statement-request/statement-flow";
import { nls } from "@/components/accounts/statement-request/texts";
import { nls as requestTexts } from "../statement-request.texts";

export default statementFlow({
  medium: "ELECTRONIC",
  heading: nls.statementRequest.title,
  note: requestTexts.dateNote,
  years: 1,
  transactionName: requestTexts.statementHistorical,
  banner: requestTexts.reviewHeaderHistorical,
});
