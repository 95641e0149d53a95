import { fetchList, fetchOnlyRecord, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { SourceKind } from "@/records/accounts";

/** Whether a biller presents bills, is paid at any time, both, or tops up. */
export type BillerType = "PRESENTMENT" | "PAYMENT" | "PRESENTMENT_PAYMENT" | "RECHARGE";

/** Something by which a biller knows its customer, such as a consumer number. */
export interface BillerSpecification {
  id: string;
  /** What the customer reads beside its field. Without it he isn't asked for it, even if it is `required`. */
  label: string | null;
  datatype: "TEXT" | "NUMERIC" | "ALPHANUMERIC" | "DATE";
  required: boolean;
  maxLength?: number | null;
}

export interface Biller {
  id: string;
  name: string;
  type: BillerType;
  currency: string;
  status: "ACTIVE" | "INACTIVE";
  logo?: Identifier | null;
  sampleBill?: Identifier | null;
  specifications?: readonly BillerSpecification[];
  paymentOptions: {
    partPayment: boolean;
    excessPayment: boolean;
    latePayment: boolean;
    quickBillPayment: boolean;
    quickRecharge: boolean;
  };
  paymentMethodsList?: readonly { paymentType: SourceKind }[];
  areaCategoryDetails?: readonly { categoryId: string; categoryName: string }[];
}

export interface BillerCategory {
  id: string;
  name: string;
  priority: number;
  billerCount: number;
  /** The icon's key. Where the staff list them, that is the `id`, and the value the icon itself in Base64. */
  logo?: Pick<Identifier, "value"> & { id?: string };
}

/** Where billers are at home. */
export interface BillerArea {
  id: string;
  areaName?: string;
  city?: string;
  state?: string;
  country?: string;
}

/** A top-up that a biller offers. */
export interface RechargePlan {
  id: string;
  description: string;
  amount: Amount;
}

/** In the bank's order. */
export async function fetchBillerCategories(): Promise<readonly BillerCategory[]> {
  const categoryDTOs: BillerCategory[] = await fetchList("categoryDTOs", { url: "categories" });
  return categoryDTOs.toSorted((a, b) => a.priority - b.priority);
}

export const fetchBillerCategory = (categoryId: string): Promise<BillerCategory> =>
  fetchRecord("category", { url: "categories/{categoryId}" }, { categoryId });

export const fetchBillerAreas = (categoryId?: string): Promise<readonly BillerArea[]> =>
  fetchList("operationalAreaDTOs", { url: "operationalareas", query: { categoryId } });

export const fetchBillerArea = (operationalAreaId: string): Promise<BillerArea> =>
  fetchOnlyRecord({ url: "operationalareas/{operationalAreaId}" }, { operationalAreaId });

export interface BillerCriteria {
  categoryId: string;
  operationalAreaId?: string;
  billerName?: string;
}

export const fetchBillers = ({ categoryId, operationalAreaId = "", billerName }: BillerCriteria): Promise<readonly Biller[]> =>
  fetchList("billerDTOs", { url: "billers", query: { billerName, categoryId, operationalAreaId } });

export const fetchBiller = (billerId: string): Promise<Biller> => fetchRecord("biller", { url: "billers/{billerId}" }, { billerId });

export const fetchRechargePlans = (billerID: string): Promise<readonly RechargePlan[]> =>
  fetchList("planDTOs", { url: "plans", query: { billerID } });
