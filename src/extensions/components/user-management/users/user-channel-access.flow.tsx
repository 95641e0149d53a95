/*
 * Exports the shared channel access flow with this bank's header texts.
 */
import { channelAccess } from "@/components/user-management/channel-access";
import { nls } from "../user-search-list.texts";

export default channelAccess(nls.header, false);
