import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Cost, HousingCost } from "@/components/origination/contact-info/contact";
import { fetchPrimaryEmployment } from "@/components/origination/employments";
import type { ApplicationKeys } from "@/records/applications";

/** An expense or a debt, as stored at the bank. */
interface Held {
  id: string;
  type: string;
  finacialParameterDescription?: string;
  amount?: Amount;
  original?: Amount;
}

/** Rent is an expense, a mortgage a debt. The description distinguishes them from others of the same type. */
const costs = {
  monthlyRent: {
    list: "expenses" as const,
    member: "expense",
    record: (amount: Amount) => ({ type: "RNT", amount, frequency: "MONTHLY", applicantPercentage: 100 }),
    description: "Monthly Rent",
  },
  monthlyMortgage: {
    list: "liabilities" as const,
    member: "liabilityDetails",
    record: (amount: Amount) => ({ type: "HLN", original: amount, outstanding: amount, ownershipPercentage: 100 }),
    description: "Monthly Mortgage",
  },
};

const urlOf = (cost: Cost) => `submissions/{submissionId}/applicants/{applicantId}/financialProfile/${costs[cost].list}` as const;

async function fetchCost(cost: Cost, place: ApplicationKeys, profileId: string): Promise<Held | undefined> {
  const { description } = costs[cost];
  const { submissionId, applicantId } = place;
  const held: Held[] = await fetchOnlyList({ url: urlOf(cost), query: { profileId } }, { submissionId, applicantId });
  return held.find(({ finacialParameterDescription }) => finacialParameterDescription === description);
}

/** Returns the ID of the primary employment, with which the costs are stored. Null if there is no employment yet. */
const profileOf = async (place: ApplicationKeys): Promise<string | null> => (await fetchPrimaryEmployment(place))[0]?.id ?? null;

/** Reads and saves the monthly cost of the applicant's home, which the bank stores with the finances. */
export const housingCost: HousingCost = { fetch: fetchHousingCost, save: saveHousingCost };

async function fetchHousingCost(place: ApplicationKeys) {
  const profileId = await profileOf(place);
  if (!profileId) return { monthlyRent: null, monthlyMortgage: null, paysMortgage: false };
  const [rent, mortgage] = await Promise.all([fetchCost("monthlyRent", place, profileId), fetchCost("monthlyMortgage", place, profileId)]);
  return { monthlyRent: rent?.amount?.amount ?? null, monthlyMortgage: mortgage?.original?.amount ?? null, paysMortgage: !!mortgage };
}

/**
 * Saves the cost of a home with the applicant's primary employment. A cost that no longer applies is removed, such as the mortgage of an
 * applicant who now pays rent.
 */
async function saveHousingCost(amounts: Record<Cost, number | null>, about: Parameters<HousingCost["save"]>[1]): Promise<void> {
  const profileId = await profileOf(about);
  const { submissionId, applicantId, application } = about;
  const { currency } = application;
  for (const cost of ["monthlyRent", "monthlyMortgage"] as const) {
    const { member, record, description: finacialParameterDescription } = costs[cost];
    const amount = amounts[cost];
    const held = profileId ? await fetchCost(cost, about, profileId) : undefined;
    const url = urlOf(cost);
    const at = { submissionId, applicantId };
    const details = amount == null ? undefined : { ...record({ amount, currency }), finacialParameterDescription };
    const body: object = { profileId, [member]: details };
    if (!details && held) await baseService.remove({ url: `${url}/{id}` as const, query: { profileId } }, { ...at, id: held.id });
    if (details && held) await baseService.update({ url: `${url}/{id}` as const, body }, { ...at, id: held.id });
    if (details && !held) await baseService.add({ url, body }, at);
  }
}
