import { statementForm } from "@/components/accounts/statement-request/statement-form";
import { nls as bank } from "@/extensions/resources/nls/physical-statement";
import { nls } from "@/resources/nls/physical-statement";

const { accountActivity: texts } = nls;

export default statementForm({
  medium: "PHYSICAL",
  title: texts.Statement,
  note: `${texts.physicalStatementRequest} ${bank.dateNote}`,
  years: 5,
  review: "review-physical-statement",
});
