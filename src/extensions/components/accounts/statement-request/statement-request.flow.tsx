import { statementFlow } from "@/components/accounts/statement-request/statement-flow";
import { nls } from "@/components/accounts/statement-request/texts";
import { nls as bank } from "../statement-request.texts";

export default statementFlow({
  medium: "ELECTRONIC",
  heading: nls.statementRequest.title,
  note: bank.dateNote,
  years: 1,
  transactionName: bank.statementHistorical,
  banner: bank.reviewHeaderHistorical,
});
