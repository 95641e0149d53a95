/*
 * Fetches the wallet reports, downloads them as PDF documents and sends changes of a wallet's KYC
 * status. `requests` turns the criteria into an address and a query, which `reports` reads as a
 * list and `downloadPDF` as a file. The report on user activity takes extra steps, because the
 * audit search wants a user ID: the wallet is looked up first, and a bank property then decides
 * which of its fields is that ID.
 */
import { bankProperty } from "@/base-models/bank-property";
import { getDate } from "@/base-models/dates";
import { restoreEmpty } from "@/base-models/left-out";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { type ListedWallet, walletUpdateOf } from "@/records/wallets";

export interface WalletReportCriteria {
  emailId: string;
  mobileNumber: string;
  status: "COM" | "PEN" | "";
  transactionType: "C" | "D" | "";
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

/**
 * The wallet's fields are optional because an audit entry may lack them. `fetchActivities` fills
 * them in from the holder.
 */
export interface Activity extends Partial<ListedWallet> {
  startTime?: string;
  resourceDesc?: string;
  status?: string;
}

/** The request for each report. Its table and its document use the same. */
const requests = {
  kyc: ({ emailId, fromDate, toDate, status, mobileNumber }: WalletReportCriteria) =>
    ({
      url: "wallets",
      query: { userId: emailId, fromDate, toDate, kycStatus: status, mobileNo: mobileNumber, reportName: "kyc" },
    }) as const,
  // Ignores the criteria, but accepts them so that `downloadPDF` can call each builder in the same
  // way. The date is taken once, so both ends of the range are the same day even around midnight.
  openToday(_: WalletReportCriteria) {
    const today = getDate("ISO_DATE");
    return { url: "wallets", query: { fromDate: today, toDate: today, reportName: "openToday" } } as const;
  },
  transactionActivity: ({ emailId, mobileNumber, transactionType, fromDate, toDate }: WalletReportCriteria) =>
    ({
      url: "wallets/reports/transactionActivity",
      query: { emailId, mobileNo: mobileNumber, transactionType, fromDate, toDate },
    }) as const,
  // Only this builder uses the second argument. The dates go out as `startTime` and `endTime`
  // here, unlike in the other reports.
  useractivity: ({ fromDate, toDate }: WalletReportCriteria, userID: string) =>
    ({ url: "audit/search", query: { auditType: "1", userID, startTime: fromDate, endTime: toDate } }) as const,
};
export type ReportName = keyof typeof requests;

/** Finds the first wallet with this email address and mobile number. */
async function findHolder({ emailId, mobileNumber }: WalletReportCriteria): Promise<ListedWallet | undefined> {
  const [first]: ListedWallet[] = await fetchList("listWallets", { url: "wallets", query: { emailId, mobileNo: mobileNumber } });
  return first;
}

/** Returns the user ID of a wallet's holder: the mobile number or the email address, as the bank has configured. */
const userIdOf = async ({ emailId = "", mobileNo = "" }: ListedWallet) =>
  (await bankProperty("WalletConfiguration", "WALLET_USER_ID_TYPE")) === "MOBILE" ? mobileNo : emailId;

async function fetchActivities(criteria: WalletReportCriteria): Promise<readonly Activity[]> {
  const holder = await findHolder(criteria);
  // Without a holder there is no user ID to search for, so the report is empty and the audit isn't
  // asked.
  if (!holder) return [];
  const { walletId, firstName, lastName, emailId, mobileNo } = holder;
  const activities: Activity[] = await fetchList("auditList", requests.useractivity(criteria, await userIdOf(holder)));
  // The entry's own values win. `||` also replaces empty strings, which `??` would keep: an entry
  // with `firstName: ""` gets the holder's first name.
  return activities.map((activity) => ({
    ...activity,
    walletId: activity.walletId || walletId,
    firstName: activity.firstName || firstName,
    lastName: activity.lastName || lastName,
    emailId: activity.emailId || emailId,
    mobileNo: activity.mobileNo || mobileNo,
  }));
}

/**
 * The keys repeat those of `requests`, from which `ReportName` is derived, so a new report needs
 * an entry in both.
 */
export const reports = {
  kyc: (criteria: WalletReportCriteria): Promise<readonly ListedWallet[]> => fetchList("listWallets", requests.kyc(criteria)),
  openToday: (criteria: WalletReportCriteria): Promise<readonly ListedWallet[]> => fetchList("listWallets", requests.openToday(criteria)),
  transactionActivity: (criteria: WalletReportCriteria): Promise<readonly Movement[]> =>
    fetchList("walletFinancialStatementItemDTOs", requests.transactionActivity(criteria)),
  useractivity: fetchActivities,
};

/**
 * Looks up the holder just for `useractivity`, which saves the other reports two calls whose
 * result they would ignore.
 */
export async function downloadPDF(name: ReportName, criteria: WalletReportCriteria): Promise<void> {
  const holder = name === "useractivity" ? await findHolder(criteria) : undefined;
  const { url, query } = requests[name](criteria, holder ? await userIdOf(holder) : "");
  // Only `media` is added to the query, so the document covers the same criteria as the table.
  await baseService.downloadFile({ url, query: { ...query, media: "application/pdf" } });
}

export interface KycUpdate extends Pick<ListedWallet, "walletId" | "emailId"> {
  kycStatus: ListedWallet["kycStatus"];
  kycComments: string;
}

/** The change of a wallet's KYC status, as a list with one entry. */
export interface KycUpdates {
  updatedWallets: [KycUpdate];
}

export const kycUpdate = { url: "wallets/kyc" } as const;

/**
 * The body takes a list, so the single entry is mapped, which also leaves the caller's record
 * unchanged.
 */
export const updateKyc = ({ updatedWallets }: KycUpdates) =>
  baseService.update({
    ...kycUpdate,
    body: { updatedWallets: updatedWallets.map((one) => restoreEmpty(walletUpdateOf(one), { kycStatus: null })) },
  });
