import { nls } from "@/extensions/resources/nls/apply-for-pos";
import { links } from "@/framework/constants/links";
import { linkScreen } from "@/framework/elements/api/links/link-screen";

export default linkScreen(nls.applyforpos, [[nls.applyforpos, links.pointOfSale]]);
