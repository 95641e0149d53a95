import { fetchAllPages } from "@/base-models/calls/fetch-all-pages";
import { configuration } from "@/base-models/constants/constants";
import type { Query } from "@/base-models/request";
import { fetchList } from "@/base-models/service-base";
import type { TreeNode } from "@/base-models/tree";
import type { Amount, Identifier } from "@/base-models/values";

export type VirtualAccountLinkage = "linkToRealAcc" | "linkToStructure" | "unmappedVirtualAcc";

type StatementFrequency = "daily" | "weekly" | "monthly" | "quarterly" | "halfYearly" | "yearly";

export interface VirtualAccount {
  virtualAccountNo: string;
  virtualAccountName: string;
  virtualEntityId: string;
  currency: string;
  /** What it's for. */
  product: "REMIT" | "EXPENSE" | "POOL";
  /** Of its statement. */
  frequency: StatementFrequency;
  /** The real account that holds its money. */
  realAccountNo: string;
}

/** With what the bank knows of it. */
export interface StoredVirtualAccount extends Omit<VirtualAccount, "realAccountNo"> {
  realCustomerNo: string;
  virtualEntityName: string;
  entityType: "corporate" | "individual";
  status: "open" | "active" | "closed";
  creationDate: string;
  availableBal: number;
  realAccLinkage: VirtualAccountLinkage;
  realAccountNo?: Identifier;
  structureCode?: string;
}

/** What an account holds, as summaries tell it. */
export type VirtualAccountBalance = Pick<StoredVirtualAccount, "virtualAccountNo" | "currency" | "availableBal">;

/** A real account that can hold the money of virtual ones. */
export interface RealAccount {
  realAccountNo: Identifier;
  accountName: string;
  branchCode: string;
  currency: string;
  availableBalance: Amount;
}

/** A part of the company as its virtual accounts know it. Codes are the keys of their texts. */
export interface VirtualEntity {
  virtualEntityId: string;
  virtualEntityName: string;
  entityType: "corporate" | "individual";
  identificationType: "taxID" | "nationalId" | "passport" | "ssn";
  identificationNumber: string;
  taxIdentificationNumber: string;
  kycRequired: boolean;
  kycStatus: "verified" | "yetToVerify" | "expired" | "";
  kycReference: string;
  lastKycDate: string;
  statementPreference: "consolidated" | "accountLevel";
  frequency: StatementFrequency;
  /** When the next statement is due. */
  dueOn: string;
  mobile: string;
  email: string;
}

/** With what the bank knows of it. */
export interface StoredVirtualEntity extends VirtualEntity {
  realCustomerNo: string;
  recordStat: "active" | "closed";
  creationDate: string;
  /** In the currencies of its accounts. */
  availableBalances?: Amount[];
  mappedVirtualAccounts: number;
}

/** Real accounts of several currencies under one virtual number. */
export interface VirtualAccountGroup {
  accountGroupId: string;
  accountGroupName: string;
  /** The currency of the account which is set as default. */
  defaultCurrency: string;
  accounts: { currency: string; realAccountNo: string }[];
}

export interface StoredVirtualAccountGroup extends Omit<VirtualAccountGroup, "accounts"> {
  realCustomerNo: string;
  recordStat: "active" | "closed";
  creationDate: string;
  accounts: { currency: string; realAccountNo: Identifier; availableBalance: Amount }[];
}

/** What payers name in place of an account. Money that comes for it goes to a real account. */
export interface RemitterId {
  remitterId: string;
  /** The last one of a range that begins with `remitterId`. */
  remitterIdTo: string;
  validFrom: string;
  validTo: string;
  reconciliationInformation: string;
  additionalInformation: string;
}

export interface StoredRemitterId extends RemitterId {
  id: string;
  realCustomerNo: string;
  remitterListId: string;
  remitterListName: string;
  status: "active" | "close" | "inactive";
}

/** What the bank tells of all structures. */
export interface ListedVirtualStructure {
  structureCode: string;
  structureDesc: string;
  realCustomerNo: string;
  headerAccountNo: string;
  /** The real account that serves it or, in its place, a group of them. */
  realAccountNo?: Identifier;
  accountGroupId?: string;
  interestCalcReqd: boolean;
  status: "open" | "active" | "close";
  creationDate: string;
  /** In the header account alone, and in all accounts together: in one sum for each currency. */
  availableBalance: Amount;
  totalBalances?: Amount[];
  childAccounts: number;
}

export type LinkedVirtualAccount = Pick<
  StoredVirtualAccount,
  "virtualAccountNo" | "virtualAccountName" | "creationDate" | "currency" | "availableBal" | "virtualEntityName"
>;

export type VirtualAccountTree = TreeNode<LinkedVirtualAccount>;

export interface StoredVirtualStructure extends ListedVirtualStructure {
  accounts: VirtualAccountTree;
}

/** A structure as it is sent: all accounts in one list, the header first, each of the others with the one above it. */
export interface VirtualStructure {
  structureCode: string;
  structureDesc: string;
  realAccountNo: string;
  accountGroupId: string;
  interestCalcReqd: boolean;
  accounts: { virtualAccountNo: string; parentAccountNo?: string }[];
}

/** What an account of a structure holds, and what comes from those below it. */
export interface VirtualBalance {
  virtualAccountNo: string;
  currency: string;
  ownBalance: number;
  childContributions: number;
  totalBalance: number;
  overdraftAmount: number;
  blockedAmount: number;
  unauthorizedDebit: number;
  unauthorizedCredit: number;
  blockedChildContributions: number;
  benefitFromPool: number;
  availableBalance: number;
  effectiveAvailableBalance: number;
  /** Contributions in every currency, not only the account's own. */
  contributionsByCurrency?: Amount[];
}

/** All that the company has at an address of its virtual accounts. `mockedUrl` names what a dashboard's designer sees. */
export const fetchOfCompany = <Entry, Url extends string, Asked extends Query>(
  url: Url,
  query: Asked,
  mockedUrl?: string,
): Promise<Entry[]> =>
  fetchAllPages((page) =>
    fetchList<Entry>("data", {
      url,
      query: { realCustomerNo: configuration.customerNo, ...query, ...page },
      version: "ext/v1",
      mockedUrl,
      lists: ["accounts"],
    }),
  );

export const fetchVirtualAccounts = <Asked extends Query>(query: Asked, mockedUrl?: string): Promise<StoredVirtualAccount[]> =>
  fetchOfCompany("virtualAccounts", query, mockedUrl);

export const fetchVirtualEntities = <Asked extends Query>(query: Asked, mockedUrl?: string): Promise<StoredVirtualEntity[]> =>
  fetchOfCompany("virtualEntities", query, mockedUrl);

export const fetchVirtualAccountGroups = (): Promise<StoredVirtualAccountGroup[]> => fetchOfCompany("multiccyaccountgroups", {});

const samples = "design-dashboard/data/virtual-account-management";

export const fetchVirtualStructures = <Asked extends Query>(query: Asked): Promise<ListedVirtualStructure[]> =>
  fetchOfCompany("virtualAccounts/structureCodes", query, `${samples}/account-balances/virtual-account-structure`);

export const fetchRemitterIds = <Asked extends Query>(query: Asked): Promise<StoredRemitterId[]> =>
  fetchOfCompany("virtualIdentifiers", query, `${samples}/virtual-identifiers`);
