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

/** What transactions ask for. Those for which nothing is set up aren't listed: they are the most. */
export function FactorTable({
  maintenances,
  transactions,
}: Pick<AuthenticationMaintenance, "maintenances"> & { transactions: readonly Transaction[] }) {
  const levels = new Map(maintenances.map((one) => [one.taskCode, one.levels]));
  return (
    <Table
      label={nls.headers.authentication}
      rows={transactions.filter(({ id }) => levels.has(id))}
      columns={[
        { key: "name", label: labels.transaction },
        { key: "type", label: labels.transactionType, options: optionsOf(nls.types) },
        { key: "level1", label: labels.level1, value: ({ id }) => levelText(levels.get(id)?.[0]) },
        { key: "level2", label: labels.level2, value: ({ id }) => levelText(levels.get(id)?.[1]) },
      ]}
    />
  );
}
