/*
 * Configures the shared statement form for paper statements. The medium, note and five years must
 * match those in the flow for the same request.
 */
import { nls } from "@/components/accounts/physical-statement/texts";
import { statementForm } from "@/components/accounts/statement-request/statement-form";
import { nls as bank } from "./texts";

const { accountActivity: texts } = nls;

export default statementForm({
  medium: "PHYSICAL",
  title: texts.Statement,
  note: `${texts.physicalStatementRequest} ${bank.dateNote}`,
  years: 5,
  review: "review-physical-statement",
});
