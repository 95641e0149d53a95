/*
 * Makes a net worth screen from the customer's own accounts; `ownLists()` is called whenever the
 * holdings in a currency are asked for, not when the script loads.
 */
import { netWorth } from "@/components/widgets/link-account-dashboard/external-accounts-net-worth-graph/net-worth";
import { holdingsIn, ownLists } from "@/records/accounts";

export default netWorth((currency) => holdingsIn(currency, ownLists()), "demand-deposits");
