import { format } from "@/framework/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { nls } from "./authentication.texts";
import type { Level, Maintenance, Transaction } from "./model";

const { labels } = nls;

const levelText = (level: Level | undefined): string => {
  if (!level) return labels.None;
  const factor = nls.factors[level.authenticationType];
  return level.noOfQuestions ? format(labels.questions, { factor, count: level.noOfQuestions }) : factor;
};

/** What each transaction asks for. Those that ask for something come first: most ask for nothing. */
export function FactorTable({ maintenances, transactions }: Pick<Maintenance, "maintenances"> & { transactions: readonly Transaction[] }) {
  const levelsOf = (id: string) => maintenances.find(({ taskCode }) => taskCode === id)?.levels ?? [];
  return (
    <Table
      label={nls.headers.authentication}
      rows={transactions.toSorted((one, other) => Number(!levelsOf(one.id).length) - Number(!levelsOf(other.id).length))}
      columns={[
        { key: "name", label: labels.transaction },
        { key: "type", label: labels.transactionType, options: optionsOf(nls.types) },
        { key: "level1", label: labels.level1, value: ({ id }) => levelText(levelsOf(id)[0]) },
        { key: "level2", label: labels.level2, value: ({ id }) => levelText(levelsOf(id)[1]) },
      ]}
    />
  );
}
