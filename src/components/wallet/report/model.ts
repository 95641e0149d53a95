import { bankProperty } from "@/framework/base-models/bank-property";
import { getDate } from "@/framework/base-models/dates";
import { baseService } from "@/framework/base-models/service-base";
import { isoOf } from "@/framework/elements/api/fields/date-text";
import type { Amount } from "@/records/values";
import type { ListedWallet } from "@/records/wallets";

export interface WalletReportCriteria {
  emailId: string;
  mobileNumber: string;
  status: string;
  transactionType: string;
  fromDate: string;
  toDate: string;
}

export interface Movement {
  name?: string;
  txnRefNumber?: string;
  transactionDate?: string;
  comments?: string;
  amountInTransactionCurrency?: Amount;
  transactionType?: string;
}

export interface Activity extends Partial<ListedWallet> {
  startTime?: string;
  resourceDesc?: string;
  status?: string;
}

const withQuery = (address: string, query: Record<string, string>) => `${address}?${new URLSearchParams(query)}`;

/** The address of each report, of its table as of its document. */
const addresses = {
  kyc: ({ emailId, fromDate, toDate, status, mobileNumber }: WalletReportCriteria) =>
    withQuery("wallets", { userId: emailId, fromDate, toDate, kycStatus: status, mobileNo: mobileNumber, reportName: "kyc" }),
  openToday(_: WalletReportCriteria) {
    const today = isoOf(getDate());
    return withQuery("wallets", { fromDate: today, toDate: today, reportName: "openToday" });
  },
  transactionActivity: ({ emailId, mobileNumber, transactionType, fromDate, toDate }: WalletReportCriteria) =>
    withQuery("wallets/reports/transactionActivity", { emailId, mobileNo: mobileNumber, transactionType, fromDate, toDate }),
  useractivity: ({ fromDate, toDate }: WalletReportCriteria, userID: string) =>
    withQuery("audit/search", { auditType: "1", userID, startTime: fromDate, endTime: toDate }),
};
export type ReportName = keyof typeof addresses;

const fetchList = async <Row>(address: string, list: string): Promise<readonly Row[]> => {
  const answer: Record<string, Row[] | undefined> = await baseService.fetch({ url: address });
  return answer[list] ?? [];
};

/** The first wallet of these addresses. */
async function findHolder({ emailId, mobileNumber }: WalletReportCriteria): Promise<ListedWallet | undefined> {
  const [first] = await fetchList<ListedWallet>(withQuery("wallets", { emailId, mobileNo: mobileNumber }), "listWallets");
  return first;
}

/** By what the bank knows a wallet's holder as a user. */
const userIdOf = async ({ emailId = "", mobileNo = "" }: ListedWallet) =>
  (await bankProperty("WalletConfiguration", "WALLET_USER_ID_TYPE")) === "MOBILE" ? mobileNo : emailId;

async function fetchActivities(criteria: WalletReportCriteria): Promise<readonly Activity[]> {
  const holder = await findHolder(criteria);
  if (!holder) return [];
  const { walletId, firstName, lastName, emailId, mobileNo } = holder;
  const activities = await fetchList<Activity>(addresses.useractivity(criteria, await userIdOf(holder)), "auditList");
  return activities.map((activity) => ({
    ...activity,
    walletId: activity.walletId || walletId,
    firstName: activity.firstName || firstName,
    lastName: activity.lastName || lastName,
    emailId: activity.emailId || emailId,
    mobileNo: activity.mobileNo || mobileNo,
  }));
}

export const reports = {
  kyc: (criteria: WalletReportCriteria) => fetchList<ListedWallet>(addresses.kyc(criteria), "listWallets"),
  openToday: (criteria: WalletReportCriteria) => fetchList<ListedWallet>(addresses.openToday(criteria), "listWallets"),
  transactionActivity: (criteria: WalletReportCriteria) =>
    fetchList<Movement>(addresses.transactionActivity(criteria), "walletFinancialStatementItemDTOs"),
  useractivity: fetchActivities,
};

export async function downloadPDF(name: ReportName, criteria: WalletReportCriteria): Promise<void> {
  const holder = name === "useractivity" ? await findHolder(criteria) : undefined;
  const address = addresses[name](criteria, holder ? await userIdOf(holder) : "");
  await baseService.downloadFile({ url: `${address}&media=application/pdf` });
}

export interface KycUpdate extends Pick<ListedWallet, "walletId" | "emailId"> {
  kycStatus: string;
  kycComments: string;
  version?: number;
}

/** One at a time. */
export interface KycUpdates {
  updatedWallets: [KycUpdate];
}

export const updateKyc = (updates: KycUpdates) => baseService.update({ url: "wallets/kyc", data: JSON.stringify(updates) });
