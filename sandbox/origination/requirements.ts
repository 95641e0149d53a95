/*
 * Stores what an applicant wants to borrow or deposit and answers questions about the available
 * purposes and repayment frequencies. A posted form goes through the general check, then those for
 * a vehicle or property, and is stored only when all have passed. Product details are taken from
 * the submission, not from the form. Afterwards a loan offer chosen earlier is compared with the
 * offers for the new values, so storing must come before that comparison.
 */
import type { Amount } from "@/base-models/values";
import { loanMonths } from "@/records/loan-term";
import { isThirdMarket } from "../data/market";
import { refuse } from "../server/refusal";
import { get, post } from "../server/resource";
import { type Fields, listOf, oneOf } from "../server/shape";
import { keepWanted } from "./data/agreement";
import { checkOffered } from "./data/deposit-offers";
import { frequencies, maxTermOf, offersFor, type Wanted, wantedOf } from "./data/loan-offers";
import { purposesOf } from "./data/loan-purposes";
import { checkProperty } from "./data/properties";
import { checkPrimary, ofSubmission, type Submission, submissionOf } from "./data/submissions";
import { checkVehicle, securedBy } from "./data/vehicles";

const address = "submissions/{submissionId}/loanApplications";

/**
 * Every member is optional, so check has to cope with gaps: most of its rules apply only when the
 * values they need were sent.
 */
const requirements = {
  "requestedAmount?": "amount",
  "requestedTenure?": { "years?": "number", "months?": "number", "days?": "number" },
  "currency?": "text",
  "purchasePrice?": "amount",
  "downpaymentAmount?": "amount",
  "inPrincipalApproval?": "flag",
  "capitalizeFeesOpted?": "flag",
  "settlementRequired?": "flag",
  "purpose?": { "code?": "text" },
  "purposeType?": "text",
  "promoCode?": "text",
  "coApplicantsRelation?": listOf("text"),
  "frequency?": "text",
  "noOfCoApplicants?": "number",
  "productGroupCode?": "text",
  "productGroupName?": "text",
  "productGroupSerialNumber?": "text",
  "productClass?": "text",
  "productSubClass?": "text",
  "productId?": "text",
  "offerId?": "text",
  "facilityId?": "text",
  "applicantId?": "text",
  "state?": "text",
  "vehicleDetails?": "record",
  "propertyDetails?": "record",
  "selectedValues?": { "propertyTypeName?": "text", "propertySubTypeName?": "text" },
  "nextPayDate?": "date",
  "secondPayDate?": "date",
  "alternatePayDay?": oneOf("DAY_BEFORE", "DAY_AFTER", "NO_CHANGE"),
} as const satisfies Fields;

