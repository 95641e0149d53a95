/*
 * Keeps the chosen month and reads or downloads the balances for it. The list of months is first
 * counted from `getDate`, then again from the day that `fetchPeriodDate` returns once the model
 * has opened. The reading and the download both take their query from `period`, which follows
 * `month`, so they ask for the same month.
 */
import { reading } from "@/base-models/calls/reading";
import { addMonths, getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { viewModel } from "@/framework/screen";
import { fetchPeriodDate } from "@/records/business-day";
import { nls } from "../interest-certificates.texts";

interface Balance {
  accountId: Identifier;
  productName: string;
  balance: Amount;
}

const offered = 12;

/** Returns the last twelve months before that of `today`, the latest first. Their value is the first day of the month. */
const monthsBefore = (today: string) =>
  Array.from({ length: offered }, (_, at) => {
    // Counting from the first day avoids months of different lengths: `2025-01-15` becomes
    // `2025-01-01`, and the list runs from `2024-12-01` back to `2024-01-01`.
    const month = addMonths(`${today.slice(0, 8)}01`, -1 - at);
    return { value: month, label: formatDate(month, "monthYearFormat") };
  });

export const balanceCertificate = () => {
  const vm = viewModel({
    months: monthsBefore(getDate("ISO_DATE")),
    month: "",
    balances: reading(
      (): Promise<Balance[]> =>
        fetchOnlyList({
          url: "accounts/balanceCertificates",
          query: vm.period,
        }),
    ),
    async opened() {
      this.months = monthsBefore(await fetchPeriodDate());
    },
    get period(): { month: string; year: string } {
      const [year = "", month = ""] = this.month.split("-");
      // `Number` drops the leading zero, so `2025-03-01` gives month `3`.
      return { month: String(Number(month)), year };
    },
    get heading(): string {
      return format(nls.balanceAsOn, { period: formatDate(this.month, "monthYearFormat") });
    },
    download() {
      return baseService.downloadFile({ url: "accounts/balanceCertificates", query: { media: "application/pdf", ...this.period } });
    },
  });
  return vm;
};
