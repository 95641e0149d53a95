import { nls } from "@/components/accounts/physical-statement/texts";
import { statementFlow } from "@/components/accounts/statement-request/statement-flow";
import { flow } from "@/framework/elements/api/forms/flow";
import { nls as review } from "../statement-request.texts";
import { nls as bank } from "./texts";

const { accountActivity: texts } = nls;

const { rules } = statementFlow({
  medium: "PHYSICAL",
  heading: texts.Statement,
  note: `${texts.physicalStatementRequest} ${bank.dateNote}`,
  years: 5,
  transactionName: review.statementPhysical,
  banner: review.reviewHeaderPhysical,
});

/** For a current or savings account the review has other words. Its approver reads the name of the task. */
export default flow({
  ...rules,
  reviewData: (_, entered) => ({ isHistorical: entered?.moduleURL === "demandDeposit" }),
  transactionName: (_, { isHistorical }) => (isHistorical ? review.statementHistorical : review.statementPhysical),
  banner: (_, { isHistorical }) => (isHistorical ? review.reviewHeaderHistorical : review.reviewHeaderPhysical),
});
