import type { CallOptions } from "@/base-models/request";
import { fetchList } from "@/base-models/service-base";

/** A part of the bank with its own customers, staff and rules. */
export interface BusinessUnit {
  businessUnitCode: string;
  businessUnitName: string;
}

export const fetchBusinessUnits = (how?: CallOptions): Promise<BusinessUnit[]> =>
  fetchList("businessUnitDTOs", { url: "entities", ...how });
