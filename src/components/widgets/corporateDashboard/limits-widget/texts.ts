/*
 * Holds the wording of the limits widget, which looks up heading by holder, periodicity by period
 * and labels by transaction code.
 */
import { bundle } from "@/resources/bundle";

/**
 * The names in braces in limitUsed have to match the keys that the widget passes to format. The
 * keys of labels also make up the choices in its select field.
 */
export const nls = bundle("limits-widget", {
  viewAll: "View All",
  limitUsed: "{utilizedAmount} of {totalAmount} used",
  please_select: "Please select",
  nolimits: "Currently no limits are assigned to this transaction. Please contact administrator for further details.",
  maxAmount: "Max Amount:",
  minAmount: "Min Amount:",
  heading: { USER: "My Limits", PARTY: "Corporate Limits" },
  periodicity: { DAILY: "Daily", MONTHLY: "Monthly" },
  labels: {
    PC_F_INTRNL: "Internal Transfer",
    PC_F_DOM_IMPS: "Domestic Transfer- IMPS",
    PC_F_DOM_RTGS: "Domestic Transfer- RTGS",
    PC_F_DOM_NEFT: "Domestic Transfer- NEFT",
    PC_F_DOMDRAFT: "Domestic Draft",
    PC_F_DOM: "Domestic Payment",
    PC_F_IT: "International Payout",
    PC_F_ID: "International Draft",
    PC_F_SELF: "Self Transfer",
    FU_F_MFT: "Mixed Payment- File Level Approval",
    FU_F_DFT: "Domestic Payment- File Level Approval",
    FU_F_IFT: "Internal Transfer- File Level Approval",
    PC_F_BLPMT: "Bill Payment",
  },
});
