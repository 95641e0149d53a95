/*
 * Exports the shared channel grant, built with this bank's header texts.
 */
import { channelGrant } from "@/components/user-management/channel-access";
import { nls } from "../user-search-list.texts";

export default channelGrant(nls.header);
