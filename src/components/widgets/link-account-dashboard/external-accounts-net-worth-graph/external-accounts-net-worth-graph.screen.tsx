import { fetchAggregatedHoldings } from "@/components/account-aggregation/holdings";
import { netWorth } from "./net-worth";

/** Of all that the customer has, also at other banks. */
export default netWorth(fetchAggregatedHoldings);
