import { nls } from "@/components/accounts/physical-statement/texts";
import { statementFlow } from "@/components/accounts/statement-request/statement-flow";
import { flow } from "@/framework/elements/api/forms/flow";
import { nls as requestTexts } from "../statement-request.texts";
import { nls as bank } from "./texts";

const { accountActivity: texts } = nls;

const { rules } = statementFlow({
  medium: "PHYSICAL",
  heading: texts.Statement,
  note: `${texts.physicalStatementRequest} ${bank.dateNote}`,
  years: 5,
  transactionName: requestTexts.statementPhysical,
  banner: requestTexts.reviewHeaderPhysical,
});

/** Requests for current and savings accounts have their own name and note on the review. An approver sees the task's name instead. */
export default flow({
  ...rules,
  reviewData: (_, entered) => ({ isHistorical: entered?.moduleURL === "demandDeposit" }),
  transactionName: (_, { isHistorical }) => (isHistorical ? requestTexts.statementHistorical : requestTexts.statementPhysical),
  banner: (_, { isHistorical }) => (isHistorical ? requestTexts.reviewHeaderHistorical : requestTexts.reviewHeaderPhysical),
});
