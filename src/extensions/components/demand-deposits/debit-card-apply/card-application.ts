import { baseService } from "@/base-models/service-base";
import { fetchIdentifier } from "@/framework/elements/api/accounts/account-list";
import type { FiledCardRequest } from "@/records/debit-cards";

/** A customer's request for a debit card. */
export interface Application {
  /** The account's number. */
  id: string;
  cardType: "SILVER" | "GOLD" | "PLATINUM" | "CORAL" | "VIRTUAL";
  usageType: "DOM" | "INT";
}

export const requestCard = (application: Application): Promise<FiledCardRequest> =>
  baseService.add({ url: "brimoradebitCards/requestdc", version: "cz/v1", dedupeKey: [application.id], body: application });

export const applicationNames = async ({ id }: Application) => ({ account: await fetchIdentifier(id) });
