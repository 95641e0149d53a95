import { baseService } from "@/base-models/service-base";
import type { Application } from "../application";

const url = "submissions/{submissionId}/depositApplications/account";

/** The terms that were last sent for each application's deposit, as JSON. */
const sent = new WeakMap<Application, string>();

/** Sets up the deposit that is applied for. The app sends this again only if the terms have changed. */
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
    noOfCoApplicants: 0, // the bank already knows the co-applicants
    productGroupSerialNumber: requirements?.productGroupSerialNumber || productGroupSerialNumber,
  };
  const terms = JSON.stringify(body);
  if (sent.get(application) === terms) return;
  await baseService.add({ url, body, repeatable: true }, { submissionId });
  sent.set(application, terms);
}
