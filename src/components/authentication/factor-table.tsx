import { format } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import type { AuthenticationLevel, AuthenticationMaintenance } from "@/records/authentication";
import { nls } from "./authentication.texts";
import { factorName, type Transaction } from "./model";

const { labels } = nls;

const levelText = (level: AuthenticationLevel | undefined): string => {
  if (!level) return labels.None;
  const factor = factorName(level.authenticationType);
  return level.noOfQuestions ? format(labels.questions, { factor, count: level.noOfQuestions }) : factor;
};

/** The second factors by transaction. Transactions for which nothing is set up aren't listed, as they are the majority. */
export function FactorTable({
  maintenances,
  transactions,
}: Pick<AuthenticationMaintenance, "maintenances"> & { transactions: readonly Transaction[] }) {
  // Each row contains its levels, so that a review can show the previous ones.
  const rows = transactions.flatMap((transaction) => {
    const found = maintenances.find(({ taskCode }) => taskCode === transaction.id);
    return found ? { ...transaction, levels: found.levels ?? [] } : [];
  });
  return (
    <Table
      label={nls.headers.authentication}
      rows={rows}
      columns={[
        { key: "name", label: labels.transaction },
        { key: "type", label: labels.transactionType, options: optionsOf(nls.types) },
        { key: "level1", label: labels.level1, value: ({ levels }) => levelText(levels[0]) },
        { key: "level2", label: labels.level2, value: ({ levels }) => levelText(levels[1]) },
      ]}
    />
  );
}
