/*
 * Requests a replacement for a debit card, to be delivered as the customer chose.
 */
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { DeliveryRequest } from "@/framework/elements/api/places/delivery";
import { type DebitCard, debitCardKeys } from "@/records/debit-cards";

/** The number under which the bank's staff completes what was asked. */
export type Filed = Answer<{ serviceId?: string }>;

type Keys = Pick<DebitCard, "accountId" | "cardNo">;

/**
 * `debitCardKeys` supplies the account and card for the URL. The body is picked by name, so other
 * fields of the delivery request aren't sent.
 */
export const createReplaceCard = (card: Keys, { deliveryOption, address }: DeliveryRequest): Promise<Filed> =>
  baseService.add(
    { url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}/replace", data: JSON.stringify({ deliveryOption, address }) },
    debitCardKeys(card),
  );
