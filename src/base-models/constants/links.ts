type Host = "SERVICE_PORTAL" | "PENSION_PORTAL" | "CROP_PORTAL" | "MARKET_PORTAL" | "GOVERNMENT_SHOP" | "TAX_COMPLIANCE" | "NEW_BUSINESS";

const settings = import.meta.env as Record<string, string | undefined>;

/** True if the sandbox serves the app. It then stands in for hosts that aren't configured. */
const hasSandbox = "sandbox" in document.documentElement.dataset;

/** Returns the address of an outside page. Undefined if its host isn't configured. */
const page = (host: Host, path: string): string | undefined => {
  const base = settings[`VITE_${host}`];
  if (base) return `${base}${path}`;
  return hasSandbox ? `/sandbox/portal/${host}?${new URLSearchParams({ page: path })}` : undefined;
};

/**
 * Returns the address where an insurer takes the premium for a proposal. Without a proposal, the insurer asks there who is to be insured.
 */
const premium =
  (kind: "HEALTH" | "HOME" | "MOTOR" | "TRAVEL" | "ACCIDENT") =>
  (proposal = "") =>
    (settings[`VITE_${kind}_PREMIUM`] || (hasSandbox ? "/sandbox/portal/INSURANCE?id={id}" : undefined))?.replace(
      "{id}",
      encodeURIComponent(proposal),
    );

const access = {
  pension: import.meta.env.VITE_PENSION_ACCESS ?? "",
  chainFinance: import.meta.env.VITE_CHAIN_FINANCE_TOKEN ?? "",
  equipment: import.meta.env.VITE_EQUIPMENT_TOKEN ?? "",
};

/**
 * Outside pages whose addresses are part of the app. Each installation configures their hosts and access IDs. Pages without a host aren't
 * offered.
 */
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
  /** Shows customers whether they comply with foreign tax laws. */
  taxCompliance: page("TAX_COMPLIANCE", "/"),
  pointOfSale: page("SERVICE_PORTAL", "/instantsbreg/"),
  /** The bank's own portal for applications. The data that it needs is added to the query. */
  newBusiness: page("NEW_BUSINESS", ""),
};

export const premiumPages = {
  health: premium("HEALTH"),
  home: premium("HOME"),
  motor: premium("MOTOR"),
  travel: premium("TRAVEL"),
  accident: premium("ACCIDENT"),
};
