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

/** What is applied for and on which terms. Each product and market asks for some of it. */
export interface Requirements {
  productGroupCode?: string;
  productGroupName?: string;
  productClass?: ProductClass;
  productSubClass?: string;
  productGroupSerialNumber?: string;
  productId?: string;
  facilityId?: string;
  /** Added by the bank, which gets it back. */
  applicantId?: string;
  /** Of residence or, of a vehicle, where it is registered. */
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
  /** There is nothing to buy yet. */
  inPrincipalApproval?: boolean;
  capitalizeFeesOpted?: boolean;
  settlementRequired?: boolean;
  vehicleDetails?: VehicleRecord;
  propertyDetails?: PropertyRecord;
  /** What the property's type is called. */
  selectedValues?: { propertyTypeName: string; propertySubTypeName: string };
  /** What the second applicant is to the first. */
  coApplicantsRelation?: string[];
  promoCode?: string;
  /** On which days the first applicant is paid, and what becomes of them on a holiday. */
  nextPayDate?: string;
  secondPayDate?: string;
  alternatePayDay?: "DAY_BEFORE" | "DAY_AFTER" | "NO_CHANGE" | "";
}

interface ChosenOffer {
  offerId: string;
  offerName?: string;
  features?: unknown;
  applicationFees?: number;
  /** What the catalogue says of it. */
  terms?: CardTerms;
}

/** An application on its way: one observable record that all its stages and steps share. */
export interface Application {
  /** Empty until the bank has been told of the application. */
  submissionId: string;
  /** The submission's id with the text that users may see of it. */
  submissionKey: Identifier | null;
  productCode: string;
  productDescription: string;
  productClassName: ProductClass;
  /** The kind within the class, such as "AUTOMOBILE"; not every class is divided. */
  productType: "AUTOLOANFLL" | "PAYDAY" | (string & {});
  /** By facility and serial number offers are asked for, and applicants added. */
  productGroupSerialNumber: string;
  facilityId: string;
  /** The state of residence that was chosen before. */
  state: string;
  /** Whose car a loan is for. */
  dealerId: string;
  /** Asks whether the bank would lend, before there is something to buy. */
  inPrincipleApproval: boolean;
  /** The application asks for what its steps know of: the bank has no further mandatory fields or disclosures. */
  plain?: boolean;
  /** All loans make further fields mandatory, not only those until the next payday. */
  extraFields?: boolean;
  /** The bank speaks of applicants where others speak of parties. */
  ofApplicants?: boolean;
  /** A card's account is kept in the application's currency, whatever its offer names first. */
  ownCurrency?: boolean;
  /** Whoever registers is told to the bank by the whole identifier, not only by its value. */
  wholeKeys?: boolean;
  /** What all who apply have to accept before the application is submitted, by the kind of disclosure. They may accept others. */
  consents?: readonly string[];
  /** What has to be accepted besides, whatever the bank has to tell. */
  statements?: readonly { disclosureCode: string; description: string }[];
  /** Whoever submits the application accepts for all. */
  oneConsents?: boolean;
  /** The texts that were accepted, by applicant and kind. Nothing tells the bank: it takes no application without. */
  accepted: Record<string, string>;
  /** In which amounts are asked for. */
  currency: string;
  requirements: Requirements | null;
  offer: ChosenOffer | null;
  /** How a loan is repaid, once that was settled here. */
  loanAccount?: LoanAccount;
  /** Price and loan, where they were changed after the steps that ask for them. */
  revised?: readonly number[];
  /** What the loan buys was changed after its security may have been described. Unknown of a draft until somebody describes that. */
  otherVehicle?: boolean;
  /** What the vehicle cost that the loan buys when its security was described, or read as it had been described. */
  securedPrice?: number;
  /** Who else gets a credit card, once that was settled here. */
  cardHolders?: readonly object[];
  /** Where the first applicant lives, once that was settled here. Whoever lives there, too, moves along. */
  home?: AddressEntry;
  applicants: Applicant[];
  /** The number of the signed-in user; empty for a visitor. */
  userId: string;
  /** The user isn't somebody who could apply: he acts for a company or for the bank. */
  byProxy?: boolean;
  submitted: boolean;
  /** The reference, once the application was submitted. */
  applicationId: Identifier | null;
  /** The number of an account that was opened at once. */
  accountId?: Identifier;
  /** As it stands at the bank, for what is asked for after that. */
  tracked?: TrackedApplication;
}

/** What the catalogue or the tracker hands on. A draft only needs its number: all else is at the bank. */
export interface HandOff {
  productCode?: string;
  productDescription?: string;
  productClassName?: ProductClass;
  productType?: string;
  productGroupMaxTerm?: number;
  selectedOfferId?: string;
  /** Whose car the loan is for. */
  dealerId?: string;
  inPrincipleApproval?: boolean;
  selectedState?: string;
  selectedCurrency?: string;
  currency?: string;
  /** The bank hasn't taken the address by which the applicant wanted to register. */
  isRefused?: boolean;
  /** The identifier's record as JSON text. */
  submissionId?: string;
  /** The steps that this browser has seen finished. */
  finished?: readonly string[];
  /** As in the application, which says more of it. */
  otherVehicle?: boolean;
}

/** What the bank tells of a submission. What it leaves out stays as it was chosen. */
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

