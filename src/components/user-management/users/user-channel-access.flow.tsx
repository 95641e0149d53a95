/*
 * Exports the page that channelAccess builds with this list's texts.
 */
import { channelAccess } from "../channel-access";
import { nls } from "../user-search-list.texts";

export default channelAccess(nls.header, true);
