/*
 * Maps the key `SCFCP_M_OCP` to the review component for new counterparties.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { SCFCP_M_OCP: "onboard-counter-party-review" } satisfies Reviews;
