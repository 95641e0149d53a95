import { financialStep } from "../finances";
import { nls } from "./texts";

/** An applicant's regular expenses. */
export default financialStep(
  {
    group: "EXPENSE",
    list: "expenses",
    names: { sent: "expense" },
    types: { url: "financialExpenseTypes", name: "financialExpenseType" },
    amounts: [{ member: "amount", label: nls.totalExpense }],
    frequency: { member: "frequency", label: nls.frequency, missing: nls.messages.frequencyExpense, usual: "MONTHLY" },
    share: {
      member: "applicantPercentage",
      label: nls.expenseShare,
      missing: nls.messages.ownershipExpense,
      above: nls.messages.ownershipMinError,
      below: nls.messages.ownershipMaxError,
    },
    texts: {
      all: nls.allExpenses,
      primary: nls.primaryExpense,
      additional: nls.additionalExpense,
      add: nls.addExpense,
      another: nls.addAnotherExpense,
      hints: nls.hints,
      none: nls.noExpenses,
      limit: nls.limitExceeded,
      type: nls.expenseType,
      missingType: nls.messages.expenseType,
      help: nls.exenseInfoDisclaimer1,
      submit: nls.submitExpense,
    },
  },
  { describedAs: null },
);
