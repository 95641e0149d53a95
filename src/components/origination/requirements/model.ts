import { runInAction } from "mobx";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { askUser } from "@/base-models/questions";
import { baseService, fetchList } from "@/base-models/service-base";
import type { CodeResource } from "@/framework/elements/api/forms/use-verification";
import type { Applicant } from "@/records/applications";
import { loanMonths } from "@/records/loan-term";
import { fetchOfferCurrencies, fetchProductGroup } from "@/records/products";
import { nls as words } from "@/resources/nls/generic";
import { nls as generic } from "@/resources/nls/origination-generic";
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

/** How often a loan of this amount and term can be repaid. */
export const fetchFrequencies = (submissionId: string, amount: number, { years, months }: Wishes["tenure"]): Promise<Enumerated[]> =>
  fetchList(
    "frequencies",
    { url: "submissions/{submissionId}/repaymentFrequencies", query: { amount, years: years ?? 0, months: months ?? 0 }, selfLoader: true },
    { submissionId },
  );

/** In which currencies the chosen offer's account can be held. */
export async function fetchCurrencies(about: AskingWishes): Promise<readonly string[]> {
  const { offer, productClassName, currency } = about.application;
  const codes = offer && !isLoan(about) ? await unlessFailed(() => fetchOfferCurrencies(offer.offerId, productClassName), []) : [];
  return codes.length ? codes : [currency];
}

/** The product's longest term in months; 0 where it has none. */
export async function fetchMaxTerm({ application: { productCode } }: AskingWishes): Promise<number> {
  const group = await unlessFailed(() => fetchProductGroup(productCode));
  return group?.maxTerm ?? 0;
}

/** The co-applicant, where he is a customer. */
const customerAmong = ([, second]: readonly Applicant[]): string => (second && !second.newApplicant && second.partyId) || "";

/** The kind of a loan's purpose. Not every bank says it with the purpose itself. */
async function purposeTypeOf({ purpose, purposeType }: Requirements, about: AskingWishes): Promise<string> {
  if (purposeType || !purpose?.code) return purposeType ?? "";
  const purposes = await unlessFailed(() => fetchPurposes(about), []);
  return purposes.find(({ code }) => code === purpose.code)?.purposeType ?? "";
}

/** What the bank holds, of which the journey has the record. */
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

/** Whether the bank has been told all that is asked. A dealer's offer, say, tells it some. */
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
  const isForeign = isAccount(about) && currency !== localCurrency(); // which no amount says
  return {
    productGroupCode: application.productCode,
    productGroupName: application.productDescription,
    productClass: application.productClassName,
    productSubClass: application.productType,
    productGroupSerialNumber: application.productGroupSerialNumber,
    productId: application.productCode,
    facilityId: application.facilityId,
    state: application.requirements?.vehicleDetails?.address?.state ?? application.state, // where the vehicle is registered, once that is said
    inPrincipalApproval: application.inPrincipleApproval,
    capitalizeFeesOpted: false,
    settlementRequired: false,
    currency: about.settings.ownCurrency || isForeign ? currency : undefined,
    ...(!isAccount(about) && {
      requestedAmount: { amount: wishes.amount!, currency },
      // Nothing, where nobody is asked for how long.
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

/** Whoever was confirmed takes the place of the co-applicant that there was. The form may not know yet who has joined by his link: he stays. */
async function changeCoApplicant({ noOfCoApplicants, customer }: Wishes, { application, settings }: AskingWishes): Promise<void> {
  const chosen = noOfCoApplicants && customer.existing ? customer.partyId : "";
  if (noOfCoApplicants && !chosen && application.applicants[1]?.joined) return;
  // The bank adds whoever has confirmed by a code, also where the answer is another one by now.
  if (noOfCoApplicants && !chosen && settings.customers) await matchApplicants(application);
  if (application.applicants.length > 1 && chosen !== customerAmong(application.applicants)) await removeApplicant(application);
}

/** All that was entered of the co-applicant goes with him: who didn't mean that keeps him. */
async function confirmRemoval(wishes: Wishes, [, second]: readonly Applicant[]): Promise<void> {
  if (wishes.noOfCoApplicants || !second?.firstName) return;
  const text = format(nls.removal, { name: format(generic.common.name, second) });
  const mayGo = await askUser(nls.removeCoApplicant, text, { final: true, yes: words.common.delete });
  if (!mayGo) wishes.noOfCoApplicants = 1;
}

/** For what those who borrow together answer. */
const promiseOf = ({ requestedAmount, requestedTenure, purpose }: Requirements) =>
  [requestedAmount?.amount, requestedAmount?.currency, requestedTenure?.years, requestedTenure?.months, purpose?.code].join();

/** Whoever has agreed to a loan is asked again by the bank if it becomes another one. Whoever didn't mean that keeps it as it was. */
async function confirmChange(wishes: Wishes, about: AskingWishes): Promise<void> {
  const { requirements, applicants } = about.application;
  const [, second] = applicants;
  if (!isLoan(about) || !requirements || !wishes.noOfCoApplicants || !second?.partyId) return;
  if (promiseOf(requirements) === promiseOf(recordOf(wishes, about))) return;
  const text = format(nls.askedAgain, { name: format(generic.common.name, second) });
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

/** Sends the code to the co-applicant, and says where it is checked. */
export async function sendCode(submissionId: string, { userId, channels }: Customer): Promise<CodeResource> {
  const body = { emailOpted: channels.includes("email"), mobileOpted: channels.includes("sms") };
  await baseService.add(
    { url: "submissions/{submissionId}/coApplicants/{userId}/verificationCode", body, repeatable: true },
    { submissionId, userId },
  );
  return `submissions/${submissionId}/coApplicants/${encodeURIComponent(userId)}/verificationCode`;
}
