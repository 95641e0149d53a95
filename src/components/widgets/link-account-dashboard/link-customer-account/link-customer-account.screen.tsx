/*
 * Passes the texts for linking more accounts to the shared `entry`.
 */
import { nls } from "@/resources/nls/link-account";
import { entry } from "../../dashboard/account-aggregator/entry";

export default entry(nls.linkmoreAccount);
