import { financialSummary } from "@/components/widgets/accounts/financial-summary/summary";

/** The bank lists accounts by a service of its own. */
export default financialSummary("cz/v1");
