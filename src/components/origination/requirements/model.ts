import { runInAction } from "mobx";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { askUser } from "@/base-models/questions";
import { baseService, fetchList } from "@/base-models/service-base";
import type { CodeResource } from "@/framework/elements/api/forms/verification";
import type { Applicant } from "@/records/applications";
import { loanMonths } from "@/records/loan-term";
import { fetchOfferCurrencies, fetchProductGroup } from "@/records/products";
import { nls as generic } from "@/resources/nls/generic";
import { nls as origination } from "@/resources/nls/origination-generic";
import { addRequirements, countApplicants, matchApplicants, type Requirements, removeApplicant } from "../application";
import { fetchOtherDetails, saveOtherDetails } from "../other-details";
import { isOutdatedBy } from "../vehicle-info/vehicle";
import { nls } from "./texts";
import { type AskingWishes, type Customer, isAccount, isAsked, isLoan, newCustomer, newWishes, type Wishes } from "./wishes";

export interface Purpose extends Enumerated {
  /** The kind of purpose, such as "Home". */
  purposeType: string;
}

export async function fetchPurposes(about: AskingWishes): Promise<readonly Purpose[]> {
  if (!isAsked("purpose", about)) return [];
  const purposes: Purpose[] = await fetchList("purposes", { url: "submissions/{submissionId}/loanPurposes" }, about);
  return purposes;
}

/** Lists how often a loan of this amount and term can be repaid. */
export const fetchFrequencies = (submissionId: string, amount: number, { years, months }: Wishes["tenure"]): Promise<Enumerated[]> =>
  fetchList(
    "frequencies",
    { url: "submissions/{submissionId}/repaymentFrequencies", query: { amount, years: years ?? 0, months: months ?? 0 }, selfLoader: true },
    { submissionId },
  );

/** Reads the currencies in which the chosen offer's account can be held. If there are none, returns the application's currency. */
export async function fetchCurrencies(about: AskingWishes): Promise<readonly string[]> {
  const { offer, productClassName, currency } = about.application;
  const codes = offer && !isLoan(about) ? await unlessFailed(() => fetchOfferCurrencies(offer.offerId, productClassName), []) : [];
  return codes.length ? codes : [currency];
}

/** Reads the product's longest term in months. Returns 0 if none is known. */
export async function fetchMaxTerm({ application: { productCode } }: AskingWishes): Promise<number> {
  const group = await unlessFailed(() => fetchProductGroup(productCode));
  return group?.maxTerm ?? 0;
}

/** Returns the co-applicant's ID if they are an existing customer. Otherwise empty. */
const customerAmong = ([, second]: readonly Applicant[]): string => (second && !second.newApplicant && second.partyId) || "";

/** Returns the type of a loan's purpose. If it isn't stored with the purpose, it's looked up. */
async function purposeTypeOf({ purpose, purposeType }: Requirements, about: AskingWishes): Promise<string> {
  if (purposeType || !purpose?.code) return purposeType ?? "";
  const purposes = await unlessFailed(() => fetchPurposes(about), []);
  return purposes.find(({ code }) => code === purpose.code)?.purposeType ?? "";
}

/** Returns the stored requirements, which the application already contains. Undefined if there are none. */
export async function readWishes(about: AskingWishes): Promise<Partial<Wishes> | undefined> {
  const { requirements, applicants } = about.application;
  if (!requirements) return undefined;
  const empty = newWishes(about);
  const { requestedAmount, requestedTenure: { days, ...term } = empty.tenure, purchasePrice, downpaymentAmount, purpose } = requirements;
  const { coApplicantsRelation, promoCode } = requirements;
  const partyId = customerAmong(applicants);
  const { militaryDisclosureDTO } = isAsked("service", about) ? await fetchOtherDetails(about) : {};
  return {
    currency: requestedAmount?.currency ?? requirements.currency ?? empty.currency,
    amount: requestedAmount?.amount ?? null,
    tenure: { years: term.years, months: term.months, ...(days && { days }) },
    purpose: purpose?.code ?? "",
    purposeType: await purposeTypeOf(requirements, about),
    purchasePrice: purchasePrice?.amount ?? null,
    paysDown: !!downpaymentAmount?.amount,
    downPayment: downpaymentAmount?.amount || null,
    frequency: requirements.frequency ?? "",
    noOfCoApplicants: countApplicants(about.application) - 1,
    relation: coApplicantsRelation?.[0] ?? "",
    promoCode: promoCode ?? "",
    military: militaryDisclosureDTO ?? empty.military,
    customer: partyId ? { existing: true, userId: partyId, channels: [], partyId } : newCustomer(),
  };
}

/** True if all necessary requirements are stored. A dealer's offer, for example, contains only some. */
export const isComplete = (wishes: Wishes, about: AskingWishes): boolean =>
  (wishes.military.protected != null || !isAsked("service", about)) &&
  (isAccount(about) ||
    !!(
      wishes.amount &&
      (loanMonths(wishes.tenure) || wishes.tenure.days || !isAsked("term", about)) &&
      (wishes.purpose || !isAsked("purpose", about)) &&
      (wishes.frequency || !isAsked("frequency", about))
    ));

