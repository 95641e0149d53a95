/*
 * Supplies texts for the omni screens, including the heading over the deposits portal.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("omni", {
  savingsScheme: "Sukanya Samriddhi Yojana (SSY)",
  redeemDeposits: "View/Redeem Deposits",
});
