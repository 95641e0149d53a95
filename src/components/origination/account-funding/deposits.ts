import { runInAction } from "mobx";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { type Application, addRequirements } from "../application";
import type { AskingFunding, Funding } from "./funding";

const url = "submissions/{submissionId}/depositApplications";

/** Lists how often a deposit's interest can be paid out. */
export async function fetchFrequencies(submissionId: string, amount: number, { years, months, days }: Funding["deposit"]["tenure"]) {
  const answer: { frequencies?: Enumerated[]; interestCompoundingFrequency?: string } = await baseService.fetch(
    { url: `${url}/frequencies`, query: { amount, years: years || 0, months: months || 0, days: days || 0 }, selfLoader: true },
    { submissionId },
  );
  return answer;
}

interface Terms {
  requestedAmount: Amount;
  requestedTenure: { years: number; months: number; days: number };
  frequency: string;
}

interface Reckoning {
  termDepositApplicationRequirementDTO?: Terms;
  maturityInformationDTO?: { annualEquivalentRate: number };
}

const fetchReckoning = (submissionId: string, simulationId: string): Promise<Reckoning | undefined> =>
  fetchRecord("accountConfigDTO", { url: `${url}/{simulationId}` }, { submissionId, simulationId });

const wordingOf = ({ requestedAmount, requestedTenure, frequency }: Partial<Terms>): string =>
  JSON.stringify([requestedAmount?.amount, requestedAmount?.currency, ...tenureNumbers(requestedTenure), frequency]);

const tenureNumbers = ({ years = 0, months = 0, days = 0 }: Partial<Terms["requestedTenure"]> = {}) => [years, months, days];

/** Returns the deposit's terms as stored in the application, as a text to compare. */
export const termsIn = ({ requirements }: Application): string => wordingOf((requirements ?? {}) as Partial<Terms>);

/** Reads the interest rate that the bank calculated earlier. Undefined if there is none, or if the terms have changed since. */
export async function fetchRate(simulationId: string, { application, submissionId }: AskingFunding): Promise<number | undefined> {
  const { termDepositApplicationRequirementDTO: terms, maturityInformationDTO } = (await fetchReckoning(submissionId, simulationId)) ?? {};
  return terms && wordingOf(terms) === termsIn(application) ? maturityInformationDTO?.annualEquivalentRate : undefined;
}

const termsOf = ({ initialAmount, deposit: { tenure, frequency } }: Funding) => ({
  requestedAmount: { ...initialAmount, amount: initialAmount.amount! },
  requestedTenure: { years: tenure.years || 0, months: tenure.months || 0, days: tenure.days || 0 },
  frequency,
});

/** Calculates the interest on a deposit. If the terms change in the meantime, the app ignores the result. */
export async function simulate(funding: Funding, { application, submissionId }: AskingFunding, interestCompoundingFrequency?: string) {
  const { productGroupSerialNumber, requirements, offer } = application;
  const terms = termsOf(funding);
  const body = {
    termDepositApplicationRequirementDTO: {
      ...terms,
      noOfCoApplicants: Number(requirements?.noOfCoApplicants) || 0,
      interestCompoundingFrequency,
    },
    offerCurrency: terms.requestedAmount.currency,
    productGroupSerialNumber,
    offerId: offer?.offerId,
  };
  const { simulationId }: { simulationId: string } = await baseService.add(
    { url, body, readOnly: true, showMessage: false },
    { submissionId },
  );
  const reckoning = await fetchReckoning(submissionId, simulationId);
  const interestRate = reckoning?.maturityInformationDTO?.annualEquivalentRate ?? null;
  if (JSON.stringify(terms) === JSON.stringify(termsOf(funding)))
    runInAction(() => Object.assign(funding.deposit, { simulationId, interestRate }));
}

/** Saves the terms in the application's requirements. The step that first asked for them then starts again from these. */
export async function saveTerms(funding: Funding, { application }: AskingFunding): Promise<void> {
  const terms = termsOf(funding);
  await addRequirements(application, terms);
  runInAction(() => {
    application.revised = [terms.requestedAmount.amount, ...Object.values(terms.requestedTenure)];
  });
}