/** Refuses requirements that the bank accepts from no applicant. */
function check(
  submission: Submission,
  wanted: Wanted & { purchasePrice?: Amount; downpaymentAmount?: Amount; frequency?: string; purpose?: { code?: string } },
): void {
  // A missing number of co-applicants means that the person applies alone.
  const { requestedAmount, requestedTenure, purchasePrice, downpaymentAmount, frequency, purpose, noOfCoApplicants = 0 } = wanted;
  const months = loanMonths(requestedTenure);
  const isLoan = submission.productClass === "LOANS";
  // Written as a negation so that NaN is refused along with zero and negative amounts. A missing
  // amount passes.
  if (requestedAmount && !(requestedAmount.amount > 0)) refuse("PERN_REQ_0001", "How much would you like to borrow?");
  const isUntilPayday = isThirdMarket() && submission.productSubClass === "PAYDAY"; // these have no term
  // A product that isn't a loan may be given in days alone: { days: 90 } passes through the second
  // half even when months is 0. For a loan, months must be above zero.
  if (requestedTenure && !isUntilPayday && !(months > 0 || (!isLoan && (requestedTenure.days ?? 0) > 0)))
    refuse("PERN_REQ_0002", isLoan ? "Please specify Loan Tenure" : "Please specify Deposit Tenure");
  // A maximum of 0 or undefined means no limit: the second operand is then falsy, so a term of 12
  // months isn't refused.
  if (months > maxTermOf(submission) && maxTermOf(submission)) refuse("PERN_REQ_0003", "This term is longer than the bank allows.");
  // A missing price counts as 0, so a positive down payment without a price is refused. With a
  // price of 20,000, a down payment of 19,999 passes and 20,000 doesn't.
  if (downpaymentAmount?.amount && downpaymentAmount.amount >= (purchasePrice?.amount ?? 0))
    refuse("PERN_REQ_0004", "Down payment amount cannot be greater than or equal to purchase price");
  // Cents are dropped from each amount before subtracting: 20,000.75 less 5,000.50 gives 15,000.
  // The requested amount keeps its cents, so 15,000.25 is refused below and 15,000 passes.
  const toPay = Math.trunc(purchasePrice?.amount ?? 0) - Math.trunc(downpaymentAmount?.amount ?? 0);
  if (isThirdMarket() && purchasePrice && (requestedAmount?.amount ?? 0) > toPay)
    refuse("PERN_REQ_0007", "The loan is larger than the purchase price");
  // Uses the same function that answers repaymentFrequencies, so the form's choices and this rule
  // agree for the same amount and term. The sent code may be in lower case.
  if (isLoan && frequency && !frequencies(requestedAmount?.amount ?? 0, months).some(({ code }) => code === frequency.toUpperCase()))
    refuse("PERN_REQ_0005", "This loan can't be repaid this way.");
  // The deposit's offer depends on amount and term together, so nothing is checked until both are
  // there.
  if (!isLoan && requestedAmount && requestedTenure) checkOffered(submission, requestedAmount, requestedTenure);
  // Unlike the frequency, the purpose code must match exactly, including its case.
  if (isLoan && purpose?.code && !purposesOf(submission).some(({ code }) => code === purpose.code))
    refuse("PERN_REQ_0008", "This loan isn't available for that purpose. Please apply for another one.");
  // The primary applicant isn't counted here, so 1 means two people. Fractions and negative
  // numbers are refused as well.
  if (![0, 1].includes(noOfCoApplicants)) refuse("PERN_REQ_0006", "Only two people can apply together.");
}

/** The requirements of an application, such as amount, term and purpose. Products and markets ask for only some of them. */
export default ofSubmission([
  get(address, ({ submissionId, visit }) => ({ loanApplicationRequirementDTO: wantedOf(submissionOf(visit, submissionId)) })),
  post(address, requirements, ({ submissionId, visit, body }) => {
    const submission = submissionOf(visit, submissionId);
    // Comes before the other checks, so someone who fails it learns nothing about the form.
    checkPrimary(submission, visit);
    check(submission, body);
    if (body.vehicleDetails) checkVehicle(submission, body.vehicleDetails);
    if (body.propertyDetails) checkProperty(submission, body.propertyDetails);
    const { productGroupCode, productGroupName, productClass, productSubClass, productGroupSerialNumber, facilityId } = submission;
    // Spread after the body when stored, so a productClass or facilityId in the form can't replace
    // the submission's own.
    const product = { productGroupCode, productGroupName, productClass, productSubClass, productGroupSerialNumber, facilityId };
    // Reads the stored requirements before keepWanted changes them, to hand the vehicle's earlier
    // collateral id to securedBy. Without vehicle details in the form, the result is undefined.
    const vehicleDetails = body.vehicleDetails && securedBy(body.vehicleDetails, wantedOf(submission).vehicleDetails?.collateralId);
    // The order of the members matters: the later ones override the body, including its
    // applicantId, which becomes that of the primary applicant.
    keepWanted(submission, { ...body, ...product, vehicleDetails, applicantId: submission.applicants[0]?.applicantId.value });
    // An offer that doesn't suit the new amount and term is dropped.
    if (submission.productClass === "LOANS" && !offersFor(submission).some(({ offerId }) => offerId === submission.offerId))
      submission.offerId = undefined;
  }),
  // A preliminary check of a customer, before an amount is entered. Nothing is stored.
  post(`${address}/validation`, { ...requirements, "noOfCoApplicants?": "text" }, ({ submissionId, visit }) => {
    // The body has to fit the schema, but its values aren't used: what counts here is whether the
    // visitor passes checkPrimary.
    checkPrimary(submissionOf(visit, submissionId), visit);
  }),
  get("submissions/{submissionId}/loanPurposes", ({ submissionId, visit }) => ({
    purposes: purposesOf(submissionOf(visit, submissionId)),
  })),
  get("submissions/{submissionId}/repaymentFrequencies", ({ query }) => ({
    frequencies: frequencies(
      Number(query.get("amount")),
      loanMonths({ years: Number(query.get("years")), months: Number(query.get("months")) }),
    ),
  })),
]);
