import { runInAction } from "mobx";
import { baseService } from "@/framework/base-models/service-base";
import type { Enumerated } from "@/framework/elements/api/calls/enumeration";
import type { Requirements } from "../application";
import type { Asking, Funding } from "./funding";

const url = "submissions/{submissionId}/depositApplications";

/** How often a deposit's interest can be paid out. */
export async function fetchFrequencies(submissionId: string, amount: number, { years, months, days }: Funding["deposit"]["tenure"]) {
  const answer: { frequencies?: Enumerated[]; interestCompoundingFrequency?: string } = await baseService.fetch(
    { url: `${url}/frequencies?amount={amount}&years={years}&months={months}&days={days}`, selfLoader: true },
    { submissionId, amount, years: years || 0, months: months || 0, days: days || 0 },
  );
  return answer;
}

/** What a deposit yields in a year. */
export async function fetchRate(submissionId: string, simulationId: string): Promise<number | null> {
  const { accountConfigDTO }: { accountConfigDTO?: { maturityInformationDTO?: { annualEquivalentRate: number } } } =
    await baseService.fetch({ url: `${url}/{simulationId}` }, { submissionId, simulationId });
  return accountConfigDTO?.maturityInformationDTO?.annualEquivalentRate ?? null;
}

const termsOf = ({ initialAmount, deposit: { tenure, frequency } }: Funding) => ({
  requestedAmount: { ...initialAmount },
  requestedTenure: { years: tenure.years || 0, months: tenure.months || 0, days: tenure.days || 0 },
  frequency,
});

/** Has the bank reckon what the deposit would yield. Terms that have changed meanwhile are left to the next reckoning. */
export async function simulate(funding: Funding, { application, submissionId }: Asking, interestCompoundingFrequency?: string) {
  const { productGroupSerialNumber, requirements, offer } = application;
  const terms = termsOf(funding);
  const data = JSON.stringify({
    termDepositApplicationRequirementDTO: {
      ...terms,
      noOfCoApplicants: Number(requirements?.noOfCoApplicants) || 0,
      interestCompoundingFrequency,
    },
    offerCurrency: terms.requestedAmount.currency,
    productGroupSerialNumber,
    offerId: offer?.offerId,
  });
  const { simulationId }: { simulationId: string } = await baseService.add({ url, data, repeatable: true }, { submissionId });
  const interestRate = await fetchRate(submissionId, simulationId);
  if (JSON.stringify(terms) === JSON.stringify(termsOf(funding)))
    runInAction(() => Object.assign(funding.deposit, { simulationId, interestRate }));
}

/** The terms are the application's from now on. */
export async function saveTerms(funding: Funding, { application, submissionId }: Asking): Promise<void> {
  const { loanApplicationRequirementDTO }: { loanApplicationRequirementDTO: Requirements } = await baseService.add(
    { url: "submissions/{submissionId}/loanApplications", data: JSON.stringify(termsOf(funding)) },
    { submissionId },
  );
  runInAction(() => {
    application.requirements = loanApplicationRequirementDTO;
  });
}
