/*
 * Registers one entry under two keys, so both kinds of request share a review screen and a way
 * back to the form.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { SupplyProgram } from "@/records/supply-chain";

const program = {
  review: "create-program-review",
  again: (dashboard, data: SupplyProgram) => dashboard.loadComponent("program-management-global", { sentBack: data }),
} satisfies Reviews[string];

export default { SCFP_M_CPM: program, SCFP_M_UPM: program } satisfies Reviews;
