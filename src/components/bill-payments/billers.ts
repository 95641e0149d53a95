/*
 * Describes billers with their categories, areas and top-up plans, and fetches them from the bank.
 * The functions follow the steps of choosing a biller: categories first, then the areas of a
 * category, then the billers for both, whose IDs lead to the plans. Each function unwraps the
 * bank's answer; a list that is missing from it becomes an empty one, so callers can go through it
 * without a check.
 */
import { baseService } from "@/framework/base-models/service-base";
import type { SourceKind } from "@/framework/elements/api/accounts/payment-sources";
import type { Amount, Identifier } from "@/records/values";

/** Whether a biller presents bills, is paid at any time, both, or tops up. */
export type BillerType = "PRESENTMENT" | "PAYMENT" | "PRESENTMENT_PAYMENT" | "RECHARGE";

/** Something by which a biller knows its customer, such as a consumer number. */
export interface Specification {
  id: string;
  /**
   * Can be null, so a caller needs another text to show for it.
   */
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
  specifications: readonly Specification[];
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

export interface Category {
  id: string;
  name: string;
  priority: number;
  logo?: Identifier;
}

/** Where billers are at home. */
export interface Area {
  id: string;
  /**
   * Each part of an area's name is optional, so a caller has to cope with an area that has only a
   * city or a country.
   */
  areaName?: string;
  city?: string;
  state?: string;
  country?: string;
}

/** A top-up that a biller offers. */
export interface Plan {
  id: string;
  description: string;
  amount: Amount;
}

/** In the bank's order. */
export async function fetchCategories(): Promise<readonly Category[]> {
  const answer: { categoryDTOs?: Category[] } = await baseService.fetch({ url: "categories" });
  // The lowest priority comes first: 3, 1, 2 becomes 1, 2, 3. Equal priorities keep the order of
  // the answer, as the sort is stable, and `toSorted` leaves the answer itself unchanged.
  return (answer.categoryDTOs ?? []).toSorted((a, b) => a.priority - b.priority);
}

export async function fetchCategory(categoryId: string): Promise<Category> {
  const answer: { category: Category } = await baseService.fetch({ url: "categories/{categoryId}" }, { categoryId });
  return answer.category;
}

export async function fetchAreas(categoryId: string): Promise<readonly Area[]> {
  const answer: { operationalAreaDTOs?: Area[] } = await baseService.fetch({ url: "operationalareas", query: { categoryId } });
  return answer.operationalAreaDTOs ?? [];
}

export async function fetchArea(operationalAreaId: string): Promise<Area> {
  const answer: { operationalArea: Area } = await baseService.fetch({ url: "operationalareas/{operationalAreaId}" }, { operationalAreaId });
  return answer.operationalArea;
}

export async function fetchBillers(categoryId: string, operationalAreaId: string): Promise<readonly Biller[]> {
  // The names of the parameters are also the names in the query, so renaming one would change the
  // request.
  const answer: { billerDTOs?: Biller[] } = await baseService.fetch({ url: "billers", query: { categoryId, operationalAreaId } });
  return answer.billerDTOs ?? [];
}

export async function fetchBiller(billerId: string): Promise<Biller> {
  const answer: { biller: Biller } = await baseService.fetch({ url: "billers/{billerId}" }, { billerId });
  return answer.biller;
}

export async function fetchPlans(billerID: string): Promise<readonly Plan[]> {
  // This query spells its key `billerID`, unlike the `billerId` in the address of a single biller.
  const answer: { planDTOs?: Plan[] } = await baseService.fetch({ url: "plans", query: { billerID } });
  return answer.planDTOs ?? [];
}
