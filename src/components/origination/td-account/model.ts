import { baseService } from "@/base-models/service-base";
import type { Application } from "../application";

const url = "submissions/{submissionId}/depositApplications/account";

/** What the bank was told of each application's deposit. */
const sent = new WeakMap<Application, string>();

/** Sets the deposit up that is applied for. Where the bank has it already, there is nothing to do. */
export async function setUpDeposit(application: Application): Promise<void> {
  const { submissionId, requirements, productGroupSerialNumber } = application;
  const { requestedAmount, requestedTenure, frequency } = requirements ?? {};
  const body = {
    requestedAmount: requestedAmount?.amount ?? 0,
    currency: requestedAmount?.currency ?? "",
    requestedTenure: {
      years: requestedTenure?.years ?? 0,
      months: requestedTenure?.months ?? 0,
      days: requestedTenure?.days ?? 0,
    },
    frequency,
    noOfCoApplicants: 0, // the bank knows the applicants
    productGroupSerialNumber: requirements?.productGroupSerialNumber || productGroupSerialNumber,
  };
  const terms = JSON.stringify(body);
  if (sent.get(application) === terms) return;
  await baseService.add({ url, body, repeatable: true }, { submissionId });
  sent.set(application, terms);
}
