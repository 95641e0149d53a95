/*
 * Reads the rates for term deposits and lists them in a table. The reading is kept in the view
 * model as `rates`, a name that `reads` repeats, so both have to change together.
 */
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import { Table } from "@/framework/elements/api/display/table";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

/**
 * The table's columns select these properties by name, and the values are already text.
 */
interface Rate {
  amount: string;
  period: string;
  interestRate: string;
}

const { labels } = nls.termDepositRates;
const fetchTDRates = (): Promise<{ rates: Rate[] }> => baseService.fetchJSON({ url: "tdRates" });

/** The bank's current interest rates for term deposits. */
export default screen(
  () =>
    viewModel({
      rates: reading(async () => (await fetchTDRates()).rates),
    }),
  ({ rates }) => (
    <Table
      label={labels.description}
      rows={rates}
      columns={[
        { key: "amount", label: labels.amount },
        { key: "period", label: labels.period },
        { key: "interestRate", label: labels.interestRate },
      ]}
    />
  ),
  { heading: labels.title, reads: "rates" },
);
