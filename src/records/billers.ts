import { fetchList, fetchOnlyRecord, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { SourceKind } from "@/records/accounts";

/** `PRESENTMENT`: presents bills, `PAYMENT`: can be paid at any time, `PRESENTMENT_PAYMENT`: both, `RECHARGE`: sells top-ups. */
export type BillerType = "PRESENTMENT" | "PAYMENT" | "PRESENTMENT_PAYMENT" | "RECHARGE";

/** An identifier by which a biller knows its customers, e.g. a consumer number. */
export interface BillerSpecification {
  id: string;
  /** The label of the identifier's field. Without a label, customers aren't asked for the identifier, even if it's `required`. */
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
  /**
   * The category's icon: `value` is its key. In the list for the bank's staff, `id` is its key, and `value` is the icon itself in Base64.
   */
  logo?: Pick<Identifier, "value"> & { id?: string };
}

/** A region in which billers operate. */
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

/** Reads the categories of billers, sorted by priority. */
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
