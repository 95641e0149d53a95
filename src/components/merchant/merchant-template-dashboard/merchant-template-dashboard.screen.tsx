/*
 * Reuses the merchant search under the heading for merchants and templates.
 */
import { nls } from "../merchant.texts";
import { merchantSearch } from "../merchant-dashboard/merchant-dashboard.screen";

export default merchantSearch(nls.bothHeader);
