import { fetchAggregatedHoldings } from "@/components/account-aggregation/holdings";
import { netWorth } from "./net-worth";

/** The customer's net worth, including their accounts at other banks. */
export default netWorth(fetchAggregatedHoldings);
