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
  /** The purpose of the account. */
  product: "REMIT" | "EXPENSE" | "POOL";
  /** How often there is a statement. */
  frequency: StatementFrequency;
  /** The real account that holds its money. */
  realAccountNo: string;
}

/** A virtual account, as returned by the bank. */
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

/** The balance of a virtual account, as returned in summaries. */
export type VirtualAccountBalance = Pick<StoredVirtualAccount, "virtualAccountNo" | "currency" | "availableBal">;

/** A real account that can hold the money of virtual ones. */
export interface RealAccount {
  realAccountNo: Identifier;
  accountName: string;
  branchCode: string;
  currency: string;
  availableBalance: Amount;
}

/** An owner of virtual accounts, e.g. a part of the company. Its codes are also the keys of their texts in the app. */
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
  /** The day on which the next statement is due. */
  dueOn: string;
  mobile: string;
  email: string;
}

/** A virtual entity, as returned by the bank. */
export interface StoredVirtualEntity extends VirtualEntity {
  realCustomerNo: string;
  recordStat: "active" | "closed";
  creationDate: string;
  /** The balances of the entity's accounts, with one total for each currency. */
  availableBalances?: Amount[];
  mappedVirtualAccounts: number;
}

/** Real accounts of several currencies under one virtual number. */
export interface VirtualAccountGroup {
  accountGroupId: string;
  accountGroupName: string;
  /** The currency of the default account. */
  defaultCurrency: string;
  accounts: { currency: string; realAccountNo: string }[];
}

export interface StoredVirtualAccountGroup extends Omit<VirtualAccountGroup, "accounts"> {
  realCustomerNo: string;
  recordStat: "active" | "closed";
  creationDate: string;
  accounts: { currency: string; realAccountNo: Identifier; availableBalance: Amount }[];
}

/** An ID that payers enter instead of an account number. The money goes to a real account. */
export interface RemitterId {
  remitterId: string;
  /** The last ID of a range that starts with `remitterId`. */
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

/** A structure of virtual accounts, as returned in lists. */
export interface ListedVirtualStructure {
  structureCode: string;
  structureDesc: string;
  realCustomerNo: string;
  headerAccountNo: string;
  /** The real account that belongs to the structure. Some structures have a group of real accounts instead (`accountGroupId`). */
  realAccountNo?: Identifier;
  accountGroupId?: string;
  interestCalcReqd: boolean;
  status: "open" | "active" | "close";
  creationDate: string;
  /** The balance of the header account alone. `totalBalances` contains the totals of all accounts, one for each currency. */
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

/** A structure as it's sent: all accounts in one list, the header first, each of the others with the number of the account above it. */
export interface VirtualStructure {
  structureCode: string;
  structureDesc: string;
  realAccountNo: string;
  accountGroupId: string;
  interestCalcReqd: boolean;
  accounts: { virtualAccountNo: string; parentAccountNo?: string }[];
}

/** The balance of an account in a structure, with the contributions from the accounts below it. */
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

/**
 * Reads all records of the company at an address for virtual accounts. `mockedUrl` is the sample data that is shown while a dashboard is
 * being designed.
 */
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
