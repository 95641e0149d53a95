import { PartialResult } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { withDetails } from "@/base-models/calls/with-details";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import { type BillerRegistration, fetchRegisteredBillers } from "@/records/biller-registrations";
import { fetchBiller } from "@/records/billers";

/** The numbers by which a biller knows a customer. Only `relationshipNumber` is required. */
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

/** A biller with the customer's numbers, as returned by the bank. */
interface ToldRelation extends Numbers, Partial<BillerNames> {
  /** ID of the customer's registration with the biller, through which bills are paid. */
  registrationId?: string;
}

export interface Relation extends ToldRelation {
  billerDescription: string;
  /** The customer's own name for the registration. It distinguishes several numbers with the same biller. */
  nickname?: string;
  /** True if bills can be paid: there is a registration, and it's approved as far as the app knows. */
  isPayable?: boolean;
}

/**
 * Returns a function that recognises the registration of these numbers: by its ID or, if the bank doesn't return that, by the biller and
 * the relationship number.
 */
const isOf =
  ({ registrationId, billerId, relationshipNumber }: ToldRelation) =>
  (registration: BillerRegistration) =>
    registrationId
      ? registration.id === registrationId
      : registration.billerId === billerId && registration.relationshipDetails?.[0]?.value === relationshipNumber;

export async function fetchRelations(): Promise<readonly Relation[] | PartialResult<readonly Relation[]>> {
  const registrations = unlessFailed(fetchRegisteredBillers);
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
  return registered ? relations : new PartialResult(relations); // without the registrations, billers that can be paid may seem not to be
}

export const oneRelation = { url: "payments/registeredBillers/{billerId}/relations/{relationshipNumber}" } as const;

export async function fetchBillerDetails(billerId: string, relationshipNumber: string): Promise<Relation> {
  const relation: ToldRelation = await fetchRecord("billerDetails", oneRelation, { billerId, relationshipNumber });
  return { ...(await fetchBillerNames(relation)), ...relation };
}

/**
 * Reads a biller's name and category. The category is in the biller's own record, and so is the name if the bank doesn't return it
 * separately. If neither can be read, the ID replaces the name.
 */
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

/** The address contains the relationship number from before the change. */
export const changeRelation = (before: string, relation: Numbers): Promise<Answer> =>
  baseService.update({ ...oneRelation, body: numbersOf(relation) }, { billerId: relation.billerId, relationshipNumber: before });

export const deleteRelation = ({ billerId, relationshipNumber }: Numbers): Promise<Answer> =>
  baseService.remove(oneRelation, { billerId, relationshipNumber });
