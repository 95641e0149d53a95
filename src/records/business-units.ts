import { fetchList } from "@/base-models/service-base";

/** A part of the bank with customers, staff and rules of its own. */
export interface BusinessUnit {
  businessUnitCode: string;
  businessUnitName: string;
}

export const fetchBusinessUnits = (options: { showMessage?: boolean; selfLoader?: boolean } = {}): Promise<BusinessUnit[]> =>
  fetchList("businessUnitDTOs", { url: "entities", ...options });
