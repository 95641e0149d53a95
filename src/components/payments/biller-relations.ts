import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

/** A biller by the customer's numbers with it, of which only the first must be there. */
export interface Relation {
  billerId: string;
  relationshipNumber: string;
  consumerNumber?: string;
  accountRelationshipNumber?: string;
  /** The biller's name and category. */
  billerDescription: string;
  categoryType?: string;
  /** The same biller among those that the customer pays bills to. */
  registrationId?: string;
}

type Numbers = Pick<Relation, "relationshipNumber" | "consumerNumber" | "accountRelationshipNumber">;

export async function fetchRelations(): Promise<readonly Relation[]> {
  const answer: { billerDetails?: Relation[] } = await baseService.fetch({ url: "payments/registeredBillers" });
  return answer.billerDetails ?? [];
}

const address = "payments/registeredBillers/{billerId}/relations/{relationshipNumber}";

export async function getBillerDetails(billerId: string, relationshipNumber: string): Promise<Relation> {
  const { billerDetails }: { billerDetails: Relation } = await baseService.fetch({ url: address }, { billerId, relationshipNumber });
  return { ...billerDetails, billerDescription: await getBillerDescription(billerDetails.billerId) };
}

export async function getBillerDescription(billerId: string): Promise<string> {
  const answer: { billerCategoryRel: { billerDescription: string } } = await baseService.fetch(
    { url: "payments/billers/{billerId}" },
    { billerId },
  );
  return answer.billerCategoryRel.billerDescription;
}

const numbersOf = ({ relationshipNumber, consumerNumber, accountRelationshipNumber }: Numbers) =>
  JSON.stringify({ relationshipNumber, consumerNumber, accountRelationshipNumber });

export const addRelation = (relation: Relation): Promise<Answer> =>
  baseService.add({ url: "payments/registeredBillers/{billerId}/relations", data: numbersOf(relation) }, { billerId: relation.billerId });

/** The relation is known by the first number that it had before. */
export const changeRelation = (before: string, relation: Relation): Promise<Answer> =>
  baseService.update({ url: address, data: numbersOf(relation) }, { billerId: relation.billerId, relationshipNumber: before });

export const deleteRelation = ({ billerId, relationshipNumber }: Relation): Promise<Answer> =>
  baseService.remove({ url: address }, { billerId, relationshipNumber });
