/*
 * Holds the heading of the trade account status screen, also its link's label.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("trade-account-status", { cardTradeHeading: "Trade account Status" });
