/*
 * Shows the limits of one level as a table in which some rows have a field for a new value. The
 * rows supply the present figures, while new values are kept in `revisions` under the row's name.
 * That object comes from the caller, who can therefore read what was entered.
 */
import { bidi, joinTexts } from "@/base-models/formatters";
import { Table } from "@/framework/elements/api/display/table";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { type ComponentParams, screen } from "@/framework/screen";
import { aboveBanks } from "../above-banks";
import type { LimitRow, Revisions } from "../bank-custom-limits/limit-rows";
import { nls } from "../bank-custom-limits/texts";
import styles from "./limit-data-grid.module.css";

const texts = nls.BankCustomLimits;

interface Params {
  /** The name of the level. */
  name: string;
  rows: LimitRow[];
  revisions: Revisions;
}

/**
 * A count stays a plain number, and an amount gets the currency of its level. An undefined figure
 * stays undefined, so it isn't turned into an amount without a number.
 */
const figureText = ({ kind, level }: LimitRow, figure?: number) =>
  figure === undefined || kind === "count" ? figure : { amount: figure, currency: level.currency };

/** The field for a new limit. Only daily and monthly limits can be revised, and they can't be higher than the bank's. */
function Revised({ row, revisions }: { row: LimitRow; revisions: Revisions }) {
  const settings = {
    label: bidi`${texts.newValue}, ${row.label}`,
    // Gives false for a valid value and a message otherwise. With 1000 allocated, 1000 passes,
    // while 1001 gets the general text and the one about the bank's limit. Null and 0 get no text
    // about the bank's limit.
    rule: (value: number | null) =>
      (!value || value > row.allocated) && joinTexts([texts.invalidInput, value && aboveBanks[row.periodicity!][row.kind]], " "),
    ...field(revisions, row.name),
    // Stands after the spread so that it replaces any `value` given by `field`. A row without an
    // entry yields null, not undefined.
    value: () => revisions[row.name] ?? null,
  };
  return row.kind === "amount" ? <AmountInput currency={row.level.currency} {...settings} /> : <NumberField {...settings} />;
}

/** The limits of a level, with a field for each that can be revised. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ name, rows, revisions }) => (
    <div className={styles.grid}>
      <h2>{name}</h2>
      <Table
        label={name}
        rows={rows}
        columns={[
          { key: "label", label: texts.limitType },
          { key: "allocated", label: texts.allocated, value: (row) => figureText(row, row.allocated) },
          { key: "custom", label: texts.custom, value: (row) => figureText(row, row.custom) },
          { key: "utilized", label: texts.utilized, value: (row) => figureText(row, row.utilized) },
          { key: "available", label: texts.available, value: (row) => figureText(row, row.available) },
          {
            key: "revised",
            label: texts.newValue,
            // `Revised` looks up its message by periodicity, so rows without one must not reach
            // it.
            value: (row) => (row.periodicity ? <Revised row={row} revisions={revisions} /> : undefined),
          },
        ]}
      />
    </div>
  ),
);
