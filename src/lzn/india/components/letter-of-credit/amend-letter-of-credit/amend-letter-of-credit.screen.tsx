/*
 * Configures the shared amendment form with `licensed` switched on.
 */
import { amendmentForm } from "@/components/letter-of-credit/amend-letter-of-credit/amendment-form";

export default amendmentForm({ licensed: true });
