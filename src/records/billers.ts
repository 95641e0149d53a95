import { baseService } from "@/framework/base-models/service-base";
import type { SourceKind } from "@/framework/elements/api/accounts/payment-sources";
import type { Amount, Identifier } from "@/records/values";

/** Whether a biller presents bills, is paid at any time, both, or tops up. */
export type BillerType = "PRESENTMENT" | "PAYMENT" | "PRESENTMENT_PAYMENT" | "RECHARGE";

/** Something by which a biller knows its customer, such as a consumer number. */
export interface BillerSpecification {
  id: string;
  label: string | null;
  datatype: "TEXT" | "NUMERIC" | "ALPHANUMERIC" | "DATE";
  required: boolean;
  maxLength: number | null;
}

export interface Biller {
  id: string;
  name: string;
  type: BillerType;
  currency: string;
  status: "ACTIVE" | "INACTIVE";
  logo?: Identifier | null;
  sampleBill?: Identifier | null;
  specifications: readonly BillerSpecification[];
  paymentOptions: {
    partPayment: boolean;
    excessPayment: boolean;
    latePayment: boolean;
    quickBillPayment: boolean;
    quickRecharge: boolean;
  };
  paymentMethodsList: readonly { paymentType: SourceKind }[];
  areaCategoryDetails: readonly { categoryId: string; categoryName: string }[];
}

export interface BillerCategory {
  id: string;
  name: string;
  priority: number;
  logo?: Identifier;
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
  const answer: { categoryDTOs?: BillerCategory[] } = await baseService.fetch({ url: "categories" });
  return (answer.categoryDTOs ?? []).toSorted((a, b) => a.priority - b.priority);
}

export async function fetchBillerCategory(categoryId: string): Promise<BillerCategory> {
  const answer: { category: BillerCategory } = await baseService.fetch({ url: "categories/{categoryId}" }, { categoryId });
  return answer.category;
}

export async function fetchBillerAreas(categoryId: string): Promise<readonly BillerArea[]> {
  const answer: { operationalAreaDTOs?: BillerArea[] } = await baseService.fetch({ url: "operationalareas", query: { categoryId } });
  return answer.operationalAreaDTOs ?? [];
}

export async function fetchBillerArea(operationalAreaId: string): Promise<BillerArea> {
  const answer: { operationalArea: BillerArea } = await baseService.fetch(
    { url: "operationalareas/{operationalAreaId}" },
    { operationalAreaId },
  );
  return answer.operationalArea;
}

export async function fetchBillers(categoryId: string, operationalAreaId: string): Promise<readonly Biller[]> {
  const answer: { billerDTOs?: Biller[] } = await baseService.fetch({ url: "billers", query: { categoryId, operationalAreaId } });
  return answer.billerDTOs ?? [];
}

export async function fetchBiller(billerId: string): Promise<Biller> {
  const answer: { biller: Biller } = await baseService.fetch({ url: "billers/{billerId}" }, { billerId });
  return answer.biller;
}

export async function fetchRechargePlans(billerID: string): Promise<readonly RechargePlan[]> {
  const answer: { planDTOs?: RechargePlan[] } = await baseService.fetch({ url: "plans", query: { billerID } });
  return answer.planDTOs ?? [];
}
