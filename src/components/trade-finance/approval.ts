/*
 * Tells the approval process which screen reviews a stored trade application and which form opens
 * it again.
 */
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { Collection, LetterOfCredit } from "@/records/trade-finance";

/** Letters of credit and collections have the same task. Only collections have a payment type. */
const isCollection = (data: Collection | LetterOfCredit): data is Collection => "paymentType" in data;

export default {
  TF_N_CLC: {
    // The data itself decides: a record with a paymentType property, even an empty one, goes to
    // the collection review.
    review: (data: Collection | LetterOfCredit) => (isCollection(data) ? "review-collection" : "review-lc"),
    // The two forms expect the record under different parameter names, so each has its own call.
    again: (dashboard: DashboardContext, data: Collection | LetterOfCredit) =>
      isCollection(data)
        ? dashboard.loadComponent("initiate-collection", { collectionDetails: data })
        : dashboard.loadComponent("initiate-lc", { letterOfCreditDetails: data }),
  },
} satisfies Reviews;
