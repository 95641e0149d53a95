import { links } from "@/base-models/constants/links";
import { linkScreen } from "@/framework/elements/api/links/link-screen";
import { nls } from "./texts";

export default linkScreen(nls.kisanheader, [
  [nls.valueChainFinance, links.chainFinance, nls.about.valueChainFinance],
  [nls.Warehouse, links.chainFinance, nls.about.Warehouse],
  [nls.cropAdvisory, links.cropAdvisory, nls.about.cropAdvisory],
  [nls.shortTerm, links.equipmentLoans, nls.about.shortTerm],
  [nls.mandiPrice, links.marketPrices, nls.about.mandiPrice],
  [nls.weatherUpdates, links.weather, nls.about.weatherUpdates],
  [nls.marketPlace, links.marketPlace, nls.about.marketPlace],
]);
