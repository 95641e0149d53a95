/*
 * Fetches the transactions of one goal and shows them in a table. The codes C and D are turned
 * into "Credit" and "Debit" through the options of their column, and the reference number is taken
 * from the nested `key`, staying undefined if a transaction has none.
 */
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { fetchTransactions } from "../model";
import type { PartProps } from "./manage-goal.screen";
import { nls as manage } from "./texts";
import { nls } from "./withdraw-goal.texts";

const { table } = nls.withdrawGoal;

/** Lists the payments into a goal and out of it. */
export function GoalTransactions({ goal }: PartProps) {
  // The table receives the reading itself rather than its rows, so this component has no waiting
  // state of its own.
  const transactions = useReading(() => fetchTransactions(goal.id));
  return (
    <PageSection>
      <Table
        label={manage.manageGoal.tabs.transactions}
        rows={transactions}
        columns={[
          { key: "date", label: table.date },
          { key: "description", label: table.description },
          { key: "transactionType", label: table.type, options: optionsOf(manage.manageGoal.transactionType) },
          { key: "reference", label: table.reference, value: ({ key }) => key?.transactionReferenceNumber },
          { key: "amount", label: table.amount },
        ]}
      />
    </PageSection>
  );
}
