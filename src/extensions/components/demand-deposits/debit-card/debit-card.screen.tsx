/*
 * Builds the shared blocks screen with this folder's atOnce.
 */
import { blocksScreen } from "@/components/demand-deposits/debit-card/debit-card.screen";
import { atOnce } from "../blocks";

export default blocksScreen(atOnce);
