/*
 * Posts a validation request to the bank in the background when a journey meets a few conditions.
 * The function first rules out the cases in which no request is due, then fills a body with the
 * product data of the application and blanks or zeros for what the customer hasn't entered.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService } from "@/base-models/service-base";
import type { Journey } from "@/components/origination/journey-model";
import type { OpenStep } from "@/components/origination/step";

const url = "submissions/{submissionId}/loanApplications/validation";

/**
 * Asks the bank to check a customer who starts to apply for a payday loan. The amount isn't known yet, and the application doesn't wait for
 * the response.
 */
export function validateLoan(step: OpenStep, { application, steps, page, resumed }: Journey): void {
  const { submissionId, productType, productCode, productDescription, productClassName, currency, applicants } = application;
  // A page without stages never counts as first, nor do the two named stages, even if one of them
  // opens the journey.
  const isFirst = !!page.stages && steps[0] === step && !["requirements", "vehicle-info"].includes(step.stage.id);
  // `applicants` needs at least one entry here, but it is only read once the cheaper conditions
  // have passed.
  if (productType !== "PAYDAY" || resumed || !isFirst || applicants[0]!.newApplicant) return;
  const body = {
    requestedAmount: { currency, amount: 0 },
    requestedTenure: { days: 0, months: 0, years: 0 },
    inPrincipalApproval: false,
    purposeType: "",
    frequency: "MONTHLY",
    capitalizeFeesOpted: false,
    settlementRequired: false,
    purpose: { code: "" },
    noOfCoApplicants: "0",
    productGroupCode: productCode,
    productGroupName: productDescription,
    productGroupSerialNumber: application.productGroupSerialNumber,
    productClass: productClassName,
    productSubClass: productType,
    productId: productCode,
    state: application.state,
    facilityId: application.facilityId,
  };
  // The second argument supplies the id for the placeholder in `url`.
  unlessFailed(() => baseService.add({ url, body, repeatable: true, showMessage: false, selfLoader: true }, { submissionId }));
}
