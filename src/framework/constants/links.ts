type Host = "SERVICE_PORTAL" | "PENSION_PORTAL" | "CROP_PORTAL" | "MARKET_PORTAL" | "GOVERNMENT_SHOP" | "TAX_COMPLIANCE";

/** The address of an outside page. While the app is developed, the sandbox stands for hosts that aren't set up. */
const page = (host: Host, path: string): string | undefined => {
  const known = (import.meta.env as Record<string, string | undefined>)[`VITE_${host}`];
  if (known) return `${known}${path}`;
  return import.meta.env.DEV ? `/sandbox/portal/${host}?${new URLSearchParams({ page: path })}` : undefined;
};

const access = {
  pension: import.meta.env.VITE_PENSION_ACCESS ?? "",
  chainFinance: import.meta.env.VITE_CHAIN_FINANCE_TOKEN ?? "",
  equipment: import.meta.env.VITE_EQUIPMENT_TOKEN ?? "",
};

/** Outside pages whose addresses the app itself holds. Each installation gives the hosts and the access ids; what lacks its host isn't offered. */
export const links = {
  pensionInvestment: page(
    "PENSION_PORTAL",
    `/myNPS/NationalPensionSystemSIP.html?appType=main&authId=${encodeURIComponent(access.pension)}`,
  ),
  chainFinance: page("SERVICE_PORTAL", `/goldloan/agln?csrt=${access.chainFinance}`),
  equipmentLoans: page("SERVICE_PORTAL", `/goldloan/agln?csrt=${access.equipment}`),
  cropAdvisory: page("CROP_PORTAL", "/weather-based-crop-advisory"),
  marketPrices: page("MARKET_PORTAL", "/web/dashboard/trade-data"),
  weather: page("MARKET_PORTAL", "/web/weather_forecast"),
  marketPlace: page("MARKET_PORTAL", "/web/"),
  businessLoans: page("SERVICE_PORTAL", "/vuzi/ApplicationTraceCust.aspx?id=11&csrt="),
  governmentShop: page("GOVERNMENT_SHOP", "/"),
  /** Where customers read whether they comply with foreign tax laws. */
  taxCompliance: page("TAX_COMPLIANCE", "/"),
  pointOfSale: page("SERVICE_PORTAL", "/instantsbreg/"),
};
