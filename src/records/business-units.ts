import type { CallOptions } from "@/base-models/request";
import { fetchList } from "@/base-models/service-base";

/** A part of the bank with customers, staff and rules of its own. */
export interface BusinessUnit {
  businessUnitCode: string;
  businessUnitName: string;
}

export const fetchBusinessUnits = (how?: CallOptions): Promise<BusinessUnit[]> =>
  fetchList("businessUnitDTOs", { url: "entities", ...how });