function recordOf(wishes: Wishes, about: AskingWishes): Requirements {
  const { currency, purpose, purposeType, purchasePrice, paysDown, downPayment, frequency, noOfCoApplicants } = wishes;
  const { application } = about;
  const months = loanMonths(wishes.tenure);
  const isForeign = isAccount(about) && currency !== localCurrency(); // an account has no amount that would contain the currency
  return {
    productGroupCode: application.productCode,
    productGroupName: application.productDescription,
    productClass: application.productClassName,
    productSubClass: application.productType,
    productGroupSerialNumber: application.productGroupSerialNumber,
    productId: application.productCode,
    facilityId: application.facilityId,
    // The state where the vehicle is registered, if it's known.
    state: application.requirements?.vehicleDetails?.address?.state ?? application.state,
    inPrincipalApproval: application.inPrincipleApproval,
    capitalizeFeesOpted: false,
    settlementRequired: false,
    currency: about.settings.ownCurrency || isForeign ? currency : undefined,
    ...(!isAccount(about) && {
      requestedAmount: { amount: wishes.amount!, currency },
      // The term is 0 if it isn't asked for.
      requestedTenure: { years: Math.floor(months / 12), months: months % 12, days: wishes.tenure.days ?? 0 },
    }),
    ...(isLoan(about) && { purpose: { code: purpose }, purposeType }),
    ...(isAsked("price", about) && {
      purchasePrice: { amount: purchasePrice!, currency },
      downpaymentAmount: { amount: (paysDown && downPayment) || 0, currency },
    }),
    ...(isOutdatedBy(purpose, about) && { vehicleDetails: {} }),
    frequency: frequency || undefined,
    ...(isAsked("relation", about) && { coApplicantsRelation: wishes.relation ? [wishes.relation] : [] }),
    ...(isAsked("promoCode", about) && { promoCode: wishes.promoCode }),
    noOfCoApplicants,
  };
}

/**
 * Removes the stored co-applicant if another customer has confirmed instead, or if a customer isn't wanted any more. A co-applicant who has
 * joined through a link stays, as the form may not know that yet.
 */
async function changeCoApplicant({ noOfCoApplicants, customer }: Wishes, { application, settings }: AskingWishes): Promise<void> {
  const chosen = noOfCoApplicants && customer.existing ? customer.partyId : "";
  if (noOfCoApplicants && !chosen && application.applicants[1]?.joined) return;
  // The bank adds the customer who has confirmed with a code, even if the user has changed the answer since.
  if (noOfCoApplicants && !chosen && settings.customers) await matchApplicants(application);
  if (application.applicants.length > 1 && chosen !== customerAmong(application.applicants)) await removeApplicant(application);
}

/** Asks before a co-applicant is removed, as all their details are deleted, too. If the user declines, the co-applicant stays. */
async function confirmRemoval(wishes: Wishes, [, second]: readonly Applicant[]): Promise<void> {
  if (wishes.noOfCoApplicants || !second?.firstName) return;
  const text = format(nls.removal, { name: format(origination.common.name, second) });
  const mayGo = await askUser(nls.removeCoApplicant, text, { final: true, yes: generic.common.delete });
  if (!mayGo) wishes.noOfCoApplicants = 1;
}

/** Returns the terms to which co-borrowers agree, as a text to compare. */
const promiseOf = ({ requestedAmount, requestedTenure, purpose }: Requirements) =>
  [requestedAmount?.amount, requestedAmount?.currency, requestedTenure?.years, requestedTenure?.months, purpose?.code].join();

/**
 * Asks before a loan is changed that the co-applicant has already agreed to, as the bank then asks them again. If the user declines, the
 * loan stays as it was.
 */
async function confirmChange(wishes: Wishes, about: AskingWishes): Promise<void> {
  const { requirements, applicants } = about.application;
  const [, second] = applicants;
  if (!isLoan(about) || !requirements || !wishes.noOfCoApplicants || !second?.partyId) return;
  if (promiseOf(requirements) === promiseOf(recordOf(wishes, about))) return;
  const text = format(nls.askedAgain, { name: format(origination.common.name, second) });
  if (!(await askUser(nls.changeLoan, text))) Object.assign(wishes, await readWishes(about));
}

export async function saveWishes(wishes: Wishes, about: AskingWishes): Promise<void> {
  const { application } = about;
  await confirmRemoval(wishes, application.applicants);
  await confirmChange(wishes, about);
  await addRequirements(application, recordOf(wishes, about));
  if (isAsked("service", about)) await saveOtherDetails(about, { militaryDisclosureDTO: wishes.military });
  await changeCoApplicant(wishes, about);
  runInAction(() => {
    application.currency = wishes.currency;
  });
}

/** Sends a verification code to the co-applicant. Returns the address where the code is checked. */
export async function sendCode(submissionId: string, { userId, channels }: Customer): Promise<CodeResource> {
  const body = { emailOpted: channels.includes("email"), mobileOpted: channels.includes("sms") };
  await baseService.add(
    { url: "submissions/{submissionId}/coApplicants/{userId}/verificationCode", body, repeatable: true },
    { submissionId, userId },
  );
  return `submissions/${submissionId}/coApplicants/${encodeURIComponent(userId)}/verificationCode`;
}
