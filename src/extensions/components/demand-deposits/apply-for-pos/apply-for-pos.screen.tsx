/*
 * Shows a link for point-of-sale applications, together with a short explanation.
 */
import { links } from "@/base-models/constants/links";
import { linkScreen } from "@/framework/elements/api/links/link-screen";
import { nls } from "./texts";

export default linkScreen(nls.applyforpos, [[nls.applyforpos, links.pointOfSale, nls.about]]);
