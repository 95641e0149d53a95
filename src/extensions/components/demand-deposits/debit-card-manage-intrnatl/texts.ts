/*
 * Holds the texts for switching international use of a card on or off. The keys
 * domCashWithdrawalLimit and domPosLimit label the international limits, despite their names; note
 * goes with the choice of card and note1 with the action.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debit-card-manage-intrnatl", {
  headerName: "Enable/Disable International Debit Card",
  note: "Please Select ATM/ Debit Card for Enable/Disable International Use from the list below.",
  note1: "Please set the Enable/Disable below.",
  confirmMessage: "Your request for Enable/Disable International Debit Card Change has completed successfully",
  domCashWithdrawalLimit: "Cash Limit(ATM)",
  domPosLimit: "Purchase Limit (POS)",
  invalidLimitInput: "Please enter a valid amount.Decimals are not allowed.",
  isEnabled: "Is International Limits Enabled",
  actionType: "Choose Action",
  enable: "Enable",
  disable: "Disable",
  currentAtmLimit: "Current Atm Limit",
  currentPosLimit: "Current Pos Limit",
});
