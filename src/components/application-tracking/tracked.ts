import { runInAction } from "mobx";
import { baseService, readAgain } from "@/framework/base-models/service-base";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import { viewModel } from "@/framework/screen";
import { fetchLoanAccount, type LoanAccount, type SubmittedApplication } from "@/records/applications";
import type { ProductClass } from "@/records/products";
import type { Amount, Identifier } from "@/records/values";
import type { Panel, TrackerSettings } from "./tracker-settings";

/** The application in a few words. */
export interface TrackedDetails {
  productType: string;
  applicationId: Identifier;
  remarks?: string;
  submissionDate?: string;
  lastUpdatedDate?: string;
  /** What is deposited, or the limit of a card. */
  productAmount?: Amount;
}

export interface Tenure {
  years: number;
  months: number;
}

export interface Address {
  line1: string;
  line2?: string;
  city: string;
  state?: string;
  country?: string;
  postalCode?: string;
}

export interface ApplicationHolder {
  applicantId: Identifier;
  applicantRelationshipType: "APPLICANT" | "CO_APPLICANT" | "ADDON_CARDHOLDER";
  personalInfo?: {
    prefixPrimaryName?: string;
    firstName?: string;
    middleName?: string;
    lastName?: string;
    suffixName?: string;
    email?: string;
  };
}

interface Account {
  accountId?: Identifier;
  offerName?: string;
  accountTitle?: string;
  netInterestRate?: number;
}

/** What was applied for and what the bank makes of it, by the kind of product. */
export interface ApplicationSummary {
  demandDepositSummaryResponse?: Account & { minimumBalance?: Amount };
  termDepositSummaryResponse?: Account & {
    approvedAmount?: Amount;
    approvedTenure?: Tenure;
    payoutFrequency?: string;
    maturityDate?: string;
  };
  loanSummaryResponse?: {
    id?: Identifier;
    purposeType?: string;
    requestedAmount?: Amount;
    approvedAmount?: Amount;
    requestedTenure?: Tenure;
    loanApplicationDate?: string;
  };
  creditCardSummaryResponse?: {
    id?: Identifier;
    offerId?: string;
    approvedAmount?: Amount;
    balanceTransferDetails?: { transferCards?: readonly object[] };
    membershipDetails?: { membershipName?: string; membershipNumber?: string };
    creditCardAccount?: {
      cardDeliveryMode?: string;
      cardDeliveryAddress?: Address;
      cardDeliveryBranch?: string;
      pinDeliveryMode?: string;
      pinDeliveryAddress?: Address;
      pinDeliveryBranch?: string;
      statementDeliveryMode?: string;
    };
  };
  /** All who apply, and who gets a card of his own besides. */
  coApplicants?: readonly ApplicationHolder[];
}

export interface TrackedKeys {
  submissionId: string;
  applicationId: string;
}

/** What the bank says of an application at this moment. */
interface Known {
  /** One of the bank's codes, which `submission-status.texts.ts` words. */
  status: string;
  /** In per cent; nothing where the bank doesn't tell. */
  progress?: number;
  productClass: ProductClass;
  /** Such as "PAYDAY". */
  productSubClass: string;
  details: TrackedDetails;
  summary: ApplicationSummary;
  /** Whether the user began the application, and so decides on it. */
  isPrimary: boolean;
  /** The user has become a customer by this application. */
  isNewParty: boolean;
  noOfApplicants: number;
  /** Those that have something to say of it. */
  panels: readonly Panel[];
  /** The kinds of things that the bank waits for; nothing where it has none to tell of. */
  pendingActions?: readonly string[];
}

/**
 * An application that is followed: what all panels and screens of it are given. It fills the places of their addresses:
 * `fetch({ url: "submissions/{submissionId}/applications/{applicationId}/…" }, tracked)`.
 */
export interface Tracked extends TrackedKeys, Known {
  settings: TrackerSettings;
  /** Reads it anew, after something that may have brought it on. */
  renew(): Promise<void>;
}

const url = "submissions/{submissionId}/applications/{applicationId}";

interface ApplicantRecord {
  applicantId: Identifier;
  /** Where the bank has numbers of their own for applicants. */
  partyId?: Identifier;
  applicantRelationshipType: string;
  newParty?: boolean;
}

