import { baseService } from "@/framework/base-models/service-base";
import type { FiledCardRequest } from "@/records/debit-cards";
import type { Identifier } from "@/records/values";

/** A card that a customer asks for on an account. */
export interface Application {
  id: Identifier;
  cardType: string;
  usageType: string;
}

export const createEnableTxn = ({ id, ...payload }: Application): Promise<FiledCardRequest> =>
  baseService.add({ url: "brimoradebitCards/requestdc", version: "cz/v1", data: JSON.stringify({ id: id.value, ...payload }) });