/** What the bank has added to what was sent, such as the number of the security that it keeps for a vehicle: it wants that back. */
async function withAdded(sent: Requirements, submissionId: string): Promise<Requirements> {
  const held = await unlessFailed(() => fetchRequirements(submissionId));
  const { vehicleDetails } = sent;
  return { ...held, ...sent, ...(vehicleDetails && { vehicleDetails: { ...held?.vehicleDetails, ...vehicleDetails } }) };
}

/** Adds to what is applied for. The bank keeps what it gets: what other steps know of it goes along. */
export async function addRequirements(application: Application, more: Partial<Requirements>): Promise<void> {
  const { submissionId, requirements } = application;
  const body = { ...requirements, ...more };
  await baseService.add({ url: "submissions/{submissionId}/loanApplications", body, repeatable: true }, { submissionId });
  const sent: Requirements = JSON.parse(JSON.stringify(body)); // as the bank has it, whatever becomes of the entries
  const held = application.productClassName === "LOANS" ? await withAdded(sent, submissionId) : sent;
  runInAction(() => {
    application.requirements = held;
  });
}

const fetchSubmission = (submissionId: string, how?: CallOptions): Promise<SubmissionRecord> =>
  fetchRecord("submission", { url: "submissions/{submissionId}", ...how }, { submissionId });

/** Whether the bank has it, where somebody else may have submitted it meanwhile. */
export const isSubmitted = async ({ submissionId }: Application): Promise<boolean> =>
  !!membersOf(await fetchSubmission(submissionId)).submitted;

const numberOf = ({ submissionId = "" }: HandOff): string => JSON.parse(submissionId).value;

/** Whether the bank no longer shows a draft to whoever opens it: a visitor's belongs to his visit until he registers. */
export async function isOutOfReach(draft: HandOff): Promise<boolean> {
  try {
    await fetchSubmission(numberOf(draft), { showMessage: false });
  } catch (failed) {
    return failed instanceof FailedCall && [401, 403, 404].includes(failed.status);
  }
  return false;
}

/** Who has registered by his link since the page has read who applies. */
export async function fetchJoined(application: Application): Promise<readonly Applicant[]> {
  const { submissionId, applicants } = application;
  const own = coApplicant(application) ?? applicants[0];
  const awaited = applicants.filter((applicant) => applicant !== own && !applicant.partyId);
  if (!awaited.length) return [];
  const held = await fetchApplicants(submissionId, { throttle: false }); // others may have been at work a moment ago
  runInAction(() => {
    for (const applicant of awaited) {
      // Where a customer's number is the applicant's, too, he has got another one.
      Object.assign(
        applicant,
        held.find(({ applicantId }) => applicantId === applicant.applicantId) ?? held[applicants.indexOf(applicant)],
      );
      applicant.joined = !!applicant.partyId;
    }
  });
  return awaited.filter(({ partyId }) => partyId);
}

/** What kind of product a draft is for, on which its steps depend. Where the submission doesn't tell, what was asked for does, or the catalogue. */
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

/** The application that the page before has handed on: a new one, or a draft as the bank holds it. Nothing where none was chosen. */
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

/** Only persons apply. */
export const kindOfPerson = ({ ofApplicants }: Application) =>
  ofApplicants ? ({ applicantType: "IND" } as const) : ({ partyType: "IND" } as const);

/** What somebody is to the application. Whoever isn't among its applicants yet joins them. */
export const relationshipOf = ({ applicants: [first] }: Application, applicantId?: string): "APPLICANT" | "CO_APPLICANT" =>
  !first || first.applicantId === applicantId ? "APPLICANT" : "CO_APPLICANT";

/** How many are to apply together. Where the requirements don't say, those who do. */
export function countApplicants({ requirements, applicants }: Application): number {
  const others = Number.parseInt(`${requirements?.noOfCoApplicants}`, 10);
  return Number.isNaN(others) ? Math.max(1, applicants.length) : 1 + others;
}

/** Has as many applicants at the bank as the requirements name. */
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
    Object.assign(applicants[at]!, (await fetchApplicants(submissionId))[at]); // he may be known to the bank
  }
  while (applicants.length > wanted) await removeApplicant(application);
}

/** Takes the last one out of the application, with all that was entered of him. */
export async function removeApplicant({ submissionId, applicants }: Application): Promise<void> {
  const { applicantId } = applicants.at(-1)!;
  await baseService.remove({ url: "submissions/{submissionId}/applicants/{applicantId}" }, { submissionId, applicantId });
  applicants.pop();
}

/** Who uses the page, if somebody who was added to the application. */
export const coApplicant = ({ applicants, userId }: Application): Applicant | undefined =>
  applicants.slice(1).find(({ applicantId, partyId = applicantId }) => partyId === userId);

/** The applicants who can't follow the application yet. A co-applicant only brings back who began it: without him, nobody submits it. */
export function unregistered(application: Application): readonly Applicant[] {
  const [primary, ...others] = application.applicants;
  return (coApplicant(application) ? [primary!] : others).filter(({ newApplicant, partyId }) => newApplicant && !partyId);
}

/** The awaited applicants to whom no link was sent. */
export const uninvited = (application: Application): readonly Applicant[] => unregistered(application).filter(({ invited }) => !invited);
