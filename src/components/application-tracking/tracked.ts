import { runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchList, fetchRecord, skipReadCache } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { viewModel } from "@/framework/screen";
import {
  type ApplicationSummary,
  fetchApplicants,
  fetchLoanAccount,
  fetchSubmittedApplications,
  type LoanAccount,
  type TrackedApplication,
  type TrackedDetails,
  type TrackedKeys,
} from "@/records/applications";
import { fetchProductGroup, type ProductClass } from "@/records/products";
import { fetchOffer } from "./application-offer/model";
import type { Panel, TrackerSettings } from "./tracker-settings";

interface Known extends Omit<TrackedApplication, keyof TrackedKeys> {
  /** The panels that have something to show for this application. */
  panels: readonly Panel[];
}

/**
 * The application that all panels and screens of the tracker show. It also fills the placeholders of addresses: `fetch({ url:
 * "submissions/{submissionId}/applications/{applicationId}/…" }, tracked)`.
 */
export interface Tracked extends TrackedApplication, Known {
  settings: TrackerSettings;
  /** Reads the application again, after something that may have changed its status. */
  renew(): Promise<void>;
}

const url = "submissions/{submissionId}/applications/{applicationId}";

interface ApplicantRecord {
  applicantId: Identifier;
  applicantRelationshipType: "APPLICANT" | "CO_APPLICANT" | "ADDON_CARDHOLDER";
  newParty?: boolean;
}

const fetchProgress = async (place: TrackedKeys): Promise<number> => {
  const overAllProgress: number | string = await fetchRecord("overAllProgress", { url: `${url}/progress` as const }, place);
  return Math.trunc(Number(overAllProgress));
};

async function fetchGroup(place: TrackedKeys): Promise<Pick<Known, "status" | "productClass" | "productSubClass">> {
  const applications = await fetchSubmittedApplications(place.submissionId);
  const { productCode, submissionStatus } = applications.find(({ applicationId: { value } }) => value === place.applicationId)!;
  const { allowedProductClassName, productTypeConstants = "" } = await fetchProductGroup(productCode);
  return { status: submissionStatus, productClass: allowedProductClassName, productSubClass: productTypeConstants };
}

/**
 * Returns the user's ID as an applicant. It differs from the user's own ID if they became a customer or joined only through this
 * application. Undefined if the user isn't among the applicants.
 */
async function numberOf(
  userId: string,
  { submissionId }: TrackedKeys,
  applicants: readonly ApplicantRecord[],
): Promise<string | undefined> {
  if (applicants.some(({ applicantId }) => applicantId.value === userId)) return userId;
  return (await fetchApplicants(submissionId)).find(({ partyId }) => partyId === userId)?.applicantId;
}

async function fetchPart(
  place: TrackedKeys,
  userId: string,
): Promise<Pick<Known, "ownId" | "isPrimary" | "isNewParty" | "noOfApplicants">> {
  const applicants: ApplicantRecord[] = await fetchList("applicants", { url: `${url}/applicants` as const }, place);
  const ownId = await numberOf(userId, place, applicants);
  const own = applicants.find(({ applicantId }) => applicantId.value === ownId);
  return {
    ownId,
    isPrimary: !own || own.applicantRelationshipType === "APPLICANT",
    isNewParty: !!own?.newParty,
    noOfApplicants: applicants.length,
  };
}

async function fetchActions(place: TrackedKeys): Promise<readonly string[] | undefined> {
  const actions: { type: string }[] | undefined = await fetchRecord(
    "pendingActions",
    { url: `${url}/actions` as const, optional: true },
    place,
  );
  return actions?.map(({ type }) => type);
}

/** Returns the pending actions if the bank has no list of them. This can only be its offer, as long as there is no decision on it. */
async function findActions(place: TrackedKeys, panels: readonly Panel[]): Promise<readonly string[]> {
  if (!panels.includes("application-offer")) return [];
  const { documents, decision } = await fetchOffer(place);
  return documents.length && !decision ? ["OfferDocuments"] : [];
}

/** Returns the panels that have something to show. The account's summary is left out if it has no repayment stages. */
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
  const [group, part, { applicationDetails }, known, progress] = await Promise.all([
    fetchGroup(place),
    fetchPart(place, userId),
    details,
    summary,
    unlessFailed(() => fetchProgress(place)),
  ]);
  const panels = await fetchPanels(place, group.productClass, settings);
  const pendingActions = await unlessFailed(() => (settings.actions ? fetchActions(place) : findActions(place, panels)), []);
  return { ...group, ...part, details: applicationDetails, summary: known, progress, pendingActions, panels };
}

/** Returns a function that reads an application. Each further call updates the same record. */
export function follow(place: TrackedKeys, userId: string, settings: TrackerSettings): () => Promise<Tracked> {
  let tracked: Tracked | undefined;
  const read = async (): Promise<Tracked> => {
    const details = await fetchKnown(place, userId, settings);
    if (tracked) runInAction(() => Object.assign(tracked!, details));
    tracked ??= viewModel({
      ...place,
      ...details,
      settings,
      async renew() {
        skipReadCache();
        await read();
      },
    });
    return tracked;
  };
  return read;
}
