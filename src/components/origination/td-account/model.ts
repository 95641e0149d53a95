import { baseService } from "@/framework/base-models/service-base";
import type { Application } from "../application";

const url = "submissions/{submissionId}/depositApplications/account";

const wordingOf = (record: object): string => JSON.stringify(Object.entries(record).sort(([a], [b]) => (a < b ? -1 : 1)));

/** Sets the deposit up that is applied for. Where the bank has it already, there is nothing to do. */
export async function setUpDeposit({ submissionId, requirements, productGroupSerialNumber }: Application): Promise<void> {
  const { requestedAmount, requestedTenure, frequency } = requirements ?? {};
  const data = JSON.stringify({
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
  });
  const { depositAccount }: { depositAccount?: object } = await baseService.fetch({ url, mayLack: true }, { submissionId });
  if (depositAccount && wordingOf(depositAccount) === wordingOf(JSON.parse(data))) return;
  // Had it been done already, the bank would have said so just now.
  await baseService.add({ url, data, repeatable: true }, { submissionId });
}
