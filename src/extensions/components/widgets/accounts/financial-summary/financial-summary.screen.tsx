import { financialSummary } from "@/components/widgets/accounts/financial-summary/summary";

/** This bank has its own version of the service that lists accounts. */
export default financialSummary("cz/v1");
