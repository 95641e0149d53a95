import { observable, runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { type CallOptions, FailedCall } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { AddressEntry } from "@/framework/elements/api/places/address-input";
import { signedInUser } from "@/framework/session/signed-in-user";
import {
  type Applicant,
  applicantOf,
  fetchApplicants,
  type LoanAccount,
  type PropertyRecord,
  type SubmissionRecord,
  type TrackedApplication,
  type VehicleRecord,
} from "@/records/applications";
import { fetchBankConfiguration } from "@/records/banks";
import { type CardTerms, fetchProductGroup, type ProductClass } from "@/records/products";

/** The requested product and terms. The product and the market decide which members are used. */
export interface Requirements {
  productGroupCode?: string;
  productGroupName?: string;
  productClass?: ProductClass;
  productSubClass?: string;
  productGroupSerialNumber?: string;
  productId?: string;
  facilityId?: string;
  /** Added by the bank. The app sends it back unchanged. */
  applicantId?: string;
  /** The applicant's state of residence or, for a vehicle, the state where it's registered. */
  state?: string;
  currency?: string;
  requestedAmount?: Amount;
  requestedTenure?: { years: number; months: number; days?: number };
  noOfCoApplicants?: number | string;
  frequency?: string;
  purpose?: { code: string };
  purposeType?: string;
  purchasePrice?: Amount;
  downpaymentAmount?: Amount;
  /** True if the applicant only asks whether the bank would lend, before there is something to buy. */
  inPrincipalApproval?: boolean;
  capitalizeFeesOpted?: boolean;
  settlementRequired?: boolean;
  vehicleDetails?: VehicleRecord;
  propertyDetails?: PropertyRecord;
  /** The names of the property's type and sub-type. */
  selectedValues?: { propertyTypeName: string; propertySubTypeName: string };
  /** The second applicant's relationship to the first one, as a code. */
  coApplicantsRelation?: string[];
  promoCode?: string;
  /**
   * The first applicant's next payday. `secondPayDate` is the one after it, and `alternatePayDay` says when the salary is paid if a payday
   * is a holiday.
   */
  nextPayDate?: string;
  secondPayDate?: string;
  alternatePayDay?: "DAY_BEFORE" | "DAY_AFTER" | "NO_CHANGE" | "";
}

interface ChosenOffer {
  offerId: string;
  offerName?: string;
  features?: unknown;
  applicationFees?: number;
  /** The offer's terms in the product catalogue. */
  terms?: CardTerms;
}

/** How the applications of a market differ from the usual ones. */
export interface MarketSettings {
  /**
   * True if the bank has no mandatory fields of its own for the application. There are then also no disclosures, unless `consents` is set.
   */
  plain?: boolean;
  /** True if the app makes additional fields mandatory for every product. It always does so for payday loans. */
  extraFields?: boolean;
  /** True if the bank's requests use the names `applicantId` and `applicantType` instead of `partyId` and `partyType`. */
  ofApplicants?: boolean;
  /** True if a card's account always uses the application's currency, even if the offer lists another one first. */
  ownCurrency?: boolean;
  /** True if the whole identifier of an applicant is sent when they register, not only its value. */
  wholeKeys?: boolean;
  /**
   * Codes of the disclosures that every applicant has to accept before the application is submitted. Others are optional. Without this
   * list, all disclosures are mandatory.
   */
  consents?: readonly string[];
  /** Statements of the app that have to be accepted in addition to the bank's disclosures, even if there are none. */
  statements?: readonly { disclosureCode: string; description: string }[];
  /** True if the user who submits the application accepts the disclosures for all applicants. */
  oneConsents?: boolean;
}

/** An application for a product: one observable record that all stages and steps share. */
export interface Application {
  /** Empty until the application has been created at the bank. */
  submissionId: string;
  /** The submission's ID, with the text that is displayed for it. */
  submissionKey: Identifier | null;
  productCode: string;
  productDescription: string;
  productClassName: ProductClass;
  /** The type within the product class, e.g. `AUTOMOBILE`. Some classes have none. */
  productType: "AUTOLOANFLL" | "PAYDAY" | (string & {});
  /** The bank needs this number and `facilityId`, e.g. to add applicants. */
  productGroupSerialNumber: string;
  facilityId: string;
  /** The state of residence that was chosen together with the product. Empty if the product doesn't depend on it. */
  state: string;
  /** The dealer who sells the car. */
  dealerId: string;
  /** True if the applicant only asks whether the bank would lend, before there is something to buy. */
  inPrincipleApproval: boolean;
  settings: MarketSettings;
  /**
   * The accepted texts, by applicant and disclosure. They aren't sent: the app doesn't submit an application without the necessary
   * consents.
   */
  accepted: Record<string, string>;
  /** Currency of the amounts that the applicant enters. */
  currency: string;
  requirements: Requirements | null;
  offer: ChosenOffer | null;
  /** The loan account as stored at the bank. Undefined until it's configured on this page. */
  loanAccount?: LoanAccount;
  /**
   * New values such as the price and the loan, if they were changed after the step that first asked for them. That step then starts again.
   */
  revised?: readonly number[];
  /**
   * True if another vehicle was chosen after the collateral may have been described. Undefined if this isn't known, e.g. for a draft from
   * another browser.
   */
  otherVehicle?: boolean;
  /** The price of the vehicle to buy when its collateral was saved, or first read on this page. */
  securedPrice?: number;
  /** The holders of add-on credit cards. Undefined until they are saved on this page. */
  cardHolders?: readonly object[];
  /**
   * The first applicant's home address. Undefined until it's saved on this page. If it changes, the other applicants who live there move,
   * too.
   */
  home?: AddressEntry;
  applicants: Applicant[];
  /** The signed-in user's ID. Empty for a visitor. */
  userId: string;
  /** True if the user acts for a company or for the bank, and so can't apply. */
  byProxy?: boolean;
  submitted: boolean;
  /** The reference number. Null until the application is submitted. */
  applicationId: Identifier | null;
  /** The new account, if it was opened at once. */
  accountId?: Identifier;
  /** The current state of a submitted application, for the steps that follow the submission. */
  tracked?: TrackedApplication;
}

/**
 * The data that the product catalogue or the application tracker passes on to this page. For a draft, its ID is enough, as the bank has the
 * rest.
 */
export interface HandOff {
  productCode?: string;
  productDescription?: string;
  productClassName?: ProductClass;
  productType?: string;
  productGroupMaxTerm?: number;
  selectedOfferId?: string;
  /** The dealer who sells the car. */
  dealerId?: string;
  inPrincipleApproval?: boolean;
  selectedState?: string;
  selectedCurrency?: string;
  currency?: string;
  /** True if the applicant tried to register and failed. The e-mail address may belong to an existing user. */
  isRefused?: boolean;
  /** The submission's identifier, as JSON. */
  submissionId?: string;
  /** Keys of the steps that were finished in this browser. */
  finished?: readonly string[];
  /** See the same member of `Application`. */
  otherVehicle?: boolean;
}

/** Converts the bank's record of a submission. Members that the bank omits are left out, so that the values chosen before are kept. */
export function membersOf(record: SubmissionRecord): Partial<Application> {
  const summary: Partial<Application> = {
    submissionId: record.submissionId.value,
    submissionKey: record.submissionId,
    productCode: record.productGroupCode,
    productDescription: record.productGroupName,
    productClassName: record.productClass,
    productType: record.productSubClass,
    productGroupSerialNumber: record.productGroupSerialNumber,
    facilityId: record.facilityId,
    state: record.state,
    offer: record.offerId ? { offerId: record.offerId } : null,
    submitted: `${record.submitted}` === "true",
  };
  return Object.fromEntries(Object.entries(summary).filter(([, value]) => value !== undefined));
}

async function currencyOf({ selectedCurrency, currency }: HandOff): Promise<string> {
  return selectedCurrency || currency || (await fetchBankConfiguration()).localCurrency;
}

export async function fetchRequirements(submissionId: string): Promise<Requirements | null> {
  const kept: Requirements | undefined = await fetchRecord(
    "loanApplicationRequirementDTO",
    { url: "submissions/{submissionId}/loanApplications" },
    { submissionId },
  );
  return kept && Object.keys(kept).length ? kept : null;
}

/**
 * Returns the requirements with the members that the bank has added to them, such as the ID of a vehicle's collateral. The bank expects
 * these to be sent back.
 */
async function withAdded(sent: Requirements, submissionId: string): Promise<Requirements> {
  const held = await unlessFailed(() => fetchRequirements(submissionId));
  const { vehicleDetails } = sent;
  return { ...held, ...sent, ...(vehicleDetails && { vehicleDetails: { ...held?.vehicleDetails, ...vehicleDetails } }) };
}

/** Adds to the application's requirements. The bank replaces the whole record, so the app always sends all requirements. */
export async function addRequirements(application: Application, more: Partial<Requirements>): Promise<void> {
  const { submissionId, requirements } = application;
  const body = { ...requirements, ...more };
  await baseService.add({ url: "submissions/{submissionId}/loanApplications", body, repeatable: true }, { submissionId });
  const sent: Requirements = JSON.parse(JSON.stringify(body)); // a copy, as the user may continue to edit the entries
  const held = application.productClassName === "LOANS" ? await withAdded(sent, submissionId) : sent;
  runInAction(() => {
    application.requirements = held;
  });
}

const fetchSubmission = (submissionId: string, how?: CallOptions): Promise<SubmissionRecord> =>
  fetchRecord("submission", { url: "submissions/{submissionId}", ...how }, { submissionId });

/** Asks the bank whether the application is submitted. Another user may have done that in the meantime. */
export const isSubmitted = async ({ submissionId }: Application): Promise<boolean> =>
  !!membersOf(await fetchSubmission(submissionId)).submitted;

const numberOf = ({ submissionId = "" }: HandOff): string => JSON.parse(submissionId).value;

/** True if the user can't open a draft any more. Until a visitor registers, their draft is only available during the same visit. */
export async function isOutOfReach(draft: HandOff): Promise<boolean> {
  try {
    await fetchSubmission(numberOf(draft), { showMessage: false });
  } catch (failed) {
    return failed instanceof FailedCall && [401, 403, 404].includes(failed.status);
  }
  return false;
}

/** Reads which applicants have joined through their link since the page read the list, and updates them in the application. */
export async function fetchJoined(application: Application): Promise<readonly Applicant[]> {
  const { submissionId, applicants } = application;
  const own = coApplicant(application) ?? applicants[0];
  const awaited = applicants.filter((applicant) => applicant !== own && !applicant.partyId);
  if (!awaited.length) return [];
  const held = await fetchApplicants(submissionId, { throttle: false }); // another applicant may have joined a moment ago
  runInAction(() => {
    for (const applicant of awaited) {
      // If the bank uses a customer's ID as the applicant's ID, it has changed by joining. The position in the list is still the same.
      Object.assign(
        applicant,
        held.find(({ applicantId }) => applicantId === applicant.applicantId) ?? held[applicants.indexOf(applicant)],
      );
      applicant.joined = !!applicant.partyId;
    }
  });
  return awaited.filter(({ partyId }) => partyId);
}

/**
 * Returns a draft's product class and type, which decide about its steps. If the submission doesn't contain them, they come from the
 * requirements or the product catalogue.
 */
async function kindOf(
  { productCode = "", productClassName, productType }: Pick<HandOff, "productCode" | "productClassName" | "productType">,
  requirements: Requirements | null,
): Promise<Partial<Application>> {
  const productClass: ProductClass | undefined = productClassName ?? requirements?.productClass;
  const type: string | undefined = productType ?? requirements?.productSubClass;
  if (productClass && (type || productClass !== "LOANS")) return { productClassName: productClass, productType: type ?? "" };
  const { allowedProductClassName, productTypeConstants = "" } = await fetchProductGroup(productCode);
  return { productClassName: productClass ?? allowedProductClassName, productType: type || productTypeConstants };
}

/**
 * Reads the application that the previous page has passed on: a new one, or a draft with its data from the bank. Undefined if no product
 * was chosen.
 */
export async function readApplication(handOff: HandOff): Promise<Application | undefined> {
  if (!handOff.submissionId && !handOff.productCode) return undefined;
  const [user, currency] = await Promise.all([signedInUser(), currencyOf(handOff)]);
  const application = observable<Application>({
    submissionId: "",
    submissionKey: null,
    productCode: handOff.productCode ?? "",
    productDescription: handOff.productDescription ?? "",
    productClassName: handOff.productClassName ?? "CASA",
    productType: handOff.productType ?? "",
    productGroupSerialNumber: "",
    facilityId: "",
    state: handOff.selectedState ?? "",
    dealerId: handOff.dealerId ?? "",
    inPrincipleApproval: !!handOff.inPrincipleApproval,
    settings: {},
    otherVehicle: handOff.otherVehicle,
    currency,
    requirements: null,
    offer: handOff.selectedOfferId ? { offerId: handOff.selectedOfferId } : null,
    applicants: [],
    accepted: {},
    userId: user?.partyId.value ?? "",
    byProxy: user?.roles.some((role) => ["CORP", "ADMIN"].includes(role)),
    submitted: false,
    applicationId: null,
  });
  if (!handOff.submissionId) return application;
  const submissionId = numberOf(handOff);
  const [submission, applicants, requirements] = await Promise.all([
    fetchSubmission(submissionId),
    fetchApplicants(submissionId),
    fetchRequirements(submissionId),
  ]);
  const told = membersOf(submission);
  return Object.assign(application, told, await kindOf({ ...handOff, ...told }, requirements), {
    applicants,
    requirements,
    inPrincipleApproval: application.inPrincipleApproval || !!requirements?.inPrincipalApproval,
    currency: requirements?.requestedAmount?.currency ?? requirements?.currency ?? currency,
  });
}

/** Says that the applicant is an individual, with the member that the bank expects. Only individuals can apply. */
export const kindOfPerson = ({ settings }: Application) =>
  settings.ofApplicants ? ({ applicantType: "IND" } as const) : ({ partyType: "IND" } as const);

/** Returns the role of an applicant. Without an ID, it's the role of the next applicant to be added. */
export const relationshipOf = ({ applicants: [first] }: Application, applicantId?: string): "APPLICANT" | "CO_APPLICANT" =>
  !first || first.applicantId === applicantId ? "APPLICANT" : "CO_APPLICANT";

/** Returns the number of people who apply together. If the requirements don't contain it, the present applicants are counted. */
export function countApplicants({ requirements, applicants }: Application): number {
  const others = Number.parseInt(`${requirements?.noOfCoApplicants}`, 10);
  return Number.isNaN(others) ? Math.max(1, applicants.length) : 1 + others;
}

/** Adds or removes applicants until there are as many as the requirements say. */
export async function matchApplicants(application: Application): Promise<void> {
  const { submissionId, facilityId, productGroupSerialNumber, applicants } = application;
  const wanted = countApplicants(application);
  while (applicants.length < wanted) {
    const applicantRelationshipType = relationshipOf(application);
    const body = { facilityId, productGroupSerialNumber, applicantRelationshipType, ...kindOfPerson(application) };
    const { applicantId }: { applicantId: Identifier } = await baseService.add(
      { url: "submissions/{submissionId}/applicants", body },
      { submissionId },
    );
    const at = applicants.push(applicantOf({ applicantId, newApplicant: true })) - 1;
    Object.assign(applicants[at]!, (await fetchApplicants(submissionId))[at]); // the bank may already know this applicant
  }
  while (applicants.length > wanted) await removeApplicant(application);
}

/** Removes the last applicant from the application, with all their details. */
export async function removeApplicant({ submissionId, applicants }: Application): Promise<void> {
  const { applicantId } = applicants.at(-1)!;
  await baseService.remove({ url: "submissions/{submissionId}/applicants/{applicantId}" }, { submissionId, applicantId });
  applicants.pop();
}

/** Returns the co-applicant who is using the page. Undefined if the user isn't a co-applicant. */
export const coApplicant = ({ applicants, userId }: Application): Applicant | undefined =>
  applicants.slice(1).find(({ applicantId, partyId = applicantId }) => partyId === userId);

/**
 * Returns the applicants who can't open the application yet, because they haven't registered. For a co-applicant, this is only the primary
 * applicant, without whom the application can't be submitted.
 */
export function unregistered(application: Application): readonly Applicant[] {
  const [primary, ...others] = application.applicants;
  return (coApplicant(application) ? [primary!] : others).filter(({ newApplicant, partyId }) => newApplicant && !partyId);
}

/** Returns the unregistered applicants who haven't been sent a link. */
export const uninvited = (application: Application): readonly Applicant[] => unregistered(application).filter(({ invited }) => !invited);
