import { accountFinancialSummary } from "@/components/widgets/corporateDashboard/account-financial-summary/summary";

/** This bank has its own version of the service that lists accounts. */
export default accountFinancialSummary("cz/v1");
