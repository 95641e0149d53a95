import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { fetchPeriodDate } from "@/records/business-day";
import { financialYears } from "./financial-years";

/** An interest payment on a deposit, with the tax that the bank has deducted from it. */
interface Voucher {
  tdAccountNo: string;
  depositNo: string;
  voucherId: string;
  amountPaid: Amount;
  dateOfPayment: string;
  tds: Amount;
  eduCess: Amount;
  totalTaxDeposited: Amount;
  taxDepositedDate: string;
}

interface Sums {
  amountPaid: Amount;
  tds: Amount;
  eduCess: Amount;
  taxPaid: Amount;
}

interface TaxCertificate {
  customerId: string;
  customerName: string;
  branches: { branchCode: string; branchName: string; vouchers: Voucher[]; sums: Sums }[];
  sums: Sums;
}

const url = "certificate/tds";
const version = "cz/v1";

/** The model for the tax certificate of a financial year, with the years to choose from. */
export const taxCertificate = () => {
  const entered = observable({ year: "" });
  return {
    asked: entered,
    years: reading(async () => financialYears(await fetchPeriodDate()).reverse()),
    certificate: reading(
      (): Promise<TaxCertificate> =>
        baseService.fetch({ url, query: { fromYear: entered.year }, version, lists: ["branches", "branches.vouchers"] }),
    ),
    download: () => baseService.downloadFile({ url, query: { fromYear: entered.year, media: "application/pdf" }, version }),
  };
};
