/** Outside pages whose addresses the app itself holds. Each installation gives the hosts and the access ids. */
const {
  VITE_SERVICE_PORTAL: services = "",
  VITE_PENSION_PORTAL: pensions = "",
  VITE_CROP_PORTAL: crops = "",
  VITE_MARKET_PORTAL: markets = "",
  VITE_GOVERNMENT_SHOP: governmentShop = "",
  VITE_TAX_COMPLIANCE: taxCompliance = "",
} = import.meta.env as Record<string, string | undefined>;

const access = {
  pension: import.meta.env.VITE_PENSION_ACCESS ?? "",
  chainFinance: import.meta.env.VITE_CHAIN_FINANCE_TOKEN ?? "",
  equipment: import.meta.env.VITE_EQUIPMENT_TOKEN ?? "",
};

export const links = {
  pensionInvestment: `${pensions}/myNPS/NationalPensionSystemSIP.html?appType=main&authId=${encodeURIComponent(access.pension)}`,
  chainFinance: `${services}/goldloan/agln?csrt=${access.chainFinance}`,
  equipmentLoans: `${services}/goldloan/agln?csrt=${access.equipment}`,
  cropAdvisory: `${crops}/weather-based-crop-advisory`,
  marketPrices: `${markets}/web/dashboard/trade-data`,
  weather: `${markets}/web/weather_forecast`,
  marketPlace: `${markets}/web/`,
  businessLoans: `${services}/vuzi/ApplicationTraceCust.aspx?id=11&csrt=`,
  governmentShop: `${governmentShop}/`,
  /** Where customers read whether they comply with foreign tax laws. */
  taxCompliance: `${taxCompliance}/`,
  pointOfSale: `${services}/instantsbreg/`,
};