interface Group {
  allowedProductClassName: ProductClass;
  productTypeConstants?: string;
}

const fetchProgress = async (place: TrackedKeys): Promise<number> => {
  const { overAllProgress }: { overAllProgress: number | string } = await baseService.fetch({ url: `${url}/progress` as const }, place);
  return Math.trunc(Number(overAllProgress));
};

async function fetchGroup(place: TrackedKeys): Promise<Pick<Known, "status" | "productClass" | "productSubClass">> {
  const { applications = [] }: { applications?: SubmittedApplication[] } = await baseService.fetch(
    { url: "submissions/{submissionId}/applications" },
    place,
  );
  const { productCode, submissionStatus } = applications.find(({ applicationId: { value } }) => value === place.applicationId)!;
  const { productGroup }: { productGroup: Group } = await baseService.fetch({ url: "productGroups/{productCode}" }, { productCode });
  const { allowedProductClassName, productTypeConstants = "" } = productGroup;
  return { status: submissionStatus, productClass: allowedProductClassName, productSubClass: productTypeConstants };
}

async function fetchPart(place: TrackedKeys, userId: string): Promise<Pick<Known, "isPrimary" | "isNewParty" | "noOfApplicants">> {
  const { applicants = [] }: { applicants?: ApplicantRecord[] } = await baseService.fetch({ url: `${url}/applicants` as const }, place);
  const own = applicants.find(({ applicantId, partyId = applicantId }) => partyId.value === userId);
  return {
    isPrimary: !own || own.applicantRelationshipType === "APPLICANT",
    isNewParty: !!own?.newParty,
    noOfApplicants: applicants.length,
  };
}

async function fetchActions(place: TrackedKeys): Promise<readonly string[] | undefined> {
  const { pendingActions }: { pendingActions?: { type: string }[] } = await baseService.fetch(
    { url: `${url}/actions` as const, mayLack: true },
    place,
  );
  return pendingActions?.map(({ type }) => type);
}

/** What there is to read of an application. How a loan is repaid is only known of those that have stages. */
async function fetchPanels(
  { submissionId, applicationId }: TrackedKeys,
  productClass: ProductClass,
  { panels }: TrackerSettings,
): Promise<Panel[]> {
  const { findComponent } = await import("@/framework/registry");
  const there = (panels[productClass] ?? []).filter((name) => findComponent(name, "application-tracking"));
  if (!there.includes("account-summary")) return there;
  const { accountSummary = [] } = await unlessFailed(
    () => fetchLoanAccount({ submissionId, applicantId: applicationId }),
    {} as LoanAccount,
  );
  return there.filter((name) => name !== "account-summary" || accountSummary.length);
}

async function fetchKnown(place: TrackedKeys, userId: string, settings: TrackerSettings): Promise<Known> {
  const details: Promise<{ applicationDetails: TrackedDetails }> = baseService.fetch({ url }, place);
  const summary: Promise<ApplicationSummary> = baseService.fetch({ url: `${url}/summary` as const }, place);
  const [group, part, { applicationDetails }, known, progress, pendingActions] = await Promise.all([
    fetchGroup(place),
    fetchPart(place, userId),
    details,
    summary,
    unlessFailed(() => fetchProgress(place), undefined),
    settings.actions ? unlessFailed(() => fetchActions(place), []) : [],
  ]);
  const panels = await fetchPanels(place, group.productClass, settings);
  return { ...group, ...part, details: applicationDetails, summary: known, progress, pendingActions, panels };
}

/** Begins to follow an application. The record stays the same one when it is read anew. */
export function follow(place: TrackedKeys, userId: string, settings: TrackerSettings): () => Promise<Tracked> {
  let tracked: Tracked | undefined;
  const read = async (): Promise<Tracked> => {
    const known = await fetchKnown(place, userId, settings);
    if (tracked) runInAction(() => Object.assign(tracked!, known));
    tracked ??= viewModel({
      ...place,
      ...known,
      settings,
      async renew() {
        readAgain();
        await read();
      },
    });
    return tracked;
  };
  return read;
}
