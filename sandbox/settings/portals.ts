import { properties } from "../server/lookup";

/** The outside pages that the app leads to. In the sandbox one page stands for each of them. */
const portals = `
  CPPS_URL REDIRECTION_BILLDESK REDIRECTION_BBPS UTILITY_BILLS_URL
  ONLINE_TAX_URL DIRECT_TAX_URL PAY_GST_URL CHK_GST_STATUS_URL GST_RECEIPT_URL
  DONATIONS_URL ATAL_PENSION_URL PENSION_SEVA_URL PEN_LIFECERT_URL GOLD_BOND_URL
  PM_JEEVAN_URL PM_SURAKHA_URL DOORSTEP_INTEGRA_URL DOORSTEP_ATYATI_URL LOCATOR_URL
  KUDOVANT_POINTS_URL NPS_OPEN_URL NPS_DEP_URL VISA_MASTER_SI_URL INSTANT_SAVINGS_URL
  EXCHANGE_RATE_URL APPLY_LOAN_URL PRAV_HOUSING_URL PRAV_MSME_URL PRAV_VEHICLE_URL
  REDIRECTION_SCHEME_PMJJBY REDIRECTION_SCHEME_PMSBY REDIRECTION_SCHEME_APY
  CUSTOMER_VIDEOS_URL MAP_PAGE_URL
`;

export default properties("dayoneconfig", {
  ...Object.fromEntries(
    portals
      .trim()
      .split(/\s+/)
      .map((name) => [name, `/sandbox/portal/${name}?from=bank`]),
  ),
  SIGNING_PROGRAM_URL: "/sandbox/signing-key",
});
