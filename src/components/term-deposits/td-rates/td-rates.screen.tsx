import { baseService } from "@/framework/base-models/service-base";
import { reading } from "@/framework/elements/api/calls/reading";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

interface Rate {
  amount: string;
  period: string;
  interestRate: string;
}

const { labels } = nls.termDepositRates;
const getTDRates = (): Promise<{ rates: Rate[] }> => baseService.fetchJSON({ url: "tdRates" });

/** What the bank pays for term deposits at present. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      rates: reading(async () => (await getTDRates()).rates),
      opened() {
        dashboard.headerName = labels.title;
        this.rates.read();
      },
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
);
