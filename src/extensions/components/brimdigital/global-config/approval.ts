/*
 * Links the three Brimdigital task codes to their review screens.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  BD_M_GLB: "review-global-config",
  BD_M_REV: "review-revoke-brimdigital",
  BD_M_STS: "review-update-brimdigital",
} satisfies Reviews;
