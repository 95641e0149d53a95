import { accountFinancialSummary } from "@/components/widgets/corporateDashboard/account-financial-summary/summary";

/** The bank lists accounts by a service of its own. */
export default accountFinancialSummary("cz/v1");
