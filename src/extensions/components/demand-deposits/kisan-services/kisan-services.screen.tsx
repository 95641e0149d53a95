import { links } from "@/framework/constants/links";
import { linkScreen } from "@/framework/elements/api/links/link-screen";
import { nls } from "./texts";

export default linkScreen(nls.kisanheader, [
  [nls.valueChainFinance, links.chainFinance],
  [nls.Warehouse, links.chainFinance],
  [nls.cropAdvisory, links.cropAdvisory],
  [nls.shortTerm, links.equipmentLoans],
  [nls.mandiPrice, links.marketPrices],
  [nls.weatherUpdates, links.weather],
  [nls.marketPlace, links.marketPlace],
]);
