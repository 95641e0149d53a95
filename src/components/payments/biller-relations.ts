import { PartialResult } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { withDetails } from "@/base-models/calls/with-details";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import { type BillerRegistration, fetchRegisteredBillers } from "@/records/biller-registrations";
import { fetchBiller } from "@/records/billers";

/** The customer's numbers with a biller, of which only the first must be there. */
export interface Numbers {
  billerId: string;
  relationshipNumber: string;
  consumerNumber?: string;
  accountRelationshipNumber?: string;
}

/** A biller's name and category. */
export interface BillerNames {
  billerDescription: string;
  categoryType?: string;
}

/** What the bank tells of the customer's numbers with a biller. */
interface ToldRelation extends Numbers, Partial<BillerNames> {
  /** The biller's id among those that the customer pays bills to. */
  registrationId?: string;
}

export interface Relation extends ToldRelation {
  billerDescription: string;
  /** What the customer calls it there: he may have several numbers with one biller. */
  nickname?: string;
  /** One that isn't approved takes no payments yet. */
  isPayable?: boolean;
}

/** Not every bank names the registration with the relation: it has the same number with the same biller, too. */
const isOf =
  ({ registrationId, billerId, relationshipNumber }: ToldRelation) =>
  (registration: BillerRegistration) =>
    registrationId
      ? registration.id === registrationId
      : registration.billerId === billerId && registration.relationshipDetails?.[0]?.value === relationshipNumber;

export async function fetchRelations(): Promise<readonly Relation[] | PartialResult<readonly Relation[]>> {
  const registrations = unlessLate(fetchRegisteredBillers);
  const billerDetails: ToldRelation[] = await fetchList("billerDetails", { url: "payments/registeredBillers" });
  const named = await withDetails(billerDetails, "billerDescription", async (relation) => ({
    ...(await fetchBillerNames(relation)),
    ...relation,
  }));
  const registered = await registrations;
  const relations = named.map((relation) => {
    const registration = registered?.find(isOf(relation));
    const registrationId = relation.registrationId ?? registration?.id;
    const isPayable = !!registrationId && (registration?.registrationStatus ?? "APPROVED") === "APPROVED";
    const { billerDescription = relation.billerId } = relation;
    return { ...relation, billerDescription, registrationId, nickname: registration?.billerNickName, isPayable };
  });
  return registered ? relations : new PartialResult(relations); // without the registrations, none may be payable
}

export const oneRelation = { url: "payments/registeredBillers/{billerId}/relations/{relationshipNumber}" } as const;

export async function fetchBillerDetails(billerId: string, relationshipNumber: string): Promise<Relation> {
  const relation: ToldRelation = await fetchRecord("billerDetails", oneRelation, { billerId, relationshipNumber });
  return { ...(await fetchBillerNames(relation)), ...relation };
}

/** A biller's category stands in its own record, and so does its name where the bank doesn't say that by itself. */
export async function fetchBillerNames({ billerId }: Pick<Numbers, "billerId">): Promise<BillerNames> {
  const read = unlessLate(() => fetchBiller(billerId));
  const named: Partial<BillerNames> | undefined = await unlessLate(() =>
    fetchRecord("billerCategoryRel", { url: "payments/billers/{billerId}" }, { billerId }),
  );
  const biller = await read;
  return {
    billerDescription: named?.billerDescription ?? biller?.name ?? billerId,
    categoryType: biller?.areaCategoryDetails?.[0]?.categoryName,
  };
}

const numbersOf = ({ relationshipNumber, consumerNumber, accountRelationshipNumber }: Numbers) => ({
  relationshipNumber,
  consumerNumber,
  accountRelationshipNumber,
});

export const addRelation = (relation: Numbers): Promise<Answer> =>
  baseService.add(
    { url: "payments/registeredBillers/{billerId}/relations", dedupeKey: [relation.relationshipNumber], body: numbersOf(relation) },
    { billerId: relation.billerId },
  );

/** The relation is known by the first number that it had before. */
export const changeRelation = (before: string, relation: Numbers): Promise<Answer> =>
  baseService.update({ ...oneRelation, body: numbersOf(relation) }, { billerId: relation.billerId, relationshipNumber: before });

export const deleteRelation = ({ billerId, relationshipNumber }: Numbers): Promise<Answer> =>
  baseService.remove(oneRelation, { billerId, relationshipNumber });
